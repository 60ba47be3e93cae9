using System;
using System.Collections.Generic;
using System.Linq;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Tolvane;

/// <summary>
/// A row of a configuration table. Each property whose setter is not public is a column: "upgradeId" holds "UpgradeId".
/// A column that the file lacks keeps the property's first value; other columns of the file are skipped.
/// </summary>
public abstract class TableRow<TKey, TRow> where TRow : TableRow<TKey, TRow>, new()
{
    static readonly List<Action<TRow, DataStreamReader>> s_Fields = [];
    static readonly Dictionary<string, int> s_FieldHeadIndex = [];

    public TKey id { get; private protected set; } = default!;

    static TableRow() => AddFields();

    /// <summary>The number of each column's field, by the column's name.</summary>
    public static IReadOnlyDictionary<string, int> GetFieldHeadIndex() => s_FieldHeadIndex;

    public void ReadRow(DataStreamReader dataR, int[] filedIndex)
    {
        for (var column = dataR.MoreFieldOnRow(); column != -1; column = dataR.MoreFieldOnRow())
            if (filedIndex[column] == -1)
                dataR.SkipField();
            else
                s_Fields[filedIndex[column]]((TRow)this, dataR);
    }

    /// <summary>Fills what follows from the columns. If it throws, the row is reported and left out.</summary>
    public virtual void Reset() { }

    /// <summary>For <see cref="Reset"/>: takes a text column apart. If that fails, the report names the column.</summary>
    protected static T Decode<T>(string cell, Func<string, T> read, [CallerArgumentExpression(nameof(cell))] string property = "")
    {
        try
        {
            return read(cell);
        }
        catch (Exception exception)
        {
            throw new CellException(ColumnOf(property), $"\"{cell}\" cannot be read", exception);
        }
    }

    sealed class CellException(string column, string message, Exception cause) : FormatException(message, cause)
    {
        public string Column => column;
    }

    static string ColumnOf(string property) => char.ToUpperInvariant(property[0]) + property[1..];

    public override string ToString() => $"{typeof(TRow).Name} {id}";

    /// <summary>All rows that can be read.</summary>
    internal static List<TRow> ReadTable(byte[] fileData, string tableName)
    {
        var reader = new DataStreamReader(fileData, tableName, s_FieldHeadIndex.Keys);
        var filedIndex = reader.GetFieldIndex(s_FieldHeadIndex);
        var rows = new List<TRow>(reader.GetRowCount());
        for (var i = 0; i < reader.GetRowCount(); i++)
        {
            var (line, row) = (reader.Line, new TRow());
            row.ReadRow(reader, filedIndex);
            try
            {
                row.Reset();
                rows.Add(row);
            }
            catch (Exception exception)
            {
                reader.Report(line, (exception as CellException)?.Column, $"the row is left out, {exception.Message}");
            }
        }
        return rows;
    }

    static void AddFields()
    {
        var columns = PropertiesOf(typeof(TRow)).Select(property => (Property: property, Read: ReaderOf(property)))
            .Where(column => column.Read != null).ToList();
        // In the order of the table: those of the base classes first, but for what is marked with its own place.
        var placed = columns.FindAll(column => column.Property.IsDefined(typeof(ColumnAttribute)));
        columns.RemoveAll(placed.Contains);
        foreach (var column in placed)
            columns.Insert(column.Property.GetCustomAttribute<ColumnAttribute>()!.Index, column);
        foreach (var (property, read) in columns)
        {
            s_FieldHeadIndex.Add(ColumnOf(property.Name), s_Fields.Count);
            s_Fields.Add(read!);
        }
    }

    static IEnumerable<PropertyInfo> PropertiesOf(Type? type) =>
        type == null ? [] : [.. PropertiesOf(type.BaseType),
            .. type.GetProperties(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly)];

    static Action<TRow, DataStreamReader>? ReaderOf(PropertyInfo property) =>
        property.SetMethod is { IsPublic: false } setter ? ReaderOf(property.PropertyType, setter) : null;

    static Action<TRow, DataStreamReader>? ReaderOf(Type type, MethodInfo setter) => Type.GetTypeCode(type) switch
    {
        TypeCode.Int32 => Reader(setter, static cells => cells.ReadInt()),
        TypeCode.Single => Reader(setter, static cells => cells.ReadFloat()),
        TypeCode.Boolean => Reader(setter, static cells => cells.ReadBool()),
        TypeCode.String => Reader(setter, static cells => cells.ReadString()),
        _ => null,
    };

    static Action<TRow, DataStreamReader> Reader<T>(MethodInfo setter, Func<DataStreamReader, T> read)
    {
        var set = setter.CreateDelegate<Action<TRow, T>>();
        return (row, cells) => set(row, read(cells));
    }
}

/// <summary>A row that is known by a number.</summary>
public abstract class TableRow<TRow> : TableRow<int, TRow> where TRow : TableRow<TRow>, new();
