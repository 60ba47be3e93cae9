/*
 * Turns records into JSON text and back by reflection, with the fields of a type looked up once
 * and then cached. Writing appends the whole tree to one builder per thread and uses emitted
 * readers for whole numbers and truth values in classes. Reading makes a record, fills the fields
 * that the text names, and calls itself for nested records and lists. A recorder makes it
 * stricter: records join its save root, whole numbers are limited to their reach, and undefined
 * enum values are refused.
 */
using System;
using System.Buffers;
using System.Collections;
using System.Collections.Concurrent;
using System.Globalization;
using System.IO;
using System.Linq;
using System.Reflection;
using System.Reflection.Emit;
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
    /// <summary>
    /// The first new record of a type decides the usual reach by its constructor values; later ones
    /// share it.
    /// </summary>
    static readonly ConcurrentDictionary<Type, (FieldInfo, ReachAttribute)[]> numbers = [];

    /// <summary>
    /// Space to tilde makes 95 characters, 93 without the quote and the backslash.
    /// </summary>
    static readonly SearchValues<char> plainCharacters =
        SearchValues.Create([.. Enumerable.Range(' ', '~' - ' ' + 1).Select(code => (char)code).Except("\"\\")]);

    static FieldInfo[] FieldsOf(Type type) => fields.GetOrAdd(type, static type =>
        [.. type.GetFields(BindingFlags.Instance | BindingFlags.Public).Where(field => !field.Name.StartsWith("m_"))
            .OrderBy(field => DepthOf(field.DeclaringType)).ThenBy(field => field.MetadataToken)]);

    /// <summary>A field, and how to read it without making garbage if it holds a whole number or a truth value.</summary>
    sealed record Member(FieldInfo Field, Func<object, long>? ReadWhole);

    static readonly ConcurrentDictionary<Type, Member[]> members = [];

    static Member[] MembersOf(Type type) => members.GetOrAdd(type, static type =>
        Array.ConvertAll(FieldsOf(type), static field => new Member(field, ReaderOf(field))));

    static Func<object, long>? ReaderOf(FieldInfo field)
    {
        var type = field.FieldType.IsEnum ? field.FieldType.GetEnumUnderlyingType() : field.FieldType;
        // The emitted cast needs a class, so fields of structs are read through
        // FieldInfo.GetValue, like those of other types.
        if (field.DeclaringType!.IsValueType || type != typeof(int) && type != typeof(long) && type != typeof(bool))
            return null;
        var method = new DynamicMethod(field.Name, typeof(long), [typeof(object)], typeof(RecordJson), skipVisibility: true);
        var code = method.GetILGenerator();
        // Amounts to casting the record to its class and the field to long: an int of -1 stays -1,
        // and true becomes 1.
        code.Emit(OpCodes.Ldarg_0);
        code.Emit(OpCodes.Castclass, field.DeclaringType);
        code.Emit(OpCodes.Ldfld, field);
        code.Emit(OpCodes.Conv_I8);
        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Func<object, long>>();
    }

    /// <summary>
    /// Gives 1 for object, 2 for a class directly below it, and so on, which sorts base fields
    /// first.
    /// </summary>
    static int DepthOf(Type? type) => type == null ? 0 : 1 + DepthOf(type.BaseType);

    /// <summary>All roots are written every two seconds: the less garbage, the smoother the frames.</summary>
    [ThreadStatic] static StringBuilder? s_Text;

    public static string Write(object? value)
    {
        // Starts with room for 262144 characters and is reused by later calls. Nested values must
        // go through the private overload, since this one would clear the text already begun.
        var text = (s_Text ??= new(1 << 18)).Clear();
        Write(text, value);
        return text.ToString();
    }

    static void Write(StringBuilder text, object? value)
    {
        // Texts, truth values, fractions and enums are IConvertible as well, so their cases must
        // come before that one.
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
                // The digits come from the value's own type: turned into a double, 0.1f would read
                // 0.10000000149011612.
                WriteNumber(text, ((IConvertible)value).ToDouble(null), ((IFormattable)value).ToString("R", CultureInfo.InvariantCulture));
                break;
            // Stored by number, so renaming a member leaves old saves readable, while renumbering
            // changes their meaning.
            case Enum:
                text.Append(((IConvertible)value).ToInt64(null));
                break;
            case IConvertible number:
                text.Append(CultureInfo.InvariantCulture, $"{number}");
                break;
            case IList list:
                WriteAll(text, '[', list, list, static (text, item, _) => Write(text, item), ']');
                break;
            default:
                WriteAll(text, '{', MembersOf(value.GetType()), value, static (text, member, record) =>
                {
                    var (field, readWhole) = (Member)member!;
                    WriteText(text, field.Name);
                    text.Append(':');
                    if (readWhole == null)
                        Write(text, field.GetValue(record));
                    else if (field.FieldType == typeof(bool))
                        text.Append(readWhole(record) != 0 ? "true" : "false");
                    else
                        text.Append(CultureInfo.InvariantCulture, $"{readWhole(record)}");
                }, '}');
                break;
        }
    }

    static void WriteAll(StringBuilder text, char open, IList items, object owner, Action<StringBuilder, object?, object> write, char close)
    {
        text.Append(open);
        for (var i = 0; i < items.Count; i++)
            write(i == 0 ? text : text.Append(','), items[i], owner);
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
        // 3 becomes 3.0 and the substitute 0 becomes 0.0, while 0.5 and 1E+20 stay as they are.
        if (digits.AsSpan().IndexOfAny('.', 'E') < 0)
            text.Append(".0");
    }

    static void WriteText(StringBuilder text, string words)
    {
        text.Append('"');
        // The run before the first special character is copied at once, the rest one by one. For
        // a"b the index is 1: a is copied, then the quote gets its backslash. -1 means that the
        // whole text is plain.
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

    /// <summary>
    /// Every record in it belongs to the recorder's save root. Throws if the text is no JSON object, a value is not of its field's kind, or
    /// nothing in it belongs to a save root of this class.
    /// </summary>
    public static T Read<T>(string text, DataDirtyRecorder? recorder = null)
    {
        using var document = JsonDocument.Parse(text);
        // Without this check, {} would pass as a root with nothing but constructor values.
        if (typeof(IDataClass).IsAssignableFrom(typeof(T))
            && !Array.Exists(FieldsOf(typeof(T)), field => document.RootElement.TryGetProperty(field.Name, out _)))
            throw new InvalidDataException("it holds nothing of what was saved");
        return (T)ReadRecord(document.RootElement, typeof(T), recorder);
    }

    static object ReadRecord(JsonElement json, Type type, DataDirtyRecorder? recorder)
    {
        var members = json.EnumerateObject();
        var record = Activator.CreateInstance(type, true)!;
        (record as DataDirtyHandler)?.SetDirtyRecorder(recorder);
        // Must come before the fields are filled, since it may read the constructor values.
        var numbers = recorder == null ? [] : NumbersOf(record);
        // A null leaves the constructor's value, but with a recorder it is refused where a child
        // record stands. Of two members with one name, the later wins.
        foreach (var member in members)
            if (Array.Find(FieldsOf(type), field => member.NameEquals(field.Name)) is not { } field)
                continue;
            else if (member.Value.ValueKind != JsonValueKind.Null)
                field.SetValue(record, Read(member.Value, field.FieldType, recorder));
            else if (recorder != null && field.GetValue(record) is DataDirtyHandler)
                throw new InvalidDataException($"{type.Name}.{field.Name} is empty");
        // Waits until the fields are filled, since a reach may come from a property of this
        // record.
        foreach (var (field, reach) in numbers)
            Limit(record, field, reach);
        return record;
    }

    /// <param name="record">A new one.</param>
    static (FieldInfo Field, ReachAttribute Reach)[] NumbersOf(object record) => numbers.GetOrAdd(record.GetType(), static (type, record) =>
        [.. from field in FieldsOf(type)
            let reach = ReachAttribute.Of(field, field.GetValue(record))
            where reach != null
            select (field, reach)], record);

    /// <summary>What the game can never reach would stop it, or spoil all that is counted later.</summary>
    static void Limit(object record, FieldInfo field, ReachAttribute reach)
    {
        var value = field.GetValue(record);
        // Lists and arrays are corrected in place; a single number is set again just when it
        // changed.
        if (value is IList list)
            for (var i = 0; i < list.Count; i++)
                list[i] = Limited(list[i]!);
        else if (value != null && Limited(value) is var limited && !limited.Equals(value))
            field.SetValue(record, limited);

        object Limited(object value)
        {
            var number = Convert.ToInt64(value);
            // A field that starts at 0 and has no attribute turns -5 into 0.
            var limited = reach.Limit(record, number);
            if (limited == number)
                return value;
            Log.w("{0}.{1} was saved as {2}, which cannot be; it is {3} now", field.DeclaringType!.Name, field.Name, number, limited);
            // An int field would not take a boxed long, so the result goes back to the value's own
            // type.
            return Convert.ChangeType(limited, value.GetType());
        }
    }

    static object? Read(JsonElement json, Type type, DataDirtyRecorder? recorder)
    {
        if (type == typeof(string))
            return json.GetString();
        if (type == typeof(bool))
            return json.GetBoolean();
        // Without a recorder an undefined number passes. With one, the exception climbs to the
        // nearest ReadArray, so one unknown kind inside a listed record drops that whole record.
        if (type.IsEnum)
            return Enum.ToObject(type, json.GetInt64()) is var kind && (recorder == null || Enum.IsDefined(type, kind)) ? kind
                : throw new UnknownKindException($"there is no {type.Name} {kind}");
        // Whole numbers are tried first, since a double would turn 9007199254740993 into
        // 9007199254740992. A number too large for a whole-number field throws.
        if (type.IsPrimitive)
            return json.TryGetInt64(out var number) ? Convert.ChangeType(number, type) : Convert.ChangeType(json.GetDouble(), type);
        if (type.IsArray)
            return ReadArray(json, type.GetElementType()!, recorder);
        if (typeof(IList).IsAssignableFrom(type))
            return Activator.CreateInstance(type, ReadArray(json, type.GenericTypeArguments[0], recorder));
        return ReadRecord(json, type, recorder);
    }

    /// <summary>
    /// Has a type of its own so that ReadArray can skip just this case; its other errors end the
    /// whole read.
    /// </summary>
    sealed class UnknownKindException(string message) : FormatException(message);

    static Array ReadArray(JsonElement json, Type type, DataDirtyRecorder? recorder)
    {
        var (items, count) = (Array.CreateInstance(type, json.GetArrayLength()), 0);
        foreach (var item in json.EnumerateArray())
            try
            {
                // The count moves on after success alone, so the next item fills the gap: of three
                // with an unknown second, two remain and are copied to an array of 2.
                items.SetValue(Read(item, type, recorder), count);
                count++;
            }
            catch (UnknownKindException exception)
            {
                // Nobody would know what to do with it.
                Log.w("A saved {0} is left out: {1}", type.Name, exception.Message);
            }
        if (count == items.Length)
            return items;
        var known = Array.CreateInstance(type, count);
        Array.Copy(items, known, count);
        return known;
    }
}
