/*
 * Holds the settings of an effect that brightens ridges and darkens creases. They form two groups,
 * curvature with a radius in whole pixels and cavity with a radius and a number of samples, under
 * one common intensity. Each enum has a small parameter class of its own, so that it can be stored
 * like the other values.
 */
namespace Game.Core.PostProcessing;

/// <summary>Ridges are brighter, creases darker.</summary>
public sealed class ScreenSpaceCavity : VolumeSetting
{
    public enum PerPixelNormals { ReconstructedFromDepth, Camera }
    /// <summary>
    /// Numbered by order from 0, unlike CavitySamples, whose numbers carry meaning.
    /// </summary>
    public enum CavityResolution { Full, HalfUpscaled, Half }
    /// <summary>The value is the number of samples.</summary>
    public enum CavitySamples { Low6 = 6, Medium8 = 8, High12 = 12, VeryHigh20 = 20 }
    public enum OutputEffectTo { Screen, _ScreenSpaceCavityRT }
    /// <summary>
    /// Hides the namespace's DebugMode within this class; the two differ in their members.
    /// </summary>
    public enum DebugMode { Disabled, EffectOnly, ViewNormals }

    public sealed class GetNormalsFromParameter(PerPixelNormals value) : EnumParameter<PerPixelNormals>(value);
    public sealed class CavityResolutionParameter(CavityResolution value) : EnumParameter<CavityResolution>(value);
    public sealed class CavitySamplesParameter(CavitySamples value) : EnumParameter<CavitySamples>(value);
    public sealed class OutputParameter(OutputEffectTo value) : EnumParameter<OutputEffectTo>(value);
    public sealed class DebugModeParameter(DebugMode value) : EnumParameter<DebugMode>(value);

    public readonly FloatParameter intensity = new(1, 0, 1), distanceFade = new(0, 0, 1);
    public readonly IntParameter curvaturePixelRadius = new(2, 0, 4);
    public readonly FloatParameter curvatureBrights = new(2, 0, 5), curvatureDarks = new(3, 0, 5);
    /// <summary>
    /// Cast to int, the starting value gives 12 samples.
    /// </summary>
    public readonly CavitySamplesParameter cavitySamples = new(CavitySamples.High12);
    /// <summary>Multiplies colours instead of adding to them.</summary>
    public readonly BoolParameter saturateCavity = new(true);
    public readonly FloatParameter cavityRadius = new(0.25f, 0, 0.5f), cavityBrights = new(3, 0, 5), cavityDarks = new(2, 0, 5);
    public readonly CavityResolutionParameter cavityResolution = new(CavityResolution.Full);
    public readonly GetNormalsFromParameter normalsSource = new(PerPixelNormals.Camera);
    public readonly DebugModeParameter debugMode = new(DebugMode.Disabled);
    public readonly OutputParameter output = new(OutputEffectTo.Screen);

    public ScreenSpaceCavity() => displayName = "(Screen Space Cavity)";

    /// <summary>
    /// Only the common intensity counts: it starts at 1, so the effect is on, and brights and darks
    /// at 0 do not switch it off.
    /// </summary>
    public override bool IsActive() => intensity.value > 0;
}
