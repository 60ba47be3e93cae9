using System;
using System.Collections.Generic;
using SkiaSharp;

namespace Quillmar.Content;

/// <summary>What stands in the world for one frame.</summary>
public sealed class Scene(GroundMap ground)
{
    public readonly record struct Group(Mesh Mesh, int FirstBone, int BonesEach, int Count, bool CastsShadow);

    public GroundMap Ground { get; } = ground;
    public List<Group> Groups { get; } = [];
    public List<Placement> Bones { get; } = [];
    public List<(SKBitmap Picture, Matrix4x4 Frame)> Pictures { get; } = [];

    public void Add(Mesh mesh, params ReadOnlySpan<Placement> places) => Add(mesh, true, places);

    public void Add(Mesh mesh, bool castsShadow, params ReadOnlySpan<Placement> places)
    {
        Groups.Add(new(mesh, Bones.Count, 1, places.Length, castsShadow));
        Bones.AddRange(places);
    }

    /// <summary>A character in a pose. Answers the placements of its bones, for what it holds or carries.</summary>
    public Matrix4x4[] AddFigure(Mesh figure, Pose pose, Matrix4x4 place)
    {
        var bones = Skeleton.Place(pose, place);
        Groups.Add(new(figure, Bones.Count, bones.Length, 1, true));
        foreach (var bone in bones)
            Bones.Add(new(bone));
        return bones;
    }

    /// <summary>A picture lying on the ground, readable for the camera: its right is +z, its top -x.</summary>
    public void AddOnGround(SKBitmap picture, float x, float z, float width, float height, float y = 0.03f) =>
        Pictures.Add((picture, new(0, 0, width, 0, -height, 0, 0, 0, 0, 1, 0, 0, x, y, z, 1)));
}
