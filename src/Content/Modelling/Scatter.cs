using System;
using System.Collections.Generic;

namespace Quillmar.Content;

/// <summary>Spreads things over the ground: at random, yet never on top of each other.</summary>
public static class Scatter
{
    /// <summary>One point in each square of a grid; those that are not allowed stay empty. The index varies what stands there.</summary>
    public static IEnumerable<(int Index, Vector3 Place)> Over(Vector2 corner,
        Vector2 size, float distance, Func<Vector3, bool> allowed, int seed = 0)
    {
        var (columns, rows) = ((int)(size.X / distance), (int)(size.Y / distance));
        for (var i = 0; i < columns * rows; i++)
        {
            var jitter = new Vector2(Chance.At(i, seed), Chance.At(i, seed + 1)) * 0.5f;
            var place = corner + (new Vector2(i % columns, i / columns) + jitter) * distance;
            if (allowed(new(place.X, 0, place.Y)))
                yield return (i, new(place.X, 0, place.Y));
        }
    }
}
