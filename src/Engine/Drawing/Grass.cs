namespace Quillmar.Engine;

/// <summary>What all blades of <see cref="Material.Grass"/> know.</summary>
public static class Grass
{
    static Grass() => Statics.OnReset(() => Walker = null);

    /// <summary>Whom they bend away from: the player.</summary>
    public static Transform? Walker { get; set; }
}
