/*
 * Gives the base class the rows of one upgrade and the capacity in each; levels, costs and limits
 * are worked out there.
 */
using System.Collections.Generic;

namespace Quillmar.Game;

/// <summary>How much a carrier can take.</summary>
public class BackpackUpHandler : LevelUpHandler<TDBackpackConf>
{
    protected override List<TDBackpackConf>? FindLevels(int upgradeId) => TDBackpackConfTable.GetConfsByUpgradeId(upgradeId);
    protected override float ValueOf(TDBackpackConf level) => level.capacity;
}
