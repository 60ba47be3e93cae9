using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>All but a round hole over one control grows dark. Arguments: its finder; false if the mask stays after the step.</summary>
public sealed class MyHighlightUICommand() : ControlCommand<UIID>(nameof(HighlightUICommand), UIID.CircleMaskPanel)
{
    protected override object[] Prepare(RectTransform node) => [static (int _) => { }, node];
}
