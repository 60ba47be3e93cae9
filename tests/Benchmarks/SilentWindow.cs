/*
 * Takes the place of the game's window in the benchmarks. The constructor hooks Draw into
 * GameLoop.Draw; each call draws the world, then the interface above it, and leaves the thread's
 * time for both in Milliseconds.
 */
using Quillmar.Engine;
using Quillmar.Engine.Desktop;

namespace Quillmar.Benchmarks;

/// <summary>Draws every frame as the window does, for a graphics card that costs nothing.</summary>
sealed class SilentWindow
{
    const int Width = 1920, Height = 1080;

    readonly WorldRenderer world = new(SilentGL.Open(), Quality.Full);
    readonly InterfaceRenderer overlay;

    public SilentWindow()
    {
        // Made here because a field initializer cannot refer to another field of the same object.
        overlay = new(world);
        (App.Device, Cameras.Device, GameLoop.Draw) = (new NoDevice { Screen = (Width, Height) }, world, Draw);
    }

    /// <summary>Of the last frame.</summary>
    public double Milliseconds { get; private set; }
    public int DrawCalls => world.DrawCalls + overlay.DrawCalls;
    public int Triangles => world.Triangles;
    public int ShadowTriangles => world.ShadowTriangles;

    void Draw()
    {
        var start = ThreadTime.Milliseconds;
        world.Draw(Width, Height);
        overlay.Draw(Interface.Quads, Width, Height);
        Milliseconds = ThreadTime.Milliseconds - start;
    }
}
