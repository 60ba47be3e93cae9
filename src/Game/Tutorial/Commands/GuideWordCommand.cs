using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// A short hint hangs below the player as long as the step runs, and until it could be read. The next one waits for that;
/// what is over before its turn comes is never shown. Argument: its text.
/// </summary>
public sealed class GuideWordCommand : AbstractGuideCommand
{
    const double LeastSeconds = 1.5, SecondsOfALetter = 0.06;

    /// <summary>Whoever has just heard one of these looks up anyway.</summary>
    static readonly string[] jingles = [AudioID.AUDIO_UNLOCK, AudioID.AUDIO_PURCHASE, AudioID.AUDIO_UP, AudioID.AUDIO_PRIZE];

    /// <summary>A hint that only comes back, as after a window, does so silently.</summary>
    static string? lastHeard;
    /// <summary>Its step is over, but the player still reads it.</summary>
    static GuideWordCommand? lingering;
    static double readUntil;

    string m_Key = "";
    /// <summary>Until it comes, or goes; -1 for none.</summary>
    int timer = -1;
    bool isShown;

    static GuideWordCommand() => Statics.OnReset(() => (lastHeard, lingering, readUntil) = (null, null, 0));

    public override void SetParam(object?[] pv)
    {
        if (pv.Length > 0)
            m_Key = pv.Text(0);
        else
            Log.w("GuideWordCommand Init With Invalid Param.");
    }

    protected override void OnStart()
    {
        if (lingering != null && readUntil > Clock.RealNow)
            Wait(Show);
        else
            Show();
    }

    void Show()
    {
        lingering?.Hide();
        isShown = true;
        GuidePanels.Open(this, UIID.GuideWordPanel, m_Key);
        if (lastHeard == m_Key)
            return;
        if (!Array.Exists(jingles, AudioMgr.S.IsSingletonPlaying))
            AudioMgr.S.PlaySoundSingleton(AudioID.AUDIO_HINT);
        lastHeard = m_Key;
        readUntil = Clock.RealNow + LeastSeconds + SecondsOfALetter * TDLanguageTable.Get(m_Key).Length;
    }

    void Wait(Action call)
    {
        Timer.S.Cancel(timer);
        timer = Timer.S.Post2Really(_ =>
        {
            timer = -1;
            call();
        }, (float)(readUntil - Clock.RealNow));
    }

    protected override void OnFinish(bool forceClean)
    {
        Timer.S.Cancel(timer);
        timer = -1;
        if (!isShown)
            return;
        if (forceClean || readUntil <= Clock.RealNow || FarmMgr.S.IsSubUIOpened())
        {
            Hide();
            return;
        }
        lingering = this;
        EventSystem.S.Register(EngineEventID.OnPanelOpened, OnPanelOpened);
        Wait(Hide);
    }

    /// <summary>It would lie over the window.</summary>
    void OnPanelOpened(int key, params object[] args)
    {
        if (FarmMgr.S.IsSubUIOpened())
            Hide();
    }

    void Hide()
    {
        Timer.S.Cancel(timer);
        (timer, isShown) = (-1, false);
        EventSystem.S.UnRegister(EngineEventID.OnPanelOpened, OnPanelOpened);
        if (lingering == this)
            lingering = null;
        GuidePanels.Close(this, UIID.GuideWordPanel);
    }
}
