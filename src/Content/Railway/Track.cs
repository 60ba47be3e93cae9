using System;
using System.Collections.Generic;
using Quillmar.Game;

namespace Quillmar.Content;

/// <summary>Each piece fills one square unit; its rails end in the middle of two edges, so all pieces fit each other.</summary>
public static class Track
{
    const float Gauge = 0.4f;

    /// <summary>Wheels stand this high.</summary>
    public const float RailTop = 0.13f;

    public static Mesh Piece(RailroadType type)
    {
        var (from, to) = Ends(type);
        var line = new Vector3[from == -to ? 2 : 7];
        for (var i = 0; i < line.Length; i++)
            line[i] = At(from, to, i / (line.Length - 1f)).Place;

        var model = new ModelBuilder().Paint(0xC7A67C, 0xE3C9A0)
            .Sweep([new(-0.46f, 0), new(-0.37f, 0.05f), new(0.37f, 0.05f), new(0.46f, 0)], line);
        for (var i = 0; i < 3; i++)
        {
            var (place, along) = At(from, to, (i + 0.5f) / 3);
            var (middle, side) = (place + new Vector3(0, 0.06f, 0), new Vector3(along.Z, 0, -along.X) * 0.32f);
            model.Paint(i == 1 ? 0x8A5233u : 0x9B6040u).Beam(middle - side, middle + side, 0.13f, 0.06f, 0);
        }
        model.Paint(Palette.SteelDark, Palette.Steel, 0.6f);
        foreach (var side in (ReadOnlySpan<float>)[-Gauge / 2, Gauge / 2])
            model.Sweep([new(side - 0.035f, 0.06f), new(side - 0.03f, RailTop), new(side + 0.03f, RailTop), new(side + 0.035f, 0.06f)],
                line);
        return model.Build(0);
    }

    /// <summary>Where cars on the piece are heading, in travel order.</summary>
    public static Vector3[] WayPoints(RailroadType type)
    {
        var (from, to) = Ends(type);
        return [from * 0.25f, to * 0.25f];
    }

    /// <summary>
    /// The pieces of a closed line that runs through the given squares, clockwise from above. The first ring starts
    /// on its left side: (-3, 0), (-3, 3), (3, 3), (3, -3), (-3, -3).
    /// </summary>
    public static List<(RailroadType Type, Vector3 Place, Vector3 From, Vector3 To)> Loop(params ReadOnlySpan<(int X, int Z)> turns)
    {
        var places = new List<Vector3>();
        for (var i = 0; i < turns.Length; i++)
        {
            var (start, end) = (Square(turns[i]), Square(turns[(i + 1) % turns.Length]));
            for (var place = start; place != end; place += Vector3.Normalize(end - start))
                places.Add(place);
        }
        var loop = new List<(RailroadType, Vector3, Vector3, Vector3)>();
        for (var i = 0; i < places.Count; i++)
        {
            var from = places[(i + places.Count - 1) % places.Count] - places[i];
            var to = places[(i + 1) % places.Count] - places[i];
            foreach (var type in Enum.GetValues<RailroadType>())
                if (Ends(type) == (from, to) || type >= RailroadType.CornerLU && Ends(type) == (to, from))
                    loop.Add((type, places[i], from, to));
        }
        return loop;

        static Vector3 Square((int X, int Z) turn) => new(turn.X, 0, turn.Z);
    }

    /// <summary>A place between two neighbours, and the direction there, from 0 where the train comes in to 1 where it leaves.</summary>
    public static (Vector3 Place, Vector3 Along) At(Vector3 from, Vector3 to, float share)
    {
        if (from == -to)
            return (to * (share - 0.5f), to);
        var (sin, cos) = MathF.SinCos(share * MathF.PI / 2);
        return ((from + to - to * cos - from * sin) / 2, to * sin - from * cos);
    }

    /// <summary>The neighbours that a piece joins, in travel order on the plain ring.</summary>
    static (Vector3 From, Vector3 To) Ends(RailroadType type)
    {
        var (right, up) = (Vector3.UnitX, Vector3.UnitZ);
        return type switch
        {
            RailroadType.StraightL => (-up, up),
            RailroadType.StraightR => (up, -up),
            RailroadType.StraightU => (-right, right),
            RailroadType.StraightB => (right, -right),
            RailroadType.CornerLU => (-up, right),
            RailroadType.CornerRU => (-right, -up),
            RailroadType.CornerLB => (right, up),
            _ => (up, -right),
        };
    }
}
