/*
 * Checks the shipped tables against each other: the levels of upgrades, the buildings and roles
 * that own them, the goods made and sold, and the prices. Most checks go through Rule, which names
 * the row at fault. LevelsOf and HandlerOf find the levels of an upgrade and the name of the
 * handler that applies it. The handler's name decides which rules hold for the values, and whether
 * a building may use the upgrade in a given column. Ids from 8000 on belong to the furniture world
 * and follow rules of their own.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Content;
using Tolvane;
using static Quillmar.Game.Tests.Ladders;

namespace Quillmar.Game.Tests;

/// <summary>Upgrades, the buildings that have them, goods and prices.</summary>
public class EconomyTests : ShippedTest
{
    [Fact]
    public void Upgrades_have_levels_that_get_better_and_dearer()
    {
        foreach (var upgrade in TDUpgradeConfTable.dataList)
        {
            var (levels, handler) = (LevelsOf(upgrade.id), HandlerOf(upgrade.id));
            Rule(upgrade, levels.Count > 0);
            Rule(upgrade, upgrade.des != "" && upgrade.upgradeType is >= 0 and <= 3 && upgrade.upgradeExp >= 0);
            HasText(upgrade, upgrade.upgradeIcon);
            // The rules below read the first and last level and would throw on an empty list.
            if (levels.Count == 0)
                continue;
            // The first level is what one starts with and costs nothing. After it either all are
            // free, like 0, 0, 0, or the prices rise, like 0, 50, 90.
            Rule(upgrade, levels[0].Price == 0 && (levels.All(level => level.Price == 0) || Rises(levels.Select(level => level.Price))));
            // All levels are paid in the same currency. The three names after "is" form one
            // pattern, so the check of the first half applies to each of them.
            Rule(upgrade, levels.All(level => level.Money == levels[0].Money)
                && (ItemTypeEnum)levels[0].Money is ItemTypeEnum.Coin or ItemTypeEnum.Gem or ItemTypeEnum.Crystal);
            // Production speed is a time per piece, so its values have to fall and are negated for
            // Rises. The last must stay above 0.1. Values of the other handlers may repeat but not
            // fall.
            Rule(upgrade, handler == "ProdSpdUpHandler" ? Rises(levels.Select(level => -level.Value)) && levels[^1].Value > 0.1f
                : NeverFalls(levels.Select(level => level.Value)));
            // The value is the number of workers and equals the position: 0 at the first level, 6
            // at the seventh. Worker ids go down from -100 times the building, so a hundred
            // workers more would reach the ids of the next building.
            Rule(upgrade, handler != "WorkerCountUpHandler"
                || levels.Count < 100 && levels.Select((level, i) => level.Value == i).All(counts => counts));
            Rule(upgrade, handler != "MoveSpdUpHandler" || levels[0].Value >= 5 && levels[^1].Value <= Define.MAX_PLAYER_MOVESPD);
            Rule(upgrade, handler != "BackpackUpHandler" || levels[0].Value >= 1);
            // An upgrade raises those bound to it, so each must exist and none may lead back to
            // it. Raises follows the bonds and takes a chain deeper than 20 for a circle, which
            // also ends the search in circles that do not include the upgrade itself.
            Rule(upgrade, upgrade.lstBindUpIds.All(bound => TDUpgradeConfTable.Find(bound) != null && !Raises(bound, upgrade.id)));
        }
        // Each kind of level has its own table, and a row there is only right for an upgrade with
        // the matching handler.
        CheckLadder(TDBackpackConfTable.dataList, "BackpackUpHandler");
        CheckLadder(TDProdIncomeConfTable.dataList, "CoinIncomeUpHandler");
        CheckLadder(TDMoveSpdConfTable.dataList, "MoveSpdUpHandler");
        CheckLadder(TDProdSpdConfTable.dataList, "ProdSpdUpHandler");
        CheckLadder(TDTruckIncomeConfTable.dataList, "TruckIncomeUpHandler");
        CheckLadder(TDWarehouseConfTable.dataList, "WarehouseUpHandler");
        CheckLadder(TDWorkerCountConfTable.dataList, "WorkerCountUpHandler");
        CheckLadder(TDWorkerToolConfTable.dataList, "WorkerToolUpHandler");
    }

    /// <summary>A circle would raise all of its upgrades to the top for one payment.</summary>
    static bool Raises(int upgrade, int other, int depth = 0) =>
        depth > 20 || upgrade == other
            || TDUpgradeConfTable.Find(upgrade)?.lstBindUpIds.Any(bound => Raises(bound, other, depth + 1)) == true;

    /// <summary>
    /// The ids of a table have to count up without regard to the upgrade, and every row must belong
    /// to an upgrade with the given handler.
    /// </summary>
    void CheckLadder<T>(List<T> rows, string handler) where T : UpgradeLevelConf<T>, new()
    {
        Rule(handler, Counts(rows.Select(row => row.id)));
        foreach (var row in rows)
            Rule(row, HandlerOf(row.upgradeId) == handler);
    }

    /// <summary>Their columns end with "UpId".</summary>
    [Fact]
    public void Whoever_names_an_upgrade_names_one_that_exists()
    {
        CheckUpgrades(TDRoleConfTable.dataList);
        CheckUpgrades(TDSoilConfTable.dataList);
        CheckUpgrades(TDFactoryConfTable.dataList);
        CheckUpgrades(TDVehicleConfTable.dataList);
    }

    void CheckUpgrades<T>(List<T> rows) where T : TableRow<T>, new()
    {
        // Columns are found by the end of their name, so a new one is checked without a change
        // here. It has to be an int, or the cast below throws.
        foreach (var column in typeof(T).GetProperties().Where(column => column.Name.EndsWith("UpId")))
            foreach (var row in rows)
            {
                var upgrade = (int)column.GetValue(row)!;
                Rule($"{row}, {column.Name} {upgrade}", TDUpgradeConfTable.Find(upgrade) != null);
                // A role also lists its upgrades, and the list must contain those named in
                // columns. Rows of other tables pass.
                Rule($"{row}, {column.Name}", row is not TDRoleConf role || role.upgrades.Contains(upgrade));
            }
    }

    [Fact]
    public void Buildings_name_the_right_upgrades_and_staff()
    {
        // Collects the upgrades of all owners, to find any that has two owners or none.
        var owned = new List<int>();
        foreach (var row in TDRoleConfTable.dataList)
        {
            Owns(row, (row.packUpId, "BackpackUpHandler"), (row.spdUpId, "MoveSpdUpHandler"),
                (row.toolUpId, "WorkerToolUpHandler"), (row.incomeUpId, "CoinIncomeUpHandler"));
            // Owns has already added the four from the columns, which the role's list contains
            // too. Only the others are added, or they would look like upgrades with two owners.
            owned.AddRange(row.upgrades.Except(owned));
        }
        foreach (var row in TDFactoryConfTable.dataList)
            Owns(row, (row.workerCountUpId, "WorkerCountUpHandler"), (row.workerPackUpId, "BackpackUpHandler"),
                (row.efficiencyUpId, "ProdSpdUpHandler"), (row.incomeUpId, "CoinIncomeUpHandler"));
        // Docks of the first worlds have an upgrade for truck income, shops from 8000 on one for
        // coins.
        foreach (var row in TDVehicleConfTable.dataList)
            Owns(row, (row.countUpId, "WorkerCountUpHandler"), (row.workerPackUpId, "BackpackUpHandler"),
                (row.packUpId, "WarehouseUpHandler"), (row.incomeUpId, row.id < 8000 ? "TruckIncomeUpHandler" : "CoinIncomeUpHandler"));
        foreach (var row in TDSoilConfTable.dataList)
            // The store of the furniture world sells no upgrades: its four are one that never rises.
            if (row.id == 8811)
                Rule(row, LevelsOf(row.incomeUpId).Count > 0 && row.incomeUpId == row.toolUpId
                    && row.incomeUpId == row.workerPackUpId && row.incomeUpId == row.workerCountUpId);
            else
                Owns(row, (row.workerCountUpId, "WorkerCountUpHandler"), (row.workerPackUpId, "BackpackUpHandler"),
                    (row.toolUpId, "WorkerToolUpHandler"), (row.incomeUpId, "CoinIncomeUpHandler"));

        // The store 8811 is left out of the list, because its one upgrade in four columns would
        // count as a repetition.
        Assert.Distinct(owned);
        // The other way round: an upgrade without an owner could not be bought anywhere. Only that
        // of store 8811 is excused.
        foreach (var upgrade in TDUpgradeConfTable.dataList)
            Rule(upgrade, owned.Contains(upgrade.id) || upgrade.id == TDSoilConfTable.GetData(8811)!.incomeUpId);
        Assert.Equal(1, TDRoleConfTable.GetData(Define.PLAYER_ROLE_ID)!.packUpId);

        // The upgrade bubble over a building is found by the kind of its picture.
        CheckStaff(TDSoilConfTable.dataList, row => row.workerType, row => row.enterIcon, "");
        // The last argument is the word that the icon's name must contain. The empty one for yards
        // demands that none of the three words occurs.
        CheckStaff(TDFactoryConfTable.dataList, row => row.workerType, row => row.enterIcon, "Machine");
        CheckStaff(TDVehicleConfTable.dataList, row => row.workerType, row => row.enterIcon, "Car");
        // Roles have no column for their staff, so the row 8 is given for all of them.
        CheckStaff(TDRoleConfTable.dataList, _ => 8, row => row.enterIcon, "Employment");
        // Splitting an empty text gives one empty part, so this refuses an empty column as well as
        // a doubled or trailing bar.
        foreach (var row in TDRoleWorkerConfTable.dataList)
            Rule(row, row.prefabs.Split('|').All(prefab => prefab != ""));

        // Checks that each column leads to an upgrade of the right kind and adds the ids to the
        // owned ones of the enclosing test.
        void Owns(object row, params (int Id, string Handler)[] upgrades)
        {
            Rule(row, upgrades.All(upgrade => HandlerOf(upgrade.Id) == upgrade.Handler));
            owned.AddRange(upgrades.Select(upgrade => upgrade.Id));
        }
    }

    /// <summary>
    /// The first of the three words found in the icon's name is its kind, and without any the kind
    /// is empty. The staff must have a row of its own.
    /// </summary>
    void CheckStaff<T>(List<T> rows, Func<T, int> staff, Func<T, string> icon, string kind)
    {
        foreach (var row in rows)
            Rule(row, TDRoleWorkerConfTable.Find(staff(row)) != null
                && (((string[])["Machine", "Employment", "Car"]).FirstOrDefault(icon(row).Contains) ?? "") == kind);
    }

    [Fact]
    public void Buildings_make_what_somebody_sells()
    {
        // The code refers to these buildings by constants, so the tables must keep their ids, each
        // in the table of its kind.
        foreach (var id in (int[])[NamedBuildings.FirstLogYard, NamedBuildings.SecondLogYard])
            Rule(id, TDSoilConfTable.Find(id) != null);
        foreach (var id in (int[])[NamedBuildings.FirstDebarker, NamedBuildings.FirstBeamSaw, NamedBuildings.ChairMaker])
            Rule(id, TDFactoryConfTable.Find(id) != null);
        foreach (var id in (int[])[NamedBuildings.FirstDock, NamedBuildings.ChairShop])
            Rule(id, TDVehicleConfTable.Find(id) != null);
        // No two yards may share a production line.
        Assert.Distinct(TDSoilConfTable.dataList.Select(row => row.prodLineId));

        // A yard has no column for its product: it is wood, and chairs for the store of the
        // furniture world.
        foreach (var row in TDSoilConfTable.dataList)
            CheckLine(row, row.id, row.prodLineId, row.sellId, row.id == 8811 ? ItemTypeEnum.Chair1 : ItemTypeEnum.Wood);
        foreach (var row in TDFactoryConfTable.dataList)
        {
            CheckLine(row, row.id, row.prodLineId, row.sellId, (ItemTypeEnum)row.prodItemType);
            Rule(row, row.prodItemNum >= 1);
        }
        foreach (var row in TDVehicleConfTable.dataList)
        {
            HasText(row, $"Building_{row.id}");
            Rule(row, row.id != 8000);
        }
        // Else trucks come and go, and nothing is ever sold.
        Rule("kinds.json, m_MaxRequestCount of a dock", (int)ReadWorld("kinds")["VehicleHouseCtrller"]!["m_MaxRequestCount"]! > 0);

        // A store keeps the size it is built with until its upgrade rises.
        foreach (var upgrade in TDWarehouseConfTable.GetConfDictByUpgradeId())
            Rule(upgrade.Value[0],
                upgrade.Value[0].capacity == (TDSoilConfTable.Find(upgrade.Key) != null ? Define.WAREHOUSE_DEFAULT_INIT_CAPACITY
                    : TDVehicleConfTable.Find(upgrade.Key) != null ? Define.SALES_COUNTER_INIT_CAPACITY : -1));
    }

    /// <summary>
    /// Follows one building to its sale: it has a name, its seller is a vehicle building, its line
    /// fits its world, and its product has prices for that line.
    /// </summary>
    void CheckLine(object row, int id, int line, int seller, ItemTypeEnum product)
    {
        HasText(row, $"Building_{id}");
        Rule(row, TDVehicleConfTable.Find(seller) != null);
        // 8000 divides the worlds and is no building.
        Rule(row, id < 8000 ? woods.Contains(line) : id > 8000 && line == 101);
        Rule(row, TDItemPriceUpgradeConfTable.GetConfsById((int)product, VariantOf(product, line)) != null);
    }

    /// <summary>
    /// Furniture has prices under this one variant, whatever line it comes from.
    /// </summary>
    const int FurnitureVariant = 7;

    /// <summary>Each kind of tree has its models and its prices.</summary>
    static readonly int[] woods = [.. TreeKind.All.Select(kind => kind.Index)];

    static int VariantOf(ItemTypeEnum item, int line) => ItemKind.Of(item).IsFurniture ? FurnitureVariant : line;

    [Fact]
    public void Goods_can_be_shown_piled_and_sold()
    {
        foreach (var type in Enum.GetValues<ItemTypeEnum>().Where(type => type != ItemTypeEnum.None))
        {
            // Past this check both the record and the row are known to exist. A good that lacks
            // one is reported, and the loop goes on with the next.
            if (ItemKind.All.FirstOrDefault(kind => kind.Type == type) is not { } kind || TDItemConfTable.Find((int)type) is not { } row)
            {
                Rule($"{type} ({type:D})", false, "must have a record in ItemKind and a row in ItemConf");
                continue;
            }
            Rule(row, row.icon != "");
            // Currencies need an icon only, as they have no models, piles or prices to check.
            if (type.IsCurrency())
                continue;
            // Furniture has one model. Other goods have one without a tree, number 0, and one for
            // each tree in the order of woods: with trees 1 and 2 a template T gives "T0|T1|T2".
            var models = kind.IsFurniture ? kind.Template : string.Join('|', woods.Prepend(0).Select(wood => $"{kind.Template}{wood}"));
            Rule($"ItemConf, models of {type}", row.prefab == models, $"must be {models}");
            // Compares two truths: parcels have exactly 3 in a row of the stack, and nothing else
            // may have 3.
            Rule(row, row.stackRowCount == 3 == kind.IsParcel);
            Rule(row, row.recyclePriceVal > 0 && row.offsetPos.Y > 0 && row.backOffsetPos.Y > 0);
            // An offset is a text of three numbers parted by bars.
            foreach (var offset in (string[])[row.posOffset, row.backPosOffset])
                Rule(row, offset.Split('|') is { Length: 3 } parts && parts.All(part => float.TryParse(part, out _)));
            foreach (var variant in kind.IsFurniture ? [FurnitureVariant] : woods)
                Rule($"{type}, kind of wood {variant}", TDItemPriceUpgradeConfTable.GetConfsById((int)type, variant) != null,
                    "must have prices in ItemPriceUpgradeConf");
        }

        Rule("prices", Counts(TDItemPriceUpgradeConfTable.dataList.Select(row => row.id)));
        foreach (var (type, variants) in TDItemPriceUpgradeConfTable.GetConfsDictByType())
            foreach (var (variant, levels) in variants)
            {
                // The reverse of the check above: no prices for unknown types, for types before
                // Wood, or for a variant that the good does not come in.
                Rule(levels[0], Enum.IsDefined((ItemTypeEnum)type) && type >= (int)ItemTypeEnum.Wood
                    && (ItemKind.Of((ItemTypeEnum)type).IsFurniture ? variant == FurnitureVariant : woods.Contains(variant)));
                // The price is for all pieces together and must divide evenly: 12 for 4 pieces is
                // 3 each, while 10 for 4 is refused. The price of a single piece has to be at
                // least 1 and rise with the level.
                Rule(levels[0], levels.All(row => row.pieces >= 1 && row.sellPrice % row.pieces == 0 && row.sellPrice >= row.pieces)
                    && Rises(levels.Select(row => row.sellPrice / row.pieces)));
            }

        // Each level of a seller's income is a level of the prices.
        foreach (var yard in TDSoilConfTable.dataList)
            Rule(yard, woods.All(variant => HasLevels(yard.incomeUpId, ItemTypeEnum.Wood, variant)));
        // Docks sell squared wood of every tree. A shop sells what the factories that name it as
        // seller make, so only those products need enough levels.
        foreach (var seller in TDVehicleConfTable.dataList)
            Rule(seller, seller.id < 8000
                ? woods.All(variant => HasLevels(seller.incomeUpId, ItemTypeEnum.WoodSquare, variant))
                : TDFactoryConfTable.dataList.Where(factory => factory.sellId == seller.id)
                .All(factory => HasLevels(seller.incomeUpId, (ItemTypeEnum)factory.prodItemType, FurnitureVariant)));
        // The income of a truck is used as a variant of squared wood and has to be whole: 2.5
        // would be cut to 2 and find prices, but fails the comparison.
        foreach (var row in TDTruckIncomeConfTable.dataList)
            Rule(row, TDItemPriceUpgradeConfTable.GetConfsById((int)ItemTypeEnum.WoodSquare, (int)row.income) != null
                && row.income == (int)row.income);
    }

    /// <summary>
    /// Prices may have more levels than the income but not fewer. Without any prices the comparison
    /// with null is false, so that fails too.
    /// </summary>
    static bool HasLevels(int income, ItemTypeEnum item, int variant) =>
        TDItemPriceUpgradeConfTable.GetConfsById((int)item, variant)?.Count >= LevelsOf(income).Count;
}
