/*
 * Keeps a star record for each map, and two flags that hold across maps: the pass and the player's
 * house. The methods that add experience all end in the AddMapExp of one map's record; those that
 * take a kind first look up its amount in a table.
 */
using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The stars of all maps, and the pass.</summary>
public sealed class MapStarData : MapRecords<MapStarItemData>
{
    public List<MapStarItemData> lstMapStarData = [];
    public bool isBuyPassport;
    public bool unlockPlayerHouse;

    protected override List<MapStarItemData> Stored => lstMapStarData;

    public void OnDataLoadFinish()
    {
        lstMapStarData.ForEach(map => map.PadRewards());
        SetDataDirty();
    }

    public Dictionary<int, MapStarItemData> GetMapStarDataDict() => ByMap;
    public MapStarItemData GetMapStarData(int mapId) => Of(mapId);
    public MapStarItemData GetCurMapStarData() => Of(CurrentMap);

    static int CurrentMap => WorldInfoMgr.data.mapData.curMapIndex;

    public void AddMapExp(int amount, int mapId) => Of(mapId).AddMapExp(amount);
    /// <summary>
    /// The kind's number is the row's id, so HireEmp reads row 1. A kind without a row adds 0.
    /// </summary>
    public void AddMapExp(MapExpType type, int mapId) => AddMapExp(TDMapStarConstTable.GetData((int)type)?.exp ?? 0, mapId);
    public void AddCurMapExp(int amount) => AddMapExp(amount, CurrentMap);
    public void AddCurMapExp(MapExpType type) => AddMapExp(type, CurrentMap);

    public void BuyPassport()
    {
        isBuyPassport = true;
        // The flag is set before the event goes out, so listeners already find the pass bought.
        SetDataDirty();
        EventSystem.S.Send(EventID.OnMapStarPassportBuy);
    }

    public void UnlockPlayerHouse()
    {
        unlockPlayerHouse = true;
        SetDataDirty();
        EventSystem.S.Send(EventID.OnUnlockPlayerHouse);
    }
}
