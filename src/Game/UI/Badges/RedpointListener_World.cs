using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A world is open, and the player has not looked at it yet; or it is the furniture town, and he has never been there.</summary>
public class RedpointListener_World() : RedpointListener(EventID.OnMapStarLevelUp, EventID.OnSceneLoaded, EventID.OnUnlockAgreement, EngineEventID.OnPanelClosed)
{
    public override bool IsReady() => Maps.IsMapUnlocked(MapData.FurnitureWorld) && !Preferences.Has(FarmMgr.FurnitureVisited) || IsNew(1) || IsNew(2);

    static bool IsNew(int map) => Maps.IsMapUnlocked(map) && Maps.curMapIndex != map && !Preferences.Has(MapLevelPanelItem.SeenOpen + map);
}
