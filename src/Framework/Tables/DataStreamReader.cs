using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Text;

namespace Tolvane;

/// <summary>
/// Walks through the rows of a table, cell by cell. The three header lines hold descriptions, types and names of the
/// columns. Blank lines do not count; a row with too few cells is left out and reported, and so is every cell that
/// does not hold what it is read as (it reads 0 or false).
/// </summary>
public sealed class DataStreamReader
{
    public enum FieldType { Unkown, Int, Float, String, Vector2, Vector3, Bool }

    const int FILETYPE_ROW = 1, FIELDNAME_ROW = 2, SCHEME_ROW_LEN = 3;

    readonly TxtReader m_TxtReader = new();
    readonly string m_Path;
    readonly int m_Col;
    readonly string[] m_SchemeNames;
    /// <summary>The lines that hold a row.</summary>
    readonly List<int> m_Rows = [];
    int m_CurRow, m_CurCol;

    /// <summary>The table's name is for the messages. Throws if the header is cut short.</summary>
    /// <param name="known">The columns that somebody wants. By them, a damaged header is still understood.</param>
    public DataStreamReader(byte[] fileData, string tableName = "", IEnumerable<string>? known = null)
    {
        m_Path = TableHelper.GetTableFilePath(tableName);
        m_TxtReader.ParseData(Encoding.UTF8.GetString(fileData), 0, FIELDNAME_ROW);
        if (m_TxtReader.GetColName().Length == 0)
            throw new InvalidDataException($"{m_Path}, line {FIELDNAME_ROW + 1}: there are no column names");
        // One damaged line does not change what the others say.
        m_Col = Enumerable.Range(0, Math.Min(m_TxtReader.GetRows(), 8))
            .GroupBy(line => m_TxtReader.GetARow(line).Length).MaxBy(static lines => lines.Count())!.Key;
        string[] wanted = [.. known ?? []];
        var nameLine = FindNames(wanted);
        var (names, firstRow) = (m_TxtReader.GetARow(nameLine), nameLine + 1);
        if (wanted.Length > 0 && !names.Any(wanted.Contains) && HoldsRow(nameLine))
            (names, firstRow) = ([], nameLine);
        names = MendNames(names, wanted, nameLine + 1);
        // Two lines may have run together.
        var start = Enumerable.Range(0, Math.Max(1, names.Length - m_Col + 1))
            .MaxBy(start => names.Skip(start).Take(m_Col).Intersect(wanted).Count());
        // Some editors strip the blanks at the end of a line, and with them the last cells of most rows.
        m_Col = Math.Max(m_Col, Array.FindLastIndex(names, wanted.Contains) + 1 - start);
        names = [.. names.Skip(start).Take(m_Col)];
        m_SchemeNames = wanted.Length == m_Col ? TakeMissingNames(names, wanted)
            : [.. names, .. Enumerable.Repeat("", m_Col - names.Length)];
        if (wanted.Length > 0 && !m_SchemeNames.Any(wanted.Contains))
            throw new InvalidDataException($"{m_Path}, line {FIELDNAME_ROW + 1}: there are no column names");
        var types = m_TxtReader.GetARow(nameLine - 1);
        fieldTypes = [.. m_SchemeNames.Select(name => TypeOf(types.ElementAtOrDefault(Array.IndexOf(m_SchemeNames, name))))];
        FindRows(firstRow, wanted.Length > 0);
    }

    /// <summary>The line of names may be lost; then the first row stands in its place.</summary>
    bool HoldsRow(int line) => m_TxtReader.GetARow(FILETYPE_ROW).Zip(m_TxtReader.GetARow(line), static (type, cell) => TypeOf(type) switch
    {
        FieldType.Int => Helper.TryInt(cell, out _),
        FieldType.Float => Helper.TryFloat(cell, out _),
        FieldType.Bool => Helper.TryBool(cell, out _),
        _ => true,
    }).All(static fits => fits);

    int FindNames(string[] wanted)
    {
        var found = Array.ConvertAll((int[])[FIELDNAME_ROW, FIELDNAME_ROW - 1, FIELDNAME_ROW + 1],
            line => (Line: line, Names: line < m_TxtReader.GetRows() ? wanted.Intersect(m_TxtReader.GetARow(line)).Count() : -1));
        var best = found.MaxBy(static line => line.Names).Line;
        // A line that was broken in two is known by its beginning.
        return best > FIELDNAME_ROW && found[0].Names > 0 ? FIELDNAME_ROW : best;
    }

    /// <summary>There are as many columns as are wanted, so the names that are missing belong to the columns without a known one.</summary>
    string[] TakeMissingNames(string[] names, string[] wanted)
    {
        var missing = new Queue<string>(wanted.Except(names));
        if (missing.Count > 0)
            Report(FIELDNAME_ROW + 1, missing.Peek(), "the column's name is missing; it is looked for in its usual place");
        return [.. names.Concat(Enumerable.Repeat("", m_Col - names.Length))
            .Select((name, column) => wanted.Contains(name) && Array.IndexOf(names, name) == column || missing.Count == 0
                ? name : missing.Dequeue())];
    }

    /// <summary>A wanted column whose name is missing is found by all but one of its letters, or by all if a separator is wrong.</summary>
    string[] MendNames(string[] names, string[] wanted, int line)
    {
        foreach (var name in wanted)
        {
            if (names.Contains(name))
                continue;
            var text = $"\t{string.Join('\t', names)}\t";
            var cell = $"\t{name}\t";
            for (var at = 0; at + cell.Length <= text.Length; at++)
            {
                if (Enumerable.Range(0, cell.Length).Where(i => text[at + i] != cell[i]).Take(2).ToArray() is not [var wrong])
                    continue;
                // It must not be taken out of a column that is known.
                var (from, to) = (text.LastIndexOf('\t', at) + 1, text.IndexOf('\t', at + cell.Length - 1));
                if (text[at + wrong] != '\t' && wanted.Contains(text[Math.Max(from, 1)..to]))
                    continue;
                // Nor may a separator be put into a longer name.
                var rest = wrong == 0 ? text[from..at] : wrong == cell.Length - 1 ? text[(at + cell.Length)..to] : "";
                if (rest != "" && wanted.Length == m_Col && !wanted.Contains(rest))
                    continue;
                names = text.Remove(at, cell.Length).Insert(at, cell)[1..^1].Split('\t');
                Report(line, name, "the column's name is damaged");
                break;
            }
        }
        return names;
    }

    static FieldType TypeOf(string? name) => name switch
    {
        "int" => FieldType.Int,
        "float" => FieldType.Float,
        "string" => FieldType.String,
        "bool" => FieldType.Bool,
        _ => FieldType.Unkown,
    };

    void FindRows(int first, bool hasNames)
    {
        var rows = Enumerable.Range(first, Math.Max(0, m_TxtReader.GetRows() - first))
            .Where(line => m_TxtReader.GetARow(line) is not [""]).ToLookup(line => Math.Min(m_TxtReader.GetARow(line).Length, m_Col));
        foreach (var group in rows)
            // A single short row was cut. Several that end at the same text have none behind it.
            if (group.Key == m_Col || hasNames && group.Count() > 1
                && Array.TrueForAll(fieldTypes[group.Key..], static type => type == FieldType.String))
                m_Rows.AddRange(group);
            else
                foreach (var line in group)
                    Report(line + 1, m_SchemeNames[group.Key], "the row ends before it and is left out");
        m_Rows.Sort();
        if (m_TxtReader.IsLastLineOpen)
        {
            var lines = m_TxtReader.GetRows();
            var column = Math.Min(m_TxtReader.GetARow(lines - 1).Length, m_Col) - 1;
            Log.w($"{PlaceOf(lines, m_SchemeNames[column])}: the last line has no line feed; was the file cut short?");
        }
    }

    /// <summary>What the header says; each row class decides for itself how to read its columns.</summary>
    public FieldType[] fieldTypes { get; }

    /// <summary>The current row, counted from 1 as editors do.</summary>
    public int Line => m_Rows[m_CurRow] + 1;

    public int GetRowCount() => m_Rows.Count;
    public string[] GetSchemeName() => m_SchemeNames;
    public FieldType NextFiledType() => fieldTypes[m_CurCol];

    /// <summary>
    /// For each column the number that the row class gives its field, or -1. Of two columns with one name, the first counts.
    /// </summary>
    public int[] GetFieldIndex(IReadOnlyDictionary<string, int> fieldSourceMap) =>
        [.. m_SchemeNames.Select((name, column) =>
            Array.IndexOf(m_SchemeNames, name) == column ? fieldSourceMap.GetValueOrDefault(name, -1) : -1)];

    /// <summary>Reports columns that only the file or only the row class knows.</summary>
    public void CheckFieldMatch(IReadOnlyDictionary<string, int> fieldSourceMap, string tableName)
    {
        foreach (var name in m_SchemeNames.Except(fieldSourceMap.Keys))
            Log.w("Found a new Field :{0} In {1}", name, tableName);
        foreach (var name in fieldSourceMap.Keys.Except(m_SchemeNames))
            Log.e("Field :{0}  removed In {1}", name, tableName);
    }

    /// <summary>The column that is read next; -1 at the end of the row, and then the next row begins.</summary>
    public int MoreFieldOnRow()
    {
        if (m_CurCol < m_Col)
            return m_CurCol;
        m_CurRow++;
        m_CurCol = 0;
        return -1;
    }

    public void SkipField() => m_CurCol++;

    /// <summary>Passes over as many rows as a header has. The file's own header is behind a new reader already.</summary>
    public void SkipSchemeName() => m_CurRow += SCHEME_ROW_LEN;

    public string ReadString() => m_TxtReader.GetARow(m_Rows[m_CurRow]).ElementAtOrDefault(m_CurCol++) ?? "";
    public int ReadInt() => Read<int>(Helper.TryInt, "a whole number");
    public long ReadLong() => Read<long>(Helper.TryLong, "a whole number");
    public float ReadFloat() => Read<float>(Helper.TryFloat, "a number");
    public double ReadDouble() => Read<double>(Helper.TryDouble, "a number");
    public bool ReadBool() => Read<bool>(Helper.TryBool, "true or false");
    public Vector2 ReadVector2() => Helper.String2Vector2(ReadString());
    public Vector3 ReadVector3() => Helper.String2Vector3(ReadString());

    T Read<T>(Helper.Parser<T> parse, string kind)
    {
        var text = ReadString();
        if (parse(text, out var value))
            return value;
        if (Helper.IsConfigStringValid(text))
            Report(Line, m_SchemeNames[m_CurCol - 1], $"\"{text}\" is not {kind}");
        return default!;
    }

    internal void Report(int line, string? column, string problem) => Log.e($"{PlaceOf(line, column)}: {problem}");

    string PlaceOf(int line, string? column) => $"{m_Path}, line {line}" + (column == null ? "" : ", column " + column);
}
