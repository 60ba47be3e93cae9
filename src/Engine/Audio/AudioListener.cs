using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>
/// The player's ears. Of several, the last one hears until it is gone; without any, sounds with a place in the world are not heard.
/// </summary>
public class AudioListener : SceneComponent
{
    static readonly List<AudioListener> live = [];

    static AudioListener() => Statics.OnReset(live.Clear);

    public static AudioListener? Current => live.Count > 0 ? live[^1] : null;

    protected internal override void OnEnabled() => live.Add(this);
    protected internal override void OnDisabled() => live.Remove(this);
}
