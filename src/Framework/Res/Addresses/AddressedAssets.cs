using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// What the game is made of, by address. An address is the name under which the asset is registered. Every answer comes in
/// a later frame. What is loaded stays valid as long as somebody uses it, so nothing has to be given back.
/// </summary>
static class AddressedAssets
{
    /// <summary>The result may be of another kind than the wanted one, if the address has no such asset.</summary>
    public static AssetOperation Load(string address, Type? wanted = null)
    {
        var operation = new AssetOperation(address);
        Assets.Load(address, wanted, asset => End(operation, asset));
        return operation;
    }

    /// <summary>Fails if the parent is gone by then.</summary>
    public static AssetOperation Instantiate(string address, Transform? parent = null)
    {
        var operation = new AssetOperation(address);
        Assets.Load(address, typeof(SceneObject), asset => End(operation,
            asset is SceneObject template && (parent == null || parent.Exists()) ? Templates.Instantiate(template, parent) : null));
        return operation;
    }

    static void End(AssetOperation operation, object? asset)
    {
        if (asset != null)
            operation.Succeed(asset);
        else
            operation.Fail(Assets.Has(operation.Address) ? "It could not be made." : "Nothing has this address.");
    }

    /// <summary>All of that kind under some labels, each told to the listener as soon as it is there.</summary>
    public static AssetOperation LoadLabelled<T>(IEnumerable<string> labels, Action<T>? each = null) where T : class
    {
        var operation = new AssetOperation(string.Join(", ", labels));
        var names = labels.SelectMany(Assets.NamesLabelled).Distinct().ToArray();
        var found = new T?[names.Length];
        var left = names.Length;
        if (left == 0)
            MainThread.Post(() => operation.Fail("Nothing has this label."));
        for (var i = 0; i < names.Length; i++)
        {
            var place = i;
            Assets.Load(names[i], typeof(T), asset => Take(place, asset as T));
        }
        return operation;

        void Take(int place, T? asset)
        {
            found[place] = asset;
            left--;
            operation.Progress = 1 - (float)left / names.Length;
            if (asset != null && each != null)
                Guard.Run(() => each(asset));
            if (left == 0)
                operation.Succeed(found.OfType<T>().ToList());
        }
    }

    public static AssetOperation LoadScene(string address, LoadMode mode, bool isActive)
    {
        var operation = new AssetOperation(address);
        Assets.Load(address, typeof(SceneObject), asset =>
            End(operation, asset is SceneObject template ? Open(template, address, mode, isActive) : null));
        return operation;
    }

    /// <summary>None if nothing has this address.</summary>
    public static Scene? OpenScene(string address, LoadMode mode) =>
        Assets.Get<SceneObject>(address) is { } template ? Open(template, address, mode, true) : null;

    static Scene Open(SceneObject template, string name, LoadMode mode, bool isActive)
    {
        var others = mode == LoadMode.Single ? Scenes.Loaded.ToArray() : [];
        var (scene, active) = (Scenes.Open(name), Scenes.Active);
        Scenes.SetActive(scene);
        // Below a parent that is switched off, nothing comes to life before its time.
        var waiting = isActive ? null : new SceneObject(name);
        waiting?.SetActive(false);
        Templates.Instantiate(template, waiting?.Transform);
        if (mode == LoadMode.Additive)
            Scenes.SetActive(active);
        foreach (var other in others)
            Scenes.Close(other);
        return scene;
    }

    public static AssetOperation UnloadScene(Scene? scene)
    {
        var operation = new AssetOperation(scene?.Name ?? "");
        MainThread.Post(() =>
        {
            if (scene is not { IsLoaded: true })
            {
                operation.Fail("It is not loaded.");
                return;
            }
            Scenes.Close(scene);
            operation.Succeed(null);
        });
        return operation;
    }
}
