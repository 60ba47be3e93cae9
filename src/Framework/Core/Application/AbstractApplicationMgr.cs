/*
 * Ties the engine's life cycle to the game: OnCreated subscribes to the App events, OnStarted runs
 * StartApp, and the frame hooks then call the two public callbacks. The App events are passed on
 * through EventSystem.S until OnDestroyed unsubscribes.
 */
using System;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Starts the game and tells everybody on the event bus of the program's pauses, its focus and its end.</summary>
public abstract class AbstractApplicationMgr<T> : TMonoSingleton<T> where T : AbstractApplicationMgr<T>, new()
{
    /// <summary>Every frame.</summary>
    public Action? onApplicationUpdate;

    /// <summary>Every frame, after all updates, when the interface is laid out.</summary>
    public Action? onApplicationOnGUI;

    protected override void OnCreated()
    {
        App.PauseChanged += TellPause;
        App.FocusChanged += TellFocus;
        App.Quitting += TellQuit;
    }

    protected override void OnStarted() => StartApp();

    public void StartApp()
    {
        // Comes first, so the three hooks below run after I18Mgr's Init; StartGame is last and can
        // count on both set-up hooks having returned.
        I18Mgr.S.Init();
        InitThirdLibConfig();
        InitAppEnvironment();
        StartGame();
    }

    protected virtual void InitThirdLibConfig() { }
    protected virtual void InitAppEnvironment() { }
    protected virtual void StartGame() { }

    protected override void OnFrame() => onApplicationUpdate?.Invoke();
    protected override void OnLateFrame() => onApplicationOnGUI?.Invoke();

    protected override void OnDestroyed()
    {
        App.PauseChanged -= TellPause;
        App.FocusChanged -= TellFocus;
        App.Quitting -= TellQuit;
    }

    static void TellPause(bool pauseStatus)
    {
        // Send calls its handlers at once, so all of them have returned before the second event
        // goes out. If one throws, the second is not sent.
        EventSystem.S.Send(EngineEventID.OnApplicationPauseChange, pauseStatus);
        EventSystem.S.Send(EngineEventID.OnAfterApplicationPauseChange, pauseStatus);
    }

    static void TellFocus(bool focusStatus)
    {
        EventSystem.S.Send(EngineEventID.OnApplicationFocusChange, focusStatus);
        EventSystem.S.Send(EngineEventID.OnAfterApplicationFocusChange, focusStatus);
    }

    static void TellQuit()
    {
        // Set before the event, so that its handlers already see the flag.
        isApplicationQuit = true;
        EventSystem.S.Send(EngineEventID.OnApplicationQuit);
    }
}
