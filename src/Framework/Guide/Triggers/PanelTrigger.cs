using System;

namespace Tolvane;

/// <summary>A condition that depends on the open panels: it is looked at whenever they were sorted anew.</summary>
public abstract class PanelTrigger : ITrigger
{
    protected Action<bool, ITrigger>? m_Listener { get; private set; }

    public abstract bool isReady { get; }

    public virtual void SetParam(object?[] param) { }

    public virtual void Start(Action<bool, ITrigger> l)
    {
        m_Listener = l;
        EventSystem.S.Register(EngineEventID.OnPanelUpdate, OnPanelUpdate);
    }

    public void Stop()
    {
        m_Listener = null;
        EventSystem.S.UnRegister(EngineEventID.OnPanelUpdate, OnPanelUpdate);
    }

    void OnPanelUpdate(int key, params object[] args) => Report();

    protected virtual void Report() => m_Listener?.Invoke(isReady, this);
}
