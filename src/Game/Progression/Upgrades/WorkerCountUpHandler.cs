/*
 * Gives the base class the rows of one upgrade and the count in each; levels and costs are worked
 * out there.
 */
using System.Collections.Generic;

namespace Quillmar.Game;

/// <summary>How many people work at a building.</summary>
public class WorkerCountUpHandler : LevelUpHandler<TDWorkerCountConf>
{
    protected override List<TDWorkerCountConf>? FindLevels(int upgradeId) => TDWorkerCountConfTable.GetConfsByUpgradeId(upgradeId);
    protected override float ValueOf(TDWorkerCountConf level) => level.count;
}
