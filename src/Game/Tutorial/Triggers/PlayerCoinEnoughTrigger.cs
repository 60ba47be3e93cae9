using Tolvane;

namespace Quillmar.Game;

/// <summary>The player has earned enough since his first day, whatever is left of it. Argument: the coins, up to 5000.</summary>
public sealed class PlayerCoinEnoughTrigger() : NewsTrigger(EventID.OnPackItemStack)
{
    int m_NeedCount;

    public override bool isReady => PlayerInfoMgr.data.guideData.accumCoin >= m_NeedCount;

    public override void SetParam(object?[] param) => m_NeedCount = param.Int(0);
}
