using System;
using System.Collections.Generic;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// Holds resources for one user: add names, load them, read them, and bring the loader back when they are no longer needed.
/// What others hold too stays.
/// </summary>
public sealed class ResLoader : DisposableObject, IResLoader, ICacheAble, ICacheType
{
    record struct CallBackWrap(IRes Res, Action<bool, IRes> Listener);

    static readonly List<ResLoader> s_ActiveLoaderList = [];

    readonly List<IRes> m_ResArray = [];
    readonly LinkedList<IRes> m_WaitLoadList = [];
    /// <summary>Those whose load this loader has started and waits for.</summary>
    readonly HashSet<IRes> loading = [];
    readonly HashSet<IRes> entering = [];
    readonly List<CallBackWrap> m_CallbackRecardList = [];
    Action? m_Listener;
    IResLoaderStrategy m_Strategy = defaultStrategy;
    bool isStarting;

    static ResLoader() => Statics.OnReset(s_ActiveLoaderList.Clear);

    public static DefaultLoaderStrategy defaultStrategy { get; } = new();
    public static int activeResLoaderCount => s_ActiveLoaderList.Count;

    public string loaderName { get; private set; } = "";
    public bool cacheFlag { get; set; }

    int m_LoadingCount => m_WaitLoadList.Count + loading.Count;

    /// <summary>1 as soon as everything has at least been started.</summary>
    public float progress
    {
        get
        {
            if (m_WaitLoadList.Count == 0)
                return 1;
            var done = (float)(m_ResArray.Count - m_LoadingCount);
            foreach (var res in m_WaitLoadList)
                done += res.progress;
            return done / m_ResArray.Count;
        }
    }

    public static ResLoader Allocate(string loaderName, IResLoaderStrategy? strategy = null)
    {
        var loader = ObjectPool<ResLoader>.S.Allocate();
        loader.loaderName = loaderName;
        s_ActiveLoaderList.Add(loader);
        loader.SetStrategy(strategy);
        return loader;
    }

    /// <summary>None is the one that does nothing.</summary>
    public void SetStrategy(IResLoaderStrategy? strategy) => m_Strategy = strategy ?? defaultStrategy;

    /// <summary>
    /// Takes the resource in, and before it what it depends on. The listener is called once it is ready or has failed; at once
    /// if it is there. False if there can be no such resource.
    /// </summary>
    public bool Add2Load(string name, Action<bool, IRes>? listener = null, bool lastOrder = true)
    {
        if (string.IsNullOrEmpty(name))
        {
            Log.e("Res Name Is Null.");
            return false;
        }
        if (Find(name) is { } held)
        {
            Listen(held, listener);
            // One that failed gets another try.
            if (held.resState != eResState.kReady && !IsPending(held))
                m_WaitLoadList.AddLast(held);
            return true;
        }
        if (ResMgr.S.GetRes(name, true) is not { } res)
            return false;
        Listen(res, listener);
        // A damaged catalogue may let things depend on each other.
        if (!entering.Add(res))
            return true;
        foreach (var dependency in res.GetDependResList() ?? [])
            Add2Load(dependency);
        entering.Remove(res);
        AddRes2Array(res, lastOrder);
        return true;
    }

    public void Add2Load(IReadOnlyList<string> names)
    {
        for (var i = names.Count - 1; i >= 0; i--)
            Add2Load(names[i]);
    }

    IRes? Find(string name) => m_ResArray.FindLast(res => res.name == name);

    void Listen(IRes res, Action<bool, IRes>? listener)
    {
        if (listener == null)
            return;
        m_CallbackRecardList.Add(new(res, listener));
        res.RegisteResListener(listener);
    }

    void AddRes2Array(IRes res, bool lastOrder)
    {
        res.AddRef();
        m_ResArray.Add(res);
        if (res.resState == eResState.kReady)
            return;
        if (lastOrder)
            m_WaitLoadList.AddLast(res);
        else
            m_WaitLoadList.AddFirst(res);
    }

    public void LoadSync()
    {
        while (m_WaitLoadList.First is { Value: var res })
        {
            m_WaitLoadList.RemoveFirst();
            if (res.LoadSync())
                res.AcceptLoaderStrategySync(this, m_Strategy);
        }
        m_Strategy.OnAllTaskFinish(this);
    }

    /// <summary>None, and an error, if it cannot be loaded. Only names that begin with "Resources/" can be loaded at once.</summary>
    public object? LoadSync(string name)
    {
        Add2Load(name);
        LoadSync();
        if (ResMgr.S.GetRes(name, false) is not { } res)
        {
            Log.e("Failed to Load Res:" + name);
            return null;
        }
        // Somebody may be loading it in his own time.
        if (res.resState == eResState.kLoading)
            res.LoadSync();
        return res.asset;
    }

    public T? LoadSync<T>(string name) where T : class => LoadSync(name) as T;

    /// <summary>The callback takes the place of an earlier one. Called at once if there is nothing to load.</summary>
    public void LoadAsync(Action? callback = null)
    {
        m_Listener = callback;
        DoLoadAsync();
    }

    void DoLoadAsync()
    {
        // One that is there at once leads back here.
        if (isStarting)
            return;
        isStarting = true;
        while (NextToStart() is { } res)
            Guard.Run(res, Start);
        isStarting = false;
        if (m_LoadingCount == 0)
            Complete();
    }

    void Start(IRes res)
    {
        m_WaitLoadList.Remove(res);
        if (res.resState == eResState.kReady)
            return;
        loading.Add(res);
        res.LoaderRegisteListener(OnResLoadFinish);
        res.LoadAsync();
        // One that cannot even begin tells nobody.
        if (res.resState == eResState.kWaiting && loading.Contains(res))
            OnResLoadFinish(false, res);
    }

    /// <summary>
    /// One that waits for nothing that this loader still loads. What depends on a failed one starts too and fails by itself;
    /// so do those that depend on each other.
    /// </summary>
    IRes? NextToStart()
    {
        foreach (var res in m_WaitLoadList)
            if (res.resState == eResState.kReady
                || !Array.Exists(res.GetDependResList() ?? [], name => Find(name) is { } other && IsPending(other)))
                return res;
        return loading.Count == 0 ? m_WaitLoadList.First?.Value : null;
    }

    bool IsPending(IRes res) => loading.Contains(res) || m_WaitLoadList.Contains(res);

    void OnResLoadFinish(bool result, IRes res)
    {
        // Another listener of the same news may have let go of it.
        if (!loading.Remove(res))
            return;
        res.AcceptLoaderStrategyAsync(this, m_Strategy);
        DoLoadAsync();
    }

    void Complete()
    {
        m_CallbackRecardList.Clear();
        m_Strategy.OnAllTaskFinish(this);
        var listener = m_Listener;
        m_Listener = null;
        listener?.Invoke();
    }

    public bool IsAllResLoadSuccess() => m_ResArray.TrueForAll(res => res.resState == eResState.kReady);

    /// <summary>If it was the last that waited to be loaded, the callback is not called.</summary>
    public void ReleaseRes(string name)
    {
        if (string.IsNullOrEmpty(name) || Find(name) is not { } res)
            return;
        var (wasWaiting, wasLoading) = (m_WaitLoadList.Remove(res), loading.Contains(res));
        m_ResArray.Remove(res);
        LetGo(res);
        ResMgr.S.SetResMapDirty();
        if (wasLoading)
            DoLoadAsync();
        else if (wasWaiting && m_LoadingCount == 0)
            m_Listener = null;
    }

    public void ReleaseRes(IReadOnlyList<string> names)
    {
        for (var i = names.Count - 1; i >= 0; i--)
            ReleaseRes(names[i]);
    }

    void LetGo(IRes res)
    {
        loading.Remove(res);
        res.LoaderUnRegisteListener(OnResLoadFinish);
        res.SubRef();
    }

    public void ReleaseAllRes()
    {
        if (MonoSingleton.isApplicationQuit)
            return;
        m_Listener = null;
        m_WaitLoadList.Clear();
        // A listener that is dropped must not hear of the release itself.
        foreach (var (res, listener) in m_CallbackRecardList)
            res.UnRegisteResListener(listener);
        m_CallbackRecardList.Clear();
        if (m_ResArray.Count == 0)
            return;
        var held = m_ResArray.ToArray();
        m_ResArray.Clear();
        foreach (var res in held)
            LetGo(res);
        ResMgr.S.SetResMapDirty();
    }

    /// <summary>Lets go of the bundles, which nothing more will be read from. What was read from them stays, unless all is to go.</summary>
    public void UnloadImage(bool unloadAll)
    {
        if (m_ResArray.Count == 0)
            return;
        foreach (var res in m_ResArray.ToArray())
        {
            if (!res.UnloadImage(unloadAll))
                continue;
            m_WaitLoadList.Remove(res);
            m_CallbackRecardList.RemoveAll(record =>
            {
                if (record.Res == res)
                    res.UnRegisteResListener(record.Listener);
                return record.Res == res;
            });
            LetGo(res);
            m_ResArray.Remove(res);
        }
        ResMgr.S.SetResMapDirty();
    }

    public void Dump()
    {
        foreach (var res in m_ResArray)
            Log.i(res.name);
    }

    public static void DumpAllResLoaderState()
    {
        Log.i($"## BEGIN DUMP ALL ResLoader State# ActiveCount:{activeResLoaderCount}");
        foreach (var loader in s_ActiveLoaderList)
            Log.i("    #LoaderName:" + loader.loaderName);
        Log.i("## END DUMP ALL ResLoader State");
    }

    protected override void DisposeGC() => ReleaseAllRes();

    public void Recycle2Cache() => ObjectPool<ResLoader>.S.Recycle(this);

    public void OnCacheReset()
    {
        s_ActiveLoaderList.Remove(this);
        ReleaseAllRes();
    }
}
