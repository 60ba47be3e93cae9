using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>Lets the controls of the canvas on its object be touched. Without one, or switched off, touches go through.</summary>
public class TouchCaster : SceneComponent
{
    /// <summary>
    /// Everything of this canvas that takes touches at a point of the window, the topmost first; also while the caster
    /// is switched off.
    /// </summary>
    public void Cast(Vector2 point, List<Graphic> hits)
    {
        if (this.RectTransform.Canvas is not { IsActiveAndEnabled: true } own
            || Canvas.FindDrawing(Transform) is not { IsActiveAndEnabled: true } canvas)
            return;
        var touchables = canvas.Touchables;
        for (var i = touchables.Length - 1; i >= 0; i--)
            if (touchables[i].Canvas == own && touchables[i].IsHit(point))
                hits.Add(touchables[i].Graphic);
    }
}
