using System;
using Quillmar.Engine;

namespace Quillmar.Game;

public static partial class RailwayUtils
{
    /// <summary>Names the cell of the track's grid.</summary>
    public static string GetPosStr(float x, float y, float z) => $"{(int)x}|{(int)y}|{(int)z}";

    /// <summary>The ring around the middle of the track on which something lies.</summary>
    public static float GetRange(Vector3 place) => MathF.Max(MathF.Abs(place.X), MathF.Abs(place.Z));

    public static float GetItemMaxRange(Transform? item) => item == null ? 0 : GetRange(item.LocalPosition);

    /// <summary>With what the train's power adds.</summary>
    public static float GetWagonRealDmg(float dmg) =>
        TDRailwayUpgradeConfTable.Find(RailwayInfoMgr.data.railwayLevel) == null
            ? dmg
            : dmg * (GetUpgrade(RailwayUpgradeTypeEnum.Dmg)?.value ?? 1);

    /// <summary>The level that the player has reached.</summary>
    public static TDRailwayUpgradeConf? GetUpgrade(RailwayUpgradeTypeEnum type) =>
        TDRailwayUpgradeConfTable.GetConfByTypeAndLevel(type, RailwayInfoMgr.data.upgradeData.GetItemInfo((int)type).level);
}
