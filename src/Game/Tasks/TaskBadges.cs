namespace Quillmar.Game;

/// <summary>The reward of a daily task was not taken yet.</summary>
public class RedpointListener_Task() : RedpointListener(EventID.OnTaskCanReward, EventID.OnTaskRewarded, EventID.OnNewDay)
{
    public override bool IsReady() => WorldInfoMgr.data.taskData.lstDailyTasks.Exists(static task => task.IsCompleteCanReward());
}
