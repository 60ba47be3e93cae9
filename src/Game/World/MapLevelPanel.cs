using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>The map of all worlds: what opens the closed ones, what the others earn, and the way there.</summary>
[CoversWorld]
public class MapLevelPanel : FeaturePanel
{
    [Authored] public MapLevelPanelItem[] m_Items = null!;

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        ReportFirst("key_has_show_mappanel", Define.EVENT_MAP_OPEN, "mappanel evt error:",
            ("p_progress_exp", FarmMgr.S.CurExp(DevelopProgressType.Machines)),
            ("p_building_count", FarmMgr.S.GetActiveUnlockBuildingCount()), ("p_upgrade_count", FarmMgr.S.GetUpgradeCount()));
    }
}
