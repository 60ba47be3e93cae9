using System.Collections.Generic;

namespace Quillmar.Game;

/// <summary>What the player has on each map, and only there: his coins, and the goods that he carried when he left.</summary>
public sealed class MapCoinData : MapRecords<MapCoinItemData>
{
    public List<MapCoinItemData> lstMapCoinsData = [];

    protected override List<MapCoinItemData> Stored => lstMapCoinsData;

    public Dictionary<int, MapCoinItemData> GetMapCoinsDataDict() => ByMap;
    public MapCoinItemData GetMapCoinsData(int mapId) => Of(mapId);

    /// <summary>Older saves know only what the player has in his pack.</summary>
    public void OnDataLoadFinish()
    {
        if (lstMapCoinsData.Count == 0)
            Of(WorldInfoMgr.data.mapData.lastPlayNormalMapIndex).UpdateCoin(PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Coin));
    }
}

public sealed class MapCoinItemData : MapRecord
{
    public long coin;
    public List<UnstackableItemData> lstCarried = [];

    public void UpdateCoin(long amount)
    {
        coin = amount;
        SetDataDirty();
    }
}
