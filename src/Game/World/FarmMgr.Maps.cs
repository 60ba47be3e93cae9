using System;

namespace Quillmar.Game;

public sealed partial class FarmMgr
{
    /// <summary>Leaves for another map, or for the furniture town.</summary>
    public void LoadMap(int index) { }

    public void LoadWorld(int index) { }
    public void LoadFurniture() { }

    /// <summary>Leaves for the digging ground.</summary>
    public void LoadLittleGame() { }

    /// <param name="quit2Main">Called when the world is there again.</param>
    public void QuitDigGame(Action? quit2Main) { }

    public void CheckFurnitureCauseOffline() { }
    public void CheckFurnitureOfflineReward() { }
}
