using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Takes the camera away from the player. When it comes back, the step is over; if there is nothing to show, at once.</summary>
public abstract class CameraTripCommand : AbstractGuideCommand
{
    int m_Timer = -1;
    bool isAway;

    /// <summary>What may bring it back early.</summary>
    protected abstract EventID endEvent { get; }

    /// <summary>Sends the camera off. Answers the most seconds that it stays, 0 for no limit, or none if it has nowhere to go.</summary>
    protected abstract float? Depart();

    protected abstract void OnEndEvtTrigger(int key, params object[] args);

    protected override void OnStart()
    {
        if (Depart() is not { } seconds)
        {
            FinishStep();
            return;
        }
        isAway = true;
        if (endEvent != EventID.None)
            EventSystem.S.Register(endEvent, OnEndEvtTrigger);
        if (seconds > 0)
            m_Timer = Timer.S.Post2Scale(_ => RecoverCam(), seconds);
    }

    protected void RecoverCam()
    {
        OnFinish(false);
        FinishStep();
    }

    protected override void OnFinish(bool forceClean)
    {
        if (!isAway)
            return;
        isAway = false;
        Timer.S.Cancel(m_Timer);
        EventSystem.S.UnRegister(endEvent, OnEndEvtTrigger);
        GameCamMgr.S.SetDefaultTarget(null);
    }
}
