using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using SkiaSharp;

namespace Quillmar.Content;

/// <summary>Collects what stands in a world, so that each model is drawn once for all its places.</summary>
public sealed class Stage(Scene scene, float time = 0)
{
    static readonly ConcurrentDictionary<(string Icon, uint Color), SKBitmap> shields = [];

    readonly Dictionary<(Mesh Mesh, bool CastsShadow), List<Placement>> places = [];

    public Scene Scene => scene;

    public void Add(Structure structure, float x, float z, float yaw = 0, float scale = 1) =>
        Add(structure, Matrix4x4.CreateScale(scale) * ModelBuilder.Turn(yaw) * Matrix4x4.CreateTranslation(x, 0, z));

    public void Add(Structure structure, Matrix4x4 place)
    {
        foreach (var part in structure.Parts)
            Add(part.Mesh, part.At(time) * place, part.CastsShadow);
        foreach (var sign in structure.Signs)
            scene.Pictures.Add((shields.GetOrAdd((sign.Icon, sign.Color), static shield => GroundSigns.Shield(shield.Icon, shield.Color)),
                new Matrix4x4(0, 0, sign.Size, 0, 0, sign.Size, 0, 0, 1, 0, 0, 0, sign.Place.X, sign.Place.Y, sign.Place.Z, 1) * place));
    }

    public void Add(Mesh mesh, Matrix4x4 place, bool castsShadow = true)
    {
        if (!places.TryGetValue((mesh, castsShadow), out var list))
            places[(mesh, castsShadow)] = list = [];
        list.Add(new(place));
    }

    /// <summary>Many of a kind, see <see cref="Piles"/>.</summary>
    public void Add(Mesh mesh, int count, Matrix4x4 place, Func<int, Matrix4x4> lie)
    {
        for (var i = 0; i < count; i++)
            Add(mesh, lie(i) * place);
    }

    /// <summary>Call once, when everything stands.</summary>
    public Scene Finish()
    {
        foreach (var ((mesh, castsShadow), list) in places)
            scene.Add(mesh, castsShadow, [.. list]);
        return scene;
    }
}
