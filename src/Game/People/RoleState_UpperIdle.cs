using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>The hands have nothing to do: what they did fades out, and the whole body moves as one again.</summary>
public sealed class RoleState_UpperIdle(RoleFSMComponent owner,
    AnimationLayer layer, RoleAnimSO animSO) : RoleFSMState(owner, RoleStateEnum.Idle, layer, animSO)
{
    public const float RestSeconds = 0.4f;

    public override void Enter(EntityMonoBase entity)
    {
        if (m_RoleOwnerFSM.prevRoleState == RoleStateEnum.Idle)
            return;
        if (m_RoleOwnerFSM.upperAnimState is { } playing)
            playing.Layer.FadeTo(0, RestSeconds);
        else
            m_AnimLayer.Play(m_AnimSO.idleClip, 0.2f);
        TellWorkState(entity);
    }
}
