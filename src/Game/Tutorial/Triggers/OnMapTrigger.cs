using Tolvane;

namespace Quillmar.Game;

/// <summary>Nothing covers the world of a map, wherever the camera looks. Argument: the map; without it, the first one.</summary>
public class OnMapTrigger : WatchTrigger
{
    int m_Map;

    public override bool isReady => WorldInfoMgr.data.mapData.curMapIndex == m_Map
        && FarmMgr.S is { IsWorldReady: true, gameMode: not RavazeRoveZide.LittleGame }
        && FrontPanelTrigger.IsInFront(UIID.GamingPanel) && !FarmMgr.S.IsSubUIOpened();

    public override void SetParam(object?[] param) => m_Map = param.Length > 0 ? param.Int(0) : 0;
}

/// <summary>The player sees himself in the world and can walk. Argument: the map; without it, the first one.</summary>
public class InWorldTrigger : OnMapTrigger
{
    public override bool isReady => base.isReady && !GameCamMgr.S.m_IsCamMove;
}
