using System;
using System.Linq;

namespace Quillmar.Content;

/// <summary>How a sound is made, always equally loud. What is heard often has several takes.</summary>
public sealed class Recording(float loudness, Func<int, Wave[]> record, int takes = 1, bool climbs = false)
{
    const float Deepest = 60, Most = 0.66f;

    public Recording(float loudness, Func<int, Wave> record,
        int takes = 1, bool climbs = false) : this(loudness, take => [record(take)], takes, climbs) { }

    public Sound Make(string name) => new(name, [.. Enumerable.Range(0, takes).Select(take => Record(name, take))], climbs);

    /// <summary>Blows are short and have high peaks, which nobody hears but which would push everything else down.</summary>
    static float Soften(float sample) => Most * MathF.Tanh(sample / Most);

    AudioClip Record(string name, int take)
    {
        var channels = record(take);
        // Small loudspeakers cannot move that slowly; it would only take away room.
        foreach (var channel in channels)
            channel.Above(Deepest);
        var gain = MathF.Pow(10, (loudness - Ear.Loudness(channels)) / 20);
        var samples = new short[channels[0].Samples.Length * channels.Length];
        for (var channel = 0; channel < channels.Length; channel++)
        {
            var wave = channels[channel].Loops ? channels[channel] : channels[channel].End();
            for (var i = 0; i < wave.Samples.Length; i++)
                samples[i * channels.Length + channel] =
                    (short)(Math.Clamp(wave.Loops ? wave.Samples[i] * gain : Soften(wave.Samples[i] * gain), -1, 1) * short.MaxValue);
        }
        return new(name, samples, channels.Length);
    }
}
