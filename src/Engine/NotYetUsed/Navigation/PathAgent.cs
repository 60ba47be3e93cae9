using System;

namespace Quillmar.Engine;

/// <summary>
/// Keeps its object on the free ground of the <see cref="PathGrid"/>. It walks to a goal by itself, or is moved by another.
/// </summary>
public sealed class PathAgent : SceneComponent
{
    [Authored] public float Radius = 0.5f, Speed = 3.5f;

    /// <summary>How high above the ground its object is.</summary>
    [Authored] public float BaseOffset;

    int next;

    /// <summary>Of the way that it goes by itself; none while it rests.</summary>
    public Vector3[] Corners { get; private set; } = [];

    Vector3 Feet
    {
        get => Transform.Position - Vector3.UnitY * BaseOffset;
        set => Transform.Position = value + Vector3.UnitY * BaseOffset;
    }

    /// <summary>None if all within reach is blocked.</summary>
    public static Vector3? FreeNear(Vector3 place, float reach)
    {
        var free = PathGrid.Current?.NearestFree(place) ?? place;
        return Vector3.Distance(free, place) <= reach ? free : null;
    }

    /// <summary>On the ground, from where it stands.</summary>
    public Vector3[] WayTo(Vector3 goal) => PathGrid.Way(Feet, goal).Points;

    public void GoTo(Vector3 goal) => (Corners, next) = (WayTo(goal), 0);
    public void Stop() => Corners = [];

    /// <summary>Into what is blocked it does not go: it slides along it.</summary>
    public void Move(Vector3 way)
    {
        var feet = Feet;
        foreach (var step in (ReadOnlySpan<Vector3>)[way, way with { X = 0 }, way with { Z = 0 }])
            if (PathGrid.Current is not { } grid || grid.IsFree(feet + step) || !grid.IsFree(feet))
            {
                Feet = feet + step;
                return;
            }
    }

    protected internal override void OnFrame()
    {
        for (var left = Speed * Clock.Delta; left > 0 && next < Corners.Length;)
        {
            var way = Corners[next] - Feet;
            var length = way.Length();
            if (length > 1e-5f)
                Transform.Rotation = Transform.Facing(way, Vector3.UnitY);
            Feet = length <= left ? Corners[next++] : Feet + way * (left / length);
            left -= length;
        }
        if (next >= Corners.Length)
            Stop();
    }
}
