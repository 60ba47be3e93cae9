using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A played effect. When its time is over it goes back to its pool.</summary>
public class ParticleCtrller : SceneComponent
{
    const float None = -1;

    readonly List<ParticleSystem> listLoopPs = [];
    List<ParticleSystem> particle_systems = [];
    float m_Time, m_maxTime;
    bool m_ForeverExistTag;

    /// <summary>When it has ended by itself. Once.</summary>
    public Action? overCallback;

    protected override void OnCreated() => particle_systems = Object.GetAllBelow<ParticleSystem>();

    protected override void OnEnabled()
    {
        m_Time = 0;
        CalcEffMaxTime();
        foreach (var system in listLoopPs)
            system.Loops = true;
        foreach (var system in particle_systems)
            system.Emits = true;
        if (m_ForeverExistTag)
            m_maxTime = None;
        m_ForeverExistTag = false;
    }

    void CalcEffMaxTime()
    {
        m_maxTime = particle_systems.Select(system => system.StartDelay).DefaultIfEmpty().Max()
            + particle_systems.Select(system => MathF.Max(system.Duration, system.Flight.Life)).DefaultIfEmpty().Max();
        listLoopPs.AddRange(particle_systems.Where(system => system.Loops && !listLoopPs.Contains(system)));
    }

    protected override void OnFrame()
    {
        m_Time += Clock.Delta;
        if (m_maxTime >= 0 && m_Time >= m_maxTime)
            DestroyEffectGradually();
    }

    /// <summary>No new particles; it goes when the last one has gone.</summary>
    void DestroyEffectGradually()
    {
        const float LongestEnd = 5;
        m_ForeverExistTag = false;
        foreach (var system in particle_systems)
        {
            if (system is { Loops: true, Prewarms: false })
                system.Loops = false;
            system.Emits = false;
        }
        if (m_Time <= m_maxTime + LongestEnd && particle_systems.Exists(system => system.IsPlaying))
            return;
        var call = overCallback;
        overCallback = null;
        call?.Invoke();
        Clones.GiveBack(Object);
    }

    /// <summary>It goes on until it is ended.</summary>
    /// <param name="forever">Also if it is switched off and on again.</param>
    public void SetMaxTimeUseless(bool forever = false) => (m_ForeverExistTag, m_maxTime) = (forever, None);

    /// <summary>It lasts so long from its beginning; without a time it ends now.</summary>
    public void ResetMaxTimeUseful(float newTime = None) => m_maxTime = newTime == None ? m_Time : newTime;

    /// <param name="recycle">Back to its pool.</param>
    public void DestroyEffect(bool recycle = true)
    {
        SetMaxTimeUseless();
        ParticleSystem.StopBelow(Object);
        if (recycle)
            Clones.GiveBack(Object);
        else
            Object.Destroy();
    }
}
