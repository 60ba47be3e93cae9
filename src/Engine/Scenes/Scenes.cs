using System;
using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>The loaded scenes and look-ups in them. One scene lives as long as the game: what must survive goes there.</summary>
public static class Scenes
{
    static readonly List<Scene> loaded = [];
    internal static readonly List<SceneObject> Doomed = [];
    internal static readonly List<SceneComponent> DoomedComponents = [];

    static Scenes()
    {
        Statics.OnReset(Reset);
        Reset();
    }

    public static Scene Lasting { get; private set; } = null!;

    /// <summary>Where new objects stand.</summary>
    public static Scene Active { get; private set; } = null!;

    public static IReadOnlyList<Scene> Loaded => loaded;

    /// <summary>Adds an empty scene beside the others. Filling it is the caller's work.</summary>
    public static Scene Open(string name)
    {
        var scene = new Scene(name) { IsLoaded = true };
        loaded.Add(scene);
        return scene;
    }

    /// <summary>Destroys all that stands in it, at once.</summary>
    public static void Close(Scene scene)
    {
        if (!scene.IsLoaded || scene == Lasting)
            return;
        scene.IsLoaded = false;
        while (scene.Roots.Count > 0)
            scene.Roots[^1].DestroyNow();
        loaded.Remove(scene);
        if (Active == scene)
            Active = Lasting;
    }

    public static void SetActive(Scene scene) => Active = scene;

    public static Scene? Find(string name) => loaded.Find(scene => scene.Name == name);

    /// <summary>The object, with all below it, survives the closing of its scene.</summary>
    public static void KeepForever(SceneObject thing) => Move(thing, Lasting);

    public static void Move(SceneObject root, Scene scene)
    {
        if (root.Transform.Parent != null)
            root.Transform.SetParent(null);
        if (root.Scene == scene)
            return;
        root.Scene?.Leave(root);
        root.Transform.SetScene(scene);
        scene.Roots.Add(root);
        root.Refresh();
    }

    /// <summary>The first active object of that name. A path such as "Tools/Timer" looks for its last part below the others.</summary>
    public static SceneObject? FindObject(string path)
    {
        var slash = path.IndexOf('/');
        var name = slash < 0 ? path : path[..slash];
        var found = First(thing => thing.Name == name);
        return found == null || slash < 0 ? found : found.Transform.Find(path[(slash + 1)..])?.Object;
    }

    public static SceneObject? FindTagged(string tag) => First(thing => thing.Tag == tag);

    public static List<SceneObject> FindAllTagged(string tag)
    {
        var found = new List<SceneObject>();
        Walk(thing =>
        {
            if (thing.Tag == tag)
                found.Add(thing);
            return false;
        });
        return found;
    }

    /// <summary>The first in all loaded scenes, in hierarchy order.</summary>
    public static T? FindComponent<T>(bool includeInactive = false) where T : class
    {
        foreach (var scene in loaded)
            for (var i = 0; i < scene.Roots.Count; i++)
                if (scene.Roots[i].GetBelow<T>(includeInactive) is { } found)
                    return found;
        return null;
    }

    public static List<T> FindComponents<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        foreach (var scene in loaded)
            for (var i = 0; i < scene.Roots.Count; i++)
                scene.Roots[i].CollectBelow(found, includeInactive);
        return found;
    }

    static SceneObject? First(Func<SceneObject, bool> wanted) => Walk(wanted);

    /// <summary>Visits the active objects until one is the right one.</summary>
    static SceneObject? Walk(Func<SceneObject, bool> visit)
    {
        foreach (var scene in loaded)
            for (var i = 0; i < scene.Roots.Count; i++)
                if (Below(scene.Roots[i]) is { } found)
                    return found;
        return null;

        SceneObject? Below(SceneObject thing)
        {
            if (!thing.IsActive)
                return null;
            if (visit(thing))
                return thing;
            for (var i = 0; i < thing.Transform.ChildCount; i++)
                if (Below(thing.Transform.GetChild(i).Object) is { } found)
                    return found;
            return null;
        }
    }

    internal static void DestroyDoomed()
    {
        // Destruction hooks may destroy more.
        for (var i = 0; i < DoomedComponents.Count; i++)
            DoomedComponents[i].DestroyNow();
        DoomedComponents.Clear();
        for (var i = 0; i < Doomed.Count; i++)
            Doomed[i].DestroyNow();
        Doomed.Clear();
    }

    static void Reset()
    {
        loaded.Clear();
        Doomed.Clear();
        DoomedComponents.Clear();
        HookLists.Reset();
        Lasting = Active = Open("Lasting");
    }
}
