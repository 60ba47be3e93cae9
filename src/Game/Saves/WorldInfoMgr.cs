using Tolvane;

namespace Quillmar.Game;

/// <summary>Owns what is saved of the world.</summary>
public sealed class WorldInfoMgr : DataClassHandler<WorldData>
{
    public WorldInfoMgr()
    {
        Load();
        EnableAutoSave();
    }
}
