using Quillmar.Engine;

namespace Tolvane;

/// <summary>Tells the effects below it how far they may be seen: their surfaces leave out what lies beyond its rectangle.</summary>
public class EffectMask : SceneComponent
{
    /// <summary>The rectangle in the coordinates of the outermost canvas.</summary>
    public float minX, maxX, minY, maxY;

    protected override void OnLateFrame()
    {
        if (Canvas.Find(Transform) is not { Root: var canvas })
            return;
        var (place, rect) = (canvas.Transform.ToLocal(Transform.Position), this.RectTransform.Rect);
        (minX, minY) = (rect.Left + place.X, rect.Bottom + place.Y);
        (maxX, maxY) = (minX + rect.Width, minY + rect.Height);
        const float Unit = Interface.UnitsPerWorldUnit;
        foreach (var effect in Object.GetAllBelow<ParticleSystem>())
            effect.Limit(minX / Unit, minY / Unit, maxX / Unit, maxY / Unit);
    }
}
