using System;

namespace Quillmar.Engine;

/// <summary>What a routine can wait for, besides null (one frame) and another routine.</summary>
public abstract class Wait
{
    internal abstract bool IsOver { get; }

    public static Wait Seconds(float seconds) => new Until(() => Clock.Now, seconds);
    public static Wait RealSeconds(float seconds) => new Until(() => Clock.UnscaledNow, seconds);
    public static Wait For(Func<bool> condition) => new Condition(condition);

    /// <summary>The pictures of this frame are drawn; the routine goes on before the next frame begins.</summary>
    public static readonly Wait EndOfFrame = new Condition(() => true);

    sealed class Until(Func<double> clock, float seconds) : Wait
    {
        readonly double end = clock() + seconds;
        internal override bool IsOver => clock() >= end - 1e-6;
    }

    sealed class Condition(Func<bool> condition) : Wait
    {
        internal override bool IsOver => condition();
    }
}
