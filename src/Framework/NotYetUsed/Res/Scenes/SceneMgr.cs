/*
 * Opens scenes through AddressedAssets, either at once or in a routine that waits and then calls
 * back. A scene from a bundle first gets a loader from MakeLoader, which has to finish before the
 * scene can be opened; a built-in one goes straight to opening. Both kinds share m_CurrentLoader,
 * so starting one load lets go of the loader held for another.
 */
using System;
using System.Collections;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// Loads scenes by name: those built into the game, and those that need a bundle. The bundle, with all that it depends on,
/// is let go as soon as the scene is open.
/// </summary>
[TMonoSingleton("[Tools]/SceneMgr")]
public sealed class SceneMgr : TMonoSingleton<SceneMgr>
{
    ResLoader? m_CurrentLoader;

    void SetLoader(ResLoader? loader)
    {
        m_CurrentLoader?.Recycle2Cache();
        m_CurrentLoader = loader;
    }

    public bool LoadBuildInSceneSync(string sceneName, LoadMode mode = LoadMode.Single)
    {
        SetLoader(null);
        return Open(sceneName, mode, "SceneManager LoadBuildInSceneSysn Failed! SceneName:");
    }

    /// <summary>
    /// Success is a scene that is not null; the problem text is only the start of the log line.
    /// </summary>
    static bool Open(string sceneName, LoadMode mode, string problem)
    {
        if (AddressedAssets.OpenScene(sceneName, mode) != null)
            return true;
        Log.e(problem + sceneName);
        return false;
    }

    public void LoadBuildInSceneAsync(string sceneName, Action<string, bool>? callback = null, LoadMode mode = LoadMode.Single)
    {
        SetLoader(null);
        StartRoutine(Load(sceneName, callback, mode, null, "SceneManager LoadBuindInSceneAsync Not Done! SceneName:"));
    }

    /// <summary>
    /// For a built-in scene the loader is null, so the check at the end then passes only if nothing
    /// is held.
    /// </summary>
    IEnumerator Load(string sceneName, Action<string, bool>? callback, LoadMode mode, ResLoader? loader, string problem)
    {
        var operation = AddressedAssets.LoadScene(sceneName, mode, true);
        yield return Wait.For(() => operation.IsDone);
        if (!operation.IsSuccess)
            Log.e(problem + sceneName);
        // The next scene may be loading with its own by now.
        if (m_CurrentLoader == loader)
            SetLoader(null);
        // Called on failure too, with false.
        callback?.Invoke(sceneName, operation.IsSuccess);
    }

    public bool LoadABSceneFromSync(string sceneName, LoadMode mode = LoadMode.Single)
    {
        // Without a bundle, the loader now in use is left alone.
        if (MakeLoader(sceneName) is not { } loader)
            return false;
        SetLoader(loader);
        loader.LoadSync();
        var isOpen = Open(sceneName, mode, "SceneManager LoadABSceneFromSync Failed! SceneName:");
        // Let go whether or not the scene opened.
        SetLoader(null);
        return isOpen;
    }

    public void LoadABSceneAsync(string sceneName, Action<string, bool>? callback = null, LoadMode mode = LoadMode.Single)
    {
        if (MakeLoader(sceneName) is not { } loader)
        {
            // Answers before this method returns, not a frame later.
            callback?.Invoke(sceneName, false);
            return;
        }
        SetLoader(loader);
        // The routine starts only once the bundle is loaded, and takes the loader along to know
        // later whether it is still the current one.
        loader.LoadAsync(() => StartRoutine(Load(sceneName, callback, mode, loader, "SceneManager LoadABSceneAsync Not Done! SceneName:")));
    }

    /// <summary>
    /// The caller owns what it gets. On null the loader has already been recycled here.
    /// </summary>
    ResLoader? MakeLoader(string sceneName)
    {
        var loader = ResLoader.Allocate("SceneMgr");
        if (AddSceneAB2Loader(sceneName, loader))
            return loader;
        loader.Recycle2Cache();
        return null;
    }

    /// <summary>Empty if it has none.</summary>
    public string GetSceneAssetBundleName(string sceneName)
    {
        // Two steps: the scene's name gives its asset data, whose index gives the bundle's name. A
        // miss in either is logged and gives "".
        if (AssetDataTable.S.GetAssetData(sceneName) is not { } data)
        {
            Log.e("Not Find AssetData For Asset:" + sceneName);
            return "";
        }
        if (AssetDataTable.S.GetAssetBundleName(data.assetName, data.assetBundleIndex) is { } name)
            return name;
        Log.e("Not Find AssetBundle In Config:" + data.assetBundleIndex);
        return "";
    }

    /// <summary>
    /// An empty name stops before Add2Load; otherwise its answer is the result.
    /// </summary>
    public bool AddSceneAB2Loader(string sceneName, ResLoader loader) =>
        GetSceneAssetBundleName(sceneName) is { Length: > 0 } bundle && loader.Add2Load(bundle);

    public void UnloadSceneAssetBundle(string sceneName)
    {
        // With no loader held, the name is not even looked up, so no error is logged.
        if (m_CurrentLoader != null && GetSceneAssetBundleName(sceneName) is { Length: > 0 } bundle)
            m_CurrentLoader.ReleaseRes(bundle);
    }
}
