/*
 * Shows a mesh to the physics as its convex hull, by answering which point lies farthest in a
 * direction. Measure stores the hull and the object's axes, and Farthest and Bounds read them, so
 * it has to run first.
 */
using System;
using System.Runtime.CompilerServices;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Quillmar.Engine;

/// <summary>The convex hull of a mesh.</summary>
public sealed class MeshCollider : Collider
{
    /// <summary>
    /// Built once for a mesh and shared by its colliders; the entry does not keep the mesh alive.
    /// </summary>
    static readonly ConditionalWeakTable<Mesh, object> hulls = [];

    [Authored] Mesh? mesh;

    VertexSupportMap hull;
    Vector3 origin, x, y, z;

    /// <summary>Without one, it takes that of the object's renderer.</summary>
    public Mesh? Mesh { get => mesh; set => Set(ref mesh, value); }

    private protected override (Block, float) Measure(Vector3 middle, Vector3 x, Vector3 y, Vector3 z)
    {
        (origin, this.x, this.y, this.z) = (middle, x, y, z);
        if ((mesh ?? Object.Get<MeshRenderer>()?.Mesh) is not { Vertices.Length: > 0 } shape)
            return default;
        hull = (VertexSupportMap)hulls.GetValue(shape,
            static mesh => new VertexSupportMap(Array.ConvertAll(mesh.Vertices, static vertex => (JVector)vertex.Position)));
        hull.GetCenter(out var inside);
        return (new(Place(inside), default, default, default), 0);
    }

    Vector3 Place(Vector3 local) => origin + x * local.X + y * local.Y + z * local.Z;

    private protected override Vector3 Farthest(Vector3 direction)
    {
        // The dot products carry the direction into the mesh's frame, scale included. With x = (2,
        // 0, 0), a vertex at local X 0.5 lands 1 from the origin.
        hull.SupportMap(new JVector(Vector3.Dot(direction, x), Vector3.Dot(direction, y), Vector3.Dot(direction, z)), out var farthest);
        return Place(farthest);
    }

    private protected override (Vector3, Vector3) Bounds => (
        new(Farthest(-Vector3.UnitX).X, Farthest(-Vector3.UnitY).Y, Farthest(-Vector3.UnitZ).Z),
        new(Farthest(Vector3.UnitX).X, Farthest(Vector3.UnitY).Y, Farthest(Vector3.UnitZ).Z));
}
