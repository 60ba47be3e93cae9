/*
 * Translates one SDL event at a time into calls on App, Input and SoundDevice, and keeps no state
 * of its own. Take picks the case by the event's type; a request to quit or close makes it return
 * false, and whatever it does not recognise is passed over with true. Keys go through KeyOf, which
 * yields Key.None for those without a counterpart, and mouse positions go through Place, which
 * needs the caller's current height and density.
 */
using System;
using SDL;
using static SDL.SDL3;

namespace Quillmar.Engine.Desktop;

/// <summary>Tells the game what happens to its window. A finger on a touch screen arrives as the left mouse button.</summary>
static class WindowEvents
{
    /// <returns>False when the window is to close.</returns>
    public static bool Take(in SDL_Event happening, int height, float density)
    {
        switch (happening.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT or SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                return false;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                App.SetFocus(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                // Once the focus is gone, the release of a held key goes to another window, so
                // without this the key would stay pressed. It happens before App hears of the
                // loss.
                Input.ReleaseAll();
                App.SetFocus(false);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
                App.SetPaused(true);
                break;
            // A minimized window can also come back maximized, so both events end the pause.
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED:
                App.SetPaused(false);
                break;
            // A new microphone is no reason to try the sound output again, so recording devices
            // fall through to the end.
            case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED when !happening.adevice.recording:
                SoundDevice.Retry();
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN or SDL_EventType.SDL_EVENT_KEY_UP:
                // Repeats of a held key are dropped, so holding it reports one press. Letters are
                // counted from A: the scancode of C lies two further on and gives Key.A + 2.
                if (!happening.key.repeat && KeyOf(happening.key.scancode) is not Key.None and var key)
                    Input.ReportKey(key, happening.key.down);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                Input.ReportText(happening.text.GetText() ?? "");
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                Input.ReportPointer(Place(happening.motion.x, happening.motion.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                // Left is 0, right is 1; the middle button and the extra side buttons all share 2.
                var button = happening.button.Button switch { SDLButton.SDL_BUTTON_LEFT => 0, SDLButton.SDL_BUTTON_RIGHT => 1, _ => 2 };
                Input.ReportPointer(Place(happening.button.x, happening.button.y), button, happening.button.down);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                Input.ReportWheel(happening.wheel.y);
                break;
        }
        return true;

        // SDL counts y downwards from the top in window units; the result counts upwards from the
        // bottom in pixels, so height must be in pixels too. With density 2 and height 1440, (100,
        // 50) becomes (200, 1340).
        Vector2 Place(float x, float y) => new(x * density, height - y * density);
    }

    /// <summary>By its place on the keyboard, so that WASD lie under the fingers on every one.</summary>
    static Key KeyOf(SDL_Scancode code) => code switch
    {
        >= SDL_Scancode.SDL_SCANCODE_A and <= SDL_Scancode.SDL_SCANCODE_Z => Key.A + (code - SDL_Scancode.SDL_SCANCODE_A),
        >= SDL_Scancode.SDL_SCANCODE_1 and <= SDL_Scancode.SDL_SCANCODE_9 => Key.Digit1 + (code - SDL_Scancode.SDL_SCANCODE_1),
        >= SDL_Scancode.SDL_SCANCODE_F1 and <= SDL_Scancode.SDL_SCANCODE_F12 => Key.F1 + (code - SDL_Scancode.SDL_SCANCODE_F1),
        SDL_Scancode.SDL_SCANCODE_0 => Key.Digit0,
        SDL_Scancode.SDL_SCANCODE_LEFT => Key.Left,
        SDL_Scancode.SDL_SCANCODE_RIGHT => Key.Right,
        SDL_Scancode.SDL_SCANCODE_UP => Key.Up,
        SDL_Scancode.SDL_SCANCODE_DOWN => Key.Down,
        SDL_Scancode.SDL_SCANCODE_ESCAPE => Key.Escape,
        SDL_Scancode.SDL_SCANCODE_RETURN or SDL_Scancode.SDL_SCANCODE_KP_ENTER => Key.Enter,
        SDL_Scancode.SDL_SCANCODE_SPACE => Key.Space,
        SDL_Scancode.SDL_SCANCODE_BACKSPACE => Key.Backspace,
        SDL_Scancode.SDL_SCANCODE_DELETE => Key.Delete,
        SDL_Scancode.SDL_SCANCODE_TAB => Key.Tab,
        SDL_Scancode.SDL_SCANCODE_HOME => Key.Home,
        SDL_Scancode.SDL_SCANCODE_END => Key.End,
        SDL_Scancode.SDL_SCANCODE_PAGEUP => Key.PageUp,
        SDL_Scancode.SDL_SCANCODE_PAGEDOWN => Key.PageDown,
        SDL_Scancode.SDL_SCANCODE_LSHIFT or SDL_Scancode.SDL_SCANCODE_RSHIFT => Key.Shift,
        SDL_Scancode.SDL_SCANCODE_LCTRL or SDL_Scancode.SDL_SCANCODE_RCTRL => Key.Control,
        // Where others hold Control to copy and paste, a Mac has its own key.
        SDL_Scancode.SDL_SCANCODE_LGUI or SDL_Scancode.SDL_SCANCODE_RGUI when OperatingSystem.IsMacOS() => Key.Control,
        SDL_Scancode.SDL_SCANCODE_LALT or SDL_Scancode.SDL_SCANCODE_RALT => Key.Alt,
        _ => Key.None,
    };
}
