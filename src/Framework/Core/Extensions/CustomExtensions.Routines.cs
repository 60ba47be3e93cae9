using System;
using System.Collections;
using Quillmar.Engine;

namespace Tolvane;

public static partial class CustomExtensions
{
    /// <summary>
    /// After so many seconds of real time, whatever the game's time does, but not in this frame. Not at all if the
    /// component is gone or switched off by then.
    /// </summary>
    public static Routine CallWithDelay(this SceneComponent component, Action call, float delay)
    {
        return component.StartRoutine(Steps());

        IEnumerator Steps()
        {
            yield return delay > 0 ? Wait.RealSeconds(delay) : null;
            call();
        }
    }
}
