using System.Collections.Generic;

namespace Quillmar.Game;

/// <summary>The coins that the player has on each map.</summary>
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

    public void UpdateCoin(long amount)
    {
        coin = amount;
        SetDataDirty();
    }
}
