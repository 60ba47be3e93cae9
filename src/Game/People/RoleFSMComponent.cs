using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Decides what one half of a character's body does: the main one moves all of it, the upper one covers chest and arms.</summary>
public sealed class RoleFSMComponent : EntityFSMComponent
{
    public RoleBaseCtrller? role => m_Owner as RoleBaseCtrller;

    /// <summary>What an upper state started last; the upper idle fades it out.</summary>
    public PlayingClip? upperAnimState { get; private set; }

    /// <summary>Idle before the first state.</summary>
    public RoleStateEnum roleState => (fsmMachine?.currentState as RoleFSMState)?.currentStateEnum ?? RoleStateEnum.Idle;
    public RoleStateEnum prevRoleState => (fsmMachine?.previousState as RoleFSMState)?.currentStateEnum ?? RoleStateEnum.Idle;

    public void RegisterState(RoleStateEnum id, RoleFSMState state) => fsmMachine?.stateFactory?.RegisterState(id, state);

    /// <param name="force">Also if the state is the current one already.</param>
    public void SetState(RoleStateEnum id, bool force = false)
    {
        if (fsmMachine == null || !force && fsmMachine.currentState != null && roleState == id)
            return;
        fsmMachine.SetCurrentStateByID(id);
    }

    public void SetUpperAnimState(PlayingClip? state) => upperAnimState = state;

    public override void DoClean()
    {
        var states = fsmMachine?.stateFactory?.GetStatesMap();
        base.DoClean();
        foreach (var state in states?.Values ?? [])
            (state as RoleFSMState)?.DisposeState();
    }
}
