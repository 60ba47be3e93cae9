/*
 * Numbers the panels upward from 200000, so FBLoginPanel is 200006; a name put in between shifts
 * the later ones.
 */
namespace Tolvane;

/// <summary>The panels of the outside services.</summary>
public enum SDKUI
{
    MIN = 200000, AdTestPanel, FBTestPanel, NativeBannerTestPanel, AdDisplayer,
    NativeAdPanel, FBLoginPanel, FBLogoutPanel, FBPlayerInfoPanel, FBRankPanel,
    CrossExtensionPanel, NativeAdHandlerPanel, OfficialVersionAdPanel, PromotePanel, VideoADPanel, AdCard,
}
