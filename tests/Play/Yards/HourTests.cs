/*
 * Plays finished maps for minutes or hours and compares the work and the income with what the
 * tables promise. StartDeveloped prepares a map and begins to listen for emptied packs,
 * PlayWithAll plays five minutes and demands a delivery from each worker, and ShareOfPlannedIncome
 * repeats that and divides the real income by the sum of GetIncome over the docks. The set of
 * deliveries is shared by them, so StartDeveloped has to come first.
 */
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
    /// <summary>
    /// Holds the ids of workers whose pack has become empty since the last PlayWithAll began.
    /// </summary>
    static readonly HashSet<int> delivered = [];

    static void StartDeveloped(int map)
    {
        Start();
        if (map != Maps.curMapIndex)
            GoTo(map);
        DevelopedMap.Buy();
        // The game is started again at the very time it was quit, so the restart brings no absence
        // with it.
        var now = Clock.WallTime;
        Quit();
        Start(now);
        if (map != Maps.curMapIndex)
            GoTo(map);
        EventSystem.S.Register(EventID.OnRolePackEmpty, (_, args) => delivered.Add(args.Int(0)));
    }

    static void Rush()
    {
        WorldInfoMgr.data.boostData.AddBoostTime(100_000);
        BonusMgr.S.CheckBoostTime();
        Assert.Equal(1.5f, Clock.Scale);
    }

    /// <summary>Five minutes of the game, in which everybody brings something home.</summary>
    static void PlayWithAll(EmpPorterCtrller[] staff)
    {
        delivered.Clear();
        // Play counts real seconds: at a scale of 1.5, 200 of them make the 300 of the game.
        Play(300 / Clock.Scale);
        Assert.Equal([], staff.Where(worker => !delivered.Contains(worker.workerId))
            .Select(worker => $"{worker.workerId} of {worker.workplaceId} {worker.empState} at {worker.Transform.Position}"));
    }

    /// <summary>
    /// A line brings forth a piece in every half cycle of its machines. It was paid for as wood, and is paid for on the truck.
    /// </summary>
    static double GetIncome(TDVehicleConf dock)
    {
        static int LevelOf(int upgrade) => Maps.GetCurMapUpgradeData().GetUpgradeItem(upgrade)!.GetCurrentLevel();
        var yard = TDSoilConfTable.dataList.First(yard => yard.sellId == dock.id);
        var machines = TDFactoryConfTable.dataList.Where(machine =>
            machine.sellId == dock.id && World.GetAcitveBuilding(machine.id) != null).ToArray();
        var wood = World.GetAreaTrees(((RawItemWarehouseCtrller)World.GetBuilding(yard.id)!).m_FocusForestIds[0])![0].m_TypeIndex;
        // The slowest machine sets the pace of the line. If its cycle takes 4 seconds, 2 / 4 gives
        // half a piece a second.
        var pieces = 2 / machines.Max(machine => Maps.GetCurMapUpgradeData().GetUpgradeItem(machine.efficiencyUpId)!.GetCurrentValue());
        // Each piece earns the price of the wood and that of the product, which is what the last
        // machine of the line makes.
        return pieces * (TDItemPriceUpgradeConfTable.GetPriceByLevel((int)ItemTypeEnum.Wood, wood, LevelOf(yard.incomeUpId))
            + TDItemPriceUpgradeConfTable.GetPriceByLevel(machines[^1].prodItemType, wood, LevelOf(dock.incomeUpId)));
    }

    /// <summary>QUILLMAR_HOURS makes it last longer.</summary>
    [Fact]
    public void An_hour_on_a_finished_map_keeps_everybody_busy_and_pays_what_its_machines_make()
    {
        // A missing or unreadable number means one hour.
        var hours = int.TryParse(Environment.GetEnvironmentVariable("QUILLMAR_HOURS"), out var wanted) ? wanted : 1;
        StartDeveloped(0);
        var staff = Scenes.FindComponents<EmpPorterCtrller>().ToArray();
        Assert.Equal(69, staff.Length);
        PlayWithAll(staff);

        // Measured after five minutes of play, when the start is over.
        var (memory, bytes, frames) =
            (GC.GetTotalMemory(forceFullCollection: true), GC.GetAllocatedBytesForCurrentThread(), Clock.FrameCount);
        for (var hour = 1; hour <= hours; hour++)
        {
            // The first hour has five minutes behind it already, so 55 complete it.
            var share = ShareOfPlannedIncome(staff, hour == 1 ? 55 : 60);
            // The bytes are an average over the frames since the first measure, not over the last
            // hour alone.
            var (kept, perFrame) = (GC.GetTotalMemory(forceFullCollection: true),
                (GC.GetAllocatedBytesForCurrentThread() - bytes) / (Clock.FrameCount - frames));
            TestContext.Current.TestOutputHelper!.WriteLine($"Hour {hour}: {share:P2} of the planned income, {kept / 1e6:F1} MB kept ({memory / 1e6:F1} at first), {perFrame} bytes a frame");
            Assert.InRange(share, 0.95, 1.05);
            Assert.InRange(kept, 0, memory * 1.03);
            Assert.InRange(perFrame, 0, 4096);
        }
    }

    /// <summary>Half as much again in every real second. The player was away in the middle of everybody's errands.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void Every_finished_map_keeps_its_pace_in_a_rush(int map)
    {
        StartDeveloped(map);
        // After 40 seconds everybody is on an errand, and the change of world interrupts it. The
        // rush begins once the player is back.
        Play(40);
        GoTo(MapData.FurnitureWorld);
        GoTo(map);
        Rush();
        var staff = Scenes.FindComponents<EmpPorterCtrller>().ToArray();
        Assert.Equal(69, staff.Length);
        PlayWithAll(staff);
        Assert.InRange(ShareOfPlannedIncome(staff, 10), 0.95, 1.05);
    }

    /// <summary>Four hours away are worth some minutes of play, in the town as in the forests.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(MapData.FurnitureWorld)]
    public void The_page_of_worlds_tells_what_a_world_earns(int map)
    {
        const int Minutes = 10;
        StartDeveloped(map);
        Play(300);
        var page = map == MapData.FurnitureWorld ? new MapLevelProdItem_Furniture { m_MapId = map }
            : new MapLevelProdItem { m_MapId = map };
        var wealth = Wealth();
        // At the normal scale these are ten minutes. The gain divided by ten is the income of one
        // minute, which the page must meet within a fifth.
        Play(Minutes * 60);
        var earned = (Wealth() - wealth) / (double)Minutes;
        // The bonus for 240 minutes is turned into minutes of play: at 1000 a minute, 5000 would
        // be 5.
        var absence = map == MapData.FurnitureWorld ? BonusMgr.S.GetFurnitureBonus(240) : BonusMgr.S.GetTimeBonus(240);
        TestContext.Current.TestOutputHelper!.WriteLine(
            $"World {map}: {earned:N0} a minute, the page says {page.income / earned:P0} of it; four hours away bring {absence / earned:F1} minutes");
        Assert.InRange(page.income / earned, 0.8, 1.2);
        // With the stars that these machines lack, they would earn more, and absence would be worth less.
        Assert.InRange(absence / earned, 2, 13);
    }

    /// <summary>
    /// Piles on the ground are included, so it makes no difference when somebody picks them up.
    /// </summary>
    static long Wealth() => Has(Maps.curMapIndex == MapData.FurnitureWorld ? ItemTypeEnum.Crystal : ItemTypeEnum.Coin)
        + Maps.GetCurMapBuildingData().lstMoneyItems.Sum(pile => pile.money);

    static double ShareOfPlannedIncome(EmpPorterCtrller[] staff, int minutes)
    {
        var (wealth, start) = (Wealth(), Clock.Now);
        // Whole blocks of five minutes are played: 55 gives 11 of them, while 12 would give 2 and
        // lose the rest.
        for (var i = 0; i < minutes / 5; i++)
            PlayWithAll(staff);
        // The time is taken from the clock, not from the minutes asked for, so both sides of the
        // division are incomes per second.
        return (Wealth() - wealth) / (Clock.Now - start)
            / TDVehicleConfTable.dataList.Where(dock => World.GetAcitveBuilding(dock.id) != null).Sum(GetIncome);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_furniture_town_serves_its_customers_and_nobody_gets_lost(bool inRush)
    {
        StartDeveloped(MapData.FurnitureWorld);
        if (inRush)
            Rush();
        var staff = Scenes.FindComponents<EmpPorterCtrller>().ToArray();
        Assert.Equal(24, staff.Length);
        // The first five minutes fill the town, so that there are visitors to remember and sales
        // run evenly.
        PlayWithAll(staff);

        var (sold, visitors) = (0, Scenes.FindComponents<CustomerCtrller>());
        EventSystem.S.Register(EventID.OnCustomerGetProduct, (_, _) => sold++);
        PlayWithAll(staff);
        // Whoever was in the town five minutes ago must have left by now; one who still exists has
        // got lost.
        Assert.DoesNotContain(visitors, visitor => visitor.Exists());
        var town = TDTownTable.GetData(TDTownTable.count)!;
        // With 10 customers every 20 seconds, 300 seconds bring 150 at most, and 120 of them have
        // to buy.
        Assert.InRange(sold, 0.8 * 300 * town.customerCount / town.customerFreequency, 300 * town.customerCount / town.customerFreequency);
    }
}
