/*
 * Steps a counter by one for each timer tick and writes it to the Label on the same object.
 * OnCreated starts the timer, and SetTime goes through the same ShowTime, so a call to ShowTime
 * advances the count as well as drawing it.
 */
using System;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>A text that counts seconds of game time, down or up.</summary>
public sealed class TimeLabel : SceneComponent
{
    public enum TimeMode { Normal, CoundDown }

    public delegate string TimeFormater(long seconds);

    /// <summary>Shows 0 instead of anything less.</summary>
    [Authored] public bool m_ZeroPretect;
    [Authored] public TimeMode m_TimeMode = TimeMode.CoundDown;

    /// <summary>
    /// Starts true so that a label that was never given a time does not report reaching it.
    /// </summary>
    bool m_HasTimeReach = true;
    int timer;

    /// <summary>Called once when the time has passed 0.</summary>
    public Run? OnTimeReach;
    public TimeFormater? CustomFormater;

    public Label? textLabel { get; private set; }
    public int time { get; private set; } = -1;
    public bool isRunning { get; set; } = true;
    public bool zeroPretect { get => m_ZeroPretect; set => m_ZeroPretect = value; }
    public TimeMode timeMode { get => m_TimeMode; set => m_TimeMode = value; }

    protected override void OnCreated()
    {
        textLabel = Object.Get<Label>();
        ShowTime();
        timer = Timer.S.Post2Scale(_ => ShowTime(), 1, -1);
    }

    protected override void OnDestroyed() => Timer.S?.Cancel(timer);

    /// <summary>The first second passes at once.</summary>
    public void SetTime(int time)
    {
        if (time != this.time)
            m_HasTimeReach = false;
        this.time = time;
        ShowTime();
    }

    public void ShowTime()
    {
        if (!isRunning || textLabel == null)
            return;
        // The step comes before drawing, so SetTime(10) in countdown shows 9.
        time += m_TimeMode == TimeMode.Normal ? 1 : -1;
        var shown = m_ZeroPretect ? Math.Max(0, time) : time;
        textLabel.Text = CustomFormater?.Invoke(shown) ?? DateFormatHelper.FormatMaxUnitTimeOutTwo(shown);
        if (m_HasTimeReach || OnTimeReach == null || time >= 0)
            return;
        // Set before the call, so that a listener can start a new count with SetTime without
        // having its reset overwritten.
        m_HasTimeReach = true;
        OnTimeReach();
    }
}
