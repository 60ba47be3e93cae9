using System.Collections.Generic;
using System.Linq;

namespace Quillmar.Game;

/// <summary>The railway waits for the player at the end of a stage, or could go faster with more managers.</summary>
public class RedpointListener_Railway() : RedpointListener(EventID.OnRailwayWagonMgrSettled,
    EventID.OnRailwayMgrRest, EventID.OnMgrHire, EventID.OnRailwayUnlocked,
    EventID.OnRailwayAllItemsFinished, EventID.OnRailwayNewMapLvlStarted)
{
    static List<RailWagonInfoRecorder> Wagons => RailwayInfoMgr.data.wagonData.lstWagonInfos;

    public override bool IsReady() =>
        !Wagons.Exists(static wagon => wagon.unlocked > 0 && wagon.settleId > 0)
            || RedpointListener_RailwayMgrManage.HasFreeSeat() || RailwayMgr.S.isStageOver;
}

/// <summary>A wagon is empty, and a manager has no seat yet.</summary>
public class RedpointListener_RailwayMgrManage() : RedpointListener(EventID.OnRailwayWagonMgrSettled,
    EventID.OnRailwayMgrRest, EventID.OnMgrHire, EventID.OnRailwayUnlocked,
    EventID.OnRailwayItemLvlUp)
{
    internal static bool HasFreeSeat()
    {
        var wagons = RailwayInfoMgr.data.wagonData.lstWagonInfos.FindAll(static wagon => wagon.unlocked > 0);
        var taken = wagons.Count(static wagon => wagon.settleId > 0);
        return taken < wagons.Count
            && taken < TDManagerConfTable.dataList.Count(static manager => Maps.commonMgrData.GetMgrData(manager.id)?.lvl > 0);
    }

    public override bool IsReady() => HasFreeSeat();
}

/// <summary>A mine can be improved.</summary>
public class RedpointListener_RailwayMine() : RedpointListener(EventID.OnPackItemStack,
    EventID.OnRailwayMineStartUpgrade, EventID.OnRailwayMineLvlUp)
{
    public override bool IsReady() =>
        TDRailwayMineConfTable.GetDictLvlConfs().Keys.Any(static id => RailwayInfoMgr.data.mineData.GetItemInfo(id).IsAffordable());
}
