using System;

namespace Tolvane;

/// <summary>Ready for good once an event has come. Arguments: the enumeration of events and the member.</summary>
public sealed class EventTrigger : ITrigger
{
    int m_EventID = -1;
    Action<bool, ITrigger>? m_Listener;

    public bool isReady { get; private set; }

    public void SetParam(object?[] param) => m_EventID = param.Length > 1 ? GuideEnum.Read(param[0], param[1]) : -1;

    public void Start(Action<bool, ITrigger> l)
    {
        m_Listener = l;
        EventSystem.S.Register(m_EventID, OnEvent);
    }

    public void Stop()
    {
        m_Listener = null;
        EventSystem.S.UnRegister(m_EventID, OnEvent);
    }

    void OnEvent(int key, params object[] args)
    {
        isReady = true;
        m_Listener?.Invoke(true, this);
    }
}
