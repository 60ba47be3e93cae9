/*
 * Gives tests a player who earns and spends by walking, waiting and tapping as a person would.
 * Begin must come first, as it sets the zero of Time. Chop and HandIn bring in coins, while
 * BuyBuilding and BuyUpgrades spend them and note each purchase with its price. A short probe at
 * the end plays the first purchases and prints their times.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Quillmar.Game;
using Tolvane;

namespace Quillmar.Play;

/// <summary>A player who wants a sawmill: he does the most useful thing at hand, and buys what helps him most.</summary>
public abstract class OwnerGame : PlayedGame
{
    /// <summary>What he bought, and when.</summary>
    protected readonly List<(double Time, int Id, long Price)> Purchases = [];
    double begin;

    /// <summary>
    /// Seconds since Begin, so the time spent on starting the game doesn't count.
    /// </summary>
    protected double Time => Clock.RealNow - begin;

    static UpgradeData Upgrades => Maps.GetCurMapUpgradeData();
    static BuildingCtrller Building(int id) => World.GetBuilding(id)!;
    static bool Works(int id) => World.GetAcitveBuilding(id) != null;
    /// <summary>
    /// A building that has no entry for this item counts as empty.
    /// </summary>
    static int Store(int building, ItemTypeEnum type) => Maps.GetCurMapWarehouseData().GetHouseItemData(building, type)?.lstUnstackItems.Count ?? 0;

    protected void Begin()
    {
        Start();
        begin = Clock.RealNow;
    }

    // Buying

    /// <summary>What a building costs in coins; none if it is not for sale.</summary>
    static long? PriceOf(int id) => Building(id) is { curState: BuildingStateEnum.Locked } plot ? plot.m_UnlockNeeds.Where(need => need.type == ItemTypeEnum.Coin).Sum(need => need.need) : null;

    /// <summary>Stands on the pay area until it is his.</summary>
    protected void BuyBuilding(int id)
    {
        var plot = Building(id);
        // Has to be read before he pays, because a building that is no longer locked has no price.
        // If it is not for sale, Value throws.
        var price = PriceOf(id)!.Value;
        WalkTo(plot.m_TrsLockBuild!.Position + new Vector3(plot.m_LockOffset.X, 0, plot.m_LockOffset.Y), 0.5f);
        Until(() => Works(id), 15);
        Purchases.Add((Time, id, price));
    }

    /// <summary>Where the player is offered the upgrades of a building.</summary>
    static Vector3 OfferOf(int building) => Building(building) switch
    {
        RawItemWarehouseCtrller yard => yard.m_TriggerEnter.middle,
        FactoryBuildingCtrller factory => factory.m_MainTrigger.middle,
        VehicleHouseCtrller dock => dock.m_TriggerShow.middle,
        FeatureHouseCtrller house => house.m_TriggerShow.middle,
        var other => other.Transform.Position,
    };

    /// <summary>As the bubbles over the buildings are called.</summary>
    static string BubbleOf(int building) => Building(building) switch
    {
        FactoryBuildingCtrller => $"machine{building}",
        VehicleHouseCtrller => $"car{building}",
        PlayerHouseCtrller => "role",
        _ => "default",
    };

    /// <summary>
    /// All ids must be offered in the panel of this one building, and he must be able to pay for
    /// them in the order given, since a tap that raises no level fails the test.
    /// </summary>
    protected void BuyUpgrades(int building, params int[] ids)
    {
        WalkTo(OfferOf(building), 0.5f);
        Play(0.5);
        Tap(UIID.WorldNormalUIPanel, BubbleOf(building));
        Until(() => UIMgr.S.FindPanel(UIID.UpgradePanel) is { hasOpen: true });
        Play(0.5);
        foreach (var id in ids)
        {
            // Both change with the purchase, so they are kept from before the tap.
            var (level, price) = (Upgrades.GetUpgradeItem(id)!.GetCurrentLevel(), Upgrades.GetUpgradeItem(id)!.GetUpgradeCostVal());
            Tap(UIID.UpgradePanel, $"{id}/m_BtnUpgrade");
            Play(0.3);
            Assert.Equal(level + 1, Upgrades.GetUpgradeItem(id)!.GetCurrentLevel());
            Purchases.Add((Time, id, price));
        }
        Tap(UIID.UpgradePanel, "m_BtnClose");
        Until(() => UIMgr.S.FindPanel(UIID.UpgradePanel) is not { hasOpen: true });
    }

    // Work

    /// <summary>Fells trees until the backpack is full, and brings the logs to the yard.</summary>
    protected void Chop(int yard, int forest)
    {
        while (!PackMgr.S.IsPlayerPackFull())
        {
            // The nearest tree that can be chopped. If there is none, he brings what he has, even
            // with room left in the backpack.
            var tree = World.GetAreaTrees(forest)!.Where(tree => tree.IsTreeChoppable()).MinBy(tree => Vector3.Distance(tree.GetTrsInteract()!.Position, Player.Transform.Position));
            if (tree == null)
                break;
            WalkTo(tree.GetTrsInteract()!.Position with { Y = 0 }, 0.8f);
            // Also ends when the tree has fallen and its trunk lies more than 1.5 away. It can
            // then be chosen again, and he walks up to it.
            Until(() => !tree.IsTreeChoppable() || tree.state == TreeStateEnum.Fallen && tree.GetTrsInteract() is { } trunk && Vector3.Distance(trunk.Position with { Y = 0 }, Player.Transform.Position) > 1.5f, 10);
        }
        Play(0.4);
        HandIn(((RawItemWarehouseCtrller)Building(yard)).m_TriggerEnter, ItemTypeEnum.Wood);
    }

    /// <summary>Until nothing is left, or no more fits.</summary>
    protected void HandIn(BuildingTrigger area, ItemTypeEnum type)
    {
        WalkTo(area.middle);
        // Starts at -1 so that the first round runs. It ends when 0.2 seconds change nothing: with
        // 7, then 3, then 3, the yard takes no more and 3 stay with him.
        for (var had = -1L; Has(type) > 0 && Has(type) != had; Play(0.2))
            had = Has(type);
    }

    protected void Fetch(BuildingTrigger area, ItemTypeEnum type)
    {
        WalkTo(area.middle);
        // Ends when the backpack is full or 0.2 seconds bring nothing more, so an empty area costs
        // one short wait.
        for (var had = -1L; !PackMgr.S.IsPlayerPackFull() && Has(type) != had; Play(0.2))
            had = Has(type);
    }
}

public class FirstHalfHourTests : OwnerGame
{
    /// <summary>
    /// Nothing is asserted beyond what the purchases check themselves. The printed lines show when
    /// each one was made.
    /// </summary>
    [Fact]
    public void Probe()
    {
        Begin();
        BuyBuilding(101);
        Say();
        while (Has(ItemTypeEnum.Coin) < 30) Chop(101, 1);
        Say();
        BuyUpgrades(101, 10101);
        Say();
        while (Has(ItemTypeEnum.Coin) < 45) Chop(101, 1);
        BuyUpgrades(10002, 3);
        Say();
        // Clears the list after printing, so each line holds only what was bought since the one
        // before.
        void Say() { Console.WriteLine($"{Time:F0} coins {Has(ItemTypeEnum.Coin)} " + string.Join(", ", Purchases)); Purchases.Clear(); }
    }
}
