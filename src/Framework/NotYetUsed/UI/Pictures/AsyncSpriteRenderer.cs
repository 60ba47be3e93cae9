using Quillmar.Engine;

namespace Tolvane;

/// <summary>A picture in the world that is loaded by its name.</summary>
public sealed class AsyncSpriteRenderer : SceneComponent
{
    /// <summary>None: the one on the same object.</summary>
    [Authored] public PictureRenderer? m_SpriteRenderer;
    [Authored] public string m_SpriteName = "";
    /// <summary>At once it works only for what is built into the game.</summary>
    [Authored] public bool m_IsAsync = true;

    ResLoader? m_Loader;

    protected override void OnCreated()
    {
        m_SpriteRenderer ??= Object.Get<PictureRenderer>();
        Load(m_SpriteName);
    }

    public void Load(string sprite)
    {
        if (m_SpriteRenderer == null || string.IsNullOrEmpty(sprite))
            return;
        m_Loader?.ReleaseAllRes();
        m_Loader ??= ResLoader.Allocate("AsyncSpriteRenderer");
        m_SpriteName = sprite;
        m_Loader.Add2Load(sprite, (isSuccess, res) =>
        {
            if (isSuccess)
                m_SpriteRenderer.Picture = res.asset as Picture;
        });
        if (m_IsAsync)
            m_Loader.LoadAsync();
        else
            m_Loader.LoadSync();
    }

    protected override void OnDestroyed() => m_Loader?.Recycle2Cache();
}
