using Quillmar.Engine;

namespace Quillmar.Game;

public sealed class RoleState_Walk(RoleFSMComponent owner, AnimationLayer layer, RoleAnimSO animSO) : RoleMoveState(owner, RoleStateEnum.Walk, layer, animSO)
{
    /// <summary>The pace at which the clip's feet stay where they touch the ground.</summary>
    const float NaturalSpeed = 1.5f;

    protected override Clip Choose() => m_IsRiding ? m_AnimSO.ridingClip : m_AnimSO.walkClip;

    public override void Execute(EntityMonoBase entity, float dt) => m_AnimState?.Speed = m_IsRiding ? 1 : ((RoleBaseCtrller)entity).curSpeed / NaturalSpeed;
}
