using Quillmar.Engine;

namespace Tolvane;

/// <summary>Keeps a place free in a panel, and has a banner laid over it for as long as it is switched on.</summary>
public sealed class AdBannerView : SceneComponent, IAdInterfaceEventListener
{
    [Authored] public string m_AdPlacementName = "";

    /// <summary>The banner moves with the view.</summary>
    [Authored] public bool m_IsDynamicPosition;
    [Authored] public AdSize m_AdSize = AdSize.MediumRectangle;
    [Authored] public bool m_AutoShowWhenEnabled = true;

    /// <summary>None: the middle of the view.</summary>
    [Authored] public Transform? m_CenterRoot;

    AdInterface? m_AdInterface;
    bool m_IsShowingAd;

    public string adPlacementID => m_AdPlacementName;

    public AdSize adSize
    {
        get => m_AdSize;
        set => m_AdSize = value;
    }

    protected override void OnEnabled()
    {
        if (m_AutoShowWhenEnabled)
            ShowAd();
    }

    protected override void OnDisabled() => HideAd();

    protected override void OnFrame()
    {
        if (!m_IsDynamicPosition || !m_IsShowingAd || m_AdInterface == null)
            return;
        var place = GetBannerDPPosition();
        AdsMgr.S.SetBannerPosition(m_AdInterface.adInterfaceName, AdPosition.CustomDefine, (int)place.X, (int)place.Y);
    }

    /// <param name="placement">None: the one that it has.</param>
    public void ShowAd(string placement = "")
    {
        if (placement != "" && placement != m_AdPlacementName)
            HideAd();
        BindAdInterface(placement == "" ? m_AdPlacementName : placement);
        if (m_IsShowingAd || m_AdInterface == null)
            return;
        m_IsShowingAd = true;
        var place = GetBannerDPPosition();
        AdsMgr.S.ShowBannerAd(m_AdInterface.adInterfaceName, m_AdSize, AdPosition.CustomDefine, (int)place.X, (int)place.Y, force: false);
        SyncViewSize();
    }

    public void HideAd()
    {
        m_AdInterface?.HideAd();
        m_IsShowingAd = false;
    }

    public void BindAdInterface(string placement)
    {
        if (placement == m_AdPlacementName && m_AdInterface != null)
            return;
        m_AdInterface?.adEventListener = null;
        m_AdPlacementName = placement;
        m_AdInterface = AdsMgr.S.GetAdPlacement(placement) is { data.adInterface0: var name } ? AdsMgr.S.GetAdInterface(name) : null;
        m_AdInterface?.adEventListener = this;
    }

    /// <summary>Of the banner's upper left corner, from that of the window.</summary>
    public Vector2 GetBannerDPPosition()
    {
        var middle = Position2ScreenPosition((m_CenterRoot ?? Transform).Position);
        var left = CustomExtensions.Pixel2DP(middle.X);
        var top = CustomExtensions.Pixel2DP(App.Device.Screen.Height - middle.Y);
        return new(left - m_AdSize.width / 2, top - m_AdSize.height / 2);
    }

    public void SyncAdPosition() => m_AdInterface?.SyncAdPosition();

    /// <summary>As large as the banner over it.</summary>
    public void SyncViewSize()
    {
        var half = new Vector2(m_AdSize.width / 2, m_AdSize.height / 2) * CustomExtensions.DP2Pixel(1);
        var corner = Position2ScreenPosition(Transform.Position) + new Vector2(-half.X, half.Y);
        if (this.RectTransform.FromScreen(corner, out var local))
            this.RectTransform.SizeDelta = Vector2.Abs(local) * 2;
    }

    /// <summary>From the place of a control to pixels of the window, and back.</summary>
    public static Vector2 Position2ScreenPosition(Vector3 position) => Interface.ToScreen(position);
    public static Vector3 ScreenPosition2Position(Vector2 position) => Interface.FromScreen(position);

    /// <summary>Brings it back onto the plane of its parent.</summary>
    public static void DeleteZPosition(Transform transform) => transform.LocalPosition = transform.LocalPosition with { Z = 0 };

    void IAdInterfaceEventListener.OnAdLoadEvent()
    {
        if (m_IsShowingAd)
            SyncViewSize();
    }
}
