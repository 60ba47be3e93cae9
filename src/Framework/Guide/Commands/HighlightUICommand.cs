/*
 * Lifts the found control with the means of LiftCommand and opens the mask panel, which is given a
 * callback for its sorting order.
 */
using System;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>All but one control grows dark. Arguments: its finder; false if the mask stays after the step.</summary>
public sealed class HighlightUICommand : LiftCommand
{
    IUINodeFinder? m_Finder;
    bool m_NeedClose = true;

    public override void SetParam(object?[] pv)
    {
        if (pv.Length == 0)
        {
            Log.w("HighlightUICommand Init With Invalid Param.");
            return;
        }
        m_Finder = pv[0] as IUINodeFinder;
        if (pv.Length > 1)
            m_NeedClose = Helper.String2Bool(pv.Text(1));
    }

    protected override void OnStart()
    {
        // Without a control nothing is lifted or opened, and this command does not end the step.
        if (m_Finder?.FindNode(false) is not RectTransform node)
            return;
        Lift(node.Object);
        GuidePanels.Open(this, EngineUI.HighlightMaskPanel, (Action<int>)OnSortingOrderUpdate);
    }

    protected override void OnFinish(bool forceClean)
    {
        // An interrupted step closes the mask even if it should stay, since the same command may
        // start again.
        if (forceClean || m_NeedClose)
            GuidePanels.Close(this, EngineUI.HighlightMaskPanel);
        Lower();
    }
}
