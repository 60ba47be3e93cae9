using System;

namespace Quillmar.Engine;

/// <summary>One play of a clip. What is bound here holds for this play, and is silent once another clip has replaced it.</summary>
public sealed class PlayingClip
{
    Action?[] calls = [];
    Action? ended;
    int plays;
    float at;

    internal PlayingClip(AnimationLayer layer, Clip clip) => (Layer, Clip) = (layer, clip);

    public AnimationLayer Layer { get; }
    public Clip Clip { get; }

    public float Speed { get; set; } = 1;

    /// <summary>In seconds within the clip.</summary>
    public float Time
    {
        get => at * Clip.Seconds;
        set => at = value / Clip.Seconds;
    }

    /// <summary>Where its events lie, from 0 to 1: those of the clip, unless others take their place.</summary>
    public float[] Events { get; set; } = [];

    public bool IsPlaying => Layer.Current == this;

    internal float Weight { get; set; }
    internal bool IsOver => !Clip.Loops && at >= 1;

    /// <summary>Called once a loop, when the playing passes the clip's event of that number. One call for each event.</summary>
    public PlayingClip OnEvent(int number, Action? call)
    {
        if (number >= calls.Length)
            Array.Resize(ref calls, number + 1);
        calls[number] = call;
        return this;
    }

    /// <summary>Called whenever it reaches its end, once a loop.</summary>
    public PlayingClip OnEnd(Action? call)
    {
        ended = call;
        return this;
    }

    /// <summary>Holds the pose of that moment.</summary>
    public void Freeze(float time) => (Time, Speed) = (time, 0);

    internal void Begin()
    {
        plays++;
        (calls, ended, Speed, Events) = ([], null, 1, Clip.Events);
    }

    internal void Advance(float seconds)
    {
        var (from, to) = (at, at + seconds * Speed / Clip.Seconds);
        if (IsOver || to == from)
            return;
        at = Clip.Loops ? to - MathF.Floor(to) : MathF.Min(to, 1);
        if (calls.Length == 0 && ended == null)
            return;
        var play = plays;
        for (; from < to && IsHeard(play); (from, to) = (0, to - 1))
        {
            for (var i = 0; i < calls.Length && i < Events.Length && IsHeard(play); i++)
                if (Events[i] >= from && (Events[i] < to || to >= 1) && calls[i] is { } call)
                    Guard.Run(call);
            if (to >= 1 && ended != null && IsHeard(play))
                Guard.Run(ended);
            if (to < 1 || !Clip.Loops)
                return;
        }
    }

    /// <summary>A call may have replaced it, or started it anew.</summary>
    bool IsHeard(int play) => IsPlaying && play == plays;
}
