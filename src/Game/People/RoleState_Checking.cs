/*
 * Holds the character still on entry, plays the check clip from its start, and lets the clip's end
 * do the rest.
 */
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Stands and looks over the yard, once.</summary>
public sealed class RoleState_Checking(RoleFSMComponent owner,
    AnimationLayer layer, RoleAnimSO animSO) : RoleFSMState(owner, RoleStateEnum.Check, layer, animSO)
{
    public override void Enter(EntityMonoBase entity)
    {
        var role = (RoleBaseCtrller)entity;
        role.SetMovableState(false);
        m_AnimLayer.Play(m_AnimSO.checkClip, 0.2f, FadeMode.FromStart).OnEnd(() =>
        {
            // He can move and is Idle again before the event goes out, so its listeners find him
            // free.
            role.SetMovableState(true);
            m_RoleOwnerFSM.SetState(RoleStateEnum.Idle);
            SendEvent(EventID.OnRoleCheckOver, role.entityID);
        });
    }
}
