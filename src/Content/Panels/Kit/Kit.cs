using System;
using System.Linq;
using Quillmar.Engine;

namespace Quillmar.Content;

/// <summary>The parts that panels are put together from. Every one is a box that already has its right size.</summary>
public static partial class Kit
{
    /// <summary>One below the other, their tops, middles or right edges in line. Hidden boxes leave no gap.</summary>
    public static Box Column(float gap, Vector2 spot, params ReadOnlySpan<Box> items)
    {
        var (width, height) = (0f, -gap);
        foreach (var item in items)
        {
            item.At(spot, 0, -height - gap);
            if (!item.IsHidden)
                (width, height) = (MathF.Max(width, item.Width), height + gap + item.Height);
        }
        return new Box(width, height).Add(items).Listed<ListLayout>(list => (list.Gap, list.Alignment) = (gap, spot.X));
    }

    public static Box Column(float gap, params ReadOnlySpan<Box> items) => Column(gap, Spot.Top, items);

    /// <summary>Side by side, in the middle of the highest. Hidden boxes leave no gap.</summary>
    public static Box Row(float gap, params ReadOnlySpan<Box> items)
    {
        var (width, height) = (-gap, 0f);
        foreach (var item in items)
        {
            item.At(Spot.Left, width + gap);
            if (!item.IsHidden)
                (width, height) = (width + gap + item.Width, MathF.Max(height, item.Height));
        }
        return new Box(width, height).Add(items).Listed<ListLayout>(list => (list.IsHorizontal, list.Gap) = (true, gap));
    }

    /// <summary>Boxes of one size in rows. Hidden ones leave no gap.</summary>
    public static Box Grid(int columns, float gap, params ReadOnlySpan<Box> items)
    {
        var (step, count) = (items[0].Size + new Vector2(gap), 0);
        foreach (var item in items)
        {
            item.At(Spot.TopLeft, count % columns * step.X, -(count / columns) * step.Y);
            count += item.IsHidden ? 0 : 1;
        }
        return new Box(columns * step.X - gap, (count + columns - 1) / columns * step.Y - gap)
            .Add(items).Listed<GridLayout>(grid => (grid.Columns, grid.Gap) = (columns, new(gap)));
    }

    /// <summary>What the panel's code makes of one template: the template, hidden, and examples of its copies.</summary>
    public static Box[] Copies<T>(Func<T, Box> make, params T[] things) =>
        [make(things[0]).Hidden(), .. things.Select(thing => make(thing).Example())];

    /// <summary>As high as what it holds, with the margin that it has now: a window around its column.</summary>
    static Box Around(this Box box, Box content) => box.With<FollowSize>((follow, parts) =>
        (follow.Target, follow.Margin, follow.FollowsWidth) = (parts.Place(content), new(0, box.Height - content.Height), false));

    /// <summary>The same for the width: a badge around its word.</summary>
    static Box Beside(this Box box, Box content) => box.With<FollowSize>((follow, parts) =>
        (follow.Target, follow.Margin, follow.FollowsHeight) = (parts.Place(content), new(box.Width - content.Width, 0), false));

    /// <summary>As wide as its text, unless a width is given; then the text adapts to it.</summary>
    public static Box Label(string text, TextStyle style, float width = 0, float height = 0, Align align = Align.Center) =>
        new(width > 0 ? width : style.Measure(text), height > 0 ? height : style.Size * 1.3f,
            new Writing(text, style, align, width <= 0), "text");

    /// <summary>Takes the touches of everything it covers; nobody sees it.</summary>
    public static Box Touch(string name = "m_BtnClick") => new Box(0, 0, name: name).Fill().Solid();
}
