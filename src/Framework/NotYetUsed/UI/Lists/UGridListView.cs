using System;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Cells of one size in rows and columns.</summary>
public class UGridListView : IUListView
{
    /// <summary>Cells beside each other in a vertical grid; below 1: as many as find room.</summary>
    [Authored] public int m_MaxRow;

    /// <summary>Cells below each other in a horizontal grid; below 1: as many as find room.</summary>
    [Authored] public int m_MaxCol;

    int numPerRow, numPerColumn;
    Vector2 itemSize;

    protected override void Measure()
    {
        base.Measure();
        itemSize = AskItemSize(-1);
        var fitting = scrollRectSize / (itemSize + spacing);
        numPerRow = m_MaxRow < 1 ? (int)fitting.X : m_MaxRow;
        numPerColumn = m_MaxCol < 1 ? (int)fitting.Y : m_MaxCol;
        if (numPerRow < 1 || numPerColumn < 1)
            Log.e("ScrollRect size is too small to contain even one item");
        (numPerRow, numPerColumn) = (Math.Max(1, numPerRow), Math.Max(1, numPerColumn));
    }

    /// <summary>Cells that come into view together.</summary>
    int lineSize => isVertical ? numPerRow : numPerColumn;

    public override Vector2 GetItemSize(int index) => itemSize;

    public override Vector2 GetContentSize()
    {
        var lines = (lstCount + lineSize - 1) / lineSize;
        var size = itemSize * lines + spacing * Math.Max(0, lines - 1);
        return isVertical ? scrollRectSize with { Y = size.Y } : scrollRectSize with { X = size.X };
    }

    public override int GetMaxShowItemNum() =>
        ((isVertical ? (int)(scrollRectSize.Y / itemSize.Y) : (int)(scrollRectSize.X / itemSize.X)) + 2) * lineSize;

    public override int GetStartIndex()
    {
        var pitch = itemSize + spacing;
        var index = lineSize * (int)(isVertical ? (scrolled + padding.Y) / pitch.Y : (scrolled - padding.X) / pitch.X);
        return index < 0 || index >= lstCount ? 0 : index;
    }

    public override Vector2 GetItemAnchorPos(int index)
    {
        var (line, place) = Math.DivRem(index, lineSize);
        var cell = isVertical ? new Vector2(place, line) : new(line, place);
        return ((content!.Size - itemSize) / 2 - cell * (itemSize + spacing)) * new Vector2(-1, 1) + padding;
    }
}
