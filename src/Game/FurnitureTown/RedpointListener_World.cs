using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>The furniture town is open, and the player has never been there.</summary>
public class RedpointListener_World() : RedpointListener(EventID.OnMapStarLevelUp, EventID.OnSceneLoaded)
{
    public override bool IsReady() => Maps.IsMapUnlocked(MapData.FurnitureWorld) && !Preferences.Has(FarmMgr.FurnitureVisited);
}
