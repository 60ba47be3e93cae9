/*
 * Pops up the icon of an item, and switches its own object on and off around that.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>What the player lacks to pay.</summary>
public class LackItemBubble : WorldUIBindTransform
{
    [Authored] public Image m_ImgIcon = null!;

    readonly PopUp m_PopUp = new(0.3f);
    readonly LatePicture m_Picture = new();

    public void Show(ItemTypeEnum type)
    {
        Object.SetActive(true);
        TDItemConfTable.GetItemIcon(type, m_Picture.For(m_ImgIcon));
        m_PopUp.Show(Transform);
    }

    /// <summary>
    /// Switched off only in the callback, or the shrinking would not be seen.
    /// </summary>
    public void Hide() => m_PopUp.Hide(Transform, () => Object.SetActive(false));
}
