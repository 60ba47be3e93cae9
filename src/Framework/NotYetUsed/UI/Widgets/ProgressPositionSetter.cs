/*
 * Interpolates linearly between two authored local positions and moves the target each time
 * progress is assigned.
 */
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Moves a mark along a line; beyond its ends, too.</summary>
public sealed class ProgressPositionSetter : SceneComponent
{
    [Authored] public float m_Progress;
    [Authored] public Transform? m_Target;
    [Authored] public Vector3 m_StartLocalPosition, m_EndLocalPosition;

    public float progress
    {
        get => m_Progress;
        set
        {
            // Stored even without a target; with ends at x 0 and 10, 1.5 gives 15.
            m_Progress = value;
            if (m_Target != null)
                m_Target.LocalPosition = m_StartLocalPosition + (m_EndLocalPosition - m_StartLocalPosition) * value;
        }
    }
}
