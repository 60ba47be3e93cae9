using System;
using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>
/// Letters whose pictures begin on whole pixels while the letters themselves stand where the text needs them: each comes
/// in a few forms that are shifted by part of a pixel. So small texts are sharp, and their distances even.
/// </summary>
static class SharpLetters
{
    public const int Phases = 4;

    /// <summary>From the middle of the capitals down to the line on which they stand.</summary>
    public const float Baseline = 35.7f;

    /// <summary>Room for the shift, in units of the letter's picture: a pixel of the smallest text.</summary>
    const float Margin = 12;

    static readonly Dictionary<LetterPicture, Picture?[]> known = new(ReferenceEqualityComparer.Instance);

    public static Picture Get(LetterPicture letter, int phase)
    {
        if (!known.TryGetValue(letter, out var forms))
            known[letter] = forms = new Picture?[Phases];
        return forms[phase] ??= Make(letter, phase);
    }

    static Picture Make(LetterPicture letter, int phase) =>
        new($"{letter.Picture} {phase}", letter.Picture.Width + Margin, letter.Picture.Height + Margin, (canvas, area) =>
    {
        var scale = canvas.TotalMatrix.ScaleX;
        var place = Place(letter, phase, scale);
        var shift = (place - Down(place)) / scale;
        letter.Picture.Paint(canvas,
            SkiaSharp.SKRect.Create(area.Left + shift.X, area.Top + shift.Y, letter.Picture.Width, letter.Picture.Height));
    }) { IsQuick = true };

    /// <summary>The upper left corner of the picture, in whole pixels from where the pen touches the line, y up.</summary>
    public static Vector2 Corner(LetterPicture letter, int phase, float scale) => Down(Place(letter, phase, scale)) * new Vector2(1, -1);

    /// <summary>The upper left corner of the letter itself, y down.</summary>
    static Vector2 Place(LetterPicture letter, int phase, float scale) =>
        new(letter.Left * scale + (float)phase / Phases, -(letter.Top + Baseline) * scale);

    static Vector2 Down(Vector2 place) => new(MathF.Floor(place.X), MathF.Floor(place.Y));
}
