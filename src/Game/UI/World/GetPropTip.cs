/*
 * Shows a gain as an icon or leaping coins with a short number, lets it grow and rise, and hands
 * the object back to WorldNormalUIPanel when the rise ends.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>What the player just got: it rises and is gone.</summary>
public class GetPropTip : WorldUIBindPos
{
    const float Height = 80;

    [Authored] public Transform m_Root = null!;
    [Authored] public Image m_ImgProp = null!;
    [Authored] public Label m_TxtNum = null!;
    [Authored] public LeapingCoins m_EffMoney = null!;

    readonly LatePicture m_Picture = new();

    /// <param name="showIcon">Else coins leap out.</param>
    public void Show(ItemTypeEnum type, long num, bool showIcon)
    {
        m_ImgProp.IsEnabled = showIcon;
        TDItemConfTable.GetItemIcon(type, m_Picture.For(m_ImgProp));
        if (!showIcon)
            m_EffMoney.Play();
        m_TxtNum.Text = "+" + LongToShortHelper.Long2ShortStr(num);
        // Movements left from an earlier showing would fight over the same position and scale, so
        // they end before both are reset to zero.
        Tweens.Kill(m_Root);
        m_Root.LocalPosition = m_Root.LocalScale = default;
        m_Root.ScaleTo(1, 0.3f);
        m_Root.MoveLocalYTo(Height, 0.75f).OnComplete(() => WorldNormalUIPanel.S.RecylePropReward(Object));
    }
}
