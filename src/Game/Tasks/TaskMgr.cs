using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The daily tasks that the player sees.</summary>
public sealed class TaskMgr : TSingleton<TaskMgr>
{
    TaskItemSO m_DataSO = new();
    bool m_Inited;

    /// <summary>One of each chain.</summary>
    public List<TaskItemConf> currentDailys { get; } = [];
    public List<TaskItemConf> currentExtraDailys => m_DataSO.extraDailyTasks;

    static TaskData Tasks => WorldInfoMgr.data.taskData;

    /// <summary>With the first world, and again after each visit to the digging ground.</summary>
    public void Init()
    {
        m_DataSO = Assets.Get<TaskItemSO>("Config/TaskItemConfig") ?? m_DataSO;
        LoadCurrentDailys();
        LoadCurrentExtraDailys();
        if (m_Inited)
            return;
        m_Inited = true;
        EventSystem.S.Register(EventID.OnTaskRewarded, OnTaskRewarded);
        EventSystem.S.Register(EventID.OnNewDay, (_, _) => ResetInit());
    }

    /// <summary>Call when a reward was taken: the chain goes on with its next task.</summary>
    public void LoadCurrentDailys()
    {
        currentDailys.Clear();
        foreach (var chain in m_DataSO.dailyTasks)
            if (FindCurrent(chain.groupTasks) is { } task)
                currentDailys.Add(task);
    }

    /// <summary>The first whose reward is not taken yet, or the last. A new one begins with what its predecessor has counted.</summary>
    static TaskItemConf? FindCurrent(List<TaskItemConf> chain)
    {
        var counted = 0d;
        for (var i = 0; i < chain.Count; i++)
        {
            if (Tasks.GetTaskInfo(chain[i].uid) is not { } record)
                Tasks.RecordTask(chain[i]).AddCurrent(counted);
            else if (record.IsFinished() && i < chain.Count - 1)
            {
                counted = record.current;
                continue;
            }
            else
                record.GetHandler();
            return chain[i];
        }
        return null;
    }

    /// <summary>All of them count from the beginning.</summary>
    public void LoadCurrentExtraDailys()
    {
        foreach (var task in currentExtraDailys)
            Tasks.RecordTask(task).GetHandler();
    }

    /// <summary>Makes the new day's tasks. Before the manager has started it does nothing.</summary>
    public void ResetInit()
    {
        if (!m_Inited)
            return;
        LoadCurrentDailys();
        LoadCurrentExtraDailys();
    }

    public bool IsExtraTask(int uid) => currentExtraDailys.Exists(task => task.uid == uid);

    static void OnTaskRewarded(int key, params object[] args)
    {
        if (Tasks.totalTaskCount switch { 2 => Define.EVENT_RETENTION_50, 7 => Define.EVENT_RETENTION_20, _ => null } is { } milestone)
            DataAnalysisMgr.S.CustomEvent(milestone, ZOVA.Firebase);
    }
}
