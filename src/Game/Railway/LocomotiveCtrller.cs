using System;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>A car of the train: turns towards its way point and drives. This one pulls.</summary>
public class LocomotiveCtrller : SceneComponent
{
    /// <summary>How fast it turns, for each unit of its speed.</summary>
    const float Turn = 6;

    /// <summary>Smokes while the engine works.</summary>
    [Authored] public ParticleSystem? m_PsSteam;

    /// <summary>Wheels turn by the distance that they roll.</summary>
    PartClock? m_Wheels;
    float m_RotSpd;

    public float m_Spd { get; private set; }

    /// <summary>The way point that it drives to; none while it stands still.</summary>
    public Transform? trsTarget { get; set; }

    protected override void OnCreated()
    {
        m_Wheels = Object.GetAllBelow<MeshRenderer>(includeInactive: true).Find(part => part.PartClock != null)?.PartClock;
        Roll(0);
    }

    public void SetSpd(float value) => (m_Spd, m_RotSpd) = (value, Turn * value);

    public void Roll(float speed) => m_Wheels?.Run(speed);

    public virtual void UpdateMovement(float seconds)
    {
        if (trsTarget == null)
            return;
        var way = trsTarget.Position - Transform.Position;
        var goal = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Atan2(way.X, way.Z));
        Transform.LocalRotation = Quaternion.Lerp(Transform.LocalRotation, goal, Math.Clamp(m_RotSpd * seconds, 0, 1));
        Transform.LocalPosition += Transform.Forward * (m_Spd * seconds);
        Roll(m_Spd);
    }

    /// <summary>Whoever sat on it may have left with the last world.</summary>
    public virtual void ReloadModel() { }
}
