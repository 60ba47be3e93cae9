/*
 * Measures frame time, memory and the cost of drawing, physics and scripts, and shows them in a
 * label on a canvas of its own. Enabling the component turns the measuring on and disabling it
 * turns it off, for a switch that is shared through Effort. OnStarted builds the label that
 * OnFrame then fills, and each frame also writes the whole text into the log.
 */
using System;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Shows what the game costs the computer, and writes it into the log. It stands only where somebody puts it.</summary>
public sealed class ProfilerDebugger : SceneComponent
{
    const double Megabyte = 1 << 20;

    /// <summary>Milliseconds of the last frames.</summary>
    readonly double[] samples = new double[15];
    Label text = null!;

    public string statsText { get; private set; } = "";

    protected override void OnEnabled() => Effort.IsMeasured = true;
    protected override void OnDisabled() => Effort.IsMeasured = false;

    protected override void OnStarted()
    {
        Log.i("I am alive!");
        var canvas = new SceneObject("Profiler", new RectTransform(), Object);
        canvas.Add<Canvas>().SortingOrder = int.MaxValue;
        var corner = new RectTransform(700, 250) { AnchorMin = new(0, 1),
            AnchorMax = new(0, 1), Pivot = new(0, 1), AnchoredPosition = new(10, -30) };
        text = new SceneObject("Text", corner, canvas).Add<Label>();
    }

    protected override void OnFrame()
    {
        // The frame number picks the slot, so frame 16 overwrites slot 1 and the average covers 15
        // frames. Slots not yet filled count as 0: after three frames of 10 ms it shows 2 ms.
        samples[Clock.FrameCount % samples.Length] = Effort.OfFrame.TotalMilliseconds;
        statsText = string.Join('\n',
            $"Frame Time: {samples.Average():F1} ms",
            $"GC Memory: {GC.GetTotalMemory(false) / Megabyte:F0} MB",
            $"System Memory: {Environment.WorkingSet / Megabyte:F0} MB",
            $"Rendering Time: {Effort.Of(Work.Drawing).TotalMilliseconds:F2} ms",
            $"Physics Time: {Effort.Of(Work.Physics).TotalMilliseconds:F2} ms",
            $"Script Time: {Effort.Of(Work.Scripts).TotalMilliseconds:F2} ms");
        text.Text = statsText;
        Log.i(statsText);
    }
}
