using System;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Draws the eye to a control with a panel. Arguments: the control's finder; false if the panel stays after the step.</summary>
/// <param name="name">What the log calls it.</param>
public abstract class ControlCommand<TPanel>(string name, TPanel panel) : AbstractGuideCommand where TPanel : struct, Enum
{
    IUINodeFinder? m_Finder;
    bool m_NeedClose = true;

    public override void SetParam(object?[] pv)
    {
        if (pv.Length == 0)
        {
            Log.w($"{name} Init With Invalid Param.");
            return;
        }
        m_Finder = pv[0] as IUINodeFinder;
        if (pv.Length > 1)
            m_NeedClose = Helper.String2Bool(pv.Text(1));
    }

    /// <summary>The control is there. Answers the arguments of the panel.</summary>
    protected abstract object[] Prepare(RectTransform node);

    protected override void OnStart()
    {
        if (m_Finder?.FindNode(false) is RectTransform node)
            GuidePanels.Open(this, panel, Prepare(node));
    }

    protected override void OnFinish(bool forceClean)
    {
        if (forceClean || m_NeedClose)
            GuidePanels.Close(this, panel);
        else
            GuidePanels.Leave(this, panel);
    }
}
