using System;
using System.Collections;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Swings like a pendulum that was pushed, until it hangs still.</summary>
public class CircleRotateAnim : SceneComponent, IPointerDown
{
    /// <summary>Degrees to either side.</summary>
    [Authored] public float m_MaxOffsetAngle = 45;

    /// <summary>Degrees that the swing loses in a second.</summary>
    [Authored] public float m_DecalFactor = 10;

    /// <summary>Degrees of a full swing that pass in a second.</summary>
    [Authored] public float m_RotateSpeed = 10;

    /// <summary>No two swings are alike.</summary>
    [Authored] public bool m_RandomDecalFactor;
    [Authored] public Transform? m_Target;

    float m_PreRotateAngle;

    /// <summary>It hangs still.</summary>
    public Run? OnFinish;

    protected override void OnEnabled()
    {
        m_Target?.LocalRotation = Quaternion.Identity;
        m_PreRotateAngle = 0;
    }

    public void OnPointerDown(PointerEvent pointer) => StartAction();

    public void StartAction()
    {
        var (width, loss) = (m_MaxOffsetAngle, m_DecalFactor);
        if (m_RandomDecalFactor)
            (loss, width) = (MathF.Max(loss + RandomHelper.Range(-5, 5), 2), MathF.Max(width + RandomHelper.Range(-10, 10), 5));
        StopRoutines();
        StartRoutine(Swing(width, loss));
    }

    IEnumerator Swing(float width, float loss)
    {
        for (float phase = 0, passed = 0; width - passed * loss is > 0 and var reach;
            passed += Clock.FrameDelta, phase += m_RotateSpeed * Clock.FrameDelta)
        {
            Turn(reach * MathF.Sin(phase * MathF.PI / 180));
            yield return null;
        }
        OnFinish?.Invoke();
    }

    void Turn(float angle)
    {
        m_Target?.LocalRotation *= Transform.FromAngles(new(0, 0, angle - m_PreRotateAngle));
        m_PreRotateAngle = angle;
    }
}
