using System.Collections.Generic;

namespace Quillmar.Content;

public enum GroundKind { Yard, Shade, Path }

/// <summary>A round-cornered area of the ground, or a path, that belongs to something that stands there.</summary>
public readonly record struct GroundShape(GroundKind Kind, Vector2 Middle, Vector2 Size, float Strength = 0.75f)
{
    Vector2[] Line { get; init; } = [];

    public static GroundShape Of(WorldFile.Path path) =>
        new(GroundKind.Path, default, new(path.Width)) { Line = WorldFile.Line(path.Points) };

    /// <param name="size">The share to which it has grown.</param>
    public void Draw(GroundMap ground, float size = 1)
    {
        var (width, depth) = (Size.X * size, Size.Y * size);
        if (Kind == GroundKind.Path)
            ground.Path(width, Line);
        else if (Kind == GroundKind.Yard)
            ground.Yard(Middle.X, Middle.Y, width, depth);
        else
            ground.Shade(Middle.X, Middle.Y, width, depth, Strength);
    }
}

/// <summary>What the ground shows while this object is there: yards and shade would lie about as stains without it.</summary>
public sealed class Foundation : SceneComponent
{
    /// <summary>In the world's own coordinates.</summary>
    [Authored] public GroundShapes Shapes = null!;

    WorldGround? ground;

    protected override void OnEnabled()
    {
        ground = Object.GetAbove<WorldGround>();
        ground?.Change(this, stands: true);
    }

    protected override void OnDisabled() => ground?.Change(this, stands: false);
}

public sealed record GroundShapes(GroundShape[] Shapes) : IShared
{
    public GroundShapes(IEnumerable<GroundShape> shapes) : this([.. shapes])
    {
    }
}
