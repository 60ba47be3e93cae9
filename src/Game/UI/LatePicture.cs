using System;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Pictures by name can come later than they were asked for. Only the one asked for last is shown.</summary>
sealed class LatePicture
{
    int asked;

    /// <summary>The answer to the next question.</summary>
    /// <param name="isNatural">The image takes the picture's own size.</param>
    public Action<Picture?> For(Image image, bool isNatural = true)
    {
        var number = ++asked;
        return picture =>
        {
            if (number != asked || picture == null || !image.Exists())
                return;
            image.Picture = picture;
            if (isNatural)
                image.SetNaturalSize();
        };
    }
}
