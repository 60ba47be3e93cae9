/*
 * Holds the records of the day's tasks and counts the rewards taken. TaskMgr asks RecordTask for a
 * record of each task it shows, and TaskInfoRecorder.GetReward calls AddTaskCount.
 */
using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The daily tasks.</summary>
public sealed class TaskData : DataDirtyHandler
{
    /// <summary>Rewards taken today.</summary>
    public int dailyTaskCount;
    /// <summary>
    /// ResetTask leaves this alone, so it runs on across days. TaskMgr reports milestones at 2 and
    /// 7.
    /// </summary>
    public int totalTaskCount;
    public List<TaskInfoRecorder> lstDailyTasks = [];

    readonly RecordIndex<int, TaskInfoRecorder> m_DailyTasks;

    /// <summary>
    /// The list is passed as a function because ResetTask puts a new list in the field.
    /// </summary>
    public TaskData() => m_DailyTasks = new(this, () => lstDailyTasks, task => task.id);

    public Dictionary<int, TaskInfoRecorder> GetDailyMap() => m_DailyTasks.Map;
    public TaskInfoRecorder? GetTaskInfo(int id) => m_DailyTasks.Find(id);
    public bool IsTasksAllComplete() => lstDailyTasks.TrueForAll(task => task.completed != 0);

    public TaskInfoRecorder RecordTask(TaskItemConf conf)
    {
        if (GetTaskInfo(conf.uid) is { } known)
            return known;
        var task = m_DailyTasks.Add(new() { id = conf.uid, handlerName = conf.handlerName });
        // The goal must be set before progress is added: with a goal of 0, SetCurrent would
        // complete the task at once.
        task.GetHandler()?.LoadGoal(conf.goalInfo);
        return task;
    }

    /// <summary>A new day begins with new tasks.</summary>
    public void ResetTask()
    {
        // Handlers listen to EventSystem, so they must let go before their records are discarded,
        // or they would go on counting into them.
        lstDailyTasks.ForEach(task => task.DropHandler());
        lstDailyTasks = [];
        dailyTaskCount = 0;
        SetDataDirty();
    }

    public void AddTaskCount()
    {
        dailyTaskCount++;
        totalTaskCount++;
        SetDataDirty();
    }
}
