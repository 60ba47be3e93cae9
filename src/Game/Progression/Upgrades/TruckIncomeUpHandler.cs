using System.Collections.Generic;

namespace Quillmar.Game;

/// <summary>What is paid for goods on a truck.</summary>
public class TruckIncomeUpHandler : LevelUpHandler<TDTruckIncomeConf>
{
    protected override List<TDTruckIncomeConf>? FindLevels(int upgradeId) => TDTruckIncomeConfTable.GetConfsByUpgradeId(upgradeId);
    protected override float ValueOf(TDTruckIncomeConf level) => level.income;
}
