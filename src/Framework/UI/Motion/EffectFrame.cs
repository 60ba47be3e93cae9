using Quillmar.Engine;

namespace Tolvane;

public static class EffectFrame
{
    /// <summary>Nothing of the effect is drawn beyond this rectangle of the interface, in world units.</summary>
    public static void Limit(this ParticleSystem effect, float minX, float minY, float maxX, float maxY)
    {
        if (effect.SharedMaterial == Material.Paint)
        {
            effect.SharedMaterial = Material.Framed;
            effect.DropMaterial();
        }
        effect.Material.Set("_MinX", minX).Set("_MinY", minY).Set("_MaxX", maxX).Set("_MaxY", maxY);
    }
}
