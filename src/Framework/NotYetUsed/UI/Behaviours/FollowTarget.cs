using Quillmar.Engine;

namespace Tolvane;

/// <summary>Goes where another thing goes.</summary>
public class FollowTarget : SceneComponent
{
    [Authored] Transform? m_Target;
    [Authored] public Vector3 m_Offset;

    /// <summary>How far it follows along each axis; 0 pins it to the offset.</summary>
    [Authored] public Vector3 m_Axis = Vector3.One;

    /// <summary>Looks back along its offset.</summary>
    [Authored] public bool m_LookAtTarget;

    public Transform? target
    {
        get => m_Target;
        set
        {
            m_Target = value;
            Follow();
        }
    }

    protected override void OnLateFrame() => Follow();

    void Follow()
    {
        if (!m_Target.Exists())
            return;
        Transform.Position = m_Target.Drawn.Translation * m_Axis + m_Offset;
        if (m_LookAtTarget && m_Offset != Vector3.Zero)
            Transform.Rotation = Transform.Facing(-m_Offset, Vector3.UnitY);
    }
}
