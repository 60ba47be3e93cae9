/*
 * Times WorldRenderer.Draw without a graphics card, first in two views of a built world, then on
 * four maps of the game. For each, the inner Measure clears the static state, builds the world,
 * moves camera and people a little before each frame and draws. It prints the median time in
 * milliseconds, the mean bytes allocated per frame and the draw calls of the last frame.
 */
using System;
using System.Diagnostics;
using System.Linq;
using Quillmar.Content;
using Quillmar.Engine;
using Quillmar.Engine.Desktop;

namespace Quillmar.Benchmarks;

/// <summary>Gathering and submitting a large world: 3,000 trees, 300 people who move, 60 buildings of 10 parts.</summary>
static class WorldDrawing
{
    const int Frames = 600, Bones = 13;

    public static void Measure()
    {
        Measure("large world, seen by the game's camera", Build);
        // At distance 6 the camera stands six times as far off and sees 900 units deep instead of
        // 150.
        Measure("large world, all of it at once", Build, 6);
        Assets.Register(typeof(Worlds).Assembly);
        // The maps hand back no figures, so here the camera alone is moved by the measurement.
        foreach (var map in (int[])[0, 1, 2, 888])
            Measure($"map {map}, seen by the game's camera", () =>
            {
                Worlds.Build(map);
                return [];
            });
    }

    static void Measure(string title, Func<FigureRenderer[]> build, float distance = 1)
    {
        Statics.Reset();
        using var renderer = new WorldRenderer(SilentGL.Open(), Quality.Full);
        var people = build();
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.Far = 150 * distance;
        App.Device = new NoDevice { Screen = (1920, 1080) };
        var (cost, allocated, calls) = (0.0, 0L, 0);
        var costs = new double[Frames];
        // The 200 frames below zero are drawn but not counted, which keeps first-time work such as
        // compiling out of the result.
        for (var i = -200; i < Frames; i++)
        {
            // The camera and all people are on their way, as in play.
            camera.Transform.Position = new Vector3(20.5f, 22, -12.2f) * distance + new Vector3(i * 0.02f, 0, 0);
            // The target moves along with the camera, so the direction of view stays the same and
            // only the place changes.
            camera.Transform.LookAt(new(i * 0.02f, 0, 0));
            foreach (var person in people)
            {
                person.Transform.Position += new Vector3(0.01f, 0, 0);
                // The mask gives 0 to 7 for the negative frames too (-200 gives 0, -1 gives 7),
                // which stays within the 13 bones.
                person.Bones![i & 7] = Matrix4x4.CreateRotationY(i);
            }
            // Read after everything has been moved, so that neither the time nor the bytes include
            // the moving.
            var before = GC.GetAllocatedBytesForCurrentThread();
            var start = Stopwatch.GetTimestamp();
            renderer.Draw(1920, 1080);
            if (i < 0)
                continue;
            costs[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            (cost, allocated, calls) = (cost + costs[i], allocated + GC.GetAllocatedBytesForCurrentThread() - before, renderer.DrawCalls);
        }
        // Once sorted, the middle entry is the median, which a few slow frames hardly shift.
        Array.Sort(costs);
        Console.WriteLine($"{title,-44}{costs[Frames / 2],8:F3}{allocated / Frames,10}{calls,8}");
    }

    /// <summary>
    /// Many things share few meshes: 3,000 trees have 5, 300 people have 20, and 60 buildings come
    /// in 15 kinds of 10 parts each.
    /// </summary>
    static FigureRenderer[] Build()
    {
        var (trees, dresses) = (Meshes(5, 1), Meshes(20, Bones));
        var parts = Meshes(15 * 10, 1);
        for (var i = 0; i < 3000; i++)
            Place(new MeshRenderer { Mesh = trees[i % trees.Length] }, i, 3000);
        for (var i = 0; i < 60; i++)
        {
            // Each kind owns ten meshes in a row: building 17 is of kind 2 and takes meshes 20 to
            // 29. The first is the building itself, the other nine hang below it, and two of those
            // turn with time.
            var building = Place(new MeshRenderer { Mesh = parts[i % 15 * 10] }, i, 60);
            for (var part = 1; part < 10; part++)
                new SceneObject("Part", null, building).Add(new MeshRenderer
                {
                    Mesh = parts[i % 15 * 10 + part],
                    Motion = part < 3 ? time => Matrix4x4.CreateRotationY(time) : null,
                });
        }
        return [.. Enumerable.Range(0, 300).Select(i =>
        {
            var figure = new FigureRenderer { Figure = dresses[i % dresses.Length], Bones = [.. Enumerable.Repeat(Matrix4x4.Identity, Bones)] };
            Place(figure, i, 300);
            return figure;
        })];
    }

    /// <summary>Evenly over a square of 160 units.</summary>
    static SceneObject Place(Renderer renderer, int index, int count)
    {
        var thing = new SceneObject("Thing");
        // The side of the smallest square grid that holds them all: 60 things get 8 to a row.
        // Thing 9 is then in column 1 of row 1, at 1.5 / 8 * 160 - 80 = -50 both ways.
        var row = (int)MathF.Ceiling(MathF.Sqrt(count));
        thing.Transform.Position = new((index % row + 0.5f) / row * 160 - 80, 0, (index / row + 0.5f) / row * 160 - 80);
        thing.Add(renderer);
        return thing;
    }

    /// <summary>Small pillars: how many corners they have makes no difference here.</summary>
    static Mesh[] Meshes(int count, int bones) => [.. Enumerable.Range(0, count).Select(_ => new Mesh(
        [.. Enumerable.Range(0, 3 * bones).Select(i => new Vertex(new(i % 3 == 1 ? 1 : 0, i % 3 == 2 ? 2 : 0, 0), Vertex.PackFacing(Vector3.UnitY, i / 3), 0))],
        [.. Enumerable.Range(0, 3 * bones).Select(i => (ushort)i)]))];
}
