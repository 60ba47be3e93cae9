namespace Quillmar.Game;

/// <summary>The reward of a daily task was not taken yet.</summary>
public class RedpointListener_Task() : RedpointListener(EventID.OnTaskCanReward, EventID.OnTaskRewarded, EventID.OnNewDay)
{
    public override bool IsReady() => WorldInfoMgr.data.taskData.lstDailyTasks.Exists(static task => task.IsCompleteCanReward());
}

/// <summary>The reward of one daily task was not taken yet.</summary>
public class RedpointListener_TaskItem() : RedpointListener(EventID.OnTaskCanReward, EventID.OnTaskRewarded)
{
    /// <summary>Set by the task's row, which then calls <see cref="RedpointListener.CheckState"/>.</summary>
    public int taskId = -1;

    public override bool IsReady() => WorldInfoMgr.data.taskData.GetTaskInfo(taskId)?.IsCompleteCanReward() == true;
}
