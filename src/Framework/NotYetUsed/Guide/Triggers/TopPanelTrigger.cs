using System;
using System.Linq;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>A panel lies above all others but those of the guides. Argument: its short name.</summary>
public sealed class TopPanelTrigger : PanelTrigger
{
    static int[]? m_BlackList;

    int m_UIID;

    static TopPanelTrigger() => Statics.OnReset(() => m_BlackList = null);

    public override bool isReady => m_UIID >= 0 && UIMgr.S.FindTopPanel(m_BlackList, white: false) == m_UIID;

    public override void SetParam(object?[] param) => m_UIID = UIDataTable.PanelName2UIID(param.Text(0));

    public override void Start(Action<bool, ITrigger> l)
    {
        m_BlackList ??= [.. new[] { "GuideHandPanel", "HighlightMaskPanel" }.Select(UIDataTable.PanelName2UIID)];
        base.Start(l);
    }
}
