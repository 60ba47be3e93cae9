using System;

namespace Quillmar.Content;

/// <summary>People who hold still in the middle of a movement, for pictures that are painted without a graphics card.</summary>
static class Statue
{
    public static Mesh Make(Dress dress, Pose pose) => Freeze(Figures.Make(dress), Skeleton.Place(pose, Matrix4x4.Identity));

    /// <summary>Stands in the model's current frame. Answers the frames of its bones, for what it holds or carries.</summary>
    public static Matrix4x4[] Person(this ModelBuilder model, Dress dress, Pose pose)
    {
        var (outer, bones) = (model.Frame, Skeleton.Place(pose, model.Frame));
        model.In(Matrix4x4.Identity).Add(Freeze(Figures.Make(dress), bones)).In(outer);
        return bones;
    }

    static Mesh Freeze(Mesh figure, Matrix4x4[] bones) => figure with { Vertices = Array.ConvertAll(figure.Vertices, vertex =>
    {
        var bone = bones[vertex.Facing >> 24];
        return new Vertex(Vector3.Transform(vertex.Position, bone),
            Vertex.PackFacing(Vector3.Normalize(Vector3.TransformNormal(vertex.Normal, bone)), 0), vertex.Color);
    }) };
}
