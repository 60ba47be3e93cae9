using Tolvane;

namespace Quillmar.Game;

/// <summary>Loads the game's tables, and the texts again when the player chooses another language.</summary>
public sealed class TableModule : AbstractTableModule
{
    protected override void InitPreLoadTableMetaData() =>
        (TableConfig.preLoadTableArray, TableConfig.delayLoadTableArray) = (GameTables.PreLoaded, []);

    protected override void OnTableLoadFinish() => TDConstTable.InitArrays(typeof(ConstType));
}
