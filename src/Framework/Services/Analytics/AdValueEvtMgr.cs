/*
 * Keeps running totals of ad revenue and ad counts across sessions and sends an event for each
 * step a total reaches. Each total has a table of steps and a stored index of the next one to
 * report, and Pass moves that index on. One revenue sum is cleared each day, and another gathers
 * small amounts for a single event. Init must run before anything is recorded, as it loads the
 * stored values that later calls add to and write back.
 */
using System;
using System.Globalization;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Adds up what ads have earned and how many were shown, and reports each step of the way.</summary>
public sealed class AdValueEvtMgr : TSingleton<AdValueEvtMgr>
{
    /// <summary>
    /// The stored values hang on these texts; with a changed key the player would begin at zero
    /// again.
    /// </summary>
    const string
        TotalRevenueKey = "ad_total_revenue_key", RevenueIndexKey = "ad_target_revenue_index_key", ArpuKey = "ad_arpu_key",
        ArpuIndexKey = "ad_target_arpu_index_key",
        ArpuResetKey = "ad_arpu_reset_time_key", TotalTimesKey = "ad_total_count_key", TimesIndexKey = "ad_target_count_index_key",
        InterTimesKey = "ad_inter_times_key", RewardTimesKey = "ad_rewardvideo_times_key", TaichiKey = "ad_taichi_revenue";

    /// <summary>Their texts are part of names: none may be a sum. The last one is never reached.</summary>
    static readonly double[] AD_REVENUE_STEP_ARRAY =
    [
        0.005, 0.01, 0.02, 0.03, 0.04, 0.05, 0.1, 0.2, 0.3, 0.4, 0.5, 0.6, 0.7, 0.8, 0.9, 1, 1.2, 1.4, 1.6, 1.8, 2, 2.2, 2.4, 2.6, 2.8, 3,
        3.2, 3.4, 3.6, 3.8, 4,
        4.3, 4.6, 4.9, 5, 5.3, 5.6, 5.9, 6, 6.3, 6.6, 6.9, 7, 7.5, 8, 8.5, 9, 9.5, 10, 11, 12, 13, 14, 15, 16, 17, 18, 19, 20, 25,
        1_000_000_000,
    ];

    /// <summary>
    /// Here as in the other tables the steps must rise, since Pass stops at the first one above the
    /// sum. The stored index is a position, so a step put in the middle shifts the meaning of
    /// indices already saved.
    /// </summary>
    static readonly double[] AD_ARPU_STEP_ARRAY =
    [
        0.005, 0.01, 0.02, 0.03, 0.04, 0.05, 0.06, 0.07, 0.08, 0.09, 0.1, 0.15, 0.2, 0.25, 0.3, 0.35, 0.4, 0.45, 0.5, 0.55, 0.6, 0.65, 0.7,
        0.75, 0.8, 0.85, 0.9, 0.95, 1,
        1.2, 1.4, 1.6, 1.8, 2, 2.4, 2.8, 3, 3.2, 3.6, 4, 5, 6, 7, 8, 9, 10, 12, 14, 16, 18, 20, 100_000_000,
    ];

    static readonly int[] AD_TIME_STEP_ARRAY =
    [
        1, 5, 10, 15, 20, 25, 30, 35, 40, 50, 60, 70, 80, 90, 100, 110, 120, 140, 160, 180, 200, 250, 300, 350, 400, 450, 500, 550, 600,
        650, 700, 750, 800, 850, 900, 950, 1000,
        1100, 1200, 1300, 1400, 1500, 1600, 1700, 1800, 1900, 2000, 2500, 3000, 1_000_000_000,
    ];

    /// <summary>How the cloud services call a value and its currency.</summary>
    public static string FIREBASE_PARAM_VALUE { get; set; } = "";
    public static string FIREBASE_PARAM_CURRENCY { get; set; } = "";

    double m_AdTotalRevenue, m_AdArpu, m_AdTaichiRevenue;
    int m_AdTargetRevenueIndex, m_AdTargetArpuIndex, m_AdTargetTimesIndex, m_AdTotalTimes, m_InterTimes, m_RewardVideoTimes;
    /// <summary>The end of the day that <see cref="m_AdArpu"/> counts.</summary>
    DateTime m_AdArpuResetTime;

    static AdValueEvtMgr() => Statics.OnReset(() => FIREBASE_PARAM_VALUE = FIREBASE_PARAM_CURRENCY = "");

    public void Init()
    {
        m_AdTotalRevenue = KeptValues.GetNumber(TotalRevenueKey);
        m_AdArpu = KeptValues.GetNumber(ArpuKey);
        m_AdTaichiRevenue = KeptValues.GetNumber(TaichiKey);
        m_AdTargetRevenueIndex = IndexOf(RevenueIndexKey);
        m_AdTargetArpuIndex = IndexOf(ArpuIndexKey);
        m_AdTargetTimesIndex = IndexOf(TimesIndexKey);
        m_AdTotalTimes = Preferences.GetInt(TotalTimesKey);
        m_InterTimes = Preferences.GetInt(InterTimesKey);
        m_RewardVideoTimes = Preferences.GetInt(RewardTimesKey);
        // Without a stored time the day is due at once, and the next call sets its end one day
        // from now.
        m_AdArpuResetTime = KeptValues.GetTime(ArpuResetKey) ?? Clock.WallTime;
        // Before the steps are checked, so that the sum of a day that is over reports nothing
        // more.
        UpdateAdArpuResetTime();
        // These calls add nothing; they report steps that the stored totals have reached but the
        // stored indices have not passed.
        ProcessAdTargetTimesIndex(AdType.Interstitial);
        ProcessAdTargetRevenueIndex();
        ProcessAdArpuIndex(0);
    }

    /// <summary>
    /// A negative index would break the array access in Pass. One beyond the end is dealt with by
    /// the Process methods.
    /// </summary>
    static int IndexOf(string key) => Math.Max(0, Preferences.GetInt(key));

    public void RecordAdRevenue(double revenue)
    {
        // Written this way round to refuse NaN too, for which each comparison is false; a single
        // one would spoil the totals for good.
        if (!(revenue > 0))
        {
            Log.e("#AD RecordAdRevenue revenue is：" + Text(revenue));
            return;
        }
        m_AdTotalRevenue += revenue;
        KeptValues.Set(TotalRevenueKey, m_AdTotalRevenue);
        ProcessAdTargetRevenueIndex();
        ProcessAdArpuIndex(revenue);
        RecordTaichiAdRevenue(revenue);
        DataAnalysisMgr.S.CustomAdRevenueEvent(DataAnalysisDefine.S_AD_REVENUE, ZOVA.Adjust, revenue);
        SavedGame.Save();
    }

    void ProcessAdTargetRevenueIndex()
    {
        // Past the last step the total and the index start again from zero, and this call reports
        // nothing.
        if (m_AdTargetRevenueIndex >= AD_REVENUE_STEP_ARRAY.Length)
        {
            m_AdTotalRevenue = 0;
            KeptValues.Set(TotalRevenueKey, 0);
            Preferences.Set(RevenueIndexKey, m_AdTargetRevenueIndex = 0);
            return;
        }
        Pass(AD_REVENUE_STEP_ARRAY, ref m_AdTargetRevenueIndex, RevenueIndexKey, m_AdTotalRevenue, static step =>
        {
            SendStep("s_ad_target_revenue_", step);
            EventSystem.S.Send(SDKEventID.OnAdRevenueStep, step);
        });
    }

    void ProcessAdArpuIndex(double revenue)
    {
        m_AdArpu += revenue;
        if (m_AdTargetArpuIndex >= AD_ARPU_STEP_ARRAY.Length)
        {
            m_AdArpu = 0;
            Preferences.Set(ArpuIndexKey, m_AdTargetArpuIndex = 0);
        }
        Pass(AD_ARPU_STEP_ARRAY, ref m_AdTargetArpuIndex, ArpuIndexKey, m_AdArpu, step =>
        {
            SendStep("s_ad_arpu_", step);
            Log.i($"#AD SendAdArpuRevenue:{Text(step)} CurrentValue:{Text(m_AdArpu)}");
        });
        KeptValues.Set(ArpuKey, m_AdArpu);
        // Comes last: revenue that arrives after the day's end still counts towards the old day's
        // steps, and then the sum is cleared.
        UpdateAdArpuResetTime();
    }

    /// <summary>A new day begins at the hour of the first one, however long the player was away.</summary>
    void UpdateAdArpuResetTime()
    {
        var late = Clock.WallTime - m_AdArpuResetTime;
        if (late < TimeSpan.Zero)
            return;
        (m_AdArpu, m_AdTargetArpuIndex) = (0, 0);
        // Days holds only whole days, so one more always leads past now. Two days and three hours
        // late moves the end by three days, which leaves 21 hours to go.
        m_AdArpuResetTime = m_AdArpuResetTime.AddDays(late.Days + 1);
        KeptValues.Set(ArpuResetKey, m_AdArpuResetTime);
        KeptValues.Set(ArpuKey, 0);
        Preferences.Set(ArpuIndexKey, 0);
    }

    /// <summary>
    /// Step 0.005 ends up as "s_ad_arpu_0_005". The culture is fixed in Text, so the name is the
    /// same on every device.
    /// </summary>
    static void SendStep(string name, double step) =>
        DataAnalysisMgr.S.CustomEvent((name + Text(step)).Replace('.', '_').Replace(',', '_'), ZOVA.Firebase | ZOVA.Appsflyer);

    public void RecordAdTimes(int adType, int count)
    {
        if (count <= 0)
        {
            Log.e("#RecordAdTimes count is：" + count);
            return;
        }
        switch (adType)
        {
            // They lie beside the game.
            case AdType.Banner or AdType.NativeAD or AdType.MixView or AdType.MRec:
                // Leaves before the total, so these kinds move no step and save nothing.
                return;
            case AdType.Interstitial or AdType.SplashAD or AdType.MixFullScreen:
                Preferences.Set(InterTimesKey, m_InterTimes += count);
                break;
            case AdType.RewardedVideo or AdType.RewardInter:
                Preferences.Set(RewardTimesKey, m_RewardVideoTimes += count);
                break;
        }
        // Kinds that no case names arrive here too and count in the total alone.
        Preferences.Set(TotalTimesKey, m_AdTotalTimes += count);
        ProcessAdTargetTimesIndex(adType);
        SavedGame.Save();
    }

    void ProcessAdTargetTimesIndex(int adType)
    {
        if (m_AdTargetTimesIndex >= AD_TIME_STEP_ARRAY.Length)
        {
            Preferences.Set(TotalTimesKey, m_AdTotalTimes = 0);
            Preferences.Set(TimesIndexKey, m_AdTargetTimesIndex = 0);
            return;
        }
        // A total of 12 with index 0 reports 1, 5 and 10 and leaves the index at 3. The kind sent
        // along is that of the ad that brought the total there.
        Pass(AD_TIME_STEP_ARRAY, ref m_AdTargetTimesIndex, TimesIndexKey, m_AdTotalTimes, step =>
            DataAnalysisMgr.S.CustomEvent($"s_ad_target_times_{step}", ZOVA.Appsflyer | ZOVA.Firebase, adType));
    }

    /// <summary>Small sums are gathered until they are worth a cent.</summary>
    public void RecordTaichiAdRevenue(double revenue)
    {
        m_AdTaichiRevenue += revenue;
        // As a double, 0.01f lies slightly below 0.01, so a sum that rounding leaves a hair short
        // still counts. Three times 0.004 sends about 0.012 at the third, and the sum begins again
        // at zero with nothing carried over.
        if (m_AdTaichiRevenue >= 0.01f)
        {
            DataAnalysisMgr.S.ResetEventMap().AddEventParam(DataAnalysisDefine.AF_SDK_VALUE, m_AdTaichiRevenue)
                .AddEventParam(FIREBASE_PARAM_CURRENCY == "" ? "currency" : FIREBASE_PARAM_CURRENCY, "USD")
                .AddEventParam(FIREBASE_PARAM_VALUE == "" ? "value" : FIREBASE_PARAM_VALUE, m_AdTaichiRevenue)
                .CustomEventDic("s_ad_taichi_0_01", ZOVA.Firebase | ZOVA.Adjust);
            m_AdTaichiRevenue = 0;
        }
        // Stored each time, so that a sum below the limit survives a restart.
        KeptValues.Set(TaichiKey, m_AdTaichiRevenue);
    }

    /// <summary>Reports each step that the sum has reached.</summary>
    static void Pass<T>(T[] steps, ref int index, string key, T sum, Action<T> report) where T : IComparable<T>
    {
        // A step equal to the sum counts as reached. From index 0 a revenue of 0.012 reports 0.005
        // and 0.01, then stops at 0.02 with index 2.
        while (index < steps.Length && steps[index].CompareTo(sum) <= 0)
        {
            report(steps[index]);
            // Stored after each report, so a step already sent is not sent again after a restart.
            Preferences.Set(key, ++index);
        }
    }

    static string Text(double number) => number.ToString(CultureInfo.InvariantCulture);
}
