using Quillmar.Engine;

namespace Tolvane;

/// <summary>Lays its element over a rectangle that is given by its corners: bottom left, top left, top right, bottom right.</summary>
public sealed class RectTransformModify : SceneComponent
{
    public void SetLocatingPoints(Vector3[] vec) => SetLocatingPoints(vec, Vector2.Zero, Vector2.Zero);

    public void SetLocatingPoints(Vector3[] vec, Vector2 sizeOffset, Vector2 positionOffset)
    {
        if (vec is not [var low, _, var high, _, ..])
            return;
        var middle = (low + high) / 2;
        this.RectTransform.LocalPosition = new(middle.X + positionOffset.X, middle.Y + positionOffset.Y, 0);
        var size = Vector3.Abs(high - low);
        this.RectTransform.SizeDelta = new Vector2(size.X, size.Y) + sizeOffset;
    }
}
