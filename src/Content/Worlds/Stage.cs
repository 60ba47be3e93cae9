using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Game;

namespace Quillmar.Content;

/// <summary>
/// Furnishes a place. What stands still is gathered: models that come in numbers are drawn as swarms, the others grow
/// together with their neighbours, so that the camera leaves out what it does not see. What moves becomes an object of its own.
/// </summary>
public sealed class Stage(string name)
{
    /// <summary>The width of an area.</summary>
    const float Reach = 24;

    /// <summary>The width of what grows together: it is drawn whole or not at all.</summary>
    const float Clump = 8;

    /// <summary>From so many copies on, a swarm costs less than growing together.</summary>
    const int Swarm = 3;

    readonly Dictionary<(Mesh Mesh, bool CastsShadow, Material Material), List<Matrix4x4>> still = [];
    readonly List<(Structure.Part Part, Matrix4x4 Place)> moving = [];
    readonly List<(Structure.Sign Sign, Matrix4x4 Place)> signs = [];

    public Stage Add(Structure structure, float x, float z, float yaw = 0, float scale = 1) =>
        Add(structure, Matrix4x4.CreateScale(scale) * ModelBuilder.Turn(yaw) * Matrix4x4.CreateTranslation(x, 0, z));

    public Stage Add(Structure structure, Matrix4x4 place)
    {
        foreach (var part in structure.Parts)
            if (part is { Move: null, Name: "" })
                Add(part.Mesh, part.Place * place, part.CastsShadow);
            else
                moving.Add((part, part.Place * place));
        foreach (var sign in structure.Signs)
            signs.Add((sign, place));
        return this;
    }

    public Stage Add(Mesh mesh, Matrix4x4 place, bool castsShadow = true, Material? material = null)
    {
        var key = (mesh, castsShadow, material ?? Material.Paint);
        if (!still.TryGetValue(key, out var places))
            still[key] = places = [];
        places.Add(place);
        return this;
    }

    /// <summary>Call once, when everything stands.</summary>
    public SceneObject Finish()
    {
        var root = new SceneObject(name);
        var areas = still.SelectMany(group => group.Value.Select(place => (Looks: group.Key, Place: place)))
            .GroupBy(thing => Square(thing.Place, Reach));
        foreach (var area in areas)
        {
            var piece = new SceneObject($"Area {area.Key}", null, root);
            Furnish(piece, [.. area.GroupBy(thing => thing.Looks, thing => thing.Place)]);
            WatchGrass(piece, new Vector3(area.Key.Item1 + 0.5f, 0, area.Key.Item2 + 0.5f) * Reach);
        }
        foreach (var (part, place) in moving)
        {
            var renderer = new SceneObject(part.Name, null, root).Add<MeshRenderer>();
            (renderer.Mesh, renderer.Motion, renderer.CastsShadow) = (part.Mesh, part.Move, part.CastsShadow);
            renderer.Transform.Place(place);
        }
        foreach (var (sign, place) in signs)
            Structure.Hang(root, sign, place);
        return root;
    }

    static (int, int) Square(Matrix4x4 place, float width) => ((int)MathF.Floor(place.M41 / width), (int)MathF.Floor(place.M43 / width));

    /// <summary>It bends for the player as far as the corners of its area.</summary>
    static void WatchGrass(SceneObject area, Vector3 middle)
    {
        List<Renderer?> blades = [.. area.GetAll<StillSwarm>().Where(swarm => swarm.SharedMaterial == Material.Grass)];
        if (blades.Count == 0)
            return;
        var patch = new SceneObject("Grass", null, area);
        patch.Transform.LocalPosition = middle;
        patch.Add(new GrassControl { m_GrassRendererList = blades, m_JudgeDistance = Reach * 0.75f });
    }

    void Furnish(SceneObject area, IGrouping<(Mesh Mesh, bool CastsShadow, Material Material), Matrix4x4>[] groups)
    {
        foreach (var group in groups.Where(IsSwarm))
        {
            var swarm = area.Add<StillSwarm>();
            (swarm.Mesh, swarm.CastsShadow, swarm.SharedMaterial) = group.Key;
            swarm.Standing = new([.. group]);
        }
        var singles = groups.Where(group => !IsSwarm(group)).SelectMany(group => group.Select(place => (Looks: group.Key, Place: place)));
        foreach (var clump in singles.GroupBy(thing => (thing.Looks.CastsShadow, thing.Looks.Material, Square(thing.Place, Clump))))
            foreach (var mesh in ModelBuilder.Join(clump.Select(thing => (thing.Looks.Mesh, thing.Place))))
            {
                var renderer = area.Add<MeshRenderer>();
                (renderer.CastsShadow, renderer.SharedMaterial, _) = clump.Key;
                renderer.Mesh = mesh;
            }

        bool IsSwarm(IGrouping<(Mesh, bool, Material), Matrix4x4> group) => still[group.Key].Count >= Swarm;
    }
}
