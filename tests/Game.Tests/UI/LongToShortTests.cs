/*
 * Pins down how Long2ShortStr shortens numbers from a thousand upwards and leaves smaller ones
 * whole.
 */
namespace Quillmar.Game.Tests;

public class LongToShortTests
{
    /// <summary>
    /// Digits are cut, not rounded: 999999 gives 999.99K, and 1009 gives 1K. Negative numbers are
    /// not shortened.
    /// </summary>
    [Theory]
    [InlineData(0, "0")]
    [InlineData(-1500000, "-1500000")]
    [InlineData(999, "999")]
    [InlineData(1009, "1K")]
    [InlineData(1050, "1.05K")]
    [InlineData(999999, "999.99K")]
    [InlineData(2500000000, "2.50B")]
    [InlineData(long.MaxValue, "9223.37Q")]
    public void Numbers_are_shortened(long number, string text) => Assert.Equal(text, LongToShortHelper.Long2ShortStr(number));

    [Fact]
    public void Units_have_names() =>
        Assert.Equal("1.23 Thousand", LongToShortHelper.Long2ShortStr(1234, " ", LongToShortHelper.ShortType.LongLine));
}
