namespace Quillmar.Game;

/// <summary>
/// Measures the time between things that happen again and again. It loses nothing to the length of frames; but if something
/// is kept from happening, the next interval begins when it happens.
/// </summary>
struct Interval
{
    /// <summary>Sums of frames never hit a moment exactly.</summary>
    const float Hair = 1e-3f;

    float passed, frame;

    public void Pass(float seconds) => (passed, frame) = (passed + seconds, seconds);

    /// <summary>It is over as soon as time passes.</summary>
    public void End(float length) => passed = length;

    /// <summary>Whether so much time has passed. If so, the next interval has begun.</summary>
    public bool IsOver(float length)
    {
        if (passed < length - Hair)
            return false;
        var late = passed - length;
        passed = late < frame ? late : 0;
        return true;
    }
}
