/*
 * Fills in the porter's cycle for timber. Search picks the nearest available tree and walks there,
 * OnArrived hands it to the chop component, and Work watches the tree and the pack. A full pack
 * leads through TakeLoadHome to Carry, which tells the workplace, and the base class searches
 * again once the pack is empty. DropTree gives up the chosen tree both here and in the chop
 * component, so the two agree on the target.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Fells the trees that belong to a timber yard, and brings the logs there.</summary>
public class EmpTimberCtrller : EmpPorterCtrller
{
    const float ChopRadius = 1.2f, Distance = 0.8f;

    /// <summary>In the hand as long as there is something to chop.</summary>
    [Authored] public SceneObject? m_ObjAxe;

    TreeCtrller? m_FocusTree;
    RoleChopTriggerComponent? m_ChopCompo;

    public override void Register(bool manualActive)
    {
        base.Register(manualActive);
        if (TDSoilConfTable.GetData(workplaceId) is not { } conf)
        {
            Log.e($"No timber yard has the id {workplaceId}: {Object.Name} has no work");
            return;
        }
        m_ChopCompo = AddComponent(new RoleChopTriggerComponent(workerId, conf.toolUpId, ChopRadius));
        backpack = AddComponent(new RoleBackpackComponent(conf.workerPackUpId, workerId, forceClean: false));
    }

    public override void StartLogic()
    {
        base.StartLogic();
        // Chops only the tree it has chosen. Switching off also says that there is nothing to chop: do not listen yet.
        EventSystem.S.Send(EventID.OnRoleTriggerSet, entityID, false);
        Listen(EventID.OnNothingToChop, OnNothingToChop);
    }

    public override void TickOnActive(float deltaTime)
    {
        base.TickOnActive(deltaTime);
        // Until the hands are down again.
        m_ObjAxe?.SetActive(curUpperState is RoleStateEnum.Chopping or RoleStateEnum.Digging || m_AnimMixer?.Layers[1].Weight > 0.3f);
    }

    protected override void Search()
    {
        FarmMgr.S.CleanChopDesire(entityID);
        // Null when Register found no row for the workplace: the state then stays Searching and no
        // tree is sought.
        if (m_ChopCompo == null)
            return;
        if (isPackFull)
        {
            TakeLoadHome();
            return;
        }
        m_FocusTree = FarmMgr.S.GetNearestAvailableTree(workplaceId, Transform.Position);
        if (m_FocusTree?.GetTrsInteract() is not { } trunk)
        {
            // There is no tree, or none with a place to interact. Resting makes him wait for 1
            // second, and m_LastState then leads back to Searching.
            m_ChopCompo.CleanTargetTree(m_FocusTree);
            (m_LastState, empState) = (StateEnum.Searching, StateEnum.Resting);
            return;
        }
        (m_RestTime, empState) = (0, StateEnum.Waiting);
        FarmMgr.S.ShowChopDesire(entityID, m_FocusTree);
        TakePlace(BeforeTrunk(trunk.Position), trunk.Position - Transform.Position, OnArrived);
    }

    Vector3 BeforeTrunk(Vector3 trunk)
    {
        // Stops 0.8 from the trunk on the side he comes from: with the trunk at x = 0 and him at x
        // = 5, the place is x = 0.8. If he stands on the trunk there is no direction to normalize,
        // and the trunk itself is the place.
        var way = Transform.Position - trunk;
        return way.Length() < 1e-5f ? trunk : trunk + Vector3.Normalize(way) * Distance;
    }

    void OnArrived()
    {
        if (isPackFull)
            TakeLoadHome();
        else
        {
            empState = StateEnum.Working;
            if (m_FocusTree != null)
                m_ChopCompo?.AddTreeToTarget(m_FocusTree);
        }
    }

    protected override void Work()
    {
        if (!m_FocusTree.Exists() || m_FocusTree.GetTrsInteract() == null)
        {
            empState = StateEnum.Searching;
            DropTree();
        }
        // Comes last, so that a full pack overrides the search chosen above. The tree is then
        // dropped a second time, with null.
        if (isPackFull)
            TakeLoadHome();
    }

    void TakeLoadHome()
    {
        DropTree();
        empState = StateEnum.Carrying;
    }

    void DropTree()
    {
        // The field is emptied before the call, so that whatever the call sets off finds no chosen
        // tree here.
        var tree = m_FocusTree;
        m_FocusTree = null;
        m_ChopCompo?.CleanTargetTree(tree);
    }

    protected override void Carry()
    {
        FarmMgr.S.CleanChopDesire(entityID);
        // Set before the event: if the pack is emptied while it is being sent, OnRolePackEmpty
        // already finds Submiting and can go on to Searching.
        empState = StateEnum.Submiting;
        EventSystem.S.Send(EventID.OnEmpCarryIn, this, workplaceId);
    }

    void OnNothingToChop(int key, params object[] args)
    {
        if (args.Length < 1 || args.Int(0) != entityID || empState != StateEnum.Working)
            return;
        // The state changes before the tree is dropped, so the same event, raised again by the
        // drop, fails the test for Working.
        empState = StateEnum.Searching;
        DropTree();
    }

    public override void OnDesotrySelf()
    {
        base.OnDesotrySelf();
        (m_FocusTree, m_ChopCompo) = (null, null);
    }
}
