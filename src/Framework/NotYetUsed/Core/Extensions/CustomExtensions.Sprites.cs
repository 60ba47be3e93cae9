using System;
using Quillmar.Engine;

namespace Tolvane;

public static partial class CustomExtensions
{
    static readonly SpritesHandler m_GlobalSprHandler = new();

    /// <summary>By its own name, else from a set of pictures.</summary>
    public static Picture? FindSprite(this ResLoader loader, string assetName, string spriteName)
    {
        if (loader.LoadSync<Picture>(spriteName) is { } sprite)
            return sprite;
        if (loader.LoadSync<SpritesData>(assetName) is not { } sprites)
            return null;
        m_GlobalSprHandler.SetData(sprites);
        return m_GlobalSprHandler.FindSprite(spriteName);
    }

    /// <summary>Not called if there is no such set; with none if the set lacks the name.</summary>
    public static void FindSpriteAsync(this ResLoader loader, string atlasName, string spriteName, Action<Picture?> action)
    {
        loader.Add2Load(atlasName, (_, res) =>
        {
            if (res.asset is SpritesData sprites)
                action(sprites.Find(spriteName));
        });
        loader.LoadAsync();
    }
}
