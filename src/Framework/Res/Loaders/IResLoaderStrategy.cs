/*
 * ResLoader does not choose an overload itself: it hands its strategy to the resource, whose
 * accept method takes it from there. A strategy that needs only some of the calls can derive from
 * AbstractResLoaderStrategy, where they do nothing.
 */
namespace Tolvane;

/// <summary>Is told what a loader has loaded, also what failed, and may give it more to load.</summary>
public interface IResLoaderStrategy
{
    /// <summary>
    /// Comes before the loader's own callback, and also when there was nothing to load.
    /// </summary>
    void OnAllTaskFinish(IResLoader loader);
    /// <summary>
    /// A synchronous load is passed on only if it returned true.
    /// </summary>
    void OnSyncLoadFinish(IResLoader loader, IRes res);
    void OnSyncLoadFinish(IResLoader loader, AssetBundleRes res);
    void OnSyncLoadFinish(IResLoader loader, AssetRes res);
    void OnSyncLoadFinish(IResLoader loader, InternalRes res);
    /// <summary>
    /// Comes for failures too, and before the loader looks for the next to start, so what is added
    /// here is loaded in the same run.
    /// </summary>
    void OnAsyncLoadFinish(IResLoader loader, IRes res);
    void OnAsyncLoadFinish(IResLoader loader, AssetBundleRes res);
    void OnAsyncLoadFinish(IResLoader loader, AssetRes res);
    void OnAsyncLoadFinish(IResLoader loader, InternalRes res);
}

/// <summary>For strategies that care for a few kinds only.</summary>
public abstract class AbstractResLoaderStrategy : IResLoaderStrategy
{
    public virtual void OnAllTaskFinish(IResLoader loader) { }
    public virtual void OnSyncLoadFinish(IResLoader loader, IRes res) { }
    public virtual void OnSyncLoadFinish(IResLoader loader, AssetBundleRes res) { }
    public virtual void OnSyncLoadFinish(IResLoader loader, AssetRes res) { }
    public virtual void OnSyncLoadFinish(IResLoader loader, InternalRes res) { }
    public virtual void OnAsyncLoadFinish(IResLoader loader, IRes res) { }
    public virtual void OnAsyncLoadFinish(IResLoader loader, AssetBundleRes res) { }
    public virtual void OnAsyncLoadFinish(IResLoader loader, AssetRes res) { }
    public virtual void OnAsyncLoadFinish(IResLoader loader, InternalRes res) { }
}

/// <summary>
/// Has no state, so one instance serves the loaders that were given no strategy.
/// </summary>
public sealed class DefaultLoaderStrategy : AbstractResLoaderStrategy;
