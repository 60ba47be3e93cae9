using System;
using System.Collections.Generic;
using System.Globalization;

namespace Quillmar.Engine.Desktop;

/// <summary>
/// Keeps the game fluent on weak computers: while frames take too long it draws the world more plainly, step by step, and
/// better again when there is room. The interface always stays as sharp as the window.
/// </summary>
public sealed class QualitySteps
{
    /// <summary>In milliseconds. Above the first a frame comes late; below the second a better picture will most likely fit in.</summary>
    const float Late = 17.5f, Roomy = 10;

    /// <summary>Whoever draws with his processor is content with half as many frames, if they are not too coarse for that.</summary>
    const float Lenience = 2;

    /// <summary>Frames that differ by less than this factor take equally long.</summary>
    const float NoGain = 1.1f;

    /// <summary>When the game itself works longer than this, plainer pictures are no help.</summary>
    const float LongestOwnWork = 8;

    /// <summary>In seconds: how long frames are watched, how long there must be room, and how long a new step settles.</summary>
    const double Watch = 2, Patience = 60, Settling = 1;

    const string Remembered = "DrawingQuality";

    readonly string computer;
    readonly float late = Late, roomy = Roomy;
    readonly List<Quality> steps;
    readonly float[] frames = new float[256], ownWork = new float[256];
    readonly int[] timesLeft;
    int step, count;
    double watched, roomSince;

    /// <summary>What a frame took before pictures became plainer, if they did.</summary>
    float before;

    /// <summary>
    /// What it takes whatever the picture is like: the driver, or a laptop that saves its battery, lets no more of them pass.
    /// </summary>
    float limit;

    /// <param name="best">What the computer starts with, if it is not known to be too slow for that.</param>
    /// <param name="computer">What is remembered holds only for the same graphics card.</param>
    public QualitySteps(Quality best, string computer)
    {
        this.computer = computer;
        if (best == Quality.Software)
            (late, roomy) = (Late * Lenience, Roomy * Lenience);
        steps = [best];
        Add(quality => quality with { HasFeatures = false });
        Add(quality => quality with { Samples = 1 });
        Add(quality => quality with { ShadowSize = Math.Min(quality.ShadowSize, 1024) });
        Add(quality => quality with { Scale = 0.7f, MostPixels = quality.MostPixels / 2 });
        Add(quality => quality with { Scale = 0.5f, MostPixels = quality.MostPixels / 2 });
        timesLeft = new int[steps.Count];
        Remember();

        void Add(Func<Quality, Quality> change)
        {
            if (change(steps[^1]) != steps[^1])
                steps.Add(change(steps[^1]));
        }
    }

    public Quality Current => steps[step];

    /// <summary>To be told of every frame.</summary>
    /// <param name="frame">What it cost altogether, in milliseconds.</param>
    /// <param name="own">The part of it that the game spent on anything but drawing.</param>
    /// <param name="seconds">Since the last one.</param>
    /// <returns>Whether the next one is to be drawn differently.</returns>
    public bool Follow(double frame, double own, double seconds)
    {
        watched += seconds;
        if (watched < 0)
            return false;
        if (count < frames.Length)
            (frames[count], ownWork[count++]) = ((float)frame, (float)own);
        if (watched < Watch)
            return false;
        var (usual, usualOwn) = (Median(frames), Median(ownWork));
        roomSince = usual < roomy ? roomSince + watched : 0;
        (watched, count) = (0, 0);
        if (usual > MathF.Max(late, limit * NoGain) && usualOwn < LongestOwnWork)
        {
            if (step + 1 < steps.Count)
            {
                before = before > 0 ? before : usual;
                // The first time, something else may have kept the computer busy.
                timesLeft[step]++;
                return Go(step + 1);
            }
            if (usual * NoGain > before && before > 0)
            {
                (limit, before) = (usual, 0);
                Array.Clear(timesLeft);
                return Go(0);
            }
        }
        if (roomSince < Patience || step == 0 || timesLeft[step - 1] >= 2)
            return false;
        before = 0;
        return Go(step - 1);
    }

    float Median(float[] values)
    {
        Array.Sort(values, 0, count);
        return values[count / 2];
    }

    bool Go(int next)
    {
        (step, roomSince, watched) = (next, 0, -Settling);
        Preferences.Set(Remembered, $"{step} {string.Join(',', timesLeft)} {computer}");
        return true;
    }

    void Remember()
    {
        if (Preferences.GetText(Remembered).Split(' ', 3) is not [var last, var left, var known] || known != computer)
            return;
        if (int.TryParse(last, CultureInfo.InvariantCulture, out var number))
            step = Math.Clamp(number, 0, steps.Count - 1);
        var times = left.Split(',');
        for (var i = 0; i < Math.Min(times.Length, timesLeft.Length); i++)
            int.TryParse(times[i], CultureInfo.InvariantCulture, out timesLeft[i]);
    }
}
