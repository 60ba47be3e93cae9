using System.Collections.Generic;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>A lane of the world's roads.</summary>
public class Segment : SceneComponent
{
    /// <summary>Those that may follow. Trucks take the first.</summary>
    [Authored] public List<Segment> nextSegments = [];

    public List<Vector3> GetWayPointPoses() => [];
}
