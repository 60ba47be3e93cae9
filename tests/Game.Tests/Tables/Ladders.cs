/*
 * Brings the level tables of the upgrades into one shape, so that a test can ask for levels
 * without knowing the table. LevelsOf gets the handler's short name from HandlerOf, uses it as the
 * key in ladders and runs the query stored there. UpgradesOf looks for a building among yards,
 * factories and sellers in that order and gives four upgrade ids, the income upgrade last. Unknown
 * ids lead to empty results, not to exceptions.
 */
using System;
using System.Collections.Generic;

namespace Quillmar.Game.Tests;

/// <summary>The levels of all upgrades, whatever table they stand in.</summary>
static class Ladders
{
    public record Level(float Value, int Money, long Price);

    /// <summary>The levels of an upgrade, by the class that runs it.</summary>
    static readonly Dictionary<string, Func<int, List<Level>>> ladders = new()
    {
        ["BackpackUpHandler"] = id => Levels(TDBackpackConfTable.GetConfsByUpgradeId(id), row => row.capacity),
        ["CoinIncomeUpHandler"] = id => Levels(TDProdIncomeConfTable.GetConfsByUpgradeId(id), row => row.income),
        ["MoveSpdUpHandler"] = id => Levels(TDMoveSpdConfTable.GetConfsByUpgradeId(id), row => row.speed),
        ["ProdSpdUpHandler"] = id => Levels(TDProdSpdConfTable.GetConfsByUpgradeId(id), row => row.efficiency),
        ["TruckIncomeUpHandler"] = id => Levels(TDTruckIncomeConfTable.GetConfsByUpgradeId(id), row => row.income),
        ["WarehouseUpHandler"] = id => Levels(TDWarehouseConfTable.GetConfsByUpgradeId(id), row => row.capacity),
        ["WorkerCountUpHandler"] = id => Levels(TDWorkerCountConfTable.GetConfsByUpgradeId(id), row => row.count),
        ["WorkerToolUpHandler"] = id => Levels(TDWorkerToolConfTable.GetConfsByUpgradeId(id), row => row.damage),
    };

    /// <summary>
    /// The tables answer null for an upgrade without rows, which becomes an empty list here.
    /// </summary>
    static List<Level> Levels<T>(List<T>? rows, Func<T, float> value) where T : UpgradeLevelConf<T>, new() =>
        rows?.ConvertAll(row => new Level(value(row), row.costId, row.costLongVal)) ?? [];

    /// <summary>Without its namespace; empty if it has another one.</summary>
    public static string HandlerOf(int upgrade) =>
        TDUpgradeConfTable.Find(upgrade)?.handler.Split("Quillmar.Game.") is ["", var handler] ? handler : "";
    /// <summary>
    /// "Quillmar.Game.MoveSpdUpHandler" is looked up as "MoveSpdUpHandler". A name without an
    /// entry, the empty one included, has no levels.
    /// </summary>
    public static List<Level> LevelsOf(int upgrade) => ladders.TryGetValue(HandlerOf(upgrade), out var levels) ? levels(upgrade) : [];

    /// <summary>Those that a building has.</summary>
    public static int[] UpgradesOf(int building) =>
        TDSoilConfTable.Find(building) is { } yard ? [yard.workerCountUpId, yard.workerPackUpId, yard.toolUpId, yard.incomeUpId]
        : TDFactoryConfTable.Find(building) is { } factory
        ? [factory.workerCountUpId, factory.workerPackUpId, factory.efficiencyUpId, factory.incomeUpId]
        : TDVehicleConfTable.Find(building) is { } seller ? [seller.countUpId, seller.workerPackUpId, seller.packUpId, seller.incomeUpId]
        : [];
}
