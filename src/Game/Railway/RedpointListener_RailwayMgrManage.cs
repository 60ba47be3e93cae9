/*
 * Compares the unlocked wagons, the seats taken on them and the managers of level 1 or more to
 * tell whether somebody could be seated.
 */
using System.Linq;

namespace Quillmar.Game;

/// <summary>A wagon is empty, and a manager has no seat yet.</summary>
public class RedpointListener_RailwayMgrManage() : RedpointListener(EventID.OnRailwayWagonMgrSettled,
    EventID.OnRailwayMgrRest, EventID.OnMgrHire, EventID.OnRailwayUnlocked,
    EventID.OnRailwayItemLvlUp)
{
    internal static bool HasFreeSeat()
    {
        var wagons = RailwayInfoMgr.data.wagonData.lstWagonInfos.FindAll(static wagon => wagon.unlocked > 0);
        var taken = wagons.Count(static wagon => wagon.settleId > 0);
        // With 3 unlocked wagons, 2 taken and 2 such managers, 2 < 3 holds but 2 < 2 fails: nobody
        // is left to sit.
        return taken < wagons.Count
            && taken < TDManagerConfTable.dataList.Count(static manager => Maps.commonMgrData.GetMgrData(manager.id)?.lvl > 0);
    }

    public override bool IsReady() => HasFreeSeat();
}
