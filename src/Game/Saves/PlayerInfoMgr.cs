using Tolvane;

namespace Quillmar.Game;

/// <summary>Owns what is saved of the player himself.</summary>
public sealed class PlayerInfoMgr : DataClassHandler<GameData>
{
    public PlayerInfoMgr()
    {
        Load();
        EnableAutoSave();
    }
}
