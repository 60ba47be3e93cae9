using System;
using System.Collections;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// The record of one name. The last one who lets go of it frees what it holds; a sweep of the <see cref="ResMgr"/> then
/// brings the record back to its pool. A kind says how it loads in <see cref="Load"/>.
/// </summary>
public abstract class AbstractRes : RefCounter, IRes, ICacheAble, IEnumeratorTask
{
    eResState m_ResState;
    Action<bool, IRes>? m_ResListener, m_LoaderListener;

    /// <summary>Its task goes on, even if somebody who could not wait has finished the load meanwhile.</summary>
    bool hasTask;

    protected AbstractRes(string name = "") => this.name = name;

    public string name { get; protected set; }
    public object? asset { get; set; }
    public virtual object? rawAsset => null;
    public bool cacheFlag { get; set; }

    public eResState resState
    {
        get => m_ResState;
        set
        {
            m_ResState = value;
            if (value == eResState.kReady)
                NotifyResEvent(true);
        }
    }

    public float progress => resState switch
    {
        eResState.kLoading => CalculateProgress(),
        eResState.kReady => 1,
        _ => 0,
    };

    protected virtual float CalculateProgress() => 0;

    public void RegisteResListener(Action<bool, IRes>? listener) => Register(ref m_ResListener, listener);
    public void UnRegisteResListener(Action<bool, IRes>? listener) => m_ResListener -= listener;
    public void LoaderRegisteListener(Action<bool, IRes>? listener) => Register(ref m_LoaderListener, listener);
    public void LoaderUnRegisteListener(Action<bool, IRes>? listener) => m_LoaderListener -= listener;

    void Register(ref Action<bool, IRes>? listeners, Action<bool, IRes>? listener)
    {
        if (resState == eResState.kReady)
            listener?.Invoke(true, this);
        else
            listeners += listener;
    }

    protected void NotifyResEvent(bool result)
    {
        Notify(ref m_ResListener, result);
        Notify(ref m_LoaderListener, result);
    }

    void Notify(ref Action<bool, IRes>? listeners, bool result)
    {
        var calls = listeners?.GetInvocationList() ?? [];
        listeners = null;
        foreach (var call in calls)
            Guard.Run(() => ((Action<bool, IRes>)call)(result, this));
    }

    protected void OnResLoadFaild()
    {
        resState = eResState.kWaiting;
        NotifyResEvent(false);
        // If everybody has let go meanwhile, the sweep has passed it over.
        if (refCount <= 0)
            ResMgr.S.SetResMapDirty();
    }

    protected bool CheckLoadAble() => resState == eResState.kWaiting;

    public virtual bool LoadSync() => false;

    public virtual void LoadAsync() { }

    /// <summary>The whole load within this call.</summary>
    protected bool LoadNow(Action load)
    {
        resState = eResState.kLoading;
        load();
        EndLoad(true);
        return resState == eResState.kReady;
    }

    /// <summary>Marks it as loading and queues its task.</summary>
    protected void PostLoad()
    {
        resState = eResState.kLoading;
        hasTask = true;
        ResMgr.S.PostIEnumeratorTask(this);
    }

    public virtual IEnumerator StartIEnumeratorTask(Action finishCallback)
    {
        if (refCount > 0)
            yield return Load();
        // Somebody who could not wait may have finished it meanwhile.
        if (resState == eResState.kLoading)
            EndLoad(refCount > 0);
        hasTask = false;
        if (refCount <= 0)
            ResMgr.S.SetResMapDirty();
        finishCallback();
    }

    /// <summary>Fetches the payload. Without one the load has failed; say why in the log.</summary>
    protected virtual IEnumerator Load()
    {
        yield break;
    }

    /// <summary>Does work on another thread, and waits for what it gives.</summary>
    protected IEnumerator Work<T>(Func<T?> work, Action<T?> take) where T : class
    {
        var isDone = false;
        Workers.Run(work, result =>
        {
            isDone = true;
            take(result);
        }, name);
        yield return Wait.For(() => isDone);
    }

    /// <summary>Ready if there is a payload and somebody still wants it.</summary>
    protected void EndLoad(bool isWanted)
    {
        if (isWanted && (asset ?? rawAsset) != null)
        {
            resState = eResState.kReady;
            return;
        }
        OnReleaseRes();
        OnResLoadFaild();
    }

    public virtual string[]? GetDependResList() => null;

    public bool IsDependResLoadFinish()
    {
        foreach (var dependency in GetDependResList() ?? [])
            if (ResMgr.S.GetRes(dependency, false) is not { resState: eResState.kReady })
                return false;
        return true;
    }

    /// <summary>They must not go while something is read from them.</summary>
    protected void HoldDependRes()
    {
        foreach (var dependency in GetDependResList() ?? [])
            ResMgr.S.GetRes(dependency, false)?.AddRef();
    }

    protected void UnHoldDependRes()
    {
        foreach (var dependency in GetDependResList() ?? [])
            ResMgr.S.GetRes(dependency, false)?.SubRef();
    }

    public virtual bool UnloadImage(bool unloadAll) => false;

    protected override void OnZeroRef()
    {
        if (resState != eResState.kLoading)
            ReleaseRes();
    }

    public bool ReleaseRes()
    {
        m_ResListener = m_LoaderListener = null;
        if (resState == eResState.kLoading || hasTask)
            return false;
        if (resState == eResState.kReady)
        {
            OnReleaseRes();
            resState = eResState.kWaiting;
        }
        return true;
    }

    /// <summary>Gives up the payload.</summary>
    protected virtual void OnReleaseRes() { }

    public virtual void AcceptLoaderStrategySync(IResLoader loader, IResLoaderStrategy strategy) => strategy.OnSyncLoadFinish(loader, this);
    public virtual void AcceptLoaderStrategyAsync(IResLoader loader, IResLoaderStrategy strategy) =>
        strategy.OnAsyncLoadFinish(loader, this);

    /// <summary>To the pool of its kind.</summary>
    public virtual void Recycle2Cache() { }

    public virtual void OnCacheReset() => (name, m_ResListener) = ("", null);
}
