using System;
using System.Buffers;
using System.Collections;
using System.Collections.Concurrent;
using System.Globalization;
using System.Linq;
using System.Reflection;
using System.Text;
using System.Text.Json;

namespace Tolvane;

/// <summary>
/// The JSON form of records: their public fields in the order of declaration, a base class's first, without those that
/// begin with m_. Reading keeps what the constructor set where the text has nothing, and skips what no field is named like.
/// </summary>
static class RecordJson
{
    static readonly ConcurrentDictionary<Type, FieldInfo[]> fields = [];

    static readonly SearchValues<char> plainCharacters = SearchValues.Create([.. Enumerable.Range(' ', '~' - ' ' + 1).Select(code => (char)code).Except("\"\\")]);

    static FieldInfo[] FieldsOf(Type type) => fields.GetOrAdd(type, static type =>
        [.. type.GetFields(BindingFlags.Instance | BindingFlags.Public).Where(field => !field.Name.StartsWith("m_")).OrderBy(field => DepthOf(field.DeclaringType)).ThenBy(field => field.MetadataToken)]);

    static int DepthOf(Type? type) => type == null ? 0 : 1 + DepthOf(type.BaseType);

    public static string Write(object? value)
    {
        var text = new StringBuilder();
        Write(text, value);
        return text.ToString();
    }

    static void Write(StringBuilder text, object? value)
    {
        switch (value)
        {
            case null:
                text.Append("null");
                break;
            case string words:
                WriteText(text, words);
                break;
            case bool truth:
                text.Append(truth ? "true" : "false");
                break;
            case float or double:
                WriteNumber(text, ((IConvertible)value).ToDouble(null), ((IFormattable)value).ToString("R", CultureInfo.InvariantCulture));
                break;
            case Enum:
                text.Append(((IConvertible)value).ToInt64(null));
                break;
            case IConvertible number:
                text.Append(number.ToString(CultureInfo.InvariantCulture));
                break;
            case IList list:
                WriteAll(text, '[', list, static (text, item) => Write(text, item), ']');
                break;
            default:
                WriteAll(text, '{', FieldsOf(value.GetType()), (text, field) =>
                {
                    WriteText(text, ((FieldInfo)field!).Name);
                    Write(text.Append(':'), ((FieldInfo)field).GetValue(value));
                }, '}');
                break;
        }
    }

    static void WriteAll(StringBuilder text, char open, IList items, Action<StringBuilder, object?> write, char close)
    {
        text.Append(open);
        for (var i = 0; i < items.Count; i++)
            write(i == 0 ? text : text.Append(','), items[i]);
        text.Append(close);
    }

    static void WriteNumber(StringBuilder text, double number, string digits)
    {
        if (!double.IsFinite(number))
        {
            Log.e("{0} cannot be saved; 0 takes its place", digits);
            digits = "0";
        }
        text.Append(digits);
        if (digits.AsSpan().IndexOfAny('.', 'E') < 0)
            text.Append(".0");
    }

    static void WriteText(StringBuilder text, string words)
    {
        text.Append('"');
        var plain = words.AsSpan().IndexOfAnyExcept(plainCharacters);
        text.Append(words, 0, plain < 0 ? words.Length : plain);
        foreach (var character in plain < 0 ? "" : words.AsSpan(plain))
            switch (character)
            {
                case '"' or '\\': text.Append('\\').Append(character); break;
                case '\n': text.Append("\\n"); break;
                case '\r': text.Append("\\r"); break;
                case '\t': text.Append("\\t"); break;
                case '\f': text.Append("\\f"); break;
                case '\b': text.Append("\\b"); break;
                case >= ' ' and <= '~': text.Append(character); break;
                default: text.Append("\\u").Append(((int)character).ToString("X4", CultureInfo.InvariantCulture)); break;
            }
        text.Append('"');
    }

    /// <summary>Every record in it belongs to the recorder's save root. Throws if the text is no JSON object or a value is not of its field's kind.</summary>
    public static T Read<T>(string text, DataDirtyRecorder? recorder = null)
    {
        using var document = JsonDocument.Parse(text);
        return (T)ReadRecord(document.RootElement, typeof(T), recorder);
    }

    static object ReadRecord(JsonElement json, Type type, DataDirtyRecorder? recorder)
    {
        var members = json.EnumerateObject();
        var record = Activator.CreateInstance(type, true)!;
        (record as DataDirtyHandler)?.SetDirtyRecorder(recorder);
        foreach (var member in members)
            if (member.Value.ValueKind != JsonValueKind.Null && Array.Find(FieldsOf(type), field => member.NameEquals(field.Name)) is { } field)
                field.SetValue(record, Read(member.Value, field.FieldType, recorder));
        return record;
    }

    static object? Read(JsonElement json, Type type, DataDirtyRecorder? recorder)
    {
        if (type == typeof(string))
            return json.GetString();
        if (type == typeof(bool))
            return json.GetBoolean();
        if (type.IsEnum)
            return Enum.ToObject(type, json.GetInt64());
        if (type.IsPrimitive)
            return json.TryGetInt64(out var number) ? Convert.ChangeType(number, type) : Convert.ChangeType(json.GetDouble(), type);
        if (type.IsArray)
            return ReadArray(json, type.GetElementType()!, recorder);
        if (typeof(IList).IsAssignableFrom(type))
            return Activator.CreateInstance(type, ReadArray(json, type.GenericTypeArguments[0], recorder));
        return ReadRecord(json, type, recorder);
    }

    static Array ReadArray(JsonElement json, Type type, DataDirtyRecorder? recorder)
    {
        var items = Array.CreateInstance(type, json.GetArrayLength());
        var i = 0;
        foreach (var item in json.EnumerateArray())
            items.SetValue(Read(item, type, recorder), i++);
        return items;
    }
}
