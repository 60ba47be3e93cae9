using System;
using System.Reflection;

namespace Tolvane;

/// <summary>
/// How far the game can bring a whole number of a saved record. Without it, that is anything from 0 on, up to a limit from which sums
/// are still safe; or -1 for "none" where a new record begins with that, and in lists.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ReachAttribute(long least, long most) : Attribute
{
    const BindingFlags Everywhere = BindingFlags.Static | BindingFlags.Instance | BindingFlags.Public | BindingFlags.FlattenHierarchy;

    readonly Type? table;
    readonly string? top;

    /// <param name="table">Has a row for each level.</param>
    public ReachAttribute(long least, Type table) : this(least, long.MaxValue) => this.table = table;

    /// <param name="top">The property of the record that knows it; below the least number if nobody does.</param>
    public ReachAttribute(long least, string top) : this(least, long.MaxValue) => this.top = top;

    /// <summary>None for a field that holds no whole numbers.</summary>
    /// <param name="usual">What a new record has there.</param>
    public static ReachAttribute? Of(FieldInfo field, object? usual)
    {
        var type = field.FieldType.IsArray ? field.FieldType.GetElementType()!
            : field.FieldType.IsGenericType ? field.FieldType.GenericTypeArguments[0] : field.FieldType;
        return type != typeof(int) && type != typeof(long) ? null : field.GetCustomAttribute<ReachAttribute>()
            ?? new(usual is int or long && Convert.ToInt64(usual) >= 0 ? 0 : -1,
                type == typeof(int) ? int.MaxValue / 2 : long.MaxValue / 4);
    }

    /// <summary>The nearest number that can be reached.</summary>
    public long Limit(object record, long number)
    {
        var known = (int?)table?.GetProperty("count", Everywhere)!.GetValue(null)
            ?? (int?)(top == null ? null : record.GetType().GetProperty(top, Everywhere)!.GetValue(record)) ?? least - 1;
        // Without its table, a level is as good as any other.
        var limited = Math.Clamp(number, least, known >= least ? known : most);
        // None at all is not less than nothing.
        return limited == -1 && number < -1 ? 0 : limited;
    }
}
