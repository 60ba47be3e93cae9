using System;
using SDL;
using static SDL.SDL3;

namespace Quillmar.Engine.Desktop;

/// <summary>The system's own mouse pointers. Where it lacks one, the mouse stays as it is.</summary>
sealed unsafe class MouseShapes : IDisposable
{
    /// <summary>In the order of <see cref="Cursor"/>.</summary>
    readonly SDL_Cursor*[] shapes =
    [
        SDL_CreateSystemCursor(SDL_SystemCursor.SDL_SYSTEM_CURSOR_DEFAULT),
        SDL_CreateSystemCursor(SDL_SystemCursor.SDL_SYSTEM_CURSOR_POINTER),
        SDL_CreateSystemCursor(SDL_SystemCursor.SDL_SYSTEM_CURSOR_TEXT),
    ];

    Cursor shown;

    public void Show(Cursor cursor)
    {
        if (cursor != shown)
            SDL_SetCursor(shapes[(int)(shown = cursor)]);
    }

    public void Dispose()
    {
        foreach (var shape in shapes)
            SDL_DestroyCursor(shape);
    }
}
