using Quillmar.Engine;

namespace Tolvane;

/// <summary>Shows an ad that the game draws itself. Takes its name, and whether it is to be loaded.</summary>
public sealed class NativeAdPanel : AbstractPanel
{
    [Authored] public NativeAdView m_NativeAdView = null!;

    protected internal override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        if (args.Length == 0)
            CloseSelfPanel();
        else
            m_NativeAdView.ShowAd(args[0] as string ?? "", args.Length < 2 || args.Get<bool>(1));
    }

    /// <summary>It has no other way out.</summary>
    protected internal override int OnBackKeyDown()
    {
        CloseSelfPanel();
        return BackKeyCodeResult.PROCESS_AND_BLOCK;
    }
}

/// <summary>Where the sources of such ads live.</summary>
public static class NativeAdHandlerPanel
{
    static NativeAdHandlerPanel() => Statics.OnReset(() => adRoot = null);

    public static RectTransform? adRoot { get; private set; }

    public static void Open()
    {
        if (adRoot != null)
            return;
        adRoot = new RectTransform { LocalScale = Vector3.One };
        _ = new SceneObject("NativeAdHandler", adRoot, UIMgr.S.uiRoot.panelRoot.Parent!.Object);
    }
}
