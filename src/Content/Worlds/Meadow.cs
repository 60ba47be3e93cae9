using System;
using System.Collections.Generic;

namespace Quillmar.Content;

/// <summary>Lets a land grow as it would by itself: flowers in drifts of one kind, grass in stands, bushes in company.</summary>
sealed class Meadow(Land land, Stage stage)
{
    /// <summary>From one plant to the next.</summary>
    const float Distance = 1.45f;

    /// <summary>The width of a drift or a stand.</summary>
    const float Patch = 4.2f;

    public void Cover(float[] area, Func<Vector3, bool> allowed)
    {
        foreach (var (_, place) in Over(area, Distance, allowed, 11))
        {
            var (luck, drift) = (Luck(place, 1), Drift(place));
            if (drift > 0.66f && luck < 0.85f)
                Plant(Pick(land.Flowers, Luck(Vector3.Round(place / (2 * Patch)), 2)) + "Blossoms", place);
            else if (drift < 0.3f && luck < 0.8f)
                Plant("TallGrass", place);
            else if (luck < 0.36f)
                Plant("Tuft", place);
            else if (luck < 0.41f)
                Plant(Pick(["WhiteFlower", "PinkFlower", "YellowFlower"], Luck(place, 3)), place);
            else if (luck < 0.55f && land.Litter.Length > 0)
                Lay("Litter", place);
        }
    }

    /// <summary>A bush or a stone, seldom alone. All of it can be walked through.</summary>
    public void Thickets(float[] area, float distance, Func<Vector3, bool> allowed)
    {
        foreach (var (_, place) in Over(area, distance, allowed, 23))
        {
            var luck = Luck(place, 4);
            Put(Pick(land.Thickets, luck), place, 1.15f);
            for (var i = 0; i < 2; i++)
            {
                var (sin, cos) = MathF.SinCos(luck * 40 + i * 2);
                if (place + new Vector3(sin, 0, cos) * 0.95f is var beside && allowed(beside) && Luck(beside, 5) < 0.6f)
                    Put(Pick(["Bush", "Stone", "Fern", "Bush", "Mushrooms"], Luck(beside, 6)), beside, 0.7f);
            }
            if (Luck(place, 7) < 0.14f)
                Put("Butterflies", place, 1);
        }
    }

    /// <summary>Between the trees of a forest, and all that is left to see when they are felled.</summary>
    public void ForestFloor(List<Vector2> trees)
    {
        foreach (var tree in trees)
        {
            var place = new Vector3(tree.X + 0.85f, 0, tree.Y - 0.5f);
            if (Luck(place, 8) < 0.4f)
                Put(Pick(["Fern", "Fern", "Fern", "Mushrooms"], Luck(place, 9)), place, 0.75f);
        }
    }

    /// <summary>What gathers where a path meets the grass.</summary>
    public void Verges(float[] area, Func<Vector3, bool> isVerge)
    {
        foreach (var (_, place) in Over(area, 0.9f, place => Luck(place, 10) < 0.3f && isVerge(place), 31))
            if (Luck(place, 11) < 0.4f && !land.IsPaved)
                Lay("Pebbles", place);
            else
                Plant(Luck(place, 12) < 0.3f ? "TallGrass" : "Tuft", place);
    }

    static (int, Vector3)[] Over(float[] area, float distance, Func<Vector3, bool> allowed, int seed) =>
        [.. Scatter.Over(new(area[0], area[2]), new Vector2(area[1] - area[0], area[3] - area[2]) + new Vector2(distance / 2),
            distance, allowed, seed)];

    void Plant(string name, Vector3 place) => stage.Add(Scenery.Get(name, land).Parts[0].Mesh, Frame(place, 1.1f), false, Material.Grass);
    void Lay(string name, Vector3 place) => stage.Add(Scenery.Get(name, land).Parts[0].Mesh, Frame(place, 1), false);
    void Put(string name, Vector3 place, float size) => stage.Add(Scenery.Get(name, land), Frame(place, size));

    static Matrix4x4 Frame(Vector3 place, float size) =>
        Matrix4x4.CreateScale(size * (0.8f + 0.4f * Luck(place, 13)))
            * ModelBuilder.Turn(360 * Luck(place, 14)) * Matrix4x4.CreateTranslation(place);

    static string Pick(ReadOnlySpan<string> names, float luck) => names[Math.Min(names.Length - 1, (int)(luck * names.Length))];

    /// <summary>From 0 to 1, and always the same for a place.</summary>
    static float Luck(Vector3 place, int question) => Chance.At((int)(place.X * 16) * 7919 + (int)(place.Z * 16), question);

    /// <summary>From 0 to 1; it changes slowly over the land.</summary>
    static float Drift(Vector3 place)
    {
        var at = place / Patch;
        var corner = Vector3.Round(at, MidpointRounding.ToNegativeInfinity);
        return float.Lerp(Row(corner), Row(corner + Vector3.UnitZ), at.Z - corner.Z);

        float Row(Vector3 start) => float.Lerp(Luck(start, 0), Luck(start + Vector3.UnitX, 0), at.X - corner.X);
    }
}
