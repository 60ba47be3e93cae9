using System;
using System.Linq;

namespace Quillmar.Content;

/// <summary>
/// Paints a world's ground: sea, ponds, roads, paths, and a yard under every place where something is handed over.
/// Yards and shade belong to what stands; paint again what a purchase changes.
/// </summary>
static class WorldGround
{
    /// <param name="margin">How far the landscape goes on behind the last place a player can reach.</param>
    public static GroundMap Paint(WorldFile world, Func<WorldFile.Building, bool> stands, float margin)
    {
        var (left, near) = (world.Ground.X[0] - margin, world.Ground.Z[0] - margin);
        var ground = new GroundMap(world.Land, left, near, MathF.Max(world.Ground.X[1] - left, world.Ground.Z[1] - near) + margin);
        foreach (var sea in world.Water)
            ground.Water(Shore(world, sea[0], ground));
        foreach (var path in world.Paths)
            ground.Path(path.Width, WorldFile.Line(path.Points));
        foreach (var road in world.Roads)
            ground.Path(road[1] - road[0] + 0.6f, new((road[0] + road[1]) / 2, road[2]), new((road[0] + road[1]) / 2, road[3]));
        foreach (var lane in world.Lanes)
            ground.Tracks(WorldFile.Line(lane.Points));
        foreach (var room in world.Decoration)
        {
            foreach (var soil in room.Soil ?? [])
                ground.Yard((soil[0] + soil[1]) / 2, (soil[2] + soil[3]) / 2, soil[1] - soil[0], soil[3] - soil[2]);
            foreach (var shore in room.Ponds ?? [])
                ground.Water(WorldFile.Line(shore));
        }
        foreach (var building in world.Buildings.Where(stands))
            if (world.LayoutOf(building) is { } layout)
                Foundation(ground, building, layout);
        return ground;
    }

    static void Foundation(GroundMap ground, WorldFile.Building building, WorldFile.Layout layout)
    {
        var (x, z) = (building.At[0], building.At[1]);
        foreach (var box in layout.Solid)
            ground.Shade(x + box.Middle.X, z + box.Middle.Y, box.Size.X + 0.7f, box.Size.Y + 0.7f);

        // The mats of a machine share one yard, which joins that of the next.
        var pads = layout.Pads.Where(pad => pad.Size.X < 5).ToArray();
        if (building.IsMachine)
            ground.Yard(x + pads[0].Middle.X, z - 1.3f, pads[0].Size.X + 1.2f, 10.8f);
        else
            foreach (var pad in pads)
                ground.Yard(x + pad.Middle.X, z + pad.Middle.Y, pad.Size.X + 1.2f, pad.Size.Y + 1.2f);
    }

    /// <summary>Pieces of a coast along z with small bays, then two corners far out; a harbour's edge is straight.</summary>
    public const int ShorePieces = 40;

    public static Vector2[] Shore(WorldFile world, float x, GroundMap ground)
    {
        var bays = world.Map == 1 ? 0 : 0.7f;
        var (far, near, length) = (ground.Left + ground.Size + 9, ground.Near - 5, ground.Size + 10);
        var shore = new Vector2[ShorePieces + 3];
        for (var i = 0; i <= ShorePieces; i++)
            shore[i] = new(x + 0.4f + bays * (MathF.Sin(i * 0.9f) + 0.5f * MathF.Sin(i * 2.3f)), near + length * i / ShorePieces);
        (shore[^2], shore[^1]) = (new(far, near + length), new(far, near));
        return shore;
    }
}
