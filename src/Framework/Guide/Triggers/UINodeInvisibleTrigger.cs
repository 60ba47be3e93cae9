using System;

namespace Tolvane;

/// <summary>A control is not to be seen. Argument: its finder.</summary>
public sealed class UINodeInvisibleTrigger : PanelTrigger
{
    IUINodeFinder? m_Finder;

    public override bool isReady => m_Finder?.FindNode(true) == null;

    public override void SetParam(object?[] param) => m_Finder = param[0] as IUINodeFinder;

    public override void Start(Action<bool, ITrigger> l)
    {
        base.Start(l);
        Report();
    }
}
