using System;
using System.Globalization;

namespace Tolvane;

/// <summary>Numbers and dates as they are saved, the same in every country. Text that cannot be read throws.</summary>
public static partial class CustomExtensions
{
    public static double Parse2Double(this string text) => double.Parse(text, NumberStyles.Any, CultureInfo.InvariantCulture);

    /// <summary>Such as "12/31/2030 23:59:59".</summary>
    public static string ToStringEx(this DateTime time) => time.ToString(CultureInfo.InvariantCulture);
}
