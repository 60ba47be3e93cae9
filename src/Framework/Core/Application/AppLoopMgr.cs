using System;

namespace Tolvane;

/// <summary>
/// Calls once a frame whoever wants it, in the order of subscription. What one throws is logged; those after him miss that frame.
/// </summary>
[TMonoSingleton("[App]/AppLoopMgr")]
public sealed class AppLoopMgr : TMonoSingleton<AppLoopMgr>
{
    public event Action? onUpdate;

    protected override void OnFrame()
    {
        if (onUpdate is { } update)
            ERunner.Run(static update => update(), update);
    }
}
