/*
 * Asks UIMgr for the topmost panel, with the overlays as exceptions, and compares it with the
 * wanted one. Front and IsInFront are static, so that other triggers and GuideWordPanel can put
 * the same question without a trigger of their own.
 */
using Tolvane;

namespace Quillmar.Game;

/// <summary>No other window lies over a panel. Argument: the panel, see <see cref="UIID"/>.</summary>
public sealed class FrontPanelTrigger : WatchTrigger
{
    /// <summary>They hide nothing.</summary>
    static readonly int[] overlays =
    [
        (int)UIID.WorldNormalUIPanel, (int)UIID.WorldTopUIPanel, (int)UIID.BottomBarPanel,
        (int)UIID.GuideJoystickPanel, (int)UIID.GuideTalkPanel, (int)UIID.GuideWordPanel, (int)UIID.CircleMaskPanel,
        (int)EngineUI.GuideHandPanel, (int)EngineUI.FloatMessagePanel, (int)EngineUI.MaskPanel,
    ];

    /// <summary>
    /// SetParam must fill it before isReady means anything.
    /// </summary>
    UIID m_Panel;

    public override bool isReady => IsInFront(m_Panel);

    public override void SetParam(object?[] param) => m_Panel = param.Enum<UIID>(0);

    public static UIID Front => (UIID)UIMgr.S.FindTopPanel(overlays, white: false);

    public static bool IsInFront(UIID panel) => Front == panel;
}
