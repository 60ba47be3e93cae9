/*
 * Gives the base class the rows of one upgrade and the capacity in each; levels and costs are
 * worked out there.
 */
using System.Collections.Generic;

namespace Quillmar.Game;

/// <summary>How much a building stores.</summary>
public class WarehouseUpHandler : LevelUpHandler<TDWarehouseConf>
{
    protected override List<TDWarehouseConf>? FindLevels(int upgradeId) => TDWarehouseConfTable.GetConfsByUpgradeId(upgradeId);
    protected override float ValueOf(TDWarehouseConf level) => level.capacity;
}
