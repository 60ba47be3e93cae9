using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A low wall. It asks the player who runs into its trigger to jump to the other side.</summary>
public sealed class WallInteractionCtrller : SceneComponent
{
    [Authored] public Transform m_TrsSideA = null!, m_TrsSideB = null!, m_TrsHighPoint = null!;

    protected override void OnTriggerEntered(Collider other)
    {
        if (!FarmMgr.S.IsTriggerMovingPlayer(other.Object))
            return;
        var (place, a, b) = (other.Transform.Position, m_TrsSideA.Position, m_TrsSideB.Position);
        EventSystem.S.Send(EventID.OnRoleJump, m_TrsHighPoint.Position.Y,
            Vector3.Distance(place, a) <= Vector3.Distance(place, b) ? b - a : a - b);
    }
}
