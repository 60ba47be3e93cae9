/*
 * Declares the table of wagons, whose rows each carry an unlockLvl.
 */
using Tolvane;

namespace Quillmar.Game;

public class TDRailwayWagonConf : TableRow<TDRailwayWagonConf>
{
    public int unlockLvl { get; private set; }
}

public class TDRailwayWagonConfTable : Table<TDRailwayWagonConf>;
