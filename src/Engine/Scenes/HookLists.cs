/*
 * Calls the start and step hooks of live components. Add queues a component for its start and
 * enters it in the list of each phase it overrides; Run starts those waiting, then walks the list
 * of its phase. Remove leaves a gap instead of shifting the rest, so a running pass keeps its
 * indexes, and Close packs the list afterwards.
 */
using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.Reflection;

namespace Quillmar.Engine;

[Flags]
enum Hooks
{
    None = 0,
    /// <summary>
    /// The names matter: Of looks for a method called "On" plus the name, so renaming one side
    /// alone loses the hook without an error.
    /// </summary>
    Created = 1, Enabled = 2, Started = 4, FixedStep = 8, Frame = 16, LateFrame = 32, Disabled = 64, Destroyed = 128,
    TriggerEntered = 256, TriggerStayed = 512, TriggerLeft = 1024,
    Triggers = TriggerEntered | TriggerStayed | TriggerLeft,
}

/// <summary>Who wants to be called when: live components in the order in which they came to life.</summary>
static class HookLists
{
    static readonly ConcurrentDictionary<Type, Hooks> known = [];
    static readonly (Hooks Hook, Action<SceneComponent> Call)[] phases =
    [
        (Hooks.FixedStep, component => component.OnFixedStep()),
        (Hooks.Frame, component => component.OnFrame()),
        (Hooks.LateFrame, component => component.OnLateFrame()),
    ];
    /// <summary>
    /// An index means the same phase here, in phases, in gaps, in a component's places and in the
    /// calls of Run.
    /// </summary>
    static readonly List<SceneComponent?>[] lists = [[], [], []];
    static readonly int[] gaps = new int[3];
    static readonly List<SceneComponent> waiting = [];

    /// <summary>The hooks that a class overrides.</summary>
    public static Hooks Of(Type type) => known.GetOrAdd(type, static type =>
    {
        var hooks = Hooks.None;
        foreach (var hook in Enum.GetValues<Hooks>())
        {
            var method = type.GetMethod("On" + hook, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic);
            // A hook that was not overridden is found too, but as declared by SceneComponent.
            if (method != null && method.DeclaringType != typeof(SceneComponent))
                hooks |= hook;
        }
        return hooks;
    });

    public static void Add(SceneComponent component)
    {
        // A component that is switched on again has started already and only rejoins the lists.
        if (!component.isStarted)
            waiting.Add(component);
        for (var i = 0; i < phases.Length; i++)
            if (component.Has(phases[i].Hook))
            {
                component.places[i] = lists[i].Count;
                lists[i].Add(component);
            }
    }

    public static void Remove(SceneComponent component)
    {
        for (var i = 0; i < phases.Length; i++)
        {
            var place = component.places[i];
            // A negative place means it is not in this list, so removing twice counts no second
            // gap.
            if (place < 0)
                continue;
            lists[i][place] = null;
            component.places[i] = -1;
            gaps[i]++;
        }
    }

    /// <summary>Calls the start hooks that are due. What comes to life meanwhile is started as well.</summary>
    public static void Start()
    {
        // Count is read each round, which takes in those added by a start hook. One switched off
        // by now is skipped and leaves the queue; it must be added again to start.
        for (var i = 0; i < waiting.Count; i++)
        {
            var component = waiting[i];
            if (component.isStarted || !component.IsActiveAndEnabled)
                continue;
            // Set before the call, so a hook that throws or leads back here is not run twice.
            component.isStarted = true;
            if (component.Has(Hooks.Started))
                Guard.Run(component, static component => component.OnStarted());
        }
        waiting.Clear();
    }

    public static void FixedStep() => Run(0);
    public static void Frame() => Run(1);
    public static void LateFrame() => Run(2);

    static void Run(int phase)
    {
        Start();
        var (list, call) = (lists[phase], phases[phase].Call);
        // What comes to life during the pass joins the next one, after its start hook.
        var count = list.Count;
        for (var i = 0; i < count; i++)
            if (list[i] is { isStarted: true } component)
                Guard.Run(component, call);
        // Packing waits for the end of the pass, as it shifts indexes. Of 10 entries, 6 gaps are
        // enough and 5 are not; beyond 64 gaps the length no longer matters.
        if (gaps[phase] > 64 || gaps[phase] > 0 && gaps[phase] * 2 > list.Count)
            Close(phase);
    }

    static void Close(int phase)
    {
        var (list, to) = (lists[phase], 0);
        for (var from = 0; from < list.Count; from++)
            if (list[from] is { } component)
            {
                // The target never runs ahead of the source, so nothing unread is overwritten and
                // the order stays. The place must follow, or Remove would clear another
                // component's entry.
                list[to] = component;
                component.places[phase] = to++;
            }
        list.RemoveRange(to, list.Count - to);
        gaps[phase] = 0;
    }

    public static void Reset()
    {
        waiting.Clear();
        for (var i = 0; i < phases.Length; i++)
        {
            lists[i].Clear();
            gaps[i] = 0;
        }
    }
}
