using System;
using System.Collections.Generic;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Rows of many sizes below each other, or beside each other. Their template says how large each of them is.</summary>
public class USimpleDiffSizeListView : USimpleListView
{
    /// <summary>Where each row ends, from the beginning of the content. A gap lies before every row, the first included.</summary>
    readonly List<float> ends = [];

    protected override void Measure()
    {
        base.Measure();
        ends.Clear();
        var end = 0f;
        for (var i = 0; i < lstCount; i++)
            ends.Add(end += Along(GetItemSize(i) + spacing));
    }

    public override Vector2 GetItemSize(int index) => AskItemSize(index);

    public override Vector2 GetContentSize() => WithLength(lstCount > 0 ? ends[^1] : 0);

    public override int GetStartIndex() => FirstBeyond(scrolled) is var index && index < lstCount ? index : 0;

    /// <summary>However tall the first one is: when it is nearly through, all that has come into view behind it must be there.</summary>
    public override int GetMaxShowItemNum()
    {
        var start = GetStartIndex();
        return start < lstCount ? FirstBeyond(ends[start] + Along(scrollRectSize)) - start + 1 : 1;
    }

    /// <summary>The first row that ends behind a place.</summary>
    int FirstBeyond(float place)
    {
        var index = ends.BinarySearch(place);
        return index < 0 ? ~index : index + 1;
    }

    public override Vector2 GetItemAnchorPos(int index)
    {
        var size = GetItemSize(index);
        return PlaceAt(ends[index] - Along(size), size);
    }

    public override void HideNonuseableItems() => HideItemsFrom(lstCount);
}
