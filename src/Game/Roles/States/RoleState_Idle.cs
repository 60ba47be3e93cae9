using Quillmar.Engine;

namespace Quillmar.Game;

public sealed class RoleState_Idle(RoleFSMComponent owner, AnimationLayer layer, RoleAnimSO animSO) : RoleMoveState(owner, RoleStateEnum.Idle, layer, animSO)
{
    protected override Clip Choose() => m_IsRiding ? m_AnimSO.ridingIdleClip : m_AnimSO.idleClip;
}
