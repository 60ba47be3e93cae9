using Tolvane;

namespace Quillmar.Game;

/// <summary>A worker who fills a pack somewhere and empties it at the workplace, over and over.</summary>
public abstract class EmpPorterCtrller : RoleWorkerCtrller
{
    public enum StateEnum
    {
        /// <summary>Has told the workplace of the load, and waits until the pack is empty.</summary>
        Submiting,
        /// <summary>The pack is full.</summary>
        Carrying,
        Searching,
        /// <summary>Is being loaded, or chops.</summary>
        Working,
        Resting,
        /// <summary>Until the rest is over or something happens.</summary>
        Waiting,
    }

    /// <summary>Where a rest leads back to.</summary>
    protected StateEnum m_LastState;

    public StateEnum empState { get; protected set; } = StateEnum.Searching;

    protected bool isPackFull => PackMgr.S.IsRolePackFull(workerId);

    public override void StartLogic()
    {
        base.StartLogic();
        empState = StateEnum.Searching;
        Listen(EventID.OnRolePackEmpty, OnRolePackEmpty);
    }

    public override void TickOnActive(float deltaTime)
    {
        base.TickOnActive(deltaTime);
        switch (empState)
        {
            case StateEnum.Searching:
                Search();
                break;
            case StateEnum.Working:
                Work();
                break;
            case StateEnum.Carrying:
                Carry();
                break;
            case StateEnum.Resting:
                m_RestTime = 1;
                empState = StateEnum.Waiting;
                break;
            case StateEnum.Waiting when IsRestOver(deltaTime):
                empState = m_LastState;
                break;
        }
    }

    protected abstract void Search();
    protected abstract void Work();
    protected abstract void Carry();

    void OnRolePackEmpty(int key, params object[] args)
    {
        if (args.Length > 0 && args.Int(0) == workerId && empState == StateEnum.Submiting)
            empState = StateEnum.Searching;
    }
}
