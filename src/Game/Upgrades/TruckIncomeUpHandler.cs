using System;
using System.Collections.Generic;
using System.Globalization;

namespace Quillmar.Game;

/// <summary>What is paid for goods on a truck: the level is that of the price, the value the list in which the price stands.</summary>
public class TruckIncomeUpHandler : LevelUpHandler<TDTruckIncomeConf>
{
    protected override List<TDTruckIncomeConf>? FindLevels(int upgradeId) => TDTruckIncomeConfTable.GetConfsByUpgradeId(upgradeId);
    protected override float ValueOf(TDTruckIncomeConf level) => level.income;
    protected override string LabelOf(TDTruckIncomeConf level) => "Upgrade_income";

    /// <summary>How many times the first price.</summary>
    protected override string Show(int level) =>
        $"x{((float)PriceAt(level) / Math.Max(1, PriceAt(1))).ToString("N1", CultureInfo.InvariantCulture)}";

    long PriceAt(int level) => TDItemPriceUpgradeConfTable.GetPriceByLevel((int)ItemTypeEnum.WoodSquare, (int)GetCurrentValue(), level);
}

public class TDTruckIncomeConf : UpgradeLevelConf<TDTruckIncomeConf>
{
    /// <summary>No money, but the variant of the goods whose prices show the gain.</summary>
    public float income { get; private set; }
}

public class TDTruckIncomeConfTable : UpgradeLevelConfTable<TDTruckIncomeConf>;
