using System;
using System.Collections.Concurrent;
using Quillmar.Engine;
using SkiaSharp;

namespace Quillmar.Content;

/// <summary>
/// A picture that is painted once for all boxes, and stretched from its middle to their sizes. Its ink line and shadow lie
/// outside the box: the picture is larger by that margin on every side, and so are its borders.
/// </summary>
public record Surface(string Name, float Width, float Height, Border Border, int Outside, Action<SKCanvas, SKRect> Paint) : Look
{
    /// <summary>With no larger one it is painted within the frame: a button must not vanish while its pressed face is made.</summary>
    const int SmallShadow = 20;

    static readonly ConcurrentDictionary<string, Picture> pictures = [];

    /// <summary>One for all surfaces of that name.</summary>
    public Picture Picture =>
        pictures.GetOrAdd(Name, static (name, surface) => new(name, surface.Width, surface.Height, surface.Paint) { Border = surface.Border,
            Outside = surface.Outside, IsQuick = surface.Outside <= SmallShadow }, this);

    public override void Show(SceneObject thing) => thing.Add<Image>().Picture = Picture;
}
