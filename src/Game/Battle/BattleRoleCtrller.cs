/*
 * Takes one racer through a duel, turn by turn. SetDataPack comes first and adds the components;
 * StartBattleState needs the mixer that the render component sets once there is a body. DoAction
 * then either chops or refills stamina, and CalcRoleDmg works out a landed blow and charges for
 * it. Both kinds of turn end with OnBattleRoleActioned, whose handler puts the racer back into
 * Idle or Sitting.
 */
using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Somebody who races in a duel. Every blow costs as much stamina as it takes off the tree; without any he rests.</summary>
public class BattleRoleCtrller : EntityMonoBase
{
    BattleAttrPack m_DataPack = null!;
    BattleRoleRenderComponent m_RenderCompo = null!;
    BattleRoleFSMComponent m_MainFSM = null!;
    BattleSlideBar? m_StaBar;
    /// <summary>
    /// Stamina left. At 0 the next DoAction is a rest instead of a blow.
    /// </summary>
    int m_RuntimeSta;

    public int speed => m_DataPack.dex;

    public void SetDataPack(BattleAttrPack pack)
    {
        m_DataPack = pack.CloneValue();
        m_RenderCompo = AddComponent(new BattleRoleRenderComponent(LumberBattleMgr.S.renderConf!));
        m_MainFSM = AddComponent(new BattleRoleFSMComponent());
        Register(false);
    }

    public override void Register(bool manualActive)
    {
        base.Register(manualActive);
        EventSystem.S.Register(EventID.OnBattleRoleActioned, OnBattleRoleActioned);
    }

    public override void OnDesotrySelf()
    {
        base.OnDesotrySelf();
        EventSystem.S.UnRegister(EventID.OnBattleRoleActioned, OnBattleRoleActioned);
        m_StaBar = null;
    }

    /// <summary>Rested, with the stamina bar over the head.</summary>
    public void StartBattleState()
    {
        // The states must be registered before Idle can be set, and each keeps the mixer it is
        // given here.
        SetupState();
        m_MainFSM.SetState(RoleStateEnum.Idle);
        m_RuntimeSta = m_DataPack.sta;
        m_StaBar = BattleGamingPanel.S.ShowRoleHp(Transform.Position, 1);
    }

    /// <summary>All that he can do in a duel.</summary>
    protected virtual void SetupState()
    {
        var (fsm, mixer, conf) = (m_MainFSM, m_RenderCompo.mixer!, LumberBattleMgr.S.renderConf!);
        fsm.RegisterState(RoleStateEnum.Idle, new BattleRoleState_Idle(fsm, RoleStateEnum.Idle, mixer, conf));
        fsm.RegisterState(RoleStateEnum.Chopping, new BattleRoleState_Chop(fsm, RoleStateEnum.Chopping, mixer, conf));
        fsm.RegisterState(RoleStateEnum.Win, new BattleRoleState_Win(fsm, RoleStateEnum.Win, mixer, conf));
        fsm.RegisterState(RoleStateEnum.Lose, new BattleRoleState_Lose(fsm, RoleStateEnum.Lose, mixer, conf));
        fsm.RegisterState(RoleStateEnum.Sitting, new BattleRoleState_Rest(fsm, RoleStateEnum.Sitting, mixer, conf));
    }

    /// <summary>One turn: a blow, or a rest, in which somebody with luck finds time for a blow as well.</summary>
    public void DoAction()
    {
        if (m_RuntimeSta > 0)
        {
            m_MainFSM.SetState(RoleStateEnum.Chopping);
            return;
        }
        var chops = IsLucky(m_DataPack.boostRatio);
        // Refilled before the bar moves, so an extra blow has stamina to spend and the handler
        // chooses Idle afterwards.
        m_RuntimeSta = m_DataPack.sta;
        ShowStamina(() =>
        {
            if (chops)
            {
                Say(Define.BATTLE_ATTR_EXTRA_BOOST_NAME);
                m_MainFSM.SetState(RoleStateEnum.Chopping);
            }
            else
                EventSystem.S.Send(EventID.OnBattleRoleActioned, entityID);
        });
    }

    static bool IsLucky(float chance) => chance > 0 && RandomHelper.Range(0f, 1) < chance;

    /// <summary>Of the blow that has just landed. It is paid with stamina, some of which may come back.</summary>
    public int CalcRoleDmg()
    {
        // A critical blow doubles the cost too. With str 10 and sta 25, plain blows leave 15, 5
        // and 0; the last still deals its full 10.
        var dmg = m_DataPack.str;
        if (IsLucky(m_DataPack.critRatio))
        {
            dmg *= 2;
            Say(Define.BATTLE_ATTR_EXTRA_CRIT_NAME);
        }
        m_RuntimeSta = Math.Max(0, m_RuntimeSta - dmg);
        ShowStamina(Recover);
        return dmg;
    }

    void Recover()
    {
        // Recovery never lifts anyone from 0, so whether a rest comes next does not depend on when
        // this callback runs.
        if (m_RuntimeSta <= 0 || m_DataPack.recRatio <= 0)
            return;
        m_RuntimeSta += (int)MathF.Round(m_DataPack.recRatio * m_DataPack.sta);
        ShowStamina(null);
    }

    /// <summary>
    /// Without a bar the callback is dropped as well. A sta of 0 shows as empty instead of dividing
    /// by zero.
    /// </summary>
    void ShowStamina(Action? then) => m_StaBar?.SetProgress(m_DataPack.sta > 0 ? m_RuntimeSta / (float)m_DataPack.sta : 0, then);

    void Say(string key) => m_StaBar?.Tell(TDLanguageTable.Get(key));

    public void DoOverAction(bool win) => m_MainFSM.SetState(win ? RoleStateEnum.Win : RoleStateEnum.Lose);

    void OnBattleRoleActioned(int key, params object[] args)
    {
        // Every racer hears this event, so the id picks out his own. Leaving Chopping matters:
        // SetState ignores the state that is already current, and the next blow could not start.
        if (args.Int(0) == entityID)
            m_MainFSM.SetState(m_RuntimeSta <= 0 ? RoleStateEnum.Sitting : RoleStateEnum.Idle);
    }
}
