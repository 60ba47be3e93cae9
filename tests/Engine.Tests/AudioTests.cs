/*
 * Checks the timing and mixing of sounds without a real audio device. A recording output takes the
 * device's place and keeps the voices it was last handed, with their left and right gains. Tests
 * set up sources, advance the simulated game and then look at the source's state, its Finished
 * event or those recorded voices. Settings reach the recorder only when a frame runs, so a frame
 * comes before each look at new gains.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Tests;

namespace Quillmar.Engine.Tests;

public class AudioTests : GameTest
{
    /// <summary>Hears what plays.</summary>
    sealed class Ear : IAudioOutput
    {
        public List<Voice> Voices = [];
        /// <summary>
        /// Copies the list, so a later change to the caller's list doesn't alter what was heard.
        /// </summary>
        public void Play(IReadOnlyList<Voice> voices) => Voices = [.. voices];
    }

    readonly Ear ear = new();

    /// <summary>
    /// xUnit makes a new instance for each test, so each starts with an empty recorder as the
    /// shared output.
    /// </summary>
    public AudioTests() => Audio.Output = ear;

    /// <summary>
    /// The sample count grows with the channels, so a stereo clip lasts as long as a mono one.
    /// </summary>
    static Sound Silence(float seconds, int channels = 1) =>
        new("silence", [new("silence", new short[(int)(seconds * AudioClip.Rate) * channels], channels)]);

    static AudioSource Place(Vector3 at)
    {
        var thing = new SceneObject("Source");
        thing.Transform.Position = at;
        return thing.Add<AudioSource>();
    }

    [Theory]
    [InlineData(1, 1, 0, 1)]
    [InlineData(2, 1, 0, 0.5)]
    [InlineData(1, 0, 0, 1)]
    [InlineData(1, 3, 0.5, 1.5)]
    public void It_ends_in_its_time_whatever_the_time_scale_and_with_nobody_listening(float pitch, float timeScale, float delay, double end)
    {
        // With no output to report progress, the end has to come from the game's own timekeeping.
        Audio.Output = null;
        Clock.Scale = timeScale;
        var (source, isFinished) = (Place(default), false);
        (source.Sound, source.Pitch, source.IsMuted) = (Silence(1), pitch, true);
        source.Finished += () => isFinished = true;
        source.Play(delay);
        // Looks 0.1 seconds before and after the expected end: one second of sound divided by
        // pitch, plus the delay. A time scale of 0 or 3 changes neither part.
        Play(end - 0.1);
        Assert.True(source.IsPlaying);
        Assert.False(isFinished);
        Play(0.2);
        Assert.True(isFinished);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void A_pause_holds_everything_and_a_listener_may_start_the_next_sound()
    {
        var (source, ends) = (Place(default), 0);
        source.Sound = Silence(1);
        source.Finished += () =>
        {
            // Restarts only after the first end; otherwise the sound would go on forever.
            if (++ends == 1)
                source.Play();
        };
        source.Play();
        source.PlayOnce(Silence(0.7f));
        Play(0.5);
        source.Pause();
        Play(5);
        // Five seconds of pause must not move the position from 0.5.
        Assert.Equal(0.5f, source.Time, 0.03f);
        Assert.All(ear.Voices, voice => Assert.True(voice.IsPaused));
        source.Resume();
        Play(0.4);
        // 0.9 seconds have been played, so the 0.7 second one-off is over and only the main sound
        // is left.
        Assert.Single(ear.Voices);
        Play(0.2);
        Assert.Equal(1, ends);
        Assert.True(source.IsPlaying);
        // Switching the object off silences it without counting as an end, so Finished isn't
        // raised again.
        source.Object.SetActive(false);
        Play(2);
        Assert.Equal(1, ends);
        Assert.Empty(ear.Voices);
    }

    /// <summary>The ears stand at the origin, right is +x.</summary>
    [Theory]
    [InlineData(0, 0, 0.707, 0.707)]
    [InlineData(0, 3, 0.707, 0.707)]
    [InlineData(0, 9, 0.354, 0.354)]
    [InlineData(0, 15, 0, 0)]
    [InlineData(0, 40, 0, 0)]
    [InlineData(9, 0, 0.078, 0.494)]
    [InlineData(-9, 0, 0.494, 0.078)]
    public void Distance_and_side_are_heard(float x, float z, float left, float right)
    {
        new SceneObject("Ears").Add<AudioListener>();
        var source = Place(new(x, 0, z));
        source.Sound = Silence(1);
        source.IsLooping = true;
        source.SpatialBlend = 1;
        source.MinDistance = 3;
        source.MaxDistance = 15;
        source.Play();
        Frames(1);
        // A centred sound gives 0.707 to each ear, which keeps the total power at 1. Volume is
        // full up to 3 and falls evenly to 0 at 15, so 9 gives half: 0.354 each. Off to one side
        // the power stays the same, 0.078² + 0.494² = 0.5², and the far ear still gets a little.
        Assert.Equal(left, ear.Voices[0].Left, 0.001f);
        Assert.Equal(right, ear.Voices[0].Right, 0.001f);
    }

    [Fact]
    public void Notes_climb_with_each_coin_that_is_heard_and_no_two_alike_follow_each_other()
    {
        new SceneObject("Ears").Add<AudioListener>();
        var coin = new Sound("coin", [.. Enumerable.Range(0, 4).Select(note => new AudioClip($"{note}", new short[480], 1))], climbs: true);
        var (near, far, heard) = (Place(default), Place(new(50, 0, 0)), "");
        foreach (var source in (AudioSource[])[near, far])
            (source.Sound, source.SpatialBlend) = (coin, 1);
        foreach (var pause in (double[])[0.2, 0.2, 0.2, 0.2, 0.2, 2, 2, 2])
        {
            // The distant source plays first; if its unheard coins counted, the near one would
            // skip notes.
            far.Play();
            near.Play();
            Frames(1);
            heard += ear.Voices.Single(voice => voice.Left > 0).Clip.Name;
            Play(pause);
        }
        // Quick coins climb to the last note and turn back: 0 1 2 3 2 1. After a two second pause
        // the run starts over at 0, and after the next one at 1, because 0 would repeat the note
        // before.
        Assert.Equal("01232101", heard);
    }

    [Fact]
    public void Music_and_sounds_have_volumes_of_their_own()
    {
        var (music, click) = (Place(default), Place(default));
        (music.Sound, music.IsMusic, music.Volume) = (Silence(9, channels: 2), true, 0.5f);
        click.Sound = Silence(9);
        music.Play();
        click.Play();
        Audio.SoundVolume = 0;
        Frames(1);
        // A centred stereo clip keeps its full 0.5 on each side, without the 0.707 of a mono one.
        // Voices come in the order they were started, music first.
        Assert.Equal([0.5f, 0.5f, 0, 0], ear.Voices.SelectMany(voice => (float[])[voice.Left, voice.Right]),
            (one, other) => MathF.Abs(one - other) < 0.001f);
        (Audio.SoundVolume, Audio.MusicVolume, click.Pan) = (1, 0, 1);
        Frames(1);
        Assert.Equal(0, ear.Voices[0].Left);
        Assert.Equal(0, ear.Voices[1].Left, 0.001f);
        Assert.Equal(1, ear.Voices[1].Right, 0.001f);
    }
}
