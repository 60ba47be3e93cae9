/*
 * Holds the numbers of a glow around bright places.
 */
namespace Game.Core.PostProcessing;

/// <summary>Bright places glow.</summary>
public sealed class FastBloom : VolumeSetting
{
    public readonly FloatParameter threshold = new(0.9f, min: 0), intensity = new(0, min: 0), scatter = new(0.7f, 0, 3),
        clamp = new(65472, min: 0);
    public readonly Vector4Parameter tint = new(Vector4.One);

    public FastBloom() => displayName = "快速泛光 (Fast Bloom)";

    /// <summary>
    /// Intensity starts at 0, so the effect is off until it is raised.
    /// </summary>
    public override bool IsActive() => intensity.value > 0;
}
