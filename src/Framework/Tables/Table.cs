using System;
using System.Collections.Generic;
using System.Reflection;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// A configuration table. A table class derives from it and is used through its static members:
/// <code>
/// public class TDMoveSpdConf : TableRow&lt;TDMoveSpdConf&gt;
/// {
///     public int upgradeId { get; private set; }
///     public float speed { get; private set; }
/// }
///
/// public class TDMoveSpdConfTable : Table&lt;TDMoveSpdConf&gt;
/// {
/// static readonly View&lt;Dictionary&lt;int, List&lt;TDMoveSpdConf&gt;&gt;&gt; s_ByUpgrade = new(rows => rows.ListsBy(row =>
/// row.upgradeId));
///     public static List&lt;TDMoveSpdConf&gt;? GetConfsByUpgradeId(int upgradeId) => s_ByUpgrade.Value.GetValueOrDefault(upgradeId);
/// }
/// </code>
/// </summary>
public abstract class Table<TKey, TRow> where TKey : notnull where TRow : TableRow<TKey, TRow>, new()
{
    static volatile TableRows<TKey, TRow> s_Rows = NewRows();

    static Table() => Statics.OnReset(() => (s_Rows, fileDataCache) = (NewRows(), null));

    static TableRows<TKey, TRow> NewRows() => new(typeof(TRow).Name);

    public static TDTableMetaData metaData { get; } =
        MetaDataOf(typeof(TRow).GetCustomAttribute<TableAttribute>()?.FileName ?? typeof(TRow).Name["TD".Length..]);

    /// <summary>The file that was read last.</summary>
    public static byte[]? fileDataCache { get; private set; }

    public static int count => s_Rows.ByKey.Count;

    /// <summary>In the order of the file. For reading only.</summary>
    public static List<TRow> dataList => s_Rows.InFileOrder;

    public static TRow? GetData(TKey key)
    {
        var row = Find(key);
        if (row == null)
            Log.w("Can't find key {0} in {1}", key, typeof(TRow).Name);
        return row;
    }

    /// <summary>For rows that need not be there.</summary>
    public static TRow? Find(TKey key) => s_Rows.ByKey.GetValueOrDefault(key);

    /// <summary>Replaces all rows at once. From any thread.</summary>
    public static void Parse(byte[] fileData) => Parse(fileData, metaData.tableName);
    public static void Reload(byte[] fileData) => Parse(fileData);

    static void Parse(byte[] fileData, string tableName)
    {
        fileDataCache = fileData;
        Use(TableRow<TKey, TRow>.ReadTable(fileData, tableName));
        Log.i("Parse Success " + typeof(TRow).Name);
    }

    private protected static void Use(IEnumerable<TRow> found)
    {
        var rows = NewRows();
        foreach (var row in found)
            rows.OnAddRow(row.id, row);
        s_Rows = rows;
    }

    static TDTableMetaData MetaDataOf(string tableName) => new(fileData => Parse(fileData, tableName), tableName);

    /// <summary>
    /// The same table from a file whose name ends like this, such as another balance of the game; without such a file, its own.
    /// </summary>
    protected static TDTableMetaData GetVariant(string suffix)
    {
        var name = metaData.tableName + suffix;
        return FileMgr.S.FileExists(TableHelper.GetTableFilePath(name)) ? MetaDataOf(name) : metaData;
    }

    /// <summary>The variant if the player's group tries another balance.</summary>
    protected static TDTableMetaData GetTrialVariant(string suffix = "_Test") =>
        GetVariant(ABMgr.S.GetGroup(ABTestEnum.GameConf) != 0 ? suffix : "");

    /// <summary>
    /// Something worked out from all rows, such as an index by another column: on first use, and anew after the table
    /// was read again. Main thread only.
    /// </summary>
    protected sealed class View<TValue>(Func<List<TRow>, TValue> build)
    {
        List<TRow>? source;
        TValue value = default!;

        public TValue Value
        {
            get
            {
                if (source != dataList)
                    value = build(source = dataList);
                return value;
            }
        }
    }
}

/// <summary>A table whose rows are known by a number.</summary>
public abstract class Table<TRow> : Table<int, TRow> where TRow : TableRow<TRow>, new();
