using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Pictures out of sets that are loaded at once and stay until they are released.</summary>
public sealed class SpriteLoadMgr : TSingleton<SpriteLoadMgr>
{
    readonly Dictionary<string, ResLoader> m_DictLoaders = [];

    /// <summary>None if there is no such set, or no such picture in it.</summary>
    public Picture? GetSprite(string atlasName, string sprName)
    {
        if (!m_DictLoaders.TryGetValue(atlasName, out var loader))
            m_DictLoaders.Add(atlasName, loader = ResLoader.Allocate("Atlas" + atlasName));
        return loader.LoadSync<SpritesData>(atlasName)?.Find(sprName);
    }

    public void ReleaseSpriteAtlas(string atlasName)
    {
        if (m_DictLoaders.Remove(atlasName, out var loader))
            loader.Recycle2Cache();
    }
}
