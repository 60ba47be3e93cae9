using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>What draws for the cameras: the window.</summary>
public interface IDrawingDevice
{
    /// <summary>Draws at once, into the camera's target.</summary>
    void Draw(Camera camera);
    void Read(RenderTarget target, SkiaSharp.SKBitmap pixels);
    void Release(RenderTarget target);

    /// <summary>It can draw into pictures whose colours are floating-point numbers.</summary>
    bool DrawsFloats => true;
}

/// <summary>All live cameras, in the order in which they are drawn.</summary>
public static class Cameras
{
    static readonly List<Camera> all = [];
    static Camera? main, ui;

    static Cameras() => Statics.OnReset(() =>
    {
        all.Clear();
        (main, ui, Device) = (null, null, null);
    });

    /// <summary>None without a window.</summary>
    public static IDrawingDevice? Device { get; set; }

    public static IReadOnlyList<Camera> All => all;

    /// <summary>The view of the world: the one that was set, else the first that draws into the window.</summary>
    public static Camera? Main
    {
        get
        {
            if (main is { IsActiveAndEnabled: true })
                return main;
            foreach (var camera in all)
                if (camera.Target == null && camera != ui)
                    return camera;
            return null;
        }
        set => main = value;
    }

    /// <summary>Converts between the places of controls and the window; set by the interface.</summary>
    public static Camera? UI
    {
        get => ui.Exists() ? ui : null;
        set => ui = value;
    }

    internal static void Add(Camera camera)
    {
        all.Add(camera);
        Sort();
    }

    internal static void Remove(Camera camera) => all.Remove(camera);

    /// <summary>Equal ones keep the order in which they came to life.</summary>
    internal static void Sort()
    {
        for (var i = 1; i < all.Count; i++)
            for (var k = i; k > 0 && all[k].Order < all[k - 1].Order; k--)
                (all[k], all[k - 1]) = (all[k - 1], all[k]);
    }

    /// <summary>Everything stands where it will be drawn: tells those who want to know what came into view.</summary>
    internal static void Follow() => Renderer.Watch();
}
