/*
 * Shows one ad at a time through the first handler whose state is not Failed, and keeps that
 * handler so that HideAd reaches the same one.
 */
namespace Tolvane;

/// <summary>Ads that the game draws itself. No network has any.</summary>
public sealed class AdNativeInterface : AdInterface
{
    AdHandler? m_CurrentHandler;
    bool m_IsNativeShow;

    public override bool ShowAd(string rewardID)
    {
        // A second call before HideAd starts nothing.
        if (m_IsNativeShow)
            return false;
        m_CurrentHandler = GetHandlerList().Find(static handler => handler.adState != AdState.Failed);
        m_CurrentHandler?.PreLoadAd();
        m_CurrentHandler?.ShowAd();
        return m_IsNativeShow = true;
    }

    public override void HideAd()
    {
        if (!m_IsNativeShow)
            return;
        m_IsNativeShow = false;
        m_CurrentHandler?.HideAd();
        m_CurrentHandler = null;
    }
}
