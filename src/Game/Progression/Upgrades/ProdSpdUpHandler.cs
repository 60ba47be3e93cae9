/*
 * Gives the base class the rows of one upgrade, with efficiency as the value; levels and costs are
 * worked out there.
 */
using System.Collections.Generic;

namespace Quillmar.Game;

/// <summary>The seconds of a production cycle.</summary>
public class ProdSpdUpHandler : LevelUpHandler<TDProdSpdConf>
{
    protected override List<TDProdSpdConf>? FindLevels(int upgradeId) => TDProdSpdConfTable.GetConfsByUpgradeId(upgradeId);
    protected override float ValueOf(TDProdSpdConf level) => level.efficiency;
}
