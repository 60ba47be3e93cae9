using Quillmar.Engine;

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
            effect.Material.Set("_MinX", (place.X + rect.Left) / unit).Set("_MinY", (place.Y + rect.Bottom) / unit).Set("_MaxX", (place.X + rect.Right) / unit).Set("_MaxY", (place.Y + rect.Top) / unit);
    }
}
