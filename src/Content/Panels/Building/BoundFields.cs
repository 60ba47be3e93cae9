using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using System.Reflection;
using Quillmar.Engine;
using static Quillmar.Content.AuthoredFields;

namespace Quillmar.Content;

/// <summary>The authored fields of a component, and what the layout has for them.</summary>
sealed class BoundFields(SceneComponent component)
{
    static readonly NullabilityInfoContext nullability = new();

    readonly List<FieldInfo> fields = Of(component.GetType());
    readonly Dictionary<string, List<object>> named = [];
    readonly List<object> parts = [];
    readonly List<string> surplus = [];

    public SceneComponent Component => component;

    /// <summary>Else it finds what it needs by itself, or needs nothing.</summary>
    public bool WantsBoxes => fields.Exists(static one => KindOf(one) != null);

    /// <summary>What the field of that name takes: an object, a transform or a component.</summary>
    public Type? KindOf(string name) => fields.Find(field => field.Name == name) is { } field ? KindOf(field) : null;

    static Type? KindOf(FieldInfo field) =>
        (ItemOf(field.FieldType) ?? field.FieldType) is var type && (type == typeof(SceneObject)
            || type.IsAssignableTo(typeof(Transform)) || type.IsAssignableTo(typeof(SceneComponent))) ? type : null;

    public void Take(string name, object? part)
    {
        if (part == null)
            return;
        if (name == "")
            parts.Add(part);
        else if (named.TryGetValue(name, out var found))
            found.Add(part);
        else
            named.Add(name, [part]);
    }

    /// <summary>The words behind a class name are the first of its plain values: "1001 free".</summary>
    public void SetValues(ReadOnlySpan<string> values)
    {
        var plain = fields.Where(field => field.FieldType.IsPrimitive || field.FieldType.IsEnum || field.FieldType == typeof(string))
            .ToArray();
        for (var i = 0; i < values.Length; i++)
            if (i >= plain.Length)
                surplus.Add(values[i]);
            else
                plain[i].SetValue(component, plain[i].FieldType is var type && type == typeof(bool) ? true
                    : type.IsEnum ? Enum.Parse(type, values[i]) : Convert.ChangeType(values[i], type, CultureInfo.InvariantCulture));
    }

    /// <summary>Answers what is missing.</summary>
    public IEnumerable<string> Fill()
    {
        foreach (var value in surplus)
            yield return $"{component}: no field for the value {value}";
        foreach (var field in fields)
        {
            if (KindOf(field) is not { } kind)
                continue;
            // Without a box of its name, a field takes the parts of its class.
            var found = named.GetValueOrDefault(field.Name) ?? parts.FindAll(kind.IsInstanceOfType);
            if (ItemOf(field.FieldType) == null && named.ContainsKey(field.Name) && found.Count > 1)
                yield return $"{component}: {found.Count} boxes are called {field.Name}";
            if (found.Count > 0)
                field.SetValue(component, ItemOf(field.FieldType) == null ? found[0] : ListOf(field.FieldType, found));
            else if (field.GetValue(component) == null && !IsOptional(field))
                yield return $"{component}: {field.Name} has no box";
        }
    }

    static bool IsOptional(FieldInfo field)
    {
        lock (nullability)
            return nullability.Create(field).WriteState == NullabilityState.Nullable;
    }
}
