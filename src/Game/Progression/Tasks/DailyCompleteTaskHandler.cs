using Tolvane;

namespace Quillmar.Game;

/// <summary>Counts the rewards of chain tasks.</summary>
public class DailyCompleteTaskHandler : AbstractTaskHandler
{
    /// <summary>The rewards before this task. The one that made it the next of its chain is still being told about.</summary>
    int before;

    public override void RegisterEvent()
    {
        before = WorldInfoMgr.data.taskData.totalTaskCount;
        EventSystem.S.Register(EventID.OnTaskRewarded, OnEventTrigger);
    }

    public override void UnRegisterEvent() => EventSystem.S.UnRegister(EventID.OnTaskRewarded, OnEventTrigger);

    public override void TriggerTaskProgress(object[] args)
    {
        if (args.Length > 0 && WorldInfoMgr.data.taskData.totalTaskCount > before && !TaskMgr.S.IsExtraTask(args.Int(0)))
            m_Recorder?.AddCurrent(1);
    }
}
