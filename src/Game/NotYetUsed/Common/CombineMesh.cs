/*
 * Merges the meshes below an object once, when it starts. OnStarted gathers the renderers that
 * have a mesh, disables them and groups them by material. Combine then turns each group into one
 * or more meshes, and each of these gets a child object with the group's material.
 */
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>
/// Draws all models below its object as few: one for each material, unless that becomes too large. They themselves are switched off.
/// </summary>
public class CombineMesh : SceneComponent
{
    protected override void OnStarted()
    {
        // Gathered before the combined children exist, so these are neither merged nor switched
        // off.
        var parts = Object.GetAllBelow<MeshRenderer>().FindAll(part => part.Mesh != null);
        foreach (var part in parts)
            part.IsEnabled = false;
        foreach (var group in parts.GroupBy(part => part.SharedMaterial))
            foreach (var mesh in Combine(group))
            {
                var renderer = new SceneObject("Combined", null, Object).Add<MeshRenderer>();
                (renderer.Mesh, renderer.SharedMaterial) = (mesh, group.Key);
            }
    }

    IEnumerable<Mesh> Combine(IEnumerable<MeshRenderer> parts)
    {
        // Takes world positions into this object's own space, since the combined renderers hang
        // below it.
        Matrix4x4.Invert(Transform.World, out var back);
        var (vertices, indices) = (new List<Vertex>(), new List<ushort>());
        foreach (var part in parts)
        {
            // Indices are 16 bits wide. With 40,000 vertices collected, a part of 30,000 would
            // make 70,000, so the 40,000 go out first.
            if (vertices.Count + part.Mesh.Vertices.Length > ushort.MaxValue)
            {
                yield return new([.. vertices], [.. indices]);
                vertices.Clear();
                indices.Clear();
            }
            var (frame, first) = (part.Transform.World * back, vertices.Count);
            vertices.AddRange(part.Mesh.Vertices.Select(vertex => vertex with
            {
                Position = Vector3.Transform(vertex.Position, frame),
                Facing = Vertex.PackFacing(Vector3.Normalize(Vector3.TransformNormal(vertex.Normal, frame)), (int)(vertex.Facing >> 24)),
            }));
            // Each part counts its vertices from 0: after 100 collected ones, its index 3 becomes
            // 103.
            indices.AddRange(part.Mesh.Indices.Select(index => (ushort)(first + index)));
        }
        yield return new([.. vertices], [.. indices]);
    }
}
