/*
 * Checks when particles appear, how long they live and where they are. Systems are made through a
 * template, played for a span of simulated time, and then asked for their current placements. The
 * flight function puts each particle's number in x and its age in y, so a position directly tells
 * which particle it is and how old. Counts follow from the spacing of births and a lifetime of 1.5
 * seconds.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Tests;

namespace Quillmar.Engine.Tests;

public class ParticleTests : GameTest
{
    /// <summary>
    /// Without a spacing, all four particles are born together as a burst.
    /// </summary>
    static readonly Flight rising = new(4, 1.5f, static (number, age) => Matrix4x4.CreateTranslation(number, age, 0));
    /// <summary>
    /// The same flight, but with one birth every quarter of a second.
    /// </summary>
    static readonly Flight stream = rising with { Every = 0.25f };

    /// <summary>
    /// Only a prewarmed system starts by itself; the others wait for Play.
    /// </summary>
    static ParticleSystem Make(Flight flight, SceneObject? parent = null, bool prewarms = false, bool behind = false, float delay = 0)
    {
        var template = Templates.Build(() =>
        {
            var thing = new SceneObject("Effect");
            thing.Add(new ParticleSystem { Flight = flight, Duration = 1, Prewarms = prewarms,
                StaysBehind = behind, StartDelay = delay, PlaysWhenEnabled = prewarms });
            return thing;
        });
        return Templates.Instantiate(template, parent?.Transform).Get<ParticleSystem>()!;
    }

    static List<Vector3> Places(ParticleSystem system)
    {
        var places = new List<Placement>();
        system.Place(places);
        // A placement holds its translation in the W parts of its three rows.
        return [.. places.Select(place => new Vector3(place.X.W, place.Y.W, place.Z.W))];
    }

    [Fact]
    public void A_burst_lives_its_time_also_over_the_next_one()
    {
        var system = Make(rising, delay: 0.5f);
        system.Transform.Position = new(0, 10, 0);
        Assert.Equal((false, 0), (system.IsPlaying, Places(system).Count));
        system.Play();
        Play(0.4);
        // During the start delay it counts as playing though there is nothing to see.
        Assert.Equal((true, 0), (system.IsPlaying, Places(system).Count));
        Play(0.6);
        Assert.Equal(4, Places(system).Count);
        Assert.All(Places(system), place => Assert.Equal(10.5f, place.Y, 3));
        system.Play();
        Play(0.75);
        // The first burst is 1.25 seconds old. The second began 0.75 seconds ago, less 0.5 of
        // delay, so it is 0.25 old, and both are there at once.
        Assert.Equal([11.25f, 10.25f], Places(system).Select(place => MathF.Round(place.Y, 3)).Distinct());
        Play(0.5);
        // The first burst has passed its 1.5 seconds; only the second is left.
        Assert.Equal(4, Places(system).Count);
        Assert.Contains(system, Renderer.All);
        Play(2);
        Assert.Equal((false, 0), (system.IsPlaying, Places(system).Count));
        Assert.DoesNotContain(system, Renderer.All);
    }

    [Fact]
    public void A_stream_goes_on_until_it_is_told_to_stop()
    {
        var system = Make(stream);
        system.Play();
        Play(0.6);
        // Births at 0, 0.25 and 0.5 seconds.
        Assert.Equal(3, Places(system).Count);
        // Playing a running stream again must neither restart nor double it.
        system.Play();
        Play(100);
        // Four a second, each living for one and a half.
        Assert.Equal(6, Places(system).Count);
        system.Emits = false;
        Play(1);
        // Only those born in the last half second before the stop are still under 1.5 seconds old,
        // and they keep the system playing.
        Assert.Equal((2, true), (Places(system).Count, system.IsPlaying));
        Play(1);
        Assert.Equal((0, false), (Places(system).Count, system.IsPlaying));
        // Switching emission back on is enough; no call to Play is needed.
        system.Emits = true;
        Play(2);
        Assert.Equal(6, Places(system).Count);
        system.Clear();
        Assert.Empty(Places(system));
        Play(0.5);
        // Clear removes the living particles but not the emission, so two more are born in half a
        // second.
        Assert.Equal(2, Places(system).Count);
        system.Stop();
        Play(1.6);
        Assert.False(system.IsPlaying);
        system.Play();
        Play(0.1);
        Assert.True(system.IsPlaying);
        system.Loops = false;
        Play(0.85);
        // Just short of the duration of 1, births at 0, 0.25, 0.5 and 0.75 have taken place;
        // without looping no further round follows.
        Assert.Equal(4, Places(system).Count);
        Play(1.6);
        Assert.False(system.IsPlaying);
    }

    [Fact]
    public void A_prewarmed_stream_is_full_from_the_first_moment()
    {
        var system = Make(stream, prewarms: true);
        Assert.Equal(6, Places(system).Count);
        system.Object.SetActive(false);
        Assert.False(system.IsPlaying);
        system.Object.SetActive(true);
        // Switching it on again fills it anew, as on the first start.
        Assert.Equal(6, Places(system).Count);
    }

    [Fact]
    public void Smoke_stays_where_it_left_the_chimney()
    {
        var (system, moving) = (Make(stream, behind: true), Make(stream));
        foreach (var one in new[] { system, moving })
        {
            one.Play();
            one.Transform.MoveTo(new(0, 0, 100), 10);
        }
        for (var i = 0; i < 120; i++)
        {
            Frames(1);
            Places(system);
        }
        // After two seconds the object is at z 20 and carries all its particles along.
        Assert.All(Places(moving), place => Assert.Equal(20, place.Z, 2));
        // A particle left behind stays at the z of its birth: one that is a second old was born 10
        // units back, at z 10.
        Assert.All(Places(system), place => Assert.Equal(20 - 10 * place.Y, place.Z, 0.2f));
        var (middle, radius) = system.Reach;
        // The reach must cover the trail behind the object too, not just its present place.
        Assert.All(Places(system), place => Assert.InRange(Vector3.Distance(place, middle), 0, radius));
    }

    [Fact]
    public void All_systems_below_an_object_play_together()
    {
        var root = new SceneObject("Root");
        var (first, second, switchedOff) = (Make(rising, root), Make(rising, root), Make(rising, root));
        switchedOff.Object.SetActive(false);
        ParticleSystem.PlayBelow(root);
        // An inactive object below the root is left out rather than started.
        Assert.Equal((true, true, false), (first.IsPlaying, second.IsPlaying, switchedOff.IsPlaying));
        ParticleSystem.ClearBelow(root);
        Assert.Empty(Places(first));
    }
}
