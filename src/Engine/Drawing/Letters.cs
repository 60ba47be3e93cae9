using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Text;
using SkiaSharp;

namespace Quillmar.Engine;

/// <summary>
/// One layer of a letter: a white picture to be tinted. Its upper left corner lies <paramref name="Left"/> to the right
/// of the pen and <paramref name="Top"/> above it; the pen runs along the middle of the capitals.
/// </summary>
public sealed record LetterPicture(Picture Picture, float Left, float Top);

/// <summary>
/// A letter in a text of size <see cref="Letters.Size"/>; all measures scale with the text. Over the world and on
/// enamel a text is white with a rim: first the rims of all its letters, then all faces. On paper it is plain.
/// A blank has no pictures.
/// </summary>
public sealed class Letter
{
    internal readonly SKTypeface Font;
    internal readonly ushort Index;

    internal Letter(SKTypeface font, ushort index, float advance) => (Font, Index, Advance) = (font, index, advance);

    /// <summary>From its pen to that of the next letter.</summary>
    public float Advance { get; }

    public LetterPicture? Plain { get; internal init; }
    public LetterPicture? Face { get; internal init; }
    public LetterPicture? Rim { get; internal init; }
}

/// <summary>
/// All letters of the game: heavy ones with rounded corners. What the game's own font lacks, the fonts of the computer fill in.
/// </summary>
public static class Letters
{
    /// <summary>
    /// The text size at which letters are measured and drawn, in units of their pictures. Small sizes would round the widths.
    /// </summary>
    public const float Size = 100;

    /// <summary>From line to line, as a share of the text's size.</summary>
    public const float LineHeight = 1.24f;

    const float CapitalsMiddle = 0.357f, RimWidth = 0.19f, RimDrop = 0.055f;

    static readonly SKTypeface heavyFont = Load("ExtraBold"), boldFont = Load("Bold");
    static readonly ConcurrentDictionary<(Rune, bool), Letter> letters = [];
    static readonly ConcurrentDictionary<(SKTypeface, ushort, ushort), float> distances = [];
    static readonly ConcurrentDictionary<SKTypeface, Kerning> kernings = [];
    static readonly List<SKTypeface> helpers = [];

    static SKTypeface Load(string weight) => SKTypeface.FromFile(Path.Combine(AppContext.BaseDirectory, "Fonts", $"OpenSans-{weight}.ttf"));

    /// <summary>Rimmed texts are always heavy.</summary>
    public static Letter Get(Rune letter, bool heavy) =>
        letters.TryGetValue((letter, heavy), out var known) ? known : letters.GetOrAdd((letter, heavy), Make);

    /// <summary>Some font of this computer has every letter of it.</summary>
    public static bool CanShow(string text) => text.EnumerateRunes().All(static letter => Get(letter, heavy: false).Index != 0);

    /// <summary>What is added to the left letter's advance when the other one follows it; mostly below zero.</summary>
    public static float Distance(Letter left, Letter right)
    {
        if (left.Font != right.Font)
            return 0;
        var pair = (left.Font, left.Index, right.Index);
        return distances.TryGetValue(pair, out var known) ? known
            : distances.GetOrAdd(pair, static pair =>
                kernings.GetOrAdd(pair.Item1, static font => new(font, Size)).Between(pair.Item2, pair.Item3));
    }

    static Letter Make((Rune Rune, bool Heavy) wanted)
    {
        var typeface = FontWith(wanted.Rune, wanted.Heavy ? heavyFont : boldFont);
        using var font = new SKFont(typeface, Size) { Hinting = SKFontHinting.None, Subpixel = true, LinearMetrics = true };
        var index = font.GetGlyph(wanted.Rune.Value);
        if (index == 0 && Rune.IsControl(wanted.Rune))
            return new(typeface, 0, 0);
        var advance = font.MeasureText([index]);
        var path = index == 0 ? EmptyBox(advance) : font.GetGlyphPath(index);
        if (path == null || path.IsEmpty)
            return new(typeface, index, advance);
        // Thin fonts of the computer grow as heavy as the game's own.
        var weight = typeface.FontWeight < 600 ? 0.04f : 0;
        return new(typeface, index, advance)
        {
            Plain = Layer("plain", 0.012f + weight),
            Face = Layer("face", 0.025f + weight),
            Rim = Layer("rim", RimWidth + weight, RimDrop * Size),
        };

        // A stroke in the letter's own colour rounds its corners.
        LetterPicture Layer(string kind, float stroke, float drop = 0)
        {
            stroke *= Size;
            var area = SKRect.Inflate(path.TightBounds, stroke / 2, stroke / 2);
            area.Bottom += drop;
            var picture = new Picture($"{wanted.Rune} {kind}", area.Width, area.Height, (canvas, room) =>
            {
                using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White,
                    Style = SKPaintStyle.StrokeAndFill, StrokeJoin = SKStrokeJoin.Round, StrokeWidth = stroke };
                canvas.Save();
                canvas.Translate(room.Left - area.Left, room.Top - area.Top);
                canvas.DrawPath(path, paint);
                canvas.Translate(0, drop);
                if (drop > 0)
                    canvas.DrawPath(path, paint);
                canvas.Restore();
            }) { IsQuick = true };
            return new(picture, area.Left, -area.Top - CapitalsMiddle * Size);
        }
    }

    /// <summary>Stands for a letter that no font knows.</summary>
    static SKPath EmptyBox(float width)
    {
        var box = new SKPathBuilder { FillType = SKPathFillType.EvenOdd };
        box.AddRect(new(8, -70, width - 8, 0));
        box.AddRect(new(16, -62, width - 16, -8));
        return box.Detach();
    }

    static SKTypeface FontWith(Rune letter, SKTypeface own)
    {
        if (Knows(own, letter) || Rune.IsControl(letter) || Rune.IsWhiteSpace(letter))
            return own;
        lock (helpers)
        {
            if (helpers.Find(font => Knows(font, letter)) is { } known)
                return known;
            var found = SKFontManager.Default.MatchCharacter(null, SKFontStyle.Bold, null, letter.Value) ?? Search(letter);
            if (found == null)
                return own;
            helpers.Add(found);
            return found;
        }
    }

    /// <summary>Some systems only list their fonts. Those without serifs go best with ours.</summary>
    static SKTypeface? Search(Rune letter) => SKFontManager.Default.FontFamilies
        .OrderBy(family => family.Contains("Mono")).ThenByDescending(family => family.Contains("Sans"))
        .Select(family => SKFontManager.Default.MatchFamily(family, SKFontStyle.Bold))
        .FirstOrDefault(font => font != null && Knows(font, letter));

    /// <summary>Some fonts claim letters for which they have no outline.</summary>
    static bool Knows(SKTypeface typeface, Rune letter)
    {
        using var font = new SKFont(typeface);
        var index = font.GetGlyph(letter.Value);
        return index != 0 && font.GetGlyphPath(index) is { IsEmpty: false };
    }
}
