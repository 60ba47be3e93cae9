namespace Quillmar.Engine;

/// <summary>Nothing below its object is seen or touched beyond the rectangle.</summary>
public class Mask : SceneComponent
{
    protected internal override void OnEnabled()
    {
        this.RectTransform.Mask = this;
        Canvas.FindDrawing(Transform)?.MarkChanged();
    }

    protected internal override void OnDisabled()
    {
        this.RectTransform.Mask = null;
        this.RectTransform.DrawnBy?.MarkChanged();
    }
}
