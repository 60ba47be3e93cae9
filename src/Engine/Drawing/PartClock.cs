namespace Quillmar.Engine;

/// <summary>Runs the moving parts of a machine, as fast as the machine works.</summary>
public sealed class PartClock
{
    double start;
    float shown;

    public float Speed { get; private set; } = 1;

    public float Time => shown + (float)((Clock.Now - start) * Speed);

    /// <summary>0 stops all parts where they are.</summary>
    public void Run(float speed)
    {
        if (speed == Speed)
            return;
        (shown, start, Speed) = (Time, Clock.Now, speed);
    }
}
