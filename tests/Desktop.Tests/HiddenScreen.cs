/*
 * Provides the one OpenGL 4.1 context that the drawing tests share, with a framebuffer in place of
 * a window. A test calls Use, draws between Clear and Read, and calls Leave at the end, on the
 * same thread. Target, texture and size are fields, so there can be one user at a time. Where no
 * context can be made, the reason is kept and Use skips the test.
 */
using System;
using System.Threading;
using Quillmar.Engine.Desktop;
using SDL;
using Silk.NET.OpenGL;
using SkiaSharp;
using static SDL.SDL3;

[assembly: AssemblyFixture(typeof(Quillmar.Desktop.Tests.HiddenScreen))]

namespace Quillmar.Desktop.Tests;

/// <summary>
/// OpenGL without a window that anybody could see: on the screen if there is one, else in memory. All tests of the assembly share it.
/// </summary>
public sealed unsafe class HiddenScreen : IDisposable
{
    readonly string problem = "";
    readonly SDL_Window* window;
    readonly SDL_GLContextState* context;
    readonly GL? gl;
    uint target, texture;
    int width, height;

    public HiddenScreen()
    {
        // The driver that draws in memory is tried first. If it does not start, the hint is taken
        // back and SDL chooses a driver itself.
        SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen");
        var isReady = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
        if (!isReady)
        {
            SDL_ResetHint(SDL_HINT_VIDEO_DRIVER);
            isReady = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
        }
        if (isReady)
        {
            SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 4);
            SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 1);
            SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
            window = SDL_CreateWindow("Tests", 64, 64, SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_HIDDEN);
            context = window == null ? null : SDL_GL_CreateContext(window);
        }
        // A failure is stored and not thrown, since an exception here would fail the tests instead
        // of skipping them.
        if (context == null)
            problem = $"This computer draws nothing with OpenGL 4.1: {SDL_GetError()}";
        else
            gl = GL.GetApi(name => SDL_GL_GetProcAddress(name));
        // A context can be current on one thread at a time, so this thread lets go of it for the
        // one that calls Use.
        SDL_GL_MakeCurrent(window, null);
    }

    /// <summary>Skips the test where nothing can be drawn.</summary>
    public GL Use(int width, int height)
    {
        Assert.SkipWhen(gl == null, problem);
        SDL_GL_MakeCurrent(window, context);
        (this.width, this.height) = (width, height);
        (target, texture) = (gl!.GenFramebuffer(), gl.GenTexture());
        gl.BindTexture(TextureTarget.Texture2D, texture);
        // With null for the pixels, this only reserves the memory; Clear fills it.
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)width,
            (uint)height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, null);
        // The texture is attached to whichever framebuffer is bound, so the new one must be bound
        // first.
        Bind();
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, texture, 0);
        return gl;
    }

    public void Bind() => gl!.BindFramebuffer(FramebufferTarget.Framebuffer, target);

    /// <summary>Other tests may run on other threads.</summary>
    public void Leave()
    {
        // Comes before the context is let go, because deleting needs it current. After a skipped
        // Use there is no gl, and nothing is deleted.
        gl?.DeleteFramebuffer(target);
        gl?.DeleteTexture(texture);
        SDL_GL_MakeCurrent(window, null);
    }

    public void Clear(SKColor color)
    {
        Bind();
        gl!.ClearColor(color.Red / 255f, color.Green / 255f, color.Blue / 255f, 1);
        gl.Clear(ClearBufferMask.ColorBufferBit);
    }

    /// <summary>The picture, upper row first.</summary>
    public SKBitmap Read()
    {
        // Whatever has been drawn may have left another framebuffer bound, and the pixels come
        // from the bound one.
        Bind();
        var rows = new byte[width * height * 4];
        gl!.ReadPixels<byte>(0, 0, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, rows);
        var picture = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        // OpenGL delivers the lowest row first, so of 300 rows the last becomes row 0. Each row is
        // copied by itself, since a row of the bitmap may be longer than its pixels.
        for (var row = 0; row < height; row++)
            rows.AsSpan((height - 1 - row) * width * 4, width * 4).CopyTo(picture.GetPixelSpan()[(row * picture.RowBytes)..]);
        return picture;
    }

    public void Dispose()
    {
        // Taken down in reverse order: the context needs its window, and both need the video
        // system.
        gl?.Dispose();
        if (context != null)
            SDL_GL_DestroyContext(context);
        if (window != null)
            SDL_DestroyWindow(window);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }
}
