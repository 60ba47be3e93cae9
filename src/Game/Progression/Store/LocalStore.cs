using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Stands in for a store that takes money: it gives each product away, but at most once a day.</summary>
public static class LocalStore
{
    static string KeyOf(string productId) => "store_last_day_" + productId;

    static int Today => PlayerInfoMgr.data.GetPassDay();

    /// <summary>There is more tomorrow.</summary>
    public static bool IsSoldOut(string productId) =>
        Preferences.GetInt(KeyOf(productId), int.MinValue) is var day && day >= Today && day <= Today + DatedRoot.WrongClockDays;

    public static bool Sell(string productId)
    {
        if (IsSoldOut(productId))
            return false;
        Preferences.Set(KeyOf(productId), Today);
        return true;
    }
}
