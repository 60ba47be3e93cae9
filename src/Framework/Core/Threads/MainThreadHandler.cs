using System;

namespace Tolvane;

/// <summary>Does on the main thread, once a frame, what other threads have posted.</summary>
[TMonoSingleton("[App]/AppLoopMgr")]
public sealed class MainThreadHandler : TMonoSingleton<MainThreadHandler>, IThreadHandler
{
    readonly TaskLoop m_TaskLoop = new();

    public void PostTask(IThreadTask task) => m_TaskLoop.PostTask(task);
    public void PostAction(Action action) => m_TaskLoop.PostAction(action);

    protected override void OnFrame() => m_TaskLoop.OnceLoop();

    public void Dump() { }
}
