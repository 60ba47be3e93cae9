using System.Collections.Generic;

namespace Quillmar.Game;

/// <summary>The tasks of a day.</summary>
public sealed class TaskItemSO
{
    /// <summary>The player sees one task of each chain at a time.</summary>
    public List<GroupTaskItemConf> dailyTasks = [];
    public List<TaskItemConf> extraDailyTasks = [];
}

/// <summary>A chain of tasks, in the order in which they are done.</summary>
public sealed class GroupTaskItemConf
{
    public List<TaskItemConf> groupTasks = [];
}
