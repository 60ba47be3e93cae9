/*
 * Holds pictures for lookup by name and for walking through in the order they were added.
 * AddSprite lists only what the map accepted and ClearAllSprites empties both, so list and map
 * hold the same pictures.
 */
using System.Collections.Generic;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>A set of pictures, found by name.</summary>
public sealed class SpritesData : IShared
{
    readonly List<Picture> m_SpriteList = [];
    readonly Dictionary<string, Picture> m_SpritesMap = [];

    public string atlasName { get; init; } = "";
    public IReadOnlyList<Picture> spritesList => m_SpriteList;

    /// <summary>
    /// The dictionary would throw on a null key, so null just finds nothing.
    /// </summary>
    public Picture? Find(string? spriteName) => spriteName == null ? null : m_SpritesMap.GetValueOrDefault(spriteName);

    /// <summary>The first of a name stays.</summary>
    public void AddSprite(Picture? sprite)
    {
        if (sprite != null && m_SpritesMap.TryAdd(sprite.Name, sprite))
            m_SpriteList.Add(sprite);
    }

    public void ClearAllSprites()
    {
        m_SpritesMap.Clear();
        m_SpriteList.Clear();
    }
}
