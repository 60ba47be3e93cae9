using Tolvane;

namespace Quillmar.Game;

/// <summary>A control is to be seen; tells also when it no longer is. Argument: its finder.</summary>
public sealed class UINodeVisibleCheckOldUserTrigger : PanelTrigger
{
    IUINodeFinder? m_Finder;

    public override bool isReady => m_Finder?.FindNode(true) != null;

    public override void SetParam(object?[] param) => m_Finder = param[0] as IUINodeFinder;
}
