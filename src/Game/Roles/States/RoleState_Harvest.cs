using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Bends down and sweeps. All handwork that has no movement of its own looks like this.</summary>
public sealed class RoleState_Harvest(RoleFSMComponent owner, RoleStateEnum state, AnimationLayer layer, RoleAnimSO animSO) : RoleFSMState(owner, state, layer, animSO)
{
    public override void Enter(EntityMonoBase entity)
    {
        var playing = m_AnimLayer.Play(m_AnimSO.harvestClip, 0.2f, FadeMode.FromStart);
        playing.Speed = 1.5f;
        if (currentStateEnum == RoleStateEnum.Harvesting)
            m_RoleOwnerFSM.SetUpperAnimState(playing);
        TellWorkState(entity);
    }
}
