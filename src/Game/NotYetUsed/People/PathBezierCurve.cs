using System;

namespace Quillmar.Game;

/// <summary>A cubic curve: its start, two handles and its end.</summary>
public sealed class PathBezierCurve
{
    public Vector3[] Points = new Vector3[4];

    public Vector3 StartPosition { get => Points[0]; set => Points[0] = value; }
    public Vector3 EndPosition { get => Points[3]; set => Points[3] = value; }

    internal Vector3 Chord => Ways.Unit(EndPosition - StartPosition);

    /// <param name="Time">From 0 to 1.</param>
    public Vector3 GetSegment(float Time)
    {
        var done = Math.Clamp(Time, 0, 1);
        var left = 1 - done;
        return left * left * left * Points[0] + 3 * left * left * done * Points[1]
            + 3 * left * done * done * Points[2] + done * done * done * Points[3];
    }

    /// <summary>Without the end, which is the start of the next curve.</summary>
    public Vector3[] GetSegments(int Subdivisions)
    {
        var points = new Vector3[Subdivisions];
        for (var i = 0; i < Subdivisions; i++)
            points[i] = GetSegment((float)i / Subdivisions);
        return points;
    }
}
