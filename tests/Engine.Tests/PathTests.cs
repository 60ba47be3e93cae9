/*
 * Checks how PathGrid turns the colliders in a scene into walkable ground, how Find answers with a
 * Route, and how PathRequester spreads such searches over frames. A test puts up walls, calls Scan
 * and then asks for ways, in that order, because a way is judged by the last finished scan and not
 * by the walls as they stand. AssertClear follows the answer and asks Physics about the real
 * colliders, so the grid is not measured against itself. The cost of a search is read as the
 * growth of the counter WalkMap.Effort.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Tests;

namespace Quillmar.Engine.Tests;

public class PathTests : GameTest
{
    readonly List<Collider> found = [];

    /// <summary>A closed yard of 40 x 40 units around the origin.</summary>
    static PathGrid Yard()
    {
        // Each side is 41 long and so reaches 20.5, which closes the corners; the inner faces lie
        // at 19.5. Nothing is scanned here, so that a test can add its own walls first.
        foreach (var (x, z) in new[] { (20, 0), (-20, 0), (0, 20), (0, -20) })
            Wall(x, z, x == 0 ? 41 : 1, z == 0 ? 41 : 1, Layers.Edge);
        return new SceneObject("paths").Add<PathGrid>();
    }

    static SceneObject Wall(float x, float z, float width, float depth, int layer = Layers.Building)
    {
        var wall = new SceneObject("wall", new() { LocalPosition = new(x, 1, z) }) { Layer = layer };
        wall.Add(new BoxCollider { Size = new(width, 2, depth) });
        return wall;
    }

    static float Length(Route route) => route.Points.Zip(route.Points.Skip(1), Vector3.Distance).Sum();

    /// <summary>
    /// Tries every fiftieth of each leg with a sphere of 0.3 at height 1, halfway up walls that
    /// stand from 0 to 2.
    /// </summary>
    void AssertClear(Route route)
    {
        foreach (var (from, to) in route.Points.Zip(route.Points.Skip(1)))
            for (var share = 0f; share <= 1; share += 0.02f)
            {
                Physics.FindInSphere(Vector3.Lerp(from, to, share) + Vector3.UnitY, 0.3f, Layers.Mask("Building", "Edge"), found);
                Assert.True(found.Count == 0, $"{Vector3.Lerp(from, to, share)} is too near to a wall");
            }
    }

    [Fact]
    public void The_way_out_of_a_U_is_short_and_keeps_clear_of_its_walls()
    {
        var paths = Yard();
        Wall(-4, 0, 1, 12);
        Wall(4, 0, 1, 12);
        Wall(0, 6, 9, 1);
        paths.Scan();
        // The U is open towards negative z, so the way has to begin by leading away from its goal.
        // The goal's height of 3 does not come back: the route ends at the height of its start.
        var route = paths.Find(new(0, 0.5f, 4), new(0, 3, 9));
        Assert.Equal(new(0, 0.5f, 4), route.Points[0]);
        Assert.Equal(new(0, 0.5f, 9), route.Points[^1]);
        AssertClear(route);
        // Around both ends of one side; it may swing out by a cell at each turn.
        var shortest = Length(new([new(0, 0, 4), new(3.5f, 0, -6.4f), new(4.9f, 0, -6), new(4.9f, 0, 6.5f), new(0, 0, 9)]));
        // 1.42 is just above the root of 2, which makes the slack four cell diagonals.
        Assert.InRange(Length(route), shortest, shortest + 4 * paths.CellSize * 1.42f);
        // The sides of the U end at z = -6, so this line is free and the route shrinks to its two
        // ends.
        Assert.Equal([new(-9, 0, -9), new(9, 0, -9)], paths.Find(new(-9, 0, -9), new(9, 0, -9)).Points);
    }

    [Fact]
    public void There_is_always_a_way()
    {
        var paths = Yard();
        // Before the first scan the answer is the straight line.
        Assert.Equal([new(1, 0, 1), new(2, 0, 2)], paths.Find(new(1, 0, 1), new(2, 0, 2)).Points);
        Wall(5, 5, 4, 4);
        // A courtyard that nobody can enter.
        foreach (var (x, z, width, depth) in new[] { (-8, 5, 6, 1), (-8, 11, 6, 1), (-11, 8, 1, 7), (-5, 8, 1, 7) })
            Wall(x, z, width, depth);
        paths.Scan();
        // In turn: the middle of the block, just behind its face at x = 3, the closed courtyard,
        // far outside the yard, inside the corner of the edge, and free ground.
        Vector3[] places = [new(5, 0, 5), new(3.3f, 0, 5), new(-8, 0, 8), new(500, 0, 0), new(-19.9f, 0, -19.9f), new(0, 0, 0)];
        foreach (var from in places)
            foreach (var to in places)
            {
                var route = paths.Find(from, to);
                Assert.Equal(from, route.Points[0]);
                Assert.True(paths.IsFree(route.Points[^1]));
                Assert.Equal(paths.NearestFree(to), route.Points[^1]);
                // A route starts exactly where it was asked from, even inside a wall. Its first
                // leg then touches that wall, so only free starts can be checked.
                if (paths.IsFree(from))
                    AssertClear(route);
            }
        Assert.InRange(Vector3.Distance(paths.NearestFree(new(3.3f, 0, 5)), new(2.6f, 0, 5)), 0, 0.5f);
        // The courtyard's outer faces lie 3.5 from its middle, so 3.9 means outside and 0.4 away
        // from them. Its open floor does not count as free.
        var outside = Vector3.Abs(paths.NearestFree(new(-8, 0, 8)) - new Vector3(-8, 0, 8));
        Assert.InRange(MathF.Max(outside.X, outside.Z), 3.9f, 4.5f);
    }

    [Fact]
    public void Open_ground_goes_on_behind_the_last_building()
    {
        var paths = new SceneObject("paths").Add<PathGrid>();
        paths.Scan();
        Assert.Equal([new(-300, 0, 0), new(300, 0, 0)], paths.Find(new(-300, 0, 0), new(300, 0, 0)).Points);
        Wall(0, 0, 1, 30);
        paths.Scan();
        var route = paths.Find(new(-40, 0, 0), new(40, 0, 0));
        AssertClear(route);
        // The wall ends at z = 15 and -15, so the bounds are 85.4, right past its end, and 86.9,
        // two units further out.
        Assert.InRange(Length(route), 2 * new Vector2(40, 15).Length(), 2 * new Vector2(40, 17).Length());
    }

    [Fact]
    public void A_scan_sees_buildings_and_edges_that_stand_and_holds_until_the_next()
    {
        var paths = Yard();
        // Five barriers across the way that must not count: two on other layers, one inactive, one
        // sunk to between -6 and -4, one a trigger.
        Wall(0, 0, 30, 1, Layers.Fence);
        Wall(0, 2, 30, 1, Layers.Tree);
        Wall(0, 4, 30, 1).SetActive(false);
        Wall(0, 6, 30, 1).Transform.Position = new(0, -5, 6);
        Wall(0, 8, 30, 1).Get<Collider>()!.IsTrigger = true;
        paths.Scan();
        var (from, to) = (new Vector3(0, 0, -9), new Vector3(0, 0, 15));
        Assert.Equal(2, paths.Find(from, to).Points.Length);
        Wall(0, 0, 30, 1);
        Assert.Equal(2, paths.Find(from, to).Points.Length);
        var last = 0f;
        // Progress grows by at least 0.01 a step and ends at 1. Until then Find still answers from
        // the old scan with two points; afterwards it goes round the new wall with two corners.
        foreach (var progress in paths.ScanSteps())
        {
            Assert.InRange(progress, last + 0.01f, 1);
            Assert.Equal(progress < 1 ? 2 : 4, paths.Find(from, to).Points.Length);
            last = progress;
        }
        Assert.Equal(1, last);
    }

    [Fact]
    public void A_known_way_is_not_searched_again()
    {
        var paths = Yard();
        var random = new Random(3);
        for (var i = 0; i < 40; i++)
            Wall(random.Next(-17, 17), random.Next(-17, 17), 2, 1);
        paths.Scan();
        // A random wall may cover the corner itself, hence the nearest free places.
        var (from, to) = (paths.NearestFree(new(-18, 0, -18)), paths.NearestFree(new(18, 0, 18)));
        var start = WalkMap.Effort;
        var route = paths.Find(from, to);
        var first = WalkMap.Effort - start;
        AssertClear(route);
        start = WalkMap.Effort;
        Assert.Equal(route.Points, paths.Find(from, to).Points);
        Assert.InRange(WalkMap.Effort - start, 1, first / 20);
    }

    [Fact]
    public void Requests_are_answered_once_or_cancelled_and_many_at_once_are_spread_over_frames()
    {
        var paths = Yard();
        for (var i = -3; i <= 3; i++)
            Wall(i * 5, 0, 3, 3);
        paths.Scan();
        var walker = new SceneObject("walker").Add<PathRequester>();
        Frames(1);
        var answers = new List<Route>();
        walker.Request(new(0, 0, -5), new(0, 0, 5), answers.Add);
        Assert.Single(answers);
        Assert.False(walker.IsRunning);

        var crowd = Enumerable.Range(0, 300).Select(i => new SceneObject($"walker {i}").Add<PathRequester>()).ToArray();
        var count = 0;
        // All ask within one frame: some are answered inside Request, the rest must wait.
        for (var i = 0; i < crowd.Length; i++)
            crowd[i].Request(new(i * 0.1f - 15, 0, -5), new(15 - i * 0.1f, 0, 5), _ => count++);
        Assert.InRange(count, 1, 299);
        Assert.True(crowd[299].IsRunning);
        crowd[299].Cancel();
        crowd[298].Request(new(0, 0, -5), new(0, 0, 5), answers.Add);
        crowd[297].Object.Destroy();
        // Of 300 requests, one is cancelled, one replaced by a request with another callback and
        // one lost with its object, which leaves 297.
        for (var frame = 0; count < 297; frame++)
        {
            var effort = WalkMap.Effort;
            Frames(1);
            Assert.InRange(WalkMap.Effort - effort, 1, 2000);
            Assert.True(frame < 60, $"{count} answers after a second");
        }
        // Two more frames would bring to light an answer that should not come.
        Frames(2);
        Assert.Equal(297, count);
        Assert.Equal(2, answers.Count);
        Assert.DoesNotContain(crowd, walker => walker.IsRunning);
    }
}
