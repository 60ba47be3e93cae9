namespace Quillmar.Game;

// How much a bonus is worth. Coins are counted in the price of the best thing that the player sells.
public sealed partial class BonusMgr
{
    static long Price => FarmMgr.S.GetMostValuableItemPrice();

    /// <summary>The coins of a drop box.</summary>
    public long GetExtraBonus() => Price * 8;

    /// <summary>The crystals of a drop box.</summary>
    public long GetExtraCrystalBonus() => (long)(GetCrystalRate() * 60);

    public long GetUpgradeBonusReward(int[]? upgradeIds = null) => Price * 10;

    /// <summary>The coins for minutes away.</summary>
    public long GetTimeBonus(int minutes) => (long)((float)(Price * minutes) / 6);

    /// <summary>The coins that the crew earns while the player digs: at most half of what it earns with him.</summary>
    /// <param name="price">That of the best goods when he left.</param>
    public static long GetDiggingBonus(long price, int seconds) => price * seconds / 10;

    /// <summary>The crystals for minutes away from the furniture town.</summary>
    public long GetFurnitureBonus(int minutes) => (long)(GetCrystalRate() * 15 * minutes);

    /// <summary>Crystals a second, as if chairs were sold as fast as they are made. 0 before the first are.</summary>
    static float GetCrystalRate()
    {
        var upgrades = WorldInfoMgr.data.mapData.GetCurMapUpgradeData();
        if (upgrades.GetUpgradeItem(TDVehicleConfTable.GetData(NamedBuildings.ChairShop)?.incomeUpId ?? 0) is not { } price
            || upgrades.GetUpgradeItem(TDFactoryConfTable.GetData(NamedBuildings.ChairMaker)?.efficiencyUpId
                ?? 0)?.GetCurrentValue() is not (> 0 and var seconds))
            return 0;
        return FarmMgr.GetFurniturePrice(ItemTypeEnum.Chair1, price.GetCurrentLevel()) / seconds;
    }
}
