using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// A hand points at a control. Arguments: its finder; false if the hand stays after the step; "x|y|z" from the
/// control to the hand; true turns the hand over.
/// </summary>
public sealed class GuideHandCommand() : ControlCommand<EngineUI>(nameof(GuideHandCommand), EngineUI.GuideHandPanel)
{
    bool m_Flip;
    Vector3 m_Offset;

    public override void SetParam(object?[] pv)
    {
        base.SetParam(pv);
        if (pv.Length > 2)
            m_Offset = Helper.String2Vector3(pv.Text(2), '|');
        if (pv.Length > 3)
            m_Flip = bool.Parse(pv.Text(3));
    }

    protected override object[] Prepare(RectTransform node)
    {
        EventSystem.S.Register(EngineEventID.OnWorldHandBeClick, OnClickHand);
        return [node, m_Offset, m_Flip];
    }

    protected override void OnFinish(bool forceClean)
    {
        base.OnFinish(forceClean);
        StopListening();
    }

    void OnClickHand(int key, params object[] args)
    {
        StopListening();
        FinishStep();
    }

    void StopListening() => EventSystem.S.UnRegister(EngineEventID.OnWorldHandBeClick, OnClickHand);
}
