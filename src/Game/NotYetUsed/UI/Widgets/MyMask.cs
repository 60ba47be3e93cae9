using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Also tells the effects below it how far they may be seen.</summary>
public class MyMask : Mask
{
    /// <summary>Windows narrower than this show the effects smaller.</summary>
    const float Narrow = 0.84656084f;

    protected override void OnStarted()
    {
        if (Canvas.Find(Transform) is not { Root: var canvas })
            return;
        var shape = Interface.Pixels.X / Interface.Pixels.Y;
        var unit = Interface.UnitsPerWorldUnit * (shape < Narrow ? Narrow / shape : 1);
        var (place, rect) = (canvas.Transform.ToLocal(Transform.Position), this.RectTransform.Rect);
        foreach (var effect in Object.GetAllBelow<ParticleSystem>(includeInactive: true))
            effect.Limit((place.X + rect.Left) / unit, (place.Y + rect.Bottom) / unit,
                (place.X + rect.Right) / unit, (place.Y + rect.Top) / unit);
    }
}
