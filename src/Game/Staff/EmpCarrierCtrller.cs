using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Brings a factory what it works up. The workplace says where to fetch it.</summary>
public class EmpCarrierCtrller : EmpPorterCtrller
{
    Tween? announcing;
    bool isLoaded;

    /// <summary>The upgrade that gives the pack its capacity.</summary>
    protected virtual int? PackUpgrade => TDFactoryConfTable.GetData(workplaceId)?.workerPackUpId;
    /// <summary>Starts with what the pack held when the game was saved.</summary>
    protected virtual bool KeepsLoad => false;

    public override void Register(bool manualActive)
    {
        base.Register(manualActive);
        if (PackUpgrade is { } upgrade)
            backpack = AddComponent(new RoleBackpackComponent(upgrade, workerId, forceClean: !KeepsLoad));
    }

    public override void StartLogic()
    {
        base.StartLogic();
        Listen(EventID.OnEmpCarryOut, OnEmpCarryOut);
        Listen(EventID.OnRolePackFull, OnRolePackFull);
    }

    /// <summary>The hands hold the load, as long as there is one.</summary>
    public override void TickOnActive(float deltaTime)
    {
        base.TickOnActive(deltaTime);
        if (isLoaded == backpack is { isEmpty: false })
            return;
        isLoaded = !isLoaded;
        if (isLoaded)
            m_AnimMixer?.Layers[1].Play(m_AnimSO.customerCarryClip, 0.2f, FadeMode.FromStart);
        else
            m_AnimMixer?.Layers[1].FadeTo(0, 0.3f);
    }

    protected override void Search()
    {
        if (isPackFull)
        {
            empState = StateEnum.Carrying;
            return;
        }
        (m_RestTime, m_LastState, empState) = (2, StateEnum.Searching, StateEnum.Waiting);
        // The workplace may answer within this call; without an answer the question is asked again.
        EventSystem.S.Send(EventID.OnEmpRequestToWork, workplaceId, this);
    }

    protected override void Work()
    {
        if (isPackFull)
            empState = StateEnum.Carrying;
    }

    protected override void Carry()
    {
        // Only the call below ends this waiting.
        (m_RestTime, empState) = (0, StateEnum.Waiting);
        announcing = Tweens.Call(0.8f, () =>
        {
            EventSystem.S.Send(EventID.OnEmpCarryIn, this, workplaceId);
            empState = StateEnum.Submiting;
        }, TweenClock.Real).For(this);
    }

    void OnEmpCarryOut(int key, params object[] args)
    {
        if (args.Length > 0 && args[0] == this)
            empState = StateEnum.Working;
    }

    void OnRolePackFull(int key, params object[] args)
    {
        if (args.Length > 0 && args.Int(0) == workerId && empState == StateEnum.Working)
            empState = StateEnum.Carrying;
    }

    public override void OnDesotrySelf()
    {
        base.OnDesotrySelf();
        announcing?.Kill();
    }
}
