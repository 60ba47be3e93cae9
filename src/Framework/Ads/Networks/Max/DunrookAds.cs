/*
 * Translates the number of an ad network, which comes as text, into the publisher's own code for
 * it. The number is the index into a table, and whatever has no entry there becomes "99".
 */
using System.Globalization;

namespace Tolvane;

/// <summary>The networks that can fill an ad, and the codes that the publisher has for them.</summary>
public static class DunrookAds
{
    /// <summary>
    /// These numbers are indexes into the table of codes, 0 to 57 without a gap. A new one goes at
    /// the end of both, or the codes behind it shift.
    /// </summary>
    public const string
        AD_SDK_UNKNOWN = "0", AD_SDK_ADCOLONY = "1", AD_SDK_ADMOB = "2", AD_SDK_APPLOVIN = "3", AD_SDK_CHARTBOOST = "4",
        AD_SDK_FACEBOOK = "5", AD_SDK_IRON_SOURCE = "6", AD_SDK_MOPUB = "7", AD_SDK_PLAYADS = "8", AD_SDK_DSPMOB = "9",
        AD_SDK_FYBER = "10", AD_SDK_INMOBI = "11", AD_SDK_VUNGLE = "12", AD_SDK_DFP = "13", AD_SDK_CREATIVE = "14",
        AD_SDK_DAP = "15", AD_SDK_BAIDU = "16", AD_SDK_DISPLAYIO = "17", AD_SDK_TOUTIAO = "18", AD_SDK_GDT = "19",
        AD_SDK_AMAZON = "20", AD_SDK_FLURRY = "21", AD_SDK_TAPJOY = "22", AD_SDK_360 = "23", AD_SDK_XIAOMI = "24",
        AD_SDK_4399 = "25", AD_SDK_OPPO = "26", AD_SDK_VIVO = "27", AD_SDK_MOBVISTA = "28", AD_SDK_NEND = "29",
        AD_SDK_ADGENERATION = "30", AD_SDK_MAIO = "31", AD_SDK_ALI_GAMES = "32", AD_SDK_CRITEO = "33",
        AD_SDK_ZHONGHUI_ADS = "34", AD_SDK_TMS = "35", AD_SDK_FIVE = "36", AD_SDK_KUAI_SHOU = "37", AD_SDK_IMOBILE = "38",
        AD_SDK_PANGLE = "39", AD_SDK_SIGMOB = "40", AD_SDK_PREBID = "41", AD_SDK_OUPENG = "42", AD_SDK_APPNEXUS = "43",
        AD_SDK_IFLY = "44", AD_SDK_TUIA = "45", AD_SDK_YOUDAO = "46", AD_SDK_APPLOVIN_MAX = "47", AD_SDK_MOBRAIN = "48",
        AD_SDK_ALIBC = "49", AD_SDK_QTT = "50", AD_SDK_LINKAI = "51", AD_SDK_JAD = "52", AD_SDK_YKY = "53", AD_SDK_TopOn = "54",
        AD_SDK_MeiShu = "55", AD_SDK_TradPlus = "56", AD_SDK_AppLovin_Exchange = "57";

    /// <summary>
    /// The table holds the same code at index 0, so "0" and unreadable text give the same answer.
    /// </summary>
    const string UnknownCode = "99";

    /// <summary>By the numbers above.</summary>
    static readonly int[] codes =
    [
        99, 9, 2, 4, 10, 3, 8, 0, 6, 22, 18, 17, 11, 1, 31, 32, 26, 12, 19, 20, 33, 34, 35, 24, 30, 25, 28, 29, 27, 36, 38, 39,
        40, 44, 45, 46, 47, 48, 51, 49, 52, 53, 54, 55, 56, 42, 57, 5, 37, 58, 59, 60, 61, 50, 62, 64, 63, 65,
    ];

    /// <summary>
    /// NumberStyles.None refuses signs and spaces, so the index cannot be negative. Comparing with
    /// the number written out again refuses leading zeros: "5" gives "3", but "05" gives "99", as
    /// does "58", which is past the end.
    /// </summary>
    public static string transSdkName(string number) =>
        int.TryParse(number, NumberStyles.None, CultureInfo.InvariantCulture, out var index)
            && index < codes.Length && number == $"{index}" ? $"{codes[index]}" : UnknownCode;
}
