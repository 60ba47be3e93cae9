using System.Collections.Generic;

namespace Quillmar.Engine;

interface IAnimated
{
    /// <summary>Among all live ones; kept by <see cref="Animations"/>.</summary>
    int AnimationIndex { get; set; }
    void Advance(float seconds);
}

/// <summary>Moves everything animated on, once a frame, in the order in which it came to life.</summary>
static class Animations
{
    static readonly List<IAnimated?> live = [];

    static Animations() => Statics.OnReset(live.Clear);

    public static void Add(IAnimated animated)
    {
        animated.AnimationIndex = live.Count;
        live.Add(animated);
    }

    public static void Remove(IAnimated animated)
    {
        if (animated.AnimationIndex < live.Count && live[animated.AnimationIndex] == animated)
            live[animated.AnimationIndex] = null;
    }

    public static void Advance()
    {
        var (kept, count) = (0, live.Count);
        for (var i = 0; i < live.Count; i++)
        {
            // What comes to life meanwhile begins in the next frame.
            if (i < count && live[i] is { } animated)
                animated.Advance(Clock.FrameDelta);
            if (live[i] is not { } survivor)
                continue;
            live[i] = null;
            live[kept] = survivor;
            survivor.AnimationIndex = kept++;
        }
        live.RemoveRange(kept, live.Count - kept);
    }
}
