using Quillmar.Engine;

namespace Tolvane;

/// <summary>Exchanges the model of its object. The old one is seen until the new one is there.</summary>
public sealed class MeshUpdater : SceneComponent
{
    /// <summary>None: the one on the same object.</summary>
    [Authored] public MeshRenderer? m_Render;
    [Authored] public bool m_AsyncLoad = true;

    ResLoader? m_Loader, m_PreLoader;
    MeshHolder? m_MeshHolder;
    string m_MeshName = "", m_MeshHolderName = "";

    MeshRenderer? meshFilter => m_Render ??= Object.Get<MeshRenderer>();

    public Mesh? mesh
    {
        set
        {
            if (meshFilter != null)
                meshFilter.Mesh = value!;
        }
    }

    public void SetMesh(string holderName, string meshName)
    {
        m_MeshName = meshName;
        if (holderName != m_MeshHolderName)
            LoadMesh(holderName);
        else if (m_MeshHolder != null)
            mesh = m_MeshHolder.Find(meshName);
    }

    void LoadMesh(string holderName)
    {
        (m_MeshHolderName, m_MeshHolder) = (holderName, null);
        m_PreLoader?.Recycle2Cache();
        m_PreLoader = m_Loader;
        var loader = m_Loader = ResLoader.Allocate("MeshUpdater");
        loader.Add2Load(holderName, (_, res) => OnLoaded(res));
        if (m_AsyncLoad)
            loader.LoadAsync();
        else
            loader.LoadSync();
    }

    void OnLoaded(IRes res)
    {
        m_MeshHolder = res.asset as MeshHolder;
        if (m_MeshHolder != null)
            mesh = m_MeshHolder.Find(m_MeshName);
        else
            // The next one who asks for it tries again.
            m_MeshHolderName = "";
        m_PreLoader?.Recycle2Cache();
        m_PreLoader = null;
    }

    /// <summary>Only what is built into the game; the old one stays if there is no such material.</summary>
    public void SetMaterial(string materialName)
    {
        var loader = ResLoader.Allocate("Temp");
        if (loader.LoadSync<Material>(materialName) is { } material && meshFilter != null)
        {
            meshFilter.DropMaterial();
            meshFilter.SharedMaterial = material;
        }
        loader.Recycle2Cache();
    }

    protected override void OnDestroyed()
    {
        m_PreLoader?.Recycle2Cache();
        m_Loader?.Recycle2Cache();
    }
}
