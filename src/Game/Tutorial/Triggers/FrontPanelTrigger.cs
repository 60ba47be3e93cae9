using System;
using Tolvane;

namespace Quillmar.Game;

/// <summary>No other window lies over a panel. Argument: the panel, see <see cref="UIID"/>.</summary>
public sealed class FrontPanelTrigger : WatchTrigger
{
    /// <summary>They hide nothing.</summary>
    static readonly Enum[] overlays =
    [
        UIID.WorldNormalUIPanel, UIID.WorldTopUIPanel, UIID.BottomBarPanel,
        UIID.GuideJoystickPanel, UIID.GuideTalkPanel, UIID.GuideWordPanel, UIID.CircleMaskPanel,
        EngineUI.GuideHandPanel, EngineUI.FloatMessagePanel, EngineUI.MaskPanel,
    ];

    UIID m_Panel;

    public override bool isReady => IsInFront(m_Panel);

    public override void SetParam(object?[] param) => m_Panel = param.Enum<UIID>(0);

    public static bool IsInFront(UIID panel) => UIMgr.S.FindTopPanel(overlays, white: false) == (int)panel;
}
