using System;
using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>Rows from the upper left corner; all cells are as large as the first.</summary>
public class GridLayout : ChildLayout
{
    [Authored] public int Columns = 2;
    [Authored] public Vector2 Gap;

    protected override Vector2 Place(List<RectTransform> items)
    {
        if (items.Count == 0)
            return Vector2.Zero;
        var (step, columns) = (items[0].Size + Gap, Math.Max(1, Columns));
        for (var i = 0; i < items.Count; i++)
            Hang(items[i], new(0, 1), new(i % columns * step.X, -(i / columns) * step.Y));
        return new Vector2(columns, (items.Count + columns - 1) / columns) * step - Gap;
    }
}
