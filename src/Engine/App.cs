using System;

namespace Quillmar.Engine;

/// <summary>What the game knows of the computer it runs on. Without a window, <see cref="NoDevice"/> answers.</summary>
public interface IDevice
{
    /// <summary>Of the window, in pixels.</summary>
    (int Width, int Height) Screen { get; }
    float DotsPerInch { get; }
    string Clipboard { get; set; }
    void OpenLink(string address);
    void SetTitle(string title);

    /// <summary>Lets the player know that his game wants him, as the system does it, until he looks.</summary>
    void CallAttention() { }

    /// <summary>The player's language and perhaps country, such as "pt" or "zh-Hant".</summary>
    string Language => "en";

    /// <summary>Of the graphics interface that draws the game; none without a window.</summary>
    Version? GraphicsVersion => null;
}

public sealed class NoDevice : IDevice
{
    public (int Width, int Height) Screen { get; set; } = (1280, 720);
    public float DotsPerInch => 96;
    public string Clipboard { get; set; } = "";
    public void OpenLink(string address) { }
    public void SetTitle(string title) { }
}

/// <summary>The program as a whole: its window, its life and its end.</summary>
public static class App
{
    static App() => Statics.OnReset(Reset);

    public static IDevice Device { get; set; } = new NoDevice();

    public const string ProductName = "Quillmar", Identifier = "com.quillmar.game";
    public static string Version { get; } = typeof(App).Assembly.GetName().Version!.ToString(3);

    public static bool HasFocus { get; private set; } = true;
    public static bool IsPaused { get; private set; }

    /// <summary>Clean-up must not make anything new any more.</summary>
    public static bool IsQuitting { get; private set; }

    /// <summary>The game wants to end; the window closes after this frame.</summary>
    public static bool WantsToQuit { get; private set; }

    public static event Action<bool>? FocusChanged;
    public static event Action<bool>? PauseChanged;
    public static event Action? Quitting;

    /// <summary>A few times a second while the game is paused and no frames pass.</summary>
    public static event Action? Waiting;

    public static void SetFocus(bool focus)
    {
        if (HasFocus == focus)
            return;
        HasFocus = focus;
        Tell(FocusChanged, focus);
        if (!focus)
            SavedGame.SaveNow();
    }

    public static void SetPaused(bool paused)
    {
        if (IsPaused == paused)
            return;
        IsPaused = paused;
        Tell(PauseChanged, paused);
        if (paused)
            SavedGame.SaveNow();
    }

    public static void Quit() => WantsToQuit = true;

    /// <summary>The orderly end: focus lost, pause, then quit. Every listener is heard, whatever another one throws.</summary>
    public static void Close()
    {
        if (IsQuitting)
            return;
        SetFocus(false);
        SetPaused(true);
        IsQuitting = true;
        foreach (var listener in Quitting?.GetInvocationList() ?? [])
            Guard.Run((Action)listener);
        SavedGame.SaveNow();
    }

    public static void Wait()
    {
        if (Waiting is { } waiting)
            Guard.Run(waiting);
    }

    static void Tell(Action<bool>? listeners, bool value)
    {
        foreach (var listener in listeners?.GetInvocationList() ?? [])
            Guard.Run(((Action<bool>)listener, value), static call => call.Item1(call.value));
    }

    static void Reset()
    {
        Device = new NoDevice();
        HasFocus = true;
        IsPaused = false;
        IsQuitting = false;
        WantsToQuit = false;
        FocusChanged = null;
        PauseChanged = null;
        Quitting = null;
        Waiting = null;
    }
}
