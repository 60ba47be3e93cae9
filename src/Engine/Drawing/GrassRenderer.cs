using System;
using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>Tufts and flowers of one kind in one part of a meadow. They sway in the wind and make room for the walker.</summary>
public class GrassRenderer : SwarmRenderer
{
    /// <summary>Small enough that most of a meadow is left out of the picture.</summary>
    const float PatchSize = 16;

    static GrassRenderer() => Statics.OnReset(() => Walker = null);

    [Authored] public Placement[] Places = [];

    (Vector3 Middle, float Radius)? reach;

    public GrassRenderer()
    {
        SharedMaterial = Material.Grass;
        CastsShadow = false;
    }

    /// <summary>Whom the blades bend away from.</summary>
    public static Transform? Walker { get; set; }

    /// <summary>Divides a meadow into patches below an object that stands at the world's origin.</summary>
    public static void Plant(SceneObject parent, Mesh mesh, IEnumerable<Placement> places)
    {
        var patches = new Dictionary<(float, float), List<Placement>>();
        foreach (var place in places)
        {
            var patch = (MathF.Floor(place.X.W / PatchSize), MathF.Floor(place.Z.W / PatchSize));
            if (!patches.TryGetValue(patch, out var members))
                patches[patch] = members = [];
            members.Add(place);
        }
        foreach (var members in patches.Values)
            parent.Add(new GrassRenderer { Mesh = mesh, Places = [.. members] });
    }

    public override (Vector3 Middle, float Radius) Reach => reach ??= Measure();

    (Vector3, float) Measure()
    {
        var points = new List<Vector3>(Places.Length);
        foreach (var place in Places)
            points.Add(new(place.X.W, place.Y.W, place.Z.W));
        return Around(points, 2 * (Mesh.Reach.Middle.Length() + Mesh.Reach.Radius));
    }

    public override void Place(List<Placement> places) => places.AddRange(Places);
}
