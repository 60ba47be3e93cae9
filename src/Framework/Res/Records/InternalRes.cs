/*
 * Loads what is built into the game: at once through Assets, or as a queued task through
 * AddressedAssets, with the same shortened path. Both ways end in Take, and EndLoad of AbstractRes
 * makes the record ready if there is an asset.
 */
using System.Collections;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Something that is built into the game. Only these can be loaded at once.</summary>
public sealed class InternalRes : BaseRes
{
    public const string PREFIX_KEY = "Resources/";

    /// <summary>
    /// The first ten characters are cut without a look at them, so the name must carry the prefix:
    /// "Resources/UI/UIRoot" gives "UI/UIRoot". An empty name would throw; both loads turn it away
    /// first.
    /// </summary>
    string path => ProjectPathConfig.ResourcesPath2Path(name);

    public static InternalRes Allocate(string name)
    {
        var res = ObjectPool<InternalRes>.S.Allocate();
        res.name = name;
        return res;
    }

    public override bool LoadSync() => resState != eResState.kReady && name != "" && LoadNow(() => Take(Assets.Get(path)));

    public override void LoadAsync()
    {
        if (CheckLoadAble() && name != "")
            PostLoad();
    }

    protected override IEnumerator Load()
    {
        var operation = AddressedAssets.Load(path);
        yield return Wait.For(() => operation.IsDone);
        Take(operation.Result);
    }

    void Take(object? loaded)
    {
        asset = loaded;
        if (loaded == null)
            Log.e("Failed to Load Asset From Resources:" + path);
    }

    public override void AcceptLoaderStrategySync(IResLoader loader, IResLoaderStrategy strategy) =>
        strategy.OnSyncLoadFinish(loader, this);
    public override void AcceptLoaderStrategyAsync(IResLoader loader, IResLoaderStrategy strategy) =>
        strategy.OnAsyncLoadFinish(loader, this);

    public override void Recycle2Cache() => ObjectPool<InternalRes>.S.Recycle(this);
}
