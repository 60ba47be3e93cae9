using System;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// A condition that comes and goes without news of its own: it is looked at several times a second, and whenever the panels
/// change. So are all that stand in the same cell.
/// </summary>
public abstract class WatchTrigger : ITrigger
{
    protected const float Seconds = 0.2f;

    Action<bool, ITrigger>? m_Listener;
    int m_Timer = -1;

    public abstract bool isReady { get; }

    public virtual void SetParam(object?[] param) { }

    public void Start(Action<bool, ITrigger> l)
    {
        m_Listener = l;
        m_Timer = Timer.S.Post2Really(OnTimerTick, Seconds, -1);
        EventSystem.S.Register(EngineEventID.OnPanelUpdate, Report);
    }

    public void Stop()
    {
        m_Listener = null;
        Timer.S.Cancel(m_Timer);
        EventSystem.S.UnRegister(EngineEventID.OnPanelUpdate, Report);
    }

    protected virtual void OnTimerTick(int count) => Report(0);

    void Report(int key, params object[] args) => m_Listener?.Invoke(isReady, this);
}
