/*
 * Checks skeletal clip playback and the hooks around it by advancing a simulated game and reading
 * the outcome. A test builds a figure, starts clips on its mixer or a layer of it, lets time pass
 * with the inherited Frames and Play helpers, then measures bone angles, object positions or the
 * log its callbacks wrote. Starting a clip changes no pose by itself; a frame must run before the
 * bones can be read. Angles, fade lengths and event times are chosen so that each expected value
 * can be worked out by hand.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using Quillmar.Tests;

namespace Quillmar.Engine.Tests;

public class AnimationTests : GameTest
{
    /// <summary>Swings one arm up by so many degrees, and back.</summary>
    static Clip Wave(float degrees, float seconds = 1, params float[] events) =>
        new(seconds, [(0, new()), (0.5f, new Pose().Set(Bone.RightArm, degrees).Set(Bone.RightLeg, degrees))], events);

    /// <summary>Holds one pose.</summary>
    static Clip Still(float degrees) => new(1, [(0, new Pose().Set(Bone.RightArm, degrees).Set(Bone.RightLeg, degrees))]);

    /// <summary>
    /// The renderer is added before the mixer, whose Figure the tests read bones from.
    /// </summary>
    static AnimationMixer Figure(Vector3 place = default)
    {
        var figure = new SceneObject("Figure") { Transform = { LocalPosition = place } };
        figure.Add<FigureRenderer>();
        return figure.Add<AnimationMixer>();
    }

    /// <summary>
    /// Turns the bone's downward direction into an angle: 0 hangs straight down, 90 points along +z
    /// and 180 straight up. Bones must exist, so a clip has to be playing and a frame must have
    /// run.
    /// </summary>
    static float Degrees(AnimationMixer mixer, Bone bone)
    {
        var way = Vector3.TransformNormal(-Vector3.UnitY, mixer.Figure!.Bones![(int)bone]);
        return MathF.Atan2(way.Z, -way.Y) * 180 / MathF.PI;
    }

    /// <summary>Writes down when its hooks and its routine run.</summary>
    class Diary(List<string> lines) : SceneComponent
    {
        protected internal override void OnStarted() => StartRoutine(Steps());
        protected internal override void OnFixedStep() => lines.Add("step");
        protected internal override void OnFrame() => lines.Add("frame");
        protected internal override void OnLateFrame() => lines.Add("late");

        IEnumerator Steps()
        {
            while (true)
            {
                // Yielding before the first entry means that starting the routine logs nothing;
                // "routine" appears only once it is resumed.
                yield return null;
                lines.Add("routine");
            }
        }
    }

    [Fact]
    public void A_frame_moves_things_in_a_fixed_order()
    {
        var lines = new List<string>();
        new SceneObject("Diary").Add(new Diary(lines));
        Tweens.Value(0, 1, 100, _ => lines.Add("tween"));
        Tweens.Value(0, 1, 100, _ => lines.Add("fixed tween")).OnClock(TweenClock.FixedStep);
        // The event sits at half of a 0.02 second clip, so event times are fractions of the clip's
        // length, not seconds.
        Figure().Play(Wave(30, 0.02f, 0.5f)).OnEvent(0, () => lines.Add("clip"));
        // This frame gets the start-up work out of the way, and its entries are thrown away before
        // the measured one.
        Frames(1, 0.02);
        lines.Clear();
        // 0.04 seconds hold two fixed steps of 0.02, each followed by its own tweens, and two
        // loops of the clip, hence two "clip" entries between the ordinary tween and the late
        // hook.
        Frames(1, 0.04);
        Assert.Equal(["step", "fixed tween", "step", "fixed tween", "frame", "routine", "tween", "clip", "clip", "late"], lines);
    }

    [Fact]
    public void Clips_fade_into_each_other()
    {
        var mixer = Figure();
        Assert.Null(mixer.Figure!.Bones);
        mixer.Play(Still(0), 0.2f);
        Frames(1);
        mixer.Play(Still(80), 0.2f);
        // No frame has run since Play, so the arm still shows the old pose.
        Assert.Equal(0, Degrees(mixer, Bone.RightArm), 1);
        Play(0.1);
        // Half of the 0.2 second fade is over: halfway from 0 to 80 is 40.
        Assert.Equal(40, Degrees(mixer, Bone.RightArm), 1);
        // The fade to 80 is only half done here, so a third clip comes in on top of an unfinished
        // blend and must still win completely.
        mixer.Play(Still(20), 0.2f);
        Play(0.2);
        Assert.Equal(20, Degrees(mixer, Bone.RightArm), 1);
        mixer.Stop();
        Frames(1);
        Assert.Null(mixer.Figure.Bones);
    }

    [Fact]
    public void The_upper_layer_covers_its_bones_and_fades_out()
    {
        var mixer = Figure();
        mixer.Play(Still(10));
        mixer.Layers[1].Play(Still(90), 0.1f);
        Play(0.05);
        // Halfway through the fade the arm is midway between the base layer's 10 and the upper
        // layer's 90.
        Assert.Equal(50, Degrees(mixer, Bone.RightArm), 1);
        Play(0.05);
        // At full weight the arm follows layer 1, while the leg keeps the base layer's 10 although
        // the upper clip sets it to 90 as well.
        Assert.Equal((90, 10), (MathF.Round(Degrees(mixer, Bone.RightArm)), MathF.Round(Degrees(mixer, Bone.RightLeg))));
        mixer.Layers[1].FadeTo(0, 0.3f);
        Play(0.3);
        Assert.Equal(10, Degrees(mixer, Bone.RightArm), 1);
        Assert.Equal(0, mixer.Layers[1].Weight);
    }

    [Fact]
    public void A_clip_goes_on_or_starts_anew()
    {
        var (mixer, walk) = (Figure(), Wave(30));
        var walking = mixer.Play(walk);
        walking.Speed = 0.5f;
        Play(0.5);
        // Half speed turns 0.5 seconds of game time into 0.25 of clip time.
        Assert.Equal(0.25f, walking.Time, 3);
        mixer.Play(Still(0), 0.2f);
        Play(0.1);
        // The walk kept advancing at half speed while it faded out, 0.25 + 0.1 * 0.5 = 0.3, and
        // playing it again picks up that state instead of starting over.
        Assert.Equal(0.3f, mixer.Play(walk, 0.2f).Time, 3);
        var anew = mixer.Play(walk, 0.2f, FadeMode.FromStart);
        Assert.Equal((0, 1), (anew.Time, anew.Speed));
        // The middle of the clip is its 30 degree key, so a frozen state must still show 30 after
        // a second, with the fade long over.
        anew.Freeze(0.5f);
        Play(1);
        Assert.Equal(30, Degrees(mixer, Bone.RightArm), 1);
    }

    [Fact]
    public void Events_fire_once_a_loop_until_the_clip_is_replaced()
    {
        // Event numbers follow the argument order, not time: event 0 is at 0.45 seconds and event
        // 1 at 0.09, which is why "lift" is heard before "hit".
        var (mixer, chop, heard) = (Figure(), Wave(30, 0.9f, 0.5f, 0.1f), new List<string>());
        var first = mixer.Layers[1].Play(chop, 0.1f, FadeMode.FromStart).OnEvent(0, () => heard.Add("wrong")).OnEnd(() => heard.Add("end"));
        // A second handler for the same event replaces the first, so "wrong" must never be heard.
        first.OnEvent(0, () => heard.Add("hit")).OnEvent(1, () => heard.Add("lift"));
        // The extra 0.05 seconds carry it safely past the third end but stay short of the next
        // "lift" at 0.09.
        Play(0.9 * 3 + 0.05);
        Assert.Equal(["lift", "hit", "end", "lift", "hit", "end", "lift", "hit", "end"], heard);
        heard.Clear();
        // Many loops in one frame.
        first.Speed = 90;
        // 0.1 seconds at speed 90 are 9 seconds of clip, or ten loops of 0.9, and none of their
        // hits may be skipped.
        Frames(1, 0.1);
        Assert.Equal(10, heard.FindAll(one => one == "hit").Count);
        heard.Clear();
        first.Speed = 1;
        // The same clip from the start gets a state of its own; the old one goes silent at once,
        // even while it is fading out.
        var second = mixer.Layers[1].Play(chop, 0.1f, FadeMode.FromStart).OnEvent(0, () => heard.Add("second"));
        Play(0.9);
        Assert.Equal(["second"], heard);
        Assert.Equal((false, true), (first.IsPlaying, second.IsPlaying));
        // Fading out is over, too.
        Play(0.4);
        // The next hit is due 0.05 seconds into this fade, while the layer still has weight, yet
        // it must not fire.
        mixer.Layers[1].FadeTo(0, 0.3f);
        Play(1);
        Assert.Equal(["second"], heard);
    }

    [Fact]
    public void An_event_may_replace_its_own_clip()
    {
        // The events lie at 0.1 and 0.105 seconds, less than a frame apart, so both can fall due
        // in one update; the first handler's Play must silence the second event and the end.
        var (mixer, chop, heard) = (Figure(), Wave(30, 0.5f, 0.2f, 0.21f), new List<string>());
        mixer.Play(chop).OnEvent(0, () =>
        {
            heard.Add("hit");
            mixer.Play(Still(0), 0.2f);
        }).OnEvent(1, () => heard.Add("late")).OnEnd(() => heard.Add("late end"));
        Play(2);
        Assert.Equal(["hit"], heard);
    }

    [Fact]
    public void A_clip_without_loop_ends_once_and_keeps_its_last_pose()
    {
        var (mixer, ends) = (Figure(), 0);
        var bow = Wave(60, 0.5f) with { Loops = false };
        mixer.Play(bow).OnEnd(() => ends++);
        Play(2);
        Assert.Equal(1, ends);
        // The last key is at half time, and its pose is held from there on rather than swinging
        // back to the first.
        Assert.Equal(60, Degrees(mixer, Bone.RightArm), 1);
        // Playing it again starts it again.
        Assert.Equal(0, mixer.Play(bow, 0.2f).Time);
    }

    [Fact]
    public void Things_follow_their_bone()
    {
        var mixer = Figure(new(5, 0, 0));
        var hand = new SceneObject("R Hand", new BoneTransform(Bone.RightHand), mixer.Object);
        var tool = new SceneObject("Tool", null, hand);
        // Before any clip plays there are no bones, yet the hand already has its rest height.
        Assert.Equal(0.54f, tool.Transform.Position.Y, 3);
        mixer.Play(Still(180));
        Frames(1);
        // The arm is raised: the hand is as far above the shoulder as it was below.
        Assert.Equal(0.96f + 0.42f, tool.Transform.Position.Y, 3);
        Assert.Equal(-1, tool.Transform.Up.Y, 3);
        mixer.Play(Still(0));
        Frames(1);
        Assert.Equal(new Vector3(5.41f, 0.54f, 0.02f), tool.Transform.Position);
        // The clone's hand must follow the clone's own mixer: it rises to 1.38 while the first
        // figure's tool stays at 0.54.
        var clone = Templates.Instantiate(mixer.Object);
        clone.Get<AnimationMixer>()!.Play(Still(180));
        Frames(1);
        Assert.Equal(1.38f, clone.Transform.Find("R Hand/Tool")!.Position.Y, 3);
        Assert.Equal(0.54f, tool.Transform.Position.Y, 3);
    }

    [Fact]
    public void Hands_hold_on_to_a_target()
    {
        var mixer = Figure(new(3, 0, 0));
        var grip = new SceneObject("Grip") { Transform = { LocalPosition = new(3.2f, 0.85f, 0.3f) } }.Transform;
        var arm = (ArmChain)mixer.Object.Add(new ArmChain { Arm = Bone.RightArm });
        var hand = new SceneObject("Hand", new BoneTransform(Bone.RightHand), mixer.Object).Transform;
        var elbow = new SceneObject("Elbow", new BoneTransform(Bone.RightElbow), mixer.Object).Transform;
        mixer.Play(Still(30));
        Frames(1);
        var free = hand.Position;
        // All three places are within the arm's reach of about 0.44 from the shoulder, at
        // differing distances, so the elbow has to bend by different amounts.
        foreach (var place in (Vector3[])[grip.Position, new(3.3f, 1.1f, 0.15f), new(2.97f, 0.85f, 0.2f)])
        {
            (grip.Position, arm.Target) = (place, grip);
            Frames(1);
            Assert.True(Vector3.Distance(place, hand.Position) < 0.002f, $"{hand.Position} instead of {place}");
            // The elbow must keep its distance from the shoulder at (3.27, 0.96, 0): reaching
            // bends the arm but never stretches it.
            Assert.Equal(Vector3.Distance(Skeleton.Joints[(int)Bone.RightArm], Skeleton.Joints[(int)Bone.RightElbow]),
                Vector3.Distance(new(3.27f, 0.96f, 0), elbow.Position), 3);
        }
        // Far out of reach, the arm can only point at the target, and the hand ends about one
        // arm's length along z.
        grip.Position = new(3, 1, 9);
        Frames(1);
        Assert.InRange(hand.Position.Z, 0.4f, 0.5f);
        arm.Target = null;
        Frames(1);
        Assert.True(Vector3.Distance(free, hand.Position) < 0.001f);
    }

    /// <summary>Some players never end the game.</summary>
    [Fact]
    public void Machines_run_as_evenly_after_days_as_in_the_first_minute()
    {
        var clock = new PartClock();
        // At this rate three frames of 1/60 second add up to about 500,000 seconds, nearly six
        // days. Floats of that size are 0.03125 apart, more than a whole frame, so a plain float
        // sum could not pass the check below.
        clock.Run(1e7f);
        Frames(3);
        clock.Run(1);
        for (var i = 0; i < 100; i++)
        {
            var before = clock.Time;
            Frames(1);
            Assert.Equal(1 / 60f, clock.Time - before, 0.003f);
        }
    }

    [Fact]
    public void Three_hundred_walkers_make_no_garbage()
    {
        var (walk, chop, hits) = (Wave(30, 0.8f), Wave(30, 0.9f, 0.5f), 0);
        for (var i = 0; i < 300; i++)
        {
            var mixer = Figure();
            // Differing speeds keep the walkers out of step with each other.
            mixer.Play(walk, 0.2f).Speed = 0.5f + i / 300f;
            mixer.Layers[1].Play(chop, 0.1f).OnEvent(0, () => hits++);
        }
        // Lets the fades finish and one-time allocations happen before the count begins.
        Frames(100);
        hits = 0;
        var before = GC.GetAllocatedBytesForCurrentThread();
        Frames(540);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        // 540 frames are 9 seconds, or ten loops of 0.9, for each of 300 figures.
        Assert.Equal(3000, hits);
    }
}
