using Tolvane;

namespace Quillmar.Game;

/// <summary>The player can travel to a map: his stars or an agreement have opened it. Argument: the map.</summary>
public sealed class MapUnlockTrigger() : NewsTrigger(EventID.OnMapStarLevelUp, EventID.OnUnlockAgreement)
{
    int m_Index;

    public override bool isReady => WorldInfoMgr.data.mapData.IsMapUnlocked(m_Index)
        || BotToggleHelper.GetMapUnlockLevel(m_Index, out var needMap) <= WorldInfoMgr.data.mapData.GetMapStarLevel(needMap);

    public override void SetParam(object?[] param) => m_Index = param.Int(0);
}
