/*
 * Joins the game's wish for an ad with the handlers that can serve it. InitAdInterface has to come
 * first: it makes the logger, builds the handlers from the table, sorts them by pay and gives each
 * of them this object to call back. The handlers then report requests, loads, failures, rewards,
 * closes and revenue here, to be passed on to the logger and the listener. ShowAd and PreLoadAd do
 * nothing in this class; subclasses fill them in. A static flag tells the full-screen interfaces
 * that the screen is taken.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Ads that the game asks for by one name. Behind it stand units of one or more networks, the best paid first.</summary>
public class AdInterface
{
    public static int MAX_LOADING_AD_COUNT { get; internal set; }
    /// <summary>With so many loaded ads an interface asks for no more.</summary>
    public static int MAX_LOADED_AD_COUNT { get; internal set; }
    /// <summary>A network is asked for one ad in so many seconds.</summary>
    public static float FULLSCREEN_AD_LOAD_OFFSET { get; internal set; }
    /// <summary>
    /// A handler copies this in SetAdConfig, so a change reaches only units configured later, while
    /// AD_FAILED_ADD_OFFSET is read at each failure. With 10 and 5 a full-screen unit rests 10, 15,
    /// 20 seconds and so on, and from the twelfth failure in a row 64.
    /// </summary>
    public static int AD_FAILED_WAIT_DURATION { get; internal set; }
    public static int AD_FAILED_ADD_OFFSET { get; internal set; }

    /// <summary>There is one screen for all of them.</summary>
    public static bool m_IsAnyFullScreenAdShowing { get; protected set; }

    readonly List<AdHandler> m_AdHandler = [];
    /// <summary>
    /// Null until InitAdInterface has run; adEventListener and SetAdTag must not be used on it
    /// before.
    /// </summary>
    AdEventLogger m_AdLogger = null!;
    IAdInterfaceEventListener? m_EventListener;
    string m_AdSceneId = "";
    /// <summary>
    /// The readiness last told to On_AdStateUpdateEvent. It starts as false, so the first news is
    /// that an ad is ready.
    /// </summary>
    bool m_PreAdState;

    protected bool m_IsShowing, m_HasReward;

    static AdInterface()
    {
        Reset();
        Statics.OnReset(Reset);
    }

    static void Reset()
    {
        (MAX_LOADING_AD_COUNT, MAX_LOADED_AD_COUNT, FULLSCREEN_AD_LOAD_OFFSET) = (2, 12, 3);
        (AD_FAILED_WAIT_DURATION, AD_FAILED_ADD_OFFSET, m_IsAnyFullScreenAdShowing) = (10, 5, false);
    }

    /// <summary>Told whenever an ad is ready, or no longer.</summary>
    public event Action<bool>? On_AdStateUpdateEvent;

    public string adInterfaceName { get; private set; } = "";
    /// <summary>One of <see cref="AdType"/>.</summary>
    public int adType { get; private set; }
    public string rewardID { get; protected set; } = "";
    public AdSize adSize { get; set; } = AdSize.Banner;
    public AdPosition adPosition { get; set; }
    /// <summary>For <see cref="AdPosition.CustomDefine"/>, in dp.</summary>
    public Vector2Int adCustomGrid { get; set; }

    /// <summary>The name under which its revenue is reported. Tags of the game may have another one there.</summary>
    public string adSceneId
    {
        get => m_AdSceneId;
        // Looked up when it is assigned; a name without an entry is kept as it is.
        set => m_AdSceneId = TDAdSceneConfigTable.Find(value)?.sceneId ?? value;
    }

    public IAdInterfaceEventListener? adEventListener
    {
        get => m_EventListener;
        set
        {
            m_EventListener = value;
            m_AdLogger.adPlacement = value?.adPlacementID ?? "";
        }
    }

    protected virtual bool isFullScreenAd => false;
    public virtual bool isLogEnable => true;

    public void InitAdInterface(string name, int type)
    {
        (adInterfaceName, adType) = (name, type);
        InitInterfaceView();
        m_AdLogger = new(type) { adInterface = name, isEnable = isLogEnable };
        InitAdHandlerList();
    }

    /// <summary>Units that the table has got since the last time join the others.</summary>
    public void InitAdHandlerList()
    {
        BeforeAdHandlerInit();
        var units = TDAdConfigTable.GetAdDataByInterface(adInterfaceName);
        // BeforeAdHandlerInit has run even then, but AfterAdHandlerInit, the sort and
        // SetAdInterface are left out.
        if (units.Count == 0)
        {
            Log.w("Not Find AdConfig For Interface:" + adInterfaceName);
            return;
        }
        foreach (var unit in units)
            if (AdsMgr.S.CreateAdHandler(unit) is { } handler)
            {
                m_AdHandler.Add(handler);
                ProcessNewAdHandler(handler);
            }
        // Comes before the sort and before SetAdInterface, so an override meets the list unsorted
        // and new handlers without their interface.
        AfterAdHandlerInit();
        SortByPay(m_AdHandler);
        foreach (var handler in m_AdHandler)
            handler.SetAdInterface(this);
    }

    public void RebuildAdHandlerList() => InitAdHandlerList();

    /// <summary>
    /// Highest ecpm first, with the score of the network counted in: 200 with a score of 50 stands
    /// behind 240 with none. Units of equal ecpm have no fixed order, as List.Sort is not stable.
    /// </summary>
    internal static void SortByPay(List<AdHandler> handlers) => handlers.Sort(static (one, other) => other.ecpm.CompareTo(one.ecpm));

    protected virtual void InitInterfaceView() { }
    protected virtual void BeforeAdHandlerInit() { }
    protected virtual void ProcessNewAdHandler(AdHandler handler) { }
    protected virtual void AfterAdHandlerInit() { }

    /// <summary>
    /// The list itself, not a copy. Showing and counting rely on its order, so callers should only
    /// read it.
    /// </summary>
    public List<AdHandler> GetHandlerList() => m_AdHandler;
    /// <summary>
    /// In the sorted list the last match is the lowest paid unit of that network.
    /// </summary>
    public AdHandler? GetAdHandlerByPlatform(string platform) => m_AdHandler.FindLast(handler => handler.adAdapter.adPlatform == platform);
    /// <summary>
    /// Only the argument is put into small letters; the name in the config must have them already.
    /// </summary>
    public bool CheckIsAdReady(string platform) =>
        m_AdHandler.Exists(handler => handler.isAdReady && handler.adConfig.adPlatform == platform.ToLowerInvariant());

    bool isBlocked => isFullScreenAd && m_IsAnyFullScreenAdShowing;
    bool isAvailable => adType != AdType.Interstitial || AdsAnalysisMgr.S.IsInterAvailable();

    public virtual bool isAdReady => !isBlocked && isAvailable && m_AdHandler.Exists(static handler => handler.isAdReady);

    /// <summary>
    /// Tests in the same order as isAdReady, so the first obstacle is the one named. Without
    /// handlers the answer is an empty string.
    /// </summary>
    public string GetAdNotReadyReason()
    {
        if (isBlocked)
            return "full screen ad is showing";
        if (!isAvailable)
            return "interstitial Is Not available";
        if (m_AdHandler.Exists(static handler => handler.isAdReady))
            return "error, ad is ready!";
        return m_AdHandler.Exists(static handler => handler.adState == AdState.Loaded)
            ? "error, ad is loaded, isReady should be true!"
            : string.Concat(m_AdHandler.Select(static handler => $"{handler.adConfig.adPlatform} State Is:{handler.adState}\r\n"));
    }

    public void CheckAdState()
    {
        if (isAdReady == m_PreAdState)
            return;
        // Turned over before the event, so a listener that calls CheckAdState again is not told
        // the same news twice.
        m_PreAdState = !m_PreAdState;
        On_AdStateUpdateEvent?.Invoke(m_PreAdState);
    }

    public virtual bool ShowAd(string rewardID) => false;
    public virtual void PreLoadAd() { }
    public virtual void SyncAdPosition() { }
    public virtual void HideAd() { }

    public void SetAdTag(string tag) => m_AdLogger.adTag = tag;
    public void OnAdRequest(TDAdConfig unit) => m_AdLogger.LogRequest(unit);

    public virtual void OnAdLoad(TDAdConfig unit)
    {
        m_AdLogger.LogFill(unit);
        m_EventListener?.OnAdLoadEvent();
    }

    public virtual void OnAdLoadFailed()
    {
        m_EventListener?.OnAdLoadFailedEvent();
        // The unit that failed is already in its rest, and Load refuses it until that ends, so
        // this can only turn to other units.
        PreLoadAd();
    }

    public void OnAdReward()
    {
        // Counts for the ad only if it comes before OnAdClose; AdHandler holds the close back by
        // 0.1 seconds for a late reward.
        m_HasReward = true;
        m_EventListener?.OnAdRewardEvent();
    }

    /// <summary>
    /// HandleOnAdClick calls this without AdCallbacks.Post, so the listener hears it on the
    /// network's thread.
    /// </summary>
    public void OnAdClick() => m_EventListener?.OnAdClickEvent();
    public void OnOffwallClose(string rewardID, double count) => m_EventListener?.OnOffwallCloseEvent(rewardID, count);

    /// <param name="normal">Else it could not be shown.</param>
    public void OnAdClose(TDAdConfig unit, bool normal)
    {
        // The flags fall before the listener is told, so that it can show the next ad from within
        // its close event.
        m_IsShowing = false;
        OnAdCloseInner();
        if (normal)
        {
            // An interstitial that closed normally is logged with true, a rewarded ad with whether
            // the reward came; other types log no impression here.
            if (adType is AdType.Interstitial or AdType.MixFullScreen)
                m_AdLogger.LogImpression(unit, true);
            else if (adType is AdType.RewardedVideo or AdType.RewardInter)
                m_AdLogger.LogImpression(unit, m_HasReward);
            m_EventListener?.OnAdCloseEvent();
        }
        else
        {
            DataAnalysisMgr.S.ResetEventMap().AddEventParam("ad_type", unit.adType).AddEventParam("ad_interface", unit.adInterface)
                .CustomEventDic("s_ad_close_notnormal", ZOVA.ThinkingData);
            m_EventListener?.OnAdDiplayError();
        }
        PreLoadAd();
    }

    protected virtual void OnAdCloseInner() { }

    /// <summary>
    /// Fills in the handler's own info object, which is used again for its next payment. The reward
    /// state is the one known at this moment, so a reward that comes later does not change what was
    /// logged.
    /// </summary>
    public void OnAdPaidRevenueEvent(TDAdConfig unit, AdHandlerInfo info)
    {
        (info.adType, info.sceneID) = (adType, adSceneId);
        Log.i("#AD Adinterface OnAdPaidRevenueEvent:{0}", info.revenue);
        if (adType is AdType.RewardedVideo or AdType.RewardInter)
            info.rewardState = m_HasReward ? "reward" : "abandon";
        // These three types get their type and scene filled in, but their revenue is not logged
        // here.
        if (adType is not (AdType.NativeAD or AdType.MixView or AdType.MRec))
            m_AdLogger.LogRevenue(unit, info);
    }
}
