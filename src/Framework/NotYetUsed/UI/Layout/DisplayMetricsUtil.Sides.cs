/*
 * Measures the screen in dp, inches and centimetres and sorts it into classes of density and size.
 * The sides are read from the device at each call and converted through the scale or the DPI. Only
 * the size class is kept between calls, until the statics are reset.
 */
using System;
using Quillmar.Engine;

namespace Tolvane;

public enum ResolutionType { ldpi, mdpi, hdpi, xhdpi }

public enum ScreenSize { smartphoneSmall, smartphone, tablet }

public static partial class DisplayMetricsUtil
{
    static ScreenSize? screenSize;

    static DisplayMetricsUtil() => Statics.OnReset(() => screenSize = null);

    static (int Width, int Height) Screen => App.Device.Screen;

    /// <summary>
    /// The added 0.5 makes the cast round to the nearest pixel: at a scale of 1.5, 15 dp are 22.5,
    /// which gives 23.
    /// </summary>
    public static int DpToPixel(float dp) => (int)(GetScale() * dp + 0.5f);

    /// <summary>
    /// A bound belongs to the class below it: exactly 1.5 is hdpi, exactly 0.75 is ldpi.
    /// </summary>
    public static ResolutionType GetResolutionType() => GetScale() switch
    {
        > 1.5f => ResolutionType.xhdpi,
        > 1 => ResolutionType.hdpi,
        > 0.75f => ResolutionType.mdpi,
        _ => ResolutionType.ldpi,
    };

    public static int GetShortSide() => Math.Min(Screen.Width, Screen.Height);
    public static int GetLongSide() => Math.Max(Screen.Width, Screen.Height);
    public static bool isScreenPortrait() => Screen.Width < Screen.Height;

    public static int GetShortSideInDP() => PixelToDp(GetShortSide());
    public static int GetLongSideInDP() => PixelToDp(GetLongSide());
    public static float GetShortSideInInch() => InInch(GetShortSide());
    public static float GetLongSideInInch() => InInch(GetLongSide());
    public static float GetShortSideInCentimeters() => InInch(GetShortSide(), 2.54f);
    public static float GetLongSideInCentimeters() => InInch(GetLongSide(), 2.54f);

    /// <summary>
    /// Rounds once, after the unit is applied: 1080 pixels at 400 DPI give 2.7 inches or 6.9
    /// centimetres.
    /// </summary>
    static float InInch(int side, float unit = 1) => MathF.Round(side / GetDPI() * unit, 1);

    /// <summary>As it was when it was first asked for.</summary>
    public static ScreenSize GetScreenSize() => screenSize ??= GetShortSideInDP() switch
    {
        > 500 => ScreenSize.tablet,
        >= 300 => ScreenSize.smartphone,
        _ => ScreenSize.smartphoneSmall,
    };

    public static bool IsScreenSizeSmartphoneSmall() => GetScreenSize() == ScreenSize.smartphoneSmall;
    public static bool IsScreenSizeSmartphone() => GetScreenSize() == ScreenSize.smartphone;
    public static bool IsScreenSizeTablet() => GetScreenSize() == ScreenSize.tablet;
}
