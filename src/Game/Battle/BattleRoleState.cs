/*
 * Holds the states that a racer's state machine switches between; entering one fades to its clip.
 * Only the chop reports back: its hit sends OnBattleChopHit, and its end sends
 * OnBattleRoleActioned, on which BattleRoleCtrller leaves the state.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Something that a lumberjack does in a duel until he does something else.</summary>
public class BattleRoleState(BattleRoleFSMComponent owner, RoleStateEnum state, AnimationMixer anim, Clip clip)
    : EntityFSMState<EntityMonoBase>(owner)
{
    protected const float FadeSeconds = 0.2f;

    protected AnimationMixer m_Anim => anim;
    protected Clip m_Clip => clip;

    /// <summary>
    /// Must equal the id under which the state is registered, because SetState compares it with the
    /// wanted id to skip repeats.
    /// </summary>
    public RoleStateEnum currentStateEnum => state;

    public override void Enter(EntityMonoBase entity) => m_Anim.Play(m_Clip, FadeSeconds);
}

/// <summary>
/// Shares its clip with the rest; only the id tells them apart.
/// </summary>
public sealed class BattleRoleState_Idle(BattleRoleFSMComponent owner, RoleStateEnum state, AnimationMixer anim, BattleRenderSO animSO)
    : BattleRoleState(owner, state, anim, animSO.idleClip);

/// <summary>He gets his breath back.</summary>
public sealed class BattleRoleState_Rest(BattleRoleFSMComponent owner, RoleStateEnum state, AnimationMixer anim, BattleRenderSO animSO)
    : BattleRoleState(owner, state, anim, animSO.idleClip);

public sealed class BattleRoleState_Win(BattleRoleFSMComponent owner, RoleStateEnum state, AnimationMixer anim, BattleRenderSO animSO)
    : BattleRoleState(owner, state, anim, animSO.winClip);

public sealed class BattleRoleState_Lose(BattleRoleFSMComponent owner, RoleStateEnum state, AnimationMixer anim, BattleRenderSO animSO)
    : BattleRoleState(owner, state, anim, animSO.loseClip);

/// <summary>One blow. The tree hears of the hit, the duel of the end.</summary>
public sealed class BattleRoleState_Chop(BattleRoleFSMComponent owner, RoleStateEnum state, AnimationMixer anim, BattleRenderSO animSO)
    : BattleRoleState(owner, state, anim, animSO.chopRightClip)
{
    /// <summary>
    /// Played from the start, so that a new blow passes its hit event again.
    /// </summary>
    public override void Enter(EntityMonoBase entity) => m_Anim.Play(m_Clip, FadeSeconds, FadeMode.FromStart)
        .OnEvent(0, () => OnChopHit(entity))
        .OnEnd(() => SendEvent(EventID.OnBattleRoleActioned, entity.entityID));

    /// <summary>
    /// Sends who struck, not how hard; the damage comes from CalcRoleDmg.
    /// </summary>
    static void OnChopHit(EntityMonoBase entity)
    {
        AudioMgr.S.PlaySound(AudioID.AUDIO_CHOP);
        SendEvent(EventID.OnBattleChopHit, entity.entityID);
    }
}
