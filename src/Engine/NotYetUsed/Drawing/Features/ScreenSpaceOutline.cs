/*
 * Holds the colour, width and thresholds of outlines drawn along edges in depth and normals.
 */
namespace Game.Core.PostProcessing;

/// <summary>
/// Belongs to the whole namespace: a setting there that nests no DebugMode of its own gets this one
/// by that name.
/// </summary>
public enum DebugMode { Disabled, OutlineOnly, ViewNormal }

public sealed class DebugModeParameter() : EnumParameter<DebugMode>(DebugMode.Disabled);

/// <summary>A line along every edge.</summary>
public sealed class ScreenSpaceOutline : VolumeSetting
{
    /// <summary>
    /// The only value here that is marked as set from the start.
    /// </summary>
    public readonly Vector4Parameter color = new(Vector4.One, isSet: true);
    public readonly IntParameter scale = new(1, 1, 5);
    public readonly FloatParameter depthThreshold = new(1, 0.5f, 100);
    public readonly BoolParameter normalGenerateFromDepth = new(true);
    public readonly FloatParameter normalThreshold = new(0.01f, 0, 100), depthNormalThresholdScale = new(7);
    public readonly DebugModeParameter debugMode = new();

    public ScreenSpaceOutline() => displayName = "后处理描边(Post Outline)";

    public override bool IsActive() => true;
}
