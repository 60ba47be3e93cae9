/*
 * Fills two groups with pooled task rows and keeps each row in a dictionary under its task's uid,
 * so that events can find it. Load registers the template with the pool before it asks for rows.
 * Listen ties the rows to events: progress refreshes one row, a rewarded daily rebuilds the
 * dailies, a new day rebuilds both groups. Close gives the rows back to the pool.
 */
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The daily tasks on a panel: the current one of every chain, and the extra ones.</summary>
sealed class TaskRows(AbstractPage panel, TaskDailyBaseGroup daily, TaskDailyExtraGroup extra, TaskPanelItem template)
{
    const string RateShown = "key_has_show_ratepanel";
    const int TasksOfAFriend = 3;

    readonly Dictionary<int, TaskPanelItem> m_TaskDailyItems = [], m_TaskDailyExtraItems = [];

    /// <summary>Once, before the panel opens.</summary>
    public void Load()
    {
        PoolingMgr.S.AddPoolingUI(nameof(TaskPanelItem), template.Object);
        template.Object.SetActive(false);
        LoadDay();
    }

    void LoadDay()
    {
        Clean();
        daily.DoInit();
        LoadDailys();
        Fill(m_TaskDailyExtraItems, TaskMgr.S.currentExtraDailys, extra.GetGroupRoot());
    }

    void LoadDailys() => Fill(m_TaskDailyItems, TaskMgr.S.currentDailys, daily.GetGroupRoot());

    void Fill(Dictionary<int, TaskPanelItem> rows, List<TaskItemConf> tasks, Transform root)
    {
        foreach (var task in tasks)
        {
            // A task for which the pool yields no row is left out; the rest are still shown.
            if (PoolingMgr.S.GetUIPoolItem<TaskPanelItem>(nameof(TaskPanelItem)) is not { } row)
                continue;
            row.Transform.SetParent(root, keepPlace: false);
            row.SetInfo(panel, task);
            // The handlers look rows up by the recorder's id, so it must equal this uid. Uids must
            // also differ within a list: a second row would displace the first, and Clean could no
            // longer recycle it.
            rows[task.uid] = row;
        }
    }

    /// <summary>Whenever the panel opens.</summary>
    public void Listen()
    {
        panel.RegisterEvent(EventID.OnTaskHandled, OnTaskHandled);
        panel.RegisterEvent(EventID.OnTaskRewarded, OnTaskRewarded);
        panel.RegisterEvent(EventID.OnNewDay, (_, _) => LoadDay());
    }

    void OnTaskHandled(int key, params object[] args)
    {
        if (args is [TaskInfoRecorder task, ..])
            (m_TaskDailyItems.GetValueOrDefault(task.id) ?? m_TaskDailyExtraItems.GetValueOrDefault(task.id))?.UpdateInfo();
    }

    /// <summary>The next one of a chain takes the place of the last.</summary>
    void OnTaskRewarded(int key, params object[] args)
    {
        if (args.Length == 0)
            return;
        m_TaskDailyExtraItems.GetValueOrDefault(args.Int(0))?.UpdateInfo();
        if (!m_TaskDailyItems.ContainsKey(args.Int(0)))
            return;
        // Order matters: the old rows are recycled while the dictionary still holds them, then
        // LoadCurrentDailys runs before LoadDailys reads currentDailys.
        Clean(m_TaskDailyItems);
        TaskMgr.S.LoadCurrentDailys();
        LoadDailys();
    }

    void Clean()
    {
        Clean(m_TaskDailyItems);
        Clean(m_TaskDailyExtraItems);
    }

    static void Clean(Dictionary<int, TaskPanelItem> rows)
    {
        foreach (var row in rows.Values)
            PoolingMgr.S.RecycleUIObj(row.Object);
        rows.Clear();
    }

    /// <summary>The panel closes. Whoever has done a few tasks today is asked once whether he likes the game.</summary>
    public void Close()
    {
        Clean();
        daily.DoClean();
        // After 2 tasks nothing is stored, so a later close can still ask; from 3 on, the stored
        // key prevents a second question.
        if (WorldInfoMgr.data.taskData.dailyTaskCount >= TasksOfAFriend && !Preferences.Has(RateShown))
        {
            RateMgr.OpenRatePanel("task");
            Preferences.Set(RateShown, 1);
        }
        PromotionMgr.S.CheckPromotionLevel();
    }
}
