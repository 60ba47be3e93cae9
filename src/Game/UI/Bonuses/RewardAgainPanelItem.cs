/*
 * Shows a prize, with its icon found through the given panel.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>What was won, and how much of it.</summary>
public class RewardAgainPanelItem : SceneComponent
{
    [Authored] public Image m_ImgIcon = null!;
    [Authored] public Label m_TxtCount = null!;

    readonly LatePicture m_Icon = new();

    public void SetInfo(AbstractPage panel, string? icon, string count)
    {
        // Null starts no search and leaves the image as it is; the count is still set.
        if (icon != null)
            panel.FindSpriteAsync(icon, m_Icon.For(m_ImgIcon));
        m_TxtCount.Text = count;
    }
}
