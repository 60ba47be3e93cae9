namespace Tolvane;

/// <summary>Loads with a bundle all that is in it.</summary>
public sealed class UILoaderStrategy : AbstractResLoaderStrategy
{
    public static readonly UILoaderStrategy S = new();

    public override void OnSyncLoadFinish(IResLoader loader, AssetBundleRes res) => Expand(loader, res);
    public override void OnAsyncLoadFinish(IResLoader loader, AssetBundleRes res) => Expand(loader, res);

    static void Expand(IResLoader loader, AssetBundleRes res)
    {
        // Each one goes to the front, so the last goes first.
        var names = res.assetBundle?.AssetNames ?? [];
        for (var i = names.Count - 1; i >= 0; i--)
            loader.Add2Load(PathHelper.FullAssetPath2Name(names[i]), null, false);
    }
}
