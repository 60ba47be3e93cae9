/*
 * Calculates points on Bézier curves, one at a time or as a row. The forms that return an array
 * create it with segmentNum places and let the forms with outData fill it, so both give the same
 * points.
 */
namespace Tolvane;

/// <summary>Points on curves with one (second order) or two (third order) points that pull them.</summary>
public static class BezierUtils
{
    /// <summary>
    /// The weights add up to 1: t 0 gives p0, t 1 gives p2, and t 0.5 takes 0.25, 0.5 and 0.25 of
    /// the points.
    /// </summary>
    public static Vector3 Calculate2OrderPoint(float t, Vector3 p0, Vector3 p1, Vector3 p2)
    {
        var u = 1 - t;
        return u * u * p0 + 2 * u * t * p1 + t * t * p2;
    }

    public static Vector3 Calculate3OrderPoint(float t, Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3)
    {
        var u = 1 - t;
        return u * u * u * p0 + 3 * t * u * u * p1 + 3 * t * t * u * p2 + t * t * t * p3;
    }

    /// <summary>Without the start, with the end.</summary>
    public static Vector3[] Get2OrderPoints(Vector3 p0, Vector3 p1, Vector3 p2, int segmentNum)
    {
        var points = new Vector3[segmentNum];
        Get2OrderPoints(p0, p1, p2, points);
        return points;
    }

    public static void Get2OrderPoints(Vector3 p0, Vector3 p1, Vector3 p2, Vector3[] outData)
    {
        // Counting from i + 1 skips t 0 and ends at exactly 1: four places get 0.25, 0.5, 0.75 and
        // 1.
        for (var i = 0; i < outData.Length; i++)
            outData[i] = Calculate2OrderPoint((i + 1f) / outData.Length, p0, p1, p2);
    }

    /// <summary>Without the start, with the end.</summary>
    public static Vector3[] Get3OrderPoints(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, int segmentNum)
    {
        var points = new Vector3[segmentNum];
        Get3OrderPoints(p0, p1, p2, p3, points);
        return points;
    }

    public static void Get3OrderPoints(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, Vector3[] outData)
    {
        for (var i = 0; i < outData.Length; i++)
            outData[i] = Calculate3OrderPoint((i + 1f) / outData.Length, p0, p1, p2, p3);
    }
}
