using System;
using System.Collections.Generic;

namespace Quillmar.Engine;

public enum FadeMode
{
    /// <summary>A clip that still plays goes on from where it is.</summary>
    FixedSpeed,
    /// <summary>Always from the clip's beginning.</summary>
    FromStart,
}

/// <summary>Plays one clip at a time and fades from one to the next.</summary>
public sealed class AnimationLayer
{
    readonly AnimationMixer mixer;
    /// <summary>From the one that faded longest to the one that counts.</summary>
    readonly List<PlayingClip> clips = [];
    float fadeSpeed, goal = 1, goalSpeed;

    internal AnimationLayer(AnimationMixer mixer) => this.mixer = mixer;

    /// <summary>The bones it moves; see <see cref="Pose.UpperBody"/>.</summary>
    public int Mask { get; set; } = Pose.WholeBody;

    /// <summary>How much it covers what lies below.</summary>
    public float Weight { get; set; }

    /// <summary>None while it is silent or fades out.</summary>
    public PlayingClip? Current => goal > 0 && clips.Count > 0 ? clips[^1] : null;

    internal bool IsHeard => clips.Count > 0 && Weight > 0;

    /// <summary>What was playing here fades out, and its events never fire again.</summary>
    public PlayingClip Play(Clip clip, float fade = 0, FadeMode mode = FadeMode.FixedSpeed)
    {
        var playing = mode == FadeMode.FixedSpeed ? clips.Find(one => one.Clip == clip && !one.IsOver) : null;
        if (playing == null)
            playing = new(this, clip);
        else
            clips.Remove(playing);
        playing.Begin();
        // Nothing to fade from: the layer itself comes in, if it is not there yet.
        if (fade <= 0 || clips.Count == 0)
            playing.Weight = 1;
        if (fade <= 0)
            clips.Clear();
        clips.Add(playing);
        fadeSpeed = Speed(fade);
        FadeTo(1, fade);
        return playing;
    }

    /// <summary>At weight 0 the layer falls silent.</summary>
    public void FadeTo(float weight, float seconds)
    {
        (goal, goalSpeed) = (weight, Speed(seconds));
        if (seconds <= 0)
            Weight = weight;
    }

    public void Stop()
    {
        clips.Clear();
        if (this != mixer.Layers[0])
            Weight = 0;
    }

    internal void Advance(float seconds)
    {
        if (clips.Count == 0)
            return;
        Weight = Toward(Weight, goal, seconds * goalSpeed);
        if (Weight <= 0 && goal <= 0)
        {
            Stop();
            return;
        }
        for (var i = clips.Count - 2; i >= 0; i--)
        {
            clips[i].Weight -= seconds * fadeSpeed;
            clips[i].Advance(seconds);
            if (clips[i].Weight <= 0)
                clips.RemoveAt(i);
        }
        clips[^1].Weight = Toward(clips[^1].Weight, 1, seconds * fadeSpeed);
        clips[^1].Advance(seconds);
    }

    static float Speed(float fade) => 1 / MathF.Max(fade, 0.001f);

    static float Toward(float value, float goal, float step) =>
        value < goal ? MathF.Min(goal, value + step) : MathF.Max(goal, value - step);

    internal void AddTo(Pose pose)
    {
        var sum = 0f;
        foreach (var clip in clips)
            sum += clip.Weight;
        // It comes and goes softly: what the hands have just done is still seen for a moment.
        var cover = Weight * Weight * (3 - 2 * Weight);
        // Each clip goes its share of the way from the mixture of all before it.
        var before = 1 - cover;
        foreach (var clip in clips)
        {
            var weight = cover * (sum > 0 ? clip.Weight / sum : 1);
            before += weight;
            if (weight > 0)
                clip.Clip.Sample(clip.Time, pose, Mask, weight / before);
        }
    }
}
