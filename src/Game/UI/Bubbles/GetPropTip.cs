/*
 * Plays one reward tip from start to end: Show fills it and starts the tweens on its root, and the
 * rising one hands the object back to WorldNormalUIPanel.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>What the player just got: it leaps up, stands there for a moment and shrinks away.</summary>
public class GetPropTip : WorldUIBindPos
{
    const float Height = 80, Seconds = 0.75f, Going = 0.15f;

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
        // The tip comes from a pool, so tweens left from an earlier showing must not pull at the
        // root.
        Tweens.Kill(m_Root);
        m_Root.LocalPosition = m_Root.LocalScale = default;
        m_Root.ScaleTo(1, 0.2f).Eased(Ease.OutBack);
        // Begins at 0.75 - 0.15 = 0.6 s and so ends together with the rise, whose completion
        // recycles the tip.
        m_Root.ScaleTo(0, Going).Eased(Ease.InBack).Delayed(Seconds - Going);
        m_Root.MoveLocalYTo(Height, Seconds).Eased(Ease.OutCubic).OnComplete(() => WorldNormalUIPanel.S.RecylePropReward(Object));
    }
}
