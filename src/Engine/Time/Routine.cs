using System.Collections;

namespace Quillmar.Engine;

/// <summary>Steps that go on over many frames. Waiting for it in another routine waits for its end.</summary>
public sealed class Routine
{
    internal readonly SceneComponent Host;
    readonly IEnumerator steps;
    object? waiting;
    int frame = -1;

    internal Routine(SceneComponent host, IEnumerator steps) => (Host, this.steps) = (host, steps);

    public bool IsRunning { get; private set; } = true;

    public void Stop()
    {
        if (!IsRunning)
            return;
        IsRunning = false;
        Guard.Run(steps, static steps => (steps as System.IDisposable)?.Dispose());
    }

    /// <summary>Goes on to the next point of waiting, if what it waits for is over.</summary>
    internal void Advance()
    {
        if (!IsRunning || waiting is Wait { IsOver: false } or Routine { IsRunning: true })
            return;
        // One that started in this frame has waited for nothing yet.
        if (waiting == null && frame == Clock.FrameCount)
            return;
        frame = Clock.FrameCount;
        var goesOn = false;
        Guard.Run(this, routine => goesOn = routine.steps.MoveNext());
        if (!goesOn)
        {
            Stop();
            return;
        }
        waiting = steps.Current is IEnumerator inner ? Routines.Start(Host, inner) : steps.Current;
        // A nested routine that ended within its first step costs no frame.
        if (waiting is Routine { IsRunning: false })
            Advance();
    }
}
