/*
 * Hands a fixed place to the binding of the base class whenever the place or an offset is set, and
 * lets the base class judge by that place whether it is in view.
 */
namespace Tolvane;

/// <summary>Hangs over a place of the world.</summary>
public class WorldUIBindPos : WorldUI
{
    Vector3 m_FollowPosition;

    public Vector3 followPosition
    {
        get => m_FollowPosition;
        set
        {
            m_FollowPosition = value;
            Bind();
        }
    }

    protected override void OnWorldUIBinding() => m_Binding.Set(targetUI, m_FollowPosition, uiOffset, worldOffset);
    protected override bool IsNeedUpdate() => IsInView(m_FollowPosition);
}
