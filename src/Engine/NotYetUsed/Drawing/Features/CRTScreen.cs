namespace Game.Core.PostProcessing;

/// <summary>An old monitor with a bulging screen.</summary>
public sealed class CRTScreen : VolumeSetting
{
    public readonly Vector2Parameter Curvature = new(1, 1), Resolution = new(480, 480);
    /// <summary>The darkest and the brightest part of a pixel, then of a line.</summary>
    public readonly Vector4Parameter PexelScanlineBrightness = new(new(0.225f, 0.85f, 0.05f, 0.95f));
    public readonly FloatParameter RGBSplitOffset = new(0.003f, 0.001f, 0.01f), VignetteIntensity = new(0.3f, 0, 1),
        VignetteBrightness = new(16, min: 0);

    public CRTScreen() => displayName = "CRT Screen";

    public override bool IsActive() => true;
}
