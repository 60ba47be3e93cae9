using System;

namespace Quillmar.Engine;

/// <summary>How a movement gathers speed and slows down.</summary>
public enum Ease
{
    Linear,
    InSine, OutSine, InOutSine,
    InQuad, OutQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    InQuart, OutQuart, InOutQuart,
    InQuint, OutQuint, InOutQuint,
    InExpo, OutExpo, InOutExpo,
    InCirc, OutCirc, InOutCirc,
    InBack, OutBack, InOutBack,
    InElastic, OutElastic, InOutElastic,
    InBounce, OutBounce, InOutBounce,
}

public static class Eases
{
    /// <summary>The way covered after a share of the time, both from 0 to 1.</summary>
    /// <param name="strength">How far Back runs past the goal (1.7 is a tenth of the way), or how wide Elastic
    /// swings (1 and more). 0: as usual.</param>
    /// <param name="period">The length of one swing of Elastic, as a share of the time. 0: as usual.</param>
    public static float At(this Ease ease, float share, float strength = 0, float period = 0)
    {
        if (share <= 0 || share >= 1)
            return Math.Clamp(share, 0, 1);
        if (ease == Ease.Linear)
            return share;
        // Each family is known by how it starts; the ends mirror the starts.
        var start = (Ease)(((int)ease - 1) / 3 * 3 + 1);
        return (ease - start) switch
        {
            0 => Start(start, share, strength, period),
            1 => 1 - Start(start, 1 - share, strength, period),
            _ => share < 0.5f ? Start(start, 2 * share, strength, period) / 2 : 1 - Start(start, 2 - 2 * share, strength, period) / 2,
        };
    }

    static float Start(Ease family, float x, float strength, float period) => family switch
    {
        Ease.InSine => 1 - MathF.Cos(x * MathF.PI / 2),
        Ease.InQuad => x * x,
        Ease.InCubic => x * x * x,
        Ease.InQuart => x * x * x * x,
        Ease.InQuint => x * x * x * x * x,
        Ease.InExpo => MathF.Pow(2, 10 * (x - 1)),
        Ease.InCirc => 1 - MathF.Sqrt(1 - x * x),
        Ease.InBack => Back(x, strength == 0 ? 1.70158f : strength),
        Ease.InElastic => Elastic(x, MathF.Max(1, strength), period == 0 ? 0.3f : period),
        _ => 1 - Bounce(1 - x),
    };

    static float Back(float x, float strength) => x * x * ((strength + 1) * x - strength);

    static float Elastic(float x, float strength, float period) =>
        -strength * MathF.Pow(2, 10 * (x - 1)) * MathF.Sin((x - 1) * MathF.Tau / period - MathF.Asin(1 / strength));

    /// <summary>Falls, then hops three times, each time lower.</summary>
    static float Bounce(float x)
    {
        const float Width = 2.75f;
        var middle = x switch { < 1 / Width => 0, < 2 / Width => 1.5f, < 2.5f / Width => 2.25f, _ => 2.625f } / Width;
        var low = x switch { < 1 / Width => 0, < 2 / Width => 0.75f, < 2.5f / Width => 0.9375f, _ => 0.984375f };
        return Width * Width * (x - middle) * (x - middle) + low;
    }
}
