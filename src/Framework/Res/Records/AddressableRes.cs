/*
 * Loads one asset by its address, and only over time: LoadAsync queues the record, the task of
 * AbstractRes then runs Load, and the record turns ready if an asset came out of it.
 */
using System.Collections;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>An asset by its address. It never loads at once.</summary>
public sealed class AddressableRes : BaseRes
{
    public const string PREFIX_KEY = "ResAddressable/";

    AssetOperation? m_AsyncOpHandler;

    public static AddressableRes Allocate(string name)
    {
        var res = ObjectPool<AddressableRes>.S.Allocate();
        res.name = name;
        return res;
    }

    /// <summary>True, though nothing was loaded: look at the asset.</summary>
    public override bool LoadSync()
    {
        Log.e("Addressable Res should not be load sync, use async fun instead:" + name);
        return true;
    }

    public override void LoadAsync()
    {
        if (CheckLoadAble() && name != "")
            PostLoad();
    }

    protected override IEnumerator Load()
    {
        var operation = m_AsyncOpHandler = AddressedAssets.Load(name);
        yield return Wait.For(() => operation.IsDone);
        // The asset alone decides between ready and failed in EndLoad; IsSuccess only adds the log
        // line.
        asset = operation.Result;
        if (!operation.IsSuccess)
            Log.e("Failed to Load AddressableRes:" + name);
    }

    /// <summary>
    /// A first load shows 0 while it is still queued, because the operation is made only when Load
    /// runs.
    /// </summary>
    protected override float CalculateProgress() => m_AsyncOpHandler?.Progress ?? 0;

    public override void Recycle2Cache() => ObjectPool<AddressableRes>.S.Recycle(this);

    public override void OnCacheReset()
    {
        base.OnCacheReset();
        m_AsyncOpHandler = null;
    }
}
