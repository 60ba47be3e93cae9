using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// The player takes a seat that invites him, until he is steered again. Only his figure goes there: seats are solid, and
/// he walks on from where he stood.
/// </summary>
public sealed class RoleSitComponent(AnimationMixer figure, RoleAnimSO moves) : EntityComponent
{
    const float HopSeconds = 0.25f;

    bool isRiding, isSitting;
    /// <summary>A seat waits to hear that he has left it.</summary>
    bool isInvited;

    public override void DoStart()
    {
        EventSystem.S.Register(EventID.OnRoleSit, OnRoleSit);
        EventSystem.S.Register(EventID.OnRoleActiveRide, OnRoleActiveRide);
    }

    void OnRoleActiveRide(int key, params object[] args)
    {
        if (args is not [int id, bool rides, ..] || id != ownerId)
            return;
        isRiding = rides;
        GetUp();
    }

    void OnRoleSit(int key, params object[] args)
    {
        if (args is not [Transform seat, ..])
            return;
        isInvited = true;
        if (isRiding)
            return;
        isSitting = true;
        Tweens.Kill(figure.Transform);
        figure.Transform.JumpTo(seat.Position, 0.3f, HopSeconds);
        figure.Transform.TurnTo(seat.Rotation, HopSeconds);
        figure.Layers[0].Play(moves.sitClip, HopSeconds);
    }

    public override void DoTick(float deltaTime)
    {
        if (!isInvited || m_Owner is not RoleBaseCtrller { curStateMain: not RoleStateEnum.Idle })
            return;
        isInvited = false;
        GetUp();
        EventSystem.S.Send(EventID.OnRoleStandUp, m_Owner.Transform);
    }

    void GetUp()
    {
        if (!isSitting)
            return;
        isSitting = false;
        Tweens.Kill(figure.Transform);
        figure.Transform.MoveLocallyTo(default, HopSeconds / 2);
        figure.Transform.TurnLocallyTo(Quaternion.Identity, HopSeconds / 2);
    }

    public override void DoClean()
    {
        EventSystem.S.UnRegister(EventID.OnRoleSit, OnRoleSit);
        EventSystem.S.UnRegister(EventID.OnRoleActiveRide, OnRoleActiveRide);
        base.DoClean();
    }
}
