/*
 * Scores stored vectors by their weighted squared distance to a target and sorts them, smallest
 * first. Query does this and returns the first, or null if nothing is stored; GetData then gives
 * the further ranks. Scores live in the VectorData objects and the list is sorted in place, so
 * each sort replaces the ranking before it.
 */
using System;
using System.Collections.Generic;

namespace Tolvane;

/// <summary>Finds among many rows of numbers the one most like another one.</summary>
/// <param name="weight">How much each number counts. None: all the same.</param>
public sealed class VectorEngine(int dimension, float[]? weight = null)
{
    readonly List<VectorData> m_SourceDataList = [];
    float[] m_DiamensionWeight = weight ?? Ones(dimension);

    static float[] Ones(int count)
    {
        var ones = new float[count];
        Array.Fill(ones, 1);
        return ones;
    }

    /// <summary>
    /// The array is held, not copied, so it needs a weight for each axis compared, and later
    /// changes to it count.
    /// </summary>
    public void SetDiamensionWeight(float[] weight) => m_DiamensionWeight = weight;

    /// <summary>
    /// New vectors go to the end and have no rank until the next sort.
    /// </summary>
    public void AddSourceData(params VectorData[] data) => m_SourceDataList.AddRange(data);

    public VectorData? Query(VectorData target)
    {
        SortData(target);
        return GetData(0);
    }

    /// <summary>The most alike come first, for <see cref="GetData"/>.</summary>
    public void SortData(VectorData target)
    {
        // The setter passes the distance through AdjustValue, so a subclass can shift its own
        // rank.
        foreach (var data in m_SourceDataList)
            data.vectorScore = SqrMagnitude(target, data);
        m_SourceDataList.Sort(static (one, other) => one.vectorScore.CompareTo(other.vectorScore));
    }

    public VectorData? GetData(int index) => index >= 0 && index < m_SourceDataList.Count ? m_SourceDataList[index] : null;

    public float SqrMagnitude(VectorData target, VectorData source)
    {
        var sum = 0f;
        // With weights of 1, (1, 2) against (4, 6) gives 9 + 16 = 25.
        for (var i = 0; i < target.vectorDimension; i++)
            sum += Distance(target, source, i);
        return sum;
    }

    /// <summary>Rewards what reaches the source, and most of all what is a little above it.</summary>
    public float SqrMagnitude2(VectorData target, VectorData source)
    {
        var sum = 0f;
        for (var i = 0; i < target.vectorDimension; i++)
            if (target[i] / source[i] is var ratio && !(ratio < 0.8f))
                sum += Distance(target, source, i) + (ratio < 1.2f ? Near(ratio) : (ratio - 1.5f) * -50 + 200);
        return sum;
    }

    public float CalculateSingleAxis(float target, float source) => (target / source) switch
    {
        < 0.8f => 0,
        < 1.2f and var ratio => Near(ratio),
        < 2 and var ratio => (ratio - 1.2f) * -1000 + 300,
        _ => 100,
    };

    /// <summary>
    /// Climbs ten times as steeply above 1: 0.9 gives 90, 1 gives 100, 1.1 gives 200.
    /// </summary>
    static float Near(float ratio) => ratio < 1 ? 100 * ratio : (ratio - 1) * 1000 + 100;

    float Distance(VectorData target, VectorData source, int axis)
    {
        var way = target[axis] - source[axis];
        return way * way * m_DiamensionWeight[axis];
    }
}
