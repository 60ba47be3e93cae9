using System;
using Quillmar.Engine;

namespace Tolvane;

public static partial class CustomExtensions
{
    const int TipSeconds = 5, ReportSeconds = 15;

    static Action? m_AdShowCommonCallback;
    static double m_LastPopAdNotReadyTipsTime = -1, m_LastLogAdNotReadyTime = -1;

    static CustomExtensions() =>
        Statics.OnReset(() => (m_AdShowCommonCallback, m_LastPopAdNotReadyTipsTime, m_LastLogAdNotReadyTime) = (null, -1, -1));

    public static bool IsAdReady(string adInterface) => AdsMgr.S.GetAdInterface(adInterface) is { isAdReady: true };

    /// <summary>Exactly one of the two callbacks is called, once.</summary>
    /// <param name="tag">The feature that asks, for the statistics.</param>
    /// <param name="callBack">The reward is earned; told whether the player clicked the ad.</param>
    /// <param name="inter">The ad interface that must be ready.</param>
    /// <param name="pId">The placement that is shown.</param>
    public static void PlayAd(string tag, Action<bool> callBack, Action? failedCallBack, string inter, string pId)
    {
        if (!IsAdReady(inter))
        {
            failedCallBack?.Invoke();
            TellNotReady(tag, inter);
            return;
        }
        var isShown = AdDisplayer.Builder().SetPlacementID(pId).SetOnAdShowResultCallback((isShowSuccess, isRewardSuccess, isClickAd, _) =>
        {
            if (isShowSuccess && isRewardSuccess)
            {
                callBack(isClickAd);
                m_AdShowCommonCallback?.Invoke();
            }
            else
                failedCallBack?.Invoke();
        }).Show(tag);
        if (!isShown)
            failedCallBack?.Invoke();
    }

    static void TellNotReady(string tag, string inter)
    {
        // The finger was quicker than the ad.
        if (UIMgr.S.IsPanelWanted(SDKUI.AdDisplayer))
            return;
        var now = Clock.RealNow;
        if (now - m_LastPopAdNotReadyTipsTime > TipSeconds)
        {
            m_LastPopAdNotReadyTipsTime = now;
            FloatMessage.S.ShowMsg(TDLanguageTable.Get("AD_Not_Ready"));
        }
        if (now - m_LastLogAdNotReadyTime <= ReportSeconds)
            return;
        m_LastLogAdNotReadyTime = now;
        DataAnalysisMgr.S.ResetEventMap()
            .AddEventParam("ad_tag", tag)
            .AddEventParam("interface", inter)
            .AddEventParam("ad_type", inter.Contains("Reward") ? 2 : 1)
            .AddEventParam("reason", AdsMgr.S.GetAdInterface(inter)?.GetAdNotReadyReason() ?? "ad inter face is null: " + inter)
            .CustomEventDic(DataAnalysisDefine.S_AD_NOT_READY, ZOVA.ThinkingData);
    }

    /// <summary>The player came through an advertisement.</summary>
    public static bool IsAfNonOrganic() =>
        Preferences.GetText("AppsFlyerAttr").Trim().Equals("non-organic", StringComparison.OrdinalIgnoreCase);

    public static void DoBuzz(long milliseconds)
    {
        if (Preferences.GetInt(EngineDefine.BUZZ_STATE, 1) > 0)
            CustomVibration.Vibrate(milliseconds);
    }
}
