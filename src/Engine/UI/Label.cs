using System;
using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>
/// A text. On paper it stands plain; with a rim it is heavy and can be read over everything. "&lt;color=#3E9E2B&gt;"
/// colours, "&lt;size=90&gt;" sets a size, "(coin)" draws the coin.
/// </summary>
public class Label : Graphic, IArranged
{
    readonly TextLayout layout = new();
    bool isRead, isPlaced;
    float shownSize;
    Rect place;

    static Label() => Statics.OnReset(() => Pictures = null);

    public Label() => TakesTouches = false;

    /// <summary>
    /// The small picture for a word in brackets; none if it is only a word. It stands in the text as high as a line, its
    /// ink line reaches beyond.
    /// </summary>
    public static Func<string, Picture?>? Pictures { get; set; }

    [field: Authored]
    public string Text { get; set => ChangeText(ref field, value ?? ""); } = "";

    /// <summary>In canvas units. A text that finds no room becomes smaller.</summary>
    [field: Authored]
    public float FontSize { get; set => ChangeText(ref field, value); } = 36;

    /// <summary>Texts with a rim are always heavy.</summary>
    [field: Authored]
    public bool IsHeavy { get; set => ChangeText(ref field, value); } = true;

    /// <summary>The colour of a line around all letters, which is thicker below.</summary>
    [field: Authored]
    public Vector4? Rim { get; set => ChangeText(ref field, value); }

    /// <summary>Where the text lies in its rectangle: (0, 1) is the upper left corner.</summary>
    [field: Authored]
    public Vector2 Alignment { get; set => ChangeText(ref field, value); } = new(0.5f);

    /// <summary>From line to line, as a share of the size.</summary>
    [field: Authored]
    public float LineHeight { get; set => ChangeText(ref field, value); } = Letters.LineHeight;

    /// <summary>Colours, sizes and pictures are understood; else all is text.</summary>
    [field: Authored]
    public bool HasTags { get; set => ChangeText(ref field, value); } = true;

    /// <summary>Enlarges the sizes that tags set: whoever writes the text does not know the layout.</summary>
    [field: Authored]
    public float TagScale { get; set => ChangeText(ref field, value); } = 1;

    /// <summary>A text too long for its rectangle takes more lines before it shrinks below 80 %.</summary>
    [field: Authored]
    public bool Wraps { get; set => ChangeText(ref field, value); } = true;

    /// <summary>The rectangle is always as wide as the text, so that what stands beside it in a row moves along.</summary>
    [field: Authored]
    public bool IsAsWideAsText { get; set => ChangeText(ref field, value); }

    /// <summary>Shown in place of a colour for as long as the button that it belongs to is off.</summary>
    internal (Vector4 Color, Vector4 Instead)? Exchange { get; set => Change(ref field, value); }

    /// <summary>On one line, at full size.</summary>
    public float PreferredWidth
    {
        get
        {
            Read();
            layout.Break(float.MaxValue, LineHeight);
            isPlaced = false;
            return layout.Width * FontSize;
        }
    }

    /// <summary>At full size, in lines as wide as the rectangle.</summary>
    public float PreferredHeight
    {
        get
        {
            Read();
            var width = this.RectTransform.Width;
            layout.Break(width > 0 && Wraps ? width / FontSize : float.MaxValue, LineHeight);
            isPlaced = false;
            return layout.Height * FontSize;
        }
    }

    /// <summary>The size at which it found room.</summary>
    public float ShownSize
    {
        get
        {
            Place();
            return shownSize;
        }
    }

    public int LineCount
    {
        get
        {
            Place();
            return layout.LineCount;
        }
    }

    /// <summary>
    /// The place of every letter and picture, with its index in the text. In own coordinates: from its pen to the next,
    /// as high as its line.
    /// </summary>
    public IEnumerable<(int Index, Rect Place)> Signs
    {
        get
        {
            Place();
            foreach (var sign in layout.Signs)
            {
                var height = sign.Size * shownSize * LineHeight;
                yield return (sign.Index, new(sign.Place.X, sign.Place.Y - height / 2, sign.Advance * shownSize, height));
            }
        }
    }

    bool ChangeText<T>(ref T field, T value)
    {
        if (!Change(ref field, value))
            return false;
        isRead = isPlaced = false;
        if (IsAsWideAsText && IsActiveAndEnabled)
            Arrangement.Mark(this);
        return true;
    }

    void Read()
    {
        if (isRead)
            return;
        layout.Read(Text, FontSize / TagScale, IsHeavy || Rim != null, HasTags, FindPicture);
        isRead = true;
    }

    /// <summary>
    /// The picture that stands for the part of the text that begins at a round or square bracket, and the length of that part.
    /// </summary>
    protected virtual Picture? FindPicture(string text, int start, out int length) => TextLayout.FindKnown(text, start, out length);

    void Place()
    {
        var area = this.RectTransform.Rect;
        if (isPlaced && place == area)
            return;
        Read();
        shownSize = layout.Fit(FontSize, IsAsWideAsText ? 0 : area.Width, area.Height, LineHeight, Wraps);
        layout.Place(shownSize, area, Alignment);
        (isPlaced, place) = (true, area);
    }

    void IArranged.Arrange()
    {
        if (IsAsWideAsText)
            this.RectTransform.Width = PreferredWidth;
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        if (IsAsWideAsText)
            Arrangement.Mark(this);
    }

    protected internal override void Draw(Painter painter)
    {
        if (Text.Length == 0)
            return;
        Place();
        // All rims lie below all letters: none cuts into its neighbour.
        if (Rim is { } rim)
            foreach (var sign in layout.Signs)
                if (sign.Letter?.Rim is { } picture)
                    painter.Draw(picture, sign.Place, sign.Size * shownSize, Exchanged(rim));
        foreach (var sign in layout.Signs)
            if (sign.Picture != null)
                painter.DrawPlain(sign.Picture, TextLayout.Around(sign, shownSize));
            else if ((Rim == null ? sign.Letter!.Plain : sign.Letter!.Face) is { } picture)
                painter.Draw(picture, sign.Place, sign.Size * shownSize, sign.Color ?? Exchanged(Color with { W = 1 }));
    }

    Vector4 Exchanged(Vector4 color) => Exchange is { } exchange && exchange.Color == color ? exchange.Instead : color;
}
