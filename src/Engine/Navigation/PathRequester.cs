using System;
using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>
/// Asks for ways on behalf of its object, one at a time. If many ask at once, some wait for a later frame, so that no
/// frame gets long.
/// </summary>
public sealed class PathRequester : SceneComponent
{
    /// <summary>Lines of sight that the searches of a frame may draw; the last search may go beyond.</summary>
    const int EffortOfFrame = 1500;

    static readonly Queue<PathRequester> waiting = [];
    static long limit;

    static PathRequester() => Statics.OnReset(Reset);

    Vector3 from, to;
    Action<Route>? answer;

    /// <summary>A request waits for its answer.</summary>
    public bool IsRunning => answer != null;

    protected internal override void OnDisabled() => Cancel();

    /// <summary>Answers inside the call or in a later frame, always with a way. A new request replaces a waiting one.</summary>
    public void Request(Vector3 from, Vector3 to, Action<Route> answer)
    {
        (this.from, this.to, this.answer) = (from, to, answer);
        if (waiting.Count == 0 && WalkMap.Effort < limit)
            Answer();
        else
            waiting.Enqueue(this);
    }

    /// <summary>The waiting request is never answered.</summary>
    public void Cancel() => answer = null;

    void Answer()
    {
        var told = answer;
        answer = null;
        told?.Invoke(PathGrid.Way(from, to));
    }

    internal static void AnswerWaiting()
    {
        limit = WalkMap.Effort + EffortOfFrame;
        while (WalkMap.Effort < limit && waiting.TryDequeue(out var next))
            Guard.Run(next, static next => next.Answer());
    }

    static void Reset()
    {
        waiting.Clear();
        limit = WalkMap.Effort + EffortOfFrame;
    }
}
