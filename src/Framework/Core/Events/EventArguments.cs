/*
 * Converts one boxed argument to the wanted type, independent of the machine's culture. Int and
 * the numeric fallbacks of Enum and Get all go through Long; an index outside the array throws.
 */
using System;
using System.Globalization;

namespace Tolvane;

/// <summary>
/// Reads boxed event arguments. The sender may have boxed an int, a long or an enumeration member: all are converted.
/// Fractions are cut off.
/// </summary>
public static class EventArguments
{
    /// <summary>
    /// Clamped, not wrapped: a long of 3000000000 gives 2147483647.
    /// </summary>
    public static int Int(this object?[] args, int index) => (int)Math.Clamp(args.Long(index), int.MinValue, int.MaxValue);

    /// <summary>
    /// Float and double are cast because Convert would round: 2.7 gives 2, not 3. Null gives 0.
    /// </summary>
    public static long Long(this object?[] args, int index) => args[index] switch
    {
        int value => value,
        long value => value,
        float value => (long)value,
        double value => (long)value,
        var value => Convert.ToInt64(value, CultureInfo.InvariantCulture),
    };

    public static float Float(this object?[] args, int index) => Convert.ToSingle(args[index], CultureInfo.InvariantCulture);

    public static string Text(this object?[] args, int index) => Convert.ToString(args[index], CultureInfo.InvariantCulture) ?? "";

    public static T Enum<T>(this object?[] args, int index) where T : struct, Enum => args[index] switch
    {
        // A string is parsed as a member's name, and an unknown name throws.
        T value => value,
        string name => System.Enum.Parse<T>(name),
        _ => (T)System.Enum.ToObject(typeof(T), args.Long(index)),
    };

    /// <summary>
    /// The exact type wins, then null gives the default. Int and long are handled before
    /// ChangeType, which would round 2.7 to 3. What fits no arm is cast and may throw.
    /// </summary>
    public static T Get<T>(this object?[] args, int index) => args[index] switch
    {
        T value => value,
        null => default!,
        _ when typeof(T).IsEnum => (T)System.Enum.ToObject(typeof(T), args.Long(index)),
        _ when typeof(T) == typeof(int) => (T)(object)args.Int(index),
        _ when typeof(T) == typeof(long) => (T)(object)args.Long(index),
        IConvertible value when typeof(T).IsPrimitive => (T)Convert.ChangeType(value, typeof(T), CultureInfo.InvariantCulture),
        var value => (T)value,
    };
}
