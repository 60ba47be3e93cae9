using Tolvane;

namespace Quillmar.Game;

/// <summary>Owns what is saved of the hometown.</summary>
public sealed class HometownInfoMgr : DataClassHandler<HometownData>
{
    public HometownInfoMgr()
    {
        Load();
        EnableAutoSave();
    }
}
