using System;
using Quillmar.Engine;
using SkiaSharp;

namespace Quillmar.Tests;

/// <summary>A window with an empty canvas, and a hand that touches it. Places are canvas units from the middle of the window.</summary>
public abstract class InterfaceTest : GameTest
{
    protected readonly NoDevice Device = new() { Screen = (1920, 1080) };
    protected readonly SceneObject Root;

    protected InterfaceTest()
    {
        // The base constructor has run Statics.Reset by now, so the device is set after the reset
        // and before the canvas is made.
        App.Device = Device;
        Root = new SceneObject("Canvas", new RectTransform());
        Root.Add<Canvas>();
        Root.Add<TouchCaster>();
    }

    protected static T Make<T>(SceneObject parent, float width, float height, float x = 0, float y = 0, string name = "")
        where T : SceneComponent, new() =>
        new SceneObject(name.Length > 0 ? name : typeof(T).Name, new RectTransform(width, height) { AnchoredPosition = new(x, y) }, parent)
            .Add<T>();

    /// <summary>Takes touches and shows a colour.</summary>
    protected static T MakeSeen<T>(SceneObject parent, float width, float height, float x = 0, float y = 0, string name = "")
        where T : SceneComponent, new()
    {
        var made = Make<T>(parent, width, height, x, y, name);
        made.Object.Add<Image>();
        return made;
    }

    /// <summary>
    /// A hundred canvas units are one world unit: (250, -100) becomes (2.5, -1, 0) before it is
    /// turned into a screen position.
    /// </summary>
    protected static Vector2 Pixel(float x, float y) => Interface.ToScreen(new(x / 100, y / 100, 0));

    protected static void Down(float x, float y)
    {
        Input.ReportPointer(Pixel(x, y), 0, true);
        Frames(1);
    }

    protected static void Move(float x, float y)
    {
        Input.ReportPointer(Pixel(x, y));
        Frames(1);
    }

    protected static void Up(float x, float y)
    {
        Input.ReportPointer(Pixel(x, y), 0, false);
        Frames(1);
    }

    protected static void Tap(float x, float y)
    {
        Down(x, y);
        Up(x, y);
    }

    /// <summary>In a straight line, ten frames long.</summary>
    protected static void Drag(Vector2 from, Vector2 to)
    {
        Down(from.X, from.Y);
        // Starts at 1 because Down already touched the starting point; from 0 to 100 the moves go
        // to 10, 20 and so on up to 100. The pointer stays down afterwards, so a test that needs
        // the release calls Up itself.
        for (var i = 1; i <= 10; i++)
        {
            var place = Vector2.Lerp(from, to, i / 10f);
            Move(place.X, place.Y);
        }
    }

    protected static void Press(Key key, double seconds = 0)
    {
        Input.ReportKey(key, true);
        // The key is held for at least one frame even when seconds is 0; 0.5 seconds gives 30
        // frames, and fractions of a frame are cut off.
        Frames(Math.Max(1, (int)(seconds * 60)));
        Input.ReportKey(key, false);
        Frames(1);
    }

    protected static Picture Square(string name, Border border = default, float size = 100) => new(name, size, size, (canvas, area) =>
    {
        using var paint = new SKPaint { Color = SKColors.White };
        canvas.DrawRect(area, paint);
    }) { Border = border };
}
