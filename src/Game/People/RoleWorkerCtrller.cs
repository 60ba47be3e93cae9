using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Somebody who works for a building, the player included.</summary>
public class RoleWorkerCtrller : RoleBaseCtrller
{
    internal int m_RoleWorkerId = -1;
    protected int m_WorkForBuildingId = -1;
    protected ItemTypeEnum m_WorkForType;
    protected Vector3 m_BasePos;
    protected float m_RestTime;
    readonly EventRegisterHelper listening = new();

    /// <summary>The index of the pack: 1 for the player; the staff of a building counts down from -100 times its id.</summary>
    public int workerId => m_RoleWorkerId;
    public int workplaceId => m_WorkForBuildingId;
    /// <summary>None for those who carry nothing.</summary>
    public RoleBackpackComponent? backpack { get; protected set; }
    public RoleStateEnum curUpperState => curStateUpper;

    public void AllocateWorkerId(int id) => m_RoleWorkerId = id;

    /// <summary>Places the worker there. To be called before it is registered: it looks up what its workplace gives it.</summary>
    public void SetWorkplaceInfo(int buildingId, ItemTypeEnum type, Vector3 basePos)
    {
        (m_WorkForBuildingId, m_WorkForType, m_BasePos) = (buildingId, type, basePos);
        Transform.Position = basePos;
    }

    /// <summary>Until the character is destroyed.</summary>
    protected void Listen(EventID key, OnEvent handler)
    {
        listening.eventSystem ??= EventSystem.S;
        listening.Register(key, handler);
    }

    public override void OnDesotrySelf()
    {
        base.OnDesotrySelf();
        listening.UnRegisterAll();
    }

    /// <summary>Once, when the time of rest is over. Without a rest it waits for something else.</summary>
    protected bool IsRestOver(float deltaTime)
    {
        if (m_RestTime <= 0)
            return false;
        m_RestTime -= deltaTime;
        return m_RestTime <= 0;
    }

    public void SetWorkState(RoleStateEnum state) => m_UpperFSM?.SetState(state);

    protected override void SetupState()
    {
        base.SetupState();
        if (m_AnimMixer == null || m_MainFSM == null || m_UpperFSM == null)
            return;
        var (lower, upper) = (m_AnimMixer.Layers[0], m_AnimMixer.Layers[1]);
        m_MainFSM.RegisterState(RoleStateEnum.ShakeTree, new RoleState_ShakeTree(m_MainFSM, lower, m_AnimSO));
        m_UpperFSM.RegisterState(RoleStateEnum.Idle, new RoleState_UpperIdle(m_UpperFSM, upper, m_AnimSO));
        m_UpperFSM.RegisterState(RoleStateEnum.Harvesting, new RoleState_Harvest(m_UpperFSM, upper, m_AnimSO));
        m_UpperFSM.RegisterState(RoleStateEnum.Chopping, new RoleState_Chopping(m_UpperFSM, RoleStateEnum.Chopping, upper, m_AnimSO));
        m_UpperFSM.RegisterState(RoleStateEnum.Digging, new RoleState_Digging(m_UpperFSM, upper, m_AnimSO));
        m_UpperFSM.RegisterState(RoleStateEnum.Fishing, new RoleState_Fishing(m_UpperFSM, upper, m_AnimSO));
    }
}
