/*
 * Compares the buildings placed in the world files with the table rows that describe them, in both
 * directions. The constructor reads four worlds once the base has loaded the tables, and keeps the
 * raw files beside an index of buildings by id. The tests walk that index and use small readers
 * such as Text, Item and Ids to get at the JSON fields. Broken links go to Rule, while a missing
 * field that must be parsed throws and ends the test.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Text.Json;
using System.Text.Json.Nodes;
using Quillmar.Content;

namespace Quillmar.Game.Tests;

/// <summary>The worlds and the tables speak of the same buildings.</summary>
public class WorldTableTests : ShippedTest
{
    /// <summary>
    /// Number of the furniture world, used both in its file name and as the key of the two
    /// dictionaries.
    /// </summary>
    const int FurnitureWorld = 888;

    /// <summary>
    /// The raw files are kept because lanes and trees are read from them and not from the
    /// buildings.
    /// </summary>
    readonly Dictionary<int, JsonNode> files;

    /// <summary>The buildings of each map, by their ids.</summary>
    readonly Dictionary<int, Dictionary<int, JsonNode>> worlds;

    public WorldTableTests()
    {
        files = ((int[])[0, 1, 2, FurnitureWorld]).ToDictionary(map => map, map => ReadWorld($"map{map}"));
        // ToDictionary throws when an id occurs twice in one world, so duplicates stop the tests
        // here.
        worlds = files.ToDictionary(file => file.Key,
            file => WorldFile.Of(file.Key).Buildings.ToDictionary(building => building.Id, FieldsOf));
    }

    /// <summary>The building's own and those that it has from its kind.</summary>
    static JsonNode FieldsOf(WorldFile.Building building)
    {
        // Serialising makes a new node, so the three fields added below do not end up in the
        // building's own Fields.
        var fields = JsonSerializer.SerializeToNode(building.Fields)!;
        fields["kind"] = building.Kind;
        fields["tree"] = building.Tree;
        fields["model"] = WorldFile.KindOf(building).Model;
        return fields;
    }

    static string Text(JsonNode building, string field) => (string?)building[field] ?? "";
    /// <summary>
    /// Throws when the field is missing or names no item, so callers first make sure that the
    /// building is of a kind that has it.
    /// </summary>
    static ItemTypeEnum Item(JsonNode building, string field) => Enum.Parse<ItemTypeEnum>(Text(building, field));
    /// <summary>
    /// Compares only the beginning, so FactoryBuildingCtrller also covers
    /// FactoryBuildingCtrller_Canting.
    /// </summary>
    static bool Is(JsonNode building, string kind) => Text(building, "kind").StartsWith(kind);
    /// <summary>
    /// The text after the prefix, so FactoryBuildingCtrller_Cube gives Cube; a kind without the
    /// prefix gives null.
    /// </summary>
    static string? MachineOf(JsonNode building) =>
        Text(building, "kind").Split("FactoryBuildingCtrller_") is ["", var machine] ? machine : null;
    /// <summary>
    /// A missing list counts as empty. All() holds for an empty list, so where at least one id is
    /// required the caller also asks for a Length above 0.
    /// </summary>
    static int[] Ids(JsonNode? list) => list is JsonArray ids ? [.. ids.Select(id => (int)id!)] : [];

    [Fact]
    public void Every_building_has_its_rows_and_texts()
    {
        foreach (var (map, buildings) in worlds)
            foreach (var (id, building) in buildings)
            {
                var what = $"map {map}, building {id}";
                Rule(what, WorldFile.KindOf(WorldFile.Of(map).Buildings.Single(other => other.Id == id)) != BuildingKind.Unknown);
                // Both comparisons come before the equality. In the furniture world each id must
                // be above 8000; elsewhere 5001 and 10001 hold, but 8801 fails.
                Rule(what, id > 0 && id > 8000 == (map == FurnitureWorld || id > 10000));
                if (building["m_UnlockNeeds"] != null && !Is(building, "ForestAreaCtrller"))
                    HasText(what, $"Building_{id}");
                // Each need is a pair of item name and amount, like ["Coin",5], and at most three
                // are allowed.
                if (building["m_UnlockNeeds"] is JsonArray needs)
                    Rule(what, needs.Count <= 3
                        && needs.All(need => Enum.TryParse<ItemTypeEnum>((string?)need![0], out _) && (long)need[1]! > 0));
                // Follows m_PreBuildings down to buildings that need none. The depth stops
                // circles: if two buildings in a world of two need each other, the walk reaches
                // depth 2 and fails, while a chain without a circle never gets that deep.
                Rule(what, Opens(buildings, id, 0));
                // Only map 0 may lock buildings by player level, and then with a level from 1 to
                // 10.
                Rule(what, (int?)building["m_LockPlayerLv"] is null or >= 1 and <= 10 && (map == 0 || building["m_LockPlayerLv"] == null));

                if (Is(building, "ForestAreaCtrller"))
                    Rule(what, TreeKind.Find(Text(building, "tree")) is { } tree
                        && TDItemPriceUpgradeConfTable.GetConfsById((int)ItemTypeEnum.Wood, tree.Index) != null);
                // The forests must be in the same world as their warehouse, since the ids are
                // looked up among its buildings only.
                if (Is(building, "RawItemWarehouseCtrller"))
                    Rule(what, TDSoilConfTable.Find(id) != null && Ids(building["m_FocusForestIds"]) is { Length: > 0 } forests
                        && forests.All(buildings.ContainsKey));
                if (Is(building, "FactoryBuildingCtrller"))
                {
                    var factory = TDFactoryConfTable.GetData(id)!;
                    Rule(what, factory.prodItemType == (int)Item(building, "m_PropTypeOut") && buildings.ContainsKey(factory.sellId));
                    // On the ordinary maps the model follows from the machine, so a Canting needs
                    // Pre_Machine_Canting1. The machines of the furniture world all share one
                    // model.
                    Rule(what, Text(building, "model") == (map == FurnitureWorld
                        ? "Pre_Machine_Furniture" : $"Pre_Machine_{MachineOf(building)}1"));
                }
                // A vehicle house may have no price of its own. The goods it focuses on must be
                // what its target building makes, and must also be among its target types.
                if (Is(building, "VehicleHouseCtrller"))
                    Rule(what, TDVehicleConfTable.Find(id) != null && building["m_UnlockNeeds"] == null
                        && Item(buildings[(int)building["m_TargetBuildingId"]!], "m_PropTypeOut") == Item(building, "m_FocusType")
                        && building["m_LstTargetTypes"]!.AsArray().Any(goods => (string?)goods == Text(building, "m_FocusType")));
                // The link must hold from both ends: the counter names its factory in
                // m_LastBuilding, and that factory's row names the counter in sellId and makes the
                // goods it sells.
                if (Is(building, "SalesCounterCtrller"))
                    Rule(what, TDVehicleConfTable.Find(id) != null
                        && TDFactoryConfTable.GetData((int)building["m_LastBuilding"]!) is { } maker && buildings.ContainsKey(maker.id)
                        && maker.sellId == id && maker.prodItemType == (int)Item(building, "m_PropType"));
            }

        // The last character is the stage of the model and is cut off, so names ending in Canting1
        // and Canting2 agree. Worlds without the building are passed over.
        foreach (var star in TDResearchUpgradeConfTable.dataList)
            Rule(star, worlds.Values.Where(buildings => buildings.ContainsKey(star.buildingId))
                .All(buildings => Text(buildings[star.buildingId], "model")[..^1] == star.newPrefab[..^1]));
        // The way back: a row for soil, factory or vehicle needs a building in at least one of the
        // worlds.
        var placed = worlds.Values.SelectMany(buildings => buildings.Keys).ToHashSet();
        foreach (var id in TDSoilConfTable.dataList.Select(row => row.id)
            .Concat(TDFactoryConfTable.dataList.Select(row => row.id)).Concat(TDVehicleConfTable.dataList.Select(row => row.id)))
            Rule($"building {id}", placed.Contains(id));
    }

    [Fact]
    public void Goods_and_trucks_find_their_way()
    {
        foreach (var (map, buildings) in worlds)
        {
            var lanes = files[map]["lanes"]!.AsArray().ToDictionary(lane => Text(lane!, "name"), lane => lane!);
            foreach (var (id, building) in buildings)
            {
                var what = $"map {map}, building {id}";
                if (Is(building, "RawItemWarehouseCtrller"))
                    Rule(what, Ids(building["m_FocusForestIds"]).All(forest => files[map]["trees"]![$"{forest}"]!.AsArray().Count >= 30));
                // The lane must exist and lead on to another known lane. It needs at least two
                // points to have a direction, and seven in the furniture world.
                if (building["m_TrafficSegment"] != null)
                    Rule(what, lanes.TryGetValue(Text(building, "m_TrafficSegment"), out var lane)
                        && lane["points"]!.AsArray().Count >= (map == FurnitureWorld ? 7 : 2) && lanes.ContainsKey(Text(lane, "next")));
                // Only factories have an input to trace. A Box, for example, must name a Canting
                // whose m_PropTypeOut is its own m_PropTypeIn, while a Debarker has no machine
                // before it and needs warehouses.
                if (!Is(building, "FactoryBuildingCtrller"))
                    continue;
                // From the machine before it, else from stores.
                if (MachineOf(building) switch { "Canting" or "Cube" => "Debarker",
                    "Resawing" or "Box" => "Canting", "Refiner" or "Barrel" => "Resawing", _ => null } is { } before)
                    Rule(what, buildings[(int)(building["m_Debarker"] ?? building["m_Canting"] ?? building["m_Resawing"])!] is var source
                        && MachineOf(source) == before && Item(source, "m_PropTypeOut") == Item(building, "m_PropTypeIn"));
                else
                    Rule(what, Ids(building["m_LstWarehouseIds"] ?? building["m_LstWarehouses"]) is { Length: > 0 } stores
                        && stores.All(store => Item(buildings[store], "m_PropType") == Item(building, "m_PropTypeIn")));
            }
        }
    }

    /// <summary>All that must stand before it can stand at some time.</summary>
    static bool Opens(Dictionary<int, JsonNode> buildings, int id, int depth) =>
        depth < buildings.Count && buildings.TryGetValue(id, out var building)
            && Ids(building["m_PreBuildings"]).All(other => Opens(buildings, other, depth + 1));

    [Fact]
    public void What_the_game_asks_for_is_within_reach_on_every_map()
    {
        // The furniture world is left out here, as it has other buildings and gets its own check
        // at the end.
        foreach (var map in (int[])[0, 1, 2])
        {
            var buildings = worlds[map];
            foreach (var id in (int[])[1, 101, 201, 1001, 5001, 10001, 10002, 10003, 10004, 10005, 10006, 10011, 10012])
                Rule($"map {map}, building {id}", buildings.ContainsKey(id));
            Rule($"map {map}", TDResearchConfTable.dataList.All(research => buildings.ContainsKey(research.preBuildingId)));
            // Everybody starts with 5 coins.
            Rule($"map {map}", buildings[101]["m_UnlockNeeds"]!.ToJsonString() == """[["Coin",5]]""");
            // All upgrades together must give more experience than the first ten star levels cost.
            // A ladder of 5 levels has 4 steps, so at 3 experience each it adds 12, and an upgrade
            // shared by several buildings counts once.
            Rule($"map {map}", Points(buildings) > TDMapStarLevelTable.dataList.Take(10).Sum(level => level.exp));
            foreach (var agreement in TDFurnitureSupplyTable.dataList.Where(row => row.level == map))
            {
                // Each building with a price adds 10 to the machine progress. With 500 points from
                // upgrades of type 1 and 20 such buildings the total is 700, and the agreement
                // must ask for less than 630, which leaves a tenth to spare.
                var locked = buildings.Values.Count(building => building["m_UnlockNeeds"] != null);
                Rule(agreement, agreement.machineProgress < 0.9 * (Points(buildings, 1) + 10 * locked)
                    && agreement.workerProgress < 0.9 * Points(buildings, 2));
            }
        }
        Rule("the canting line of the guides", worlds[0].ContainsKey(2001));
        // The reminder to buy the new land comes with 800 coins.
        Rule("new land", worlds[0][10011]["m_UnlockNeeds"]!.ToJsonString() == """[["Coin",800]]""");
        // These must be open from the start, so they may not have a price.
        foreach (var id in (int[])[8801, 8811, 8881])
            Rule($"building {id}", worlds[FurnitureWorld][id]["m_UnlockNeeds"] == null);
    }

    /// <summary>The experience of all upgrades that a world's buildings sell, of one kind or of all.</summary>
    static int Points(Dictionary<int, JsonNode> buildings, int? kind = null) =>
        buildings.Keys.SelectMany(Ladders.UpgradesOf).Distinct().Select(id => TDUpgradeConfTable.GetData(id)!)
            .Where(upgrade => kind == null || upgrade.upgradeType == kind)
            .Sum(upgrade => upgrade.upgradeExp * (Ladders.LevelsOf(upgrade.id).Count - 1));
}
