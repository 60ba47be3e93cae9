using System;
using System.Linq;
using System.Reflection;

namespace Quillmar.Content;

/// <summary>
/// On a function that makes the sound of that name, always equally loud. What is heard often has several takes: the function
/// is told which one it makes.
/// </summary>
public sealed class Recording(string name, float loudness, int takes = 1, bool climbs = false) : AssetAttribute(name)
{
    const float Deepest = 60, Most = 0.66f;

    public override Type TypeOf(MethodInfo function) => typeof(Sound);

    public override object Make(MethodInfo function) =>
        new Sound(Name, [.. Enumerable.Range(0, takes).Select(take => Record(function, take))], climbs);

    /// <summary>Blows are short and have high peaks, which nobody hears but which would push everything else down.</summary>
    static float Soften(float sample) => Most * MathF.Tanh(sample / Most);

    AudioClip Record(MethodInfo function, int take)
    {
        var made = Call(function, function.GetParameters().Length == 0 ? [] : [take]);
        var channels = made as Wave[] ?? [(Wave)made];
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
        return new(Name, samples, channels.Length);
    }
}
