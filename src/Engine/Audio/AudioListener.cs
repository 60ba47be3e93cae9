namespace Quillmar.Engine;

/// <summary>The player's ears. There is one; without it, sounds with a place in the world are not heard.</summary>
public class AudioListener : SceneComponent
{
    static AudioListener() => Statics.OnReset(() => Current = null);

    public static AudioListener? Current { get; private set; }

    protected internal override void OnEnabled() => Current = this;

    protected internal override void OnDisabled()
    {
        if (Current == this)
            Current = null;
    }
}
