/*
 * Clones trees of scene objects, together with the marked field values of their components. While
 * Build runs, a per-thread counter keeps new objects out of the active scene, so they stay
 * inactive. Instantiate first copies the tree and maps each template part to its copy, then
 * carries field values over through that map, then calls OnCloned, and last hangs the clone into
 * the world, where its other hooks can start. The map must hold the whole tree before the first
 * field is copied, or a reference to a later part would still lead to the template.
 */
using System;
using System.Collections;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.Linq;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Quillmar.Engine;

/// <summary>Scene objects outside any scene, built once and cloned into the world.</summary>
public static class Templates
{
    /// <summary>
    /// A depth, not a flag: a Build inside another goes 1, 2, 1, so the outer one is still building
    /// when the inner one ends.
    /// </summary>
    [ThreadStatic] static int building;

    /// <summary>
    /// Both are keyed by runtime type: the first holds only marked fields, for components, the
    /// second all instance fields, for plain objects and structs.
    /// </summary>
    static readonly ConcurrentDictionary<Type, FieldInfo[]> authored = [], fields = [];

    /// <summary>On this thread.</summary>
    internal static bool IsBuilding => building > 0;

    /// <summary>What the function makes belongs to no scene and runs no hook.</summary>
    public static T Build<T>(Func<T> make)
    {
        building++;
        try
        {
            return make();
        }
        finally
        {
            // Also runs when the function throws; otherwise later objects on this thread would
            // join no scene.
            building--;
        }
    }

    /// <summary>
    /// A clone named "Name(Clone)" that has taken over all authored fields. References to parts of the template lead to
    /// the clone's own parts. Below an inactive parent it runs no hook until it becomes active.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)] // Or it is compiled anew in the middle of the first large panel.
    public static SceneObject Instantiate(SceneObject template, Transform? parent = null)
    {
        // Compares by identity, so two equal but separate objects keep separate copies.
        var parts = new Dictionary<object, object>(ReferenceEqualityComparer.Instance);
        var clone = Build(() => Copy(template, parts));
        clone.Name = template.Name + "(Clone)";
        // Loops over a snapshot, because CopyValue adds the lists and records it copies to the
        // same map.
        foreach (var (from, to) in parts.ToArray())
            if (from is SceneComponent component)
                foreach (var field in authored.GetOrAdd(component.GetType(), AuthoredFields))
                    field.SetValue(to, CopyValue(field.GetValue(component), parts));
        foreach (var part in parts.Values)
            if (part is SceneComponent component)
                component.OnCloned();
        // Both ways end in a Refresh, which wakes the clone if its new surroundings are active.
        if (parent != null)
            clone.Transform.SetParent(parent, keepPlace: false);
        else
            Scenes.Active.Adopt(clone);
        return clone;
    }

    /// <summary>
    /// Position and rotation are meant in the world, even with a parent. Under an unturned,
    /// unscaled parent at (10, 0, 0), position (12, 0, 0) becomes local (2, 0, 0).
    /// </summary>
    public static SceneObject Instantiate(SceneObject template, Vector3 position, Quaternion rotation, Transform? parent = null)
    {
        // Placed before it comes to life, so that its hooks find it where it belongs.
        var clone = Build(() => new SceneObject("Place"));
        // The holder has no scene, so the copy below it stays inactive while it is placed.
        // OnCloned has already run by then and does not see the new place.
        var copy = Instantiate(template, clone.Transform);
        (copy.Transform.LocalPosition, copy.Transform.LocalRotation) = parent == null ? (position, rotation)
            : (parent.ToLocal(position), Quaternion.Inverse(parent.Rotation) * rotation);
        if (parent != null)
            copy.Transform.SetParent(parent, keepPlace: false);
        else
        {
            // Adopt leaves the parent as it is, and below the inactive holder the copy could not
            // become active.
            copy.Transform.SetParent(null, keepPlace: false);
            Scenes.Active.Adopt(copy);
        }
        return copy;
    }

    public static T Instantiate<T>(T template, Transform? parent = null) where T : SceneComponent
    {
        var place = template.Object.components.IndexOf(template);
        return (T)Instantiate(template.Object, parent).components[place];
    }

    static SceneObject Copy(SceneObject from, Dictionary<object, object> parts)
    {
        var to = new SceneObject(from.Name, from.Transform.Copy()) { Tag = from.Tag, Layer = from.Layer };
        parts[from] = to;
        parts[from.Transform] = to.Transform;
        to.SetActive(from.IsSelfActive);
        foreach (var component in from.components)
        {
            if (component.IsDoomed)
                continue;
            // Needs a constructor without parameters, which may be private. Fields that are not
            // marked keep what it gives them.
            var copy = (SceneComponent)Activator.CreateInstance(component.GetType(), nonPublic: true)!;
            // Goes round the IsEnabled setter, whose Refresh needs the Object that is only set by
            // Add.
            copy.IsEnabledBeforeUse = component.IsEnabled;
            to.Add(copy);
            parts[component] = copy;
        }
        for (var i = 0; i < from.Transform.ChildCount; i++)
            Copy(from.Transform.GetChild(i).Object, parts).Transform.SetParent(to.Transform, keepPlace: false);
        return to;
    }

    static FieldInfo[] AuthoredFields(Type type) =>
        [.. AllFields(type).Where(field => field.IsDefined(typeof(AuthoredAttribute), inherit: false))];

    static FieldInfo[] AllFields(Type type)
    {
        var all = new List<FieldInfo>();
        for (var at = type; at != null && at != typeof(object); at = at.BaseType)
            all.AddRange(at.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly));
        return [.. all];
    }

    static object? CopyValue(object? value, Dictionary<object, object> parts)
    {
        if (value == null)
            return null;
        // Comes before the type tests, so parts of the template turn into the clone's parts, while
        // objects outside it fall through and stay shared. It also keeps two references to one
        // list leading to one copy.
        if (parts.TryGetValue(value, out var known))
            return known;
        var type = value.GetType();
        if (value is string or IShared or SceneObject or SceneComponent or Transform or Type || type.IsPrimitive || type.IsEnum)
            return value;
        if (value is Delegate call)
            return CopyCalls(call, parts);
        if (value is Array array)
        {
            var copy = Array.CreateInstance(type.GetElementType()!, array.Length);
            // Entered before it is filled, so that contents leading back to the array find the
            // copy instead of recursing without end.
            parts[value] = copy;
            for (var i = 0; i < array.Length; i++)
                copy.SetValue(CopyValue(array.GetValue(i), parts), i);
            return copy;
        }
        if (value is IList list && type.IsGenericType)
        {
            var copy = (IList)Activator.CreateInstance(type)!;
            parts[value] = copy;
            foreach (var item in list)
                copy.Add(CopyValue(item, parts));
            return copy;
        }
        if (value is IDictionary dictionary && type.IsGenericType)
        {
            var copy = (IDictionary)Activator.CreateInstance(type)!;
            parts[value] = copy;
            foreach (DictionaryEntry entry in dictionary)
                copy.Add(CopyValue(entry.Key, parts)!, CopyValue(entry.Value, parts));
            return copy;
        }
        // A struct of plain numbers, such as three floats, holds nothing to redirect and can be
        // taken whole.
        if (type.IsValueType && !RuntimeReferences.In(type))
            return value;
        // No constructor runs, so every field, private and inherited ones included, must be filled
        // below.
        var record = RuntimeHelpers.GetUninitializedObject(type);
        // A struct is boxed anew at each read, so its identity would never be met again.
        if (!type.IsValueType)
            parts[value] = record;
        foreach (var field in fields.GetOrAdd(type, AllFields))
            field.SetValue(record, CopyValue(field.GetValue(value), parts));
        return record;
    }

    /// <summary>Calls that a layout bound to a part of the template are bound to that part of the clone.</summary>
    static Delegate CopyCalls(Delegate call, Dictionary<object, object> parts)
    {
        // A combined delegate is taken apart, since each call in it can have its own target.
        // Static calls without a target stay as they are.
        var copies = call.GetInvocationList().Select(single =>
            single.Target == null ? single : Delegate.CreateDelegate(single.GetType(), Target(single.Target), single.Method)).ToArray();
        return Delegate.Combine(copies)!;

        // Closures are copied so that what they captured is redirected: a lambda that holds the
        // template's label gets the clone's label. Other targets are shared.
        object Target(object target) => target is SceneObject or SceneComponent or Transform
            || target.GetType().IsDefined(typeof(CompilerGeneratedAttribute), inherit: false)
            ? CopyValue(target, parts)! : target;
    }

    static class RuntimeReferences
    {
        static readonly ConcurrentDictionary<Type, bool> known = [];

        /// <summary>
        /// True once a field, at any depth of nested structs, is a reference; a string counts too.
        /// A field of the declaring type itself is not followed, which would never end.
        /// </summary>
        public static bool In(Type type) =>
            known.GetOrAdd(type, static type => AllFields(type).Any(field => !field.FieldType.IsPrimitive && !field.FieldType.IsEnum
            && (!field.FieldType.IsValueType || field.FieldType != field.DeclaringType && In(field.FieldType))));
    }
}

/// <summary>An asset that clones share instead of copying: a mesh, a material, a picture, a clip.</summary>
public interface IShared;
