namespace Quillmar.Game;

/// <summary>What somebody does in a duel.</summary>
public sealed class BattleRoleFSMComponent : EntityFSMComponent
{
    /// <summary>Idle before the first state.</summary>
    public RoleStateEnum roleState => (fsmMachine?.currentState as BattleRoleState)?.currentStateEnum ?? RoleStateEnum.Idle;
    public RoleStateEnum prevRoleState => (fsmMachine?.previousState as BattleRoleState)?.currentStateEnum ?? RoleStateEnum.Idle;

    public void RegisterState(RoleStateEnum id, BattleRoleState state) => fsmMachine?.stateFactory?.RegisterState(id, state);

    /// <param name="force">Also if the state is the current one already.</param>
    public void SetState(RoleStateEnum id, bool force = false)
    {
        if (fsmMachine != null && (force || fsmMachine.currentState == null || roleState != id))
            fsmMachine.SetCurrentStateByID(id);
    }
}
