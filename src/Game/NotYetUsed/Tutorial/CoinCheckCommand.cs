using Tolvane;

namespace Quillmar.Game;

/// <summary>Who has fewer coins than that gets as many. Argument: the coins.</summary>
public sealed class CoinCheckCommand : AbstractGuideCommand
{
    int m_NeedCoin;

    public override void SetParam(object?[] param) => m_NeedCoin = param.Int(0);

    protected override void OnStart()
    {
        if (PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Coin) < m_NeedCoin)
            PackMgr.S.AddPlayerItem(m_NeedCoin, ItemTypeEnum.Coin);
    }
}
