using System;
using System.Collections.Generic;

namespace Quillmar.Game;

/// <summary>An upgrade whose levels stand in a table of its kind.</summary>
public abstract class LevelUpHandler<TRow> : AbstractUpgradeHandler where TRow : UpgradeLevelConf<TRow>, new()
{
    /// <summary>From level 1 on.</summary>
    protected List<TRow> m_LstUpgradeConfs = [];

    protected abstract List<TRow>? FindLevels(int upgradeId);
    protected abstract float ValueOf(TRow level);

    public override void RegisterData(UpgradeItemData info)
    {
        base.RegisterData(info);
        m_LstUpgradeConfs = FindLevels(info.id) ?? [];
        m_MaxLevel = m_LstUpgradeConfs.Count;
    }

    public override long GetUpgradeCostVal() => IsLevelMax() ? -1 : m_LstUpgradeConfs[GetCurrentLevel()].costLongVal;
    public override int GetUpgradeCostType() => IsLevelMax() ? 0 : m_LstUpgradeConfs[GetCurrentLevel()].costId;

    public override float GetCurrentValue() => ValueAt(GetCurrentLevel());
    public override float GetNextValue() => ValueAt(GetCurrentLevel() + 1);

    /// <summary>Beyond the last level the value stays; without any level it is worth nothing.</summary>
    float ValueAt(int level) => m_LstUpgradeConfs.Count == 0 ? 0 : ValueOf(m_LstUpgradeConfs[Math.Min(level, m_LstUpgradeConfs.Count) - 1]);
}
