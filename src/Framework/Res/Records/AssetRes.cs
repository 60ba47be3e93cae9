/*
 * Reads one asset out of the bundle that the catalogue names for it. InitAssetBundleName looks the
 * bundle up once, and that name is then the record's only dependency, which has to be loaded
 * first. LoadSync reads at once, while LoadAsync queues a task that reads on a worker thread; both
 * end in Take. SceneRes shares the lookup and HasBundle, but reads nothing.
 */
using System.Collections;

namespace Tolvane;

/// <summary>An asset in a bundle. The bundle is loaded before it.</summary>
public class AssetRes : BaseRes
{
    string[]? m_AssetBundleArray;

    public string? assetBundleName => m_AssetBundleArray?[0];

    /// <summary>None unless it is loaded.</summary>
    protected AssetBundle? bundle => assetBundleName == null ? null : ResMgr.S.GetRes<AssetBundleRes>(assetBundleName)?.assetBundle;

    public static AssetRes Allocate(string name)
    {
        var res = ObjectPool<AssetRes>.S.Allocate();
        res.InitAssetBundleName(name);
        return res;
    }

    /// <summary>
    /// If a lookup fails the array stays null, and both loads then return without starting; the
    /// record is handed out all the same.
    /// </summary>
    protected void InitAssetBundleName(string name)
    {
        this.name = name;
        if (AssetDataTable.S.GetAssetData(name) is not { } data)
            Log.e("Not Find AssetData For Asset:" + name);
        else if (AssetDataTable.S.GetAssetBundleName(data.assetName, data.assetBundleIndex) is not { } bundle)
            Log.e("Not Find AssetBundle In Config:" + data.assetBundleIndex);
        else
            m_AssetBundleArray = [bundle];
    }

    public override string[]? GetDependResList() => m_AssetBundleArray;

    public override bool LoadSync() =>
        resState != eResState.kReady && assetBundleName != null && HasBundle() && LoadNow(() => Take(bundle!.Load(name)));

    public override void LoadAsync()
    {
        if (CheckLoadAble() && assetBundleName != null)
            PostLoad();
    }

    protected override IEnumerator Load()
    {
        if (!HasBundle())
            yield break;
        // The extra reference keeps the bundle from being disposed while the worker reads from it,
        // so it is given back only after Take has run.
        HoldDependRes();
        var bundle = this.bundle!;
        yield return Work(() => bundle.Load(name), Take);
        UnHoldDependRes();
    }

    protected bool HasBundle()
    {
        if (bundle == null)
            Log.e("Failed to Load Asset, Not Find AssetBundleImage:" + assetBundleName);
        return bundle != null;
    }

    void Take(object? loaded)
    {
        asset = loaded;
        if (loaded == null)
            Log.e("Failed Load Asset:" + name);
    }

    public override void AcceptLoaderStrategySync(IResLoader loader, IResLoaderStrategy strategy) =>
        strategy.OnSyncLoadFinish(loader, this);
    public override void AcceptLoaderStrategyAsync(IResLoader loader, IResLoaderStrategy strategy) =>
        strategy.OnAsyncLoadFinish(loader, this);

    public override void Recycle2Cache() => ObjectPool<AssetRes>.S.Recycle(this);

    public override void OnCacheReset()
    {
        base.OnCacheReset();
        // InitAssetBundleName writes this only when it finds a bundle, so a reused record would
        // otherwise keep the bundle of its former name.
        m_AssetBundleArray = null;
    }
}
