/*
 * Plays the same clip for several kinds of work, which differ only in the state they carry.
 * Entering starts the clip from its beginning, half as fast again as normal, and then sends the
 * state with the character's id, so that listeners learn which work has begun.
 */
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Bends down and sweeps. All handwork that has no movement of its own looks like this.</summary>
public abstract class RoleHandworkState(RoleFSMComponent owner, RoleStateEnum state,
    AnimationLayer layer, RoleAnimSO animSO) : RoleFSMState(owner, state, layer, animSO)
{
    public override void Enter(EntityMonoBase entity)
    {
        var playing = m_AnimLayer.Play(m_AnimSO.harvestClip, 0.2f, FadeMode.FromStart);
        playing.Speed = 1.5f;
        // Only the harvest leaves its clip with the machine, where the upper idle finds it to fade
        // it out. The other kinds leave whatever was stored there before.
        if (currentStateEnum == RoleStateEnum.Harvesting)
            m_RoleOwnerFSM.SetUpperAnimState(playing);
        TellWorkState(entity);
    }
}

public sealed class RoleState_Harvest(RoleFSMComponent owner,
    AnimationLayer layer, RoleAnimSO animSO) : RoleHandworkState(owner, RoleStateEnum.Harvesting, layer, animSO);

public sealed class RoleState_ShakeTree(RoleFSMComponent owner,
    AnimationLayer layer, RoleAnimSO animSO) : RoleHandworkState(owner, RoleStateEnum.ShakeTree, layer, animSO);

public sealed class RoleState_Fishing(RoleFSMComponent owner,
    AnimationLayer layer, RoleAnimSO animSO) : RoleHandworkState(owner, RoleStateEnum.Fishing, layer, animSO);

public sealed class RoleState_Collect(RoleFSMComponent owner,
    AnimationLayer layer, RoleAnimSO animSO) : RoleHandworkState(owner, RoleStateEnum.Collect, layer, animSO);

public sealed class RoleState_Carrying(RoleFSMComponent owner,
    AnimationLayer layer, RoleAnimSO animSO) : RoleHandworkState(owner, RoleStateEnum.Carrying, layer, animSO);
