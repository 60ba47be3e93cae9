using System;
using System.Collections.Generic;
using System.Runtime.CompilerServices;
using System.Text;
using Quillmar.Engine;
using SkiaSharp;
using static System.FormattableString;

namespace Quillmar.Content;

/// <summary>Corners, edges and middle of a rectangle: 0, 0 is its lower left corner, 1, 1 the upper right one.</summary>
public static class Spot
{
    public static readonly Vector2 TopLeft = new(0, 1), Top = new(0.5f, 1), TopRight = new(1, 1);
    public static readonly Vector2 Left = new(0, 0.5f), Middle = new(0.5f, 0.5f), Right = new(1, 0.5f);
    public static readonly Vector2 BottomLeft = new(0, 0), Bottom = new(0.5f, 0), BottomRight = new(1, 0);
}

/// <summary>
/// A rectangle of a layout, what it shows, and more boxes on top of it. Anchors and pivot are shares of the parent and
/// of the box itself, all else is in canvas units, x to the right and y up. <see cref="PanelBuilder"/> makes the game's objects from it.
/// </summary>
public sealed class Box(float width, float height, Look? look = null, [CallerMemberName] string name = "")
{
    readonly List<Box> children = [];
    readonly List<Action<SceneObject, Parts>> additions = [];
    readonly List<Offer> offers = [];
    bool isList;

    /// <summary>A component that the box can get if the panel's code has a field of that kind.</summary>
    internal sealed record Offer(Type Type, Action<SceneComponent, Parts> Set);

    public Box(float width, float height, Action<SKCanvas, SKRect> paint,
        [CallerMemberName] string name = "") : this(width, height, new Drawing(paint), name) { }

    /// <summary>What the panel's code calls it; else the part of the kit that made it.</summary>
    public string Name { get; private set; } = name;

    /// <summary>The name was given, so it may be that of a class.</summary>
    public bool IsNamed { get; private set; }

    public Look? Look => look;
    public IReadOnlyList<Box> Children => children;

    public Vector2 AnchorMin { get; private set; } = Spot.Middle;
    public Vector2 AnchorMax { get; private set; } = Spot.Middle;
    public Vector2 Pivot { get; private set; } = Spot.Middle;
    public Vector2 Position { get; private set; }

    /// <summary>Where the anchors lie apart, this is added to their distance.</summary>
    public Vector2 Size { get; private set; } = new(width, height);

    public float Width => Size.X;
    public float Height => Size.Y;

    /// <summary>Degrees, to the left.</summary>
    public float Turn { get; init; }

    public float Scale { get; set; } = 1;

    /// <summary>Of the box with all that is in it.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>Pale grey: not now.</summary>
    public bool Gray { get; set; }

    /// <summary>Hides what reaches beyond the box.</summary>
    public bool Clips { get; init; }

    /// <summary>Belongs to the panel, but is switched off at first; its code shows it when the moment has come.</summary>
    public bool IsHidden { get; private set; }

    /// <summary>Fills the picture only and never reaches the game: copies of a template, and what other panels bring.</summary>
    public bool IsExample { get; private set; }

    /// <summary>Touches do not go through it.</summary>
    public bool IsSolid { get; private set; }

    /// <summary>Lies on a list without being one of its items.</summary>
    public bool IsFree { get; private set; }

    internal IReadOnlyList<Action<SceneObject, Parts>> Additions => additions;
    internal IReadOnlyList<Offer> Offers => offers;

    public Box Hidden(bool hidden = true)
    {
        IsHidden = hidden;
        return this;
    }

    public Box Scaled(float scale)
    {
        Scale = scale;
        return this;
    }

    public Box Example()
    {
        IsExample = true;
        return this;
    }

    public Box Solid()
    {
        IsSolid = true;
        return this;
    }

    public Box Add(params ReadOnlySpan<Box> boxes)
    {
        children.AddRange(boxes);
        if (isList)
            foreach (var box in boxes)
                box.IsFree = true;
        return this;
    }

    /// <summary>Its object gets this component. What the component refers to is found by its box.</summary>
    public Box With<T>(Action<T, Parts>? set = null) where T : SceneComponent, new()
    {
        additions.Add((thing, parts) =>
        {
            var component = thing.GetOrAdd<T>();
            set?.Invoke(component, parts);
        });
        return this;
    }

    /// <summary>What lies on it so far is placed by the list. What is added later lies on top, where it says.</summary>
    public Box Listed<T>(Action<T> set) where T : ChildLayout, new()
    {
        isList = true;
        return With<T>((list, _) => set(list));
    }

    /// <summary>If the panel's code has a field of this kind for the box, its object gets such a component.</summary>
    public Box CanBe<T>(Action<T, Parts> set) where T : SceneComponent
    {
        offers.Add(new(typeof(T), (component, parts) => set((T)component, parts)));
        return this;
    }

    /// <summary>
    /// Names the box, and if wanted what lies on it, in drawing order. Only what the panel's code
    /// knows bears a name; "" skips the rest.
    /// </summary>
    public Box As(string name, params ReadOnlySpan<string> parts)
    {
        if (name.Length > 0)
            (Name, IsNamed) = (name, true);
        for (var i = 0; i < parts.Length; i++)
            children[i].As(parts[i]);
        return this;
    }

    /// <summary>How it comes when the panel is shown.</summary>
    public Box Comes(Arrival how) => With<Arriving>((arriving, _) => arriving.How = how);

    /// <summary>Into a corner of the parent, or to the middle of an edge: the same spots of both lie together.</summary>
    public Box At(Vector2 spot, float x = 0, float y = 0) => Hang(spot, spot, spot, x, y);

    /// <summary>With its middle on a spot of the parent, as badges and title plates do.</summary>
    public Box On(Vector2 spot, float x = 0, float y = 0) => Hang(spot, spot, Spot.Middle, x, y);

    /// <summary>Over the whole parent but for margins.</summary>
    public Box Fill(float left = 0, float top = 0, float right = 0, float bottom = 0)
    {
        Size = new(0 - left - right, 0 - top - bottom);
        return Hang(Vector2.Zero, Vector2.One, Spot.Middle, (left - right) / 2, (bottom - top) / 2);
    }

    /// <summary>As high as the parent but for margins, in its middle, with its own width.</summary>
    public Box Tall(float top = 0, float bottom = 0)
    {
        Size = new(Width, 0 - top - bottom);
        return Hang(Spot.Bottom, Spot.Top, Spot.Middle, 0, (bottom - top) / 2);
    }

    Box Hang(Vector2 from, Vector2 to, Vector2 pivot, float x, float y)
    {
        AnchorMin = from;
        AnchorMax = to;
        Pivot = pivot;
        Position = new(x, y);
        return this;
    }

    /// <summary>All numbers of the layout, one box a line.</summary>
    public override string ToString()
    {
        var text = new StringBuilder();
        Write(text, "");
        return text.ToString();
    }

    void Write(StringBuilder text, string indent)
    {
        var anchor = AnchorMin == AnchorMax ? Pair(AnchorMin) : $"{Pair(AnchorMin)} to {Pair(AnchorMax)}";
        text.AppendLine($"{indent}{Name}: anchor {anchor}, pivot {Pair(Pivot)}, position {Pair(Position)}, size {Pair(Size)}{(IsHidden ? ", hidden" : "")}{(IsExample ? ", example" : "")}");
        foreach (var child in children)
            child.Write(text, indent + "  ");

        static string Pair(Vector2 pair) => Invariant($"{pair.X:0.##} {pair.Y:0.##}");
    }
}
