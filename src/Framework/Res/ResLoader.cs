using System;
using System.Collections.Generic;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Loads assets for one user, who brings the loader back when he is done.</summary>
public class ResLoader : DisposableObject, ICacheAble, ICacheType
{
    readonly Queue<Action> waiting = [];

    public string loaderName { get; private set; } = "";
    public bool cacheFlag { get; set; }

    public static ResLoader Allocate(string loaderName)
    {
        var loader = ObjectPool<ResLoader>.S.Allocate();
        loader.loaderName = loaderName;
        return loader;
    }

    public T? LoadSync<T>(string name) where T : class => Assets.Get<T>(name);

    /// <summary>The listener gets none if there is no such asset.</summary>
    public void Add2Load<T>(string name, Action<T?> listener) where T : class => waiting.Enqueue(() => Assets.Load(name, listener));

    public void LoadAsync()
    {
        while (waiting.TryDequeue(out var load))
            load();
    }

    public void Recycle2Cache() => ObjectPool<ResLoader>.S.Recycle(this);

    public void OnCacheReset()
    {
        waiting.Clear();
        loaderName = "";
    }
}
