using System;
using System.Collections.Generic;
using System.Globalization;
using Tolvane;

namespace Quillmar.Game;

/// <summary>An upgrade whose levels stand in a table of its kind.</summary>
public abstract class LevelUpHandler<TRow> : AbstractUpgradeHandler where TRow : UpgradeLevelConf<TRow>, new()
{
    /// <summary>From level 1 on.</summary>
    protected List<TRow> m_LstUpgradeConfs = [];

    protected abstract List<TRow>? FindLevels(int upgradeId);
    protected abstract float ValueOf(TRow level);

    /// <summary>The key of what its value is called.</summary>
    protected abstract string LabelOf(TRow level);
    /// <summary>The value of a level, as the player reads it.</summary>
    protected virtual string Show(int level) => ValueAt(level).ToString(CultureInfo.InvariantCulture);
    /// <summary>Stands before the value.</summary>
    protected virtual string Picture => "";
    /// <summary>The line also says what comes with the next level.</summary>
    protected virtual bool ShowsNext => !IsLevelMax();
    /// <summary>What is bound to it is described below it.</summary>
    protected virtual bool ShowsBound => false;

    public override void RegisterData(UpgradeItemData info, int map)
    {
        base.RegisterData(info, map);
        m_LstUpgradeConfs = FindLevels(info.id) ?? [];
        m_MaxLevel = m_LstUpgradeConfs.Count;
        info.LimitLevel(m_MaxLevel);
    }

    public override long GetUpgradeCostVal() => IsLevelMax() ? -1 : m_LstUpgradeConfs[GetCurrentLevel()].costLongVal;
    public override int GetUpgradeCostType() => IsLevelMax() ? 0 : m_LstUpgradeConfs[GetCurrentLevel()].costId;

    public override float GetCurrentValue() => ValueAt(GetCurrentLevel());
    public override float GetNextValue() => ValueAt(GetCurrentLevel() + 1);

    /// <summary>Beyond the last level the value stays; without any level it is worth nothing.</summary>
    protected float ValueAt(int level) => m_LstUpgradeConfs.Count == 0 ? 0 : ValueOf(RowAt(level));

    TRow RowAt(int level) => m_LstUpgradeConfs[Math.Min(level, m_LstUpgradeConfs.Count) - 1];

    protected string LabelAt(int level) => m_LstUpgradeConfs.Count == 0 ? "" : LabelOf(RowAt(level));

    /// <summary>Out of what the last level gives.</summary>
    protected string ShowShare(int level) => $"{(int)ValueAt(level)}/{(int)ValueAt(m_MaxLevel)}";

    /// <summary>What the next level brings, or the first one that brings something.</summary>
    string ShowChange(int level)
    {
        var next = level + 1;
        while (next < m_MaxLevel && Show(next) == Show(level))
            next++;
        var change = $"(to)<color=#50B17E>{Show(next)}</color>";
        return Show(next) == Show(level) ? "" : next == level + 1 ? change : $"{change} ({TDLanguageTable.GetFormat("Unit_Level", next)})";
    }

    public override string GetUpgradeDesc()
    {
        if (m_LstUpgradeConfs.Count == 0)
            return "";
        var level = GetCurrentLevel();
        var line = $"{TDLanguageTable.Get(LabelAt(level))}: {Picture}{Show(level)}";
        if (ShowsNext)
            line += ShowChange(level);
        if (ShowsBound)
            foreach (var id in m_Conf?.lstBindUpIds ?? [])
                if (OfThisMap(id) is { } bound)
                    line += "\n" + bound.GetUpgradeDesc();
        return line;
    }
}
