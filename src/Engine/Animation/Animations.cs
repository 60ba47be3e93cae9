using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>Moves everything animated on, once a frame, in the order in which it came to life.</summary>
static class Animations
{
    static readonly List<AnimatedComponent?> live = [];

    static Animations() => Statics.OnReset(live.Clear);

    public static void Add(AnimatedComponent component)
    {
        component.place = live.Count;
        live.Add(component);
    }

    public static void Remove(AnimatedComponent component)
    {
        if (component.place < live.Count && live[component.place] == component)
            live[component.place] = null;
    }

    public static void Advance()
    {
        var (kept, count) = (0, live.Count);
        for (var i = 0; i < live.Count; i++)
        {
            // What comes to life meanwhile begins in the next frame.
            if (i < count && live[i] is { } component)
                component.Advance(Clock.FrameDelta);
            if (live[i] is not { } survivor)
                continue;
            live[i] = null;
            live[kept] = survivor;
            survivor.place = kept++;
        }
        live.RemoveRange(kept, live.Count - kept);
    }
}

/// <summary>Goes on in game time while it is live: after routines and tweens, before the late hooks.</summary>
public abstract class AnimatedComponent : SceneComponent
{
    internal int place;

    protected internal override void OnEnabled() => Animations.Add(this);
    protected internal override void OnDisabled() => Animations.Remove(this);

    internal abstract void Advance(float seconds);
}
