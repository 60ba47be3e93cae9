namespace Quillmar.Engine;

/// <summary>One playing of a sound, as the mixer needs to know it.</summary>
public sealed class Voice
{
    internal readonly AudioSource Source;

    /// <summary>Its own part of the source's volume.</summary>
    internal readonly float Share;
    internal bool IsNew = true;

    internal Voice(AudioSource source, AudioClip clip, bool isLooping, float share, double position) =>
        (Source, Clip, IsLooping, Share, Position) = (source, clip, isLooping, share, position);

    public AudioClip Clip { get; }
    public bool IsLooping { get; }
    public bool IsMusic => Source.IsMusic;

    /// <summary>1 plays it as it was made, 2 twice as fast and an octave higher.</summary>
    public float Pitch { get; internal set; } = 1;

    /// <summary>How loud each ear hears it.</summary>
    public float Left { get; internal set; }
    public float Right { get; internal set; }

    /// <summary>Before the two ears and others of its kind take their part.</summary>
    internal float Full;

    /// <summary>In seconds. Below 0 it still waits for its beginning.</summary>
    public double Position { get; internal set; }

    public bool IsPaused { get; internal set; }

    /// <summary>It came to its end, and nobody stopped it.</summary>
    public bool IsOver { get; internal set; }
    public bool IsStopped { get; internal set; }
}
