/*
 * Holds the numbers, switches and noise texture of a black-and-white flash, each as a volume
 * parameter with its starting value and, where given, its range. It computes nothing itself.
 */
namespace Game.Core.PostProcessing;

/// <summary>The picture in black and white, torn outwards from one point.</summary>
public sealed class BlackWhiteFlash : VolumeSetting
{
    public readonly FloatParameter colorStep = new(0.45f, 0, 1);
    public readonly BoolParameter Invert = new(false);
    public readonly TextureParameter noiseTex = new();
    /// <summary>
    /// Centre (0.5, 0.5) is the starting point from which the picture is torn.
    /// </summary>
    public readonly Vector2Parameter noiseTilling = new(1, 1), noiseMove = new(1, 1), blurCenter = new(0.5f, 0.5f);
    public readonly FloatParameter blurRadius = new(0.01f, 0, 0.03f);
    public readonly IntParameter iteration = new(30, 1, 50);
    public readonly FloatParameter Luminance = new(1, 0, 3), Contrast = new(1, 0, 3);

    public BlackWhiteFlash() => displayName = "黑白闪 (Black White Flash)";

    /// <summary>
    /// No value here switches the effect off, not even a blurRadius of 0.
    /// </summary>
    public override bool IsActive() => true;
}
