using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Quillmar.Game;
using Tolvane;

namespace Quillmar.Play;

/// <summary>
/// A player who wants a sawmill: he does the most useful thing at hand, saves for the next building
/// and does not forget the small things.
/// </summary>
public abstract partial class OwnerGame : PlayedGame
{
    /// <summary>A building, or an upgrade that is offered there.</summary>
    protected readonly record struct Wish(int Building, int Upgrade = 0);

    const int Cabin = 10002;

    /// <summary>What he wants most, in this order.</summary>
    static readonly Wish[] plan =
    [
        new(101), new(101, 10101), new(Cabin, 1), new(Cabin, 3), new(1001),
        new(1001, 100101), new(2001), new(5001, 500101), new(2001, 200101),
        new(10011), new(201), new(201, 20101), new(1101), new(1101, 110101),
        new(2101), new(2101, 210101), new(3101), new(3101, 310101), new(5101, 510101),
        new(10012), new(301), new(301, 30101), new(1201), new(1201, 120101),
        new(2201), new(2201, 220101), new(3201), new(3201, 320101), new(4201),
    ];

    /// <summary>The second world has machines of its own in the place of these.</summary>
    static readonly Dictionary<int, int> twins = new() { [2001] = 2011, [3101] = 3111, [4201] = 4211 };

    static Wish Here(Wish wish) => World.GetBuilding(wish.Building) == null && twins.TryGetValue(wish.Building, out var twin)
        ? new(twin, wish.Upgrade == 0 ? 0 : wish.Upgrade + (twin - wish.Building) * 100) : wish;

    /// <summary>What he bought, and when.</summary>
    protected readonly List<(double Time, Wish Wish, long Price)> Purchases = [];
    /// <summary>When he reached star level 2, 3 and so on.</summary>
    protected readonly List<double> StarTimes = [];
    double begin;

    protected double Time => Clock.RealNow - begin;

    static UpgradeData Upgrades => Maps.GetCurMapUpgradeData();
    static BuildingCtrller Building(int id) => World.GetBuilding(id)!;
    static ItemTypeEnum GoodsOf(TDFactoryConf machine) => ((FactoryBuildingCtrller)Building(machine.id)).m_PropTypeIn;
    static bool Works(int id) => World.GetAcitveBuilding(id) != null;
    static long Coins => Has(ItemTypeEnum.Coin);

    protected void Begin()
    {
        Start();
        // He knows how all this works.
        foreach (var guide in TDGuideTable.dataList)
            DataRecord.S.SetBool(GuideMgr.GetGuideKey(guide.id), true);
        StartWatch();
    }

    protected void StartWatch()
    {
        begin = Clock.RealNow;
        EventSystem.S.Register(EventID.OnMapStarLevelUp, (_, _) => StarTimes.Add(Time));
    }

    /// <summary>Until the game is that old.</summary>
    protected void Live(double seconds)
    {
        while (Time < seconds)
            Act();
    }

    /// <summary>One purchase, or one piece of work.</summary>
    protected void Act()
    {
        var next = plan.Select(Here).FirstOrDefault(wish => !IsBought(wish));
        var price = PriceOf(next);
        if (Coins >= price)
            Buy(next);
        else if (FindTrifle(price) is { Building: > 0 } trifle)
            Buy(trifle);
        else
            Work(price);
    }

    // Buying

    static AbstractUpgradeHandler? UpgradeOf(Wish wish) => Upgrades.GetUpgradeItem(wish.Upgrade);

    static bool IsBought(Wish wish) => wish.Upgrade == 0 ? Works(wish.Building) : UpgradeOf(wish)?.GetCurrentLevel() > 1;

    /// <summary>In coins, as far as it is not paid yet. What is not for sale can never be paid.</summary>
    static long PriceOf(Wish wish)
    {
        if (wish.Upgrade != 0)
            return Works(wish.Building) && UpgradeOf(wish) is { } upgrade && !upgrade.IsLevelMax()
                ? upgrade.GetUpgradeCostVal() : long.MaxValue;
        return World.GetBuilding(wish.Building) is { curState: BuildingStateEnum.Locked } plot
            ? plot.m_UnlockNeeds.Where(need => need.type == ItemTypeEnum.Coin).Sum(need => need.need) : long.MaxValue;
    }

    /// <summary>All upgrades that are sold now.</summary>
    protected static IEnumerable<Wish> Offers =>
    [
        new(Cabin, 1), new(Cabin, 2), new(Cabin, 3),
        .. TDSoilConfTable.dataList.SelectMany(yard => (Wish[])[new(yard.id, yard.workerCountUpId), new(yard.id, yard.toolUpId)]),
        .. TDFactoryConfTable.dataList.SelectMany(machine => (Wish[])[new(machine.id, machine.workerCountUpId),
            new(machine.id, machine.workerPackUpId), new(machine.id, machine.efficiencyUpId)]),
        .. TDVehicleConfTable.dataList.SelectMany(dock => (Wish[])[new(dock.id, dock.countUpId), new(dock.id, dock.incomeUpId)]),
    ];

    /// <summary>Something small that hardly delays the next building; after a minute of saving, something larger.</summary>
    Wish FindTrifle(long price)
    {
        var share = Purchases.Count > 0 && Time - Purchases[^1].Time > 60 ? 0.4 : 0.15;
        var best = Offers.Where(offer => Works(offer.Building) && IsUseful(offer)).MinBy(PriceOf);
        return PriceOf(best) is var cost && cost <= Coins && cost <= price * share ? best : default;
    }

    /// <summary>Faster machines where goods pile up before them, more people where goods are missing or left lying.</summary>
    static bool IsUseful(Wish wish)
    {
        if (Building(wish.Building) is VehicleHouseCtrller dock)
            return Works(dock.m_TargetBuildingId)
                && (wish.Upgrade != TDVehicleConfTable.GetData(wish.Building)!.countUpId
                    || Stored(dock.m_TargetBuildingId, dock.m_FocusType) > 10);
        if (TDSoilConfTable.dataList.Find(yard => yard.workerCountUpId == wish.Upgrade) is { } yard)
            return Stored(yard.id, ItemTypeEnum.Wood) < 30;
        if (wish.Building == Cabin)
            return PriceOf(wish) < 1000;
        if (TDFactoryConfTable.Find(wish.Building) is not { } machine)
            return true;
        var waiting = Stored(machine.id, GoodsOf(machine));
        return wish.Upgrade == machine.efficiencyUpId ? waiting > 15 && IsSlowest(machine) : waiting < 15;
    }

    static bool IsSlowest(TDFactoryConf machine)
    {
        static float Cycle(TDFactoryConf machine) => Upgrades.GetUpgradeItem(machine.efficiencyUpId)!.GetCurrentValue();
        return TDFactoryConfTable.dataList.All(other =>
            other.sellId != machine.sellId || !Works(other.id) || Cycle(other) <= Cycle(machine));
    }

    protected void Buy(Wish wish)
    {
        var price = PriceOf(wish);
        if (wish.Upgrade == 0)
            BuyBuilding(Building(wish.Building));
        else
            BuyUpgrade(wish);
        Purchases.Add((Time, wish, price));
    }

    /// <summary>Stands on the pay area until it is his, and fetches the goods that it asks for.</summary>
    protected void BuyBuilding(BuildingCtrller plot)
    {
        var area = PayPlace(plot);
        foreach (var goods in plot.m_UnlockNeeds)
            while (goods.need > 0 && Fetch(goods.type))
            {
                WalkTo(area, 0.5f);
                Until(() => goods.need == 0 || Has(goods.type) == 0);
            }
        if (!Works(plot.buildingId))
            WalkTo(area, 0.5f);
        Until(() => Works(plot.buildingId), 15);
    }

    /// <summary>False if he cannot make it yet.</summary>
    static bool Fetch(ItemTypeEnum type)
    {
        if (type == ItemTypeEnum.Wood)
        {
            FillPack(NamedBuildings.FirstLogYard);
            return true;
        }
        if (TDFactoryConfTable.dataList.LastOrDefault(machine => machine.prodItemType == (int)type && Works(machine.id)) is not { } maker)
            return false;
        if (Room == 0)
            GetRidOfGoods();
        Stand(((FactoryBuildingCtrller)Building(maker.id)).m_OutTrigger, type);
        return true;
    }

    /// <summary>Where the player is offered the upgrades of a building, and how the bubble with the offer is called.</summary>
    static (Vector3 Place, string Bubble) OfferOf(int building) => Building(building) switch
    {
        RawItemWarehouseCtrller yard => (yard.m_TriggerEnter.middle, "default"),
        FactoryBuildingCtrller machine => (machine.m_MainTrigger.middle, $"machine{building}"),
        VehicleHouseCtrller dock => (dock.m_TriggerShow.middle, $"car{building}"),
        SalesCounterCtrller shop => (shop.m_TriggerEnter.middle, $"car{building}"),
        var house => (((PlayerHouseCtrller)house).m_TriggerShow.middle, "role"),
    };

    void BuyUpgrade(Wish wish)
    {
        var (upgrade, (place, bubble)) = (UpgradeOf(wish)!, OfferOf(wish.Building));
        var level = upgrade.GetCurrentLevel();
        WalkTo(place, 0.5f);
        Play(0.5);
        Tap(UIID.WorldNormalUIPanel, bubble);
        Play(0.5);
        Tap(UIID.UpgradePanel, $"{wish.Upgrade}/m_BtnUpgrade");
        Assert.Equal(level + 1, upgrade.GetCurrentLevel());
        Play(0.3);
        Tap(UIID.UpgradePanel, "m_BtnClose");
        Play(0.4);
    }

    // Work

    /// <summary>What lies somewhere, where it belongs, and how much of it is there.</summary>
    readonly record struct Load(BuildingTrigger From, BuildingTrigger To, ItemTypeEnum Type, int Count);

    void Work(long price)
    {
        var dock = Docks.MaxBy(Earned);
        if (dock != null && Earned(dock) is > 0 and var money && (money + Coins >= price || money >= price * 0.2))
            WalkTo(dock.m_TriggerExit.middle);
        else if (Loads.FirstOrDefault(load => load.Count >= Room) is { Count: > 0 } load)
            Carry(load);
        else
            Chop();
        if (Room == 0)
            GetRidOfGoods();
    }

    /// <summary>What nobody wants goes onto the nearest truck.</summary>
    static void GetRidOfGoods()
    {
        if (Docks.MinBy(dock => Vector3.Distance(dock.Transform.Position, Player.Transform.Position)) is { } near)
            foreach (var type in near.m_LstTargetTypes.Where(type => Has(type) > 0))
                Stand(near.m_TriggerIn, type);
    }

    static IEnumerable<VehicleHouseCtrller> Docks =>
        TDVehicleConfTable.dataList.Select(dock => World.GetAcitveBuilding(dock.id)).OfType<VehicleHouseCtrller>();

    static long Earned(BuildingCtrller dock) => Maps.GetCurMapBuildingData().AddNewMoneyItem(dock.buildingId).money;

    static long Room => PackMgr.S.GetPlayerPackItemData()!.GetLeftSpace();

    static int Stored(int building, ItemTypeEnum type) =>
        Maps.GetCurMapWarehouseData().GetHouseItemData(building, type)?.lstUnstackItems.Count ?? 0;
    static bool HasStaff(int countUpgrade) => Upgrades.GetUpgradeItem(countUpgrade)?.GetCurrentValue() > 0;

    /// <summary>All that nobody else carries, the most valuable first.</summary>
    static IEnumerable<Load> Loads
    {
        get
        {
            foreach (var dock in TDVehicleConfTable.dataList)
                if (World.GetAcitveBuilding(dock.id) is VehicleHouseCtrller { curVehicle: not null } place)
                {
                    var last = TDFactoryConfTable.dataList.Last(machine => machine.sellId == dock.id && Works(machine.id));
                    var count = Stored(last.id, (ItemTypeEnum)last.prodItemType);
                    if (!HasStaff(dock.countUpId) || place.m_TargetBuildingId != last.id || count > 20)
                        yield return new(((FactoryBuildingCtrller)Building(last.id)).m_OutTrigger,
                            place.m_TriggerIn, (ItemTypeEnum)last.prodItemType, count);
                }
            foreach (var machine in TDFactoryConfTable.dataList.AsEnumerable().Reverse())
                if (Works(machine.id) && !HasStaff(machine.workerCountUpId)
                    && GoodsOf(machine) is var type && Stored(machine.id, type) < 10)
                {
                    var source = TDFactoryConfTable.dataList.LastOrDefault(other =>
                        other.prodItemType == (int)type && other.sellId == machine.sellId && Works(other.id));
                    var yard = TDSoilConfTable.dataList.First(yard => yard.sellId == machine.sellId);
                    yield return new(source == null ? ((RawItemWarehouseCtrller)Building(yard.id)).m_TriggerExit
                        : ((FactoryBuildingCtrller)Building(source.id)).m_OutTrigger,
                        ((FactoryBuildingCtrller)Building(machine.id)).m_InTrigger, type, Stored(source?.id ?? yard.id, type));
                }
        }
    }

    void Carry(Load load)
    {
        Stand(load.From, load.Type);
        Stand(load.To, load.Type);
    }

    /// <summary>Until nothing more comes or goes.</summary>
    protected static void Stand(BuildingTrigger area, ItemTypeEnum type)
    {
        WalkTo(area.middle);
        for (var had = -1L; Has(type) != had; Play(0.2))
            had = Has(type);
    }

    /// <summary>Fells trees until the backpack is full, and brings the logs to the yard.</summary>
    void Chop()
    {
        var yard = TDSoilConfTable.dataList.Where(yard => Works(yard.id)).MinBy(yard => Stored(yard.id, ItemTypeEnum.Wood))!;
        var place = (RawItemWarehouseCtrller)Building(yard.id);
        FillPack(yard.id);
        Stand(place.m_TriggerEnter, ItemTypeEnum.Wood);
    }

    /// <summary>With the logs of a yard's forest, as long as there are trees.</summary>
    static void FillPack(int yard)
    {
        while (!PackMgr.S.IsPlayerPackFull() && World.GetNearestAvailableTree(yard, Player.Transform.Position) is { } tree)
            Fell(tree);
        Play(0.4);
    }

    /// <summary>Until it lies there, and then until it is used up. What he hits on the way falls as well.</summary>
    static void Fell(TreeCtrller tree)
    {
        static bool IsBusy() => Player.curUpperState != RoleStateEnum.Idle;
        if (tree.GetTrsInteract() is not { } trunk)
            return;
        WalkTo(trunk.Position with { Y = 0 }, 0.8f, IsBusy);
        Play(0.2);
        Until(() => !IsBusy(), 20);
        Play(0.2);
    }
}
