using System;
using SkiaSharp;
using static System.FormattableString;

namespace Quillmar.Content;

/// <summary>
/// Treasure chests that can be drawn at every moment of their opening. The lid is a round hood turning about its
/// back edge, seen from a little above; each of its slats becomes one strip of the drawing.
/// </summary>
public static class Chests
{
    /// <summary>How far the camera looks down, as the share of depth and height that one sees.</summary>
    const float Depth = 0.36f, Height = 0.93f;
    const float Front = 0, Back = -40, Rim = 36, Foot = 87;
    const int Slats = 9;

    public sealed record Look(uint Wood, uint Metal, uint Jewel = 0)
    {
        /// <summary>Golden braces on the corners.</summary>
        public bool Braces { get; init; }
    }

    /// <summary>The chests of the managers, by skin, from 1.</summary>
    public static readonly Look[] Managers =
        [new(0xB9652D, 0xFFC83A), new(0x3F8FE0, 0xE3ECF5, 0xFF4B9F), new(0xFFB629, 0xFFF0B8, 0x43CFF8) { Braces = true }];

    /// <summary>The chest of a new star level.</summary>
    public static readonly Look Star = new(0x9560DC, 0xFFC83A, 0xFFF08C) { Braces = true };

    static readonly uint[] woods = [0xB9652D, 0x5FA845, 0x3F8FE0, 0x9560DC, 0xF2A322, 0xE4503F];

    /// <summary>The chest of the lumber battle: new paint every third level, braces and then a jewel in between.</summary>
    public static Look Battle(int level)
    {
        var (coat, step) = (Math.Min((level - 1) / 3, woods.Length - 1), (level - 1) % 3);
        return new(woods[coat], coat switch { 0 => 0xB7C3D0, 4 => 0xFFF0B8, _ => 0xFFC83A },
            step == 2 ? 0x43CFF8u : 0) { Braces = step > 0 };
    }

    /// <summary>Closed, as large as other icons.</summary>
    public static Icon Closed(Look look) => Draw(new Icon().Set(0, 0, -7, 1.13f), look, 0);

    /// <summary>From 0, closed, to 1, thrown open. Shown large, so its lines are finer than those of an icon.</summary>
    public static void Draw(Look look, float open, SKCanvas canvas, float x, float y, float size) =>
        Draw(new Icon(), look, open).Draw(canvas, x, y, size, Icon.FineLine);

    static Icon Draw(Icon icon, Look look, float open)
    {
        var angle = open * 1.95f;
        var hood = new Vector2[Slats + 1];
        for (var i = 0; i <= Slats; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * i / Slats);
            var (y, z) = (Rim + 20 * sin, (Back - Front) / 2 + cos * (Front - Back) / 2);
            // Turned about the back edge.
            var (turnSin, turnCos) = MathF.SinCos(angle);
            hood[i] = new(Rim + (y - Rim) * turnCos + (z - Back) * turnSin, Back + (z - Back) * turnCos - (y - Rim) * turnSin);
        }

        var dark = Tint.Darker(look.Wood, 0.55f);
        var (front, back, edge) = (Screen(new(Rim, Front)), Screen(new(Rim, Back)), Screen(hood[0]));
        if (open > 0)
        {
            // The hollow, and the inner side of the hood behind it.
            var top = edge;
            for (var i = 0; i <= Slats; i++)
                top = MathF.Min(top, Screen(hood[i]));
            icon.Shape(Invariant($"M14 {back} V{top + 12} Q14 {top} 27 {top} H73 Q86 {top} 86 {top + 12} V{back}Z"), look.Wood);
            if (edge < back)
                icon.Light(Invariant($"M14 {back} V{edge + 12} Q14 {edge} 27 {edge} H73 Q86 {edge} 86 {edge + 12} V{back}Z"), 1, look.Metal)
                    .Light(Invariant($"M20 {back} V{edge + 14} Q20 {edge + 6} 30 {edge + 6} H70 Q80 {edge + 6} 80 {edge + 14} V{back}Z"),
                        1, Tint.Darker(look.Wood, 0.42f));
            icon.Box(50, (front + back) / 2, 74, front - back + 2, 2, dark)
                .Light(Invariant($"M18 {front} L24 {back + 2} H76 L82 {front}Z"), 0.9f, 0xFFE27A);
        }
        icon.Box(50, (front + Foot) / 2, 76, Foot - front, 6, look.Wood)
            .Light(Invariant($"M13 {front + 17} H87 V{front + 19} H13Z"), 0.35f, dark);

        if (edge >= back)
        {
            // The outside of the hood, from the crest down to its lower edge.
            var crest = 0;
            for (var i = 1; i <= Slats; i++)
                if (Screen(hood[i]) < Screen(hood[crest]))
                    crest = i;
            var top = Screen(hood[crest]);
            icon.Shape(Invariant($"M10 {edge} V{top + 16} Q11 {top} 30 {top} H70 Q89 {top} 90 {top + 16} V{edge}Z"),
                Tint.Lighter(look.Wood, 0.1f));
            for (var i = 1; i < crest - 1; i += 2)
                icon.Light(Invariant($"M10 {Screen(hood[i])} H90 V{Screen(hood[i]) + 1.6f} H10Z"), 0.3f, dark);
            Bands(icon, look, top, edge);
            icon.Box(50, edge, 82, 8, 3, look.Metal);
        }
        Bands(icon, look, front + 2, Foot);
        icon.Box(50, front, 80, 7, 3, Tint.Darker(look.Metal, 0.08f));
        if (look.Braces)
            icon.Box(15, Foot - 5, 13, 14, 4, Tint.Lighter(look.Metal, 0.15f))
                .Box(85, Foot - 5, 13, 14, 4, Tint.Lighter(look.Metal, 0.15f));

        // The lock hangs on the hood.
        if (edge >= back)
        {
            icon.Box(50, edge + 7, 20, 22, 5, Tint.Lighter(look.Metal, 0.2f));
            if (look.Jewel == 0)
                icon.Oval(50, edge + 4, 7, 7, 0x6E3A18).Box(50, edge + 9, 3.6f, 9, 1, 0x6E3A18);
            else
                icon.Shape(Invariant($"M50 {edge - 3} L57 {edge + 6} L50 {edge + 16} L43 {edge + 6}Z"), look.Jewel)
                    .Light(Invariant($"M50 {edge - 3} L50 {edge + 6} H43Z"), 0.6f);
        }
        return icon.Light(Invariant($"M16 {front + 8} H19 V{Foot - 5} H16Z"), 0.3f);

        static float Screen(Vector2 point) => Foot - point.X * Height + point.Y * Depth;
    }

    static void Bands(Icon icon, Look look, float top, float bottom)
    {
        foreach (var x in (ReadOnlySpan<float>)[25, 75])
            icon.Box(x, (top + bottom) / 2, 9, bottom - top, 2, look.Metal);
    }
}
