using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A card with something that was won, and how much of it.</summary>
public class ShopRewardItem : SceneComponent
{
    [Authored] public Image m_ImgIcon = null!;
    [Authored] public Label m_TxtCount = null!;

    readonly LatePicture m_Icon = new();

    /// <param name="panel">Finds the picture.</param>
    /// <param name="icon">Empty: the picture stays as it is.</param>
    public void SetInfo(AbstractPage panel, string icon, string count)
    {
        panel.FindSpriteAsync(icon, m_Icon.For(m_ImgIcon));
        m_TxtCount.Text = count;
    }

    /// <summary>Ends all its movements at once.</summary>
    public virtual void DoClean() => Tweens.Kill(Transform, complete: true);
}
