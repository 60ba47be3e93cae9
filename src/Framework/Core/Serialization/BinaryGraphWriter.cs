/*
 * Turns an object graph into an NRBF stream without recursion. WriteAll puts out the header and
 * the library record, then empties a queue; WriteClass and WriteArray write one queued object
 * each, and IdOf numbers and queues the objects they meet on the way. Cycles and shared objects
 * therefore cost one record and some references. Ids, queue and described types belong to one run,
 * so Write makes a new writer for each root. KindOf refuses unfit types with an exception, when
 * part of the stream may be written already.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Reflection;
using System.Text;

namespace Tolvane;

/// <summary>
/// Writes an object with all it refers to in the format [MS-NRBF]: classes, strings, numbers and single arrays of them.
/// Every class and array gets a record of its own, to which members refer by number.
/// </summary>
sealed class BinaryGraphWriter
{
    /// <summary>
    /// Object ids count up from here, so the root becomes 2 and no object takes the library's
    /// number.
    /// </summary>
    const int Library = 1;

    enum Record : byte { Header = 0, ClassAgain = 1, Class = 5, Text = 6, Array = 7, Reference = 9, Null = 10, End = 11, Library = 12, NumberArray = 15, TextArray = 17 }
    enum Kind : byte { Number = 0, Text = 1, Class = 4, TextArray = 6, NumberArray = 7 }

    /// <summary>
    /// The type codes in the stream, and also the test for what counts as a number. A type added
    /// here needs a case in WriteNumber too, which writes nothing for a type it does not list.
    /// </summary>
    static readonly Dictionary<Type, byte> numbers = new()
    {
        [typeof(bool)] = 1, [typeof(byte)] = 2, [typeof(double)] = 6, [typeof(short)] = 7, [typeof(int)] = 8, [typeof(long)] = 9,
        [typeof(sbyte)] = 10, [typeof(float)] = 11, [typeof(ushort)] = 14, [typeof(uint)] = 15, [typeof(ulong)] = 16,
    };

    readonly BinaryWriter output;
    /// <summary>
    /// Compares by reference, so two objects that call themselves equal still get a record each.
    /// </summary>
    readonly Dictionary<object, int> known = new(ReferenceEqualityComparer.Instance);
    /// <summary>
    /// For each type, the id of its first written object, whose record holds the field names and
    /// types for later ones.
    /// </summary>
    readonly Dictionary<Type, int> described = [];
    readonly Queue<object> waiting = [];
    int lastId = Library;

    BinaryGraphWriter(Stream stream) => output = new(stream, Encoding.UTF8, leaveOpen: true);

    public static void Write(Stream stream, object root) => new BinaryGraphWriter(stream).WriteAll(root);

    void WriteAll(object root)
    {
        output.Write((byte)Record.Header);
        // Asking for the root's id also queues it, which gives the loop below its first item.
        foreach (var value in (ReadOnlySpan<int>)[IdOf(root), -1, 1, 0])
            output.Write(value);
        output.Write((byte)Record.Library);
        output.Write(Library);
        output.Write(root.GetType().Assembly.GetName().Name!);
        // Writing one object may queue more. The loop ends even on cycles, since IdOf queues an
        // object only when it is new.
        while (waiting.TryDequeue(out var next))
            if (next is Array array)
                WriteArray(array);
            else
                WriteClass(next);
        output.Write((byte)Record.End);
        output.Flush();
    }

    /// <summary>What is new is written after all that waits already.</summary>
    int IdOf(object thing)
    {
        if (known.TryGetValue(thing, out var id))
            return id;
        waiting.Enqueue(thing);
        // The id is fixed before the record exists, so references may point forward to records
        // later in the stream.
        return known[thing] = ++lastId;
    }

    void WriteClass(object thing)
    {
        var type = thing.GetType();
        // Private fields of base classes are not among these. BinaryGraphReader asks with the same
        // flags and so looks for the same names.
        var fields = type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic);
        if (described.TryGetValue(type, out var first))
        {
            // A second object of a type writes only its own id, the id of the first and its
            // values. These have no names, so they must come in the field order of the first
            // record.
            output.Write((byte)Record.ClassAgain);
            output.Write(IdOf(thing));
            output.Write(first);
        }
        else
        {
            described[type] = IdOf(thing);
            output.Write((byte)Record.Class);
            output.Write(IdOf(thing));
            output.Write(type.FullName!);
            output.Write(fields.Length);
            foreach (var field in fields)
                output.Write(field.Name);
            // The format wants all names, then all kinds, then all details; they must not be mixed
            // field by field.
            foreach (var field in fields)
                output.Write((byte)KindOf(field.FieldType));
            foreach (var field in fields)
                WriteDetail(field.FieldType);
            output.Write(Library);
        }
        foreach (var field in fields)
            WriteValue(field.FieldType, field.GetValue(thing));
    }

    void WriteArray(Array array)
    {
        var type = array.GetType().GetElementType()!;
        var kind = KindOf(type);
        output.Write((byte)(kind switch { Kind.Number => Record.NumberArray, Kind.Text => Record.TextArray, _ => Record.Array }));
        output.Write(IdOf(array));
        // Only arrays of class objects carry these shape numbers and a kind; in number and string
        // arrays the length follows the id directly.
        if (kind == Kind.Class)
        {
            output.Write((byte)0);
            output.Write(1);
        }
        output.Write(array.Length);
        if (kind == Kind.Class)
            output.Write((byte)kind);
        WriteDetail(type);
        foreach (var item in array)
            WriteValue(type, item);
    }

    /// <summary>
    /// The order counts: string, string[] and number arrays are reference types too and would
    /// otherwise end up as Class. Structs outside the table, enums and generic types such as
    /// List&lt;int&gt; throw.
    /// </summary>
    static Kind KindOf(Type type) =>
        numbers.ContainsKey(type) ? Kind.Number
        : type == typeof(string) ? Kind.Text
        : type == typeof(string[]) ? Kind.TextArray
        : type.IsSZArray && numbers.ContainsKey(type.GetElementType()!) ? Kind.NumberArray
        : type is { IsValueType: false, IsGenericType: false } ? Kind.Class
        : throw new NotSupportedException($"{type} has no place in a binary file");

    /// <summary>
    /// Completes a kind: int and int[] both give 8, a class gives its name and library, string and
    /// string[] give nothing.
    /// </summary>
    void WriteDetail(Type type)
    {
        if (numbers.TryGetValue(type.IsSZArray ? type.GetElementType()! : type, out var number))
            output.Write(number);
        else if (KindOf(type) == Kind.Class)
        {
            output.Write(type.FullName!);
            output.Write(Library);
        }
    }

    void WriteValue(Type type, object? value)
    {
        // Goes by the declared type: a number stands bare, without a record byte, because the
        // class or array record has already told its type.
        if (numbers.ContainsKey(type))
            WriteNumber(value!);
        else if (value == null)
            output.Write((byte)Record.Null);
        else if (value is string text)
        {
            output.Write((byte)Record.Text);
            // A string is written in place and not remembered, so the same one met twice appears
            // twice. It still needs an id that no object has.
            output.Write(++lastId);
            output.Write(text);
        }
        else
        {
            output.Write((byte)Record.Reference);
            output.Write(IdOf(value));
        }
    }

    void WriteNumber(object value)
    {
        // Each case unboxes to the exact type, which picks the BinaryWriter overload and so the
        // width: 2 bytes for a short, 8 for a double.
        switch (value)
        {
            case bool number: output.Write(number); break;
            case byte number: output.Write(number); break;
            case sbyte number: output.Write(number); break;
            case short number: output.Write(number); break;
            case ushort number: output.Write(number); break;
            case int number: output.Write(number); break;
            case uint number: output.Write(number); break;
            case long number: output.Write(number); break;
            case ulong number: output.Write(number); break;
            case float number: output.Write(number); break;
            case double number: output.Write(number); break;
        }
    }
}
