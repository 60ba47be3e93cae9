using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>
/// What every building of this map earns, as of the moment in which the panel opens. Those that only other worlds have are left out.
/// </summary>
[CoversWorld]
public class StatsPanel : PursePanel
{
    /// <summary>In the order of the lines.</summary>
    [Authored] public StatsPanelGroup[] m_Groups = null!;
    [Authored] public StatsPanelItem m_ItemBase = null!;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        for (var i = 0; i < m_Groups.Length; i++)
        {
            var rows = m_Groups[i].Fill(i, m_ItemBase, static manager => StatsPanelItem.StaffOf(manager) != null);
            var last = rows.Count - 1;
            for (var j = 0; j <= last; j++)
                rows[j].Row.DoInit(this, rows[j].Conf, j == 0 ? -1 : j == last ? 1 : 0,
                    j < last && FarmMgr.S.GetAcitveBuilding(rows[j + 1].Conf.id) != null);
        }
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        ReportFirst("key_has_show_statspanel", Define.EVENT_STATS_OPEN, "statspanel evt error:",
            ("p_building_count", FarmMgr.S.GetActiveUnlockBuildingCount()), ("p_upgrade_count", FarmMgr.S.GetUpgradeCount()));
    }
}
