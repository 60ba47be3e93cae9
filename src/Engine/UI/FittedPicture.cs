using System;
using System.Collections.Generic;
using SkiaSharp;

namespace Quillmar.Engine;

/// <summary>
/// A drawing that fills its place, whatever its size, instead of being stretched: the paper of a page, confetti over the whole window.
/// </summary>
/// <param name="paint">Fills the given area of the canvas; must work on any thread.</param>
public sealed class FittedPicture(string name, Action<SKCanvas, SKRect> paint) : IShared
{
    /// <summary>Windows come in many sizes, but few at a time.</summary>
    const int Kept = 4;

    readonly List<Picture> pictures = [];

    /// <summary>Ink line and shadow lie outside the area.</summary>
    public float Outside { get; init; }

    /// <summary>In canvas units.</summary>
    internal Picture For(Vector2 size)
    {
        var picture = pictures.Find(picture => picture.Width == size.X && picture.Height == size.Y);
        if (picture != null)
            return picture;
        if (pictures.Count == Kept)
            pictures.RemoveAt(0);
        pictures.Add(picture = new(name, size.X, size.Y, paint) { Outside = Outside });
        return picture;
    }
}
