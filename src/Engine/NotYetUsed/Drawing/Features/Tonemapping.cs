/*
 * Holds the choice of tone curve and the numbers that shape it. The mode decides whether the
 * effect runs at all; the film numbers and the gamut values only matter once it does.
 */
namespace Game.Core.PostProcessing;

public enum TonemappingMode { None, Neutral, ACES, GT }
public enum TonemappingCurve { UnrealFilmic, UnrealApprox }

public sealed class TonemappingModeParameter() : EnumParameter<TonemappingMode>(TonemappingMode.None);
public sealed class TonemappingCurveParameter() : EnumParameter<TonemappingCurve>(TonemappingCurve.UnrealFilmic);

/// <summary>How light becomes the colours of the screen.</summary>
public sealed class Tonemapping : VolumeSetting
{
    public readonly TonemappingModeParameter mode = new();
    /// <summary>The curve can be shaped by the film's numbers.</summary>
    public readonly BoolParameter unreal = new(false);
    public readonly FloatParameter blueCorrection = new(0.6f, 0, 1), expandGamut = new(1, 0, 1);
    public readonly TonemappingCurveParameter curve = new();
    public readonly FloatParameter filmSlope = new(0.88f, 0, 1), filmToe = new(0.55f, 0, 1), filmShoulder = new(0.26f, 0, 1),
        filmBlackClip = new(0, 0, 1), filmWhiteClip = new(0.04f, 0, 1);

    public Tonemapping() => displayName = "Custom Tonemapping";

    /// <summary>
    /// The mode starts at None, so nothing happens until one is chosen. Setting unreal alone does
    /// not switch it on.
    /// </summary>
    public override bool IsActive() => active && mode.value != TonemappingMode.None;
}
