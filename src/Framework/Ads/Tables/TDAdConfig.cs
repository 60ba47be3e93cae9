using System;
using System.Collections.Generic;

namespace Tolvane;

/// <summary>An ad unit of a network. All units of one interface serve it together.</summary>
[Table("ad_config")]
public class TDAdConfig : TableRow<string, TDAdConfig>
{
    /// <summary>The kind of ad.</summary>
    public int adType { get; private set; }
    public string adInterface { get; private set; } = "";
    public string adPlatform { get; private set; } = "";
    /// <summary>The highest is asked first; below -99999 the unit is off.</summary>
    public int ecpm { get; private set; }
    public string keyword { get; private set; } = "";
    public int gender { get; private set; }
    public string birthday { get; private set; } = "";
    public bool forFamilies { get; private set; }
    public bool forChild { get; private set; }
    public string unitIDAndroid { get; private set; } = "";
    public string unitIDIos { get; private set; } = "";

    public DateTime? birthdayDate { get; private set; }

    /// <summary>The unit's name in its network; without one the unit is off.</summary>
    public string unitID
    {
        get => unitIDAndroid;
        set => unitIDAndroid = unitIDIos = value;
    }

    public static TDAdConfig Of(AdsUnitConfig unit)
    {
        var row = new TDAdConfig
        {
            id = unit.Id, adType = unit.AdType, adInterface = unit.AdInterface,
            adPlatform = unit.AdPlatform, ecpm = unit.Ecpm, unitID = unit.UnitIDAndroid,
        };
        row.Reset();
        return row;
    }

    public override void Reset()
    {
        adPlatform = adPlatform.ToLowerInvariant();
        birthdayDate =
            Helper.String2ListInt(birthday, "_") is [>= 1 and <= 9999 and var year, >= 1 and <= 12 and var month, >= 1 and var day, ..]
            && day <= DateTime.DaysInMonth(year, month) ? new(year, month, day) : null;
    }
}

public class TDAdConfigTable : Table<string, TDAdConfig>
{
    public static List<TDAdConfig> GetAdDataByInterface(string name) => dataList.FindAll(unit => unit.adInterface == name);

    /// <summary>Blanks around the name and the case of its letters do not matter.</summary>
    public static List<TDAdConfig> GetAdDataByPlatform(string name) =>
        dataList.FindAll(unit => unit.adPlatform.Trim().Equals(name.Trim(), StringComparison.OrdinalIgnoreCase));

    public static List<TDAdConfig> GetAdDataByPlatformAndType(string name, int type) =>
        GetAdDataByPlatform(name).FindAll(unit => unit.adType == type);

    /// <summary>Replaces all rows.</summary>
    public static void RefreshDataList(List<AdsUnitConfig> units) => Use(units.ConvertAll(TDAdConfig.Of));
}
