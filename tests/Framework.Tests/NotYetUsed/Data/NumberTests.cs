/*
 * Fixes the exact results of the number helpers: the seeded dice, the big integer, currency
 * commas, facing directions, Bezier curves, and small rectangle and vector types.
 * RandomHelper.seed is shared static state that draws without a seed of their own read and move
 * on, so the dice test sets it to 0 wherever a known sequence has to start. The other tests are
 * independent of each other and compare plain inputs with outputs, mostly at limits, signs and
 * roundings.
 */
using System;
using System.Linq;
using Quillmar.Tests;
using Tolvane;

namespace Quillmar.Framework.Tests;

public class NumberTests : GameTest
{
    [Fact]
    public void The_dice_follow_their_known_sequence()
    {
        RandomHelper.seed = 0;
        Assert.Equal([58, 5, 53, 94, 25], Enumerable.Range(0, 5).Select(_ => RandomHelper.Range(0, 100)));
        RandomHelper.seed = 0;
        // The draw moves the seed from 0 to 2531011, and 2531011 shifted right by 16 bits is 38,
        // the numerator here.
        Assert.Equal(38f / 65535, RandomHelper.Range(0f, 1f), 1e-9f);
        Assert.Equal(2531011, RandomHelper.seed);
        // An empty range gives its bound but still uses up a draw, as the changed seed shows.
        Assert.Equal(5, RandomHelper.Range(5, 5));
        Assert.NotEqual(2531011, RandomHelper.seed);
        var seed = RandomHelper.seed;
        // A third argument serves as the seed of that one draw, so equal calls agree and the
        // shared seed stays where it was.
        Assert.Equal(158, RandomHelper.Range(0, 360, 0));
        Assert.Equal(RandomHelper.Range(0, 10, 12345), RandomHelper.Range(0, 10, 12345));
        Assert.Equal(seed, RandomHelper.seed);
        RandomHelper.seed = 0;
        Assert.Equal(3_000_000_058, RandomHelper.Range(3_000_000_000, 3_000_000_100));
    }

    /// <summary>
    /// Blanks around the digits and lower case hex are accepted. A negative number is written in
    /// hex as a 64-bit two's complement, so -42 ends in D6 after fourteen F.
    /// </summary>
    [Theory]
    [InlineData(" -42 ", 10, "-42", "FFFFFFFFFFFFFFD6")]
    [InlineData("ff", 16, "255", "FF")]
    [InlineData("4294967296", 10, "4294967296", "100000000")]
    [InlineData("-4294967296", 10, "-4294967296", "FFFFFFFF00000000")]
    [InlineData("-0", 10, "0", "0")]
    public void Big_numbers_read_and_write_digits(string digits, int radix, string text, string hex)
    {
        var number = new BigInteger(digits, radix);
        Assert.Equal(text, number.ToString());
        Assert.Equal(hex, number.ToHexString());
    }

    [Fact]
    public void Big_numbers_divide_towards_zero_and_refuse_what_they_cannot_hold()
    {
        // Division cuts towards zero and the remainder takes the sign of the dividend, but the
        // shift keeps the sign bit: -1 >> 5 stays -1.
        Assert.Equal<BigInteger>([-3, -1, -3, -4, -1],
            [new BigInteger(-7) / 2, new BigInteger(-7) % 2, new BigInteger(-3) % 5, new BigInteger(-8) >> 1, new BigInteger(-1) >> 5]);
        Assert.Equal("ff", new BigInteger(-255).ToString(16));
        // Start 1 and length 4 leave out the 9, and the highest byte comes first.
        Assert.Equal(0x01020304, BigInteger.ToInt32(new BigInteger([9, 1, 2, 3, 4], 1, 4)));
        Assert.Equal("digits", Assert.Throws<ArgumentOutOfRangeException>(() => new BigInteger("+5")).ParamName);
        Assert.Equal("digits", Assert.Throws<ArgumentOutOfRangeException>(() => new BigInteger("12a")).ParamName);
        Assert.Equal("rightSide", Assert.Throws<ArgumentNullException>(() => new BigInteger(1) + null!).ParamName);
        // 1L << 31 is one more than an int can hold.
        Assert.Throws<OverflowException>(() => BigInteger.ToInt32(new BigInteger(1L << 31)));
        Assert.False(new BigInteger(1) == null);
    }

    /// <summary>
    /// An offset of 0 leaves the digits unparted, and exactly three digits get no leading comma.
    /// </summary>
    [Theory]
    [InlineData("1234567", 3, "1,234,567")]
    [InlineData("1234", 3, "1,234")]
    [InlineData("123", 3, "123")]
    [InlineData("1234", 0, "1234")]
    public void Commas_part_thousands(string text, int offset, string expected) =>
        Assert.Equal(expected, BigIntHelper.Convert2CurrencyFormat(text, offset));

    /// <summary>
    /// The sectors are uneven: kRight still holds 30 upwards and -45 downwards. NaN ends up as
    /// kLeft, like both ends of the half turn.
    /// </summary>
    [Theory]
    [InlineData(30, eMovingDir.kRight)]
    [InlineData(30.5, eMovingDir.kUp_Right)]
    [InlineData(-45, eMovingDir.kRight)]
    [InlineData(-45.5, eMovingDir.kDown_Right)]
    [InlineData(-90.5, eMovingDir.kDown_Left)]
    [InlineData(180, eMovingDir.kLeft)]
    [InlineData(-180, eMovingDir.kLeft)]
    [InlineData(float.NaN, eMovingDir.kLeft)]
    public void A_character_faces_a_side(float angle, eMovingDir direction) => Assert.Equal(direction, MathHelper.Angle2AnimDir(angle));

    [Fact]
    public void Shapes()
    {
        Vector3 start = new(0, 0, 0), pull = new(1, 2, 0), end = new(2, 0, 0);
        var points = BezierUtils.Get2OrderPoints(start, pull, end, 4);
        // Four steps give t = 0.25, 0.5, 0.75 and 1, so the start is left out and the end
        // included.
        Assert.Equal([new(0.5f, 0.75f, 0), new(1, 1, 0), new(1.5f, 0.75f, 0), end], points);
        Assert.Equal(new(1, 1.5f, 0), BezierUtils.Calculate3OrderPoint(0.5f, start, new(0, 2, 0), new(2, 2, 0), end));

        var area = new Rect2D(0, 0, 2, 2);
        // The rectangle lies around its centre with its edges included: width 2 reaches to 1, and
        // width 4 to 2.
        Assert.True(area.IsInRect(1, 1));
        Assert.False(area.IsInRect(1.01f, 0));
        area.width = 4;
        Assert.True(area.IsInRect(1.5f, 0));

        // Division by zero gives a zero vector instead of throwing, and an index past y gives 0.
        Assert.Equal((new(3, -3), Vector2Int.zero), (new Vector2Int(7, -7) / 2, new Vector2Int(7, -7) / 0));
        Assert.Equal(0, new Vector2Int(7, -7)[2]);
    }
}
