using System;
using Tolvane;

namespace Quillmar.Game;

/// <summary>What one kind of upgrade costs and does. There is one for each upgrade of a map, made on first use.</summary>
public abstract class AbstractUpgradeHandler
{
    protected UpgradeItemData m_Data = null!;
    protected TDUpgradeConf? m_Conf;
    /// <summary>Below 0 there is none.</summary>
    protected int m_MaxLevel = -1;
    /// <summary>What the last level cost that was paid for in this run of the game.</summary>
    long m_LastUpgradeVal;
    /// <summary>Upgrades that are bound in a circle must not raise each other to the top for one payment.</summary>
    bool m_IsRaisingBound;

    public int upgradeId => m_Data.id;
    /// <summary>The map that has it, which need not be the one that is being played.</summary>
    public int mapId { get; private set; }
    public int levelMax => m_MaxLevel;
    public TDUpgradeConf? conf => m_Conf;
    /// <summary>Taking it for an ad locks such upgrades for a while.</summary>
    public bool isCommonCDFree => m_Conf == null || m_Conf.commonAdUpgrade > 0;

    public virtual void RegisterData(UpgradeItemData info, int map)
    {
        (m_Data, mapId) = (info, map);
        m_Conf = TDUpgradeConfTable.GetData(info.id);
    }

    /// <summary>Only for an upgrade that the map did not have before.</summary>
    public virtual void InitNewData() { }

    public virtual long GetUpgradeCostVal() => 0;
    /// <summary>An <see cref="ItemTypeEnum"/>.</summary>
    public virtual int GetUpgradeCostType() => 0;
    public virtual float GetCurrentValue() => 0;
    public virtual float GetNextValue() => 0;
    /// <summary>The key of the word on its button.</summary>
    public virtual string buttonText => "Upgrade_btn";
    /// <summary>The line that says what it is worth now and with the next level.</summary>
    public virtual string GetUpgradeDesc() => "";

    public int GetCurrentLevel() => m_MaxLevel > 0 ? Math.Min(m_Data.level, m_MaxLevel) : m_Data.level;
    public bool IsLevelMax() => m_MaxLevel >= 0 && m_Data.level >= m_MaxLevel;

    /// <summary>Raises it by a level, and with it all that is bound to it. Nothing happens if that cannot be.</summary>
    /// <param name="isFree">For an ad.</param>
    /// <param name="isCombine">Together with another one, which was paid for.</param>
    public void Upgrade(bool isFree, bool isCombine)
    {
        if (IsLevelMax() || !isFree && !isCombine && !CheckUpgradeCost(true))
            return;
        if (isFree && isCommonCDFree && GetUpgradeCostType() == (int)ItemTypeEnum.Coin)
            BonusMgr.S.TrySetOverLimitBonusLock();
        DoUpgradeWork();
        Rewards.Keep();
    }

    /// <summary>Whether the player can pay for the next level. Ask first whether there is one.</summary>
    /// <param name="cost">Lets him pay.</param>
    public virtual bool CheckUpgradeCost(bool cost)
    {
        var (price, currency) = (GetUpgradeCostVal(), (ItemTypeEnum)GetUpgradeCostType());
        if (PackMgr.S.GetPlayerPackItemCurrent(currency) < price)
            return false;
        if (cost)
        {
            m_LastUpgradeVal = price;
            PackMgr.S.AddPlayerItem(-price, currency, "upgrade");
        }
        return true;
    }

    protected virtual void DoUpgradeWork()
    {
        m_Data.AddLevel();
        m_IsRaisingBound = true;
        foreach (var id in m_Conf?.lstBindUpIds ?? [])
            if (OfThisMap(id) is { m_IsRaisingBound: false } bound)
                ERunner.Run(() => bound.Upgrade(isFree: false, isCombine: true));
        m_IsRaisingBound = false;
        EventSystem.S.Send(EventID.OnUpgradeInfo, upgradeId, m_LastUpgradeVal, m_Conf?.handler ?? "");
        FarmMgr.S.AddMapExp(m_Conf?.upgradeExp ?? 0, -1);
        AudioMgr.S.PlaySoundSingleton(AudioID.AUDIO_UP, replace: true);
    }

    protected AbstractUpgradeHandler? OfThisMap(int id) => WorldInfoMgr.data.mapData.GetMapUpgradeData(mapId).GetUpgradeItem(id);
}
