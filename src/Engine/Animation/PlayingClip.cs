using System;

namespace Quillmar.Engine;

/// <summary>One play of a clip. What is bound here holds for this play, and is silent once another clip has replaced it.</summary>
public sealed class PlayingClip : IListener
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

    /// <summary>Called once a loop, when the playing passes the event of that number. One call for each event.</summary>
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
        if (IsOver)
            return;
        var (from, to) = (at, at + seconds * Speed / Clip.Seconds);
        at = Moments.Wrap(to, Clip.Loops);
        if (calls.Length > 0 || ended != null)
            Moments.Tell(this, Events, from, to, Clip.Loops);
    }

    int IListener.Play => IsPlaying ? plays : -1;

    void IListener.Pass(int moment)
    {
        if (moment < calls.Length && calls[moment] is { } call)
            Guard.Run(call);
    }

    void IListener.End()
    {
        if (ended != null)
            Guard.Run(ended);
    }
}
