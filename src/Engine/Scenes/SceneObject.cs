using System;
using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>
/// A thing in a scene: a name, a place and components. One that is made while a template is being built belongs to
/// no scene and runs no hook; all others join the active scene, or that of the parent they are given.
/// </summary>
public sealed class SceneObject
{
    static int lastId;

    internal readonly List<SceneComponent> components = [];
    bool isSelfActive = true;
    int layer;

    public SceneObject(string name, Transform? transform = null)
    {
        Name = name;
        Id = System.Threading.Interlocked.Increment(ref lastId);
        Transform = transform ?? new Transform();
        Transform.Object = this;
        if (!Templates.IsBuilding)
            Scenes.Active.Join(this);
    }

    public SceneObject(string name, Transform? transform, SceneObject parent) : this(name, transform) =>
        Transform.SetParent(parent.Transform, keepPlace: false);

    /// <summary>Unique among all objects of this run.</summary>
    public int Id { get; }

    public string Name { get; set; }
    public string Tag { get; set; } = "";
    public Transform Transform { get; }

    /// <summary>None for a template.</summary>
    public Scene? Scene { get; internal set; }

    public bool IsDestroyed { get; private set; }
    /// <summary>Destroyed, or to be destroyed at the end of this frame.</summary>
    public bool IsDoomed { get; private set; }

    public IReadOnlyList<SceneComponent> Components => components;

    public int Layer
    {
        get => layer;
        set
        {
            if (layer == value)
                return;
            layer = value;
            foreach (var component in components)
                component.LayerChanged();
        }
    }

    /// <summary>The object's own switch. It is shown when all above it are switched on too.</summary>
    public bool IsSelfActive => isSelfActive;

    /// <summary>Stands in a scene and nothing above it is switched off.</summary>
    public bool IsActive { get; private set; }

    public void SetActive(bool active)
    {
        if (isSelfActive == active || IsDestroyed)
            return;
        isSelfActive = active;
        Refresh();
    }

    /// <summary>Brings the object and all below it in line with the switches and the scene.</summary>
    internal void Refresh()
    {
        if (MarkActive())
            RefreshComponents(IsActive);
    }

    /// <summary>All below know before the first hook runs, so that a hook finds what lies below its object.</summary>
    bool MarkActive()
    {
        var active = isSelfActive && Scene != null && !IsDestroyed && (Transform.Parent?.Object.IsActive ?? true);
        if (active == IsActive)
            return false;
        IsActive = active;
        Transform.OnActiveChanged();
        for (var i = 0; i < Transform.ChildCount; i++)
            Transform.GetChild(i).Object.MarkActive();
        return true;
    }

    /// <summary>Hooks may add components and children, or switch the object back again.</summary>
    void RefreshComponents(bool active)
    {
        for (var i = 0; i < components.Count && IsActive == active; i++)
            components[i].Refresh();
        for (var i = 0; i < Transform.ChildCount && IsActive == active; i++)
            if (Transform.GetChild(i).Object is var child && child.IsActive == active)
                child.RefreshComponents(active);
    }

    public T Add<T>() where T : SceneComponent, new() => (T)Add(new T());

    /// <summary>Its creation hook runs inside this call if the object is active.</summary>
    public SceneComponent Add(SceneComponent component)
    {
        component.Object = this;
        components.Add(component);
        component.Refresh();
        return component;
    }

    public T? Get<T>() where T : class
    {
        foreach (var component in components)
            if (component is T wanted && !component.IsDoomed)
                return wanted;
        return null;
    }

    public T GetOrAdd<T>() where T : SceneComponent, new() => Get<T>() ?? Add<T>();

    public List<T> GetAll<T>() where T : class
    {
        var found = new List<T>();
        Collect(found);
        return found;
    }

    void Collect<T>(List<T> found) where T : class
    {
        foreach (var component in components)
            if (component is T wanted && !component.IsDoomed)
                found.Add(wanted);
    }

    /// <summary>The first on this object or below it, in hierarchy order.</summary>
    public T? GetBelow<T>(bool includeInactive = false) where T : class
    {
        if (!includeInactive && !IsActive)
            return null;
        if (Get<T>() is { } own)
            return own;
        for (var i = 0; i < Transform.ChildCount; i++)
            if (Transform.GetChild(i).Object.GetBelow<T>(includeInactive) is { } found)
                return found;
        return null;
    }

    /// <summary>All on this object and below it, in hierarchy order, root first.</summary>
    public List<T> GetAllBelow<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        CollectBelow(found, includeInactive);
        return found;
    }

    internal void CollectBelow<T>(List<T> found, bool includeInactive) where T : class
    {
        if (!includeInactive && !IsActive)
            return;
        Collect(found);
        for (var i = 0; i < Transform.ChildCount; i++)
            Transform.GetChild(i).Object.CollectBelow(found, includeInactive);
    }

    /// <summary>The nearest on this object or above it.</summary>
    public T? GetAbove<T>() where T : class
    {
        for (var at = Transform; at != null; at = at.Parent)
            if (at.Object.Get<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>The object and all below it take the layer.</summary>
    public void SetLayerBelow(int newLayer)
    {
        Layer = newLayer;
        for (var i = 0; i < Transform.ChildCount; i++)
            Transform.GetChild(i).Object.SetLayerBelow(newLayer);
    }

    /// <summary>Takes effect at the end of the frame.</summary>
    public void Destroy()
    {
        if (IsDoomed)
            return;
        IsDoomed = true;
        if (Scene == null)
            DestroyNow();
        else
            Scenes.Doomed.Add(this);
    }

    public void DestroyNow()
    {
        if (IsDestroyed)
            return;
        IsDoomed = true;
        while (Transform.ChildCount > 0)
            Transform.GetChild(Transform.ChildCount - 1).Object.DestroyNow();
        IsDestroyed = true;
        Refresh();
        while (components.Count > 0)
            components[^1].DestroyNow();
        Transform.SetParent(null, keepPlace: false);
        Scene?.Leave(this);
        Scene = null;
    }

    public override string ToString() => Name;
}
