using Tolvane;

namespace Quillmar.Game;

/// <summary>The first map has so many stars. Argument: the star level.</summary>
public sealed class StarLevelTrigger() : NewsTrigger(EventID.OnMapStarLevelUp)
{
    int m_StarLevel;

    public override bool isReady => WorldInfoMgr.data.mapData.GetMapStarLevel(0) >= m_StarLevel;

    public override void SetParam(object?[] param) => m_StarLevel = param.Int(0);
}
