using System;

namespace Quillmar.Engine.Desktop;

/// <summary>
/// Keeps the mix below full loudness, however many sounds come together. It hears each block before it is played, and
/// has turned down when a loud one begins; afterwards loudness comes back slowly. Quiet blocks pass unchanged.
/// </summary>
sealed class SoundLimiter(int size)
{
    const float Most = 0.89f;

    /// <summary>For each block: twice as loud after a third of a second.</summary>
    readonly float release = MathF.Pow(2, 3 * size / 2f / AudioClip.Rate);

    readonly float[] before = new float[size];
    float factor = 1, factorBefore = 1;

    /// <summary>Takes in a block and gives back the one before it.</summary>
    public void Run(Span<float> block)
    {
        var peak = 0f;
        foreach (var sample in block)
            peak = MathF.Max(peak, MathF.Abs(sample));
        var allowed = peak > Most ? Most / peak : 1;
        // Valid for the end of the last block and for the beginning of this one.
        var next = MathF.Min(MathF.Min(factorBefore, allowed), factor * release);
        var step = (next - factor) / (size / 2);
        for (var i = 0; i < size; i += 2)
        {
            var (left, right) = (before[i], before[i + 1]);
            (before[i], before[i + 1]) = (block[i], block[i + 1]);
            (block[i], block[i + 1]) = (left * factor, right * factor);
            factor += step;
        }
        (factor, factorBefore) = (next, allowed);
    }
}
