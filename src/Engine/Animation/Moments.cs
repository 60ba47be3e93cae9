using System;

namespace Quillmar.Engine;

/// <summary>What hears of the moments that its playing passes.</summary>
interface IListener
{
    /// <summary>Another number, or -1, once it plays something else or nothing any more.</summary>
    int Play { get; }
    void Pass(int moment);
    void End();
}

/// <summary>Finds its way among the moments of a movement, which lie from 0 to 1.</summary>
static class Moments
{
    /// <summary>
    /// The last key passed, the one ahead and how much of the way between them is done. From the last key a loop leads back
    /// to the first; everything else stays there.
    /// </summary>
    public static (T From, T To, float Share) Around<T>(T[] keys, Func<T, float> moment, float at, bool loops)
    {
        var last = keys.Length - 1;
        while (last > 0 && moment(keys[last]) > at)
            last--;
        var from = keys[last];
        var start = moment(from);
        if (last == keys.Length - 1 && !loops || at <= start)
            return (from, from, 0);
        var (to, end) = last + 1 < keys.Length ? (keys[last + 1], moment(keys[last + 1])) : (keys[0], 1);
        return (from, to, (at - start) / (end - start));
    }

    /// <summary>Where it is after going on from there; it stays at 1 or starts over.</summary>
    public static float Wrap(float at, bool loops) => loops ? at - MathF.Floor(at) : Math.Clamp(at, 0, 1);

    /// <summary>
    /// Tells of all moments on the way, each once a loop, and of the end of each loop. What is told may start something
    /// else; the rest is silent then.
    /// </summary>
    public static void Tell(IListener listener, float[] moments, float from, float to, bool loops)
    {
        var play = listener.Play;
        for (; from < to && IsHeard(); (from, to) = (0, to - 1))
        {
            for (var i = 0; i < moments.Length && IsHeard(); i++)
                if (moments[i] >= from && (moments[i] < to || to >= 1))
                    listener.Pass(i);
            if (to >= 1 && IsHeard())
                listener.End();
            if (!loops)
                return;
        }

        bool IsHeard() => play >= 0 && listener.Play == play;
    }
}
