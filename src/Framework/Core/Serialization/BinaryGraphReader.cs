using System;
using System.Collections.Generic;
using System.Formats.Nrbf;
using System.IO;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Tolvane;

/// <summary>
/// Reads what <see cref="BinaryGraphWriter"/> writes. The file may come from outside: it decides about values only. Which
/// classes are made follows from the fields of the class that the caller expects.
/// </summary>
sealed class BinaryGraphReader
{
    readonly Dictionary<SerializationRecordId, object> known = [];

    /// <summary>An object of the type if the file holds one, else the bare record of what it holds.</summary>
    public static object Read(Stream stream, Type type)
    {
        var record = NrbfDecoder.Decode(stream);
        return record.TypeNameMatches(type) ? new BinaryGraphReader().ToObject((ClassRecord)record, type) : record;
    }

    object ToObject(ClassRecord record, Type type)
    {
        if (!record.TypeNameMatches(type))
            throw new InvalidDataException($"{record.TypeName.FullName} stands where a {type} belongs");
        if (known.TryGetValue(record.Id, out var made))
            return made;
        var thing = known[record.Id] = RuntimeHelpers.GetUninitializedObject(type);
        foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
            if (record.HasMember(field.Name))
                field.SetValue(thing, ToValue(record.GetRawValue(field.Name), field.FieldType));
        return thing;
    }

    object? ToValue(object? value, Type type) => value switch
    {
        ClassRecord record => ToObject(record, type),
        SZArrayRecord<SerializationRecord> array => ToArray(array.GetArray(), type.GetElementType()!),
        ArrayRecord array => array.GetArray(type),
        _ => value,
    };

    Array ToArray(SerializationRecord?[] records, Type type)
    {
        var array = Array.CreateInstance(type, records.Length);
        for (var i = 0; i < records.Length; i++)
            array.SetValue(ToValue(records[i], type), i);
        return array;
    }
}
