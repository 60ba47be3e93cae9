using System;
using System.Collections.Generic;
using System.IO;
using System.Reflection;
using System.Text;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// Texts of the current language, from a file of two columns: the key, then the text, in which "\n" is a line break. Used
/// through the static members of the tables that derive from it.
/// </summary>
public abstract class TextTable<TTable> where TTable : TextTable<TTable>
{
    static readonly string s_RowClass = typeof(TTable).Name[..^"Table".Length];
    static volatile TableRows<string, TDLanguage> s_Rows = new(s_RowClass);

    /// <summary>The common texts that the game came with. Nobody reads them before one is missed.</summary>
    static volatile Lazy<TableRows<string, TDLanguage>> s_Original = new(ReadOriginal);

    static TextTable() => Statics.OnReset(() => (s_Rows, s_Original) = (new(s_RowClass), new(ReadOriginal)));

    /// <summary>The file that serves every language without one of its own.</summary>
    public static TDTableMetaData metaData { get; } =
        MetaDataOf(typeof(TTable).GetCustomAttribute<TableAttribute>()?.FileName ?? s_RowClass["TD".Length..]);

    static TDTableMetaData MetaDataOf(string tableName) => new(fileData => Use(Read(fileData, tableName)), tableName);

    public static int count => s_Rows.ByKey.Count;
    public static List<TDLanguage> dataList => s_Rows.InFileOrder;

    public static TDTableMetaData GetLanguageMetaData()
    {
        var name = FormatTableName(metaData.tableName, I18Mgr.S.langugePrefix);
        return FileMgr.S.FileExists(TableHelper.GetTableFilePath(name)) ? MetaDataOf(name) : metaData;
    }

    public static string FormatTableName(string rawName, string key) => $"{rawName}_{key}";

    public static void Parse(byte[] fileData) => Use(Read(fileData, metaData.tableName));
    public static void Reload(byte[] fileData) => Parse(fileData);

    /// <summary>What a translation lacks is taken from the one that the game came with, then from the common file.</summary>
    internal static TableRows<string, TDLanguage> Read(byte[] fileData, string tableName)
    {
        var rows = new TableRows<string, TDLanguage>(s_RowClass);
        Fill(rows, fileData, tableName);
        if (tableName != metaData.tableName)
        {
            // The player's own one may be older than the game, or damaged.
            var path = TableHelper.GetTableFilePath(tableName);
            var shipped = FilePath.streamingAssetsPath + path;
            if (FilePath.GetResPathInPersistentOrStream(path) != shipped)
                Fill(rows, FileMgr.S.ReadSyncByAbsoluteFilePath(shipped), tableName);
            Fill(rows, FileMgr.S.ReadSync(TableHelper.GetTableFilePath(metaData.tableName)), metaData.tableName);
        }
        if (rows.ByKey.Count == 0 && (rows = s_Original.Value).ByKey.Count == 0)
            throw new InvalidDataException($"{tableName} holds no text");
        Log.i("Parse Success " + s_RowClass);
        return rows;
    }

    static void Fill(TableRows<string, TDLanguage> rows, byte[]? fileData, string tableName)
    {
        try
        {
            foreach (var text in fileData == null ? [] : ReadRows(fileData, tableName).InFileOrder)
                if (!rows.ByKey.ContainsKey(text.id))
                    rows.OnAddRow(text.id, text);
        }
        catch (InvalidDataException exception)
        {
            Log.e(exception.Message);
        }
    }

    static TableRows<string, TDLanguage> ReadOriginal()
    {
        var text = MendedJson.Original(TableHelper.GetTableFilePath(metaData.tableName));
        return text == "" ? new(s_RowClass) : ReadRows(Encoding.UTF8.GetBytes(text), metaData.tableName);
    }

    static TableRows<string, TDLanguage> ReadRows(byte[] fileData, string tableName)
    {
        var rows = new TableRows<string, TDLanguage>(s_RowClass);
        var reader = new DataStreamReader(fileData, tableName);
        for (var i = 0; i < reader.GetRowCount(); i++)
        {
            var key = reader.ReadString();
            var text = "";
            for (var column = reader.MoreFieldOnRow(); column != -1; column = reader.MoreFieldOnRow())
                if (column == 1)
                    text = reader.ReadString().Replace("\\n", "\n");
                else
                    reader.SkipField();
            rows.OnAddRow(key, new(key, text));
        }
        return rows;
    }

    internal static void Use(TableRows<string, TDLanguage> rows) => s_Rows = rows;

    /// <summary>The key itself, and an error in the log, if there is no such text.</summary>
    public static string Get(string? key)
    {
        if (!Helper.IsConfigStringValid(key))
            return "";
        // A damaged file may have lost it, or there is none.
        if ((s_Rows.ByKey.GetValueOrDefault(key!) ?? s_Original.Value.ByKey.GetValueOrDefault(key!)) is { } text)
            return text.value;
        // As long as there are no texts at all, none is missing.
        Action<string, object?[]> tell = count > 0 ? Log.e : Log.w;
        tell("Can't find key {0} in {1}", [key, s_RowClass]);
        return key!;
    }

    public static bool TryGet(string key, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out string? text)
    {
        text = s_Rows.ByKey.GetValueOrDefault(key)?.value;
        return text != null;
    }

    /// <summary>Fills "{0}" and the like. A text whose places do not fit stays as it is.</summary>
    public static string GetFormat(string key, params object?[] args)
    {
        var text = Get(key) is { Length: > 0 } found ? found : key;
        try
        {
            return string.Format(text, args);
        }
        catch (FormatException)
        {
            Log.e("The text {0} in {1} cannot be filled with {2} values: {3}", key, s_RowClass, args.Length, text);
            return text;
        }
    }

    public static void DumppAllKey()
    {
        for (var i = dataList.Count - 1; i >= 0; i--)
            Log.i(dataList[i].id);
    }
}
