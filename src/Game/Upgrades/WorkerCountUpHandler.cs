/*
 * Takes a head count from the level table, labels it as workers or trucks by the level's descType,
 * and during an upgrade sends an event for the people still lacking.
 */
using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>How many people work at a building, or how many trucks come to it.</summary>
public class WorkerCountUpHandler : LevelUpHandler<TDWorkerCountConf>
{
    protected override List<TDWorkerCountConf>? FindLevels(int upgradeId) => TDWorkerCountConfTable.GetConfsByUpgradeId(upgradeId);
    protected override float ValueOf(TDWorkerCountConf level) => level.count;
    protected override string LabelOf(TDWorkerCountConf level) => level.descType != 0 ? "Upgrade_carnum" : "Upgrade_workernum";
    protected override string Show(int level) => ShowShare(level);
    /// <summary>
    /// Follows the label of the current level: workers get the hiring text, trucks keep the base
    /// one.
    /// </summary>
    public override string buttonText => LabelAt(GetCurrentLevel()) == "Upgrade_workernum" ? "Upgrade_hire" : base.buttonText;

    /// <summary>The building hires those who are missing.</summary>
    protected override void DoUpgradeWork()
    {
        base.DoUpgradeWork();
        if (WorldInfoMgr.data.mapData.GetCurMapEmpData().GetBuildingEmpDataById(upgradeId) is not { } staff)
            return;
        // Those on their way count as present, or they would be ordered twice: with a value of 5,
        // 3 employed and 1 coming, 1 is missing. At zero or below no event goes out.
        var missing = (int)GetCurrentValue() - staff.empCount - staff.coming;
        if (missing > 0)
            EventSystem.S.Send(EventID.OnBuildingHireNewWorker, staff.buildingId, staff.index, missing);
    }
}

public class TDWorkerCountConf : UpgradeLevelConf<TDWorkerCountConf>
{
    public int count { get; private set; }
    /// <summary>0: workers, else trucks.</summary>
    public int descType { get; private set; }
}

public class TDWorkerCountConfTable : UpgradeLevelConfTable<TDWorkerCountConf>
{
    public static TDTableMetaData GetABMetaData() => GetTrialVariant();
}
