namespace Game.Core.PostProcessing;

/// <summary>Corners and the ground under things lie in a soft shade.</summary>
public sealed class ScreenSpaceOcclusion : VolumeSetting
{
    public enum AOType { HorizonBasedAmbientOcclusion, GroundTruthBasedAmbientOcclusion, ScalableAmbientObscurance }
    public enum Quality { Lowest, Low, Medium, High, Highest }
    public enum Resolution { Full, Half, Quarter }
    public enum BlurType { None, x2, x3, x4, x5 }
    public enum ReconstructNormal { Disabled, Low, Medium, High }
    public enum DebugMode { Disabled, AOOnly, ViewNormal }

    public sealed class AOTypeParameter(AOType value) : EnumParameter<AOType>(value);
    public sealed class QualityParameter(Quality value) : EnumParameter<Quality>(value);
    public sealed class ResolutionParameter(Resolution value) : EnumParameter<Resolution>(value);
    public sealed class BlurTypeParameter(BlurType value) : EnumParameter<BlurType>(value);
    public sealed class ReconstructNormalParameter(ReconstructNormal value) : EnumParameter<ReconstructNormal>(value);
    public sealed class DebugModeParameter(DebugMode value) : EnumParameter<DebugMode>(value);

    public readonly AOTypeParameter type = new(AOType.HorizonBasedAmbientOcclusion);
    public readonly QualityParameter quality = new(Quality.Medium);
    public readonly ResolutionParameter resolution = new(Resolution.Full);
    /// <summary>From depth; otherwise solid surfaces must write their facing.</summary>
    public readonly ReconstructNormalParameter reconstructNormal = new(ReconstructNormal.High);
    /// <summary>The radius is in units of the world, and at most so many pixels of a picture of 1920 x 1080.</summary>
    public readonly FloatParameter intensity = new(0, 0, 4), radius = new(0.8f, 0, 10), maxRadiusPixels = new(128, 16, 512);
    /// <summary>Flat corners below the bias do not count.</summary>
    public readonly FloatParameter bias = new(0.5f, 0, 0.99f), thickness = new(0, 0, 1);
    /// <summary>How much of it also takes away sunlight.</summary>
    public readonly FloatParameter directLightingStrength = new(0.25f, 0, 1);
    public readonly FloatParameter maxDistance = new(150), distanceFalloff = new(50);
    public readonly BlurTypeParameter blurType = new(BlurType.x3);
    public readonly FloatParameter sharpness = new(8, 0, 16);
    public readonly DebugModeParameter debugMode = new(DebugMode.Disabled);

    public ScreenSpaceOcclusion() => displayName = "环境光遮蔽 (Screen Space Occlusion)";

    public override bool IsActive() => intensity.value > 0;
}
