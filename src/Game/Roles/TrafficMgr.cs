using Tolvane;

namespace Quillmar.Game;

/// <summary>Knows the lanes of the world's roads. It belongs to a world's content and ends with it.</summary>
public sealed partial class TrafficMgr : TMonoSingleton<TrafficMgr>
{
    /// <summary>A world was loaded: collects its lanes.</summary>
    public void RestructureSystem() { }
}
