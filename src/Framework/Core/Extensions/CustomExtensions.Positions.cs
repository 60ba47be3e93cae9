using Quillmar.Engine;

namespace Tolvane;

public static partial class CustomExtensions
{
    const float OrdinaryDotsPerInch = 160;

    public static float Pixel2DP(float pixel) => pixel * OrdinaryDotsPerInch / DotsPerInch;
    public static float DP2Pixel(float dp) => DotsPerInch / OrdinaryDotsPerInch * dp;

    /// <summary>Some screens do not know it.</summary>
    static float DotsPerInch => App.Device.DotsPerInch is > 0 and var dots ? dots : OrdinaryDotsPerInch;
}
