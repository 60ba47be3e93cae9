using System;
using System.Diagnostics;
using System.IO;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Threading;
using SDL;
using Silk.NET.OpenGL;
using SkiaSharp;
using static SDL.SDL3;

namespace Quillmar.Engine.Desktop;

/// <summary>The game's window: brings in what the player does, runs the frames and shows them.</summary>
public sealed unsafe class GameWindow : IDevice, IDisposable
{
    const double FrameTime = 1.0 / 60;
    const ulong FrameNanoseconds = 1_000_000_000 / 60;
    const int SmallestSide = 200, IconSide = 128;

    /// <summary>The window appears after so many seconds, whatever its picture lacks.</summary>
    const double LongestHidden = 2;

    static GameWindow? current;

    readonly WindowOptions options;
    readonly MouseShapes mouse;
    readonly SDL_Window* window;
    readonly SDL_GLContextState* context;
    readonly InterfaceRenderer overlay;

    /// <summary>None when every frame is to look as it was asked for.</summary>
    readonly QualitySteps? steps;
    TimeSpan drawing;
    long lastFrame;
    DateTime lastAwake = DateTime.UtcNow;
    int frames;
    bool isPumping, isHidden, isTyping;

    /// <summary>Throws a <see cref="NoWindowException"/> when this computer cannot show it.</summary>
    public GameWindow(WindowOptions options)
    {
        this.options = options;
        SDL_SetAppMetadata(App.ProductName, App.Version, App.Identifier);
        // The click that brings the window to the front counts, too.
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new NoWindowException("cannot open its window: no display was found.");
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 4);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 1);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_FLAGS, (int)SDL_GLContextFlag.SDL_GL_CONTEXT_FORWARD_COMPATIBLE_FLAG);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);

        SDL_Rect desktop;
        SDL_GetDisplayBounds(SDL_GetPrimaryDisplay(), &desktop);
        var (width, height) = options.Size ?? (desktop.w * 7 / 10, desktop.h * 7 / 10);
        isHidden = options.AppearsLate;
        window = SDL_CreateWindow(options.Title, Math.Max(width, SmallestSide), Math.Max(height, SmallestSide),
            SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE
                | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY | (isHidden ? SDL_WindowFlags.SDL_WINDOW_HIDDEN : 0));
        context = window == null ? null : SDL_GL_CreateContext(window);
        GL = GL.GetApi(name => SDL_GL_GetProcAddress(name));
        // Some systems without a driver answer with the OpenGL of long ago instead of none.
        if (context == null || GraphicsVersion < new Version(4, 1))
        {
            var reason = new NoWindowException("cannot draw its window: this computer does not offer OpenGL 4.1.");
            if (context != null)
                SDL_GL_DestroyContext(context);
            SDL_DestroyWindow(window);
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
            throw reason;
        }
        SDL_SetWindowMinimumSize(window, SmallestSide, SmallestSide);
        SDL_GL_SetSwapInterval(0);
        Renderer = new(GL, options.Quality);
        overlay = new(Renderer);
        if (options is { Quality: null, IsSteady: false })
        {
            steps = new(Renderer.Quality, GL.GetStringS(StringName.Renderer) ?? "");
            Renderer.Quality = steps.Current;
        }

        (current, mouse) = (this, new());
        SDL_AddEventWatch(&WhileResizing, 0);
        (App.Device, Cameras.Device, GameLoop.Draw) = (this, Renderer, Draw);
    }

    public GL GL { get; }
    public WorldRenderer Renderer { get; }

    public (int Width, int Height) Screen
    {
        get
        {
            int width, height;
            SDL_GetWindowSizeInPixels(window, &width, &height);
            return (Math.Max(width, 1), Math.Max(height, 1));
        }
    }

    public float DotsPerInch => SDL_GetWindowDisplayScale(window) is > 0 and var scale ? scale * 96 : 96;

    public string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    /// <summary>Pages and mail only: a link must not start anything else.</summary>
    public void OpenLink(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var link) || link.Scheme is not ("https" or "http" or "mailto"))
            EngineLog.Warning($"Not a link to a page: {address}");
        else if (!SDL_OpenURL(link.AbsoluteUri))
            EngineLog.Warning($"Nothing on this computer opens {link.AbsoluteUri}");
    }

    public void SetTitle(string title) => SDL_SetWindowTitle(window, title);

    public void CallAttention() => SDL_FlashWindow(window, SDL_FlashOperation.SDL_FLASH_UNTIL_FOCUSED);

    public string Language => SystemLanguage;

    /// <summary>The program's own culture is always the neutral one, so the system is asked.</summary>
    public static string SystemLanguage
    {
        get
        {
            using var locales = SDL_GetPreferredLocales();
            if (locales is not { Count: > 0 })
                return "en";
            var language = Marshal.PtrToStringUTF8((nint)locales[0].language);
            var country = Marshal.PtrToStringUTF8((nint)locales[0].country);
            return country == null ? $"{language}" : $"{language}-{country}";
        }
    }

    public Version GraphicsVersion => new(GL.GetInteger(GetPName.MajorVersion), GL.GetInteger(GetPName.MinorVersion));

    /// <summary>For what must be said instead of opening the game's window. The program ends also if nobody answers.</summary>
    public static void Tell(string text)
    {
        Console.Error.WriteLine(text);
        using var patience = new Timer(static _ => Environment.Exit(1), null, TimeSpan.FromMinutes(1), Timeout.InfiniteTimeSpan);
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_INFORMATION, App.ProductName, text, null);
    }

    /// <summary>
    /// Opens the window and the sound, starts the game in them and runs it to its end. Throws a <see cref="NoWindowException"/>
    /// when this computer cannot show it.
    /// </summary>
    /// <returns>The program's exit code.</returns>
    public static int Run(WindowOptions options, Action<GameWindow> start)
    {
        try
        {
            using var window = new GameWindow(options with { AppearsLate = options.Frames == 0 });
            using var sound = new SoundDevice();
            // Whoever ends the game from its console, or shuts the computer down, keeps his progress.
            using PosixSignalRegistration interrupt = QuitAt(PosixSignal.SIGINT),
                end = QuitAt(PosixSignal.SIGTERM), hangUp = QuitAt(PosixSignal.SIGHUP);
            start(window);
            if (options.Icon != null)
                Workers.Run(() => Assets.Get<Picture>(options.Icon) is { } icon
                    ? icon.Paint(IconSide / (icon.Width + 2 * icon.Outside)) : null, window.SetIcon, options.Icon);
            window.Run();
            return 0;
        }
        catch (DllNotFoundException)
        {
            Console.Error.WriteLine($"{App.ProductName} cannot start: a part of the program is missing. Installing it again will help.");
        }
        return 1;
    }

    /// <summary>The second such signal ends the program at once.</summary>
    static PosixSignalRegistration QuitAt(PosixSignal signal) => PosixSignalRegistration.Create(signal, static call =>
    {
        call.Cancel = !App.WantsToQuit;
        App.Quit();
    });

    void SetIcon(SKBitmap? icon)
    {
        if (icon == null)
            return;
        var surface = SDL_CreateSurface(icon.Width, icon.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888);
        using (icon)
        using (var painted = icon.PeekPixels())
            painted.ReadPixels(icon.Info.WithAlphaType(SKAlphaType.Unpremul), surface->pixels, surface->pitch);
        SDL_SetWindowIcon(window, surface);
        SDL_DestroySurface(surface);
    }

    /// <summary>Until the player closes the window or the game wants to end.</summary>
    public void Run()
    {
        lastFrame = Stopwatch.GetTimestamp();
        var next = SDL_GetTicksNS();
        while (Pump() && !App.WantsToQuit)
        {
            if (App.IsPaused)
            {
                SDL_WaitEventTimeout(null, 250);
                App.Wait();
                lastAwake = DateTime.UtcNow;
                continue;
            }
            NoticeSleep();
            Frame();
            if (frames == options.Frames)
                break;
            if (options.IsSteady)
                continue;
            // A late frame makes the next one come a little sooner, but never a burst of them.
            var now = SDL_GetTicksNS();
            next = Math.Max(next + FrameNanoseconds, now - FrameNanoseconds / 2);
            if (next > now)
                SDL_DelayPrecise(next - now);
        }
        App.Close();
    }

    /// <summary>False when the window is to close.</summary>
    bool Pump()
    {
        SDL_Event happening;
        var goesOn = true;
        isPumping = true;
        while (SDL_PollEvent(&happening))
            goesOn &= WindowEvents.Take(happening, Screen.Height, SDL_GetWindowPixelDensity(window));
        isPumping = false;
        return goesOn;
    }

    /// <summary>A computer that goes to sleep does not say so. For the game it was a pause like any other.</summary>
    void NoticeSleep()
    {
        if (DateTime.UtcNow - lastAwake > TimeSpan.FromMinutes(1))
        {
            App.SetPaused(true);
            App.SetPaused(false);
        }
        lastAwake = DateTime.UtcNow;
    }

    void Frame()
    {
        var now = Stopwatch.GetTimestamp();
        var passed = options.IsSteady ? FrameTime : Stopwatch.GetElapsedTime(lastFrame, now).TotalSeconds;
        lastFrame = now;
        GameLoop.Frame(passed);
        var own = Stopwatch.GetElapsedTime(now);
        mouse.Show(Hover.Follow(SDL_GetMouseFocus() == window ? Input.Pointer : null));
        if (options.Pictures.TryGetValue(++frames, out var file))
            SavePicture(file);
        if (isHidden && (Interface.Quads.Length > 0 && Interface.LacksPictures != true || Clock.RealNow > LongestHidden))
            isHidden = !SDL_ShowWindow(window);
        if (!IsSeen)
            return;
        SDL_GL_SwapWindow(window);
        var cost = Stopwatch.GetElapsedTime(now);
        if (steps?.Follow(cost.TotalMilliseconds, (own - drawing).TotalMilliseconds, passed) == true)
            Renderer.Quality = steps.Current;
        FollowTyping();
    }

    /// <summary>Only while something is typed: the system's aids for it would swallow the keys for walking, or cover the game.</summary>
    void FollowTyping()
    {
        if (isTyping == (InputField.Focused != null))
            return;
        isTyping = !isTyping;
        if (isTyping)
            SDL_StartTextInput(window);
        else
            SDL_StopTextInput(window);
    }

    /// <summary>One frame of a game that somebody else drives. Frames that are not drawn pass much faster.</summary>
    public void Step(double seconds, bool isDrawn)
    {
        Pump();
        GameLoop.Draw = isDrawn ? Draw : null;
        GameLoop.Frame(seconds);
        if (isDrawn)
            SDL_GL_SwapWindow(window);
    }

    /// <summary>No time passes in the game. The first drawing asks for what the second one shows.</summary>
    public void Redraw()
    {
        Draw();
        Draw();
    }

    /// <summary>
    /// Some systems tell when other windows cover this one, and Wayland tells no more of a minimised one. The game goes on then. Before
    /// it appears for the first time, it has to be drawn.
    /// </summary>
    bool IsSeen => isHidden || options.Frames > 0 || !SDL_GetWindowFlags(window).HasFlag(SDL_WindowFlags.SDL_WINDOW_OCCLUDED);

    void Draw()
    {
        if (!IsSeen)
            return;
        var (width, height) = Screen;
        var start = Stopwatch.GetTimestamp();
        Renderer.Draw(width, height);
        overlay.Draw(Interface.Quads, width, height);
        drawing = Stopwatch.GetElapsedTime(start);
    }

    /// <summary>Some systems hold the program while a window is resized; it goes on from within.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static SDLBool WhileResizing(nint data, SDL_Event* happening)
    {
        if (happening->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED
            && current is { isPumping: true, options.IsSteady: false } window && window.frames > 0 && !App.IsPaused
            && Stopwatch.GetElapsedTime(window.lastFrame).TotalSeconds > FrameTime)
        {
            window.isPumping = false;
            Guard.Run(window.Frame);
            window.isPumping = true;
        }
        return true;
    }

    /// <summary>What the window shows, as it was just drawn.</summary>
    public SKBitmap TakePicture()
    {
        var (width, height) = Screen;
        var rows = new byte[width * height * 4];
        GL.BindFramebuffer(FramebufferTarget.ReadFramebuffer, 0);
        GL.ReadPixels<byte>(0, 0, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, rows);
        var picture = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        WorldRenderer.CopyUpright(rows, picture);
        return picture;
    }

    public void SavePicture(string file)
    {
        using var picture = TakePicture();
        using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(file, data.ToArray());
    }

    public void Dispose()
    {
        if (current != this)
            return;
        current = null;
        mouse.Dispose();
        SDL_RemoveEventWatch(&WhileResizing, 0);
        GameLoop.Draw = null;
        if (Cameras.Device == Renderer)
            Cameras.Device = null;
        if (App.Device == this)
            App.Device = new NoDevice { Screen = Screen };
        overlay.Dispose();
        Interface.LacksPictures = null;
        Renderer.Dispose();
        GL.Dispose();
        SDL_GL_DestroyContext(context);
        SDL_DestroyWindow(window);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }
}

/// <summary>Says in one sentence why this computer cannot show the game. The library's own words, within it, are for developers.</summary>
public sealed class NoWindowException(string reason) : Exception($"{App.ProductName} {reason}",
    new InvalidOperationException(SDL_GetError()));
