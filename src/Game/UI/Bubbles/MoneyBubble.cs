using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>The amount over a heap of money or crystals. Where nothing lies, there is none.</summary>
public class MoneyBubble : YieldingBubble
{
    [Authored] public Label m_TxtMoney = null!;

    public void UpdateInfo(long money)
    {
        m_TxtMoney.Text = LongToShortHelper.Long2ShortStr(money);
        Object.SetActive(money > 0);
    }
}
