using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// Waits until somebody names a control by <see cref="EventID.OnSetGuideButton"/>; then the player can press nothing else.
/// </summary>
public sealed class EventButtonHackCommand : TapThroughCommand
{
    bool m_IsGuiding;

    protected override void OnStart()
    {
        m_IsGuiding = false;
        EventSystem.S.Register(EventID.OnSetGuideButton, OnSetGuideButton);
    }

    void OnSetGuideButton(int key, params object[] args)
    {
        if (m_IsGuiding)
            return;
        m_IsGuiding = true;
        Watch(args.Length > 0 ? args[0] as Transform : null);
    }

    protected override void OnTap()
    {
        FinishStep();
        Click();
    }

    protected override void OnFinish(bool forceClean)
    {
        m_IsGuiding = false;
        StopWatching();
        EventSystem.S.UnRegister(EventID.OnSetGuideButton, OnSetGuideButton);
    }
}
