/*
 * Holds the eight colours of a reduced palette and the numbers for applying it. The effect stays
 * off until enable is set.
 */
namespace Game.Core.PostProcessing;

/// <summary>The picture in eight colours.</summary>
public sealed class EightColor : VolumeSetting
{
    public readonly BoolParameter enable = new(false);
    public readonly Vector4Parameter Color1 = Html(0x2B0F54), Color2 = Html(0xAB1F65), Color3 = Html(0xFF4F69), Color4 = Html(0xFFF7F8),
        Color5 = Html(0xFF8142), Color6 = Html(0xFFDA45), Color7 = Html(0x3368DC), Color8 = Html(0x49E7EC);
    public readonly FloatParameter Dithering = new(0.05f, 0, 1);
    public readonly IntParameter Downsampling = new(1, 1, 32);
    public readonly FloatParameter Opacity = new(1, 0, 1);

    public EightColor() => displayName = "八位机效果 (Eight Color)";

    public override bool IsActive() => enable.value;

    /// <summary>
    /// Takes red, green and blue from the high byte to the low and makes them opaque: 0x2B0F54
    /// gives 43, 15 and 84, so about (0.17, 0.06, 0.33, 1).
    /// </summary>
    static Vector4Parameter Html(uint color) => new(new Vector4(color >> 16 & 255, color >> 8 & 255, color & 255, 255) / 255);
}
