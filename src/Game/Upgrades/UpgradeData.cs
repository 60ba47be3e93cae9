using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The upgrades of a map.</summary>
public sealed class UpgradeData : MapRecord
{
    public List<UpgradeItemData> lstUpgradeInfo = [];

    readonly RecordIndex<int, UpgradeItemData> m_UpgradeInfos;

    public UpgradeData() => m_UpgradeInfos = new(this, () => lstUpgradeInfo, upgrade => upgrade.id);

    public Dictionary<int, UpgradeItemData> GetUpgradeInfoDict() => m_UpgradeInfos.Map;

    /// <summary>None if the map does not have the upgrade.</summary>
    public AbstractUpgradeHandler? GetUpgradeItem(int id) => m_UpgradeInfos.Find(id)?.GetHandler(false, mapId);

    /// <summary>What an upgrade gives that a role or a building cannot do without. It must have been added to the map before.</summary>
    public float GetValue(int id)
    {
        if (GetUpgradeItem(id) is { } upgrade)
            return upgrade.GetCurrentValue();
        Log.e("map {0} lacks upgrade {1}", mapId, id);
        return 0;
    }

    /// <summary>Begins at level 1 if the map does not have the upgrade yet.</summary>
    public AbstractUpgradeHandler? AddUpgradeItem(int id)
    {
        if (m_UpgradeInfos.Find(id) is { } known)
            return known.GetHandler(false, mapId);
        var handler = m_UpgradeInfos.Add(new() { id = id }).GetHandler(true, mapId);
        EventSystem.S.Send(EventID.OnAddedUpgradeItem, id);
        return handler;
    }

    /// <summary>There is a next level, and the player can pay for it.</summary>
    public bool IsUpgradable(int id) =>
        GetUpgradeItem(id) is { } handler && !handler.IsLevelMax()
            && PackMgr.S.GetPlayerPackItemCurrent((ItemTypeEnum)handler.GetUpgradeCostType()) >= handler.GetUpgradeCostVal();

    public void CleanData() => lstUpgradeInfo = [];
}

public sealed class MapUpgradeData : MapRecords<UpgradeData>
{
    public List<UpgradeData> lstMapUpgradeData = [];

    protected override List<UpgradeData> Stored => lstMapUpgradeData;

    public Dictionary<int, UpgradeData> GetMapUpgradeDataDict() => ByMap;
    public UpgradeData GetMapUpgradeData(int mapId) => Of(mapId);
}
