/*
 * Checks that interface elements bound to a place or an object in the world are drawn over it.
 * Each test moves the target, the camera, the panel or the screen, runs frames and compares the
 * bubble's place on the screen with the camera's view of the world point. The bubbles hang on a
 * panel that lies off the centre, so a position reckoned without its parent would show up as an
 * error.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Tests;

public class WorldUITests : InterfaceTest
{
    /// <summary>
    /// Moves in fixed steps, while the camera and the last check use the drawn place, which is why
    /// the two can differ within a frame.
    /// </summary>
    sealed class Truck : SceneComponent
    {
        protected override void OnFixedStep() => Transform.Position += new Vector3(0.1f, 0, 0.07f);
    }

    sealed class FollowingCamera : SceneComponent
    {
        public Transform Target = null!;
        protected override void OnLateFrame() => Transform.Position = Target.Drawn.Translation + new Vector3(0, 20, -20);
    }

    readonly Camera camera;
    readonly RectTransform panel;

    public WorldUITests()
    {
        panel = Make<Image>(Root, 100, 100, 30, 30).RectTransform;
        camera = new SceneObject("Camera").Add<Camera>();
        camera.Transform.Position = new(0, 20, -20);
        camera.Transform.LookAt(Vector3.Zero);
    }

    void AssertOver(Vector3 place, WorldUI bubble, float above = 0)
    {
        var seen = camera.ToScreen(place);
        // The interface offset is given in interface units and has to be scaled to pixels before
        // it is taken off.
        var at = bubble.RectTransform.ToScreen(default) - new Vector2(0, above) * Interface.Scale;
        Assert.True(Vector2.Distance(new(seen.X, seen.Y), at) < 0.1f, $"{at} instead of {seen}");
    }

    [Fact]
    public void A_bubble_goes_over_its_place_at_once_and_stays_there()
    {
        var bubble = Make<WorldUIBindPos>(panel.Object, 10, 10);
        (bubble.uiOffset, bubble.worldOffset) = (new(0, 20, 0), new(0, 3, 0));
        bubble.followPosition = new(2, 0, 1);
        // No frame has run yet: setting the place must move the bubble at once. The world offset
        // makes (2, 0, 1) into (2, 3, 1), and the 20 are added on the screen.
        AssertOver(new(2, 3, 1), bubble, 20);
        camera.Transform.Position += Vector3.UnitX;
        Frames(1);
        AssertOver(new(2, 3, 1), bubble, 20);
        // The panel was moved aside and is back.
        panel.AnchoredPosition = new(5000, 6000);
        bubble.followPosition = new(3, 0, 1);
        panel.AnchoredPosition = default;
        Frames(1);
        AssertOver(new(3, 3, 1), bubble, 20);
        Device.Screen = (800, 1200);
        Frames(1);
        AssertOver(new(3, 3, 1), bubble, 20);
    }

    [Fact]
    public void A_bubble_does_not_tremble_over_what_moves()
    {
        var truck = new SceneObject("Truck").Add<Truck>().Transform;
        var bubble = Make<WorldUIBindTransform>(panel.Object, 10, 10);
        bubble.worldOffset = new(0, 2, 0);
        bubble.followTransform = truck;
        // It comes to life last, and still nothing lags behind it.
        camera.Object.Add<FollowingCamera>().Target = truck;
        Frames(1);
        var place = bubble.RectTransform.ToScreen(default);
        for (var i = 0; i < 60; i++)
        {
            // The camera keeps a constant distance from the truck, so the bubble must stand still
            // on the screen. If it used another frame's place or the undrawn one, it would jump.
            Frames(1, 0.013);
            Assert.True(Vector2.Distance(place, bubble.RectTransform.ToScreen(default)) < 0.1f);
        }
        AssertOver(truck.Drawn.Translation + new Vector3(0, 2, 0), bubble);
    }

    [Fact]
    public void Out_of_sight_it_is_left_alone()
    {
        var thing = new SceneObject("Thing").Transform;
        var bubble = Make<WorldUIBindTransform>(panel.Object, 10, 10);
        bubble.followTransform = thing;
        thing.Position = Seen(1.1f);
        Frames(1);
        AssertOver(thing.Position, bubble);
        thing.Position = Seen(1.25f);
        Frames(1);
        AssertOver(thing.Position, bubble);
        thing.Position = Seen(1.5f);
        Frames(1);
        // Up to 1.25 of the window's width the bubble still follows. At 1.5 it is left where it
        // was, over the previous place.
        AssertOver(Seen(1.25f), bubble);
        thing.Position = Seen(0.5f);
        Frames(1);
        AssertOver(thing.Position, bubble);
        // It stays over the place where the thing was.
        thing.Object.Destroy();
        Frames(1);
        camera.Transform.Position += Vector3.UnitX;
        Frames(1);
        // Seen goes by the camera, which has moved by one since the thing was there; taking that
        // one off gives the old place.
        AssertOver(Seen(0.5f) - Vector3.UnitX, bubble);
        bubble.Object.Layer = LayerDefine.LAYER_HIDE_UI;
        var place = bubble.RectTransform.AnchoredPosition;
        camera.Transform.Position += Vector3.UnitX;
        Frames(1);
        Assert.Equal(place, bubble.RectTransform.AnchoredPosition);

        Vector3 Seen(float x) => camera.FromViewport(new(x, 0.5f, 28));
    }
}
