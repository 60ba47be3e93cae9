using System;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Plays effects by name, out of pools.</summary>
public sealed class EffectControl : TMonoSingleton<EffectControl>
{
    public void InitEffectControl() { }

    /// <param name="callback">Gets the effect; not called if there is no effect of that name.</param>
    /// <param name="isScale">At its own size, whatever happened to it before.</param>
    public void PlayPosEffect(string effName, Vector3 pos, Action<ParticleCtrller?>? callback = null, bool isScale = true) { }
}
