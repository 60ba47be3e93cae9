using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A world is open, and the player has not seen it on the map yet.</summary>
public class RedpointListener_Map()
    : RedpointListener(EventID.OnMapStarLevelUp, EventID.OnSceneLoaded, EventID.OnUnlockAgreement, EngineEventID.OnPanelClosed)
{
    public override bool IsReady() => IsNew(1) || IsNew(2);

    static bool IsNew(int map) => Maps.IsMapUnlocked(map) && Maps.curMapIndex != map && !Preferences.Has(MapLevelPanelItem.SeenOpen + map);
}
