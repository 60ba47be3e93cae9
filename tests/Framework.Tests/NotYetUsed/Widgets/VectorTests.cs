/*
 * Checks a search for the nearest of several stored points, and two scoring functions that compare
 * a target with a source. Engine fills the search with 15 points; a query ranks them by weighted
 * squared distance, and GetData then reads them by rank.
 */
using System.Linq;
using Tolvane;

namespace Quillmar.Tests;

public class VectorTests
{
    static VectorData Point(params float[] numbers) => new(numbers.Length) { vectorRawData = numbers };

    /// <summary>Five points along each of two axes, and five between them.</summary>
    static VectorEngine Engine(params float[] weight)
    {
        var engine = new VectorEngine(3, weight.Length > 0 ? weight : null);
        for (var i = 1; i <= 5; i++)
            engine.AddSourceData(Point(i, 0, 0), Point(0, i, 0), Point(i, i, 0));
        return engine;
    }

    [Fact]
    public void The_most_alike_comes_first()
    {
        var engine = Engine();
        Assert.Equal([2, 2, 0], engine.Query(Point(2, 2, 0))!.vectorRawData);
        // From (2, 2, 0) the distance is 0 to itself and 1 + 1 = 2 to (1, 1, 0) and (3, 3, 0).
        Assert.Equal([0, 2, 2], Enumerable.Range(0, 3).Select(i => engine.GetData(i)!.vectorScore));
        engine.SetDiamensionWeight([1, 0, 1]);
        engine.SortData(Point(5, 0, 0));
        // With no weight on the second axis, (5, 0, 0) and (5, 5, 0) tie in front, so only their
        // first number is compared.
        Assert.Equal((5, 5), (engine.GetData(0)![0], engine.GetData(1)![0]));
        Assert.Null(engine.GetData(-1));
        // Ranks run from 0 to 14; outside them the answer is null, as it is for a query with no
        // points.
        Assert.Null(engine.GetData(15));
        Assert.Null(new VectorEngine(3).Query(Point(1, 1, 1)));
    }

    [Theory]
    [InlineData(0.5f, 0)]
    [InlineData(0.9f, 90)]
    [InlineData(1.1f, 200)]
    [InlineData(1.7f, -200)]
    [InlineData(3, 100)]
    public void An_axis_is_worth_most_a_little_above_the_source(float target, float worth) =>
        Assert.Equal(worth, new VectorEngine(1).CalculateSingleAxis(target, 1), 0.01);

    [Theory]
    [InlineData(1, 1, 100)]
    [InlineData(1, 2, 0)]
    [InlineData(3, 2, 201)]
    public void Axes_that_reach_the_source_are_rewarded(float target, float source, float score) =>
        Assert.Equal(score, new VectorEngine(1).SqrMagnitude2(Point(target), Point(source)), 0.01);
}
