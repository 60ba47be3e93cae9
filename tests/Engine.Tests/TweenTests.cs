/*
 * Checks tweens: values that glide to a goal over time, alone or in sequences. A test starts some
 * on a Thing or a plain value, lets time pass with Frames or Play, and compares the place reached
 * with one worked out by hand. Most goals are chosen so that the unit passed equals the share of
 * time, as tweens run evenly unless eased. The callbacks are counted or listed, because when and
 * how often they run matters as much as the value.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Tests;

namespace Quillmar.Engine.Tests;

public class TweenTests : GameTest
{
    static void Near(Vector3 expected, Vector3 actual, float by = 0.001f) =>
        Assert.True(Vector3.Distance(expected, actual) < by, $"{actual} instead of {expected}");

    static Transform Thing(float x = 0, float y = 0, float z = 0) =>
        new SceneObject("Thing") { Transform = { LocalPosition = new(x, y, z) } }.Transform;

    /// <summary>
    /// Clock, time scale and the frames that half a second takes. At scale 1.5 the scaled clock
    /// needs only 20 frames instead of 30; the real clock needs 30 even at scale 0.
    /// </summary>
    public static TheoryData<TweenClock, float, int> Clocks => new()
    {
        { TweenClock.Scaled, 1, 30 }, { TweenClock.Scaled, 1.5f, 20 },
        { TweenClock.Real, 1.5f, 30 }, { TweenClock.Real, 0, 30 }, { TweenClock.FixedStep, 1, 30 },
    };

    [Theory, MemberData(nameof(Clocks))]
    public void It_takes_its_time_on_its_clock(TweenClock clock, float scale, int frames)
    {
        Clock.Scale = scale;
        var (thing, ended) = (Thing(), 0);
        var tween = thing.MoveTo(new(5, 0, 0), 0.5f).OnClock(clock).OnComplete(() => ended++);
        Frames(frames - 1);
        // One frame before the end it is close but not there, for example 5 * 29 / 30 = 4.83 after
        // 29 of 30 frames.
        Assert.InRange(thing.Position.X, 4.5f, 4.99f);
        Assert.True(tween.IsPlaying);
        Frames(1);
        Assert.Equal((5, 1, false, true), (thing.Position.X, ended, tween.IsActive, tween.IsComplete));
        // Further frames must not call OnComplete again.
        Frames(9);
        Assert.Equal(1, ended);
    }

    [Fact]
    public void It_starts_from_where_the_value_is_when_the_delay_is_over()
    {
        var thing = Thing();
        thing.MoveLocalYTo(10, 1).Delayed(0.5f);
        Play(0.4);
        // Set while the delay still runs. After 1 s in all, half of the tween is over: y is midway
        // from 6 to 10, and x stays at 3, as only y is moved.
        thing.LocalPosition = new(3, 6, 0);
        Play(0.6);
        Near(new(3, 8, 0), thing.LocalPosition);
    }

    [Fact]
    public void Loops_start_again_or_swing_back()
    {
        var (restarts, swings, counted) = (Thing(), Thing(), 0);
        restarts.MoveTo(new(1, 0, 0), 1).Looped(3).OnComplete(() => counted++);
        swings.MoveTo(new(1, 0, 0), 1).Looped(swings: true);
        Play(1.25);
        Near(new(0.25f, 0, 0), restarts.Position);
        // The second round of a swing runs backwards: 1 - 0.25 = 0.75. The restarting one is at
        // 0.25 again.
        Near(new(0.75f, 0, 0), swings.Position);
        Play(1.75);
        Assert.Equal(1, counted);
        Near(new(1, 0, 0), restarts.Position);
        // Brings the time to 603.5 s. The swing must still be exactly in the middle, so no error
        // may pile up over the rounds.
        Play(600.5);
        Near(new(0.5f, 0, 0), swings.Position);
    }

    [Fact]
    public void A_killed_tween_stays_where_it_is_and_a_completed_one_jumps_to_the_end()
    {
        var (thing, calls) = (Thing(), new List<string>());
        thing.MoveTo(new(1, 0, 0), 1).OnComplete(() => calls.Add("killed"));
        Play(0.5);
        Tweens.Kill(thing);
        Near(new(0.5f, 0, 0), thing.Position);

        // What the last call starts is new, and lives.
        thing.MoveTo(new(2, 0, 0), 1).Delayed(3).OnComplete(() =>
        {
            calls.Add("completed");
            thing.MoveTo(new(4, 0, 0), 1).OnComplete(() => calls.Add("next"));
        });
        // An endless tween has no end to jump to, so completing it leaves the scale alone and does
        // not call OnComplete.
        thing.ScaleTo(2, 1).Looped(swings: true).OnComplete(() => calls.Add("endless"));
        // The callback starts a new tween on the same target during this call. That one must not
        // be ended along with the others.
        Tweens.Kill(thing.Object, complete: true);
        Near(new(2, 0, 0), thing.Position);
        Play(2);
        Near(new(4, 0, 0), thing.Position);
        Near(Vector3.One, thing.LocalScale);
        Assert.Equal(["completed", "next"], calls);
    }

    [Fact]
    public void Its_own_step_may_complete_it()
    {
        var (value, ends) = (0f, 0);
        var tween = Tweens.Value(0, 1, 5, now => value = now).OnComplete(() => ends++);
        // Complete is called from within the tween's own step. Three frames of 5 s would give a
        // value near 0.01, so the 1 comes from completing, and the end is still reported once.
        tween.OnStep(tween.Complete);
        Frames(3);
        Assert.Equal((1f, 1, false), (value, ends, tween.IsActive));
    }

    [Fact]
    public void A_name_ends_its_tweens_only()
    {
        var (one, two) = (Thing(), Thing());
        one.MoveTo(new(1, 0, 0), 1).Named("show");
        // Same name, but another target and another clock: ending by name has to reach both.
        two.MoveTo(new(1, 0, 0), 1).Named("show").OnClock(TweenClock.FixedStep);
        one.ScaleTo(3, 1);
        Frames(1);
        Tweens.KillNamed("show");
        Play(1);
        Assert.True(one.Position.X < 0.1f && two.Position.X < 0.1f);
        // The scaling has no name and runs on to its goal, though it shares its target with a
        // tween that was ended.
        Near(new(3), one.LocalScale);
    }

    [Fact]
    public void It_ends_silently_when_its_target_is_destroyed()
    {
        // Thing is destroyed as a whole object, part only as a component. Both count as a target
        // that is gone.
        var (thing, part, calls) = (Thing(), Thing().Object.Add<MeshRenderer>(), 0);
        thing.MoveTo(new(1, 0, 0), 0.1f).OnComplete(() => calls++);
        Tweens.Value(part, static part => part.Tint, static (part, value) => part.Tint = value, Vector4.One, 0.1f)
            .OnComplete(() => calls++);
        Tweens.Sequence().Append(thing.ScaleTo(2, 0.1f)).Append(() => calls++).OnComplete(() => calls++);
        // A call has no target by itself. For binds it to the thing, so that it is dropped with
        // it.
        Tweens.Call(0.1f, () => calls++).For(thing);
        thing.Object.Destroy();
        part.Destroy();
        Play(1);
        Assert.Equal(0, calls);
    }

    [Fact]
    public void What_fails_ends_alone()
    {
        var thing = Thing();
        // Both exceptions have to be caught tween by tween, or the move started after them would
        // not get its steps.
        Tweens.Value(0, 1, 1, _ => throw new InvalidOperationException("broken setter"));
        Tweens.Call(0.1f, () => throw new InvalidOperationException("broken call"));
        thing.MoveTo(new(1, 0, 0), 1);
        Play(1);
        Near(new(1, 0, 0), thing.Position);
        ExpectLog("broken setter");
    }

    [Fact]
    public void Numbers_of_all_kinds_glide()
    {
        var (whole, large, colour) = (3, 0L, Vector4.Zero);
        Tweens.Value(() => whole, value => whole = value, 8, 1);
        // This number has more digits than a float can hold, so the exact results below rule out a
        // way through float.
        Tweens.Value(() => large, value => large = value, 4_000_000_000_000L, 1);
        Tweens.Value(() => colour, value => colour = value, new(1, 0, 0, 1), 1);
        Play(0.5);
        // Midway from 3 to 8 is 5.5, which is rounded to 6 and not cut to 5.
        Assert.Equal((6, 2_000_000_000_000, 0.5f), (whole, large, MathF.Round(colour.W, 4)));
        Play(0.5);
        Assert.Equal((8, 4_000_000_000_000, 1f), (whole, large, colour.X));
    }

    [Fact]
    public void A_delayed_call_can_be_taken_back()
    {
        var calls = new List<string>();
        Clock.Scale = 0;
        Tweens.Call(0.3f, () => calls.Add("real"), TweenClock.Real);
        var scaled = Tweens.Call(0.3f, () => calls.Add("scaled"));
        Play(0.2);
        Assert.Empty(calls);
        // 0.4 s of real time have passed, but none on the scaled clock, which stands still at
        // scale 0.
        Play(0.2);
        Assert.Equal(["real"], calls);
        scaled.Kill();
        Clock.Scale = 1;
        // Scaled time runs again, long enough for the second call, had it not been killed.
        Play(1);
        Assert.Equal(["real"], calls);
    }

    [Fact]
    public void Turning_goes_the_shortest_way_or_all_the_way_round()
    {
        var (shortest, full, added) = (Thing(), Thing(), Thing());
        shortest.LocalAngles = new(0, 350, 0);
        added.LocalAngles = full.LocalAngles = new(0, 10, 0);
        shortest.TurnLocallyTo(new Vector3(0, 30, 0), 1);
        full.TurnFullyTo(new(0, 730, 0), 1);
        added.TurnBy(new(0, 0, -360), 1).Looped();
        Play(0.25);
        // From 350 to 30 the short way is 40 degrees forward, so a quarter of it ends at 360,
        // which is 0. The full turn covers all 720 degrees from 10 to 730 and has done 180. The
        // added one has done -90, read as 270.
        Near(new(0, 0, 0), shortest.LocalAngles, 0.1f);
        Near(new(0, 190, 0), full.LocalAngles, 0.1f);
        Near(new(0, 10, 270), added.LocalAngles, 0.1f);
        Play(0.75);
        Near(new(0, 30, 0), shortest.LocalAngles, 0.1f);
        Near(new(0, 10, 0), full.LocalAngles, 0.1f);
    }

    [Fact]
    public void A_jump_rises_above_the_way_and_lands()
    {
        var (thing, inPlace) = (Thing(0, 1), Thing());
        thing.JumpTo(new(4, 3, 0), 2, 1);
        inPlace.JumpTo(default, 0.5f, 1, hops: 2);
        Play(0.25);
        // Two hops in 1 s: the first is at its top after 0.25 s and has landed after 0.5 s.
        Near(new(0, 0.5f, 0), inPlace.Position, 0.01f);
        Play(0.25);
        // Midway the straight line from y = 1 to y = 3 is at 2, and the jump adds its height of 2.
        Near(new(2, 4, 0), thing.Position);
        Near(default, inPlace.Position, 0.01f);
        Play(0.5);
        Near(new(4, 3, 0), thing.Position);
        // Compared exactly: the landing must leave no rounding behind.
        Assert.Equal(default, inPlace.Position);
    }

    [Fact]
    public void Punches_and_shakes_swing_out_and_leave_no_trace()
    {
        var punched = Thing();
        var shaken = Thing(1, 2, 3);
        var highest = 0f;
        var widest = 0f;
        punched.PunchScale(new(0, 1, 0), 0.2f).OnStep(() => highest = MathF.Max(highest, punched.LocalScale.Y));
        shaken.ShakeRotation(new(10, 0, 10), 0.5f).OnStep(() => widest = MathF.Max(widest, MathF.Abs(shaken.Up.Z)));
        shaken.ShakePosition(new(1, 0, 0), 0.5f, 20);
        Play(0.3);
        Assert.NotEqual(1, shaken.Position.X);
        // The shake has strength along x only, so y must not move at all.
        Assert.Equal(2, shaken.Position.Y);
        Play(0.3);
        Assert.InRange(highest, 1.95f, 2);
        // Turned by 10 degrees at most, the tip of Up moves sideways by no more than sin 10° =
        // 0.174.
        Assert.InRange(widest, 0.1f, 0.18f);
        // Again exact. Shakes of position and rotation ran on the same thing together, and each
        // must return its own value to the start.
        Assert.Equal((Vector3.One, new Vector3(1, 2, 3), Quaternion.Identity), (punched.LocalScale, shaken.Position, shaken.Rotation));
    }

    [Fact]
    public void A_path_is_walked_at_an_even_pace_with_the_nose_ahead()
    {
        var truck = Thing();
        truck.Follow([default, new(0, 0, 10), new(10, 0, 10)], 4, isCurved: false, lookAhead: 0.01f).OnClock(TweenClock.FixedStep);
        Play(1);
        // 20 units in 4 s make 5 per second. A fixed step covers 0.1 units, so 0.11 allows for
        // being one step behind.
        Near(new(0, 0, 5), truck.Position, 0.11f);
        Near(Vector3.UnitZ, truck.Forward);
        Play(2);
        Near(new(5, 0, 10), truck.Position, 0.11f);
        Near(Vector3.UnitX, truck.Forward);
        Play(1);
        Near(new(10, 0, 10), truck.Position);
        // At the end there is nothing ahead to look at, so the last direction has to stay.
        Near(Vector3.UnitX, truck.Forward);
    }

    [Fact]
    public void A_curved_path_passes_all_points_without_a_leap()
    {
        // The stops lie about 20, 0.7 and 7.6 units apart. Sharing the time equally among them
        // would make the bus leap.
        Vector3[] stops = [new(0, 0, 20), new(0.5f, 0, 20.5f), new(8, 1, 21)];
        var bus = Thing();
        var nearest = stops.Select(_ => float.MaxValue).ToArray();
        var last = Vector3.Zero;
        var longest = 0f;
        bus.Follow(stops, 3, forward: Vector3.UnitX).OnStep(() =>
        {
            for (var i = 0; i < stops.Length; i++)
                nearest[i] = MathF.Min(nearest[i], Vector3.Distance(stops[i], bus.Position));
            (longest, last) = (MathF.Max(longest, Vector3.Distance(last, bus.Position)), bus.Position);
        });
        Play(1);
        // forward names the axis that points along the way. Here it is x, so Right, not Forward,
        // shows the direction of travel.
        Near(Vector3.UnitZ, bus.Right, 0.1f);
        Play(2);
        // A frame covers about 0.156 units, so some frame comes within half of that, 0.078, of
        // each point on the way.
        Assert.All(nearest, distance => Assert.InRange(distance, 0, 0.1f));
        // 28 units in 180 frames.
        Assert.InRange(longest, 0.14f, 0.18f);
    }

    [Fact]
    public void Paths_that_lead_nowhere_end_as_well()
    {
        // No point, one point where the thing already stands, the same point twice, and a way
        // whose last part has no length.
        foreach (var points in (Vector3[][])[[], [new(1, 2, 3)], [new(1, 2, 3), new(1, 2, 3)], [new(4, 2, 3), new(4, 2, 3)]])
        {
            var (thing, ended) = (Thing(1, 2, 3), false);
            thing.Follow(points, 0.5f).OnComplete(() => ended = true);
            Play(0.5);
            Assert.True(ended);
            Near(points.LastOrDefault(new Vector3(1, 2, 3)), thing.Position);
            // A direction taken from a length of zero would give NaN, which falls outside the
            // range.
            Assert.InRange(thing.Rotation.Length(), 0.999f, 1.001f);
        }
    }

    [Fact]
    public void A_sequence_keeps_its_order_in_every_loop()
    {
        var (thing, calls) = (Thing(), new List<string>());
        // One round lasts 0.6 s: the move there until 0.2, the call at 0.2 with the scaling beside
        // it until 0.3, the pause until 0.4, the move back until 0.6. Insert counts from the start
        // of the round and adds no length.
        Tweens.Sequence()
            .Append(thing.MoveLocalXTo(1, 0.2f).OnComplete(() => calls.Add("there")))
            .Append(() => calls.Add($"at {thing.Position.X:0}"))
            .Join(thing.ScaleTo(2, 0.1f))
            .Interval(0.1f)
            .Append(thing.MoveLocalXTo(0, 0.2f).Eased(Ease.OutBack))
            .Insert(0.1f, () => calls.Add("early"))
            .Delayed(0.5f).Looped(2).OnComplete(() => calls.Add("end"));
        Play(0.5 + 0.25);
        Near(new(1, 0, 0), thing.Position);
        // 0.25 s into the round the scaling, which began at 0.2, is half done. "there" comes
        // before "at 1", although both belong to 0.2 s.
        Near(new(1.5f), thing.LocalScale);
        Assert.Equal(["early", "there", "at 1"], calls);
        Play(0.4);
        Assert.Equal(3, calls.Count);
        // 0.65 s is 0.05 s into the second round: a quarter of the move, and too soon for "early".
        // The delay is not repeated, and the scale is back at 1.
        Near(new(0.25f, 0, 0), thing.Position);
        Near(Vector3.One, thing.LocalScale);
        Play(0.55);
        Assert.Equal(["early", "there", "at 1", "early", "there", "at 1", "end"], calls);
        Near(default, thing.Position);
    }

    [Fact]
    public void A_swinging_sequence_goes_back_the_way_it_came()
    {
        var thing = Thing();
        Tweens.Sequence().Append(thing.MoveLocalXTo(1, 1)).Append(thing.MoveLocalXTo(5, 1)).Looped(swings: true);
        // A round lasts 2 s and turns at each end. The times reached are 1.5, 2.5, 3.5, 4.5 and
        // 5.5 s, which are 1.5, 1.5, 0.5, 0.5 and 1.5 s into the way from 0 over 1 to 5.
        foreach (var (seconds, x) in new[] { (1.5, 3f), (1, 3), (1, 0.5f), (1, 0.5f), (1, 3) })
        {
            Play(seconds);
            Near(new(x, 0, 0), thing.Position);
        }
    }

    [Fact]
    public void Killing_a_target_takes_it_out_of_its_sequences()
    {
        var (one, two, calls) = (Thing(), Thing(), new List<string>());
        Tweens.Sequence().Append(one.MoveLocalXTo(1, 1)).Join(two.MoveLocalXTo(1, 1)).OnComplete(() => calls.Add("both"));
        Tweens.Sequence().Append(one.ScaleTo(2, 1)).Append(one.ScaleTo(1, 1)).OnComplete(() => calls.Add("one"));
        Play(0.5);
        Tweens.Kill(one);
        Play(2);
        // The first sequence goes on with what is left of it and ends properly. The second had
        // parts of this target only, so it ends without its call.
        Assert.Equal(["both"], calls);
        Near(new(0.5f, 0, 0), one.Position);
        Near(new(1, 0, 0), two.Position);
        Near(new(1.5f), one.LocalScale);

        // Completing runs through all that was still to come.
        Tweens.Sequence().Append(one.ScaleTo(9, 1)).Append(() => calls.Add("middle"))
            .Append(one.ScaleTo(3, 1)).OnComplete(() => calls.Add("all"));
        // The sequence is reached through its parts. The call in the middle has no target, yet it
        // runs in its turn, and the last scaling decides the result.
        Tweens.Kill(one, complete: true);
        Near(new(3), one.LocalScale);
        Assert.Equal(["both", "middle", "all"], calls);
    }

    [Fact]
    public void Eases_start_and_end_right_and_mirror_each_other()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            // Exact at both ends for every ease, so that a tween starts and lands without a jump.
            // The two lines below look for a leap right beside the ends.
            Assert.Equal((0, 1), (ease.At(0), ease.At(1)));
            Assert.InRange(ease.At(0.999f), 0.95f, 1.05f);
            Assert.InRange(ease.At(0.001f), -0.05f, 0.05f);
        }
        Assert.Equal(0.25f, Ease.InQuad.At(0.5f), 4);
        // OutBack shoots a tenth beyond the goal by default; a larger strength goes further.
        Assert.Equal(1.1f, Enumerable.Range(0, 100).Max(i => Ease.OutBack.At(i / 100f)), 2);
        Assert.True(Enumerable.Range(0, 100).Max(i => Ease.OutBack.At(i / 100f, strength: 4)) > 1.3f);
        Assert.Equal(0.765625f, Ease.OutBounce.At(0.5f), 4);
        Assert.Equal(0.5f, Ease.InOutElastic.At(0.5f), 2);
        var curve = new Curve((0, 0), (0.5f, 2), (1, 1));
        // Outside its keys the curve holds the value of the first or the last one.
        Assert.Equal((0, 2, 1, 1), (curve.At(-1), curve.At(0.5f), curve.At(1), curve.At(3)));
        var thing = Thing();
        thing.MoveTo(new(1, 0, 0), 1).Eased(curve.At);
        Play(0.5);
        // An ease may leave the range from 0 to 1: the curve gives 2 at half time, so the thing is
        // at twice its goal.
        Near(new(2, 0, 0), thing.Position);
    }

    [Fact]
    public void Pausing_and_starting_again()
    {
        var thing = Thing();
        var tween = thing.MoveTo(new(1, 0, 0), 1);
        Play(0.5);
        tween.Pause();
        Play(0.5);
        // A paused tween still counts as active, so it can go on later.
        Assert.Equal((true, false), (tween.IsActive, tween.IsPlaying));
        Near(new(0.5f, 0, 0), thing.Position);
        tween.Restart();
        // Checked before any frame: Restart itself puts the value back, and it also ends the
        // pause.
        Near(default, thing.Position);
        Play(0.25);
        Near(new(0.25f, 0, 0), thing.Position);
    }

    [Fact]
    public void Thousands_of_them_allocate_nothing()
    {
        for (var i = 0; i < 3000; i++)
        {
            var thing = Thing();
            if (i % 3 == 0)
                Tweens.Sequence().Append(thing.ScaleTo(2, 0.1f)).Append(thing.ScaleTo(1, 0.1f)).Looped();
            else
                thing.MoveTo(Vector3.One, 100).OnClock(i % 3 == 1 ? TweenClock.Scaled : TweenClock.FixedStep);
        }
        // Lets what is set up only once, such as buffers that grow, happen before the count is
        // taken.
        Frames(30);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Frames(60);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
