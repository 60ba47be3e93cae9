using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Holds a tool in the hand of whoever has the tool bag.</summary>
public sealed class BoneFollow_Tool : SceneComponent
{
    [Authored] public Transform? m_TrsFollow;
    /// <summary>In the frame of the hand.</summary>
    [Authored] public Vector3 m_OffsetPos, m_OffsetAngle;
    [Authored] public bool m_OnRightHand = true;

    /// <summary>Looks for the hand, once.</summary>
    public void LoadPoint()
    {
        if (m_TrsFollow != null || Transform.Parent?.Parent is not { } owner)
            return;
        m_TrsFollow = UtilTools.FindDeepChild(owner, m_OnRightHand ? "R Hand" : "L Hand");
        m_OffsetAngle.Z += 180;
    }

    protected override void OnLateFrame()
    {
        if (!m_TrsFollow.Exists())
            return;
        Transform.Position = m_TrsFollow.Position + m_TrsFollow.DirectionToWorld(m_OffsetPos);
        Transform.Rotation = m_TrsFollow.Rotation * Transform.FromAngles(m_OffsetAngle);
    }
}
