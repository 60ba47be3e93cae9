using Quillmar.Engine;

namespace Quillmar.Game;

public sealed class RoleState_Idle(RoleFSMComponent owner,
    AnimationLayer layer, RoleAnimSO animSO) : RoleMoveState(owner, RoleStateEnum.Idle, layer, animSO)
{
    int moves;

    /// <summary>Legs that go on walking would slide.</summary>
    protected override float Fade => 0.12f;

    protected override Clip Choose() => m_IsRiding ? m_AnimSO.ridingIdleClip : m_AnimSO.idleClip;

    public override void Enter(EntityMonoBase entity)
    {
        base.Enter(entity);
        // Not in step with those beside.
        if (m_AnimState!.Time == 0)
            m_AnimState.Time = 0.9f * Chance.At(entity.entityID, ++moves) * m_AnimState.Clip.Seconds;
        if (!m_IsRiding)
            m_AnimState.OnEnd(() => DoNext(entity));
    }

    /// <summary>Who waits for long breathes, looks around, wipes his brow.</summary>
    void DoNext(EntityMonoBase entity)
    {
        var next = m_AnimSO.idleClips[(int)(Chance.At(entity.entityID, ++moves) * m_AnimSO.idleClips.Count)];
        m_AnimLayer.Play(next, 0.3f).OnEnd(() => DoNext(entity));
    }
}
