using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using System.Reflection;
using Quillmar.Engine;

namespace Quillmar.Content;

/// <summary>What a layout, a model or a world file sets on the game's own classes.</summary>
static class AuthoredFields
{
    /// <summary>Fields that bear the name of a part take that part, so everything below has to stand already.</summary>
    public static T AddBound<T>(this SceneObject thing, T component) where T : SceneComponent
    {
        thing.Add(component);
        foreach (var field in Of(component.GetType()))
            TakeParts(component, field);
        return component;
    }

    /// <summary>Those below that bear the field's name, if there are any.</summary>
    public static void TakeParts(SceneComponent component, FieldInfo field)
    {
        if (Below(component.Object).Where(part => part.Name == field.Name).ToArray() is { Length: > 0 } parts)
            field.SetValue(component, ItemOf(field.FieldType) is { } item
                ? ListOf(field.FieldType, parts.Select(part => As(part, item))) : As(parts[0], field.FieldType));
    }

    public static object? As(SceneObject part, Type type) => type == typeof(SceneObject) ? part
        : type == typeof(Transform) ? part.Transform : part.Components.FirstOrDefault(type.IsInstanceOfType);

    public static IEnumerable<SceneObject> Below(SceneObject root)
    {
        yield return root;
        for (var i = 0; i < root.Transform.ChildCount; i++)
            foreach (var thing in Below(root.Transform.GetChild(i).Object))
                yield return thing;
    }

    /// <summary>Those of the base class come first.</summary>
    public static List<FieldInfo> Of(Type type)
    {
        var fields = type.BaseType == null ? [] : Of(type.BaseType);
        fields.AddRange(type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
            .Where(field => field.IsDefined(typeof(AuthoredAttribute))));
        return fields;
    }

    /// <summary>What an array or a list holds; none for all other types.</summary>
    public static Type? ItemOf(Type type) => type.IsArray ? type.GetElementType()
        : type.IsGenericType && type.IsAssignableTo(typeof(IList)) ? type.GenericTypeArguments[0] : null;

    public static IList ListOf(Type type, IEnumerable<object?> items)
    {
        var list = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(ItemOf(type)!))!;
        foreach (var item in items)
            list.Add(item);
        if (!type.IsArray)
            return list;
        var array = Array.CreateInstance(ItemOf(type)!, list.Count);
        list.CopyTo(array, 0);
        return array;
    }
}
