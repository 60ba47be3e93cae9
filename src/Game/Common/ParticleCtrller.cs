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

    /// <summary>At its end it goes back to its pool; else it is destroyed.</summary>
    [Authored] public bool needCache = true;

    readonly List<ParticleSystem> listLoopPs = [];
    List<ParticleSystem> particle_systems = [];
    List<ObjectAnimation> particle_animations = [];

    /// <summary>Flat pictures in the effect, and the order that they had among themselves.</summary>
    Dictionary<PictureRenderer, int> originSorts = [];
    float m_Time, m_maxTime;
    bool m_ForeverExistTag;

    /// <summary>When it has ended by itself. Once.</summary>
    public Action? overCallback;

    protected override void OnCreated()
    {
        particle_systems = Object.GetAllBelow<ParticleSystem>();
        particle_animations = Object.GetAllBelow<ObjectAnimation>();
        originSorts = Object.GetAllBelow<PictureRenderer>().ToDictionary(picture => picture, picture => picture.Order);
    }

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
        var flights = particle_systems.Select(system => system.StartDelay).DefaultIfEmpty().Max()
            + particle_systems.Select(system => MathF.Max(system.Duration, system.Flight.Life)).DefaultIfEmpty().Max();
        m_maxTime = MathF.Max(flights, particle_animations.Select(animation => animation.Clip?.Seconds ?? 0).DefaultIfEmpty().Max());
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
        Leave(needCache);
    }

    void Leave(bool recycle)
    {
        if (recycle)
            Clones.GiveBack(Object);
        else
            Object.Destroy();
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
        Leave(recycle);
    }

    /// <summary>Lifts its flat pictures over others in the same place; among themselves they keep their order.</summary>
    public void SetAllLayers(int layer)
    {
        foreach (var (picture, order) in originSorts)
            picture.Order = layer + order;
    }
}
