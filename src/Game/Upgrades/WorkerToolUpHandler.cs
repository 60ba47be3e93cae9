using System.Collections.Generic;

namespace Quillmar.Game;

/// <summary>How hard a tool hits.</summary>
public class WorkerToolUpHandler : LevelUpHandler<TDWorkerToolConf>
{
    protected override List<TDWorkerToolConf>? FindLevels(int upgradeId) => TDWorkerToolConfTable.GetConfsByUpgradeId(upgradeId);
    protected override float ValueOf(TDWorkerToolConf level) => level.damage;
    protected override string LabelOf(TDWorkerToolConf level) => "Upgrade_power";
    protected override bool ShowsBound => true;
}
