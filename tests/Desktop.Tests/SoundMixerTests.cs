/*
 * Plays sounds through a SoundMixer and examines the samples it returns. The constructor makes the
 * mixer the output of Audio, Start sets a source playing, and Record runs game frames while
 * pulling as many blocks as that time needs. What Record returns begins where the last call ended,
 * so a test can change a source between two calls and join the pieces into one unbroken recording.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Quillmar.Engine.Desktop;
using Quillmar.Tests;

namespace Quillmar.Desktop.Tests;

/// <summary>Listens to the mixer without a sound device.</summary>
public class SoundMixerTests : GameTest
{
    const int Rate = AudioClip.Rate;

    readonly SoundMixer mixer = new();
    readonly float[] block = new float[SoundMixer.BlockSize];
    /// <summary>
    /// Samples per ear still owed to the game time. It lives on between calls of Record and may be
    /// below zero, when the last block reached beyond the frame.
    /// </summary>
    double due;

    public SoundMixerTests() => Audio.Output = mixer;

    /// <summary>
    /// The wave must stay within -1 and 1, or its samples will not fit into a short.
    /// </summary>
    static Sound Make(float seconds, Func<int, double> wave) =>
        new("wave", [new("wave",
            [.. Enumerable.Range(0, (int)(seconds * Rate)).Select(i => (short)Math.Round(wave(i) * short.MaxValue))], 1)]);

    static Sound Tone(float seconds, float pitch, float loudness = 0.5f) =>
        Make(seconds, i => loudness * Math.Sin(i * Math.Tau * pitch / Rate));

    /// <summary>
    /// The pan is -1 by default because Record keeps the left ear alone. Everything is set before
    /// Play, so the sound starts with these values.
    /// </summary>
    static AudioSource Start(Sound sound, bool loops = false, float volume = 1, float pan = -1)
    {
        var source = new SceneObject("Source").Add<AudioSource>();
        source.Sound = sound;
        source.IsLooping = loops;
        source.Volume = volume;
        source.Pan = pan;
        source.Play();
        return source;
    }

    /// <summary>Plays on; what the left ear hears.</summary>
    List<float> Record(double seconds)
    {
        var heard = new List<float>();
        // Time is rounded to whole frames: 0.505 seconds are 30 frames, 0.105 seconds are 6.
        for (var i = 0; i < Math.Round(seconds * 60); i++)
        {
            GameLoop.Frame();
            // A block holds both ears in turn, so half its length is the time it lasts.
            for (due += Rate / 60.0; due > 0; due -= block.Length / 2)
            {
                mixer.Mix(block);
                for (var k = 0; k < block.Length; k += 2)
                    heard.Add(block[k]);
            }
        }
        return heard;
    }

    /// <summary>
    /// The largest jump between neighbouring samples; a click would show as a high value.
    /// </summary>
    static float LargestStep(List<float> heard) => heard.Zip(heard.Skip(1), (one, next) => MathF.Abs(next - one)).Max();

    [Fact]
    public void A_sound_is_heard_as_it_was_made_from_its_first_sample_to_its_last()
    {
        // A staircase from 0 to 0.6 in steps of 0.1, on which a lost, doubled or shifted sample
        // shows at once.
        var sound = Make(0.1f, i => i % 7 * 0.1);
        Start(sound);
        var heard = Record(0.2);
        // The limiter hears every block before it is played.
        var first = block.Length / 2;
        Assert.All(heard.Take(first), sample => Assert.Equal(0, sample));
        for (var i = 0; i < Rate / 10; i++)
            Assert.Equal(i % 7 * 0.1f, heard[first + i], 0.0001f);
        Assert.All(heard.Skip(first + Rate / 10), sample => Assert.Equal(0, sample));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(1.5f)]
    [InlineData(0.7f)]
    public void Loops_join_without_a_seam_at_every_pitch(float pitch)
    {
        // 20 whole waves.
        Start(Tone(0.1f, 200), loops: true).Pitch = pitch;
        // One second crosses the seam about 10, 15 or 7 times for the three pitches, and the
        // recording must follow one unbroken sine throughout.
        var heard = Record(1).Skip(block.Length / 2).ToArray();
        for (var i = 0; i < heard.Length; i++)
            Assert.Equal(0.5 * Math.Sin(i * Math.Tau * 200 * pitch / Rate), heard[i], 0.005);
    }

    [Fact]
    public void Stops_pauses_and_new_volumes_make_no_click()
    {
        var source = Start(Tone(1, 50), loops: true);
        var heard = Record(0.505);
        source.Volume = 0.2f;
        heard.AddRange(Record(0.105));
        source.Pause();
        heard.AddRange(Record(0.1));
        Assert.Equal(0, heard[^1]);
        source.Resume();
        heard.AddRange(Record(0.105));
        // The last 50 ms hold two and a half waves with a peak of 0.5 * 0.2 = 0.1, so the resumed
        // sound must pass 0.09.
        Assert.Contains(heard.TakeLast(Rate / 20), sample => sample > 0.09f);
        source.Volume = 1;
        heard.AddRange(Record(0.105));
        mixer.IsPaused = true;
        heard.AddRange(Record(0.1));
        Assert.Equal(0, heard[^1]);
        mixer.IsPaused = false;
        heard.AddRange(Record(0.1));
        source.Stop();
        heard.AddRange(Record(0.1));
        Assert.Equal(0, heard[^1]);
        // The wave itself moves by 0.0033 a sample, a fade of 5 ms by 0.0021 at most.
        Assert.InRange(LargestStep(heard), 0.003f, 0.006f);
    }

    [Fact]
    public void However_many_sounds_play_the_mix_stays_below_full_loudness_and_a_loud_one_is_always_heard()
    {
        // Each tone peaks at 0.45, so 70 of them could add up to 31.5.
        for (var i = 0; i < 70; i++)
            Start(Tone(1, 100 + i, 0.9f), loops: true, volume: 0.5f);
        var heard = Record(0.5);
        Assert.InRange(heard.Max(MathF.Abs), 0.8f, 1);
        // The pitch of the newcomer must be found in what is heard.
        Start(Tone(1, 1000, 0.9f), loops: true);
        heard = Record(1);
        Assert.InRange(heard.Max(MathF.Abs), 0.8f, 1);
        // Nothing plays at 900, so the strength there measures the background that the newcomer
        // must exceed five times.
        Assert.InRange(Strength(heard, 1000), 5 * Strength(heard, 900), 1e9);
    }

    /// <summary>
    /// Compares the recording with a sine and a cosine of the given pitch; taking both makes the
    /// result independent of where the wave begins. It grows with the length of the recording, so
    /// compare only values from the same one.
    /// </summary>
    static double Strength(List<float> heard, double pitch)
    {
        var (sin, cos) = (0.0, 0.0);
        for (var i = 0; i < heard.Count; i++)
            (sin, cos) = (sin + heard[i] * Math.Sin(i * Math.Tau * pitch / Rate), cos + heard[i] * Math.Cos(i * Math.Tau * pitch / Rate));
        return Math.Sqrt(sin * sin + cos * cos);
    }

    [Fact]
    public void Music_that_has_faded_away_is_let_go()
    {
        var clip = PlayMusic();
        Record(1.2);
        GC.Collect();
        Assert.False(clip.TryGetTarget(out _));
    }

    /// <summary>
    /// Must remain a method of its own: a local variable of the test could keep the clip alive
    /// through the collection. Only a weak reference leaves it.
    /// </summary>
    WeakReference<AudioClip> PlayMusic()
    {
        var source = Start(Tone(2, 100), loops: true);
        source.IsMusic = true;
        Assert.Contains(Record(0.5), sample => sample > 0.1f);
        var clip = source.Sound!.Takes[0];
        source.Stop();
        source.Sound = null;
        return new(clip);
    }

    [Fact]
    public void A_loop_that_fits_into_the_music_joins_its_beat()
    {
        var music = Start(Make(2, _ => 0), loops: true);
        music.IsMusic = true;
        Record(0.7);
        // One beat in half a second.
        Start(Make(0.5f, i => i < 480 ? 0.5 : 0), loops: true);
        var heard = Record(1);
        // After 0.7 seconds of music the next beat, at 1.0, is 0.3 seconds away. If no beat is
        // heard, FindIndex gives -1 and the range fails as well.
        Assert.InRange(heard.FindIndex(sample => sample > 0.4f) / (float)Rate, 0.28f, 0.33f);
    }
}
