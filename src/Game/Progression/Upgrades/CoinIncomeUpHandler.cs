using System.Collections.Generic;

namespace Quillmar.Game;

/// <summary>What a product earns.</summary>
public class CoinIncomeUpHandler : LevelUpHandler<TDProdIncomeConf>
{
    protected override List<TDProdIncomeConf>? FindLevels(int upgradeId) => TDProdIncomeConfTable.GetConfsByUpgradeId(upgradeId);
    protected override float ValueOf(TDProdIncomeConf level) => level.income;
}
