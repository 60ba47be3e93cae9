/*
 * Asks the mines of the table in turn and stops at the first affordable one; asking also creates
 * records that are missing.
 */
using System.Linq;

namespace Quillmar.Game;

/// <summary>A mine can be improved.</summary>
public class RedpointListener_RailwayMine() : RedpointListener(EventID.OnPackItemStack,
    EventID.OnRailwayMineStartUpgrade, EventID.OnRailwayMineLvlUp)
{
    public override bool IsReady() =>
        TDRailwayMineConfTable.GetDictLvlConfs().Keys.Any(static id => RailwayInfoMgr.data.mineData.GetItemInfo(id).IsAffordable());
}
