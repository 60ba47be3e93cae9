using System;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// Tells of the back key. If nobody claims the press, the default listener warns the player; a second press within two
/// seconds quits.
/// </summary>
public sealed class KeyCodeTracker
{
    const double QuitSeconds = 2;

    readonly KeyCodeEventInfo m_BackKeyDownInfo = new();
    Action? m_DefaultProcessListener;
    double? firstPress;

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
        if (firstPress is { } time)
        {
            firstPress = null;
            if (Clock.RealNow - time <= QuitSeconds)
                App.Quit();
            return;
        }
        firstPress = Clock.RealNow;
        m_DefaultProcessListener?.Invoke();
    }
}
