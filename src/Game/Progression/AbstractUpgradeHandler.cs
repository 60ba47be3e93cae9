using System;

namespace Quillmar.Game;

/// <summary>What one kind of upgrade costs and does. There is one for each upgrade of a map, made on first use.</summary>
public abstract class AbstractUpgradeHandler
{
    protected UpgradeItemData m_Data = null!;
    protected TDUpgradeConf? m_Conf;
    /// <summary>Below 0 there is none.</summary>
    protected int m_MaxLevel = -1;

    public int upgradeId => m_Data.id;
    public int levelMax => m_MaxLevel;
    public TDUpgradeConf? conf => m_Conf;
    /// <summary>Taking it for an ad locks such upgrades for a while.</summary>
    public bool isCommonCDFree => m_Conf == null || m_Conf.commonAdUpgrade > 0;

    public virtual void RegisterData(UpgradeItemData info)
    {
        m_Data = info;
        m_Conf = TDUpgradeConfTable.GetData(info.id);
    }

    /// <summary>Only for an upgrade that the map did not have before.</summary>
    public virtual void InitNewData() { }

    /// <summary>Whether the player can pay for the next level. Ask first whether there is one.</summary>
    /// <param name="cost">Lets him pay.</param>
    public virtual bool CheckUpgradeCost(bool cost) => false;

    /// <summary>Raises it by a level, and with it all that is bound to it.</summary>
    public void Upgrade(bool isFree, bool isCombine) { }

    public virtual long GetUpgradeCostVal() => 0;
    /// <summary>An <see cref="ItemTypeEnum"/>.</summary>
    public virtual int GetUpgradeCostType() => 0;
    public virtual float GetCurrentValue() => 0;
    public virtual float GetNextValue() => 0;
    public virtual string GetUpgradeDesc() => "";

    public int GetCurrentLevel() => m_MaxLevel > 0 ? Math.Min(m_Data.level, m_MaxLevel) : m_Data.level;
    public bool IsLevelMax() => m_MaxLevel >= 0 && m_Data.level >= m_MaxLevel;
}
