namespace Quillmar.Engine;

/// <summary>Runs the moving parts of a machine, as fast as the machine works.</summary>
public sealed class PartClock
{
    /// <summary>Ten hours, then it begins anew: a longer time is too coarse for what moves fast.</summary>
    const double Longest = 36000;

    double start, shown;

    public float Speed { get; private set; } = 1;

    public float Time => (float)((shown + (Clock.Now - start) * Speed) % Longest);

    /// <summary>0 stops all parts where they are.</summary>
    public void Run(float speed)
    {
        if (speed == Speed)
            return;
        (shown, start, Speed) = (shown + (Clock.Now - start) * Speed, Clock.Now, speed);
    }
}
