using Quillmar.Engine;

namespace Tolvane;

/// <summary>The tables that the game loads at the start, and those that it loads only when asked to.</summary>
public static class TableConfig
{
    public static TDTableMetaData[] preLoadTableArray = [], delayLoadTableArray = [];

    static TableConfig() => Statics.OnReset(() => preLoadTableArray = delayLoadTableArray = []);
}
