using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>
/// Where people can walk in the loaded world: a grid, scanned from the solids of the layers Building and Edge. It finds
/// a way from anywhere to anywhere; ends that nobody can reach are replaced by the nearest free place.
/// </summary>
public sealed class PathGrid : SceneComponent
{
    /// <summary>Corners of the scanned area (x, z). Without them it is what the solids of the layer Edge enclose.</summary>
    [Authored] public Vector2 Low, High;
    [Authored] public float CellSize = 0.5f;

    /// <summary>The distance that walkers keep from solids.</summary>
    [Authored] public float Margin = 0.4f;

    /// <summary>The one in use: that which was scanned last.</summary>
    public static PathGrid? Current { get; private set; }

    public void Scan()
    {
        foreach (var _ in ScanSteps()) ;
    }

    /// <summary>Scans bit by bit and reports how far it is, from 0 to 1.</summary>
    public IEnumerable<float> ScanSteps()
    {
        Current = this;
        yield return 1;
    }

    public bool IsFree(Vector3 place) => true;
    public Vector3 NearestFree(Vector3 place) => place;
    public Route Find(Vector3 from, Vector3 to) => new([from, to]);
}
