/*
 * Spends or earns crystals, one decision per call of ActInTown: the first locked maker, else the
 * cheapest upgrade, else the street, and a round of shop work when none of these is within his
 * limits. Each call reads crystals, prices and stock afresh, so repeated calls carry him forward.
 * Whatever he buys is added to Purchases.
 */
using System;
using System.Linq;
using Quillmar.Game;

namespace Quillmar.Play;

// How he keeps shop in the furniture town.
public abstract partial class OwnerGame
{
    static readonly (int Maker, int Shop, ItemTypeEnum Goods)[] trades =
        [(8801, 8881, ItemTypeEnum.Chair1), (8802, 8882, ItemTypeEnum.Table1), (8803, 8883, ItemTypeEnum.Cabinnet1)];

    /// <summary>One purchase, or one round of what nobody does for him.</summary>
    protected void ActInTown()
    {
        var crystals = Has(ItemTypeEnum.Crystal);
        var plot = trades.Select(trade => Building(trade.Maker)).FirstOrDefault(maker => maker.curState == BuildingStateEnum.Locked);
        // What is still unpaid also caps the lesser purchases: with 900 left, an upgrade may cost
        // 300 and the street 450. Once no maker is locked, only his crystals limit him.
        var goal = plot?.m_UnlockNeeds.Sum(need => need.need) ?? long.MaxValue;
        if (plot != null && crystals >= goal)
        {
            BuyBuilding(plot);
            Purchases.Add((Time, new(plot.buildingId), goal));
        }
        else if (Offers.Where(offer => Works(offer.Building)).MinBy(PriceOf) is { Building: > 0 } offer
            && PriceOf(offer) <= Math.Min(crystals, goal / 3))
            Buy(offer);
        else if (TDTownTable.Find(WorldInfoMgr.data.furnitureTownData.level + 1) is { } street
            && street.upgradeCostVal <= Math.Min(crystals, goal / 2))
            ImproveStreet(street.upgradeCostVal);
        else
            KeepShop(trades.Where(trade => Works(trade.Shop)).MinBy(trade => Stored(trade.Shop, trade.Goods)));
    }

    void ImproveStreet(long price)
    {
        Tap(UIID.GamingPanel, "m_BtnFurnitureTown");
        Play(0.5);
        Tap(UIID.TownPanel, "m_BtnUpgrade");
        Play(0.3);
        Tap(UIID.TownPanel, "m_BtnClose");
        Play(0.4);
        // The street is neither a building nor an upgrade offered at one, so its wish stays
        // default.
        Purchases.Add((Time, default, price));
    }

    static void KeepShop((int Maker, int Shop, ItemTypeEnum Goods) trade)
    {
        var (maker, shop) = ((FactoryBuildingCtrller)Building(trade.Maker), (SalesCounterCtrller)Building(trade.Shop));
        // He hauls wood only while the maker's worker upgrade is missing or its value is 0.
        if (!HasStaff(TDFactoryConfTable.GetData(trade.Maker)!.workerCountUpId))
        {
            Stand(((FurnitureWarehouseCtrller)Building(8811)).m_TriggerExit[0], ItemTypeEnum.FineWood);
            Stand(maker.m_InTrigger, ItemTypeEnum.FineWood);
        }
        if (!HasStaff(TDVehicleConfTable.GetData(trade.Shop)!.countUpId))
        {
            Stand(maker.m_OutTrigger, trade.Goods);
            Stand(shop.m_TriggerEnter, trade.Goods);
        }
        // The fullest till may belong to another trade than the one he just served.
        var richest = trades.Select(open => Building(open.Shop)).Where(open => Works(open.buildingId)).MaxBy(Earned)!;
        Stand(((SalesCounterCtrller)richest).m_TriggerMoney, ItemTypeEnum.Crystal);
    }
}
