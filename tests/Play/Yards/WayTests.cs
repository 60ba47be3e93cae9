/*
 * Compares the path grid of a world with its colliders, then walks the player across it. The first
 * test samples the ground and gathers solids standing where the grid is free; the second sends him
 * from building to building and to corners, and Walk fails once he makes no headway. Both call
 * Start first and use GoTo for worlds other than 0, and PathGrid.Current is read only after that.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Content;
using Quillmar.Engine;
using Quillmar.Game;
using Tolvane;

namespace Quillmar.Play;

/// <summary>The ways that people are sent lead around everything that stops them.</summary>
public class WayTests : PlayedGame
{
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(MapData.FurnitureWorld)]
    public void Nothing_solid_stands_where_the_grid_is_free(int map)
    {
        const float Step = 0.25f;
        Start();
        if (map != 0)
            GoTo(map);
        List<Collider> found = [];
        var ground = WorldFile.Of(map).Ground;
        // A set, because one collider can be met from several neighbouring places; the test fails
        // only at the end, with the whole list.
        HashSet<string> hits = [];
        for (var x = ground.X[0]; x < ground.X[1]; x += Step)
            for (var z = ground.Z[0]; z < ground.Z[1]; z += Step)
            {
                var place = new Vector3(x, 0, z);
                if (!PathGrid.Current!.IsFree(place))
                    continue;
                found.Clear();
                // From the player's knees to his head.
                foreach (var height in (float[])[0.4f, 0.9f, 1.4f])
                    Physics.FindInSphere(place with { Y = height }, 0.04f,
                        1 << Layers.Building | 1 << Layers.Fence | 1 << Layers.Edge, found);
                foreach (var solid in found.Where(solid => !solid.IsTrigger && !IsForSale(solid)))
                    hits.Add($"{solid.Object.Name} below {solid.Transform.Parent?.Object.Name} at {solid.Transform.Position}");
            }
        Assert.Empty(hits);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(MapData.FurnitureWorld)]
    public void The_player_gets_from_every_building_to_all_corners_without_a_halt(int map)
    {
        Start();
        while (Maps.GetMapStarLevel(0) < 8)
            Maps.mapStarData.AddMapExp(100, 0);
        if (map != 0)
            GoTo(map);
        foreach (var plot in Maps.GetCurMapBuildingData().lstBuildingLockData)
            plot.UpdateLockState(1);
        // Leaves and comes back, so that the walk begins in a world entered after the plot states
        // were set; map 2, for example, goes 2, 0, 2.
        GoTo(map == 0 ? 1 : 0);
        GoTo(map);
        var ground = WorldFile.Of(map).Ground;
        var random = new Random(7);
        foreach (var building in Scenes.FindComponents<BuildingCtrller>().OrderBy(_ => random.Next()).ToArray())
        {
            // Next(2) gives 0 or 1, so each axis takes its lower or upper bound.
            var corner = new Vector3(ground.X[random.Next(2)], 0, ground.Z[random.Next(2)]);
            foreach (var goal in (Vector3[])[building.Transform.Position + new Vector3(3, 0, -4), corner])
                Walk(PathGrid.Current!.NearestFree(goal));
        }
    }

    /// <summary>Nowhere does he stay for two seconds before he is there.</summary>
    static void Walk(Vector3 goal)
    {
        var (place, since) = (Player.Transform.Position, Clock.RealNow);
        // The callback never ends the walk, it only watches: if he was last noted at 10.0 seconds,
        // he must get more than 1 unit away before 12.0.
        WalkTo(goal, isEnough: () =>
        {
            if (Vector3.Distance(place, Player.Transform.Position) > 1)
                (place, since) = (Player.Transform.Position, Clock.RealNow);
            Assert.True(Clock.RealNow < since + 2, $"He is stuck at {place} on his way to {goal}");
            return false;
        });
    }

    /// <summary>The fences of land sink when it is bought.</summary>
    static bool IsForSale(Collider solid) => solid.Object.GetAbove<AreaCtrller>() != null;
}
