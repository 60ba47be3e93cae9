using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

public sealed partial class RailwayInfoMgr
{
    static RailwayInfoMgr() => Statics.OnReset(static () => itemEventSystem = new());

    /// <summary>For news of single records, which nobody else needs to hear.</summary>
    public static EventSystem itemEventSystem { get; private set; } = new();
}
