using System;
using System.Collections.Generic;
using System.Threading;

namespace Tolvane;

/// <summary>
/// Work posted by any thread and done by one. Each pass takes in what was posted until then and goes through it from the
/// last to the first. What throws is logged and dropped.
/// </summary>
public sealed class TaskLoop
{
    readonly Lock m_Lock = new();
    readonly List<Action> m_AddActionList = [], m_ActionList = [];
    readonly List<IThreadTask> m_AddTaskList = [], m_TaskList = [];

    public void PostTask(IThreadTask task) => Post(m_AddTaskList, task);
    public void PostAction(Action action) => Post(m_AddActionList, action);

    void Post<T>(List<T> posted, T work)
    {
        lock (m_Lock)
            posted.Add(work);
    }

    /// <summary>Whether there was anything to do.</summary>
    public bool OnceLoop() => OnceActionLoop() | OnceTaskLoop();

    public bool OnceActionLoop() => Pass(m_AddActionList, m_ActionList, static action =>
    {
        action();
        return true;
    });

    public bool OnceTaskLoop() => Pass(m_AddTaskList, m_TaskList, static task => task.Execute());

    bool Pass<T>(List<T> posted, List<T> running, Func<T, bool> isDone)
    {
        lock (m_Lock)
        {
            running.AddRange(posted);
            posted.Clear();
        }
        var hasWork = running.Count > 0;
        for (var i = running.Count - 1; i >= 0; i--)
        {
            var done = true;
            try
            {
                done = isDone(running[i]);
            }
            catch (Exception exception)
            {
                Log.e(exception);
            }
            if (done)
                running.RemoveAt(i);
        }
        return hasWork;
    }
}
