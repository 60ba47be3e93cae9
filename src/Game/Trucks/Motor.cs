using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Putters and puffs as long as its vehicle drives.</summary>
public sealed class Motor : SceneComponent
{
    [Authored] public ParticleSystem m_PsExhaust = null!;
    /// <summary>1 for a truck; smaller motors run faster.</summary>
    [Authored] public float m_Pitch = 1;

    int? sound;

    public void SetRunning(bool isRunning)
    {
        if (isRunning == sound.HasValue)
            return;
        if (sound is { } id)
        {
            AudioMgr.S?.Stop(id);
            m_PsExhaust.Stop();
            sound = null;
            return;
        }
        sound = AudioMgr.S.PlaySound3D(AudioID.AUDIO_TRUCK, Object, 5, 10, loop: true, pitch: m_Pitch);
        m_PsExhaust.Play();
    }

    protected override void OnDisabled() => SetRunning(false);
}
