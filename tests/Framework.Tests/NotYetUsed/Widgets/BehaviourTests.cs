/*
 * Checks small behaviours that move, follow or switch objects: paged scrolling, a line that
 * triggers when passed, timed switching off, following a target, a toggle with two states, and
 * points on circles and spheres. Pages builds the scroll view used by the two paging tests, which
 * drive it by calls or by a simulated drag. Most other tests need just a bare object, with Play or
 * Frames to let its component work.
 */
using System;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Tests;

public class BehaviourTests : InterfaceTest
{
    /// <summary>Five pages of 400 x 500 beside each other.</summary>
    ScrollRectAutoAdjustPosition Pages()
    {
        var view = MakeSeen<ScrollView>(Root, 400, 500);
        (view.ScrollsHorizontally, view.ScrollsVertically) = (true, false);
        view.Content = Make<TouchArea>(view.Object, 2000, 500).RectTransform.At(new(0, 0.5f));
        var pages = view.Object.Add<ScrollRectAutoAdjustPosition>();
        pages.m_Layout = ScrollRectAutoAdjustPosition.Layout.Horizontal;
        // The content is 1600 wider than the view, so five pages of 400 rest at 0, 0.25, 0.5, 0.75
        // and 1.
        pages.EnableAutoAdjust(5);
        return pages;
    }

    /// <summary>
    /// A place exactly between two pages goes to the even one: 0.625 * 4 is 2.5 and becomes 2,
    /// 0.875 * 4 is 3.5 and becomes 4. Targets beyond the end are held at 1.
    /// </summary>
    [Theory]
    [InlineData(0.6f, 0.5f)]
    [InlineData(0.625f, 0.5f)]
    [InlineData(0.875f, 1)]
    [InlineData(7, 1)]
    public void Pages_come_to_rest_side_by_side(float wanted, float reached)
    {
        var pages = Pages();
        pages.Move2Target(wanted);
        Play(0.3);
        Assert.Equal(reached, pages.Object.Get<ScrollView>()!.HorizontalPosition, 0.001);
    }

    [Fact]
    public void A_drag_throws_pages_on()
    {
        var pages = Pages();
        var view = pages.Object.Get<ScrollView>()!;
        pages.Move2Next();
        Play(0.1);
        // The drag begins while the move to the next page may still be running, and has to take
        // over from it.
        Drag(new(150, 0), new(-150, 0));
        var held = view.HorizontalPosition;
        Play(0.5);
        // As long as the finger is down, the pages must not settle by themselves.
        Assert.Equal(held, view.HorizontalPosition);
        // From where the drag was noticed.
        Up(-150, 0);
        Play(0.3);
        // Of the 300 dragged, 270 count. They are scaled to pixels, each worth 0.002 of the scroll
        // range, and the sum is rounded to the nearest quarter.
        Assert.Equal(MathF.Round((held + 270 * Interface.Scale * 0.002f) * 4) / 4, view.HorizontalPosition, 0.001);
        pages.EnableAutoAdjust(1);
        held = view.HorizontalPosition;
        pages.Move2Pre();
        Play(0.3);
        // With a single page there is nowhere to go, so the move leaves the view as it is.
        Assert.Equal(held, view.HorizontalPosition);
    }

    [Fact]
    public void A_line_is_passed_as_often_as_it_was_moved_on()
    {
        // The callback returns how far the line moves on, and the test changes that through the
        // captured variable.
        var (line, calls, way) = (new PositionTrigger(), 0, 5f);
        line.Init(new(0, 0, 10), () => new(0, 0, 22), () =>
        {
            calls++;
            return way;
        }, PositionTrigger.DirMode.Z);
        line.Update();
        // The line at 10 is passed by 22, then again at 15 and 20, and comes to rest at 25 after
        // three calls. Reaching it exactly counts as passing.
        Assert.Equal((3, false, true), (calls, line.IsPassTrigger(new(0, 0, 24.9f)), line.IsPassTrigger(new(0, 0, 25))));
        way = 0;
        line.AddTriggerOffset(-10);
        // The offset takes the line back to 15, behind the watched place. A step of 0 must end the
        // repetition after one call, since the line would otherwise be passed forever.
        line.Update();
        Assert.Equal(4, calls);
    }

    [Fact]
    public void It_switches_itself_off_after_its_time()
    {
        var thing = new SceneObject("Thing");
        thing.SetActive(false);
        thing.Add<AutoDisableBehaviour>().delayTime = 2;
        thing.SetActive(true);
        Play(1);
        thing.SetActive(false);
        thing.SetActive(true);
        Play(1.9);
        // By now 2.9 seconds have gone since the first switching on, but switching off and on
        // again started the delay of 2 anew.
        Assert.True(thing.IsActive);
        Play(0.2);
        Assert.False(thing.IsActive);
    }

    [Fact]
    public void A_follower_keeps_its_distance_and_looks_back()
    {
        var (target, follower) = (new SceneObject("Target"), new SceneObject("Follower").Add<FollowTarget>());
        (follower.m_Offset, follower.m_Axis, follower.m_LookAtTarget) = (new(0, 0, -4), new(1, 0, 1), true);
        target.Transform.Position = new(1, 2, 3);
        follower.target = target.Transform;
        // The axis has 0 for y, so the follower keeps its own height 0. Setting the target moves
        // it at once, without a frame.
        Assert.Equal(new(1, 0, -1), follower.Transform.Position);
        target.Transform.Position = new(5, 2, 3);
        Frames(1);
        // The target stands 2 higher, but the view stays level and points straight along z.
        Assert.Equal((new(5, 0, -1), Vector3.UnitZ), (follower.Transform.Position, follower.Transform.Forward));
    }

    [Fact]
    public void A_toggle_shows_one_of_two_things()
    {
        var toggle = Make<Toggle>(Root, 100, 100);
        toggle.IsOn = true;
        // The toggle is switched off while its two roots are set, so that switching it on again
        // makes the states follow a value set earlier.
        toggle.Object.SetActive(false);
        var states = toggle.Object.Add<ToggleExtend>();
        (states.m_EnableStateRoot, states.m_DisableStateRoot) = (new("On"), new("Off"));
        toggle.Object.SetActive(true);
        Assert.Equal((true, false), (states.m_EnableStateRoot.IsActive, states.m_DisableStateRoot.IsActive));
        toggle.IsOn = false;
        Assert.Equal((false, true), (states.m_EnableStateRoot.IsActive, states.m_DisableStateRoot.IsActive));
    }

    [Fact]
    public void Points_lie_around_a_place()
    {
        // The angle runs from the x axis towards z, so 90 degrees adds the radius 2 to z.
        Assert.True(Vector3.Distance(new(1, 1, 3), OstwenMathHelper.GetCirlePosByRadius(Vector3.One, 90, 2)) < 0.01f);
        Assert.Empty(OstwenMathHelper.CalualteSphere(-1, 1));
        var ball = OstwenMathHelper.CalualteSphere(200, 3);
        Assert.All(ball, point => Assert.Equal(3, point.Length(), 0.001));
        // Evenly spread points nearly cancel each other out. Points crowded on one side would add
        // up to far more than one radius.
        Assert.True(ball.Aggregate(Vector3.Add).Length() < 3);
        var globe = OstwenMathHelper.GenerateSphereVectro3(2, 4, 4);
        // The order of the points is part of the result, so two of them are checked by index.
        Assert.True(Vector3.Distance(new(0, 2, 0), globe[5]) < 0.001f && Vector3.Distance(new(0, 0, -2), globe[8]) < 0.001f);
    }
}
