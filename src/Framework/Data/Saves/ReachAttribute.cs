using System;
using System.Reflection;

namespace Tolvane;

/// <summary>
/// How far the game can bring a whole number of a saved record. Without it, that is anything from 0 on, or -1 for "none", up to a limit
/// from which sums are still safe.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ReachAttribute(long least, long most) : Attribute
{
    static readonly ReachAttribute ofInt = new(-1, int.MaxValue / 2), ofLong = new(-1, long.MaxValue / 4);

    readonly Type? table;

    /// <param name="table">Has a row for each level.</param>
    public ReachAttribute(long least, Type table) : this(least, long.MaxValue) => this.table = table;

    /// <summary>None for a field that holds no whole numbers.</summary>
    public static ReachAttribute? Of(FieldInfo field)
    {
        var type = field.FieldType.IsGenericType ? field.FieldType.GenericTypeArguments[0] : field.FieldType;
        return type != typeof(int) && type != typeof(long) ? null
            : field.GetCustomAttribute<ReachAttribute>() ?? (type == typeof(int) ? ofInt : ofLong);
    }

    /// <summary>The nearest number that can be reached.</summary>
    public long Limit(long number)
    {
        var rows = (int?)table?.GetProperty("count",
            BindingFlags.Static | BindingFlags.Public | BindingFlags.FlattenHierarchy)!.GetValue(null) ?? 0;
        var limited = Math.Clamp(number, least, rows > 0 ? rows : most);
        // None at all is not less than nothing.
        return limited == -1 && number < -1 ? 0 : limited;
    }
}
