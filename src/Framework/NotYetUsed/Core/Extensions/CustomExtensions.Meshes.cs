using System.Linq;
using Quillmar.Engine;

namespace Tolvane;

public static partial class CustomExtensions
{
    /// <summary>Of the box in the world around the object's own model; zero without one.</summary>
    public static Vector3 GetMeshSize(this SceneObject thing)
    {
        if (thing.Get<MeshRenderer>() is not { } renderer)
            return default;
        var (low, high) = Bounds(renderer);
        return high - low;
    }

    /// <summary>The average middle of all active models on the object and below it; without any, its own place.</summary>
    public static Vector3 GetMeshCenter(this SceneObject thing)
    {
        var renderers = thing.GetAllBelow<MeshRenderer>();
        if (renderers.Count == 0)
            return thing.Transform.Position;
        var sum = Vector3.Zero;
        foreach (var renderer in renderers)
        {
            var (low, high) = Bounds(renderer);
            sum += (low + high) / 2;
        }
        return sum / renderers.Count;
    }

    static (Vector3 Low, Vector3 High) Bounds(MeshRenderer renderer)
    {
        var world = renderer.Transform.World;
        var corners = renderer.Mesh.Vertices.Select(vertex => Vector3.Transform(vertex.Position, world))
            .DefaultIfEmpty(renderer.Transform.Position).ToList();
        return (corners.Aggregate(Vector3.Min), corners.Aggregate(Vector3.Max));
    }
}
