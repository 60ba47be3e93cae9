using Quillmar.Engine;

namespace Quillmar.Game;

public sealed class RoleState_Run(RoleFSMComponent owner,
    AnimationLayer layer, RoleAnimSO animSO) : RoleMoveState(owner, RoleStateEnum.Run, layer, animSO)
{
    protected override Clip Choose() => m_IsRiding ? m_AnimSO.ridingClip : m_AnimSO.runClip;

    public override void Enter(EntityMonoBase entity)
    {
        base.Enter(entity);
        if (m_IsRiding)
            return;
        // The loop ends as the left foot comes down: dust when it pushes off, and at every second step.
        Dust();
        m_AnimState!.OnEnd(Dust);

        void Dust() => EffectControl.S.PlayPosEffect("Pre_EffStep", entity.Transform.Position);
    }

    public override void Execute(EntityMonoBase entity, float dt) =>
        m_AnimState?.Speed = m_IsRiding ? 1 : ((RoleBaseCtrller)entity).maxSpdUpRatio;
}
