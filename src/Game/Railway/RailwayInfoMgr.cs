using Tolvane;

namespace Quillmar.Game;

/// <summary>Owns what is saved of the railway.</summary>
public sealed partial class RailwayInfoMgr : DataClassHandler<RailwayData>
{
    public RailwayInfoMgr()
    {
        Load();
        EnableAutoSave();
    }
}
