using System;
using System.Collections.Generic;

namespace Quillmar.Content;

/// <summary>
/// Builds a model from simple shapes. Set the paint, then add shapes; what is set holds until it is set again.
/// Corners run counter-clockwise seen from outside, in the sense of the cross product.
/// </summary>
public sealed partial class ModelBuilder
{
    readonly List<Vertex> vertices = [];
    readonly List<int> indices = [];
    readonly List<Vector3> corners = [];
    readonly Dictionary<Vertex, int> known = [];

    Matrix4x4 frame = Matrix4x4.Identity;
    uint bottom = 0xFFFFFF, top = 0xFFFFFF;
    float gloss, speckle;
    int bone;

    /// <summary>One colour for the shapes that follow.</summary>
    public ModelBuilder Paint(uint color, float gloss = 0) => Paint(color, color, gloss);

    /// <summary>A gradient over the height of each shape that follows.</summary>
    public ModelBuilder Paint(uint bottom, uint top, float gloss = 0, float speckle = 0)
    {
        this.bottom = bottom;
        this.top = top;
        this.gloss = gloss;
        this.speckle = speckle;
        return this;
    }

    /// <summary>Where the next shapes stand.</summary>
    public Matrix4x4 Frame => frame;

    /// <summary>The shapes that follow stand in this frame.</summary>
    public ModelBuilder In(Matrix4x4 frame)
    {
        this.frame = frame;
        return this;
    }

    public ModelBuilder In(float x, float y, float z, float yaw = 0, float scale = 1) =>
        In(Matrix4x4.CreateScale(scale) * Turn(yaw) * Matrix4x4.CreateTranslation(x, y, z));

    /// <summary>The shapes that follow move with this bone.</summary>
    public ModelBuilder On(Bone bone)
    {
        this.bone = (int)bone;
        return this;
    }

    /// <summary>Adds some shapes and their mirror image across x = 0.</summary>
    public ModelBuilder Both(Action<ModelBuilder> half)
    {
        var (firstVertex, firstIndex) = (vertices.Count, indices.Count);
        half(this);
        var (lastVertex, lastIndex) = (vertices.Count, indices.Count);
        for (var i = firstVertex; i < lastVertex; i++)
        {
            var (place, normal) = (vertices[i].Position, vertices[i].Normal);
            vertices.Add(vertices[i] with { Position = place with { X = -place.X },
                Facing = Vertex.PackFacing(normal with { X = -normal.X }, bone) });
        }
        // A mirrored triangle runs the other way round.
        for (var i = lastIndex - 1; i >= firstIndex; i--)
            indices.Add(indices[i] + lastVertex - firstVertex);
        return this;
    }

    /// <summary>Yaw in degrees: 0 looks to +z, 90 to +x.</summary>
    public static Matrix4x4 Turn(float yaw) => Matrix4x4.CreateRotationY(yaw * MathF.PI / 180);

    /// <summary>A copy of a finished model, in the current frame.</summary>
    public ModelBuilder Add(Mesh mesh)
    {
        var start = vertices.Count;
        foreach (var vertex in mesh.Vertices)
            vertices.Add(new(Vector3.Transform(vertex.Position, frame),
                Vertex.PackFacing(Vector3.Normalize(Vector3.TransformNormal(vertex.Normal, frame)), bone), vertex.Color));
        foreach (var index in mesh.Indices)
            indices.Add(start + index);
        return this;
    }

    /// <summary>A whole thing as it stands after so many seconds, in the current frame.</summary>
    public ModelBuilder Add(Structure thing, float time = 0)
    {
        var outer = frame;
        foreach (var part in thing.Parts)
            In(part.At(time) * outer).Add(part.Mesh);
        return In(outer);
    }

    /// <summary>Ends the model: bakes the occlusion into the colours.</summary>
    public Mesh Build(float occlusion = 1)
    {
        var mesh = new Mesh([.. vertices], Array.ConvertAll(indices.ToArray(), index => checked((ushort)index)));
        if (occlusion > 0)
            Occlusion.Bake(mesh, occlusion);
        return mesh;
    }

    /// <summary>Finished models grown together, each in its place: as few as the limit of corners allows.</summary>
    public static IEnumerable<Mesh> Join(IEnumerable<(Mesh Mesh, Matrix4x4 Place)> parts)
    {
        var model = new ModelBuilder();
        foreach (var (mesh, place) in parts)
        {
            if (model.vertices.Count + mesh.Vertices.Length > ushort.MaxValue)
            {
                yield return model.Build(0);
                model = new();
            }
            model.In(place).Add(mesh);
        }
        if (model.vertices.Count > 0)
            yield return model.Build(0);
    }

    void Triangle(Vector3 a, Vector3 b, Vector3 c)
    {
        corners.Add(a);
        corners.Add(b);
        corners.Add(c);
    }

    void Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d)
    {
        Triangle(a, b, c);
        Triangle(a, c, d);
    }

    /// <summary>
    /// Takes the collected triangles as one shape. Edges flatter than the crease angle are shaded round;
    /// softness says how far: 0 keeps every facet, 1 hides them.
    /// </summary>
    ModelBuilder Close(float crease = 50, float softness = 1)
    {
        var limit = MathF.Cos(crease * MathF.PI / 180);
        var (low, high) = (float.MaxValue, float.MinValue);
        var chain = new int[corners.Count];
        var first = new Dictionary<(int, int, int), int>(corners.Count);
        for (var i = 0; i < corners.Count; i++)
        {
            low = MathF.Min(low, corners[i].Y);
            high = MathF.Max(high, corners[i].Y);
            chain[i] = first.GetValueOrDefault(Key(corners[i]), -1);
            first[Key(corners[i])] = i;
        }

        // Large faces weigh more, so a flat side stays flat and only its bevel turns.
        var faces = new Vector3[corners.Count / 3];
        for (var i = 0; i < faces.Length; i++)
            faces[i] = Vector3.Cross(corners[i * 3 + 1] - corners[i * 3], corners[i * 3 + 2] - corners[i * 3]);

        known.Clear();
        for (var i = 0; i < corners.Count; i++)
        {
            var face = faces[i / 3];
            if (face.LengthSquared() < 1e-12f)
                continue;
            face = Vector3.Normalize(face);
            var round = faces[i / 3];
            for (var other = first[Key(corners[i])]; other >= 0; other = chain[other])
                if (other / 3 != i / 3 && faces[other / 3].LengthSquared() > 1e-12f
                    && Vector3.Dot(face, Vector3.Normalize(faces[other / 3])) >= limit)
                    round += faces[other / 3];
            var normal = Vector3.Normalize(Vector3.Lerp(face, Vector3.Normalize(round), softness));

            var color = Vector3.Lerp(Tint.ToVector(bottom), Tint.ToVector(top), (corners[i].Y - low) / MathF.Max(0.001f, high - low));
            color *= 1 + speckle * (Chance.At(i / 3, corners.Count) - 0.5f);
            Corner(new(Vector3.Transform(corners[i], frame),
                Vertex.PackFacing(Vector3.Normalize(Vector3.TransformNormal(normal, frame)), bone), Vertex.PackColor(color, gloss)));
        }
        corners.Clear();
        return this;

        static (int, int, int) Key(Vector3 place) =>
            ((int)MathF.Round(place.X * 2000), (int)MathF.Round(place.Y * 2000), (int)MathF.Round(place.Z * 2000));
    }

    void Corner(Vertex vertex)
    {
        if (!known.TryGetValue(vertex, out var index))
        {
            known[vertex] = index = vertices.Count;
            vertices.Add(vertex);
        }
        indices.Add(index);
    }
}
