using System;

namespace Quillmar.Engine;

/// <summary>
/// A sound as the game knows it by name. What is heard often has several takes, all equally long: climbing ones go up a
/// step when they follow each other quickly, the others just never repeat themselves.
/// </summary>
public sealed class Sound(string name, AudioClip[] takes, bool climbs = false) : IShared
{
    readonly Random chance = new(name.Length);
    int last = -1;
    double lastStart = double.MinValue;

    public string Name { get; } = name;
    public AudioClip[] Takes { get; } = takes;
    public float Seconds => Takes[0].Seconds;

    /// <summary>To be asked for each time it is played. What nobody hears does not count: it takes no other one a step up.</summary>
    public AudioClip Next(bool isHeard = true)
    {
        if (!isHeard)
            return Takes[0];
        var soon = Math.Abs(Clock.UnscaledNow - lastStart) < 1.5;
        lastStart = Clock.UnscaledNow;
        if (climbs)
            last = soon ? last + 1 : last == 0 ? Math.Min(1, Takes.Length - 1) : 0;
        else
            last = (last + 1 + chance.Next(Math.Max(1, Takes.Length - 1))) % Takes.Length;
        // Up, and then to and fro between the upper ones.
        return Takes[climbs ? Climb(last) : last];
    }

    int Climb(int step)
    {
        var top = Takes.Length - 1;
        var span = Math.Min(top, Math.Max(2, top / 2));
        return step <= top || span == 0 ? Math.Min(step, top) : top - span + Math.Abs((step - top) % (2 * span) - span);
    }
}
