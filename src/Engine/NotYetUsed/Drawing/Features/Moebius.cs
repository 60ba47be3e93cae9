/*
 * Holds the choices for a hand-drawn look: where edges are sought, which noise is used and how
 * strongly, and what is shown for debugging.
 */
namespace Game.Core.PostProcessing;

/// <summary>A comic drawn by hand.</summary>
public sealed class Moebius : VolumeSetting
{
    public enum SobelSource { Depth, Normal }
    /// <summary>
    /// Nested, so within this class it hides the DebugMode of the namespace, which has other
    /// members.
    /// </summary>
    public enum DebugMode { Disabled, Sobel, Normal }

    public sealed class SobelSourceParameter(SobelSource value) : EnumParameter<SobelSource>(value);
    public sealed class DebugModeParameter(DebugMode value) : EnumParameter<DebugMode>(value);

    public readonly SobelSourceParameter sobelSource = new(SobelSource.Depth);
    /// <summary>None: the one of the feature.</summary>
    public readonly TextureParameter noise = new();
    public readonly FloatParameter noiseIntensity = new(1, 0, 5);
    public readonly DebugModeParameter debugMode = new(DebugMode.Disabled);

    public Moebius() => displayName = "莫比斯 (Moebius)";

    /// <summary>
    /// Counts as active even with noiseIntensity at 0.
    /// </summary>
    public override bool IsActive() => true;
}
