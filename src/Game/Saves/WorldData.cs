using System;
using System.Globalization;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>What is saved of the world: the maps with all that stands on them, and what the player has got there.</summary>
public sealed class WorldData : DatedRoot
{
    const int FirstVersion = 10001, CurrentVersion = 10004;

    /// <summary>The last day on which the daily things began anew.</summary>
    [Reach(-1, 100_000)]
    public int passDay = -1;
    public string playerPos = "";
    public PackData packData = new();
    // The one map of older saves. It is kept, but lives on in mapData.
    public BuildingData buildingData = new();
    public FactoryData factoryData = new();
    public UpgradeData upgradeData = new();
    public WarehouseData warehouseData = new();
    public EmployeeData employeeData = new();
    public VehicleHouseData vehicleHouseData = new();
    public BoostData boostData = new();
    public TaskData taskData = new();
    public MapData mapData = new();
    public FurnitureTownData furnitureTownData = new();
    public ResearchData researchData = new();
    /// <summary>0 in the oldest saves.</summary>
    [Reach(int.MinValue, int.MaxValue)]
    public int newVersion;

    public OwedData owedData = new();

    public override void InitWithEmptyData()
    {
        Log.w("InitWithEmptyData");
        (playerPos, newVersion) = ("0,0,0", CurrentVersion);
    }

    public override void OnDataLoadFinish()
    {
        StampFirstDay(passDay);
        foreach (var records in (DataDirtyHandler[])[packData, buildingData, factoryData,
            upgradeData, warehouseData, employeeData, vehicleHouseData, taskData, owedData])
            Join(records);
        Join(boostData).CheckOfflineTime();
        Join(mapData).LoadSubData();
        Join(researchData).LoadData();
        Join(furnitureTownData).OnDataLoadFinish();
        ResetDailyData();
        // No release wrote anything else. What an old save needs would cost a newer one its coins.
        if (newVersion is not 0 and < FirstVersion)
            newVersion = CurrentVersion;
        Adapt2Version10001();
        Adapt2Version10002();
        Adapt2Version10003();
        Adapt2Version10004();
    }

    /// <summary>Acts once a day, however often it is called.</summary>
    public void ResetDailyData()
    {
        if (passDay >= GetPassDay())
            return;
        passDay = GetPassDay();
        taskData.ResetTask();
        boostData.ResetDaily();
        SetDataDirty();
        EventSystem.S.Send(EventID.OnNewDay);
    }

    // Each acts only on a save that is older than its version.
    public void Adapt2Version10001() => Adapt(FirstVersion, LimitFirstCoins);
    public void Adapt2Version10002() => Adapt(10002, mapData.MigrateOldData);
    public void Adapt2Version10003() => Adapt(10003, mapData.AdapterStarLevel);
    public void Adapt2Version10004() => Adapt(10004, mapData.KeepPace);

    void Adapt(int version, Action change)
    {
        if (newVersion >= version)
            return;
        change();
        newVersion = version;
        SetDataDirty();
    }

    static void LimitFirstCoins()
    {
        var coins = PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Coin);
        if (coins <= PackMgr.FirstCoins)
            return;
        PackMgr.S.AddRolePackItem(Define.PLAYER_ROLE_ID, -coins, ItemTypeEnum.Coin);
        PackMgr.S.AddRolePackItem(Define.PLAYER_ROLE_ID, PackMgr.FirstCoins, ItemTypeEnum.Coin);
    }

    public void UpdatePlayerPos(float x, float y, float z)
    {
        Preferences.Set(Define.PLAYER_POS_SAVE_KEY, string.Format(CultureInfo.InvariantCulture, "{0:0.0},{1:0.0},{2:0.0}", x, y, z));
        SavedGame.Save();
    }
}
