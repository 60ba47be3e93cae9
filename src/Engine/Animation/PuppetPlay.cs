/*
 * Carries one movement from 0 to 1 for its puppet. Advance shifts the position and lets Moments
 * report what was passed, which returns through the listener methods to the bound calls. The
 * puppet reads bones and pictures at that position when it places them.
 */
using System;
using System.Linq;

namespace Quillmar.Engine;

/// <summary>One play of a puppet's movement. It is silent once another one has replaced it.</summary>
public sealed class PuppetPlay : IListener
{
    readonly Puppet puppet;
    readonly PuppetMove move;
    readonly bool loops;
    /// <summary>
    /// In the order of the movement's events, so the index given to Pass also finds the name.
    /// </summary>
    readonly float[] moments;
    Action? completed;
    Action<string>? passed;
    float at;

    internal PuppetPlay(Puppet puppet, PuppetMove move, bool loops) =>
        (this.puppet, this.move, this.loops, moments) = (puppet, move, loops, [.. move.Events.Select(one => one.At)]);

    /// <summary>Called at the end of each loop, or once at its end.</summary>
    public PuppetPlay OnComplete(Action? call)
    {
        completed += call;
        return this;
    }

    /// <summary>Called whenever it passes an event of that name.</summary>
    public PuppetPlay OnEvent(string name, Action call)
    {
        passed += one =>
        {
            if (one == name)
                call();
        };
        return this;
    }

    internal void Advance(float seconds)
    {
        if (!loops && at >= 1)
            return;
        var (from, to) = (at, at + seconds / move.Bones.Seconds);
        // Set before telling, so calls see the new position. A loop at 0.9 going on by 0.2 stands
        // at 0.1, while Tell gets 0.9 to 1.1.
        at = Moments.Wrap(to, loops);
        Moments.Tell(this, moments, from, to, loops);
    }

    internal PartKey KeyOf(string bone) =>
        Array.Find(move.Bones.Tracks, track => track.Part == bone) is { } track ? move.Bones.KeyOf(track, at, loops) : default;

    /// <summary>
    /// Before the first key, Around would already return that key, hence the check. A key without a
    /// picture empties the slot.
    /// </summary>
    internal string? PictureOf(PuppetSlot slot) => Array.Find(move.Pictures, one => one.Slot == slot.Name) is { } pictures
        && at >= pictures.Keys[0].At
        ? Moments.Around(pictures.Keys, static key => key.At, at, loops).From.Picture : slot.Picture;

    int IListener.Play => puppet.Current == this ? 0 : -1;

    void IListener.Pass(int moment)
    {
        if (passed != null)
            Guard.Run((passed, move.Events[moment].Name), static call => call.passed(call.Name));
    }

    void IListener.End()
    {
        if (completed != null)
            Guard.Run(completed);
    }
}
