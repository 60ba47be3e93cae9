using System;
using System.Collections.Generic;

namespace Quillmar.Game;

/// <summary>
/// The ground of a visit as small cells, one floor below the other: what is still earth, and what is air. Whatever moves in it
/// is round. The picture is cut by the same discs, so both always agree.
/// </summary>
public sealed class DigPit
{
    /// <summary>The earth begins at this height; above it the digger hangs from its crane, below the wheel.</summary>
    public const float Surface = 10, Ceiling = 15.8f;
    public const float HalfWidth = 9, FloorHeight = 20;
    const float Cell = 0.05f;
    const int Columns = (int)(2 * HalfWidth / Cell + 0.5f), Rows = (int)(FloorHeight / Cell + 0.5f);

    readonly List<bool[]> floors = [];

    /// <summary>Nothing gets deeper: there lies a closed gate, or the end of the last floor.</summary>
    public float Bottom { get; set; } = Surface - FloorHeight;

    /// <param name="caves">Hollows that were always there: middle within the floor, half of the width and height.</param>
    public void AddFloor(IEnumerable<(float X, float Y, float Width, float Height)> caves)
    {
        var earth = new bool[Columns * Rows];
        Array.Fill(earth, true);
        floors.Add(earth);
        foreach (var (x, y, width, height) in caves)
            Cut(new(x, MiddleOf(floors.Count - 1) + y), width, height);
    }

    public static float MiddleOf(int floor) => Surface - FloorHeight * (floor + 0.5f);

    /// <summary>Takes a disc of earth away and answers its area.</summary>
    public float Cut(Vector2 place, float radius) => Cut(place, radius, radius);

    float Cut(Vector2 place, float width, float height)
    {
        var cells = 0;
        for (var row = FirstRow(place.Y + height); row <= LastRow(place.Y - height); row++)
            foreach (ref var cell in Across(row, place, width, height, out _))
                if (cell)
                {
                    cell = false;
                    cells++;
                }
        return cells * Cell * Cell;
    }

    /// <summary>How much earth a disc covers.</summary>
    public float EarthIn(Vector2 place, float radius)
    {
        var cells = 0;
        for (var row = FirstRow(place.Y + radius); row <= LastRow(place.Y - radius); row++)
            foreach (var cell in Across(row, place, radius, radius, out _))
                cells += cell ? 1 : 0;
        return cells * Cell * Cell;
    }

    public bool IsEarth(Vector2 place) => EarthIn(place, Cell) > 0;

    /// <summary>The nearest place where something round lies free between walls, gate and earth.</summary>
    public Vector2 PushOut(Vector2 place, float radius)
    {
        for (var round = 0; round < 3; round++)
        {
            place = KeepInside(place, radius);
            var (push, deepest) = (Vector2.Zero, 0f);
            for (var row = FirstRow(place.Y + radius); row <= LastRow(place.Y - radius); row++)
            {
                var cells = Across(row, place, radius, radius, out var first);
                for (var i = 0; i < cells.Length; i++)
                    if (cells[i])
                    {
                        var away = place - new Vector2((first + i + 0.5f) * Cell - HalfWidth, HeightOf(row));
                        var (distance, depth) = (away.Length(), radius - away.Length());
                        push += away * (depth / MathF.Max(distance, 0.001f));
                        deepest = MathF.Max(deepest, depth);
                    }
            }
            if (push.LengthSquared() < 1e-8f)
                break;
            place += Vector2.Normalize(push) * deepest;
        }
        return KeepInside(place, radius);
    }

    /// <summary>Between the walls, below the ceiling and above the closed gate, through whatever earth there is.</summary>
    public Vector2 KeepInside(Vector2 place, float radius) =>
        new(Math.Clamp(place.X, radius - HalfWidth, HalfWidth - radius), Math.Clamp(place.Y, Bottom + radius, Ceiling - radius));

    /// <summary>The cells of a row whose middles lie in an oval.</summary>
    Span<bool> Across(int row, Vector2 place, float width, float height, out int first)
    {
        var away = (HeightOf(row) - place.Y) / height;
        var half = width * MathF.Sqrt(MathF.Max(0, 1 - away * away));
        first = Math.Max(0, (int)MathF.Ceiling((place.X - half + HalfWidth) / Cell - 0.5f));
        var last = Math.Min(Columns - 1, (int)MathF.Floor((place.X + half + HalfWidth) / Cell - 0.5f));
        return first > last ? [] : floors[row / Rows].AsSpan(row % Rows * Columns + first, last - first + 1);
    }

    int FirstRow(float height) => Math.Max(0, (int)MathF.Ceiling((Surface - height) / Cell - 0.5f));
    int LastRow(float height) => Math.Min(floors.Count * Rows - 1, (int)MathF.Floor((Surface - height) / Cell - 0.5f));
    static float HeightOf(int row) => Surface - (row + 0.5f) * Cell;
}
