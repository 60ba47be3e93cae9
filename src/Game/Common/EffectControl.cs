using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Plays effects by name, out of pools.</summary>
public sealed class EffectControl : TMonoSingleton<EffectControl>
{
    /// <summary>Nobody sees what waits there.</summary>
    static readonly Vector3 farAway = new(-5000);

    readonly TemplateCache m_DictDynamicEffs = new("eff load failed: ");
    SceneObject m_EffRoot = null!;

    public void InitEffectControl()
    {
        Log.i("InitEffectControl.");
        m_EffRoot = new("GameEffectRoot");
        m_EffRoot.Transform.Position = farAway;
        Scenes.KeepForever(m_EffRoot);
    }

    /// <param name="callback">Gets the effect; not called if there is no effect of that name.</param>
    /// <param name="isScale">At its own size, whatever happened to it before.</param>
    public void PlayPosEffect(string effName, Vector3 pos, Action<ParticleCtrller?>? callback = null, bool isScale = true) =>
        GenEffWithPool(effName, template => Play(template, pos, callback, isScale));

    /// <summary>So that its first play does not come late.</summary>
    /// <param name="limit">So many copies lie ready.</param>
    public void PreLoadWithPool(string effName, int limit) => GenEffWithPool(effName, template =>
    {
        List<SceneObject> copies = [];
        while (copies.Count < limit)
            copies.Add(Clones.Take(template, m_EffRoot.Transform));
        copies.ForEach(copy => Clones.GiveBack(copy));
    });

    void GenEffWithPool(string effName, Action<SceneObject> use)
    {
        if (!string.IsNullOrEmpty(effName))
            m_DictDynamicEffs.Get(effName, use);
    }

    void Play(SceneObject template, Vector3 pos, Action<ParticleCtrller?>? callback, bool isScale)
    {
        var effect = Clones.Take(template, m_EffRoot.Transform);
        effect.Transform.Position = pos;
        if (isScale)
            effect.Transform.LocalScale = Vector3.One;
        // Also ends it, when nobody asked for it.
        var control = effect.GetOrAdd<ParticleCtrller>();
        callback?.Invoke(control);
    }

    /// <summary>Plays particles that the caller owns, from their beginning.</summary>
    public void PlayParticleSystem(SceneObject effect, Vector3 pos)
    {
        if (effect.Get<ParticleSystem>() is not { } particles)
            return;
        particles.Clear();
        effect.Transform.SetParent(m_EffRoot.Transform);
        effect.Transform.Position = pos;
        particles.Play();
    }

    /// <summary>Ends all effects that are playing.</summary>
    public void RecycleAll() => m_EffRoot.GetAllBelow<ParticleCtrller>().ForEach(effect => effect.DestroyEffect(true));
}
