/*
 * Checks small interface animations by letting simulated time run and comparing scale, place,
 * angle, alpha or text with the value due at that moment. Most tests act on one shared 100 by 100
 * image, which the constructor makes under the root, and the others build their own control. A
 * test sets the fields, starts the effect, runs Play for seconds or Frames for single frames, then
 * asserts. The waits are chosen to fall inside an effect or just past its end, so changing a
 * duration means changing the waits after it.
 */
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Tests;

public class DecorationTests : InterfaceTest
{
    readonly Transform thing;

    /// <summary>
    /// xUnit builds a new instance for each test case, so no test sees a scale or place left behind
    /// by another.
    /// </summary>
    public DecorationTests() => thing = Make<Image>(Root, 100, 100).Transform;

    [Fact]
    public void It_pops_wobbles_and_breathes_about_its_own_size()
    {
        // The size starts at 2, not 1, so an effect that assumed a normal size of 1 would fail.
        // The pop peaks at 2.4, which is 2 * 1.2, and must end at exactly 2.
        thing.LocalScale = new(2);
        BubbleAnim.PlayPopAction(thing, 1);
        Play(0.6);
        Assert.Equal(2.4f, thing.LocalScale.X, 0.03);
        Play(0.5);
        Assert.Equal(new(2), thing.LocalScale);

        // The two axes swing against each other: at 0.125 s X is wide and Y narrow, a quarter of a
        // second later it is the other way round. After 1.075 s in total the size is back at 2.
        BubbleAnim.PlayBubbleAction(thing, 1, 4, 1);
        Play(0.125);
        Assert.True(thing.LocalScale is { X: > 2.05f, Y: < 1.95f });
        Play(0.25);
        Assert.True(thing.LocalScale is { X: < 1.97f, Y: > 2.03f });
        Play(0.7);
        Assert.Equal(2, thing.LocalScale.X, 0.0001);

        BubbleAnim.PlayBubbleAction2(thing, 0.5f, 0.2f, 1);
        Play(0.7);
        Assert.Equal(2.2f, thing.LocalScale.X, 0.02);
        Play(0.6);
        Assert.Equal(new(2), thing.LocalScale);

        // The breath jumps to its small end, 1.8, before time runs, then changes ends at each
        // look. Steps of 0.55 s drift slightly against the 0.5 passed in, hence the wide tolerance
        // of 0.04.
        BubbleAnim.PlayBreathEffect(thing, 0.5f, -1);
        Assert.Equal(1.8f, thing.LocalScale.X, 0.0001);
        foreach (var size in (float[])[2.2f, 1.8f, 2.2f])
        {
            Play(0.55);
            Assert.Equal(size, thing.LocalScale.X, 0.04);
        }
    }

    [Theory]
    [InlineData(false, "", 1)]
    [InlineData(true, "done", 2)]
    public void An_object_has_one_tween_of_a_name(bool completes, string told, float size)
    {
        var calls = "";
        BubbleAnim.playTweenToTarget(thing.Object, thing.ScaleXTo(2, 1).OnComplete(() => calls += "done"), "grow", completes);
        // The same name on another object must not displace the first tween, so Y still reaches 3
        // later.
        BubbleAnim.playTweenToTarget(Root, thing.ScaleYTo(3, 1), "grow", completes);
        // This one does displace the tween on X, which has the same object and name. With
        // completes set, X jumps to 2 and its OnComplete runs; without it X stays at 1 and nothing
        // is told. No time has passed before the assertion, so the change must happen inside this
        // call.
        BubbleAnim.playTweenToTarget(thing.Object, thing.MoveLocallyTo(Vector3.One, 1), "grow", completes);
        Assert.Equal((told, size), (calls, thing.LocalScale.X));
        Play(1.1);
        Assert.Equal((3, Vector3.One), (thing.LocalScale.Y, thing.LocalPosition));
    }

    [Fact]
    public void A_pendulum_comes_to_rest()
    {
        var (swing, ends, widest) = (Make<CircleRotateAnim>(Root, 100, 100), 0, 0f);
        (swing.m_Target, swing.m_RotateSpeed) = (thing, 360);
        swing.OnFinish = () => ends++;
        swing.StartAction();
        Play(0.3);
        // Pushed again, it swings about the same middle.
        swing.StartAction();
        for (var i = 0; i < 4.4 * 60; i++)
        {
            Frames(1);
            // Angles read from 0 to 360, so a tilt to the other side is folded back: 350 counts as
            // 10.
            widest = float.Max(widest, thing.LocalAngles.Z > 180 ? 360 - thing.LocalAngles.Z : thing.LocalAngles.Z);
        }
        Assert.Equal(0, ends);
        Assert.InRange(widest, 41, 44);
        Play(1);
        Assert.Equal(1, ends);
        Assert.True(thing.LocalAngles.Z is < 1 or > 359);
    }

    [Fact]
    public void Clouds_stay_in_their_sky()
    {
        var cloud = Make<Image>(Root, 10, 10).Object.Add<CloudAnim>();
        (cloud.m_Rect, cloud.m_SpeedX) = (new(-100, 0, 200, 50), 400);
        var places = new List<Vector3>();
        for (var i = 0; i < 60 * 60; i++)
        {
            Frames(1);
            places.Add(cloud.Transform.LocalPosition);
        }
        // Y may leave the 50 high rectangle by up to 100 above and 50 below, while X must keep to
        // its edges.
        Assert.All(places, place => Assert.True(place is { X: >= -100 and <= 100, Y: > -50 and < 150 }, $"{place}"));
        // A cloud that stood still would pass the check above, so it must also have crossed nearly
        // the whole width of 200.
        Assert.True(places.Max(place => place.X) - places.Min(place => place.X) > 190);
    }

    [Fact]
    public void A_card_turns_to_its_other_page_and_back()
    {
        var card = Make<FlipAnim>(Root, 100, 100);
        // The inner assignment fills the card's fields and hands the same pair on to the two
        // locals. A page turned away has an X scale of 0.
        var (front, back) = (card.m_FrontPage, card.m_BackPage) = (thing, Make<Image>(Root, 100, 100).Transform);
        card.FlipPage();
        Play(0.7);
        Assert.Equal((0, 1), (front.LocalScale.X, back.LocalScale.X));
        card.FlipPage(Ease.OutSine, 0.1f);
        Play(0.05);
        // This flip comes halfway through the one before and must count: two flips from the back
        // page lead to the back page again. Were it ignored, the front would show at the end.
        card.FlipPage();
        Play(0.7);
        Assert.Equal((0, 1), (front.LocalScale.X, back.LocalScale.X));
    }

    [Fact]
    public void Numbers_count_to_their_target()
    {
        var number = Make<Label>(Root, 100, 100).Object.Add<NumberUpdateAnim>();
        var label = number.Object.Get<Label>()!;
        number.InitLabel(10, "$");
        Assert.Equal("$10", label.Text);
        // The target is too big for a 64-bit integer. Halfway from 10 the number is near
        // 10000000000000000010, and only its leading digits are compared because the frame does
        // not hit the middle exactly.
        number.SetTargetValue(new BigInteger("20000000000000000010"), 1);
        Play(0.5);
        Assert.StartsWith("$1000000000000", label.Text);
        // Although 5 is passed here, 7 must stand 0.6 s later: a target set during a count is
        // reached by about the time the running count was due.
        number.SetTargetValue(7, 5);
        Play(0.6);
        Assert.Equal("$7", label.Text);
        number.SetTargetValue(8, 0);
        Frames(1);
        Assert.Equal("$8", label.Text);
    }

    [Fact]
    public void Stars_twinkle_once_or_for_ever()
    {
        var star = thing.Object.Get<Image>()!;
        star.Alpha = 0;
        var stars = thing.Object.Add<StarAnim>();
        stars.ShowOnce();
        // The tuple is evaluated from left to right and Shines moves time on, so the second value
        // covers the three seconds after the first 1.6.
        Assert.Equal((true, false), (Shines(1.6), Shines(3)));
        stars.ShowLoop();
        Assert.Equal((true, true, true), (Shines(1.8), Shines(1.8), Shines(1.8)));

        // Looks at the star after each frame and keeps the peak, since a single look at the end
        // could miss a short flash.
        bool Shines(double seconds)
        {
            var brightest = 0f;
            for (var i = 0; i < seconds * 60; i++)
            {
                Frames(1);
                brightest = float.Max(brightest, star.Alpha);
            }
            return brightest > 0.9f;
        }
    }

    [Fact]
    public void A_changed_number_pops_but_not_the_first_one()
    {
        var number = Make<Label>(Root, 100, 100).Object.Add<TextCountChanger>();
        // Going from 0 to 1 does not pop, only the step from 1 to 2 does. The look after 0.3 s
        // catches the pop under way, and 0.3 s later the size is normal again.
        foreach (var (count, pops) in ((int, bool)[])[(0, false), (1, false), (2, true)])
        {
            number.SetCount(count, true);
            Play(0.3);
            Assert.Equal((pops, $"{count}"), (number.Transform.LocalScale.X > 1.1f, number.Object.Get<Label>()!.Text));
        }
        Play(0.3);
        Assert.Equal(Vector3.One, number.Transform.LocalScale);
    }

    [Fact]
    public void A_pressed_control_shrinks()
    {
        thing.Object.Add<PopButton>();
        Down(0, 0);
        Play(0.2);
        Assert.Equal(new(0.95f), thing.LocalScale);
        Up(0, 0);
        Play(0.2);
        Assert.Equal(Vector3.One, thing.LocalScale);
    }

    [Fact]
    public void A_template_can_send_its_object_to_a_place()
    {
        // The object is off while the component is added and its fields are set, so the automatic
        // start finds them filled in when the object is switched on.
        thing.Object.SetActive(false);
        var move = thing.Object.Add<PositionTweenBehaviour>();
        move.m_IsLocalPosition = true;
        move.m_AutoSyncStartPosition = true;
        move.m_AdjustStartPosition = true;
        move.m_AutoPlayOnStart = true;
        (move.endPos, move.m_Duration, move.m_DelayTime) = (new(100, 0, 0), 1, 0.5f);
        thing.Object.SetActive(true);
        // Of this second 0.5 s is delay, so half of the one second move is done: 50 of 100.
        Play(1);
        Assert.Equal(50, thing.LocalPosition.X, 3.0);
        move.StopAnim();
        Play(1);
        Assert.Equal(50, thing.LocalPosition.X, 3.0);
        // A restart puts the object back at its start at once, before the new delay. Delay and
        // move take 0.1 + 1 = 1.1 s, within the 1.2 s that follow.
        move.StartAnim(0.1f);
        Assert.Equal(Vector3.Zero, thing.LocalPosition);
        Play(1.2);
        Assert.Equal(100, thing.LocalPosition.X, 0.001);
    }
}
