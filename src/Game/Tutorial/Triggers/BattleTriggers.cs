using Tolvane;

namespace Quillmar.Game;

/// <summary>The player has won enough pieces for a better chest. Argument: the count.</summary>
public sealed class BattleChestTokenTrigger() : NewsTrigger(EventID.OnBattleChestTokenUpdate)
{
    int m_NeedCount;

    public override bool isReady => BattleInfoMgr.data.chestData.chestPiece >= m_NeedCount;

    public override void SetParam(object?[] param) => m_NeedCount = param.Int(0);
}
