using System;

namespace Quillmar.Game;

/// <summary>What one kind of upgrade costs and does. There is one for each upgrade of a map, made on first use.</summary>
public abstract class AbstractUpgradeHandler
{
    protected UpgradeItemData m_Data = null!;
    /// <summary>Below 0 there is none.</summary>
    protected int m_MaxLevel = -1;

    public int upgradeId => m_Data.id;
    public int levelMax => m_MaxLevel;

    public virtual void RegisterData(UpgradeItemData info) => m_Data = info;

    /// <summary>Only for an upgrade that the map did not have before.</summary>
    public virtual void InitNewData() { }

    public virtual long GetUpgradeCostVal() => 0;
    /// <summary>An <see cref="ItemTypeEnum"/>.</summary>
    public virtual int GetUpgradeCostType() => 0;
    public virtual float GetCurrentValue() => 0;
    public virtual float GetNextValue() => 0;
    public virtual string GetUpgradeDesc() => "";

    public int GetCurrentLevel() => m_MaxLevel > 0 ? Math.Min(m_Data.level, m_MaxLevel) : m_Data.level;
    public bool IsLevelMax() => m_MaxLevel >= 0 && m_Data.level >= m_MaxLevel;
}
