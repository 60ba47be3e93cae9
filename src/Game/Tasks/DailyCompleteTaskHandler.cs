using Tolvane;

namespace Quillmar.Game;

/// <summary>Counts the rewards of chain tasks.</summary>
public class DailyCompleteTaskHandler() : AbstractTaskHandler(EventID.OnTaskRewarded)
{
    /// <summary>The rewards before this task. The one that made it the next of its chain is still being told about.</summary>
    int before;

    public override void RegisterEvent()
    {
        before = WorldInfoMgr.data.taskData.totalTaskCount;
        base.RegisterEvent();
    }

    public override void TriggerTaskProgress(object[] args)
    {
        if (args.Length > 0 && WorldInfoMgr.data.taskData.totalTaskCount > before && !TaskMgr.S.IsExtraTask(args.Int(0)))
            m_Recorder?.AddCurrent(1);
    }
}
