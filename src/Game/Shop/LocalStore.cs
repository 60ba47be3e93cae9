using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// Stands in for a store that takes money. What lasts is free at any time; of all else the player chooses one thing a day,
/// so that gems stay worth something.
/// </summary>
public static class LocalStore
{
    /// <summary>The large ones of two sizes come back after a week, or nobody would take the small ones.</summary>
    static readonly Dictionary<string, int> restDays = new() { ["gems_2"] = 7, ["tickets_2"] = 7 };

    /// <summary>A member gets gems every day: that is for players who have stayed for a while.</summary>
    static readonly Dictionary<string, int> firstDays = new() { ["2001"] = 3 };

    const string LastChoice = "store_last_day";

    static int Today => PlayerInfoMgr.data.GetPassDay();

    static string KeyOf(string productId) => $"{LastChoice}_{productId}";

    static bool Lasts(string productId) => IapRewardMgr.S.itemConf?.GetProdConfById(productId)?.type
        is IapItemTypeEnum.RemoveAd or IapItemTypeEnum.Motobike or IapItemTypeEnum.Passport;

    /// <summary>In how many days the player can have it; 0 for now.</summary>
    public static int GetWait(string productId) => Lasts(productId) ? 0 : Math.Max(
        Math.Max(GetRest(LastChoice, 1), GetRest(KeyOf(productId), restDays.GetValueOrDefault(productId, 1))),
        firstDays.GetValueOrDefault(productId) - Today);

    /// <summary>A day that lies far ahead was a wrong clock's.</summary>
    static int GetRest(string key, int days) => Preferences.GetInt(key, int.MinValue) is var day
        && day > Today - days && day <= Today + DatedRoot.WrongClockDays ? day + days - Today : 0;

    public static bool Sell(string productId)
    {
        if (GetWait(productId) > 0)
            return false;
        if (Lasts(productId))
            return true;
        Preferences.Set(LastChoice, Today);
        Preferences.Set(KeyOf(productId), Today);
        return true;
    }

    /// <summary>What stands on the button: that it is free, or when it will be.</summary>
    public static string GetPrice(string productId) => GetWait(productId) switch
    {
        0 => TDLanguageTable.Get("Upgrade_free"),
        1 => TDLanguageTable.Get("Shop_tomorrow"),
        var days => TDLanguageTable.GetFormat("UI_Summon_Days", days),
    };
}
