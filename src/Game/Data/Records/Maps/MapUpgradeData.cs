/*
 * Keeps the upgrade records of each map; the base class reaches the saved list through stored and
 * answers lookups by map number.
 */
using System.Collections.Generic;

namespace Quillmar.Game;

public sealed class MapUpgradeData : MapRecords<UpgradeData>
{
    public List<UpgradeData> lstMapUpgradeData = [];

    protected override List<UpgradeData> stored => lstMapUpgradeData;

    public Dictionary<int, UpgradeData> GetMapUpgradeDataDict() => byMap;
    public UpgradeData GetMapUpgradeData(int mapId) => Of(mapId);
}
