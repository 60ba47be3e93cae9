using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using System.Reflection;
using Quillmar.Engine;

namespace Quillmar.Content;

/// <summary>What a layout or a world file sets on the game's own classes.</summary>
static class AuthoredFields
{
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
