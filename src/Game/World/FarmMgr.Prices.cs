namespace Quillmar.Game;

public sealed partial class FarmMgr
{
    /// <summary>What all rewards in coins are counted in; 0 while nothing is sold.</summary>
    public long GetMostValuableItemPrice() => 0;

    /// <summary>Coins a second, as the player is shown them.</summary>
    public float GetActiveFactoryIncomeRatio(TDFactoryConf conf) => 0;
    public float GetActiveWarehouseIncomeRatio(TDSoilConf conf) => 0;
    public float GetActiveFactoriesIncomeRatio() => 0;
    public float GetActiveWarehouseIncomeRatio() => 0;
    public float GetActiveBuildingIncomeRatio() => GetActiveFactoriesIncomeRatio() + GetActiveWarehouseIncomeRatio();
}
