/*
 * Opens one bundle file and keeps it for what is read from it. Allocate takes the names of the
 * bundles it depends on from the catalogue; both ways of loading open the file only if those are
 * ready, and hand the result to Take. Take and OnReleaseRes keep s_ActiveCount in step with the
 * bundles held.
 */
using System.Collections;
using Quillmar.Engine;

namespace Tolvane;

public sealed class AssetBundleRes : AbstractRes
{
    string[]? m_DependResList;

    static AssetBundleRes() => Statics.OnReset(() => s_ActiveCount = 0);

    /// <summary>How many are loaded now.</summary>
    public static int s_ActiveCount { get; private set; }

    string path => ProjectPathConfig.AssetBundleName2Url(name);
    public AssetBundle? assetBundle => asset as AssetBundle;

    public static AssetBundleRes Allocate(string name)
    {
        var res = ObjectPool<AssetBundleRes>.S.Allocate();
        (res.name, res.m_DependResList) = (name, AssetDataTable.S.GetAllDependenciesByUrl(name));
        return res;
    }

    public override string[]? GetDependResList() => m_DependResList;

    /// <summary>
    /// Also runs while the task is loading, and then ends the load itself. A dependency that is not
    /// ready gives null, so the load fails and the record waits again.
    /// </summary>
    public override bool LoadSync() =>
        resState != eResState.kReady && LoadNow(() => Take(IsDependResLoadFinish() ? AssetBundle.Open(path) : null));

    public override void LoadAsync()
    {
        if (CheckLoadAble())
            PostLoad();
    }

    protected override IEnumerator Load()
    {
        // Both are worked out before the worker starts, since they go through ResMgr and
        // ProjectPathConfig.
        var (isPossible, path) = (IsDependResLoadFinish(), this.path);
        yield return Work(() => isPossible ? AssetBundle.Open(path) : null, Take);
    }

    void Take(AssetBundle? bundle)
    {
        // Somebody who could not wait has opened it already.
        if (assetBundle != null)
        {
            // Only the first bundle was counted, so this one goes without touching s_ActiveCount.
            bundle?.Dispose();
            return;
        }
        if (bundle == null)
            Log.e("Failed Load AssetBundle:" + name);
        else
            s_ActiveCount++;
        asset = bundle;
    }

    /// <summary>What was read from a bundle never needs it again, so loaders can always let go of it.</summary>
    public override bool UnloadImage(bool unloadAll) => true;

    protected override void OnReleaseRes()
    {
        // A failed load comes here too, without a bundle, and must not count down.
        if (assetBundle == null)
            return;
        assetBundle.Dispose();
        asset = null;
        s_ActiveCount--;
    }

    public override void AcceptLoaderStrategySync(IResLoader loader, IResLoaderStrategy strategy) =>
        strategy.OnSyncLoadFinish(loader, this);
    public override void AcceptLoaderStrategyAsync(IResLoader loader, IResLoaderStrategy strategy) =>
        strategy.OnAsyncLoadFinish(loader, this);

    public override void Recycle2Cache() => ObjectPool<AssetBundleRes>.S.Recycle(this);

    public override void OnCacheReset()
    {
        base.OnCacheReset();
        m_DependResList = null;
    }
}
