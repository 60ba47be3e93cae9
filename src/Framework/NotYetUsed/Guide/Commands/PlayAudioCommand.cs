namespace Tolvane;

/// <summary>Plays a sound, until the step ends at the latest. Arguments: its name; true if the end of the sound ends the step.</summary>
public sealed class PlayAudioCommand : AbstractGuideCommand
{
    string m_AudioName = "";
    bool m_FinishStep;
    int m_AudioID;

    public override void SetParam(object?[] pv)
    {
        if (pv.Length == 0)
        {
            Log.w("PlayAudioCommand Init With Invalid Param.");
            return;
        }
        m_AudioName = pv.Text(0);
        if (pv.Length > 1)
            m_FinishStep = Helper.String2Bool(pv.Text(1));
    }

    protected override void OnStart() => m_AudioID = AudioMgr.S.PlaySound(m_AudioName, false, OnSoundFinish);

    void OnSoundFinish(int id)
    {
        m_AudioID = -1;
        if (m_FinishStep)
            FinishStep();
    }

    protected override void OnFinish(bool forceClean)
    {
        if (m_AudioID > 0)
            AudioMgr.S.Stop(m_AudioID);
        m_AudioID = -1;
    }
}
