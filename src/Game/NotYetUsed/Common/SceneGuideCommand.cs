using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// Waits for <see cref="EventID.OnCheckSceneGuideStepFinish"/>. Argument: the event's first one.
/// </summary>
public sealed class SceneGuideCommand : AbstractGuideCommand
{
    const int FirstGuide = 1;

    int m_SceneGuideId;

    /// <summary>Not public: so tables cannot name it yet.</summary>
    internal SceneGuideCommand() { }

    public override void SetParam(object?[] param) => m_SceneGuideId = param.Int(0);

    protected override void OnStart()
    {
        EventSystem.S.Register(EventID.OnCheckSceneGuideStepFinish, OnGuideStepFinish);
        if (guideStep!.stepID < GuideMgr.S.GetGuideLastStep(FirstGuide))
            FinishStep();
    }

    void OnGuideStepFinish(int key, params object[] param)
    {
        if (param is [int id, ..] && id == m_SceneGuideId)
            FinishStep();
    }

    protected override void OnFinish(bool forceClean) => EventSystem.S.UnRegister(EventID.OnCheckSceneGuideStepFinish, OnGuideStepFinish);
}
