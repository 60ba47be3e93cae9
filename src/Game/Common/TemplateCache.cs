using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Templates by name. Each is loaded once; from then on the answer comes at once.</summary>
/// <param name="failure">Begins the error that is logged for one that cannot be loaded.</param>
sealed class TemplateCache(string? failure = null)
{
    readonly Dictionary<string, SceneObject> known = [];

    /// <param name="use">Never called if there is no such template.</param>
    public void Get(string name, Action<SceneObject> use)
    {
        if (known.TryGetValue(name, out var template))
            use(template);
        else
            AddressableResMgr.S.LoadAssetAsyncByName<SceneObject>(name, (loaded, _) => Arrive(name, loaded, use));
    }

    void Arrive(string name, SceneObject? loaded, Action<SceneObject> use)
    {
        if (loaded != null)
        {
            known.TryAdd(name, loaded);
            use(known[name]);
        }
        else if (failure != null)
            Log.e(failure + name);
    }

    public void Clear() => known.Clear();
}
