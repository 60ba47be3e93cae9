using System;
using System.Linq;

namespace Quillmar.Content;

/// <summary>How a sound is made, always equally loud. What is heard often has several takes.</summary>
public sealed class Recording(float loudness, Func<int, Wave[]> record, int takes = 1, bool climbs = false)
{
    public Recording(float loudness, Func<int, Wave> record, int takes = 1, bool climbs = false) : this(loudness, take => [record(take)], takes, climbs) { }

    public Sound Make(string name) => new(name, [.. Enumerable.Range(0, takes).Select(take => Record(name, take))], climbs);

    AudioClip Record(string name, int take)
    {
        var channels = record(take);
        var gain = MathF.Pow(10, (loudness - Ear.Loudness(channels)) / 20);
        var samples = new short[channels[0].Samples.Length * channels.Length];
        for (var channel = 0; channel < channels.Length; channel++)
        {
            var wave = channels[channel].Loops ? channels[channel] : channels[channel].End();
            for (var i = 0; i < wave.Samples.Length; i++)
                samples[i * channels.Length + channel] = (short)(Math.Clamp(wave.Samples[i] * gain, -1, 1) * short.MaxValue);
        }
        return new(name, samples, channels.Length);
    }
}
