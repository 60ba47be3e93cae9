/*
 * Sends its sit point with OnRoleSit when the idle player is in its trigger, then stays quiet
 * until OnRoleStandUp.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A seat. It invites the player who stops in its trigger.</summary>
public sealed class SitInteractionCtrller : SceneComponent
{
    [Authored] public Transform m_SitPoint = null!;

    bool m_Sitting;

    protected override void OnEnabled() => EventSystem.S.Register(EventID.OnRoleStandUp, OnRoleStandUp);
    protected override void OnDisabled() => EventSystem.S.UnRegister(EventID.OnRoleStandUp, OnRoleStandUp);

    protected override void OnTriggerStayed(Collider other)
    {
        if (m_Sitting || !FarmMgr.S.IsTriggerIdlePlayer(other.Object))
            return;
        // The trigger goes on reporting while he stays; without the flag each report would invite
        // him anew.
        m_Sitting = true;
        EventSystem.S.Send(EventID.OnRoleSit, m_SitPoint);
    }

    /// <summary>
    /// The event's arguments are not read: whichever seat he left, this one is open again.
    /// </summary>
    void OnRoleStandUp(int key, params object[] args) => m_Sitting = false;
}
