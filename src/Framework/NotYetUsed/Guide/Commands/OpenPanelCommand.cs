namespace Tolvane;

/// <summary>Opens a panel and ends the step. Arguments: the enumeration of panels and the member.</summary>
public sealed class OpenPanelCommand : AbstractGuideCommand
{
    int m_UIID = -1;

    public override void SetParam(object?[] pv) => m_UIID = pv.Length > 1 ? GuideEnum.Read(pv[0], pv[1]) : -1;

    protected override void OnStart()
    {
        if (m_UIID >= 0)
            UIMgr.S.OpenPanel(m_UIID, PanelType.Auto, null, []);
        FinishStep();
    }
}
