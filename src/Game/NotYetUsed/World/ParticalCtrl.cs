/*
 * Controls a group of particle systems together. The list is filled once, on creation, so systems
 * added below the object later are not in it, and calls made before that reach none.
 */
using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Plays and stops all particles below its object.</summary>
public class ParticalCtrl : SceneComponent
{
    [Authored] public bool m_PlayOnCreate;

    List<ParticleSystem> m_Particles = [];
    int particleTimer;

    protected override void OnCreated()
    {
        m_Particles = Object.GetAllBelow<ParticleSystem>(includeInactive: true);
        // This overrides what each system had set for itself.
        ForeachParticle(system => system.PlaysWhenEnabled = m_PlayOnCreate);
    }

    /// <param name="autoFinish">Stops them after the delay, and calls.</param>
    public void Play(bool autoFinish = false, float delay = 0.5f, Action? onComplete = null)
    {
        ForeachParticle(static system => system.Play());
        if (!autoFinish)
            return;
        // Playing again with autoFinish before the delay is over starts the wait anew; the earlier
        // onComplete is then not called.
        Timer.S.Cancel(particleTimer);
        particleTimer = Timer.S.Post2Scale(_ =>
        {
            Stop();
            onComplete?.Invoke();
        }, delay);
    }

    public void Stop() => ForeachParticle(static system => system.Stop());

    /// <summary>No new particles; those that live go on.</summary>
    public void FadeStop() => ForeachParticle(static system => system.Emits = false);

    public void FadeShow() => ForeachParticle(static system =>
    {
        // Systems that still emit are left alone. The others also start by themselves from now on
        // when enabled, whatever m_PlayOnCreate says.
        if (!system.Emits)
            (system.Emits, system.PlaysWhenEnabled) = (true, true);
    });

    public void ForeachParticle(Action<ParticleSystem> action) => m_Particles.ForEach(action);
}
