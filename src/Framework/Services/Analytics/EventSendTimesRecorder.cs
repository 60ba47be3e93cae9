using System.Collections.Generic;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// How often each event has been sent since the game was installed. The preference bears the event's name, so nothing else may.
/// </summary>
public sealed class EventSendTimesRecorder : TSingleton<EventSendTimesRecorder>
{
    readonly Dictionary<string, int> m_EventTimeMap = [];

    public int GetEventSendTimes(string eventID)
    {
        if (m_EventTimeMap.TryGetValue(eventID, out var count))
            return count;
        count = Preferences.GetInt(eventID);
        if (count > 0)
            m_EventTimeMap[eventID] = count;
        return count;
    }

    /// <summary>Some services want to know the number with the event itself.</summary>
    public void AddTo(Dictionary<string, object?> dic, string eventID) => dic.TryAdd("s_event_times", GetEventSendTimes(eventID));

    public void AddEventSendTimes(string eventID)
    {
        var count = GetEventSendTimes(eventID) + 1;
        m_EventTimeMap[eventID] = count;
        Preferences.Set(eventID, count);
    }
}
