/*
 * Hands its stored list of upgrade records to the base class and passes lookups by map id on to
 * it.
 */
using System.Collections.Generic;

namespace Quillmar.Game;

public sealed class MapUpgradeData : MapRecords<UpgradeData>
{
    public List<UpgradeData> lstMapUpgradeData = [];

    protected override List<UpgradeData> Stored => lstMapUpgradeData;

    public Dictionary<int, UpgradeData> GetMapUpgradeDataDict() => ByMap;
    public UpgradeData GetMapUpgradeData(int mapId) => Of(mapId);
}
