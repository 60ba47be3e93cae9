using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The daily tasks that the player sees.</summary>
public sealed partial class TaskMgr : TSingleton<TaskMgr>
{
    /// <summary>One of each chain.</summary>
    public List<TaskItemConf> currentDailys { get; } = [];
    public List<TaskItemConf> currentExtraDailys { get; } = [];

    public void Init() { }

    /// <summary>Once a reward was taken the chain goes on with its next task.</summary>
    public void LoadCurrentDailys() { }

    public void LoadCurrentExtraDailys() { }

    /// <summary>Makes the new day's tasks. Before the manager has started it does nothing.</summary>
    public void ResetInit() { }

    public bool IsExtraTask(int uid) => false;
}
