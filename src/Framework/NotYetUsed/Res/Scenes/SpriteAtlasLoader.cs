using System;
using System.Collections.Generic;

namespace Tolvane;

/// <summary>Sets of pictures by tag, loaded when they are first wanted and kept until they are released.</summary>
public sealed class SpriteAtlasLoader : TMonoSingleton<SpriteAtlasLoader>
{
    readonly Dictionary<string, SpritesData?> m_DictLoadedAtlases = [];
    ResLoader m_Loader = null!;

    public override void OnSingletonInit() => m_Loader = ResLoader.Allocate("SpriteAtlasLoader");

    /// <summary>Answers at once if the set is there, and not at all if it cannot be loaded; the next request tries again.</summary>
    public void RequestAtlas(string tag, Action<SpritesData?>? callback)
    {
        if (m_DictLoadedAtlases.TryGetValue(tag, out var atlas))
        {
            callback?.Invoke(atlas);
            return;
        }
        m_Loader.Add2Load(tag, (isSuccess, res) =>
        {
            if (!isSuccess)
            {
                Log.e("Load Atlas Failed:" + tag);
                return;
            }
            callback?.Invoke(m_DictLoadedAtlases[tag] = res.asset as SpritesData);
        });
        m_Loader.LoadAsync();
    }

    public void ReleaseAtlas(string tag)
    {
        if (m_DictLoadedAtlases.Remove(tag))
            m_Loader.ReleaseRes(tag);
    }

    protected override void OnDestroyed() => m_Loader.Recycle2Cache();
}
