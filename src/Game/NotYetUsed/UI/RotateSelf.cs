using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Spins about its middle while it is told to.</summary>
public class RotateSelf : SceneComponent
{
    Tween? m_Anim;

    public void StartRotate() => m_Anim ??= Transform.TurnBy(new(0, 0, 360), 0.5f).Looped();

    public void EndRotate()
    {
        if (m_Anim == null)
            return;
        Tweens.Kill(Transform);
        m_Anim = null;
    }
}
