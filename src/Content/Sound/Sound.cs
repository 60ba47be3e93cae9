using System;

namespace Quillmar.Content;

/// <summary>
/// A sound that the game asks for by name, always made equally loud. What is heard often has several takes:
/// climbing ones go up a step when they follow each other quickly, the others just never repeat themselves.
/// </summary>
public sealed class Sound(float loudness, Func<int, Wave[]> record, int takes = 1, bool climbs = false)
{
    int last = -1;
    double lastStart = double.MinValue;

    public Sound(float loudness, Func<int, Wave> record, int takes = 1, bool climbs = false) : this(loudness, take => [record(take)], takes, climbs) { }

    public int Takes => takes;

    /// <summary>The take to play at this moment, in seconds.</summary>
    public int Next(double now)
    {
        var soon = now - lastStart < 1.5;
        lastStart = now;
        if (climbs)
            return last = soon ? Math.Min(last + 1, takes - 1) : 0;
        return last = (last + 1 + (int)(Chance.At((int)(now * 1000)) * (takes - 1))) % takes;
    }

    public AudioClip Make(string name, int take = 0)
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
