using System;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// The player has done something on the farm, as <see cref="EventID.OnCheckFarmGuideStepFinish"/> tells. Arguments: what
/// (<see cref="FarmGuideTriggerType"/>), a place, and what exactly.
/// </summary>
public sealed class FarmGuideTrigger : ITrigger
{
    readonly FarmGuideGoal goal = new();
    Action<bool, ITrigger>? m_Listener;

    public bool isReady { get; private set; }

    public void SetParam(object?[] param)
    {
        goal.Type = param.Enum<FarmGuideTriggerType>(0);
        goal.Read(param, goal.Type == FarmGuideTriggerType.Unlock ? 2 : 3);
    }

    public void Start(Action<bool, ITrigger> l)
    {
        m_Listener = l;
        EventSystem.S.Register(EventID.OnCheckFarmGuideStepFinish, OnEventListener);
    }

    void OnEventListener(int key, params object[] args)
    {
        if (!goal.IsMeant(args))
            return;
        isReady = goal.Type != FarmGuideTriggerType.Event && goal.IsReached(args, exactly: true);
        m_Listener?.Invoke(isReady, this);
    }

    public void Stop()
    {
        m_Listener = null;
        EventSystem.S.UnRegister(EventID.OnCheckFarmGuideStepFinish, OnEventListener);
    }
}
