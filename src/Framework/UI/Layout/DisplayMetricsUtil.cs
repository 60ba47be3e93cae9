using Quillmar.Engine;

namespace Tolvane;

/// <summary>How large the window is for the player's eye. A dp is a pixel of a screen with 160 dots an inch.</summary>
public static partial class DisplayMetricsUtil
{
    const int DEFAULT_DPI = 160;

    public static float GetDPI() => App.Device.DotsPerInch is > 0 and var dots ? dots : DEFAULT_DPI;
    public static float GetScale() => GetDPI() / DEFAULT_DPI;

    /// <summary>Loses half a dp and what is left of the last one.</summary>
    public static int PixelToDp(float px) => (int)(px / GetScale() - 0.5f);
}
