/*
 * Animates the scale of its own transform on pointer down and up; each handler first kills the
 * running tween, so that two never pull at the scale together.
 */
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Shrinks a little while a finger is on it.</summary>
public class PopButton : SceneComponent, IPointerDown, IPointerUp
{
    const float Seconds = 0.1f;

    [Authored] public Vector3 m_ClickDownScale = new(0.95f);
    [Authored] public Vector3 m_NormalScale = Vector3.One;

    public void OnPointerDown(PointerEvent pointer)
    {
        Tweens.Kill(Transform);
        // A quick second press would otherwise begin from a half-shrunk size.
        Transform.LocalScale = m_NormalScale;
        Transform.ScaleTo(m_ClickDownScale, Seconds);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        Tweens.Kill(Transform);
        Transform.ScaleTo(m_NormalScale, Seconds);
    }
}
