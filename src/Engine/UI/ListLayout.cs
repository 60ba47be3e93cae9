using System;
using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>One below the other, or side by side.</summary>
public class ListLayout : ChildLayout
{
    [Authored] public bool IsHorizontal;
    [Authored] public float Gap;

    /// <summary>Across the list: 0 lines up the left or lower edges, 1 the right or upper ones.</summary>
    [Authored] public float Alignment = 0.5f;

    protected override Vector2 Place(List<RectTransform> items)
    {
        var (length, breadth) = (0f, 0f);
        foreach (var item in items)
        {
            if (IsHorizontal)
                Hang(item, new(0, Alignment), new(length, 0));
            else
                Hang(item, new(Alignment, 1), new(0, -length));
            length += (IsHorizontal ? item.Width : item.Height) + Gap;
            breadth = MathF.Max(breadth, IsHorizontal ? item.Height : item.Width);
        }
        length = MathF.Max(0, length - Gap);
        return IsHorizontal ? new(length, breadth) : new(breadth, length);
    }
}
