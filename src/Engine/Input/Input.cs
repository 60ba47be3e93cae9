using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>
/// Keyboard and pointer. The window, or a test, reports what happens; the game sees it frame by frame. A press and its
/// release within one frame are seen one after the other, in two frames.
/// </summary>
public static class Input
{
    enum Kind { KeyDown, KeyUp, PointerDown, PointerUp, PointerMove, Wheel, Text }

    readonly record struct Report(Kind Kind, int Code = 0, Vector2 Place = default, string Text = "");

    static readonly Queue<Report> reports = [];
    static readonly HashSet<int> held = [], wentDown = [], wentUp = [];

    static Input() => Statics.OnReset(Reset);

    /// <summary>In pixels of the window, from its lower left corner.</summary>
    public static Vector2 Pointer { get; private set; }

    /// <summary>Turns of the mouse wheel in this frame, up is positive.</summary>
    public static float Wheel { get; private set; }

    /// <summary>What was typed in this frame.</summary>
    public static string Text { get; private set; } = "";

    public static bool IsHeld(Key key) => held.Contains((int)key);
    public static bool WentDown(Key key) => wentDown.Contains((int)key);

    /// <summary>0 is the left mouse button or the finger, 1 the right button.</summary>
    public static bool IsPointerHeld(int button = 0) => held.Contains(Code(button));
    public static bool PointerWentDown(int button = 0) => wentDown.Contains(Code(button));
    public static bool PointerWentUp(int button = 0) => wentUp.Contains(Code(button));

    public static void ReportKey(Key key, bool isDown) => reports.Enqueue(new(isDown ? Kind.KeyDown : Kind.KeyUp, (int)key));
    public static void ReportPointer(Vector2 place) => reports.Enqueue(new(Kind.PointerMove, 0, place));
    public static void ReportPointer(Vector2 place, int button, bool isDown) =>
        reports.Enqueue(new(isDown ? Kind.PointerDown : Kind.PointerUp, Code(button), place));
    public static void ReportWheel(float turns) => reports.Enqueue(new(Kind.Wheel, 0, new(0, turns)));
    public static void ReportText(string text) => reports.Enqueue(new(Kind.Text, Text: text));

    /// <summary>The window lost the keyboard: nobody will tell when keys are released.</summary>
    public static void ReleaseAll()
    {
        foreach (var code in held)
            reports.Enqueue(new(Kind.KeyUp, code, Pointer));
    }

    static int Code(int button) => -1 - button;

    internal static void BeginFrame()
    {
        while (reports.TryPeek(out var report))
        {
            var isDown = report.Kind is Kind.KeyDown or Kind.PointerDown;
            // What changed in this frame already changes again in the next one.
            if (report.Kind <= Kind.PointerUp && (wentDown.Contains(report.Code) || wentUp.Contains(report.Code)))
                break;
            // The pointer rests for a frame where a button went down or up.
            if (report.Kind == Kind.PointerMove && (PointerWentDown() || PointerWentUp()))
                break;
            reports.Dequeue();
            if (report.Kind is Kind.PointerDown or Kind.PointerUp or Kind.PointerMove)
                Pointer = report.Place;
            if (report.Kind == Kind.Wheel)
                Wheel += report.Place.Y;
            else if (report.Kind == Kind.Text)
                Text += report.Text;
            else if (isDown && held.Add(report.Code))
                wentDown.Add(report.Code);
            else if (report.Kind is Kind.KeyUp or Kind.PointerUp && held.Remove(report.Code))
                wentUp.Add(report.Code);
        }
    }

    internal static void EndFrame()
    {
        wentDown.Clear();
        wentUp.Clear();
        (Wheel, Text) = (0, "");
    }

    static void Reset()
    {
        reports.Clear();
        held.Clear();
        EndFrame();
        Pointer = default;
    }
}
