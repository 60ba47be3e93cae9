/*
 * Turns a world file and a test for ownership into a finished stage. The ground is painted first,
 * then buildings, fences, road gates and landscape are added to it. An open building that stands
 * gets its model and mats, one that is for sale gets a plot with its price, and one that isn't
 * open is left out. While buildings are placed, their areas are noted in taken, which the meadow
 * reads at the end.
 */
using System;
using System.Collections.Generic;
using System.Linq;

namespace Quillmar.Content;

/// <summary>Builds a whole world from its file, with buildings that are owned and plots that are for sale.</summary>
public sealed partial class WorldScene
{
    readonly WorldFile world;
    readonly Func<int, bool> isOwned;
    readonly Stage stage;

    /// <summary>Areas that stay free of bushes and stones.</summary>
    readonly List<float[]> taken = [];

    WorldScene(WorldFile world, Func<int, bool> isOwned, float time, float margin)
    {
        (this.world, this.isOwned) = (world, isOwned);
        // Stands is handed to the painter before the stage exists. It reads only world and
        // isOwned, so those must be set first.
        stage = new(new Scene(WorldGround.Paint(world, Stands, margin)), time);
    }

    public static Stage Build(WorldFile world, Func<int, bool> isOwned, float time = 0.7f, float margin = 40)
    {
        // PutMeadow depends on the areas that PutBuildings collects, so it has to stay behind it.
        var scene = new WorldScene(world, isOwned, time, margin);
        scene.PutBuildings();
        scene.PutFences();
        scene.PutGates();
        scene.PutRooms();
        scene.PutForests();
        scene.PutSurf();
        scene.PutBorder();
        scene.PutMeadow();
        return scene.stage;
    }

    /// <summary>Others are for sale, or wait for a neighbour and are not seen at all.</summary>
    bool Stands(WorldFile.Building building) => IsOpen(building) && (building.M_UnlockNeeds == null || isOwned(building.Id));

    /// <summary>
    /// No list, or an empty one, means open. Otherwise all must be owned: with 3 and 5 required and
    /// only 3 owned, the building is not shown.
    /// </summary>
    bool IsOpen(WorldFile.Building building) => building.M_PreBuildings?.All(isOwned) ?? true;

    void PutBuildings()
    {
        foreach (var building in world.Buildings.Where(IsOpen))
        {
            var (x, z) = (building.At[0], building.At[1]);
            var layout = world.LayoutOf(building);
            // The area is kept for plots too, not just for standing buildings. Its order is low x,
            // high x, low z, high z: a machine at (10, 20) keeps 3 to 14.6 by 13 to 24.8.
            if (layout != null)
                taken.Add(building.IsMachine ? [x - 7, x + 4.6f, z - 7, z + 4.8f] : building.Kind.Contains("Warehouse") ? [x - 7, x + 8, z - 7, z + 5.4f] : [x - 5.6f, x + 5.2f, z - 5.4f, z + 5.4f]);
            if (!Stands(building))
                PutPlot(building, layout);
            else if (layout != null)
                Yards.Put(stage, building, layout);
        }
    }

    /// <summary>Rope around the place, a board with its picture, the price on the ground.</summary>
    void PutPlot(WorldFile.Building building, WorldFile.Layout? layout)
    {
        // A building that is open but doesn't stand must bring its lock size, lock offset and
        // needs; they are read without a check.
        var (width, depth) = (building.M_LockSize![0], building.M_LockSize[1]);
        var (x, z) = (building.At[0] + building.M_LockOffset![0], building.At[1] + building.M_LockOffset[1]);
        // Depth goes before width in both calls; swapping them in only one would stretch the
        // picture.
        stage.Scene.AddOnGround(GroundSigns.PayArea(depth, width, [.. building.M_UnlockNeeds!.Select(need => (Yards.IconOf(need[0].GetString()!), Short(need[1].GetSingle())))]), x, z, depth, width);
        taken.Add([x - 2.2f, x + 2.2f, z - 2.2f, z + 2.2f]);
        if (layout == null)
        {
            // With no layout there is no roped plot to hold the board, so it stands half a unit
            // beside the price area.
            stage.Add(Yards.PriceBoard(building), x - width / 2 - 0.5f, z);
            return;
        }
        // Finds the rectangle around all solid boxes, which must be at least one and lie within 99
        // of the building. A 4 by 2 box at (0, 0) and a 2 by 2 box at (3, 0) give (-2, -1) to (4,
        // 1): a plot of 6 by 2 with its middle at (1, 0).
        var from = layout.Solid.Aggregate(new Vector2(99), (low, box) => Vector2.Min(low, box.Middle - box.Size / 2));
        var to = layout.Solid.Aggregate(new Vector2(-99), (high, box) => Vector2.Max(high, box.Middle + box.Size / 2));
        var middle = new Vector2(building.At[0], building.At[1]) + (from + to) / 2;
        stage.Add(new Structure(Plot.Make(to.X - from.X, to.Y - from.Y)), middle.X, middle.Y);
        stage.Add(Yards.PriceBoard(building), middle.X, middle.Y);

        // Shortening starts at ten thousand: 1500 stays 1500, 12500 becomes 12.5K and 2000000
        // becomes 2M.
        static string Short(float number) => number switch { >= 1e6f => $"{number / 1e6f:0.#}M", >= 1e4f => $"{number / 1e3f:0.#}K", _ => $"{number:0}" };
    }

    static readonly Structure closed = Fences.Closed(false), closedBoard = Fences.Closed(true);

    void PutFences()
    {
        foreach (var fence in world.Fences.Where(fence => !isOwned(fence.Building)))
        {
            var line = WorldFile.Line(fence.Line);
            // The two ends must differ, as a line without length has no direction.
            var (way, length) = (Vector2.Normalize(line[1] - line[0]), Vector2.Distance(line[0], line[1]));
            // Only a fence that runs towards higher x looks for roads, and a road counts when its
            // whole width lies between the two ends.
            var crossed = way.X > 0.5f ? world.Roads.Where(road => line[0].X < road[0] && line[1].X > road[1]).ToArray() : [];
            foreach (var road in crossed)
                stage.Add(Fences.Barrier(road[1] - road[0] + 0.6f), road[0] - 0.3f, line[0].Y);
            // Whole pieces only; a rest shorter than one piece stays open.
            for (var i = 0; i < (int)(length / Fences.Length); i++)
            {
                var at = line[0] + way * i * Fences.Length;
                // A piece reaches forward from its place, so those that start up to 1.5 before the
                // road are dropped too, leaving room for the barrier. Boards come at i = 4, 13, 22
                // and so on; dropped pieces are counted as well.
                if (!crossed.Any(road => at.X > road[0] - 1.5f && at.X < road[1]))
                    stage.Add(i % 9 == 4 ? closedBoard : closed, at.X, at.Y, MathF.Atan2(way.X, way.Y) * 180 / MathF.PI);
            }
        }
    }

    /// <summary>Trucks come out of covered bridges and vanish in them.</summary>
    void PutGates()
    {
        foreach (var road in world.Roads)
        {
            // The gate is 0.3 wider than the road on either side, and the same model serves both
            // ends.
            var gate = RoadGate.Make(road[1] - road[0] + 0.6f);
            stage.Add(gate, (road[0] + road[1]) / 2, road[2]);
            stage.Add(gate, (road[0] + road[1]) / 2, road[3]);
        }
    }
}
