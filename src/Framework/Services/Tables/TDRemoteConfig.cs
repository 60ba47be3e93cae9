/*
 * Looks up tuning values by key and turns their text into numbers or lists, with the caller's
 * default for a missing row.
 */
using System.Collections.Generic;

namespace Tolvane;

/// <summary>A value that tunes the ads and services.</summary>
[Table("remote_config")]
public class TDRemoteConfig : TableRow<string, TDRemoteConfig>
{
    public string value { get; private set; } = "";
}

public class TDRemoteConfigTable : Table<string, TDRemoteConfig>
{
    /// <summary>
    /// The default stands in for a missing row only: a text that is no whole number gives 0.
    /// </summary>
    public static int QueryInt(string key, int defaultValue) => GetData(key) is { } row ? Helper.String2Int(row.value) : defaultValue;
    public static float QueryFloat(string key, float defaultValue) =>
        GetData(key) is { } row ? Helper.String2Float(row.value) : defaultValue;
    public static string QueryString(string key, string defaultValue) => GetData(key)?.value ?? defaultValue;

    /// <summary>Such as "1#2#3".</summary>
    public static List<int> QueryIntList(string key, List<int> defaultValue) =>
        GetData(key) is { } row ? Helper.String2ListInt(row.value, "#") : defaultValue;
    /// <summary>
    /// "0.5##2" gives 0.5, 0 and 2; an empty text gives an empty list, not the default.
    /// </summary>
    public static List<float> QueryFloatList(string key, List<float> defaultValue) =>
        GetData(key) is { } row ? Helper.String2ListFloat(row.value, "#") : defaultValue;
}
