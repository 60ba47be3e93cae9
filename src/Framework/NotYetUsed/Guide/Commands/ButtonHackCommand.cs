namespace Tolvane;

/// <summary>The player can press nothing but one control. Arguments: its finder; false if pressing it does not end the step.</summary>
public sealed class ButtonHackCommand : TapThroughCommand
{
    IUINodeFinder? m_Finder;
    bool m_NeedFinish = true;

    public override void SetParam(object?[] pv)
    {
        m_Finder = pv[0] as IUINodeFinder;
        if (pv.Length > 1)
            m_NeedFinish = bool.Parse(pv.Text(1));
    }

    protected override void OnStart() => Watch(m_Finder?.FindNode(false));

    protected override void OnFinish(bool forceClean)
    {
        if (!m_NeedFinish)
            Click();
        StopWatching();
    }

    protected override void OnTap()
    {
        // The way is free before the control does what it does.
        if (m_NeedFinish)
            FinishStep();
        Click();
    }
}
