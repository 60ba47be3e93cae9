using System;
using System.Linq;

namespace Quillmar.Content;

/// <summary>
/// Paints the bare land of a world: sea, ponds, roads, paths. What stands on it brings its own yards, see <see cref="Foundation"/>.
/// </summary>
static class LandPainter
{
    /// <summary>
    /// How far the landscape goes on behind the last place a player can reach: as far as the camera sees from there, ahead and behind.
    /// </summary>
    public const float Ahead = 54, Behind = 34;

    public static GroundMap Paint(WorldFile world)
    {
        var (left, near) = (world.Ground.X[0] - Ahead, world.Ground.Z[0] - Behind);
        var ground = new GroundMap(world.Land, left, near, MathF.Max(world.Ground.X[1] + Behind - left, world.Ground.Z[1] + Ahead - near));
        foreach (var sea in world.Water)
            ground.Water(Shore(world, sea[0], ground));
        foreach (var path in world.Paths.Where(path => path.Building == null))
            GroundShape.Of(path).Draw(ground);
        foreach (var road in world.Roads)
            ground.Road(road[1] - road[0] + 0.6f, new((road[0] + road[1]) / 2, road[2]), new((road[0] + road[1]) / 2, road[3]));
        foreach (var lane in world.Lanes)
            ground.Tracks(WorldFile.Line(lane.Points));
        foreach (var room in world.Decoration)
        {
            foreach (var soil in room.Soil ?? [])
                ground.Yard((soil[0] + soil[1]) / 2, (soil[2] + soil[3]) / 2, soil[1] - soil[0], soil[3] - soil[2]);
            foreach (var square in room.Paving ?? [])
                ground.Square((square[0] + square[1]) / 2, (square[2] + square[3]) / 2, square[1] - square[0], square[3] - square[2]);
            foreach (var shore in room.Ponds ?? [])
                ground.Water(WorldFile.Line(shore));
            foreach (var thing in room.Things?.Where(thing =>
                Scenery.Get(thing[0].GetString()!, world.Land).Parts.Exists(part => part.Move == null)) ?? [])
                ground.Shade(thing[1].GetSingle(), thing[2].GetSingle(), 1.1f, 1.1f, 0.3f);
        }
        foreach (var trees in world.Trees.Values)
            foreach (var tree in trees)
                ground.Shade(tree[0], tree[1], 0.8f, 0.8f, 0.5f);
        return ground;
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
