namespace Quillmar.Game;

public static partial class RailwayUtils
{
    /// <summary>Names the cell of the track's grid.</summary>
    public static string GetPosStr(float x, float y, float z) => $"{(int)x}|{(int)y}|{(int)z}";

    /// <summary>What a wagon's hit takes off, with the power that the train has by now.</summary>
    public static float GetWagonRealDmg(float dmg)
    {
        var railway = RailwayInfoMgr.data;
        var power = TDRailwayUpgradeConfTable.GetConfByTypeAndLevel(RailwayUpgradeTypeEnum.Dmg, railway.upgradeData.GetItemInfo((int)RailwayUpgradeTypeEnum.Dmg).level);
        return TDRailwayUpgradeConfTable.GetData(railway.railwayLevel) == null || power == null ? dmg : dmg * power.value;
    }
}
