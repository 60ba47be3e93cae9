using System.Globalization;

namespace Tolvane;

/// <summary>Numbers with a short unit of time, in the current language.</summary>
public static class Units
{
    public static string Seconds(object number) => $"{number}{TDLanguageTable.Get("Sec")}";
    /// <summary>To the hundredth.</summary>
    public static string ExactSeconds(float seconds) => Seconds(seconds.ToString("N2", CultureInfo.InvariantCulture));
    public static string PerSecond(object number) => $"{number}/{TDLanguageTable.Get("Sec")}";
    public static string PerHour(object number) => $"{number}/{TDLanguageTable.Get("Hours")}";
}
