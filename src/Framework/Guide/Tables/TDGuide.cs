namespace Tolvane;

/// <summary>A guide through a part of the game. A text is missing only if the file lacks the whole column.</summary>
[Table("guide")]
public class TDGuide : TableRow<TDGuide>
{
    /// <summary>What starts it.</summary>
    public string? trigger { get; private set; }
    /// <summary>Values that the other cells of the row refer to.</summary>
    public string? commonParam { get; private set; }
    /// <summary>The guide that must be finished before; 0 for none.</summary>
    public int requireGuideId { get; private set; }
    /// <summary>If all of these are ready when it would start, it is skipped.</summary>
    public string? jumpTrigger { get; private set; }
}

public class TDGuideTable : Table<TDGuide>
{
    public static TDTableMetaData GetABMetaData() => GetTrialVariant();
}
