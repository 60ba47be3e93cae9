/*
 * Gives the tests of saves a complete small game: a simulated clock, a few table rows, listeners
 * for the EventID events and the five managers that own the saved records. Begin sets this up,
 * both for a new test and in Restart, which closes the game, clears the static state and starts
 * again on the same data folder. LoadText and TextOf pass records in and out as plain text. Tests
 * read events through Heard, which also empties the list.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Reflection;
using System.Text;
using Quillmar.Engine;
using Quillmar.Tests;
using Tolvane;

namespace Quillmar.Game.Tests;

/// <summary>A new game at noon of a fixed day, with small tables of its own.</summary>
public abstract class RecordsTest : GameTest
{
    /// <summary>
    /// Asked for anew each time, because a restart replaces the records; a record kept in a
    /// variable from before is the old one.
    /// </summary>
    protected static WorldData World => WorldInfoMgr.data;
    protected static GameData Player => PlayerInfoMgr.data;

    /// <summary>All events since the last question, such as "OnPackItemAdd(1,1)".</summary>
    readonly List<string> events = [];

    protected readonly string[] HeardWhileLoading;

    protected RecordsTest()
    {
        Begin(new(2026, 5, 4, 12, 0, 0));
        HeardWhileLoading = Heard();
    }

    void Begin(DateTime now)
    {
        // The order matters: new records take their dates from the clock, and the managers load
        // and convert saves with the help of the tables. The listeners come before the managers
        // too, or HeardWhileLoading would miss what loading tells.
        Clock.Simulate(now);
        Assets.Register(Assembly.Load("Quillmar.Content"));
        foreach (var id in Enum.GetValues<EventID>())
            EventSystem.S.Register(id, (_, args) =>
                events.Add($"{id}({string.Join(",", args.Select(arg => arg is DataDirtyHandler ? "record" : arg))})"));
        ParseTables();
        _ = new PlayerInfoMgr();
        _ = new WorldInfoMgr();
        _ = new RailwayInfoMgr();
        _ = new HometownInfoMgr();
        _ = new BattleInfoMgr();
    }

    static void ParseTables()
    {
        // Many expected numbers rest on these rows. With level 2 at 100, for instance, 130
        // experience gives level 2 and 30 left over.
        Parse(TDMapStarLevelTable.metaData, "Id Exp", "1 0", "2 100", "3 150", "4 500");
        Parse(TDMapStarConstTable.metaData, "Id Exp", "0 30", "5 40");
        Parse(TDSoilConfTable.metaData, "Id", "101");
        Parse(TDFactoryConfTable.metaData, "Id", "1001", "8801");
        Parse(TDVehicleConfTable.metaData, "Id", "5001");
        // The handler is found by its full type name, so renaming or moving ThreeLevels means
        // changing this row.
        Parse(TDUpgradeConfTable.metaData, "Id Handler UpgradeExp",
            "7 Quillmar.Game.Tests.ThreeLevels 10", "8 Quillmar.Game.Tests.Nobody 10");
        Parse(TDResearchUpgradeConfTable.metaData, "Id BuildingId", "1 1001");
        Parse(TDFurnitureSupplyTable.metaData, "Id", "1", "2", "3", "4");
        Parse(TDFurnitureReviewConfTable.metaData, "Id Exp", "1 20000");
        Parse(TDBattlePlayerExpConfTable.metaData, "Id NeedExp", "1 10", "2 20", "3 -1");
        Parse(TDBattleLevelConfTable.metaData, "Id", "1", "2");
        Parse(TDRailwayLevelConfTable.metaData, "Id ItemValue", "1 1#2", "2 1#2");
        Parse(TDRailwayUpgradeConfTable.metaData, "Id TypeId Value CostVal", "1 1 1 5", "2 1 2 0", "3 3 3 0");
        Parse(TDRailwayMineConfTable.metaData, "Id MineIndex Profit", "1 1 0", "2 1 25", "3 1 50");
    }

    /// <summary>
    /// The column line goes in three times because data begins on the fourth line of a table.
    /// Spaces become tabs, so "1 0" is two cells and a value cannot contain a space.
    /// </summary>
    protected static void Parse(TDTableMetaData table, string columns, params string[] rows) =>
        table.onParse!(Encoding.UTF8.GetBytes(
            string.Concat(rows.Prepend(columns).Prepend(columns).Prepend(columns).Select(row => row.Replace(' ', '\t') + "\n"))));

    /// <summary>The player closes the game and comes back later.</summary>
    protected void Restart(TimeSpan later = default)
    {
        App.Close();
        // Both values are static state that the reset wipes, so they are read before it. The
        // folder is put back so that the new game finds the files written on closing.
        var (folder, now) = (DataFolder.Path, Clock.WallTime);
        Statics.Reset();
        (DataFolder.Path, Assets.IsImmediate) = (folder, true);
        events.Clear();
        Begin(now + later);
    }

    protected static string TextOf<T>() where T : IDataClass, new() => Plain<T, string>(() => DataClassHandler<T>.GetDataString()!);

    /// <summary>As if this had been saved before.</summary>
    protected static void LoadText<T>(string text) where T : IDataClass, new() =>
        Assert.True(Plain<T, bool>(() => DataClassHandler<T>.LoadFromDataString(text)));

    static TResult Plain<T, TResult>(Func<TResult> work) where T : IDataClass, new()
    {
        // Turned off just for the work at hand, so that the files themselves are still written the
        // usual way. The switch belongs to one record type.
        DataClassHandler<T>.ENCRY = false;
        var result = work();
        DataClassHandler<T>.ENCRY = true;
        return result;
    }

    protected string[] Heard()
    {
        var heard = events.ToArray();
        events.Clear();
        return heard;
    }
}

/// <summary>An upgrade with three levels, each of which costs 10 coins.</summary>
public class ThreeLevels : AbstractUpgradeHandler
{
    public int NewRecords;

    /// <summary>
    /// Three is the level that the old save in MigrationTests holds for upgrade 7, so it is kept
    /// there as it stands.
    /// </summary>
    public ThreeLevels() => m_MaxLevel = 3;

    public override void InitNewData() => NewRecords++;
    public override int GetUpgradeCostType() => (int)ItemTypeEnum.Coin;
    public override long GetUpgradeCostVal() => 10;
}
