using Quillmar.Engine;

namespace Tolvane;

/// <summary>Shows one banner at a time, gives it a new ad twice a minute, and turns to the next unit if one does not come.</summary>
public sealed class AdBannerInterface : AdInterface
{
    const float REFRESH_DURATION = 30, RefreshSeconds = 31, LoadSeconds = 5;

    AdHandler? m_CurrentHandler;
    int m_RefreshTickTimer = -1, m_CheckTickTimer = -1;
    /// <summary>When the present ad came.</summary>
    double m_RefreshTime;
    /// <summary>Somebody wants it, whether there is one or not.</summary>
    bool m_IsBannerShow;

    public override bool ShowAd(string rewardID)
    {
        if (m_IsBannerShow)
            return false;
        SelectAd2Show();
        return m_IsBannerShow = true;
    }

    void SelectAd2Show()
    {
        var next = GetHandlerList().Find(static handler => handler.adState != AdState.Failed);
        if (next != m_CurrentHandler)
        {
            m_CurrentHandler?.HideAd();
            m_CurrentHandler = next;
            if (next == null)
                return;
            next.PreLoadAd();
            next.SyncAdPosition();
            next.ShowAd();
        }
        else if (next == null || Clock.RealNow - m_RefreshTime < REFRESH_DURATION)
            return;
        next.RefreshAd();
        m_RefreshTime = Clock.RealNow;
        StartCheckTimeTick();
    }

    void StartCheckTimeTick()
    {
        StopTimers();
        m_RefreshTickTimer = Timer.S.Post2Really(_ => SelectAd2Show(), RefreshSeconds);
        m_CheckTickTimer = Timer.S.Post2Really(_ => OnCheckCurrentAdStateTick(), LoadSeconds);
    }

    void StopTimers()
    {
        Timer.S.Cancel(m_RefreshTickTimer);
        Timer.S.Cancel(m_CheckTickTimer);
    }

    void OnCheckCurrentAdStateTick()
    {
        if (m_CurrentHandler is not { adState: AdState.Loading } late)
            return;
        late.HideAd();
        late.SetAdStateFailed();
        SelectAd2Show();
    }

    public override void SyncAdPosition() => m_CurrentHandler?.SyncAdPosition();

    /// <summary>A unit has had its rest. If all had failed, this is the moment for another try.</summary>
    public override void PreLoadAd()
    {
        if (m_IsBannerShow && m_CurrentHandler == null)
            SelectAd2Show();
    }

    public override void OnAdLoadFailed()
    {
        base.OnAdLoadFailed();
        if (m_IsBannerShow)
            SelectAd2Show();
    }

    public override void HideAd()
    {
        if (!m_IsBannerShow)
            return;
        m_IsBannerShow = false;
        m_CurrentHandler?.HideAd();
        m_CurrentHandler = null;
        StopTimers();
    }
}
