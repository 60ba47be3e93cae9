using Quillmar.Engine;

namespace Tolvane;

/// <summary>A hand points at a control. Arguments: its finder; false if the hand stays after the step; "x|y|z" from the control to the hand; true turns the hand over.</summary>
public sealed class GuideHandCommand : AbstractGuideCommand
{
    IUINodeFinder? m_Finder;
    bool m_NeedClose = true, m_Flip;
    Vector3 m_Offset;

    public override void SetParam(object?[] pv)
    {
        if (pv.Length == 0)
        {
            Log.w("GuideHandCommand Init With Invalid Param.");
            return;
        }
        m_Finder = pv[0] as IUINodeFinder;
        if (pv.Length > 1)
            m_NeedClose = Helper.String2Bool(pv.Text(1));
        if (pv.Length > 2)
            m_Offset = Helper.String2Vector3(pv.Text(2), '|');
        if (pv.Length > 3)
            m_Flip = bool.Parse(pv.Text(3));
    }

    protected override void OnStart()
    {
        if (m_Finder?.FindNode(false) is not RectTransform node)
            return;
        EventSystem.S.Register(EngineEventID.OnWorldHandBeClick, OnClickHand);
        GuidePanels.Open(this, EngineUI.GuideHandPanel, node, m_Offset, m_Flip);
    }

    protected override void OnFinish(bool forceClean)
    {
        if (forceClean || m_NeedClose)
            GuidePanels.Close(this, EngineUI.GuideHandPanel);
        StopListening();
    }

    void OnClickHand(int key, params object[] args)
    {
        StopListening();
        FinishStep();
    }

    void StopListening() => EventSystem.S.UnRegister(EngineEventID.OnWorldHandBeClick, OnClickHand);
}
