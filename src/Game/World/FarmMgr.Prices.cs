using System;

namespace Quillmar.Game;

public sealed partial class FarmMgr
{
    /// <summary>Prices of furniture are listed under this kind.</summary>
    const int KindOfFurniture = 7;

    /// <summary>What all rewards in coins are counted in; 0 while nothing is sold.</summary>
    public long GetMostValuableItemPrice()
    {
        if (m_GameMode == RavazeRoveZide.Furniture)
            return 1;
        var best = 0L;
        foreach (var store in TDSoilConfTable.dataList)
            if (GetAcitveBuilding(store.id) != null)
                best = Math.Max(best, PriceOf(ItemTypeEnum.Wood, store.prodLineId, store.sellId));
        foreach (var factory in TDFactoryConfTable.dataList)
            if (GetAcitveBuilding(factory.id) != null)
                best = Math.Max(best, PriceOf((ItemTypeEnum)factory.prodItemType, factory.prodLineId, factory.sellId));
        return (long)(best * 1.5f);
    }

    /// <summary>At the price level of whoever sells it; 0 if nobody does.</summary>
    static long PriceOf(ItemTypeEnum type, int line, int sellId) =>
        TDVehicleConfTable.GetData(sellId) is { } seller
            && Maps.GetLastNormalMapUpgradeData().GetUpgradeItem(seller.incomeUpId) is { } price
            ? TDItemPriceUpgradeConfTable.GetBonusPriceByLevel((int)type, line, price.GetCurrentLevel())
            : 0;

    /// <summary>What a piece of that kind of wood brings in a world, at the level of whoever sells it there; 0 if nobody does.</summary>
    public static long GetGoodsPrice(int map, ItemTypeEnum type, int wood, int incomeUpId) =>
        Maps.GetMapUpgradeData(map).GetUpgradeItem(incomeUpId) is { } price
            ? TDItemPriceUpgradeConfTable.GetPriceByLevel((int)type, wood, price.GetCurrentLevel()) : 0;

    /// <summary>What a yard pays for a log of that kind of tree, with its manager's help.</summary>
    public static long GetLogPrice(int yard, int tree, int level) =>
        (long)(TDItemPriceUpgradeConfTable.GetPriceByLevel((int)ItemTypeEnum.Wood, tree, level) * EmployeeMgr.S.GetMgrBonusRatio(yard));

    /// <summary>The crystals that a customer pays for a piece of furniture, at a price level of its shop.</summary>
    public static long GetFurniturePrice(ItemTypeEnum type, int level) =>
        TDItemPriceUpgradeConfTable.GetPriceByLevel((int)type, KindOfFurniture, level)
        * (TDFurnitureSupplyTable.GetData(Maps.GetAgreementLevel())?.basicPrice ?? 0);

    /// <summary>Coins a second, as the player is shown them.</summary>
    public float GetActiveFactoryIncomeRatio(TDFactoryConf conf)
    {
        var seconds = ValueOf(conf.efficiencyUpId);
        return GetAcitveBuilding(conf.id) == null || seconds == 0 ? 0
            : ValueOf(conf.incomeUpId) / seconds * EmployeeMgr.S.GetMgrBonusRatio(conf.id) * WoodFactor(conf.prodLineId);
    }

    public float GetActiveWarehouseIncomeRatio(TDSoilConf conf)
    {
        var tool = ValueOf(conf.toolUpId);
        // Somebody fells a tree of 100 and carries it home for ten seconds.
        return GetAcitveBuilding(conf.id) == null || tool == 0
            ? 0
            : ValueOf(conf.workerCountUpId) * ValueOf(conf.incomeUpId) / (100 / tool * 1.5f + 10)
                * EmployeeMgr.S.GetMgrBonusRatio(conf.id) * WoodFactor(conf.prodLineId);
    }

    /// <summary>The tables tell what a line earns with the wood of the first world; in others dearer trees grow there.</summary>
    float WoodFactor(int line)
    {
        return TDSoilConfTable.GetLineConf(line) is { } yard && GetTreeKind(yard.id) is { } tree
            ? (float)LogPrice(tree) / LogPrice(line) : 1;
        static long LogPrice(int kind) => TDItemPriceUpgradeConfTable.GetPriceByLevel((int)ItemTypeEnum.Wood, kind, 1);
    }

    static float ValueOf(int upgradeId) => Maps.GetCurMapUpgradeData().GetUpgradeItem(upgradeId)?.GetCurrentValue() ?? 0;

    public float GetActiveFactoriesIncomeRatio()
    {
        var sum = 0f;
        foreach (var factory in TDFactoryConfTable.dataList)
            sum += GetActiveFactoryIncomeRatio(factory);
        return sum;
    }

    public float GetActiveWarehouseIncomeRatio()
    {
        var sum = 0f;
        foreach (var store in TDSoilConfTable.dataList)
            sum += GetActiveWarehouseIncomeRatio(store);
        return sum;
    }

    public float GetActiveBuildingIncomeRatio() => GetActiveFactoriesIncomeRatio() + GetActiveWarehouseIncomeRatio();
}
