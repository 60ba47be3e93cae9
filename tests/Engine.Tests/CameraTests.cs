/*
 * Checks how cameras convert between world and screen, decide what is in view, and rank among each
 * other. A device stub supplies only a screen size, so no window is needed and the results can be
 * worked out from geometry. Conversions are asked directly, while visibility, render targets and
 * gliding need frames to run first. Camera creation also changes the shared camera list and the
 * main camera.
 */
using System;
using System.Collections.Generic;
using Quillmar.Tests;
using SkiaSharp;

namespace Quillmar.Engine.Tests;

public class CameraTests : GameTest
{
    /// <summary>The game's view of the world: from +x and -z, looking down.</summary>
    static Camera Camera(bool isOrthographic = false)
    {
        App.Device = new NoDevice { Screen = (1600, 800) };
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.IsOrthographic = isOrthographic;
        camera.Transform.Position = new(20.5f, 22, -12.2f);
        camera.Transform.LookAt(default);
        return camera;
    }

    static void Near(Vector3 expected, Vector3 actual, float tolerance = 0.002f) =>
        Assert.True(Vector3.Distance(expected, actual) < tolerance, $"{expected} expected, not {actual}");

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Places_are_converted_both_ways(bool isOrthographic)
    {
        var camera = Camera(isOrthographic);
        // Scale above it must not matter.
        var crane = new SceneObject("Crane");
        crane.Transform.LocalScale = new(3);
        camera.Transform.SetParent(crane.Transform);
        var distance = new Vector3(20.5f, 22, -12.2f).Length();
        // The third component is the depth, here the camera's distance from the origin; going back
        // from screen to world needs it.
        Near(new(800, 400, distance), camera.ToScreen(default));
        Near(new(0.5f, 0.5f, distance), camera.ToViewport(default));
        // In this view +z lies to the right and -x farther up.
        Assert.True(camera.ToScreen(new(0, 0, 1)).X > 800);
        Assert.True(camera.ToScreen(new(-1, 0, 0)).Y > 400);
        // The last place lies behind the camera, so the way back must hold there too.
        foreach (var place in (Vector3[])[new(3, 0, 4), new(-9, 2, 1), new(25, 30, -20)])
        {
            var point = camera.ToScreen(place);
            Near(place, camera.FromScreen(point));
            var (origin, direction) = camera.RayThrough(new(point.X, point.Y));
            // The cross product is zero when the place lies on the ray's line, in front of the
            // origin or behind it.
            Near(default, Vector3.Cross(place - origin, direction));
        }
    }

    [Fact]
    public void The_ray_through_a_corner_follows_the_field_of_view()
    {
        var camera = new SceneObject("Camera").Add<Camera>();
        App.Device = new NoDevice { Screen = (300, 100) };
        camera.FieldOfView = 90;
        // The field of view is vertical: 90 degrees give a height of 1 at depth 1, and a screen
        // three times as wide as high gives a width of 3.
        Near(Vector3.Normalize(new(3, 1, 1)), camera.RayThrough(new(300, 100)).Direction);
        // Screen point (0, 0) is the lower left corner, so y counts upwards.
        Near(Vector3.Normalize(new(-3, -1, 1)), camera.RayThrough(default).Direction);
    }

    [Fact]
    public void Who_wants_to_know_hears_when_a_thing_comes_into_view_and_leaves_it()
    {
        var camera = Camera();
        var thing = new SceneObject("Arrow");
        var renderer =
            (MeshRenderer)thing.Add(
                new MeshRenderer { Mesh = new([new(new(-1, 0, 0), 0, 0), new(new(1, 0, 0), 0, 0), new(new(0, 1, 0), 0, 0)], [0, 1, 2]) });
        var heard = new List<bool>();
        renderer.SeenChanged += heard.Add;
        // Compares the full list of reports and then clears it, so a repeated or missing report
        // fails the step where it occurs.
        void Expect(params bool[] expected)
        {
            Frames(2);
            Assert.Equal(expected, heard);
            heard.Clear();
        }

        Expect(true);
        thing.Transform.Position = new(-200, 0, 0);
        Expect(false);
        thing.Transform.Position = new(0, 0, 17);
        Expect(true);
        // Leaves out layer 9 alone; moving the thing there hides it without moving it in space.
        camera.Layers = ~(1u << 9);
        thing.Layer = 9;
        Expect(false);
        thing.Layer = 3;
        Expect(true);
        thing.SetActive(false);
        Expect(false);
        thing.SetActive(true);
        // Both calls come before the next frame, yet a listener still gets a "seen" and a matching
        // "gone".
        thing.Destroy();
        Expect(true, false);
    }

    [Fact]
    public void Cameras_stand_in_their_order_and_the_main_one_draws_into_the_window()
    {
        var late = Camera();
        late.Order = 2;
        var ui = Camera();
        ui.Order = -2;
        Cameras.UI = ui;
        var model = Camera();
        (model.Order, model.Target) = (-1, new(8, 8));
        Assert.Equal([ui, model, late], Cameras.All);
        // The UI camera and the one with a target are passed over, so the main camera is the only
        // one left.
        Assert.Same(late, Cameras.Main);
        var other = Camera();
        Assert.Same(other, Cameras.Main);
        Cameras.Main = late;
        Assert.Same(late, Cameras.Main);
        // The explicitly chosen camera is gone after a frame, and the choice falls back to the
        // remaining candidate.
        late.Object.Destroy();
        Frames(1);
        Assert.Same(other, Cameras.Main);
    }

    [Fact]
    public void A_target_without_a_window_is_blank_but_has_its_size()
    {
        using var target = new RenderTarget(12, 7);
        Camera().Target = target;
        Frames(1);
        using var pixels = SKBitmap.Decode(target.ToPng());
        // Nothing was drawn, so the pixel is fully transparent, but the image still has the
        // requested size.
        Assert.Equal((12, 7, 0), (pixels.Width, pixels.Height, pixels.GetPixel(3, 3).Alpha));
        Assert.NotEmpty(target.ToJpeg());
    }

    [Fact]
    public void A_gliding_camera_answers_from_where_it_is_drawn()
    {
        var camera = Camera();
        camera.Transform.Position = default;
        camera.Object.Add<Train>();
        Frames(1, 0.03); // half a step beyond the first one
        // One step moved the camera from 0 to 1 and half a step is left over, so it is drawn, and
        // must answer, from 0.5.
        Near(new(0.5f, 0, 0), camera.Eye);
    }

    class Train : SceneComponent
    {
        protected internal override void OnFixedStep() => Transform.Position += Vector3.UnitX;
    }
}
