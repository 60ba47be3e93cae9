using System;
using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>Plays sounds from its object's place, or from everywhere. Switched off, it falls silent and forgets them.</summary>
public class AudioSource : SceneComponent
{
    readonly List<Voice> shots = [];
    Voice? voice;

    [Authored] public Sound? Sound;
    [Authored] public bool IsLooping;
    [Authored] public float Volume = 1;

    /// <summary>1 plays sounds as they were made.</summary>
    [Authored] public float Pitch = 1;

    /// <summary>From the left ear (-1) to the right one (1).</summary>
    [Authored] public float Pan;

    /// <summary>0: heard everywhere alike; 1: from its place in the world.</summary>
    [Authored] public float SpatialBlend;

    /// <summary>Full loudness up to the first distance, then less and less, nothing from the second on.</summary>
    [Authored] public float MinDistance = 1;
    [Authored] public float MaxDistance = 15;

    /// <summary>Follows the volume of music, not that of sounds.</summary>
    [Authored] public bool IsMusic;

    /// <summary>Nothing is heard, but everything goes on and ends in its time.</summary>
    [Authored] public bool IsMuted;

    /// <summary>The sound came to its end; it may start another one. Looping ones never do.</summary>
    public event Action? Finished;

    /// <summary>Also while it waits for its beginning.</summary>
    public bool IsPlaying => voice is { IsPaused: false };
    public bool IsPaused => voice is { IsPaused: true };

    /// <summary>Seconds into the sound.</summary>
    public float Time => Math.Max(0, (float)(voice?.Position ?? 0));

    /// <summary>From the beginning, with the sound's next take. What it played before stops.</summary>
    /// <param name="delay">Below 0 it begins so far in.</param>
    public void Play(float delay = 0)
    {
        StopSound();
        if (Sound == null || !IsActiveAndEnabled)
            return;
        voice = new(this, Sound.Next(Audio.IsHeard(this)), IsLooping, 1, -delay);
        Audio.Start(voice);
    }

    /// <summary>Over whatever else it plays.</summary>
    public void PlayOnce(Sound sound, float volume = 1)
    {
        if (!IsActiveAndEnabled)
            return;
        var shot = new Voice(this, sound.Next(Audio.IsHeard(this)), false, volume, 0);
        shots.Add(shot);
        Audio.Start(shot);
    }

    public void Pause() => SetPaused(true);

    /// <summary>Goes on where it was paused.</summary>
    public void Resume() => SetPaused(false);

    void SetPaused(bool isPaused)
    {
        if (voice != null)
            voice.IsPaused = isPaused;
        foreach (var shot in shots)
            shot.IsPaused = isPaused;
    }

    public void Stop()
    {
        StopSound();
        foreach (var shot in shots)
            Audio.Stop(shot);
        shots.Clear();
    }

    void StopSound()
    {
        if (voice != null)
            Audio.Stop(voice);
        voice = null;
    }

    internal void End(Voice over)
    {
        if (over != voice)
        {
            shots.Remove(over);
            return;
        }
        voice = null;
        foreach (var listener in Finished?.GetInvocationList() ?? [])
            Guard.Run((Action)listener);
    }

    protected internal override void OnDisabled() => Stop();
}
