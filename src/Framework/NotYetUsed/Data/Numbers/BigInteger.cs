/*
 * Wraps System.Numerics.BigInteger, called Number here because this class has the same name, in a
 * reference type. Constructors and implicit conversions turn whole numbers, text or bytes into one
 * Number. The operators fetch the Numbers of their operands through Left and Right, let the
 * library calculate and wrap the outcome in a new object; the named methods lead to the same
 * arithmetic. Ordering goes through Compare. A null operand throws in arithmetic and ordering,
 * while equality accepts it.
 */
using System;
using System.Globalization;
using System.Text;
using Number = System.Numerics.BigInteger;

namespace Tolvane;

/// <summary>A whole number without limits, for amounts that outgrow a long. Its value never changes.</summary>
public sealed class BigInteger : IComparable<BigInteger>, IEquatable<BigInteger>
{
    /// <summary>
    /// The place of a character is its value, so 'f' is 15. The text constructor and ToString(int)
    /// both rely on this order.
    /// </summary>
    const string Digits = "0123456789abcdefghijklmnopqrstuvwxyz";

    readonly Number m_Value;

    BigInteger(Number value) => m_Value = value;

    public BigInteger() { }
    public BigInteger(long number) => m_Value = number;
    public BigInteger(ulong number) => m_Value = number;

    /// <summary>Digits of any radix up to 36, in either case, with a leading minus if need be.</summary>
    public BigInteger(string digits, int radix = 10)
    {
        ArgumentNullException.ThrowIfNull(digits);
        var text = digits.AsSpan().Trim();
        // The minus is cut off here and applied after the last digit. Blank text or a lone minus
        // has no digits and gives zero.
        var isNegative = text.StartsWith("-");
        foreach (var character in isNegative ? text[1..] : text)
        {
            var digit = Digits.IndexOf(char.ToLowerInvariant(character));
            // IndexOf gives -1 for an unknown character, and a known one must still be below the
            // radix: '8' is refused in radix 8.
            if (digit < 0 || digit >= radix)
                throw new ArgumentOutOfRangeException(nameof(digits), digits, null);
            // Moves the earlier digits up one place: "ff" in radix 16 gives 15, then 15 * 16 + 15
            // = 255.
            m_Value = m_Value * radix + digit;
        }
        if (isNegative)
            m_Value = -m_Value;
    }

    /// <summary>
    /// A null array counts as length 0 here, so that the constructor with offset and length can
    /// throw its ArgumentNullException.
    /// </summary>
    public BigInteger(byte[] array) : this(array, 0, array?.Length ?? 0) { }
    public BigInteger(byte[] array, int length) : this(array, 0, length) { }

    /// <summary>Never negative; the highest byte comes first.</summary>
    public BigInteger(byte[] array, int offset, int length)
    {
        ArgumentNullException.ThrowIfNull(array);
        // The casts turn a negative number into a huge one, so one comparison checks both ends of
        // the range.
        if ((uint)offset > array.Length || (uint)length > array.Length)
            throw new ArgumentOutOfRangeException(nameof(offset));
        // Each can fit alone while their sum does not: offset 3 and length 2 pass the end of 4
        // bytes.
        if (offset + length > array.Length)
            throw new ArgumentOutOfRangeException(nameof(length));
        // The bytes 1, 0 become 256. Read as unsigned, a first byte of 255 does not make the
        // number negative; a length of 0 gives zero.
        m_Value = new(array.AsSpan(offset, length), isUnsigned: true, isBigEndian: true);
    }

    public static implicit operator BigInteger(long value) => new(value);
    public static implicit operator BigInteger(ulong value) => new(value);
    public static implicit operator BigInteger(int value) => new((long)value);
    public static implicit operator BigInteger(uint value) => new((ulong)value);

    public bool IsNegative => m_Value.Sign < 0;
    public bool IsZero => m_Value.IsZero;

    public static BigInteger operator +(BigInteger leftSide, BigInteger rightSide) => new(Left(leftSide) + Right(rightSide));
    public static BigInteger operator -(BigInteger leftSide, BigInteger rightSide) => new(Left(leftSide) - Right(rightSide));
    public static BigInteger operator *(BigInteger leftSide, BigInteger rightSide) => new(Left(leftSide) * Right(rightSide));
    /// <summary>Rounds towards zero.</summary>
    public static BigInteger operator /(BigInteger leftSide, BigInteger rightSide) => new(Left(leftSide) / Right(rightSide));
    /// <summary>Has the sign of the left side.</summary>
    public static BigInteger operator %(BigInteger leftSide, BigInteger rightSide) => new(Left(leftSide) % Right(rightSide));
    /// <summary>
    /// Negative numbers act as two's complement with endless leading ones: -1 &amp; 255 is 255.
    /// </summary>
    public static BigInteger operator &(BigInteger leftSide, BigInteger rightSide) => new(Left(leftSide) & Right(rightSide));
    public static BigInteger operator |(BigInteger leftSide, BigInteger rightSide) => new(Left(leftSide) | Right(rightSide));
    public static BigInteger operator ^(BigInteger leftSide, BigInteger rightSide) => new(Left(leftSide) ^ Right(rightSide));
    public static BigInteger operator <<(BigInteger leftSide, int shiftCount) => new(Left(leftSide) << shiftCount);
    /// <summary>
    /// Rounds down, unlike the division: -5 &gt;&gt; 1 is -3, but -5 / 2 is -2.
    /// </summary>
    public static BigInteger operator >>(BigInteger leftSide, int shiftCount) => new(Left(leftSide) >> shiftCount);
    public static BigInteger operator -(BigInteger leftSide) => new(-Left(leftSide));
    /// <summary>
    /// In two's complement -x equals ~x + 1, so ~5 is -6.
    /// </summary>
    public static BigInteger operator ~(BigInteger leftSide) => new(-Left(leftSide) - 1);
    public static BigInteger operator ++(BigInteger leftSide) => new(Left(leftSide) + 1);
    public static BigInteger operator --(BigInteger leftSide) => new(Left(leftSide) - 1);

    public static BigInteger Add(BigInteger leftSide, BigInteger rightSide) => leftSide + rightSide;
    public static BigInteger Subtract(BigInteger leftSide, BigInteger rightSide) => leftSide - rightSide;
    public static BigInteger Multiply(BigInteger leftSide, BigInteger rightSide) => leftSide * rightSide;
    public static BigInteger Divide(BigInteger leftSide, BigInteger rightSide) => leftSide / rightSide;
    public static BigInteger Modulus(BigInteger leftSide, BigInteger rightSide) => leftSide % rightSide;
    public static BigInteger BitwiseAnd(BigInteger leftSide, BigInteger rightSide) => leftSide & rightSide;
    public static BigInteger BitwiseOr(BigInteger leftSide, BigInteger rightSide) => leftSide | rightSide;
    public static BigInteger Xor(BigInteger leftSide, BigInteger rightSide) => leftSide ^ rightSide;
    public static BigInteger LeftShift(BigInteger leftSide, int shiftCount) => leftSide << shiftCount;
    public static BigInteger RightShift(BigInteger leftSide, int shiftCount) => leftSide >> shiftCount;
    public static BigInteger OnesComplement(BigInteger leftSide) => ~leftSide;
    public static BigInteger Increment(BigInteger leftSide) => leftSide + 1;
    public static BigInteger Decrement(BigInteger leftSide) => leftSide - 1;
    public static BigInteger Abs(BigInteger leftSide) => new(Number.Abs(Left(leftSide)));
    public BigInteger Negate() => -this;

    /// <summary>
    /// One division yields both parts, and quotient * rightSide + remainder is leftSide again: -7
    /// by 2 gives -3 and -1. A rightSide of zero throws.
    /// </summary>
    public static void Divide(BigInteger leftSide, BigInteger rightSide, out BigInteger quotient, out BigInteger remainder)
    {
        quotient = new(Number.DivRem(Left(leftSide), Right(rightSide), out var rest));
        remainder = new(rest);
    }

    /// <summary>
    /// Two nulls are equal, and null never equals a number. ReferenceEquals and "is not null" keep
    /// the operator from calling itself.
    /// </summary>
    public static bool operator ==(BigInteger? leftSide, BigInteger? rightSide) =>
        ReferenceEquals(leftSide, rightSide) || leftSide is not null && leftSide.Equals(rightSide);
    public static bool operator !=(BigInteger? leftSide, BigInteger? rightSide) => !(leftSide == rightSide);
    public static bool operator <(BigInteger leftSide, BigInteger rightSide) => Compare(leftSide, rightSide) < 0;
    public static bool operator >(BigInteger leftSide, BigInteger rightSide) => Compare(leftSide, rightSide) > 0;
    public static bool operator <=(BigInteger leftSide, BigInteger rightSide) => Compare(leftSide, rightSide) <= 0;
    public static bool operator >=(BigInteger leftSide, BigInteger rightSide) => Compare(leftSide, rightSide) >= 0;

    public static int Compare(BigInteger leftSide, BigInteger rightSide) => Math.Sign(Left(leftSide).CompareTo(Right(rightSide)));
    public int CompareTo(BigInteger? value) => Compare(this, value!);
    public bool Equals(BigInteger? other) => other is not null && m_Value == other.m_Value;
    public override bool Equals(object? other) => Equals(other as BigInteger);
    public override int GetHashCode() => m_Value.GetHashCode();

    public override string ToString() => m_Value.ToString(CultureInfo.InvariantCulture);

    /// <summary>Only decimal text shows a minus.</summary>
    public string ToString(int radix)
    {
        if (radix is < 2 or > 36)
            throw new ArgumentOutOfRangeException(nameof(radix), radix, null);
        // Zero has to leave here, because the loop below would not run for it and the text would
        // stay empty.
        if (radix == 10 || IsZero)
            return ToString();
        var text = new StringBuilder();
        // The last digit comes out first, so each further one goes in front: 6 in radix 2 yields
        // 0, 1, 1 and reads "110".
        for (var rest = Number.Abs(m_Value); !rest.IsZero; rest /= radix)
            text.Insert(0, Digits[(int)(rest % radix)]);
        return text.ToString();
    }

    /// <summary>The two's complement in groups of 32 bits; a negative number begins with a group of ones.</summary>
    public string ToHexString()
    {
        // The library can put a 0 in front to mark a positive number, as in 0FF for 255. Trimming
        // removes it, and would leave nothing of zero.
        if (!IsNegative)
            return m_Value.ToString("X", CultureInfo.InvariantCulture).TrimStart('0') is { Length: > 0 } text ? text : "0";
        // At least one group for the value and one more for the leading ones: -1 and -256 both
        // take 2 groups.
        var groups = 1 + Math.Max(1, (int)((m_Value.GetBitLength() + 31) / 32));
        // Adding 2 to the power of 32 * groups gives the two's complement: -256 becomes
        // FFFFFFFFFFFFFF00.
        return (m_Value + (Number.One << 32 * groups)).ToString("X", CultureInfo.InvariantCulture).TrimStart('0');
    }

    // A number too large for the type throws.
    public static short ToInt16(BigInteger value) => (short)Value(value);
    /// <summary>
    /// A negative number throws as well, since the unsigned types cannot hold it.
    /// </summary>
    public static ushort ToUInt16(BigInteger value) => (ushort)Value(value);
    public static int ToInt32(BigInteger value) => (int)Value(value);
    public static uint ToUInt32(BigInteger value) => (uint)Value(value);
    public static long ToInt64(BigInteger value) => (long)Value(value);
    public static ulong ToUInt64(BigInteger value) => (ulong)Value(value);

    static Number Left(BigInteger? leftSide) => leftSide?.m_Value ?? throw new ArgumentNullException(nameof(leftSide));
    static Number Right(BigInteger? rightSide) => rightSide?.m_Value ?? throw new ArgumentNullException(nameof(rightSide));
    static Number Value(BigInteger? value) => value?.m_Value ?? throw new ArgumentNullException(nameof(value));
}
