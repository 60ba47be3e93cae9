/*
 * Holds layout names as compile-time constants: code that uses one has its text built in, so a
 * changed value reaches it only when recompiled.
 */
namespace Tolvane;

/// <summary>The layouts that <see cref="TDAdNativeView.layoutName"/> can name.</summary>
public static class AdMixViewStyle
{
    public const string
        SMALL = "taurusx_ads_nativead_small",
        MEDIUM = "taurusx_ads_nativead_medium",
        LARGE_1 = "taurusx_ads_nativead_large_1",
        LARGE_2 = "taurusx_ads_nativead_large_2",
        LARGE_3 = "taurusx_ads_nativead_large_3",
        LARGE_4 = "taurusx_ads_nativead_large_4",
        CUSTOM = "taurusx_native_layout";
}
