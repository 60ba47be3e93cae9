using System;
using System.Linq;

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
        return new Box(width, height).Add(items);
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
        return new Box(width, height).Add(items);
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
        return new Box(columns * step.X - gap, (count + columns - 1) / columns * step.Y - gap).Add(items);
    }

    /// <summary>What the panel's code makes of one template: the template, hidden, and examples of its copies.</summary>
    public static Box[] Copies<T>(Func<T, Box> make, params T[] things) => [make(things[0]).Hidden(), .. things.Select(thing => make(thing).Example())];

    /// <summary>As wide as its text, unless a width is given; then the text adapts to it.</summary>
    public static Box Label(string text, TextStyle style, float width = 0, float height = 0, Align align = Align.Center) =>
        new(width > 0 ? width : style.Measure(text), height > 0 ? height : style.Size * 1.3f, (canvas, area) => style.Draw(canvas, area, text, align), $"\"{text}\"");

    /// <summary>Takes the touches of everything it covers; nobody sees it.</summary>
    public static Box Touch(string name = "m_BtnClick") => new Box(0, 0, name: name).Fill();
}
