using System;
using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>What makes sounds heard: the window's mixer.</summary>
public interface IAudioOutput
{
    /// <summary>Once a frame, with all that plays. The others were stopped, or are over.</summary>
    void Play(IReadOnlyList<Voice> voices);
}

/// <summary>
/// All sounds that play. They last as long as they last, whether anybody hears them or not; the time scale does not
/// change them.
/// </summary>
public static class Audio
{
    /// <summary>Nearer than this, a sound moves towards the middle.</summary>
    const float Near = 8;

    /// <summary>The farther ear hears everything, too.</summary>
    const float Widest = 0.8f;

    static readonly List<Voice> voices = [], over = [];

    static Audio() => Statics.OnReset(() =>
    {
        voices.Clear();
        (MusicVolume, SoundVolume, Output) = (1, 1, null);
    });

    /// <summary>0 switches all music off; it goes on unheard.</summary>
    public static float MusicVolume { get; set; } = 1;

    /// <summary>Of everything but music.</summary>
    public static float SoundVolume { get; set; } = 1;

    /// <summary>None: silence.</summary>
    public static IAudioOutput? Output { get; set; }

    /// <summary>Its place is within earshot.</summary>
    internal static bool IsHeard(AudioSource source) => source.SpatialBlend < 1 || Hear(source).Loudness > 0;

    internal static void Start(Voice voice) => voices.Add(voice);

    internal static void Stop(Voice voice)
    {
        voice.IsStopped = true;
        voices.Remove(voice);
    }

    internal static void Advance()
    {
        foreach (var voice in voices)
            if (Advance(voice))
                over.Add(voice);
        // Listeners start and stop others.
        voices.RemoveAll(static voice => voice.IsOver);
        foreach (var voice in over)
            voice.Source.End(voice);
        over.Clear();
        foreach (var voice in voices)
            SetLoudness(voice);
        ThinOut();
        if (Output is { } output)
            Guard.Run(output, static output => output.Play(voices));
    }

    /// <summary>True if it is over.</summary>
    static bool Advance(Voice voice)
    {
        voice.Pitch = Math.Clamp(voice.Source.Pitch, 0.01f, 4);
        if (voice.IsPaused || voice.IsNew)
        {
            voice.IsNew = false;
            return false;
        }
        // Waiting for the beginning is not a matter of pitch.
        var time = (double)Clock.UnscaledDelta;
        var waiting = Math.Min(time, Math.Max(0, -voice.Position));
        voice.Position += waiting + (time - waiting) * voice.Pitch;
        var length = voice.Clip.Seconds;
        if (voice.Position < length)
            return false;
        voice.Position = voice.IsLooping && length > 0 ? voice.Position % length : length;
        return voice.IsOver = !voice.IsLooping;
    }

    static void SetLoudness(Voice voice)
    {
        var source = voice.Source;
        var volume = source.IsMuted ? 0 : Math.Max(0, source.Volume) * voice.Share * (source.IsMusic ? MusicVolume : SoundVolume);
        var pan = source.Pan;
        if (source.SpatialBlend > 0)
        {
            var (loudness, side) = Hear(source);
            volume *= 1 + (loudness - 1) * source.SpatialBlend;
            pan += (side - pan) * source.SpatialBlend;
        }
        // Equal power for one channel; two keep their own and lose on the far side only.
        var (right, left) = MathF.SinCos((Math.Clamp(pan, -1, 1) + 1) * MathF.PI / 4);
        if (voice.Clip.Channels > 1)
            (left, right) = (MathF.Min(1, left * MathF.Sqrt(2)), MathF.Min(1, right * MathF.Sqrt(2)));
        (voice.Left, voice.Right, voice.Full) = (left * volume, right * volume, volume);
    }

    /// <summary>Ten trees that fall at once are no more than twice as strong as the nearest one.</summary>
    static void ThinOut()
    {
        foreach (var voice in voices)
            if (!voice.IsMusic && !voice.IsLooping)
            {
                var (all, most) = (0f, 0f);
                foreach (var other in voices)
                    if (other.Clip.Name == voice.Clip.Name && !other.IsPaused)
                    {
                        var power = other.Full * other.Full;
                        (all, most) = (all + power, MathF.Max(most, power));
                    }
                if (all > 2 * most)
                {
                    var share = MathF.Sqrt(2 * most / all);
                    (voice.Left, voice.Right) = (voice.Left * share, voice.Right * share);
                }
            }
    }

    /// <summary>Full loudness up to the source's near distance, silence from the far one on; the side is that of the picture.</summary>
    static (float Loudness, float Side) Hear(AudioSource source)
    {
        if (AudioListener.Current is not { } listener)
            return (0, 0);
        var way = source.Transform.Position - listener.Transform.Position;
        var distance = way.Length();
        var loudness = distance <= source.MinDistance ? 1
            : MathF.Max(0, (source.MaxDistance - distance) / MathF.Max(0.001f, source.MaxDistance - source.MinDistance));
        var right = (Cameras.Main?.Transform ?? listener.Transform).Right;
        // What is heard far away is large, such as a forest: it comes from one side only when it is far.
        return (loudness, Vector3.Dot(way, right) / MathF.Max(distance, MathF.Max(Near, 2 * source.MinDistance)) * Widest);
    }
}
