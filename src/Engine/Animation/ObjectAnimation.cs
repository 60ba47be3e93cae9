using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>Plays a clip that moves the parts of its object.</summary>
public sealed class ObjectAnimation : AnimatedComponent
{
    readonly record struct Rest(Transform Part, Vector3 Position, Quaternion Rotation, Vector3 Scale);

    [Authored] public ObjectClip Clip = null!;
    [Authored] public bool PlaysWhenEnabled = true;

    /// <summary>How the parts stood before the clip moved them.</summary>
    readonly List<Rest?> rests = [];
    float time;

    public bool IsPlaying { get; private set; }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        // One that is added to a live object gets its clip only later.
        if (PlaysWhenEnabled && Clip != null)
            Play();
    }

    /// <summary>Goes on from where it is; after its end, from the beginning.</summary>
    public void Play()
    {
        if (IsPlaying)
            return;
        if (time >= Clip.Seconds)
            time = 0;
        IsPlaying = true;
        if (rests.Count > 0)
            return;
        foreach (var track in Clip.Tracks)
            rests.Add((track.Part == "" ? Transform : Transform.Find(track.Part)) is { } part
                ? new(part, part.LocalPosition, part.LocalRotation, part.LocalScale) : null);
    }

    /// <summary>Puts all parts back to where they rest. The next play starts from the beginning.</summary>
    public void Stop()
    {
        (IsPlaying, time) = (false, 0);
        foreach (var rest in rests)
            if (rest is { } part && part.Part.Exists())
                (part.Part.LocalPosition, part.Part.LocalRotation, part.Part.LocalScale) = (part.Position, part.Rotation, part.Scale);
        rests.Clear();
    }

    /// <summary>Back to the beginning; it goes on playing if it does.</summary>
    public void Rewind()
    {
        time = 0;
        Show();
    }

    internal override void Advance(float seconds)
    {
        if (!IsPlaying)
            return;
        time += seconds;
        if (time >= Clip.Seconds)
        {
            IsPlaying = Clip.Loops;
            time = Clip.Loops ? time % Clip.Seconds : Clip.Seconds;
        }
        Show();
    }

    void Show()
    {
        for (var i = 0; i < rests.Count; i++)
        {
            if (rests[i] is not { } rest || !rest.Part.Exists())
                continue;
            var key = Clip.KeyOf(Clip.Tracks[i], time / Clip.Seconds, Clip.Loops);
            rest.Part.LocalPosition = rest.Position + key.Shift;
            rest.Part.LocalRotation = rest.Rotation * Transform.FromAngles(key.Turn);
            rest.Part.LocalScale = rest.Scale * (Vector3.One + key.Growth);
        }
    }
}
