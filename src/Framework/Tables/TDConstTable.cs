/*
 * Keeps constant rows in two forms: by name, and in an array indexed by enumeration number. Parse
 * fills the first; InitArrays then looks up each member's name there to fill the second. Queries
 * read only the array, so InitArrays must follow Parse for them to see its rows.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Constants by name. They can be asked for once the enumeration that names them is known.</summary>
public static class TDConstTable
{
    static volatile TableRows<string, TDConst> m_Rows = NewRows();
    static TDConst?[] m_DataArray = [];

    static TDConstTable() => Statics.OnReset(() => (m_Rows, m_DataArray) = (NewRows(), []));

    static TableRows<string, TDConst> NewRows() => new(nameof(TDConst));

    public static TDTableMetaData metaData { get; } = new(Parse, "const");
    public static int Count => m_Rows.ByKey.Count;

    public static void Parse(byte[] fileData)
    {
        var rows = NewRows();
        foreach (var row in TDConst.ReadTable(fileData, metaData.tableName))
            rows.OnAddRow(row.key, row);
        // Assigned only once filled, so a reader on another thread never meets a half-built table.
        m_Rows = rows;
        Log.i("Parse Success TDConst");
    }

    public static void Reload(byte[] fileData) => Parse(fileData);

    /// <summary>Once the table is loaded.</summary>
    public static void InitArrays(Type enumType)
    {
        // Sized by the highest number: members 0, 1 and 5 give six places, with 2 to 4 left null.
        var data = new TDConst?[1 + Enum.GetValuesAsUnderlyingType(enumType).Cast<int>().Max()];
        for (var i = 0; i < data.Length; i++)
            if (Enum.GetName(enumType, i) is { } name)
                data[i] = m_Rows.ByKey.GetValueOrDefault(name);
        m_DataArray = data;
    }

    public static TDConst? GetData(int index)
    {
        // The cast turns -1 into 4294967295, so one comparison rejects both ends. A member without
        // a row gives null unlogged.
        if ((uint)index < m_DataArray.Length)
            return m_DataArray[index];
        Log.e("Can't find key {0} in TDConst", index);
        return null;
    }

    public static int QueryInt<T>(T key, int defaultValue) where T : struct, Enum =>
        GetData(EventSystem.NumberOf(key))?.IntVal ?? defaultValue;
    public static float QueryFloat<T>(T key, float defaultValue) where T : struct, Enum =>
        GetData(EventSystem.NumberOf(key))?.FloatVal ?? defaultValue;
    public static string QueryString<T>(T key, string defaultValue) where T : struct, Enum =>
        GetData(EventSystem.NumberOf(key))?.value ?? defaultValue;
}
