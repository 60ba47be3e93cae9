using System;

namespace Tolvane;

/// <summary>What a network tells of an ad that it has shown and paid for.</summary>
public sealed class AdInfo
{
    public string networkName = "", placement = "", networkPlacement = "", adUnitId = "", creativeId = "", adFormat = "";
    /// <summary>In dollars.</summary>
    public double revenue;
}

/// <summary>What an ad has earned.</summary>
public sealed class AdHandlerInfo
{
    public AdInfo? adInfo;
    public string rewardState = "", sceneID = "";
    public int adType;

    /// <summary>-1 as long as nothing is known.</summary>
    public double revenue
    {
        get => adInfo?.revenue ?? -1;
        set => adInfo?.revenue = value;
    }
}

/// <summary>The publisher's own numbers for the ad networks.</summary>
public static class DunrookAds
{
    static readonly string[] codes =
    [
        "99", "9", "2", "4", "10", "3", "8", "0", "6", "22", "18", "17", "11", "1", "31", "32", "26", "12", "19", "20", "33", "34", "35", "24", "30", "25", "28", "29", "27",
        "36", "38", "39", "40", "44", "45", "46", "47", "48", "51", "49", "52", "53", "54", "55", "56", "42", "57", "5", "37", "58", "59", "60", "61", "50", "62", "64", "63", "65",
    ];

    public static string transSdkName(string sdk) => int.TryParse(sdk, out var number) && number.ToString() == sdk && number >= 0 && number < codes.Length ? codes[number] : codes[0];
}
