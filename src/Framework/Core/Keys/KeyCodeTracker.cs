using System;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// Tells of the back key. If nobody claims the press, the default listener warns the player; a second press within two
/// seconds quits. It counts only after a moment: who presses on and on to leave a window has not read the warning.
/// </summary>
public sealed class KeyCodeTracker
{
    const double ReadSeconds = 0.7, QuitSeconds = 2, WarningSeconds = 1.5;

    readonly KeyCodeEventInfo m_BackKeyDownInfo = new();
    Action? m_DefaultProcessListener;
    double? lastPress;
    double lastWarning = double.NegativeInfinity;

    public void SetDefaultProcessListener(Action? listener) => m_DefaultProcessListener = listener;

    public void LateUpdate()
    {
        if (Input.WentDown(Key.Escape))
            ProcessKeyDown();
    }

    public void ProcessKeyDown()
    {
        m_BackKeyDownInfo.Reset();
        EventSystem.S.Send(EngineEventID.BackKeyDown, m_BackKeyDownInfo);
        if (m_BackKeyDownInfo.IsProcess())
            return;
        var pause = Clock.RealNow - lastPress;
        lastPress = pause >= ReadSeconds ? null : Clock.RealNow;
        if (lastPress == null)
        {
            if (pause <= QuitSeconds)
                App.Quit();
        }
        else if (Clock.RealNow - lastWarning > WarningSeconds)
        {
            lastWarning = Clock.RealNow;
            m_DefaultProcessListener?.Invoke();
        }
    }
}
