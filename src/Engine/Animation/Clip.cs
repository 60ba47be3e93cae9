using System;

namespace Quillmar.Engine;

/// <summary>
/// A movement as key poses; keys and events are placed from 0 to 1, the first key at 0. An event marks a hit, a step or a grip:
/// the pose of that moment is reached at full speed, every other one softly.
/// </summary>
public sealed record Clip(float Seconds, (float At, Pose Pose)[] Keys, params float[] Events) : IShared
{
    /// <summary>Else it ends in its last key pose and stays there.</summary>
    public bool Loops { get; init; } = true;

    /// <summary>Its keys lie close together: it goes on evenly from one to the next, instead of resting in each.</summary>
    public bool IsEven { get; init; }

    /// <summary>Poses a figure at a moment of the movement.</summary>
    public Pose Sample(float time, Pose pose, int mask = Pose.WholeBody) => Sample(time, pose, mask, 1);

    /// <summary>Takes the figure only a share of the way from the pose it is in.</summary>
    public Pose Sample(float time, Pose pose, int mask, float weight)
    {
        var (from, to, share) = Moments.Around(Keys, static key => key.At, Moments.Wrap(time / Seconds, Loops), Loops);
        if (!IsEven)
            share *= share * (Array.IndexOf(Events, to.At) >= 0 ? 1 : 3 - 2 * share);
        return pose.Between(from.Pose, to.Pose, share, mask, weight);
    }
}
