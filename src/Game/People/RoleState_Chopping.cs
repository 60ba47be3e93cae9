using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Hits with the axe, once a loop, until somebody says that it is enough.</summary>
public class RoleState_Chopping(RoleFSMComponent owner, RoleStateEnum state,
    AnimationLayer layer, RoleAnimSO animSO) : RoleFSMState(owner, state, layer, animSO)
{
    protected virtual Clip Swing => m_AnimSO.chopWoodClip;

    public override void Enter(EntityMonoBase entity)
    {
        var playing = m_AnimLayer.Play(Swing, 0.1f, FadeMode.FromStart);
        m_RoleOwnerFSM.SetUpperAnimState(playing);
        // Whatever is hit, the tool comes down when it would on a standing trunk.
        playing.Events = m_AnimSO.chopWoodClip.Events;
        playing.OnEvent(0, () => SendEvent(EventID.OnRoleChopHit, entity.entityID));
        TellWorkState(entity);
    }
}

/// <summary>The same on a trunk that lies on the ground.</summary>
public sealed class RoleState_Digging(RoleFSMComponent owner,
    AnimationLayer layer, RoleAnimSO animSO) : RoleState_Chopping(owner, RoleStateEnum.Digging, layer, animSO)
{
    protected override Clip Swing => m_AnimSO.chopRockClip;
}
