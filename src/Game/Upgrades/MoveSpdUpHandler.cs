/*
 * Supplies the level table, value, label and text of a walking speed, while the base class picks
 * the level and builds the description.
 */
using System.Collections.Generic;
using System.Globalization;

namespace Quillmar.Game;

/// <summary>How fast somebody walks.</summary>
public class MoveSpdUpHandler : LevelUpHandler<TDMoveSpdConf>
{
    protected override List<TDMoveSpdConf>? FindLevels(int upgradeId) => TDMoveSpdConfTable.GetConfsByUpgradeId(upgradeId);
    protected override float ValueOf(TDMoveSpdConf level) => level.speed;
    protected override string LabelOf(TDMoveSpdConf level) => "Upgrade_movespd";
    /// <summary>
    /// Levels that round to the same text count as no change in ShowChange: 2.01 and 2.04 both read
    /// 2.0.
    /// </summary>
    protected override string Show(int level) => ValueAt(level).ToString("N1", CultureInfo.InvariantCulture);
}

public class TDMoveSpdConf : UpgradeLevelConf<TDMoveSpdConf>
{
    public float speed { get; private set; }
}

public class TDMoveSpdConfTable : UpgradeLevelConfTable<TDMoveSpdConf>;
