using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

public sealed class RoleState_Idle(RoleFSMComponent owner, AnimationLayer layer, RoleAnimSO animSO) : RoleMoveState(owner, RoleStateEnum.Idle, layer, animSO)
{
    /// <summary>Legs that go on walking would slide.</summary>
    protected override float Fade => 0.12f;

    protected override Clip Choose() => m_IsRiding ? m_AnimSO.ridingIdleClip : m_AnimSO.idleClip;

    public override void Enter(EntityMonoBase entity)
    {
        base.Enter(entity);
        // Not in step with those beside.
        if (m_AnimState!.Time == 0)
            m_AnimState.Time = RandomHelper.Range(0, 0.9f) * m_AnimState.Clip.Seconds;
        m_AnimState.OnEnd(DoNext);
    }

    /// <summary>Who waits for long breathes, looks around, wipes his brow.</summary>
    void DoNext() => m_AnimLayer.Play(Choose(), 0.3f).OnEnd(DoNext);
}
