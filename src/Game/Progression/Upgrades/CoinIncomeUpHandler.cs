/*
 * Gives the base class the income rows of one upgrade, and dresses their values as cash.
 */
using System.Collections.Generic;

namespace Quillmar.Game;

/// <summary>What a product earns.</summary>
public class CoinIncomeUpHandler : LevelUpHandler<TDProdIncomeConf>
{
    protected override List<TDProdIncomeConf>? FindLevels(int upgradeId) => TDProdIncomeConfTable.GetConfsByUpgradeId(upgradeId);
    /// <summary>
    /// Research is asked at each call, so the current and the next value carry the same bonus.
    /// </summary>
    protected override float ValueOf(TDProdIncomeConf level) => level.income + ResearchMgr.S.GetCurrentIncomeUpValue(upgradeId, mapId);
    protected override string LabelOf(TDProdIncomeConf level) => "Upgrade_income";
    protected override string Picture => "(cash) ";
    protected override string Show(int level) => LongToShortHelper.Long2ShortStr((long)ValueAt(level));
}
