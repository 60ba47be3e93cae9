using System;
using System.Collections.Generic;
using System.Linq;

namespace Quillmar.Content;

/// <summary>
/// A building, machine or prop: models that stand still, parts that move, signs, and the points and parts
/// that the game looks up by name.
/// </summary>
public sealed partial class Structure
{
    /// <summary>A movement is the part's own frame after so many seconds, within its place.</summary>
    public readonly record struct Part(string Name, Mesh Mesh, Matrix4x4 Place, Func<float, Matrix4x4>? Move, bool CastsShadow)
    {
        public Matrix4x4 At(float time) => Move == null ? Place : Move(time) * Place;
    }

    /// <summary>A round enamel sign that faces +x and shows a picture of <see cref="NamedPictures"/>.</summary>
    public readonly record struct Sign(string Icon, uint Color, Vector3 Place, float Size);

    public List<Part> Parts { get; } = [];
    public List<Sign> Signs { get; } = [];
    public Dictionary<string, Matrix4x4> Points { get; } = [];

    public Structure()
    {
    }

    public Structure(Mesh body) => Add("", body, 0, 0, 0);

    /// <summary>What moves, or bears a name, stays a part of its own; everything else grows together with the rest.</summary>
    public Structure Add(string name, Mesh mesh, float x, float y, float z, Func<float, Matrix4x4>? move = null, bool castsShadow = true) =>
        Add(name, mesh, Matrix4x4.CreateTranslation(x, y, z), move, castsShadow);

    public Structure Add(string name, Mesh mesh, Matrix4x4 place, Func<float, Matrix4x4>? move = null, bool castsShadow = true)
    {
        Parts.Add(new(name, mesh, place, move, castsShadow));
        return this;
    }

    /// <summary>All that another thing is made of, but for its signs and points.</summary>
    public Structure Add(Structure thing, Matrix4x4 place)
    {
        foreach (var part in thing.Parts)
            Parts.Add(part with { Place = part.Place * place });
        return this;
    }

    public Structure Show(string icon, uint color, float x, float y, float z, float size = 0.8f)
    {
        Signs.Add(new(icon, color, new(x, y, z), size));
        return this;
    }

    public Structure Mark(string name, float x, float y, float z, float yaw = 0)
    {
        Points[name] = ModelBuilder.Turn(yaw) * Matrix4x4.CreateTranslation(x, y, z);
        return this;
    }

    public int Triangles => Parts.Sum(part => part.Mesh.Triangles);
}
