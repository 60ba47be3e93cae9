/*
 * Tells its listener whether the finder finds a visible control, at Start and at later calls of
 * Report, until the answer has been yes.
 */
using System;

namespace Tolvane;

/// <summary>A control is to be seen; told once. Argument: its finder.</summary>
public sealed class UINodeVisibleTrigger : PanelTrigger
{
    IUINodeFinder? m_Finder;
    bool m_Tiggered;

    public override bool isReady => m_Finder?.FindNode(true) != null;

    public override void SetParam(object?[] param) => m_Finder = param[0] as IUINodeFinder;

    public override void Start(Action<bool, ITrigger> l)
    {
        base.Start(l);
        m_Tiggered = false;
        Report();
    }

    protected override void Report()
    {
        if (m_Tiggered)
            return;
        // A no is told too, but leaves the way open for later reports.
        m_Tiggered = isReady;
        m_Listener?.Invoke(m_Tiggered, this);
    }
}
