using System;
using System.Collections.Generic;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// Assets by address, loaded once and shared. Whoever asks for one that is there is answered inside the call, all others in a
/// later frame. Success alone does not say that there is an asset: one of another kind than the wanted arrives as none.
/// </summary>
[TMonoSingleton("[Tools]/AddressableResMgr")]
public sealed partial class AddressableResMgr : TMonoSingleton<AddressableResMgr>
{
    readonly Dictionary<string, AddressableLabelLoader> m_DictLabelLoader = [];
    /// <summary>An address can belong to a picture and a template at the same time.</summary>
    readonly Dictionary<(string Name, Type? Kind), AddressableAssetLoader> m_DictResLoader = [];

    /// <summary>An address that failed stays failed until it is released, or asked for with another try.</summary>
    public void LoadAssetAsyncByName<T>(string assetName, Action<T?, bool>? callback, bool retry = false) where T : class
    {
        var key = (assetName, Assets.KindOf(assetName, typeof(T)));
        if (!m_DictResLoader.TryGetValue(key, out var loader))
            m_DictResLoader.Add(key, loader = new(assetName));
        loader.LoadAssetAsync<T>(operation => callback?.Invoke(operation.Result as T, operation.IsSuccess), retry);
    }

    public void LoadAssetAsyncByLabel<T>(string labelName, Action<List<T>?, bool>? callback, Action<T>? eachLoadCallback = null)
        where T : class
    {
        if (!m_DictLabelLoader.TryGetValue(labelName, out var loader))
            m_DictLabelLoader.Add(labelName, loader = new(labelName));
        loader.LoadAssetsAsync(operation => callback?.Invoke(operation.Result as List<T>, operation.IsSuccess), eachLoadCallback);
    }

    /// <summary>Forgets it; whoever uses it keeps it, and whoever waits for it gets it.</summary>
    public void ReleaseCachedAssetByName(string assetName)
    {
        foreach (var key in m_DictResLoader.Keys)
            if (key.Name == assetName)
                m_DictResLoader.Remove(key);
    }

    public void ReleaseCachedAssetByLabel(string labelName) => m_DictLabelLoader.Remove(labelName);

    public void ReleaseAllCachedAssets()
    {
        m_DictResLoader.Clear();
        m_DictLabelLoader.Clear();
    }

    /// <summary>Clones the template into the active scene, or below a parent.</summary>
    public AssetOperation InstantiateAsync(string assetName, Action<SceneObject?, bool> callback, Transform? parent = null) =>
        AddressedAssets.Instantiate(assetName, parent).AddCompleteCallback(done => callback(done.Result as SceneObject, done.IsSuccess));

    public AssetOperation InstantiateAsync(AssetReference reference, Action<SceneObject?, bool> callback, Transform? parent = null) =>
        InstantiateAsync(reference.Address, callback, parent);

    public void ReleaseInstanceByGameObject(SceneObject? instance) => instance?.Destroy();

    /// <summary>Whether anything has this address.</summary>
    public void CheckResAvailable(string assetName, Action<bool> callback) => MainThread.Post(() => callback(Assets.Has(assetName)));
}
