using System;
using System.Collections.Generic;
using System.Linq;
using System.Reflection;
using System.Text.Json;
using Quillmar.Game;
using static Quillmar.Content.AuthoredFields;

namespace Quillmar.Content;

/// <summary>
/// Brings the classes that a world file names onto the things of the world. Their authored fields take the values that the file
/// gives under their names, all others the parts that bear their names.
/// </summary>
/// <param name="file">For the log.</param>
sealed class Rules(string file, Func<string, Type?> find)
{
    readonly List<(SceneComponent Component, IReadOnlyDictionary<string, JsonElement> Values)> added = [];

    public Rules(string file) : this(file, static name => Type.GetType($"Quillmar.Game.{name}, Quillmar.Game"))
    {
    }

    public SceneComponent Add(SceneObject thing, string name, IReadOnlyDictionary<string, JsonElement> values)
    {
        var type = find(name) ?? throw new ArgumentException($"{thing.Name} names the class {name}, which is not there");
        var component = thing.Add((SceneComponent)Activator.CreateInstance(type, nonPublic: true)!);
        added.Add((component, values));
        return component;
    }

    /// <summary>Call when everything stands: fields refer to other things.</summary>
    public void Bind()
    {
        foreach (var (component, values) in added)
        {
            var fields = AuthoredFields.Of(component.GetType());
            foreach (var name in values.Keys.Except(fields.Select(field => field.Name)))
                EngineLog.Error($"{file}: {component.Object.Name} has no field {name}");
            foreach (var field in fields)
                try
                {
                    if (values.TryGetValue(field.Name, out var value))
                        field.SetValue(component, Read(value, field.FieldType, component));
                    else
                        TakeParts(component, field);
                }
                catch (Exception exception)
                {
                    EngineLog.Error($"{file}: {field.Name} of {component.Object.Name} cannot be read, {exception.Message}");
                }
        }
        added.Clear();
    }

    static object? Read(JsonElement value, Type type, SceneComponent asker)
    {
        if (ItemOf(type) is { } item)
            return ListOf(type, value.ValueKind == JsonValueKind.Array
                ? value.EnumerateArray().Select(one => Read(one, item, asker)) : [Read(value, item, asker)]);
        if (type == typeof(SceneObject) || type == typeof(Transform) || type.IsAssignableTo(typeof(SceneComponent)))
            return As(Find(value.ToString(), asker.Object), type);
        if (type == typeof(RoleAnimSO))
            return Assets.Get<RoleAnimSO>(value.ToString());
        if (type.IsEnum)
            return Enum.Parse(type, value.ToString());
        if (type == typeof(Vector2))
            return WorldFile.Pair(value);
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
}
