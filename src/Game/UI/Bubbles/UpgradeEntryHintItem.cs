using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>An upgrade that the player can pay.</summary>
public class UpgradeEntryHintItem : SceneComponent
{
    [Authored] public Image m_Icon = null!;

    readonly LatePicture m_Picture = new();

    public void SetIcon(string iconName) => WorldNormalUIPanel.S.FindSpriteAsync(iconName, m_Picture.For(m_Icon, isNatural: false));
}
