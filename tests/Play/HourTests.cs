using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Quillmar.Game;
using Quillmar.Tests;
using Tolvane;

namespace Quillmar.Play;

public class HourTests : PlayedGame
{
    static readonly HashSet<int> delivered = [];

    static void StartDeveloped(int map)
    {
        Start();
        if (map != Maps.curMapIndex)
            GoTo(map);
        DevelopedMap.Buy();
        var now = Clock.WallTime;
        Quit();
        Start(now);
        if (map != Maps.curMapIndex)
            GoTo(map);
        EventSystem.S.Register(EventID.OnRolePackEmpty, (_, args) => delivered.Add(args.Int(0)));
    }

    /// <summary>Five minutes, in which everybody brings something home.</summary>
    static void PlayWithAll(EmpPorterCtrller[] staff)
    {
        delivered.Clear();
        Play(300);
        Assert.Equal([], staff.Where(worker => !delivered.Contains(worker.workerId)).Select(worker => $"{worker.workerId} of {worker.workplaceId} {worker.empState} at {worker.Transform.Position}"));
    }

    /// <summary>A line brings forth a piece in every half cycle of its machines. It was paid for as wood, and is paid for on the truck.</summary>
    static double GetIncome(TDVehicleConf dock)
    {
        static int LevelOf(int upgrade) => Maps.GetCurMapUpgradeData().GetUpgradeItem(upgrade)!.GetCurrentLevel();
        var yard = TDSoilConfTable.dataList.First(yard => yard.sellId == dock.id);
        var machines = TDFactoryConfTable.dataList.Where(machine => machine.sellId == dock.id && World.GetAcitveBuilding(machine.id) != null).ToArray();
        var pieces = 2 / machines.Max(machine => Maps.GetCurMapUpgradeData().GetUpgradeItem(machine.efficiencyUpId)!.GetCurrentValue());
        return pieces * (TDItemPriceUpgradeConfTable.GetPriceByLevel((int)ItemTypeEnum.Wood, yard.prodLineId, LevelOf(yard.incomeUpId))
            + TDItemPriceUpgradeConfTable.GetPriceByLevel(machines[^1].prodItemType, yard.prodLineId, LevelOf(dock.incomeUpId)));
    }

    [Fact]
    public void An_hour_on_a_finished_map_keeps_everybody_busy_and_pays_what_its_machines_make()
    {
        static long Wealth() => Has(ItemTypeEnum.Coin) + Maps.GetCurMapBuildingData().lstMoneyItems.Sum(pile => pile.money);
        StartDeveloped(0);
        var staff = Scenes.FindComponents<EmpPorterCtrller>().ToArray();
        Assert.Equal(69, staff.Length);
        PlayWithAll(staff);

        var (wealth, start, memory, bytes, frames) = (Wealth(), Clock.Now, GC.GetTotalMemory(forceFullCollection: true), GC.GetAllocatedBytesForCurrentThread(), Clock.FrameCount);
        for (var i = 0; i < 11; i++)
            PlayWithAll(staff);
        Assert.InRange((GC.GetAllocatedBytesForCurrentThread() - bytes) / (Clock.FrameCount - frames), 0, 4096);
        Assert.InRange(GC.GetTotalMemory(forceFullCollection: true), 0, memory * 1.03);
        var planned = TDVehicleConfTable.dataList.Where(dock => World.GetAcitveBuilding(dock.id) != null).Sum(GetIncome);
        Assert.InRange((Wealth() - wealth) / (Clock.Now - start), planned * 0.95, planned * 1.05);
    }

    [Fact]
    public void The_furniture_town_serves_its_customers_and_nobody_gets_lost()
    {
        StartDeveloped(MapData.FurnitureWorld);
        var staff = Scenes.FindComponents<EmpPorterCtrller>().ToArray();
        Assert.Equal(24, staff.Length);
        PlayWithAll(staff);

        var (sold, visitors) = (0, Scenes.FindComponents<CustomerCtrller>());
        EventSystem.S.Register(EventID.OnCustomerGetProduct, (_, _) => sold++);
        PlayWithAll(staff);
        Assert.DoesNotContain(visitors, visitor => visitor.Exists());
        var town = TDTownTable.GetData(TDTownTable.count)!;
        Assert.InRange(sold, 0.8 * 300 * town.customerCount / town.customerFreequency, 300 * town.customerCount / town.customerFreequency);
    }
}
