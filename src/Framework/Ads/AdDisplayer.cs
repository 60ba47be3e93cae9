using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// Plays one ad over the whole screen. It blocks the game from the request to the answer, waits a little for an ad that is
/// still on its way, and answers once, also if the game ends meanwhile: an earned reward is never lost.
/// </summary>
public sealed class AdDisplayer : AbstractPanel, IAdInterfaceEventListener
{
    const float TurnSeconds = 5;

    [Authored] public SceneObject m_LoadingRoot = null!;
    /// <summary>Takes the touches. It stays clear: a veil after every ad would flicker.</summary>
    [Authored] public Image m_MaskImg = null!;

    AdDisplayerBuilder? m_Builder;
    AdInterface? m_AdInterface;
    AdPlacement? m_Placement;
    int m_WaitTimer = -1;
    bool m_IsShowSuccess, m_IsRewardSuccess, m_IsFinish;
    volatile bool m_IsClickAd;

    public string adPlacementID => m_Placement?.data.id ?? "";

    public static AdDisplayerBuilder Builder() => new();

    protected internal override void OnOpen()
    {
        base.OnOpen();
        m_LoadingRoot.SetActive(false);
        RegisterEvent(EngineEventID.OnApplicationQuit, OnGameEnds);
    }

    protected internal override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        m_Builder = args.Length > 0 ? args[0] as AdDisplayerBuilder : null;
        m_Placement = m_Builder?.placementData is { } row ? AdsMgr.S.GetAdPlacement(row.id) : null;
        m_IsShowSuccess = m_IsRewardSuccess = m_IsClickAd = m_IsFinish = false;
        if (m_Placement == null)
            Finish();
        else if (!m_Placement.data.isEnable)
        {
            m_IsShowSuccess = m_IsRewardSuccess = m_Placement.data.rewardWhenDisable;
            Finish();
        }
        else if (!m_Builder!.forceShow && !m_Placement.IsTimeShowAble() || !TryShow(canWait: true))
            Finish();
    }

    /// <summary>Whether an ad is there, or may come.</summary>
    bool TryShow(bool canWait)
    {
        var name = m_Placement!.data.adInterface0;
        if (AdsMgr.S.GetAdInterface(name) is not { } adInterface)
        {
            Log.e("#AD Not Find ADInterface:" + name);
            return false;
        }
        if (adInterface.isAdReady)
            return Show(adInterface);
        if (!canWait || m_Placement.data.maxWaitTime <= 0)
            return false;
        StartWaiting();
        Bind(adInterface);
        adInterface.PreLoadAd();
        return true;
    }

    bool Show(AdInterface adInterface)
    {
        if (!adInterface.ShowAd(m_Builder!.rewardID))
            return false;
        adInterface.SetAdTag(m_Builder.adTag);
        m_IsShowSuccess = true;
        if (adInterface.adType == AdType.Interstitial)
        {
            // To be seen is all that it asks for.
            m_IsRewardSuccess = true;
            AdsAnalysisMgr.S.AddInterShowCount();
        }
        Bind(adInterface);
        m_Placement!.RecordShowTime();
        DataAnalysisMgr.S.BeginTrackTimeEvent("s_ad_imp_end", ZOVA.ThinkingData);
        Report("s_ad_imp_show");
        return true;
    }

    void Report(string eventName) => DataAnalysisMgr.S.ResetEventMap()
        .AddEventParam("ad_tag", m_Builder?.adTag)
        .AddEventParam("interface", m_AdInterface?.adInterfaceName)
        .AddEventParam("ad_type", m_AdInterface?.adType)
        .CustomEventDic(eventName, ZOVA.ThinkingData);

    void Bind(AdInterface? adInterface)
    {
        if (m_AdInterface != adInterface)
            m_AdInterface?.adEventListener = null;
        m_AdInterface = adInterface;
        adInterface?.adEventListener = this;
        if (m_Builder != null)
            adInterface?.adSceneId = m_Builder.adTag;
    }

    void StartWaiting()
    {
        if (m_WaitTimer > 0)
            return;
        m_WaitTimer = Timer.S.Post2Really(_ => OnWaitedLongEnough(), m_Placement!.data.maxWaitTime);
        m_LoadingRoot.SetActive(true);
        m_LoadingRoot.Transform.TurnBy(new(0, 0, -360), TurnSeconds).Looped();
    }

    void CancelWaiting()
    {
        if (m_WaitTimer <= 0)
            return;
        Timer.S.Cancel(m_WaitTimer);
        m_WaitTimer = -1;
        Tweens.Kill(m_LoadingRoot);
        m_LoadingRoot.SetActive(false);
    }

    void OnWaitedLongEnough()
    {
        CancelWaiting();
        if (!TryShow(canWait: false))
            Finish();
    }

    void OnNews()
    {
        if (m_WaitTimer <= 0 || m_AdInterface is not { isAdReady: true })
            return;
        CancelWaiting();
        if (!TryShow(canWait: false))
            Finish();
    }

    void IAdInterfaceEventListener.OnAdLoadEvent() => OnNews();
    void IAdInterfaceEventListener.OnAdLoadFailedEvent() => OnNews();

    void IAdInterfaceEventListener.OnAdRewardEvent()
    {
        // Some networks report it twice.
        if (m_IsRewardSuccess)
            return;
        m_IsRewardSuccess = true;
        AdsAnalysisMgr.S.AddRewardShowCount();
        EventSystem.S.Send(SDKEventID.OnAdRewardEarned);
    }

    void IAdInterfaceEventListener.OnAdClickEvent() => m_IsClickAd = true;

    void IAdInterfaceEventListener.OnAdCloseEvent()
    {
        Report("s_ad_imp_end");
        Finish();
    }

    /// <summary>What was never seen was no ad, unless its reward has come all the same.</summary>
    void IAdInterfaceEventListener.OnAdDiplayError()
    {
        if (m_AdInterface is { adType: AdType.Interstitial })
            m_IsRewardSuccess = false;
        m_IsShowSuccess = m_IsRewardSuccess;
        Finish();
    }

    void Finish()
    {
        CancelWaiting();
        Bind(null);
        m_IsFinish = true;
    }

    protected override void OnFrame()
    {
        if (!m_IsFinish)
            return;
        m_IsFinish = false;
        var request = m_Builder;
        m_Builder = null;
        // It must be gone first: the answer may lead to the next ad.
        CloseSelfPanel();
        Answer(request);
    }

    protected internal override void OnClose()
    {
        base.OnClose();
        CancelWaiting();
        Bind(null);
        // Somebody else closes it.
        Answer(m_Builder);
        m_Builder = null;
    }

    void Answer(AdDisplayerBuilder? request) =>
        request?.onAdShowResultCallback?.Invoke(m_IsShowSuccess, m_IsRewardSuccess, m_IsClickAd, request.rewardID);

    void OnGameEnds(int key, params object[] args)
    {
        AdCallbacks.Run();
        if (!m_IsRewardSuccess)
            return;
        Answer(m_Builder);
        m_Builder = null;
    }

    /// <summary>One may tire of waiting. An ad has the key for itself.</summary>
    protected internal override int OnBackKeyDown()
    {
        if (m_WaitTimer > 0)
            Finish();
        return BackKeyCodeResult.PROCESS_AND_BLOCK;
    }
}
