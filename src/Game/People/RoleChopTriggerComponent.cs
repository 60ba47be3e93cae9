using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// Lets a character chop what is in reach. As long as there is something, the arms swing the axe; every hit strikes all
/// trees in reach, and a tree that is used up gives two logs.
/// </summary>
/// <param name="packIndex">Gets the wood.</param>
/// <param name="toolId">The upgrade whose value is the damage of a hit.</param>
public sealed class RoleChopTriggerComponent(int packIndex, int toolId, float triggerRadius) : EntityComponent
{
    const int LogsOfTree = 2;

    /// <summary>The camera dips by six hundredths.</summary>
    const float LandingJolt = 2.7f;

    /// <summary>How many of its colliders are in reach.</summary>
    sealed class Target(TreeCtrller tree)
    {
        public readonly TreeCtrller Tree = tree;
        public int Contacts = 1;
    }

    /// <summary>The first one decides how it is chopped.</summary>
    readonly List<Target> m_ChoppableTrees = [];
    RoleFarmTriggerCtrller? m_Trigger;

    public override void InitComponent(EntityMonoBase owner)
    {
        base.InitComponent(owner);
        m_Trigger = owner.Object.GetBelow<RoleFarmTriggerCtrller>(includeInactive: true);
        if (m_Trigger == null && FarmMgr.S.GetNameRes("Pre_RoleTrigger") is { } template)
            m_Trigger = Templates.Instantiate(template, owner.Transform).Get<RoleFarmTriggerCtrller>();
        if (m_Trigger != null)
        {
            m_Trigger.BindToEntity(owner);
            m_Trigger.SetColRadius(triggerRadius);
            (m_Trigger.onEnter, m_Trigger.onExit) = (OnEnter, OnExit);
        }
        EventSystem.S.Register(EventID.OnRoleChopHit, OnRoleChopHit);
        EventSystem.S.Register(EventID.OnRoleTriggerSet, OnRoleTriggerSet);
    }

    public override void DoTick(float deltaTime) { }

    void OnEnter(Collider other)
    {
        // One that grows again comes out of nothing; it counts from the next time on.
        if (other.Object.Tag != "Tree" || other.Transform.LocalScale == default
            || other.Object.GetAbove<TreeCtrller>() is not { } tree || !tree.IsTreeChoppable())
            return;
        if (Find(tree) is { } known)
            known.Contacts++;
        else
            m_ChoppableTrees.Add(new(tree));
        CheckTreeCount();
    }

    void OnExit(Collider other)
    {
        if (other.Object.Tag != "Tree")
            return;
        if (other.Object.GetAbove<TreeCtrller>() is { } tree && Find(tree) is { } known && --known.Contacts <= 0)
            m_ChoppableTrees.Remove(known);
        CheckTreeCount();
    }

    Target? Find(TreeCtrller tree)
    {
        foreach (var target in m_ChoppableTrees)
            if (target.Tree == tree)
                return target;
        return null;
    }

    public void AddTreeToTarget(TreeCtrller tree)
    {
        if (Find(tree) == null)
            m_ChoppableTrees.Add(new(tree));
        CheckTreeCount();
    }

    public void CleanTargetTree(TreeCtrller? tree)
    {
        if (tree == null || Find(tree) is not { } known)
            return;
        m_ChoppableTrees.Remove(known);
        CheckTreeCount();
    }

    /// <summary>Chops, cuts up or stops, as the trees in reach demand.</summary>
    void CheckTreeCount()
    {
        if (m_ChoppableTrees.Count == 0)
        {
            SetUpperState(RoleStateEnum.Idle);
            EventSystem.S.Send(EventID.OnNothingToChop, ownerId);
        }
        else if (m_ChoppableTrees[0].Tree.state == TreeStateEnum.Stand)
            SetUpperState(RoleStateEnum.Chopping);
        else if (m_ChoppableTrees[0].Tree.state == TreeStateEnum.Fallen)
            SetUpperState(RoleStateEnum.Digging);
    }

    void SetUpperState(RoleStateEnum state) => EventSystem.S.Send(EventID.OnRoleChangeState, ownerId, false, state);

    void OnRoleTriggerSet(int key, params object[] args)
    {
        if (args.Length < 2 || args.Int(0) != ownerId)
            return;
        var isOn = args.Get<bool>(1);
        m_Trigger?.SetTriggerState(isOn);
        if (isOn)
            return;
        m_ChoppableTrees.Clear();
        CheckTreeCount();
    }

    void OnRoleChopHit(int key, params object[] args)
    {
        if (args.Length < 1 || m_Owner == null || args.Int(0) != ownerId)
            return;
        AudioMgr.S.PlaySound3D(AudioID.AUDIO_CHOP, m_Owner.Object, 3, 15);
        m_Trigger?.m_PsChips?.Play();
        var damage = WorldInfoMgr.data.mapData.GetCurMapUpgradeData().GetValue(toolId);
        var isFelling = false;
        for (var i = m_ChoppableTrees.Count - 1; i >= 0; i--)
        {
            var tree = m_ChoppableTrees[i].Tree;
            var stood = tree.Exists() && tree.state == TreeStateEnum.Stand;
            if (tree.Exists() && tree.OnChop(damage) is >= 0 and var kind)
                TakeWood(tree, kind);
            isFelling |= stood && tree.state == TreeStateEnum.Waiting;
            if (!tree.Exists() || !tree.IsTreeChoppable())
                m_ChoppableTrees.RemoveAt(i);
        }
        // The player feels what he has felled, not the trees of his staff.
        if (isFelling && packIndex == Define.PLAYER_ROLE_ID)
            Tweens.Call(TreeCtrller.FallSeconds, static () => GameCamMgr.S.Jolt(LandingJolt));
        CheckTreeCount();
    }

    void TakeWood(TreeCtrller tree, int kind)
    {
        var template = FarmMgr.S.GetItemRes(ItemTypeEnum.Wood, kind);
        if (template == null)
            Log.e("The item table has no model for logs of kind {0}", kind);
        for (var i = 0; i < LogsOfTree && template != null; i++)
            TakeLog(Clones.Take(template), tree.GetChoppedPosition(), kind);
        if (packIndex == Define.PLAYER_ROLE_ID)
            PromotionMgr.S.AddPlayerChopPromoCount();
    }

    /// <summary>It flies onto the back; what finds no room lies there for a moment and is lost.</summary>
    void TakeLog(SceneObject log, Vector3 place, int kind)
    {
        (log.Transform.Position, log.Transform.Angles) = (place, new(0, 158, 0));
        if (PackMgr.S.IsRolePackFull(packIndex) || m_Owner is not RoleWorkerCtrller { backpack: { } backpack })
        {
            Tweens.Call(1, () => Clones.GiveBack(log)).For(log);
            return;
        }
        backpack.Catch(log, delay: 0.2f);
        PackMgr.S.AddRolePackItem(packIndex, ItemTypeEnum.Wood, kind);
    }

    public override void DoClean()
    {
        base.DoClean();
        EventSystem.S.UnRegister(EventID.OnRoleChopHit, OnRoleChopHit);
        EventSystem.S.UnRegister(EventID.OnRoleTriggerSet, OnRoleTriggerSet);
        if (m_Trigger != null)
            (m_Trigger.onEnter, m_Trigger.onExit) = (null, null);
        m_Trigger = null;
        m_ChoppableTrees.Clear();
    }
}
