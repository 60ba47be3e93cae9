using System;
using System.Collections.Generic;

namespace Tolvane;

/// <summary>
/// The lines and cells of a table's text: a line feed ends a line, a tabulator a cell, and there is no quoting. The
/// first line says how many columns there are.
/// </summary>
public sealed class TxtReader
{
    readonly List<string[]> _lines = [];
    string[] m_ColName = [];

    /// <summary>The last line has no end: somebody cut the file, or an editor took the line feed away.</summary>
    public bool IsLastLineOpen { get; private set; }

    public bool ParseData(string? fileData, int startLine, int colNameLine)
    {
        _lines.Clear();
        if (fileData == null)
            return false;
        var lines = fileData.Split('\n');
        IsLastLineOpen = lines[^1] != "";
        var count = IsLastLineOpen ? lines.Length : lines.Length - 1;
        for (var i = startLine; i < count; i++)
            _lines.Add((lines[i].EndsWith('\r') ? lines[i][..^1] : lines[i]).Split('\t'));
        m_ColName = colNameLine < count ? _lines[colNameLine - startLine] : [];
        return true;
    }

    public int GetRows() => _lines.Count;
    public int GetCols() => _lines.Count == 0 ? 0 : _lines[0].Length;
    public string[] GetColName() => m_ColName;
    public int GetColIndex(string? colName) => Array.IndexOf(m_ColName, colName);
    public string[] GetARow(int row) => _lines[row];
    public string GetField(int row, int column) => _lines[row][column];

    /// <summary>None if there is no such row, column or cell.</summary>
    public string? GetData(int row, string? colName)
    {
        var column = GetColIndex(colName);
        return column >= 0 && row < _lines.Count && column < _lines[row].Length ? _lines[row][column] : null;
    }

    public string ReadString(int row, string colName) => GetData(row, colName) ?? "";
    public int ReadInt(int row, string colName) => Helper.String2Int(GetData(row, colName));
    public long ReadInt64(int row, string colName) => Helper.String2Int64(GetData(row, colName));
    public float ReadFloat(int row, string colName) => Helper.String2Float(GetData(row, colName));
    public double ReadDouble(int row, string colName) => Helper.String2Double(GetData(row, colName));
    public bool ReadBool(int row, string colName) => Helper.String2Bool(GetData(row, colName));

    public int[] ReadIntArray(int row, string colName, char separator) =>
        Array.ConvertAll(ReadStringArray(row, colName, separator), Helper.String2Int);
    public long[] ReadInt64Array(int row, string colName, char separator) =>
        Array.ConvertAll(ReadStringArray(row, colName, separator), Helper.String2Int64);

    /// <summary>Empty for the texts that stand for "no value".</summary>
    public string[] ReadStringArray(int row, string colName, char separator) =>
        GetData(row, colName) is { } text && Helper.IsConfigStringValid(text) ? text.Split(separator) : [];
}
