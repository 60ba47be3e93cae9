using System;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Rows of one size below each other, or beside each other.</summary>
public class USimpleListView : IUListView
{
    [Authored] public Alignment alignment;

    Vector2 itemSize;

    protected override void Measure()
    {
        base.Measure();
        itemSize = AskItemSize(-1);
    }

    /// <summary>A measure along the way of the list.</summary>
    protected float Along(Vector2 size) => isVertical ? size.Y : size.X;

    float pitch => Along(itemSize + spacing);

    public override Vector2 GetItemSize(int index) => itemSize;

    public override Vector2 GetContentSize() => WithLength(lstCount * pitch - (lstCount > 0 ? Along(spacing) : 0) + 2 * Along(padding));

    protected Vector2 WithLength(float length) => isVertical ? scrollRectSize with { Y = length } : scrollRectSize with { X = length };

    public override int GetMaxShowItemNum() => (int)MathF.Ceiling(Along(scrollRectSize) / pitch) + 1;

    public override int GetStartIndex()
    {
        // Where the padding is wider than the gaps, a row is seen until the padding is through, too.
        var index = (int)((scrolled - MathF.Max(0, Along(padding - spacing))) / pitch);
        return index < 0 || index >= lstCount ? 0 : index;
    }

    public override Vector2 GetItemAnchorPos(int index) =>
        PlaceAt(index * pitch, itemSize) - padding * (isVertical ? Vector2.One : new(-1, 1));

    /// <summary>The middle of a cell that begins so far from the beginning of the content.</summary>
    protected Vector2 PlaceAt(float begin, Vector2 size)
    {
        var free = (content!.Size - size) / 2;
        return isVertical
            ? new(alignment switch { Alignment.Left => -free.X, Alignment.Right => free.X, _ => 0 }, free.Y - begin)
            : new(begin - free.X, alignment switch { Alignment.Top => free.Y, Alignment.Bottom => -free.Y, _ => 0 });
    }

    /// <summary>A short list lies in the middle.</summary>
    protected override void AdjustViewportSize(Vector2 contentSize)
    {
        if (alignment == Alignment.Mid && viewPort != null)
            viewPort.At(new(0.5f)).SizeDelta = Vector2.Min(contentSize, scrollRectSize);
    }

    public override void HideNonuseableItems() => HideItemsFrom(visibleCount);
}
