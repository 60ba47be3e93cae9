using System;
using System.Collections;

namespace Quillmar.Engine;

/// <summary>
/// A piece of behaviour or data on a scene object. Each hook is called only if the class overrides it, and inside a
/// guard: what it throws is logged, and the frame goes on.
/// </summary>
public abstract class SceneComponent
{
    internal readonly Hooks hooks;
    internal readonly int[] places = [-1, -1, -1];
    bool isEnabled = true, isCreated, isLive;
    internal bool isStarted;

    protected SceneComponent() => hooks = HookLists.Of(GetType());

    /// <summary>The class overrides it.</summary>
    internal bool Has(Hooks hook) => (hooks & hook) != 0;

    public SceneObject Object { get; internal set; } = null!;
    public Transform Transform => Object.Transform;

    public bool IsDestroyed { get; private set; }
    internal bool IsDoomed { get; private set; }

    /// <summary>The component's own switch; it is copied into clones.</summary>
    public bool IsEnabled
    {
        get => isEnabled;
        set
        {
            if (isEnabled == value)
                return;
            isEnabled = value;
            Refresh();
        }
    }

    internal bool IsEnabledBeforeUse { set => isEnabled = value; }

    /// <summary>Switched on, on an active object.</summary>
    public bool IsActiveAndEnabled => isLive;

    /// <summary>Once, when its object is active for the first time; also while the component itself is switched off.</summary>
    protected internal virtual void OnCreated() { }
    protected internal virtual void OnEnabled() { }
    /// <summary>Once, before its first fixed step or frame.</summary>
    protected internal virtual void OnStarted() { }
    protected internal virtual void OnFixedStep() { }
    protected internal virtual void OnFrame() { }
    /// <summary>After all frames' updates, routines, tweens and animations.</summary>
    protected internal virtual void OnLateFrame() { }
    protected internal virtual void OnDisabled() { }
    /// <summary>Only if the component had been created.</summary>
    protected internal virtual void OnDestroyed() { }
    protected internal virtual void OnTriggerEntered(Collider other) { }
    /// <summary>Once a fixed step for each collider inside.</summary>
    protected internal virtual void OnTriggerStayed(Collider other) { }
    protected internal virtual void OnTriggerLeft(Collider other) { }

    /// <summary>On the clone of a template, when all authored fields are set, before any other hook.</summary>
    protected internal virtual void OnCloned() { }

    /// <summary>The object's layer changed.</summary>
    protected internal virtual void LayerChanged() { }

    internal void Refresh()
    {
        if (Object.IsActive && !isCreated && !IsDestroyed)
        {
            isCreated = true;
            if (Has(Hooks.Created))
                Guard.Run(this, static component => component.OnCreated());
        }
        var live = isEnabled && Object.IsActive && !IsDestroyed;
        if (live == isLive)
            return;
        isLive = live;
        if (live)
        {
            HookLists.Add(this);
            if (Has(Hooks.Enabled))
                Guard.Run(this, static component => component.OnEnabled());
        }
        else
        {
            HookLists.Remove(this);
            if (Has(Hooks.Disabled))
                Guard.Run(this, static component => component.OnDisabled());
        }
    }

    /// <summary>Takes effect at the end of the frame.</summary>
    public void Destroy()
    {
        if (IsDoomed)
            return;
        IsDoomed = true;
        Scenes.DoomedComponents.Add(this);
    }

    internal void DestroyNow()
    {
        if (IsDestroyed)
            return;
        IsDoomed = IsDestroyed = true;
        Refresh();
        Object.components.Remove(this);
        Routines.StopAll(this);
        if (isCreated && Has(Hooks.Destroyed))
            Guard.Run(this, static component => component.OnDestroyed());
    }

    /// <summary>Its first step runs at once. It dies with its component, or when the object is switched off.</summary>
    public Routine StartRoutine(IEnumerator steps) => Routines.Start(this, steps);

    public void StopRoutines() => Routines.StopAll(this);

    public override string ToString() => $"{GetType().Name} on {Object?.Name}";
}

/// <summary>References that outlive what they point at.</summary>
public static class Existence
{
    public static bool Exists([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] this SceneObject? thing) =>
        thing is { IsDestroyed: false };
    public static bool Exists([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] this SceneComponent? component) =>
        component is { IsDestroyed: false };
    public static bool Exists([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] this Transform? transform) =>
        transform is { Object.IsDestroyed: false };
}
