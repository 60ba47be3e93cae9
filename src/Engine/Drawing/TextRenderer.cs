using System;
using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>A picture between four edges, in units of the object that shows it.</summary>
public readonly record struct Stamp(Picture Picture, Rect Place, Vector4 Color);

/// <summary>
/// A text in the world: the price on a pay area, the number over a storehouse. It stands like a
/// <see cref="PictureRenderer"/>, and understands the same colours, sizes and pictures as a <see cref="Label"/>.
/// </summary>
public class TextRenderer : Renderer
{
    readonly TextLayout layout = new();
    readonly List<Stamp> stamps = [];
    bool isPlaced;

    [field: Authored]
    public string Text { get; set => Change(ref field, value ?? ""); } = "";

    /// <summary>In units: capitals are 0.7 times as high.</summary>
    [field: Authored]
    public float Size { get; set => Change(ref field, value); } = 0.7f;

    /// <summary>Of all letters without a colour of their own.</summary>
    [field: Authored]
    public Vector4 Color { get; set => Change(ref field, value); } = Colors.White;

    /// <summary>The colour of the line around all letters; none for plain ones.</summary>
    [field: Authored]
    public Vector4? Rim { get; set => Change(ref field, value); } = Colors.Of(0x4B2A1B);

    /// <summary>The room that it has, in units: what is longer becomes smaller. 0: as much as it wants.</summary>
    [field: Authored]
    public float Width { get; set => Change(ref field, value); }

    /// <summary>The part of the text that lies at the object's place: (0, 1) is its upper left corner.</summary>
    [field: Authored]
    public Vector2 Alignment { get; set => Change(ref field, value); } = new(0.5f);

    /// <summary>The share of its colours that light and shade leave alone.</summary>
    [Authored] public float OwnLight = 0.45f;

    /// <summary>Of texts and pictures in one place, higher ones lie above.</summary>
    [Authored] public int Order = 1;

    public TextRenderer() => CastsShadow = false;

    public override (Vector3 Middle, float Radius) Reach
    {
        get
        {
            Place();
            return Around((default, MathF.Max(layout.Width, layout.Height) * Size * 1.5f));
        }
    }

    /// <summary>All letters as they are drawn, one over the other.</summary>
    public IReadOnlyList<Stamp> Stamps
    {
        get
        {
            Place();
            return stamps;
        }
    }

    void Change<T>(ref T field, T value)
    {
        isPlaced &= EqualityComparer<T>.Default.Equals(field, value);
        field = value;
    }

    void Place()
    {
        if (isPlaced)
            return;
        isPlaced = true;
        stamps.Clear();
        layout.Read(Text, Size * Letters.Size, isHeavy: true, hasTags: true);
        var size = layout.Fit(Size, Width, 0, Letters.LineHeight, wraps: false);
        var area = new Vector2(layout.Width, layout.Height) * size;
        layout.Place(size, new(-area.X * Alignment.X, -area.Y * Alignment.Y, area.X, area.Y), Alignment);
        if (Rim is { } rim)
            foreach (var sign in layout.Signs)
                Add(sign.Letter?.Rim, sign, rim);
        foreach (var sign in layout.Signs)
            if (sign.Picture is { } picture)
            {
                var square = TextLayout.Around(sign, size);
                stamps.Add(new(picture, square.Grow(picture.Outside * square.Width / picture.Width), Colors.White));
            }
            else
                Add(Rim == null ? sign.Letter!.Plain : sign.Letter!.Face, sign, sign.Color ?? Color);

        void Add(LetterPicture? letter, TextLayout.Sign sign, Vector4 color)
        {
            if (letter == null)
                return;
            var unit = sign.Size * size / Letters.Size;
            var (width, height) = (letter.Picture.Width * unit, letter.Picture.Height * unit);
            stamps.Add(new(letter.Picture,
                new(sign.Place.X + letter.Left * unit, sign.Place.Y + letter.Top * unit - height, width, height), color));
        }
    }
}
