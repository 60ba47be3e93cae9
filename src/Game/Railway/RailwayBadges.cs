using System.Collections.Generic;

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
