namespace Tolvane;

/// <summary>Takes the content of a table's file. Usually on a worker thread.</summary>
public delegate void DTableOnParse(byte[] fileData);

/// <summary>A table that can be loaded: its file's name and who reads it.</summary>
public sealed class TDTableMetaData(DTableOnParse? onParse, string tableName)
{
    public string tableName { get; set; } = tableName;
    public DTableOnParse? onParse { get; } = onParse;
}
