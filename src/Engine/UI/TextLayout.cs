using System;
using System.Collections.Generic;
using System.Text;

namespace Quillmar.Engine;

/// <summary>
/// Breaks a text into lines and says where every letter stands. A little too long for its place, it shrinks to 80 %;
/// longer still, it wraps as far as the place is high enough, and shrinks on. Nothing is ever cut.
/// </summary>
sealed class TextLayout
{
    /// <summary>Texts do not shrink below this before they wrap: smaller ones are hard to read.</summary>
    const float Smallest = 32;
    const float PictureWidth = 1.3f, PictureSize = 1.35f, ThinBlank = 0.2f;
    const int Unbreakable = 0xA0, FirstAsian = 0x2E80;
    /// <summary>No line begins with these.</summary>
    const string Closing = "。、，．！？：；）」』】》〉”’ー〜…・々ぁぃぅぇぉっゃゅょァィゥェォッャュョ";

    enum PieceKind { Word, Blank, End }

    /// <summary>What stays together on a line: a word, a picture, some blanks; or the end of a line.</summary>
    readonly record struct Piece(PieceKind Kind, int First, int Count, float Width);

    /// <summary>A letter or a picture. Widths, sizes and places are shares of the text's size, until it is placed.</summary>
    public record struct Sign(Letter? Letter, Picture? Picture, Vector4? Color, float Size, float Advance, int Index, Vector2 Place);

    readonly record struct Line(int First, int Count, float Width, float Height);

    readonly List<Sign> signs = [];
    readonly List<Piece> pieces = [];
    readonly List<Line> lines = [];
    readonly Stack<Vector4?> colors = [];
    readonly Stack<float> sizes = [];

    // The piece that is being read.
    int begun;
    PieceKind kind;

    public List<Sign> Signs => signs;

    public int LineCount => lines.Count;

    /// <summary>Of the longest line, as a share of the size.</summary>
    public float Width
    {
        get
        {
            var width = 0f;
            foreach (var line in lines)
                width = MathF.Max(width, line.Width);
            return width;
        }
    }

    /// <summary>Of all lines, as a share of the size.</summary>
    public float Height
    {
        get
        {
            var height = 0f;
            foreach (var line in lines)
                height += line.Height;
            return height;
        }
    }

    /// <summary>The picture that stands for the part of a text that begins at a bracket, and the length of that part.</summary>
    public delegate Picture? PictureFinder(string text, int start, out int length);

    static readonly PictureFinder findKnown = FindKnown;

    /// <summary>
    /// Takes a text apart. With tags, "&lt;color=#3E9E2B&gt;" colours, "&lt;size=90&gt;" sets a size, "(coin)" may be a picture.
    /// </summary>
    public void Read(string text, float size, bool isHeavy, bool hasTags, PictureFinder? pictures = null)
    {
        pictures = hasTags ? pictures ?? findKnown : null;
        signs.Clear();
        pieces.Clear();
        colors.Clear();
        sizes.Clear();
        (begun, kind) = (0, PieceKind.Word);
        for (var i = 0; i < text.Length;)
            if (pictures != null && text[i] == '<' && ReadTag(text.AsSpan(i), size) is > 0 and var tag)
                i += tag;
            else if (text[i] is '(' or '[' && pictures?.Invoke(text, i, out var token) is { } picture)
            {
                FinishPiece();
                signs.Add(new(null, picture, Color, Size,
                    (IsFree(text, i - 1) && IsFree(text, i + token) ? PictureWidth : PictureWidth + 2 * ThinBlank) * Size, i, default));
                FinishPiece();
                i += token;
            }
            else
            {
                Rune.DecodeFromUtf16(text.AsSpan(i), out var rune, out var length);
                Add(rune, isHeavy, i);
                i += length;
            }
        FinishPiece();
    }

    /// <summary>Else a picture keeps a thin blank: there stands a letter.</summary>
    static bool IsFree(string text, int place) => place < 0 || place >= text.Length || char.IsWhiteSpace(text[place]);

    /// <summary>Words in round brackets that <see cref="Label.Pictures"/> knows.</summary>
    public static Picture? FindKnown(string text, int start, out int length)
    {
        var end = text[start] == '(' ? text.IndexOf(')', start) : -1;
        length = end - start + 1;
        return end < 0 ? null : Label.Pictures?.Invoke(text[(start + 1)..end]);
    }

    Vector4? Color => colors.Count > 0 ? colors.Peek() : null;
    float Size => sizes.Count > 0 ? sizes.Peek() : 1;

    void Add(Rune rune, bool isHeavy, int index)
    {
        if (rune.Value == '\n')
        {
            FinishPiece();
            pieces.Add(new(PieceKind.End, signs.Count, 0, 0));
        }
        if (Rune.IsControl(rune))
            return;
        var wanted = Rune.IsWhiteSpace(rune) && rune.Value != Unbreakable ? PieceKind.Blank : PieceKind.Word;
        // Between the signs of Chinese and Japanese a line may end anywhere, but Korean has words.
        var isAlone = rune.Value >= FirstAsian && rune.Value is not (>= 0xAC00 and <= 0xD7A3);
        if (!(rune.IsBmp && Closing.Contains((char)rune.Value) && ContinueWord()) && (wanted != kind || isAlone))
            FinishPiece();
        kind = wanted;
        var letter = Letters.Get(rune, isHeavy);
        if (signs.Count > begun && signs[^1].Letter is { } left)
            signs[^1] = signs[^1] with { Advance = signs[^1].Advance + Letters.Distance(left, letter) / Letters.Size * Size };
        signs.Add(new(letter, null, Color, Size, letter.Advance / Letters.Size * Size, index, default));
        if (isAlone)
            FinishPiece();
    }

    /// <summary>False if there is no word just before.</summary>
    bool ContinueWord()
    {
        if (signs.Count > begun)
            return kind == PieceKind.Word;
        if (pieces.Count == 0 || pieces[^1].Kind != PieceKind.Word)
            return false;
        (begun, kind) = (pieces[^1].First, PieceKind.Word);
        pieces.RemoveAt(pieces.Count - 1);
        return true;
    }

    void FinishPiece()
    {
        var width = 0f;
        for (var i = begun; i < signs.Count; i++)
            width += signs[i].Advance;
        if (signs.Count > begun)
            pieces.Add(new(kind, begun, signs.Count - begun, width));
        (begun, kind) = (signs.Count, PieceKind.Word);
    }

    /// <summary>The length of a tag that is known, else 0: it is text then.</summary>
    int ReadTag(ReadOnlySpan<char> text, float size)
    {
        var end = text.IndexOf('>');
        if (end < 0)
            return 0;
        var tag = text[1..end];
        if (tag is "/color")
            colors.TryPop(out _);
        else if (tag is "/size")
            sizes.TryPop(out _);
        else if (tag.StartsWith("color=") && Colors.Parse(tag[6..].Trim('"')) is { } color)
            colors.Push(color);
        else if (tag.StartsWith("size=")
            && float.TryParse(tag[5..], System.Globalization.CultureInfo.InvariantCulture, out var wanted) && wanted > 0)
            sizes.Push(wanted / size);
        else
            return 0;
        return end + 1;
    }

    /// <summary>Lines of at most this width, a share of the size.</summary>
    public void Break(float width, float lineHeight)
    {
        lines.Clear();
        var (first, length, end) = (0, 0f, 0);
        for (var i = 0; i < pieces.Count; i++)
        {
            var piece = pieces[i];
            if (piece.Kind == PieceKind.End || piece.Kind == PieceKind.Word && end > first && length + piece.Width > width)
            {
                if (piece.Kind == PieceKind.End)
                    KeepCompany();
                Finish(i);
                if (piece.Kind == PieceKind.End)
                    (first, end) = (i + 1, i + 1);
            }
            // A line does not begin with a blank.
            if (piece.Kind == PieceKind.Blank && end == first)
                first = end = i + 1;
            else if (piece.Kind != PieceKind.End)
                (length, end) = (length + piece.Width, i + 1);
        }
        KeepCompany();
        Add();

        // A single sign of Chinese or Japanese would stand alone on the last line: the one before it comes along.
        void KeepCompany()
        {
            if (end - first != 1 || lines.Count == 0 || lines[^1] is not { Count: > 2 } above || above.First + above.Count != first
                || pieces[first - 1] is var before && length + before.Width > width)
                return;
            first--;
            length += before.Width;
            lines[^1] = above with { Count = above.Count - 1, Width = above.Width - before.Width };
        }

        void Finish(int next)
        {
            if (end > first && pieces[end - 1].Kind == PieceKind.Blank)
                length -= pieces[--end].Width;
            Add();
            (first, end, length) = (next, next, 0);
        }

        void Add()
        {
            var height = 0f;
            for (var i = first; i < end; i++)
                for (var k = pieces[i].First; k < pieces[i].First + pieces[i].Count; k++)
                    height = MathF.Max(height, signs[k].Size);
            lines.Add(new(first, end - first, length, (height == 0 ? 1 : height) * lineHeight));
        }
    }

    /// <summary>Finds the size at which the text has room, and breaks its lines.</summary>
    public float Fit(float size, float width, float height, float lineHeight, bool wraps)
    {
        Break(float.MaxValue, lineHeight);
        if (width <= 0 || Width == 0)
            return size;
        var fitting = MathF.Min(size, width / Width);
        if (!wraps || fitting >= MathF.Max(size * 0.8f, MathF.Min(size, Smallest)))
            return fitting;
        while (true)
        {
            Break(width / size, lineHeight);
            if (Width * size <= width * 1.0001f && (lines.Count == 1 || Height * size <= height) || size < 1)
                return size;
            size *= 0.97f;
        }
    }

    /// <summary>Sets all places, in the coordinates of the rectangle. They lie on the middle of the capitals.</summary>
    public void Place(float size, Rect area, Vector2 alignment)
    {
        var y = area.Top - (area.Height - Height * size) * (1 - alignment.Y);
        foreach (var line in lines)
        {
            var x = area.Left + (area.Width - line.Width * size) * alignment.X;
            y -= line.Height * size / 2;
            for (var i = line.First; i < line.First + line.Count; i++)
                for (var k = pieces[i].First; k < pieces[i].First + pieces[i].Count; k++)
                {
                    signs[k] = signs[k] with { Place = new(x, y) };
                    x += signs[k].Advance * size;
                }
            y -= line.Height * size / 2;
        }
    }

    /// <summary>The square of a picture in the text.</summary>
    public static Rect Around(Sign sign, float size)
    {
        var side = sign.Size * size * PictureSize;
        var middle = sign.Place + new Vector2(sign.Advance * size / 2, 0);
        return Rect.Between(middle - new Vector2(side / 2), middle + new Vector2(side / 2));
    }
}
