using Quillmar.Engine;

namespace Tolvane;

/// <summary>What the units of a kind say about themselves.</summary>
/// <param name="EventPrefix">What the names of their events begin with.</param>
/// <param name="LoadFailed">Before the code of the error, as is the next one.</param>
/// <param name="LoadFailedCallback">Named in the report of a failure, as is the next one.</param>
public sealed record MaxAdKind(
    MaxAds Ads, int Type, string EventPrefix, string LoadFailed, string DisplayFailed,
    string LoadFailedCallback, string DisplayFailedCallback);

/// <summary>A unit of the network "max" that takes the whole screen, and reports every step of its ads under names of its own.</summary>
public abstract class MaxFullScreenHandler(MaxAdKind kind) : AdFullScreenHandler
{
    const int MostReportedErrors = 5;

    bool m_Inited;

    /// <summary>Of this run, all units together.</summary>
    static int MAX_ERROR_COUNT;

    static MaxFullScreenHandler() => Statics.OnReset(() => MAX_ERROR_COUNT = 0);

    public override bool isAdReady => kind.Ads.IsReady(unitID);
    protected override bool tellsOpening => true;

    protected override bool DoPreLoadAd()
    {
        if (isAdReady || unitID == "")
            return false;
        if (!m_Inited)
            kind.Ads.Told += OnNews;
        m_Inited = true;
        kind.Ads.Load(unitID);
        ReportStep("request");
        return true;
    }

    protected override bool DoShowAd()
    {
        kind.Ads.Show(unitID);
        return true;
    }

    void OnNews(AdNews news, AdInfo ad, AdError? error)
    {
        // The network tells everybody about everybody.
        if (ad.AdUnitId == unitID)
            OnNewsOfUnit(news, ad, error);
    }

    protected virtual void OnNewsOfUnit(AdNews news, AdInfo ad, AdError? error)
    {
        switch (news)
        {
            case AdNews.Loaded:
                HandleOnAdLoaded();
                ReportStep("request_success");
                break;
            case AdNews.LoadFailed:
                Log.i(kind.LoadFailed + error!.Code);
                HandleOnAdFailedToLoad(error.Message);
                ReportFailure(error, kind.LoadFailedCallback);
                break;
            case AdNews.Displayed:
                HandleOnAdOpened();
                Report(kind.EventPrefix + "_show");
                break;
            case AdNews.DisplayFailed:
                Log.i(kind.DisplayFailed + error!.Code);
                HandleOnAdFailedToDisplay(error.Message);
                ReportFailure(error, kind.DisplayFailedCallback);
                break;
            case AdNews.RevenuePaid:
                HandleAdRevenuePaidEvent(ad);
                Report(kind.EventPrefix + "_show_success");
                break;
            case AdNews.Hidden:
                HandleOnAdClosed();
                break;
        }
    }

    void ReportStep(string step) => Report($"{kind.EventPrefix}_{step}", ($"{kind.EventPrefix}_{step}", $"{kind.EventPrefix}_{step}"));

    protected void ReportRevenue(AdInfo ad, string type) => Report("ad_impression_revenue", ("ad_type", type), ("value", ad.Revenue));

    void ReportFailure(AdError error, string callback) => AdCallbacks.Post(() =>
    {
        if (++MAX_ERROR_COUNT <= MostReportedErrors)
            Send("s_ad_max_failed", ("error_msg", error.Message), ("error_code", error.Code), ("error_load_info", error.LoadInfo),
                ("ad_type", kind.Type), ("ad_unit_id", unitID), ("callfunc", callback));
    });

    /// <summary>With the id of the unit behind what else there is to say.</summary>
    protected void Report(string name, params (string, object)[] values) =>
        AdCallbacks.Post(() => Send(name, [.. values, ("ad_unit_id", unitID)]));

    protected static void Send(string name, params (string Key, object Value)[] values)
    {
        DataAnalysisMgr.S.ResetEventMap();
        foreach (var (key, value) in values)
            DataAnalysisMgr.S.AddEventParam(key, value);
        DataAnalysisMgr.S.CustomEventDic(name, ZOVA.ThinkingData);
    }
}
