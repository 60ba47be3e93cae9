using Tolvane;

namespace Quillmar.Game;

/// <summary>The daily tasks that the player sees.</summary>
public sealed partial class TaskMgr : TSingleton<TaskMgr>
{
    public void Init() { }

    /// <summary>Makes the new day's tasks. Before the manager has started it does nothing.</summary>
    public void ResetInit() { }
}
