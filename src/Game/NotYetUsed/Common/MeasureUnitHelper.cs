using System;
using System.Globalization;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>
/// A count that is never negative. The preferences keep it in groups of three digits, which can also be added one by one.
/// </summary>
public static class MeasureUnitHelper
{
    const long Thousand = 1000, Million = 1_000_000, Billion = 1_000_000_000;

    static readonly (string Key, long Unit)[] groups =
        [("Bill_count_key", Billion), ("mill_count_key", Million), ("thousand_count_key", Thousand), ("normal_count_key", 1)];

    static long total;

    static MeasureUnitHelper() => Statics.OnReset(() => total = 0);

    public static void Init()
    {
        total = 0;
        foreach (var (key, unit) in groups)
            total += Preferences.GetInt(key) * unit;
    }

    public static void Save()
    {
        var rest = total;
        foreach (var (key, unit) in groups)
        {
            Preferences.Set(key, (int)(rest / unit));
            rest %= unit;
        }
    }

    // False, and nothing has changed, if there is not so much to take away.
    public static bool AddCount(int index) => Add(index);
    public static bool AddThousonudCount(int index) => Add(index * Thousand);
    public static bool AddMillCount(int index) => Add(index * Million);
    public static bool AddBillCount(int index) => Add(index * Billion);

    static bool Add(long amount)
    {
        if (total + amount is < 0 or >= (int.MaxValue + 1L) * Billion)
            return false;
        total += amount;
        return true;
    }

    /// <summary>To what is saved, and saves it again.</summary>
    public static bool AddCount(int BCount, int MCount, int KCount, int normal)
    {
        Init();
        if (!Add(Sum(BCount, MCount, KCount, normal)))
            return false;
        Save();
        return true;
    }

    /// <summary>There is at least so much.</summary>
    public static bool CompareToTotal(int BCount, int MCount, int KCount, int normal)
    {
        Init();
        return total >= Sum(BCount, MCount, KCount, normal);
    }

    static long Sum(int billions, int millions, int thousands, int ones) =>
        billions * Billion + millions * Million + thousands * Thousand + ones;

    /// <summary>"1.25M"</summary>
    public static string GetTotalCount()
    {
        Init();
        return total >= Billion ? Short(total / Million, "B") : GetNoBillCount();
    }

    // The same without the higher groups.
    public static string GetNoBillCount() => total % Billion >= Million ? Short(total % Billion / Thousand, "M") : GetNoMillCount();
    public static string GetNoMillCount() => total % Million >= Thousand ? Short(total % Million, "K") : GetNoKillCount();
    public static string GetNoKillCount() => $"{total % Thousand}";

    static string Short(long thousandths, string letter) => (thousandths / 1000.0).ToString(CultureInfo.InvariantCulture) + letter;
}
