using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Plays effects by name, out of pools.</summary>
public sealed class EffectControl : TMonoSingleton<EffectControl>
{
    /// <summary>Nobody sees what waits there.</summary>
    static readonly Vector3 farAway = new(-5000);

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
    public void PlayPosEffect(string effName, Vector3 pos, Action<ParticleCtrller?>? callback = null, bool isScale = true)
    {
        if (string.IsNullOrEmpty(effName))
            return;
        // Loaded once; from then on the answer comes at once.
        AddressableResMgr.S.LoadAssetAsyncByName<SceneObject>(effName, (template, _) =>
        {
            if (template == null)
                Log.e("eff load failed: " + effName);
            else
                Play(template, pos, callback, isScale);
        });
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
}
