/*
 * Works out each scrap's place and size from its index and the elapsed time alone, keeping no
 * state between calls.
 */
using System;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Coloured paper that bursts out to all sides and flutters down.</summary>
public class FlyingScraps() : Burst(Seconds)
{
    const float Seconds = 1.8f, Speed = 1500, Air = 2.6f, Fall = 260, Sway = 26;

    protected override (Vector2 Place, float Size) Place(int piece, float time)
    {
        var (sin, cos) = MathF.SinCos(piece * 2.4f);
        // Drag makes the distance level off towards Speed / Air, about 577, times the piece's own
        // factor.
        var way = Speed * (0.45f + 0.55f * Chance.At(piece, 31)) * (1 - MathF.Exp(-Air * time)) / Air;
        var sway = Sway * MathF.Sin(5 * time + piece) * MathF.Min(1, time);
        // The first factor stays 1 until 1.44 s, then falls to 0 at 1.8 s.
        return (new(cos * way + sway, 0.75f * sin * way - Fall * time * time),
            MathF.Min(1, 5 * (1 - time / Seconds)) * (0.75f + 0.25f * MathF.Sin(11 * time + piece)));
    }
}
