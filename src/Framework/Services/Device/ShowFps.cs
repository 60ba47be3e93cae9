/*
 * Counts frames and, once more than half a second has passed, turns the count into a rate. This
 * goes on whether or not the label is up; Show and Hide only create and remove the canvas that
 * displays it.
 */
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Counts the frames of each half second of real time, and shows them if wanted.</summary>
public sealed class ShowFps : TMonoSingleton<ShowFps>
{
    const float f_UpdateInterval = 0.5f;

    double f_LastInterval;
    int i_Frames;
    float f_Fps;
    Label? m_PerfOverlay;

    /// <summary>0 before the first half second has passed.</summary>
    public int fps => (int)f_Fps;

    public override void OnSingletonInit() => f_LastInterval = Clock.RealNow;

    protected override void OnFrame()
    {
        i_Frames++;
        // The rate uses the time really passed, not the nominal half second: 30 frames in 0.6 s
        // give 50.
        var passed = Clock.RealNow - f_LastInterval;
        if (passed <= f_UpdateInterval)
            return;
        (f_Fps, i_Frames, f_LastInterval) = ((float)(i_Frames / passed), 0, Clock.RealNow);
        Write();
    }

    void Write()
    {
        if (m_PerfOverlay.Exists())
            m_PerfOverlay.Text = $"{fps} fps";
    }

    public void Show()
    {
        if (m_PerfOverlay.Exists())
            return;
        var place = DebugOverlay.AddBox(DebugOverlay.Open("PerfOverlay", Object), "Box", 190, 40, 160, 50);
        m_PerfOverlay = DebugOverlay.AddText(place, "", 36);
        Write();
    }

    public void Hide()
    {
        // Destroying the canvas takes the box and label below it along.
        if (m_PerfOverlay.Exists())
            Canvas.Find(m_PerfOverlay.Transform)?.Object.Destroy();
        m_PerfOverlay = null;
    }
}
