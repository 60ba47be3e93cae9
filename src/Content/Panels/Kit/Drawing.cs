using System;
using Quillmar.Engine;
using SkiaSharp;

namespace Quillmar.Content;

/// <summary>Painted for one box. Where the box grows with the window it is painted anew, else it is stretched.</summary>
/// <param name="Outside">
/// How far ink and shadows reach beyond the box; what lies further out is cut off. None: far enough for small things, not at
/// all for what covers its parent, whose edges must be sharp.
/// </param>
public sealed record Drawing(Action<SKCanvas, SKRect> Paint, float? Outside = null) : Look
{
    const float Usual = 24;

    public override void Show(SceneObject thing)
    {
        var (place, image) = (thing.RectTransform, thing.Add<Image>());
        if (place.AnchorMin == place.AnchorMax)
            image.Picture = new(thing.Name, place.SizeDelta.X, place.SizeDelta.Y, Paint) { Outside = Outside ?? Usual };
        else
            image.Fitted = new(thing.Name, Paint) { Outside = Outside ?? 0 };
    }
}
