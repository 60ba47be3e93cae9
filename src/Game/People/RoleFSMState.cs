using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Something that a character's body does. It plays on the layer of its machine.</summary>
public abstract class RoleFSMState(RoleFSMComponent owner, RoleStateEnum state,
    AnimationLayer layer, RoleAnimSO animSO) : EntityFSMState<EntityMonoBase>(owner)
{
    protected readonly RoleFSMComponent m_RoleOwnerFSM = owner;
    protected readonly AnimationLayer m_AnimLayer = layer;
    protected readonly RoleAnimSO m_AnimSO = animSO;

    public RoleStateEnum currentStateEnum { get; } = state;

    protected bool IsCurrent => m_RoleOwnerFSM.fsmMachine?.currentState == this;

    protected void TellWorkState(EntityMonoBase entity) => SendEvent(EventID.OnRoleEnterWorkState, entity.entityID, currentStateEnum);

    /// <summary>The character is gone for good.</summary>
    public virtual void DisposeState() { }
}

/// <summary>What a character's body does, below or above the belt. The lumber battle uses the same numbers.</summary>
public enum RoleStateEnum
{
    Idle, Walk, Run, Collect, Sitting, Check, Carrying, Harvesting, ShakeTree, Chopping, Digging, Fishing, Win, Lose,
}
