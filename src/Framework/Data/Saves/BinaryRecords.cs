/*
 * Turns a tree of objects into a binary record stream and back, by reflection over their fields.
 * Read decodes the stream and checks the root's class; then Value, Fill and Items call each other
 * down the tree and take the classes from the declared field types. Write hands the root to a
 * Writer, which describes a class at its first object, numbers objects, texts and arrays in one
 * sequence, and queues arrays until the root is written. An object referred to twice is written
 * twice.
 */
using System;
using System.Collections.Generic;
using System.Formats.Nrbf;
using System.IO;
using System.Linq;
using System.Reflection;
using System.Text;

namespace Tolvane;

/// <summary>
/// Objects in the binary record format [MS-NRBF]: all their fields by name, which may be numbers, truth values, texts,
/// other such objects and arrays of them. Reading makes only the classes that the wanted one is built of, whatever the
/// file names.
/// </summary>
static class BinaryRecords
{
    /// <summary>
    /// The library record takes number 1, so everything numbered later counts on from 2.
    /// </summary>
    const int Library = 1;

    /// <summary>
    /// Describe lists the fields and WriteObject their values in this one order, which a reader
    /// relies on to match them.
    /// </summary>
    static FieldInfo[] FieldsOf(Type type) =>
        [.. type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic).OrderBy(field => field.MetadataToken)];

    /// <summary>None if the file holds an object of another class.</summary>
    public static T? Read<T>(Stream stream) where T : class =>
        NrbfDecoder.Decode(stream) is ClassRecord record && record.TypeNameMatches(typeof(T)) ? (T?)Value(record, typeof(T)) : null;

    /// <summary>
    /// Arrays of records must be tried before arrays in general, which would catch them too.
    /// </summary>
    static object? Value(object? value, Type type) => value switch
    {
        ClassRecord record => Fill(record, Activator.CreateInstance(type, true)!),
        SZArrayRecord<SerializationRecord> records => Items(records.GetArray(), type.GetElementType()!),
        ArrayRecord items => items.GetArray(type),
        PrimitiveTypeRecord primitive => primitive.Value,
        _ => value,
    };

    /// <summary>
    /// A field that the file lacks keeps what the constructor set.
    /// </summary>
    static object Fill(ClassRecord record, object target)
    {
        foreach (var field in FieldsOf(target.GetType()))
            if (record.HasMember(field.Name))
                field.SetValue(target, Value(record.GetRawValue(field.Name), field.FieldType));
        return target;
    }

    static Array Items(SerializationRecord?[] records, Type type)
    {
        var items = Array.CreateInstance(type, records.Length);
        for (var i = 0; i < records.Length; i++)
            items.SetValue(Value(records[i], type), i);
        return items;
    }

    public static byte[] Write(object root)
    {
        var stream = new MemoryStream();
        using var writer = new Writer(stream);
        writer.WriteAll(root);
        return stream.ToArray();
    }

    /// <summary>
    /// BinaryWriter suits the format with its little-endian numbers and length-prefixed texts. The
    /// argument's type decides how many bytes go out, hence the casts to byte.
    /// </summary>
    sealed class Writer(Stream stream) : BinaryWriter(stream, Encoding.UTF8)
    {
        /// <summary>
        /// The format lays down these numbers and those of Kind, so they cannot be changed.
        /// </summary>
        enum Record : byte { Header = 0, ClassAsBefore = 1, Class = 5, Text = 6, Array = 7,
            Reference = 9, Nothing = 10, End = 11, Library = 12, PrimitiveArray = 15, TextArray = 17 }
        enum Kind : byte { Primitive = 0, Text = 1, Class = 4, TextArray = 6, PrimitiveArray = 7 }

        /// <summary>The first object of each class describes it for the others.</summary>
        readonly Dictionary<Type, int> described = [];
        /// <summary>Arrays stand behind the object that refers to them.</summary>
        readonly Queue<(int Id, Array Items)> waiting = [];
        int lastId = Library;

        public void WriteAll(object root)
        {
            Write((byte)Record.Header);
            // Announces the root's number before the root is written: 2, because WriteValue below
            // takes the first new one.
            foreach (var number in (ReadOnlySpan<int>)[Library + 1, -1, 1, 0])
                Write(number);
            Write((byte)Record.Library);
            Write(Library);
            Write(root.GetType().Assembly.GetName().Name!);
            WriteValue(root);
            // Writing an array of objects can queue further arrays, so this runs until none is
            // left. If the root's one reference is an int[], it is referred to as 3 and follows as
            // array 3.
            while (waiting.TryDequeue(out var array))
                WriteArray(array.Id, array.Items);
            Write((byte)Record.End);
        }

        void WriteValue(object? value)
        {
            switch (value)
            {
                case null:
                    Write((byte)Record.Nothing);
                    break;
                case string text:
                    Write((byte)Record.Text);
                    Write(++lastId);
                    Write(text);
                    break;
                case Array items:
                    Write((byte)Record.Reference);
                    Write(++lastId);
                    waiting.Enqueue((lastId, items));
                    break;
                default:
                    WriteObject(value, value.GetType());
                    break;
            }
        }

        void WriteObject(object value, Type type)
        {
            var id = ++lastId;
            var fields = FieldsOf(type);
            // The class is entered before its fields are written, so a child of the same class can
            // already point to it. If root 2 holds two objects of another class with just numbers
            // in them, object 3 carries the description and object 4 points to 3.
            if (described.TryAdd(type, id))
                Describe(type, id, fields);
            else
            {
                Write((byte)Record.ClassAsBefore);
                Write(id);
                Write(described[type]);
            }
            // A primitive goes out bare, since the description has told its type; other values
            // open with a record byte.
            foreach (var field in fields)
                if (field.FieldType.IsPrimitive)
                    WritePrimitive(field.GetValue(value)!);
                else
                    WriteValue(field.GetValue(value));
        }

        void Describe(Type type, int id, FieldInfo[] fields)
        {
            Write((byte)Record.Class);
            Write(id);
            Write(type.FullName!);
            Write(fields.Length);
            foreach (var field in fields)
                Write(field.Name);
            foreach (var field in fields)
                Write((byte)KindOf(field.FieldType));
            foreach (var field in fields)
                WriteDetails(field.FieldType);
            Write(Library);
        }

        /// <summary>
        /// An array of objects counts as Class too, and WriteDetails names it by its full name,
        /// which ends in [].
        /// </summary>
        static Kind KindOf(Type type) =>
            type.IsPrimitive ? Kind.Primitive
            : type == typeof(string) ? Kind.Text
            : type == typeof(string[]) ? Kind.TextArray
            : type.GetElementType()?.IsPrimitive == true ? Kind.PrimitiveArray
            : Kind.Class;

        void WriteDetails(Type type)
        {
            switch (KindOf(type))
            {
                case Kind.Primitive or Kind.PrimitiveArray:
                    Write(NumberOf(type.GetElementType() ?? type));
                    break;
                case Kind.Class:
                    Write(type.FullName!);
                    Write(Library);
                    break;
            }
        }

        void WriteArray(int id, Array items)
        {
            var type = items.GetType().GetElementType()!;
            var isOfObjects = !type.IsPrimitive && type != typeof(string);
            Write((byte)(isOfObjects ? Record.Array : type.IsPrimitive ? Record.PrimitiveArray : Record.TextArray));
            Write(id);
            if (isOfObjects)
            {
                // One dimension.
                Write((byte)0);
                Write(1);
            }
            Write(items.Length);
            if (isOfObjects)
                Write((byte)Kind.Class);
            if (type != typeof(string))
                WriteDetails(type);
            // A null object or text takes a record of its own, so the items still match the
            // length.
            foreach (var item in items)
                if (type.IsPrimitive)
                    WritePrimitive(item!);
                else
                    WriteValue(item);
        }

        /// <summary>
        /// Throws for other primitives, such as char, before a value of that type is written. So
        /// WritePrimitive must know just these seven; keep both lists alike.
        /// </summary>
        static byte NumberOf(Type type) => Type.GetTypeCode(type) switch
        {
            TypeCode.Boolean => 1,
            TypeCode.Byte => 2,
            TypeCode.Double => 6,
            TypeCode.Int16 => 7,
            TypeCode.Int32 => 8,
            TypeCode.Int64 => 9,
            TypeCode.Single => 11,
            _ => throw new NotSupportedException(type.Name),
        };

        void WritePrimitive(object value)
        {
            // The variable's type picks the overload and so the width: a short takes 2 bytes, a
            // long 8.
            switch (value)
            {
                case bool truth: Write(truth); break;
                case byte number: Write(number); break;
                case double number: Write(number); break;
                case short number: Write(number); break;
                case int number: Write(number); break;
                case long number: Write(number); break;
                case float number: Write(number); break;
            }
        }
    }
}
