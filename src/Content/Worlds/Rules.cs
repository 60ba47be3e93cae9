using System;
using System.Collections.Generic;
using System.Linq;
using System.Reflection;
using System.Text.Json;
using Quillmar.Game;
using static Quillmar.Content.AuthoredFields;

namespace Quillmar.Content;

/// <summary>
/// Brings the rules of the game onto the things of a world. A component is found by its class name; its authored fields take
/// the values that the world file gives under their names, all others the parts that bear their names.
/// </summary>
sealed class Rules(Func<string, Type?> find)
{
    readonly List<(SceneComponent Component, Dictionary<string, JsonElement> Values)> added = [];

    public Rules() : this(name => Type.GetType($"Quillmar.Game.{name}, Quillmar.Game"))
    {
    }

    /// <summary>A template whose own class has the second name.</summary>
    public static SceneObject Template(string name, string type, Dictionary<string, JsonElement> values, Action<SceneObject, Rules> build)
    {
        var (root, rules) = (new SceneObject(name), new Rules());
        build(root, rules);
        rules.Add(root, type, values);
        rules.Bind();
        return root;
    }

    /// <summary>Nothing happens if no class has the name: the thing is only scenery then.</summary>
    public void Add(SceneObject thing, string name, Dictionary<string, JsonElement> values)
    {
        if (find(name) is { } type)
            added.Add((thing.Add((SceneComponent)Activator.CreateInstance(type, nonPublic: true)!), values));
    }

    /// <summary>Call when everything stands: fields refer to other things.</summary>
    public void Bind()
    {
        foreach (var (component, values) in added)
            foreach (var field in AuthoredFields.Of(component.GetType()))
                try
                {
                    Bind(component, field, values);
                }
                catch (Exception exception)
                {
                    EngineLog.Error($"{component.Object.Name}: {field.Name} cannot be read, {exception.Message}");
                }
        added.Clear();
    }

    static void Bind(SceneComponent component, FieldInfo field, Dictionary<string, JsonElement> values)
    {
        if (values.TryGetValue(field.Name, out var value))
            field.SetValue(component, Read(value, field.FieldType, component));
        else if (Below(component.Object).Where(part => part.Name == field.Name).ToArray() is { Length: > 0 } parts)
            field.SetValue(component, ItemOf(field.FieldType) is { } item
                ? ListOf(field.FieldType, parts.Select(part => As(part, item))) : As(parts[0], field.FieldType));
    }

    static object? Read(JsonElement value, Type type, SceneComponent asker)
    {
        if (ItemOf(type) is { } item)
            return ListOf(type, value.ValueKind == JsonValueKind.Array
                ? value.EnumerateArray().Select(one => Read(one, item, asker)) : [Read(value, item, asker)]);
        if (type == typeof(SceneObject) || type == typeof(Transform) || type.IsAssignableTo(typeof(SceneComponent)))
            return As(Find(value.ToString(), asker.Object), type);
        if (type == typeof(Picture))
            return Assets.Get<Picture>(value.ToString());
        if (type == typeof(RoleAnimSO))
            return Assets.Get<RoleAnimSO>(value.ToString());
        if (type == typeof(Material))
            return new Material(value.ToString());
        if (type.IsEnum)
            return Enum.Parse(type, value.ToString());
        if (type == typeof(Vector2))
            return WorldFile.Pair(value);
        if (type == typeof(Vector3))
            return new Vector3(value[0].GetSingle(), value[1].GetSingle(), value[2].GetSingle());
        if (value.ValueKind != JsonValueKind.Array)
            return value.Deserialize(type);
        // A record is written as a list of its values.
        var record = Activator.CreateInstance(type, nonPublic: true);
        foreach (var (field, part) in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            .Zip(value.EnumerateArray()))
            field.SetValue(record, Read(part, field.FieldType, asker));
        return record;
    }

    /// <summary>The nearest thing of that name; buildings answer to their numbers.</summary>
    static SceneObject Find(string name, SceneObject asker)
    {
        for (var root = asker.Transform; root != null; root = root.Parent)
            if (Below(root.Object).FirstOrDefault(thing => thing.Name == name || thing.Name.EndsWith(" " + name)) is { } found)
                return found;
        throw new ArgumentException($"{asker.Name} refers to {name}, which is not there");
    }

    static object? As(SceneObject part, Type type) => type == typeof(SceneObject) ? part
        : type == typeof(Transform) ? part.Transform : part.Components.FirstOrDefault(type.IsInstanceOfType);

    static IEnumerable<SceneObject> Below(SceneObject root)
    {
        yield return root;
        for (var i = 0; i < root.Transform.ChildCount; i++)
            foreach (var thing in Below(root.Transform.GetChild(i).Object))
                yield return thing;
    }
}
