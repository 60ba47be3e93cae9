/*
 * Plays one animation at a time for an entity in a duel. SetupState registers five states under
 * their enum values, and SetState then picks one by that value, so the setup comes first. A state
 * starts its clip on Enter; the chop also reports its hit and its end as events with the entity's
 * ID. The end of a clip changes no state here.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>What somebody does in a duel.</summary>
public sealed class BattleRoleFSMComponent : EntityFSMComponent
{
    public RoleStateEnum roleState => (fsmMachine?.currentState as BattleRoleState)?.currentStateEnum ?? RoleStateEnum.Idle;

    public void SetupState(AnimationMixer mixer, BattleRenderSO conf)
    {
        RegisterState(new(this, RoleStateEnum.Idle, mixer, conf.idleClip));
        RegisterState(new(this, RoleStateEnum.Sitting, mixer, conf.idleClip));
        RegisterState(new(this, RoleStateEnum.Win, mixer, conf.winClip));
        RegisterState(new(this, RoleStateEnum.Lose, mixer, conf.loseClip));
        RegisterState(new BattleRoleState_Chop(this, mixer, conf.chopRightClip));
    }

    void RegisterState(BattleRoleState state) => fsmMachine?.stateFactory?.RegisterState(state.currentStateEnum, state);

    /// <summary>What he does already goes on.</summary>
    public void SetState(RoleStateEnum state)
    {
        // While no state is current, roleState reads Idle. Without the null test a first
        // SetState(Idle) would be skipped and no clip would start.
        if (fsmMachine != null && (fsmMachine.currentState == null || roleState != state))
            fsmMachine.SetCurrentStateByID(state);
    }
}

/// <summary>Something that he does until he does something else.</summary>
public class BattleRoleState(BattleRoleFSMComponent owner, RoleStateEnum state, AnimationMixer mixer, Clip clip)
    : EntityFSMState<EntityMonoBase>(owner)
{
    protected const float FadeSeconds = 0.2f;

    protected AnimationMixer m_Anim => mixer;
    protected Clip m_Clip => clip;

    public RoleStateEnum currentStateEnum => state;

    public override void Enter(EntityMonoBase entity) => m_Anim.Play(m_Clip, FadeSeconds);
}

/// <summary>One blow. The tree hears of the hit, the duel of the end.</summary>
public sealed class BattleRoleState_Chop(BattleRoleFSMComponent owner, AnimationMixer mixer, Clip clip)
    : BattleRoleState(owner, RoleStateEnum.Chopping, mixer, clip)
{
    /// <summary>
    /// FromStart lets each new blow begin at the start of the clip. SetState ignores Chopping while
    /// it is current, so another state has to come between two blows.
    /// </summary>
    public override void Enter(EntityMonoBase entity) => m_Anim.Play(m_Clip, FadeSeconds, FadeMode.FromStart)
        .OnEvent(0, () =>
        {
            AudioMgr.S.PlaySound(AudioID.AUDIO_CHOP);
            SendEvent(EventID.OnBattleChopHit, entity.entityID);
        })
        .OnEnd(() => SendEvent(EventID.OnBattleRoleActioned, entity.entityID));
}
