namespace Quillmar.Game;

/// <summary>Says how often something is due that happens at an even pace, whatever the length of the frames.</summary>
public struct Beat(float every)
{
    /// <summary>Sums of frames never hit a moment exactly.</summary>
    const float Hair = 1e-5f;

    float passed;

    /// <summary>For the time since the last question.</summary>
    public int Count(float time)
    {
        var count = 0;
        for (passed += time; passed >= every - Hair; passed -= every)
            count++;
        return count;
    }
}
