using Quillmar.Engine;

namespace Tolvane;

/// <summary>Turns without end, at an even pace.</summary>
public class RotateForever : SceneComponent
{
    /// <summary>None: its own object.</summary>
    [Authored] public Transform? m_object;

    /// <summary>For a whole turn, in seconds.</summary>
    [Authored] public float m_Duration = 5;
    [Authored] public bool clockwise = true;

    protected override void OnEnabled() => StartAnim(m_object ?? Transform);
    protected override void OnDisabled() => Tweens.Kill(m_object ?? Transform);

    public void StartAnim(Transform m_Transform) => m_Transform.TurnBy(new(0, 0, clockwise ? -360 : 360), m_Duration).Looped();
}
