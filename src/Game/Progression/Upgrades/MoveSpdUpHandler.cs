/*
 * Gives the base class the rows of one upgrade and the speed in each; levels and costs are worked
 * out there.
 */
using System.Collections.Generic;

namespace Quillmar.Game;

/// <summary>How fast somebody walks.</summary>
public class MoveSpdUpHandler : LevelUpHandler<TDMoveSpdConf>
{
    protected override List<TDMoveSpdConf>? FindLevels(int upgradeId) => TDMoveSpdConfTable.GetConfsByUpgradeId(upgradeId);
    protected override float ValueOf(TDMoveSpdConf level) => level.speed;
}
