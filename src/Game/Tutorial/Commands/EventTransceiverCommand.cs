using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// Leaves the step to the building that knows it: it leads the player there and tells when he has done what is asked. What
/// he does while the step is interrupted counts too.
/// </summary>
public sealed class EventTransceiverCommand : AbstractGuideCommand
{
    protected override void OnStart()
    {
        StopListening();
        EventSystem.S.Send(EventID.OnGuideCommandStart, guideStep!.stepID);
        EventSystem.S.Register(EventID.OnGuideCommandEnd, OnGuideCommandEnd);
    }

    void OnGuideCommandEnd(int key, params object[] param)
    {
        if (param is not [int step, ..] || step != guideStep!.stepID)
            return;
        StopListening();
        FinishStep();
    }

    protected override void OnFinish(bool forceClean) => FarmGuideMgr.S.HideArrows(guideStep!.stepID);

    protected override void OnStepEnd() => StopListening();

    void StopListening() => EventSystem.S.UnRegister(EventID.OnGuideCommandEnd, OnGuideCommandEnd);
}
