using Quillmar.Engine;

namespace Tolvane;

/// <summary>Has a mixed ad laid over a part of a panel, on a board of its own, and tries again a few times if there is none.</summary>
public sealed class AdMixViewView : SceneComponent, IAdInterfaceEventListener
{
    /// <summary>Windows higher than this keep their upper edge free.</summary>
    const float TallWindow = 2;

    [Authored] public bool m_AutoShowWhenEnabled = true;
    [Authored] public SceneObject? m_ObjViewbg;
    [Authored] public string m_AdPlacementName = "";

    AdMixAdInterface? m_AdInterface;
    AdPlacement? m_AdPlacement;
    int m_RetryTimer = -1, m_RetryDuration = 2, m_RetryCount = 2;

    public string adPlacementID => m_AdPlacementName;
    public bool IsAdTimeShowable() => m_AdPlacement?.IsTimeShowAble() == true;

    /// <param name="seconds">0: it does not try again.</param>
    public void SetRetryParams(int seconds, int count) => (m_RetryDuration, m_RetryCount) = (seconds, count);

    public void BindAdInterface(string placement)
    {
        m_AdPlacementName = placement;
        m_AdPlacement = AdsMgr.S.GetAdPlacement(placement);
        if (placement != "")
            m_AdInterface = AdsMgr.S.GetAdInterfaceByPlacementID(placement, 0) as AdMixAdInterface;
        m_AdInterface?.adSceneId = placement;
        m_ObjViewbg?.SetActive(false);
    }

    /// <summary>So many pixels from an edge or corner of the window.</summary>
    /// <param name="position">The network's number for it, see <see cref="AdMixAdInterface.adMixPos"/>.</param>
    public void ShowAd(int x, int y, int position)
    {
        if (m_AdInterface == null)
            return;
        SetPlace(m_AdInterface, x, y, position);
        CancelRetry();
        m_ObjViewbg?.SetActive(true);
        if (!TryShow() && m_RetryDuration > 0)
            m_RetryTimer = Timer.S.Post2Scale(_ =>
            {
                if (TryShow())
                    CancelRetry();
            }, m_RetryDuration, m_RetryCount);
    }

    public void SetMixViewAdPosY(int x, int y, int position)
    {
        if (m_AdInterface == null)
            return;
        SetPlace(m_AdInterface, x, y, position);
        m_AdInterface.SyncAdPosition();
    }

    static void SetPlace(AdMixAdInterface mixed, int x, int y, int position)
    {
        mixed.adMixPos = position;
        mixed.adCustomGrid = new((int)CustomExtensions.Pixel2DP(x), (int)CustomExtensions.Pixel2DP(AppropDifferScreenY(y)));
    }

    static int AppropDifferScreenY(int y)
    {
        var (width, height) = App.Device.Screen;
        if (height > TallWindow * width && UIMgr.S.uiRoot.panelRoot is RectTransform root)
            y -= (int)root.OffsetMax.Y;
        return (int)(width / Interface.Reference.X * y);
    }

    bool TryShow()
    {
        if (!m_AdInterface!.ShowAd(""))
            return false;
        EventSystem.S.Send(SDKEventID.OnMixViewViewShowed);
        m_AdPlacement?.RecordShowTime();
        return true;
    }

    void CancelRetry()
    {
        Timer.S.Cancel(m_RetryTimer);
        m_RetryTimer = -1;
    }

    public void HideAd()
    {
        if (m_AdInterface == null)
            return;
        CancelRetry();
        m_AdInterface.HideAd();
        m_ObjViewbg?.SetActive(false);
    }
}
