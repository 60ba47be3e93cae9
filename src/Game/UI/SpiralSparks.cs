/*
 * Works out the place and size of each spark from its index and the time alone.
 */
using System;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Golden sparks that spiral up: something became better.</summary>
public class SpiralSparks() : Burst(Seconds)
{
    const float Seconds = 0.9f, Flight = 0.6f, Width = 92, Height = 190, Turns = 0.8f;

    /// <summary>They start one after the other.</summary>
    protected override (Vector2 Place, float Size) Place(int piece, float time)
    {
        // With six sparks the starts lie 0.05 s apart; the last begins at 0.25 s and ends at 0.85
        // s, within the 0.9 s.
        var start = (Seconds - Flight) * piece / Transform.ChildCount;
        var share = Math.Clamp((time - start) / Flight, 0, 1);
        var (sin, cos) = MathF.SinCos(MathF.Tau * (piece * 0.382f + Turns * share));
        return (new(sin * Width * (1 - 0.3f * share), Height * (share - 0.45f) + cos * 16),
            MathF.Sin(share * MathF.PI) * (1 + 0.25f * cos));
    }
}
