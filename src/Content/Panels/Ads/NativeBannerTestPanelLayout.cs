namespace Quillmar.Content;

/// <summary>For testers: room for a banner and for a mixed advertisement, and a button for each kind that needs none.</summary>
public static class NativeBannerTestPanelLayout
{
    public static Box Layout() => Dialog("NativeBannerTestPanel", Window(Say("Button_AdNative"), Column(24,
        new Box(912, 460, Surfaces.Well()).As("m_BannerView"), new Box(912, 220, Surfaces.Well()).As("m_MixView"),
        Row(24, Choice("Mixed view", "m_MixViewButton"), Choice("Mixed full", "m_MixFullButton")),
        Row(24, Choice("App open", "m_OpenButton"), Choice("Native", "m_NativeButton")),
        Choice("Videos", "m_VideoButton")), Skin.Info, margin: 34, close: "")
        .Add(CloseButton().On(TopRight, -30, -38).As("m_CloseButton")), ownVeil: true);

    static Box Choice(string name, string field) => Button(name, Skin.Info, width: 440, height: 110).As(field);
}
