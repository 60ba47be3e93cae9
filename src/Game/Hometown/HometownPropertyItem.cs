/*
 * Hands its label to one RollingNumber, which either rolls it to an amount given by SetValue or
 * follows an item type for a page.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>How much there is of a material.</summary>
public class HometownPropertyItem : SceneComponent
{
    [Authored] public Image m_ImgIcon = null!;
    [Authored] public Label m_TxtVal = null!;

    readonly RollingNumber m_Amount = new();

    public void SetValue(long val) => m_Amount.RollTo(m_TxtVal, val);

    /// <inheritdoc cref="RollingNumber.Follow"/>
    public void Follow(AbstractPage page, ItemTypeEnum type) => m_Amount.Follow(page, m_TxtVal, type);
}
