namespace Tolvane;

/// <summary>The framework's own panels.</summary>
public enum EngineUI
{
    Engine = 100000,
    FloatMessagePanel,
    LightMessagePanel,
    MsgBoxPanel,
    TransitionPanel,
    HighlightMaskPanel,
    GuideHandPanel,
    GuidePanel,
    /// <summary>The veil below dialogs.</summary>
    MaskPanel,
    ColorFadeTransition,
    ExitPanel,
    RatePanel,
}
