using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>What a product earns. For a shop that is the price that its customers pay, for a yard what it pays for a log.</summary>
public class CoinIncomeUpHandler : LevelUpHandler<TDProdIncomeConf>
{
    /// <summary>What is sold at this price; none if it is no price of a shop.</summary>
    ItemTypeEnum furniture;
    TDSoilConf? yard;

    public override void RegisterData(UpgradeItemData info, int map)
    {
        base.RegisterData(info, map);
        var shop = map == MapData.FurnitureWorld ? TDVehicleConfTable.dataList.Find(shop => shop.incomeUpId == info.id) : null;
        yard = map == MapData.FurnitureWorld ? null : TDSoilConfTable.dataList.Find(yard => yard.incomeUpId == info.id);
        furniture = (ItemTypeEnum)(TDFactoryConfTable.dataList.Find(line => line.sellId == shop?.id)?.prodItemType ?? 0);
    }

    protected override List<TDProdIncomeConf>? FindLevels(int upgradeId) => TDProdIncomeConfTable.GetConfsByUpgradeId(upgradeId);
    protected override float ValueOf(TDProdIncomeConf level) => level.income + ResearchMgr.S.GetCurrentIncomeUpValue(upgradeId, mapId);
    protected override string LabelOf(TDProdIncomeConf level) => "Upgrade_income";
    protected override string Picture => furniture == ItemTypeEnum.None ? "(cash) " : "(crystal) ";
    protected override string Show(int level) => LongToShortHelper.Long2ShortStr(
        furniture != ItemTypeEnum.None ? FarmMgr.GetFurniturePrice(furniture, level)
        : yard != null ? FarmMgr.GetLogPrice(yard.id, FarmMgr.S.GetTreeKind(yard.id) ?? yard.prodLineId, level)
        : (long)ValueAt(level));
}

public class TDProdIncomeConf : UpgradeLevelConf<TDProdIncomeConf>
{
    public float income { get; private set; }
}

public class TDProdIncomeConfTable : UpgradeLevelConfTable<TDProdIncomeConf>
{
    public static TDTableMetaData GetABMetaData() => GetTrialVariant();
}
