using System;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Whether a scene takes the place of the others or stands beside them.</summary>
public enum LoadMode { Single, Additive }

public sealed partial class AddressableResMgr
{
    /// <summary>
    /// A scene is a template that fills a scene of its own. Not activated, its objects are there but switched off.
    /// </summary>
    public AssetOperation LoadSceneAsync(string name, LoadMode loadMode = LoadMode.Single, bool activateOnLoad = true) =>
        AddressedAssets.LoadScene(name, loadMode, activateOnLoad);

    public AssetOperation LoadSceneAsync(string name, Action<Scene?, bool>? callback,
        LoadMode loadMode = LoadMode.Single, bool activateOnLoad = true) =>
        LoadSceneAsync(name, loadMode, activateOnLoad).AddCompleteCallback(done =>
        {
            if (!done.IsSuccess)
                Log.e($"Failed to load scene at address: {name}\n{done.Problem}");
            callback?.Invoke(done.Result as Scene, done.IsSuccess);
        });

    public AssetOperation UnloadSceneAsync(Scene? scene, Action<bool>? callback = null) =>
        AddressedAssets.UnloadScene(scene).AddCompleteCallback(done =>
        {
            if (!done.IsSuccess)
                Log.e($"Failed to unload scene at address: {done.Address}\n{done.Problem}");
            callback?.Invoke(done.IsSuccess);
        });

    /// <summary>Takes what <see cref="LoadSceneAsync(string, LoadMode, bool)"/> gave.</summary>
    public AssetOperation UnloadSceneAsync(AssetOperation loaded, Action<bool>? callback = null) =>
        UnloadSceneAsync(loaded.Result as Scene, callback);
}
