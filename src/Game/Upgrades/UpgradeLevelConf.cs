using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// A level of an upgrade: what it is worth and what it costs to reach it from the level below. The rows of one upgrade,
/// in the order of the file, are its levels from 1 on.
/// </summary>
public abstract class UpgradeLevelConf<TRow> : TableRow<TRow> where TRow : UpgradeLevelConf<TRow>, new()
{
    public int upgradeId { get; private set; }
    /// <summary>An <see cref="ItemTypeEnum"/>.</summary>
    [Column(3)] public int costId { get; private set; }
    [Column(4)] public float costVal { get; private set; }

    public long costLongVal => (long)costVal;
}

public abstract class UpgradeLevelConfTable<TRow> : Table<TRow> where TRow : UpgradeLevelConf<TRow>, new()
{
    static readonly View<Dictionary<int, List<TRow>>> m_DictConfByUpgradeId = new(rows => rows.ListsBy(row => row.upgradeId));

    public static Dictionary<int, List<TRow>> GetConfDictByUpgradeId() => m_DictConfByUpgradeId.Value;
    public static List<TRow>? GetConfsByUpgradeId(int upgradeId) => GetConfDictByUpgradeId().GetValueOrDefault(upgradeId);
}
