using System;
using System.Linq;

namespace Quillmar.Content;

/// <summary>Lets grass, flowers and woods grow in the small worlds, which are planned as the camera sees them.</summary>
static class Growth
{
    /// <summary>Scenery by name, to the right and away, with its yaw.</summary>
    public static void Furnish(Stage stage, Land land, ReadOnlySpan<(string Name, float Right, float Away, float Yaw)> things)
    {
        foreach (var (name, right, away, yaw) in things)
            stage.Add(Scenery.Get(name, land), ModelBuilder.Turn(yaw) * Matrix4x4.CreateTranslation(GameView.On(right, away)));
    }

    /// <summary>Three rows of a field, three units long along z.</summary>
    public static Mesh Crops(uint low, uint high)
    {
        var model = new ModelBuilder();
        for (var row = -1; row <= 1; row++)
        {
            model.Paint(0x8A5A38, 0xB07A4E).Box(new(row * 0.75f, 0.04f, 0), new(0.6f, 0.1f, 3), 0.04f).Paint(low, high, speckle: 0.14f);
            for (var i = 0; i < 6; i++)
                model.Blob(new(row * 0.75f, 0.24f, i * 0.5f - 1.25f),
                    new Vector3(0.21f, 0.2f + 0.05f * Chance.At(i, row + 9), 0.22f), 0.16f, 1, i, 0.2f);
        }
        return model.Build(0.7f);
    }

    /// <summary>Corn and cabbage in four beds; the ground below should be a yard of 6.4 x 7.6.</summary>
    public static void Field(Stage stage, float right, float away)
    {
        var (corn, cabbage) = (Crops(0xD08F2A, 0xFFE27A), Crops(0x3F9E4A, 0xB9EA7A));
        for (var i = 0; i < 4; i++)
            stage.Add(i < 2 ? corn : cabbage,
                Matrix4x4.CreateTranslation(GameView.On(right, away) + new Vector3(i / 2 * 3 - 1.5f, 0, i % 2 * 3.4f - 1.7f)));
    }

    /// <summary>Trees of all the land's kinds, in groves of one kind. Height is that of the ground; trees on hills are smaller.</summary>
    public static void Wood(Stage stage, GroundMap ground, float reach, Func<Vector3, float?> height)
    {
        const float Distance = 2.7f, Grove = 5.5f;
        var trees = ground.Land.Leaves.Keys.Select(kind => DistantWoods.Tree(kind, ground.Land)).ToArray();
        foreach (var (i, square) in Scatter.Over(new(-reach), new(reach * 2), Distance, place => height(Shift(place)) != null, 3))
        {
            var place = Shift(square);
            var foot = height(place)!.Value;
            stage.Add(trees[KindAt(place)],
                Matrix4x4.CreateScale((foot > 0 ? 0.75f : 0.9f) + 0.25f * Chance.At(i, 3))
                    * ModelBuilder.Turn(i * 77) * Matrix4x4.CreateTranslation(place with { Y = foot }));
            if (foot == 0)
                ground.Shade(place.X, place.Z, 1.7f, 1.7f, 0.5f);
        }

        // Every other row stands in the gaps of its neighbours, or one would see a plantation.
        Vector3 Shift(Vector3 place) => place with { X = place.X + (int)((place.Z + reach) / Distance) % 2 * Distance / 2 };

        int KindAt(Vector3 place)
        {
            var (x, z) = (place.X + 3 * MathF.Sin(place.Z / 3), place.Z + 3 * MathF.Sin(place.X / 4));
            return (int)(Chance.At((int)MathF.Floor(x / Grove), (int)MathF.Floor(z / Grove)) * trees.Length);
        }
    }
}
