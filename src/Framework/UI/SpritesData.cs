using System.Collections.Generic;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>A set of pictures, found by name.</summary>
public sealed class SpritesData
{
    readonly Dictionary<string, Picture> sprites = [];

    public Picture? Find(string? spriteName) => spriteName == null ? null : sprites.GetValueOrDefault(spriteName);

    /// <summary>The first of a name stays.</summary>
    public void AddSprite(Picture? sprite)
    {
        if (sprite != null)
            sprites.TryAdd(sprite.Name, sprite);
    }

    public void ClearAllSprites() => sprites.Clear();
}
