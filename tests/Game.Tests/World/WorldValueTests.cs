/*
 * Checks values that the world as a whole yields: paid minutes of absence, water colour, the price
 * behind rewards, and progress. The tests set up saved data, then ask FarmMgr or send the event
 * that makes the world react. The last one stands apart and goes through the table of panels,
 * where FaultOf returns a sentence for a broken panel and null for a good one.
 */
using System;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class WorldValueTests : YardTest
{
    /// <summary>
    /// Part minutes are dropped: 14399 / 60 is 239.98 and pays 239. From 14400 s on it stays at
    /// 240.
    /// </summary>
    [Theory]
    [InlineData(300, 5)]
    [InlineData(14399, 239)]
    [InlineData(14400, 240)]
    [InlineData(1e6, 240)]
    public void Four_hours_away_are_paid_at_most(double seconds, int minutes) => Assert.Equal(minutes, FarmMgr.MinutesOf(seconds));

    [Theory]
    [InlineData(1, 1)]
    [InlineData(4, 0)]
    public void Water_takes_on_the_colours_of_the_map(int map, float red)
    {
        Maps.SetLastPlayNormalMapIndex(map);
        var water = new SceneObject("Water").Add<MeshRenderer>();
        // The red of each entry is its index, so the colour tells which one was taken. Map 4 lies
        // beyond the three entries and gets the first; counting round would have given red 1.
        water.Object.Add(new WaterColorCtrller { m_WaterMesh = water,
            m_LstColorParams = [.. Enumerable.Range(0, 3).Select(i => new WaterColorParam { colorBase = new(i, 0, 1, 1) })] });
        EventSystem.S.Send(EventID.OnWorldLoaded);
        Assert.Equal(new(red, 0, 1, 1), water.Shown.GetVector("_WaterColor"));
        // The colour belongs to this mesh's own material; the shared one stays untouched, or other
        // meshes using it would change as well.
        Assert.Equal(default, water.SharedMaterial.GetVector("_WaterColor"));
    }

    [Fact]
    public void Rewards_are_counted_in_the_best_goods_that_the_player_can_sell()
    {
        Assert.Equal(0, FarmMgr.S.GetMostValuableItemPrice());
        RestartWith(101, 1001);
        Maps.GetCurMapUpgradeData().AddUpgradeItem(TDVehicleConfTable.GetData(5001)!.incomeUpId);
        var logs = TDItemPriceUpgradeConfTable.GetBonusPriceByLevel((int)ItemTypeEnum.Wood, 1, 1);
        var peeled = TDItemPriceUpgradeConfTable.GetBonusPriceByLevel((int)ItemTypeEnum.PeeledWood, 1, 1);
        // The dearer of the two goods counts, times 1.5 from the added income upgrade, and the
        // cast drops any fraction.
        Assert.Equal((long)(Math.Max(logs, peeled) * 1.5f), FarmMgr.S.GetMostValuableItemPrice());
    }

    [Fact]
    public void Progress_counts_buildings_upgrades_and_managers_as_of_the_last_load()
    {
        RestartWith(101, 1001);
        Maps.GetCurMapUpgradeData().AddUpgradeItem(100103);
        for (var level = 1; level < 4; level++)
            Maps.GetCurMapUpgradeData().GetUpgradeInfoDict()[100103].AddLevel();
        foreach (var (manager, tickets) in new[] { (101, 1), (1001, 1) })
            Maps.commonMgrData.AddMgrTickets(manager, tickets);
        // Read before LoadCurExp, so it still holds the sum of the last load, without the three
        // levels added above.
        var (machines, told) = (FarmMgr.S.CurExp(DevelopProgressType.Machines), 0);
        EventSystem.S.Register(EventID.OnGameProgressChanged, (_, _) => told++);
        FarmMgr.S.LoadCurExp();
        var upgrade = TDUpgradeConfTable.GetData(100103)!;
        Assert.Equal((machines + 3 * upgrade.upgradeExp, 20, 1),
            (FarmMgr.S.CurExp(DevelopProgressType.Machines), FarmMgr.S.CurExp(DevelopProgressType.Managers), told));
    }

    [Fact]
    public void All_panels_of_the_game_can_be_opened()
    {
        var without = new[] { UIID.WorldUIPanel, UIID.RailwayBottomPanel, UIID.RailwayUpgradePanel };
        Assert.True((int)UIID.LevelRewardPanel == 80, "Tables know panels by their numbers: a new one stands at the end of UIID");
        // OfType drops the nulls of the good panels, so what is left, and shown on failure, is the
        // list of faults.
        Assert.Empty(Enum.GetValues<UIID>().Except(without).Select(FaultOf).OfType<string>());
        Assert.All(without, panel => Assert.Null(UIDataTable.Get(panel)));
    }

    /// <summary>
    /// Takes for granted that the panel has a row in the table, so the three without one must be
    /// left out. A layout with no children passes even without a panel class.
    /// </summary>
    static string? FaultOf(UIID panel)
    {
        var address = UIDataTable.Get(panel)!.fullPath.Replace("Resources/", "");
        if (!Assets.Has<SceneObject>(address))
            return $"{panel} has no layout: there is no {panel}Layout";
        var template = Assets.Get<SceneObject>(address)!;
        return template.Name != $"{panel}" ? $"{panel}Layout makes a panel called {template.Name}"
            : template.Get<AbstractPanel>() == null && template.Transform.ChildCount > 0 ? $"{panel} has no class of that name" : null;
    }
}
