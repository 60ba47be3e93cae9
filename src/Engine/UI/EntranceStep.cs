/*
 * Works out when each part of a panel starts to come in, and poses it for a given time. Entrance
 * has Collect fill its list when it comes from fully gone, calls Show on the steps as time passes,
 * and calls it once more with End to bring them to rest. Starts are final only when Collect
 * returns, since it squeezes them last. A step stores no progress: Show derives the pose from the
 * time alone.
 */
using System;
using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>One thing that comes in its own way, so many seconds after the panel began to.</summary>
readonly record struct EntranceStep(RectTransform Place, Arrival How, float Start)
{
    const float FollowGap = 0.04f, PopGap = 0.12f, FirstPop = 0.2f;

    /// <summary>However many come one after the other, nobody waits longer for the last: they move closer together.</summary>
    const float LatestStart = 0.11f;

    /// <summary>What comes after them is already there, or nobody waits for it.</summary>
    const int MostFollowers = 8;

    float Seconds => How switch { Arrival.Grow or Arrival.Shine => 0.25f, Arrival.Drop or Arrival.Rise => 0.2f, _ => 0.15f };

    public float End => Start + Seconds;

    /// <summary>All below an element, but not below another element inside it.</summary>
    public static void Collect(Transform root, List<EntranceStep> steps)
    {
        steps.Clear();
        var (followers, pops) = (0, 0);
        List<RectTransform> last = [];
        Visit(root);
        var end = 0f;
        foreach (var step in steps)
            end = MathF.Max(end, step.End);
        // These wait for the latest end among the other steps, measured before the squeeze below.
        for (var i = 0; i < last.Count; i++)
            steps.Add(new(last[i], Arrival.Pop, end + i * PopGap));
        var latest = LatestStart;
        foreach (var step in steps)
            latest = MathF.Max(latest, step.Start);
        // Scales only if a start exceeds LatestStart, and keeps the order. Three pops at 0.2, 0.32
        // and 0.44 become 0.05, 0.08 and 0.11; their durations stay.
        for (var i = 0; i < steps.Count; i++)
            steps[i] = steps[i] with { Start = steps[i].Start * LatestStart / latest };

        void Visit(Transform at)
        {
            // The root is exempt because it carries an Entrance itself; a nested one collects its
            // own parts.
            if (!at.Object.IsActive || at != root && at.Object.Get<Entrance>() != null)
                return;
            if (at.Object.Get<Arriving>() is { } arriving)
                Add(arriving.RectTransform, arriving.How);
            for (var i = 0; i < at.ChildCount; i++)
                Visit(at.GetChild(i));
        }

        void Add(RectTransform place, Arrival how)
        {
            // These kinds move the active direct children, one step each; the others move the
            // object itself.
            if (how is Arrival.Follow or Arrival.Pop or Arrival.Last)
                for (var i = 0; i < place.ChildCount; i++)
                {
                    // A list among the followers sends its own rows.
                    if (place.GetChild(i) is not RectTransform { Object.IsActive: true } child
                        || how == Arrival.Follow && HoldsFollowers(child))
                        continue;
                    // Both counters run on through the whole walk, so separate groups queue behind
                    // each other. Followers past the eighth get no step.
                    if (how == Arrival.Last)
                        last.Add(child);
                    else if (how == Arrival.Pop)
                        steps.Add(new(child, how, FirstPop + pops++ * PopGap));
                    else if (followers < MostFollowers)
                        steps.Add(new(child, how, followers++ * FollowGap));
                }
            else
                steps.Add(new(place, how, 0));
        }
    }

    static bool HoldsFollowers(RectTransform place) =>
        place.Object.GetAllBelow<Arriving>().Exists(static part => part.How == Arrival.Follow);

    public void Show(float time)
    {
        // Before Start the share is 0, which holds the part in its first pose.
        var share = Math.Clamp((time - Start) / Seconds, 0, 1);
        Place.Passage = How switch
        {
            Arrival.Grow => new(float.Lerp(0.7f, 1, Ease.OutBack.At(share)), default, 1),
            Arrival.Pop or Arrival.Last => new(Ease.OutBack.At(share), default, share > 0 ? 1 : 0),
            Arrival.Shine => new(Ease.OutCubic.At(share), default, 1),
            Arrival.Drop => new(1, new(0, 240 * (1 - Ease.OutCubic.At(share))), 1),
            Arrival.Rise => new(1, new(0, -60 * (1 - Ease.OutCubic.At(share))), share),
            _ => new(1, new(0, -40 * (1 - Ease.OutBack.At(share))), share),
        };
    }
}
