using System;
using System.IO;
using Quillmar.Engine;
using Quillmar.Engine.Desktop;

namespace Quillmar.Tests;

/// <summary>
/// Pictures of a played game for people to look at. They are taken only when QUILLMAR_PICTURES
/// names a folder for them, and need a display.
/// </summary>
static class Album
{
    /// <summary>What a window would show now. No time passes in the game.</summary>
    public static void Take(string name)
    {
        if (Environment.GetEnvironmentVariable("QUILLMAR_PICTURES") is not { Length: > 0 } folder)
            return;
        var (device, cameras) = (App.Device, Cameras.Device);
        using (var window = new GameWindow(new() { Size = device.Screen }))
        {
            window.Redraw();
            window.SavePicture(Path.Combine(Directory.CreateDirectory(folder).FullName, $"{name}.png"));
        }
        (App.Device, Cameras.Device, GameLoop.Draw) = (device, cameras, null);
    }
}
