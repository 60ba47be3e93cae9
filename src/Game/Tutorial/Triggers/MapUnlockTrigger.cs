using Tolvane;

namespace Quillmar.Game;

/// <summary>The player can travel to a map. Argument: the map.</summary>
public sealed class MapUnlockTrigger() : NewsTrigger(EventID.OnMapStarLevelUp)
{
    int m_Index;

    public override bool isReady => BotToggleHelper.GetMapUnlockLevel(m_Index, out var needMap) <= WorldInfoMgr.data.mapData.GetMapStarLevel(needMap);

    public override void SetParam(object?[] param) => m_Index = param.Int(0);
}
