using System;
using System.Collections.Generic;
using System.Runtime.InteropServices;

namespace Quillmar.Engine;

/// <summary>
/// Everything that lies over the world. Its canvas always shows 1080 x 1920 units; a wide window has more room at the
/// sides, a tall one above and below. Places of controls in the world are canvas units / 100 from the middle.
/// </summary>
public static class Interface
{
    public const float UnitsPerWorldUnit = 100;

    /// <summary>Objects on this layer are neither drawn nor touched. All others are.</summary>
    public const int HiddenLayer = 10;
    public const int VisibleLayer = 5;

    /// <summary>In canvas units: what is seen in every window.</summary>
    public static readonly Vector2 Reference = new(1080, 1920);

    static readonly List<Canvas> canvases = [], sorted = [];
    static readonly List<Quad> quads = [];
    static bool isSorted, isDrawn;

    static Interface()
    {
        Statics.OnReset(Reset);
        Fit();
    }

    /// <summary>Of the window.</summary>
    public static Vector2 Pixels { get; private set; }

    /// <summary>Pixels a canvas unit.</summary>
    public static float Scale { get; private set; }

    /// <summary>Of the whole canvas, in its units.</summary>
    public static Vector2 Size => Pixels / Scale;

    /// <summary>1 where the height of the window decides about the scale, 0 where its width does.</summary>
    public static float Match => Pixels.X * Reference.Y > Pixels.Y * Reference.X ? 1 : 0;

    /// <summary>What is to be drawn over the finished world, from back to front. Valid until the next frame.</summary>
    public static ReadOnlySpan<Quad> Quads
    {
        get
        {
            Draw();
            return CollectionsMarshal.AsSpan(quads);
        }
    }

    /// <summary>Grows when <see cref="Quads"/> has changed.</summary>
    public static int Version { get; private set; }

    /// <summary>
    /// In the last frame something was left out because it is still being painted. None where nothing ever is: without a window.
    /// </summary>
    public static bool? LacksPictures { get; set; }

    /// <summary>Between the ratios of widths and heights.</summary>
    public static float ScaleFor(Vector2 pixels, Vector2 reference, float match)
    {
        var ratio = pixels / reference;
        return ratio.X + (ratio.Y - ratio.X) * Math.Clamp(match, 0, 1);
    }

    /// <summary>From the place of a control to pixels of the window.</summary>
    public static Vector2 ToScreen(Vector3 place) => new Vector2(place.X, place.Y) * UnitsPerWorldUnit * Scale + Pixels / 2;

    /// <summary>From pixels of the window to where a control would stand there.</summary>
    public static Vector3 FromScreen(Vector2 point) => new((point - Pixels / 2) / (UnitsPerWorldUnit * Scale), 0);

    /// <summary>From (0, 0) in the lower left corner of the window to (1, 1) in the upper right one.</summary>
    public static Vector2 ToViewport(Vector3 place) => ToScreen(place) / Pixels;
    public static Vector3 FromViewport(Vector2 point) => FromScreen(point * Pixels);

    /// <summary>Controls and joysticks get what the pointer and the keys do.</summary>
    internal static void TakeInput()
    {
        Fit();
        Touches.Advance();
        Joystick.AdvanceAll();
    }

    /// <summary>Places what hangs over the world and lays out what has changed.</summary>
    internal static void Arrange()
    {
        Fit();
        WorldAnchor.PlaceAll();
        Arrangement.Run();
        Button.MoveAll();
        foreach (var canvas in canvases)
            canvas.Settle();
    }

    /// <summary>Takes over the size of the window.</summary>
    internal static void Fit()
    {
        var (width, height) = App.Device.Screen;
        // A minimised window has no size.
        var pixels = new Vector2(Math.Max(1, width), Math.Max(1, height));
        if (pixels == Pixels)
            return;
        Pixels = pixels;
        Scale = ScaleFor(pixels, Reference, Match);
        foreach (var canvas in canvases)
            canvas.Fit();
    }

    internal static void Add(Canvas canvas)
    {
        Fit();
        canvases.Add(canvas);
        MarkSorted();
    }

    internal static void Remove(Canvas canvas)
    {
        canvases.Remove(canvas);
        MarkSorted();
    }

    /// <summary>Canvases came, went or changed places.</summary>
    internal static void MarkSorted() => isSorted = isDrawn = false;

    internal static void MarkChanged() => isDrawn = false;

    /// <summary>Those that are drawn by themselves, from back to front.</summary>
    internal static List<Canvas> Sorted
    {
        get
        {
            if (isSorted)
                return sorted;
            isSorted = true;
            sorted.Clear();
            foreach (var canvas in canvases)
                if (canvas.IsDrawnAlone)
                    sorted.Add(canvas);
            sorted.Sort(static (one, other) => one.SortingOrder != other.SortingOrder
                ? one.SortingOrder.CompareTo(other.SortingOrder) : Canvas.CompareOrder(one.Transform, other.Transform));
            return sorted;
        }
    }

    static void Draw()
    {
        if (isDrawn)
            return;
        quads.Clear();
        foreach (var canvas in Sorted)
            quads.AddRange(canvas.Quads);
        isDrawn = true;
        Version++;
    }

    static void Reset()
    {
        canvases.Clear();
        quads.Clear();
        (Pixels, LacksPictures) = (default, null);
        MarkSorted();
        Fit();
    }
}
