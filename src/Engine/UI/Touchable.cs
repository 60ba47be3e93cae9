namespace Quillmar.Engine;

/// <summary>A control that takes touches, the canvas whose caster lets it, and what may be seen of it in pixels.</summary>
readonly record struct Touchable(Graphic Graphic, Canvas Canvas, Vector4 Clip)
{
    public bool IsHit(Vector2 point) => point.X >= Clip.X && point.Y >= Clip.Y
        && point.X <= Clip.Z && point.Y <= Clip.W && Graphic.IsActiveAndEnabled
        && Graphic.RectTransform.FromScreen(point, out var local) && Graphic.RectTransform.Rect.Contains(local) && Graphic.Covers(local);

    /// <summary>The topmost control of all canvases that takes a touch there.</summary>
    public static Graphic? Find(Vector2 point)
    {
        var canvases = Interface.Sorted;
        for (var i = canvases.Count - 1; i >= 0; i--)
        {
            var touchables = canvases[i].Touchables;
            for (var k = touchables.Length - 1; k >= 0; k--)
                if (touchables[k].Canvas.Caster is { IsActiveAndEnabled: true } && touchables[k].IsHit(point))
                    return touchables[k].Graphic;
        }
        return null;
    }
}
