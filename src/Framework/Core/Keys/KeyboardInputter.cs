using System;
using System.Collections.Generic;
using Quillmar.Engine;

namespace Tolvane;

public sealed class KeyboardInputter : IInputter
{
    sealed class KeyCodeMonitor(Key keyCode, Action? begin, Action? end, Action? processing)
    {
        public bool IsProcessing;

        public void Check()
        {
            var wasProcessing = IsProcessing;
            IsProcessing = Input.IsHeld(keyCode);
            if (IsProcessing)
                (wasProcessing ? processing : begin)?.Invoke();
            else if (wasProcessing)
                end?.Invoke();
        }
    }

    readonly List<KeyCodeMonitor> m_MonitorList = [];
    bool m_IsEnable = true;

    public bool isEnabled
    {
        get => m_IsEnable;
        set
        {
            m_IsEnable = value;
            // A key released meanwhile must not end anything later.
            foreach (var monitor in m_MonitorList)
                monitor.IsProcessing = false;
        }
    }

    public void RegisterKeyCodeMonitor(Key keyCode, Action? begin, Action? end, Action? processing) =>
        m_MonitorList.Add(new(keyCode, begin, end, processing));

    public void Release() => m_MonitorList.Clear();

    public void LateUpdate()
    {
        if (!m_IsEnable)
            return;
        // A callback may release all monitors.
        for (var i = m_MonitorList.Count - 1; i >= 0; i--)
            if (i < m_MonitorList.Count)
                m_MonitorList[i].Check();
    }
}
