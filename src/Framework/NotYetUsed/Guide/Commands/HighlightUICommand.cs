using System;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>All but one control grows dark. Arguments: its finder; false if the mask stays after the step.</summary>
public sealed class HighlightUICommand() : ControlCommand<EngineUI>(nameof(HighlightUICommand), EngineUI.HighlightMaskPanel)
{
    readonly ControlLift lift = new();

    protected override object[] Prepare(RectTransform node)
    {
        lift.Lift(node.Object);
        return [(Action<int>)lift.OnSortingOrderUpdate];
    }

    protected override void OnFinish(bool forceClean)
    {
        base.OnFinish(forceClean);
        lift.Lower();
    }
}
