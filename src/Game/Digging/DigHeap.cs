using System;
using System.Collections.Generic;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>
/// All loose pieces of a visit. They fall, roll, push each other aside and come to rest; what rests costs next to nothing.
/// </summary>
public sealed class DigHeap(DigPit pit)
{
    const float Gravity = 11, Fastest = 9, Friction = 0.93f;

    /// <summary>Who moves less than this in so many steps lies still.</summary>
    const float Still = 0.006f;
    const int StepsToRest = 15;

    /// <summary>Wider than two pieces, so that whatever touches one lies in its square or a neighbouring one.</summary>
    const float Square = 0.64f;
    const int Across = (int)(2 * DigPit.HalfWidth / Square) + 3;

    readonly List<DiggerPiece> pieces = [];

    /// <summary>The first piece of each square, and the next one in the same square for each piece; -1 is the end.</summary>
    int[] first = [], next = [];

    public IReadOnlyList<DiggerPiece> Pieces => pieces;

    public void Add(DiggerPiece piece)
    {
        pieces.Add(piece);
        piece.restSteps = 0;
    }

    /// <summary>What lay on it falls.</summary>
    public void Remove(DiggerPiece piece)
    {
        if (pieces.Remove(piece))
            Wake(piece.place, 1);
    }

    /// <summary>The ground has changed there.</summary>
    public void Wake(Vector2 place, float reach)
    {
        foreach (var piece in pieces)
            if (Vector2.DistanceSquared(piece.place, place) < reach * reach)
                piece.restSteps = 0;
    }

    /// <param name="body">Something round that pushes the pieces aside; its radius is 0 if it does not.</param>
    public void Step((Vector2 Place, float Radius) body)
    {
        Sort();
        for (var i = 0; i < pieces.Count; i++)
        {
            var piece = pieces[i];
            if (piece.restSteps > StepsToRest && !Touches(piece, body))
                continue;
            var from = piece.place;
            var speed = piece.speed - new Vector2(0, Gravity * Clock.Step);
            speed *= MathF.Min(1, Fastest / MathF.Max(0.001f, speed.Length()));
            var to = pit.PushOut(GiveWay(i, from + speed * Clock.Step, body), piece.radius);
            piece.speed = (to - from) / Clock.Step * Friction;
            piece.restSteps = Vector2.Distance(to, from) < Still ? piece.restSteps + 1 : 0;
            piece.RollTo(to);
        }
    }

    static bool Touches(DiggerPiece piece, (Vector2 Place, float Radius) body) =>
        body.Radius > 0 && Vector2.Distance(piece.place, body.Place) < body.Radius + piece.radius - 0.05f;

    /// <summary>Half of the way out of all others; they go the other half.</summary>
    Vector2 GiveWay(int index, Vector2 place, (Vector2 Place, float Radius) body)
    {
        var (piece, square) = (pieces[index], SquareOf(place));
        for (var down = -1; down <= 1; down++)
            for (var right = -1; right <= 1; right++)
                for (var i = At(square + down * Across + right); i >= 0; i = next[i])
                    if (i != index && Overlap(place, piece.radius, pieces[i].place, pieces[i].radius, index) is var push && push != default)
                    {
                        place += push * 0.5f;
                        if (push.LengthSquared() > 0.05f * 0.05f)
                            pieces[i].restSteps = Math.Min(pieces[i].restSteps, StepsToRest);
                    }
        return body.Radius > 0 ? place + Overlap(place, piece.radius, body.Place, body.Radius, index) * 0.3f : place;
    }

    /// <summary>The way out of another round thing.</summary>
    static Vector2 Overlap(Vector2 place, float radius, Vector2 other, float otherRadius, int seed)
    {
        var away = place - other;
        var (distance, reach) = (away.Length(), radius + otherRadius);
        if (distance >= reach)
            return default;
        // Two that were born in the same place part in different directions.
        return distance > 0.001f ? away * ((reach - distance) / distance) : new Vector2(MathF.Cos(seed), MathF.Sin(seed)) * 0.05f;
    }

    void Sort()
    {
        var squares = SquareOf(new(0, pit.Bottom - 1)) + 2 * Across;
        if (first.Length < squares)
            first = new int[squares * 2];
        if (next.Length < pieces.Count)
            next = new int[pieces.Count * 2];
        Array.Fill(first, -1);
        for (var i = 0; i < pieces.Count; i++)
        {
            ref var head = ref first[Math.Clamp(SquareOf(pieces[i].place), 0, first.Length - 1)];
            (next[i], head) = (head, i);
        }
    }

    int At(int square) => square >= 0 && square < first.Length ? first[square] : -1;

    static int SquareOf(Vector2 place) =>
        (int)((DigPit.Ceiling + 1 - place.Y) / Square) * Across + (int)((place.X + DigPit.HalfWidth) / Square) + 1;
}
