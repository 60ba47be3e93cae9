using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>What came out of a battle chest: it rises, each as high as it likes.</summary>
public class GetChestResTip : WorldUIBindPos
{
    [Authored] public Transform m_Root = null!;
    [Authored] public Label m_TxtNum = null!;

    public void Show(string value)
    {
        m_TxtNum.Text = value;
        Tweens.Kill(m_Root);
        m_Root.LocalPosition = m_Root.LocalScale = default;
        m_Root.ScaleTo(1, 0.2f);
        var height = RandomHelper.Range(80f, 150);
        m_Root.MoveLocalYTo(height, RandomHelper.Range(1f, 1.5f)).OnComplete(() => WorldTopUIPanel.S.RecylePropReward(Object));
    }
}
