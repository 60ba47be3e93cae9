using System;

namespace Tolvane;

public enum AdState { NONE, Loading, Loaded, Showing, Failed }

/// <summary>
/// One unit of one network, in the service of one interface. A unit that failed to load rests, longer each time. The network
/// may call the Handle functions on any thread.
/// </summary>
public abstract class AdHandler
{
    const int LongestRest = 64;
    const float CloseSeconds = 0.1f;

    /// <summary>A network that says nothing for so long has forgotten the ad.</summary>
    const float LongestLoad = 60, LongestOpening = 5;

    AdHandlerInfo? m_AdHandlerInfo;
    int m_ResetTimer = -1, m_AnswerTimer = -1;
    int m_FailedWaitDuration = 10, m_FailedCounter;

    protected AdInterface m_AdInterface = null!;
    protected AdState m_AdState;

    public TDAdConfig adConfig { get; private set; } = null!;
    public IAdAdapter adAdapter { get; private set; } = null!;
    public AdState adState => m_AdState;
    public AdHandlerInfo adHandlerInfo => m_AdHandlerInfo ??= new();
    public int ecpm => adConfig.ecpm + adAdapter.adPlatformScore;

    protected string unitID => adConfig.unitIDAndroid;

    /// <summary>The others are passed over when ads are loaded.</summary>
    public virtual bool isAdHandleEnable => true;

    /// <summary>The network has an ad of the unit that it can show.</summary>
    public virtual bool isAdReady => false;

    /// <summary>Its network says when an ad opens (<see cref="HandleOnAdOpened"/>). One that then stays silent shows nothing.</summary>
    protected virtual bool tellsOpening => false;

    /// <summary>Seconds of rest after the first failure.</summary>
    protected virtual int failedWaitDuration => 10;

    /// <summary>What each further failure in a row adds.</summary>
    protected virtual int failedWaitAddOffset => 3;

    public virtual void SetAdConfig(TDAdConfig config) => (adConfig, m_FailedWaitDuration) = (config, failedWaitDuration);
    public void BindAdapter(IAdAdapter adapter) => adAdapter = adapter;
    public void SetAdInterface(AdInterface adInterface) => m_AdInterface = adInterface;

    public virtual bool ShowAd() => false;
    public virtual bool PreLoadAd() => false;
    public virtual void RefreshAd() { }
    public virtual void HideAd() { }
    public virtual void SyncAdPosition() { }

    /// <summary>The ad is over or did not come: let go of it.</summary>
    protected virtual void DoCleanAd() { }

    /// <summary>These ask the network, and answer whether it takes the request. What comes of it, it tells later.</summary>
    protected virtual bool DoPreLoadAd() => false;
    protected virtual bool DoShowAd() => false;
    protected virtual bool DoRefreshAd() => false;
    protected virtual void DoHideAd() { }

    /// <summary>Only a unit that is free asks for an ad.</summary>
    protected bool Load()
    {
        if (m_AdState != AdState.NONE || unitID == "")
            return false;
        if (!DoPreLoadAd())
        {
            Log.i("AD-PreLoadAd:{0} - Failed", adConfig.id);
            return false;
        }
        m_AdState = AdState.Loading;
        ExpectAnswer(LongestLoad, ProcessAdFailedLoadAction);
        m_AdInterface.OnAdRequest(adConfig);
        return true;
    }

    protected bool Show()
    {
        if (!isAdReady)
            return false;
        if (DoShowAd())
        {
            m_AdState = AdState.Showing;
            if (tellsOpening)
                ExpectAnswer(LongestOpening, () => ProcessAdClosedAction(false));
        }
        return m_AdState == AdState.Showing;
    }

    void ExpectAnswer(float seconds, Action giveUp)
    {
        Cancel(ref m_AnswerTimer);
        m_AnswerTimer = Timer.S.Post2Really(_ =>
        {
            m_AnswerTimer = -1;
            Log.w("AD-No Answer:{0}", adConfig.id);
            giveUp();
        }, seconds);
    }

    static void Cancel(ref int timer)
    {
        if (timer > 0)
            Timer.S.Cancel(timer);
        timer = -1;
    }

    public void HandleOnAdLoaded() => AdCallbacks.Post(ProcessAdLoadedAction);

    public void HandleOnAdFailedToLoad(string? message)
    {
        Log.w(CheckIsSeriousFailedError(message) ? "AD-AdLoadSeriousFailed:{0}" : "AD-AdLoadFailed:{0}", adConfig.id);
        AdCallbacks.Post(ProcessAdFailedLoadAction);
    }

    /// <summary>Having no ad, or no connection, is part of the life of a network.</summary>
    public static bool CheckIsSeriousFailedError(string? message) =>
        message != null && !message.Contains("fill", StringComparison.OrdinalIgnoreCase)
            && !message.Contains("net", StringComparison.OrdinalIgnoreCase);

    public void HandleOnAdOpened() => AdCallbacks.Post(() => Cancel(ref m_AnswerTimer));
    public void HandleOnAdFailedToDisplay(string? message) => AdCallbacks.Post(() => ProcessAdClosedAction(false));
    public void HandleOnAdClosed() => AdCallbacks.Post(() => ProcessAdClosedAction(true));
    public void HandleOnAdRewarded() => AdCallbacks.Post(() => m_AdInterface.OnAdReward());
    public void HandleOnOffwallBack(string rewardID, double count) => AdCallbacks.Post(() => m_AdInterface.OnOffwallClose(rewardID, count));

    /// <summary>At once, on the network's thread.</summary>
    public virtual void HandleOnAdClick() => m_AdInterface.OnAdClick();

    public void HandleAdRevenuePaidEvent(AdInfo info)
    {
        adHandlerInfo.adInfo = info;
        AdCallbacks.Post(() => m_AdInterface.OnAdPaidRevenueEvent(adConfig, adHandlerInfo));
    }

    void ProcessAdLoadedAction()
    {
        m_FailedCounter = 0;
        // An ad may be shown before this news of it is heard; then its opening is still waited for.
        if (m_AdState != AdState.Showing)
        {
            Cancel(ref m_AnswerTimer);
            m_AdState = AdState.Loaded;
        }
        m_AdInterface.OnAdLoad(adConfig);
    }

    void ProcessAdFailedLoadAction()
    {
        Rest(Math.Min(LongestRest, m_FailedWaitDuration + failedWaitAddOffset * m_FailedCounter));
        m_FailedCounter++;
        DoCleanAd();
        m_AdInterface.OnAdLoadFailed();
    }

    /// <param name="normal">Else it could not be shown.</param>
    void ProcessAdClosedAction(bool normal)
    {
        Cancel(ref m_AnswerTimer);
        m_AdState = AdState.NONE;
        // A reward may come right behind the end.
        Timer.S.Post2Really(_ => m_AdInterface.OnAdClose(adConfig, normal), CloseSeconds);
        DoCleanAd();
    }

    public void SetAdStateFailed() => Rest(m_FailedWaitDuration);

    void Rest(int seconds)
    {
        Cancel(ref m_AnswerTimer);
        Cancel(ref m_ResetTimer);
        m_ResetTimer = Timer.S.Post2Really(_ => ResetAdState(), seconds);
        m_AdState = AdState.Failed;
    }

    void ResetAdState()
    {
        m_ResetTimer = -1;
        if (m_AdState == AdState.Failed)
            m_AdState = AdState.NONE;
        m_AdInterface.PreLoadAd();
    }
}
