/*
 * Rounds off the corners of an agent's way and moves the agent along the result. SetDestination
 * makes a curve for each stretch between corners, samples the curves, thins out the samples and
 * snaps them to free ground. MoveAgent then follows PathLocations by PathIndex every frame, easing
 * direction and rotation with LerpTime. SetAgentDestination instead hands the going to the agent
 * and keeps MoveAgent idle.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Leads the agent on its object along a way whose corners are rounded off, and turns it softly.</summary>
public sealed class SmoothAgentMovement : SceneComponent
{
    /// <summary>How far before a corner the bend begins.</summary>
    [Authored] public float SmoothingLength = 0.25f;
    /// <summary>
    /// Samples taken from each curve before thinning; must be above zero, as it is also a divisor.
    /// </summary>
    [Authored] public int SmoothingSections = 10;
    /// <summary>The cosine of the largest angle at which a bend may stray from its stretch.</summary>
    [Authored] public float SmoothingFactor;
    /// <summary>0 turns readily, 1 never.</summary>
    [Authored] public float Smoothing = 0.25f;
    [Authored] public float TargetLerpSpeed = 1;

    PathAgent Agent = null!;
    Vector3 TargetDirection;
    /// <summary>Seconds since the last point was reached.</summary>
    float LerpTime;

    public Vector3[] PathLocations { get; private set; } = [];
    public int PathIndex { get; private set; }

    protected override void OnCreated() => Agent = Object.GetOrAdd<PathAgent>();

    public void SetDestination(Vector3 Position)
    {
        Agent.Stop();
        var corners = Agent.WayTo(Position);
        // Up to two corners make a straight way with nothing to round, and SmoothCurves needs at
        // least two curves.
        PathLocations = corners.Length <= 2 ? corners : GetPathLocations(SmoothCurves(corners));
        PathIndex = 0;
    }

    /// <summary>The agent goes by itself, from corner to corner.</summary>
    public void SetAgentDestination(Vector3 Position)
    {
        // An index past any array makes MoveAgent return at once, so the agent is not moved twice.
        PathIndex = int.MaxValue;
        Agent.GoTo(Position);
        PathLocations = Agent.Corners;
    }

    PathBezierCurve[] SmoothCurves(Vector3[] corners)
    {
        var curves = new PathBezierCurve[corners.Length - 1];
        for (var i = 0; i < curves.Length; i++)
        {
            var (from, to) = (corners[i], corners[i + 1]);
            // The handle adds the directions into and out of the corner. Coming along X and
            // leaving along Z with a length of 0.25, it is (0.25, 0, 0.25), which leads the curve
            // diagonally through the corner. The first corner has no way in, so there only the way
            // out counts.
            var handle = (Ways.Unit(from - corners[Math.Max(0, i - 1)]) + Ways.Unit(to - from)) * SmoothingLength;
            curves[i] = new() { Points = [from, from + handle, to - handle, to] };
        }
        // The first curve ends with the same handle as the second begins with, so the two meet
        // without a kink.
        curves[0].Points[2] = curves[0].EndPosition - (curves[0].Chord + curves[1].Chord) * SmoothingLength;
        return curves;
    }

    /// <summary>
    /// Duplicates are removed a second time because different points may snap to the same free
    /// place.
    /// </summary>
    Vector3[] GetPathLocations(PathBezierCurve[] curves) =>
        [.. Snapped(WithoutNearOnes([.. WithoutDetours(curves).Distinct()])).Distinct()];

    List<Vector3> WithoutDetours(PathBezierCurve[] curves)
    {
        List<Vector3> points = [];
        // The last sample accepted by its direction. The dot product of two unit vectors is the
        // cosine of their angle, so a factor of 0 keeps samples that advance less than 90 degrees
        // off the chord. Corners, at index 0, are added without this test and do not change it.
        var last = curves[0].StartPosition;
        foreach (var curve in curves)
            foreach (var (i, sample) in curve.GetSegments(SmoothingSections).Index())
                if (i == 0)
                    points.Add(sample);
                else if (Vector3.Dot(curve.Chord, Ways.Unit(sample - last)) > SmoothingFactor)
                    points.Add(last = sample);
        // The goal takes the place of the last sample.
        points.Remove(curves[^1].GetSegment(1 - 1f / SmoothingSections));
        points.Add(curves[^1].EndPosition);
        Log.i("Original Smoothed Path: {0}. Trimmed Path: {1}", curves.Length * SmoothingSections, points.Count);
        return points;
    }

    IEnumerable<Vector3> WithoutNearOnes(Vector3[] points)
    {
        // The first and last points stay in any case; those between must be more than the agent's
        // radius from the last one kept.
        var last = points[0];
        for (var i = 0; i < points.Length; i++)
            if (i == 0 || i == points.Length - 1 || Vector3.Distance(points[i], last) > Agent.Radius)
                yield return last = points[i];
    }

    IEnumerable<Vector3> Snapped(IEnumerable<Vector3> points)
    {
        // A point with no free place within one and a half radii is left out, and the way goes on
        // to the next.
        foreach (var point in points)
            if (PathAgent.FreeNear(point, Agent.Radius * 1.5f) is { } free)
                yield return free;
            else
                Log.w($"No NavMesh point close to {point}. Check your smoothing settings!");
    }

    protected override void OnFrame() => MoveAgent();

    /// <summary>
    /// BaseOffset lifts the point to the height at which the agent's transform rides; without it
    /// the distance might never fall to the radius.
    /// </summary>
    Vector3 ToNextPoint => PathLocations[PathIndex] + Vector3.UnitY * Agent.BaseOffset - Transform.Position;

    void MoveAgent()
    {
        // Passes one point a frame at most, and restarts the easing for the next direction.
        if (PathIndex < PathLocations.Length && ToNextPoint.Length() <= Agent.Radius)
            (LerpTime, PathIndex) = (0, PathIndex + 1);
        if (PathIndex >= PathLocations.Length)
            return;
        var way = Ways.Unit(ToNextPoint);
        // With the default values this grows by 0.75 a second and is full after about 1.3 seconds;
        // with Smoothing at 1 it stays 0.
        var share = Math.Clamp(LerpTime * TargetLerpSpeed * (1 - Smoothing), 0, 1);
        TargetDirection = Vector3.Lerp(TargetDirection, way, share);
        if (way != default)
            Transform.Rotation = Quaternion.Lerp(Transform.Rotation, Transform.Facing(way, Vector3.UnitY), share);
        // The eased direction is not made one long again, so the agent slows down while it swings
        // round a sharp bend.
        Agent.Move(TargetDirection * (Agent.Speed * Clock.Delta));
        LerpTime += Clock.Delta;
    }
}
