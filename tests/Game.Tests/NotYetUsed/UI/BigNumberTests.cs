/*
 * Covers number texts, growth formulas, a count stored in groups of a thousand, and portraits
 * saved as files. The parts do not depend on one another. The count lives in Preferences, so the
 * calls in its test build on each other and their order matters.
 */
using Quillmar.Engine;
using Quillmar.Tests;
using SkiaSharp;
using Tolvane;

namespace Quillmar.Game.Tests;

public class BigNumberTests : GameTest
{
    /// <summary>
    /// 10000 is still written out and 10001 is the first to be shortened. The given blank shows
    /// before Q and G but not before K and M. Past the last unit the number in front simply grows,
    /// as in 70000.0 G.
    /// </summary>
    [Theory]
    [InlineData("10000", "10000", "10000")]
    [InlineData("10001", "10.0K", "10.0 Thousand")]
    [InlineData("1500000", "1.5M", "1.5 Million")]
    [InlineData("2340000000000000", "2.3 Q", "2.3 Quadrillion")]
    [InlineData("70000000000000000000000000000000000", "70000.0 G", "70000.0 GG")]
    public void Numbers_are_shortened(string number, string symbol, string word)
    {
        Assert.Equal(symbol, BigIntToShortHelper.BigToShortString(new(number), " "));
        Assert.Equal(word, BigIntToShortHelper.BigToShortString(new(number), " ", BigIntToShortHelper.ShortType.LongLine));
    }

    [Theory]
    [InlineData(1, 3, 16)]
    [InlineData(2, 3, 37)]
    [InlineData(3, 3, 230)]
    [InlineData(4, 2, 172)]
    [InlineData(7, 4, 37)]
    [InlineData(5, 4, 0)]
    public void Values_grow_by_their_formula(int formula, int level, int value) =>
        Assert.Equal(value, FormulaCaculator.CalcFormulaVal(formula, level, 10, 2, 7));

    [Fact]
    public void A_count_borrows_from_its_higher_groups_and_is_never_negative()
    {
        // Nothing can be taken from zero, so the call is refused. Then 2 million and 5500 become
        // 2, 5 and 500; taking 6 thousand leaves -1 in the middle group, which borrows a million
        // and becomes 999.
        Assert.False(MeasureUnitHelper.AddCount(0, 0, 0, -1));
        Assert.True(MeasureUnitHelper.AddCount(0, 2, 0, 5_500));
        Assert.True(MeasureUnitHelper.AddCount(0, 0, -6, 0));
        Assert.Equal((1, 999, 500, "1.999M"), (Preferences.GetInt("mill_count_key"),
            Preferences.GetInt("thousand_count_key"), Preferences.GetInt("normal_count_key"), MeasureUnitHelper.GetTotalCount()));
        // True when the total covers the amount, the exact amount included; one more is too much.
        Assert.True(MeasureUnitHelper.CompareToTotal(0, 1, 999, 500));
        Assert.False(MeasureUnitHelper.CompareToTotal(0, 1, 999, 501));
    }

    [Fact]
    public void Portraits_are_kept_as_files()
    {
        PortraitSaver.SaveSprite(new("red", 8, 6, (canvas, _) => canvas.Clear(SKColors.Red)), "me");
        // The folder and the ending in the given path do not matter: this finds the portrait saved
        // as me.
        using var pixels = PortraitSaver.LoadTexture2Sprite("../me.png")!.Paint(1);
        Assert.Equal((8, 6, SKColors.Red), (pixels.Width, pixels.Height, pixels.GetPixel(4, 3)));
        PortraitSaver.Delete("me");
        // Deleting a portrait that is already gone must not throw.
        PortraitSaver.Delete("me");
        Assert.Null(PortraitSaver.LoadTexture2Sprite("me"));
    }
}
