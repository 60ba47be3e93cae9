/*
 * Works out place and size of each coin for Burst.
 */
using System;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>A handful of small coins that leap up and fall.</summary>
public class LeapingCoins() : Burst(Seconds)
{
    const float Seconds = 0.5f, Up = 620, Fall = 1500, Aside = 260;

    protected override (Vector2 Place, float Size) Place(int piece, float time)
    {
        // Spreads the coins evenly between -1 and 1: four give -0.75, -0.25, 0.25 and 0.75.
        var way = 2 * (piece + 0.5f) / Transform.ChildCount - 1;
        var height = (Up + 160 * Chance.At(piece)) * time - Fall * time * time;
        // Full size until 0.375 s, then down to 0 at 0.5 s.
        return (new(way * Aside * time, height), MathF.Min(1, 4 * (1 - time / Seconds)));
    }
}
