/*
 * Builds a pallet mesh for a size on first demand and hands the same mesh to later callers with an
 * equal size, so nobody may change it.
 */
using System.Collections.Concurrent;

namespace Quillmar.Content;

/// <summary>Boards on two runners, on which the goods of a machine wait.</summary>
static class Pallet
{
    public const float Height = 0.18f;

    /// <summary>
    /// Threads that race for a size may both run Make, but one result is kept.
    /// </summary>
    static readonly ConcurrentDictionary<Vector2, Mesh> made = [];

    /// <param name="size">Along x and z.</param>
    public static Mesh Of(Vector2 size) => made.GetOrAdd(size, Make);

    static Mesh Make(Vector2 size)
    {
        const float Board = 0.07f;
        var model = new ModelBuilder();
        foreach (var side in (int[])[-1, 1])
            model.Paint(Palette.Beam)
                .Box(new(0, (Height - Board) / 2, side * (size.Y / 2 - 0.15f)), new(size.X, Height - Board, 0.2f), 0.02f);
        // A length of 1.3 gives 3 boards, each 0.363 wide with gaps of 0.07; below 0.42 there are
        // none, just the runners.
        var count = (int)(size.X / 0.42f);
        for (var i = 0; i < count; i++)
            model.Paint(i % 2 == 0 ? Palette.PlankDark : Tint.Lighter(Palette.PlankDark, 0.12f))
                .Box(new(size.X * ((i + 0.5f) / count - 0.5f), Height - Board / 2, 0), new(size.X / count - 0.07f, Board, size.Y), 0.02f);
        return model.Build();
    }
}
