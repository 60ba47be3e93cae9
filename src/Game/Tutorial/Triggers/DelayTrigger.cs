/*
 * Waits with a single timer: SetParam stores the seconds, Start posts them to Timer, and the
 * callback sets isReady before it calls the listener, so a listener that asks finds true.
 */
using System;
using Tolvane;

namespace Quillmar.Game;

/// <summary>So many seconds have passed, also while the game stands still.</summary>
public sealed class DelayTrigger : ITrigger
{
    float m_Delay;
    int m_Timer = -1;

    public bool isReady { get; private set; }

    public void SetParam(object?[] param) => m_Delay = param.Float(0);

    public void Start(Action<bool, ITrigger> l)
    {
        // A trigger started again has to wait anew.
        isReady = false;
        m_Timer = Timer.S.Post2Really(_ =>
        {
            isReady = true;
            l(true, this);
        }, m_Delay);
    }

    public void Stop() => Timer.S.Cancel(m_Timer);
}
