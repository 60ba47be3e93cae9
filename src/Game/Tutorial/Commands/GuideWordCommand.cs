using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A short hint hangs below the player as long as the step runs. Argument: its text.</summary>
public sealed class GuideWordCommand : AbstractGuideCommand
{
    /// <summary>A hint that only comes back, as after a window, does so silently.</summary>
    static string? lastHeard;

    string m_Key = "";

    static GuideWordCommand() => Statics.OnReset(() => lastHeard = null);

    public override void SetParam(object?[] pv)
    {
        if (pv.Length > 0)
            m_Key = pv.Text(0);
        else
            Log.w("GuideWordCommand Init With Invalid Param.");
    }

    protected override void OnStart()
    {
        GuidePanels.Open(this, UIID.GuideWordPanel, m_Key);
        if (lastHeard != m_Key)
            AudioMgr.S.PlaySoundSingleton(AudioID.AUDIO_HINT);
        lastHeard = m_Key;
    }

    protected override void OnFinish(bool forceClean) => GuidePanels.Close(this, UIID.GuideWordPanel);
}
