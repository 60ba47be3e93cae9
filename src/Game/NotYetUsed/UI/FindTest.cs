/*
 * Each frame, turns the places of the player and of the target, drawn nearer by targetOffset, into
 * canvas units and looks for the first canvas edge that the line between them crosses. OnFrame
 * puts the image there and turns it along the line, or hides it when nothing is crossed. The
 * corners come from OnStarted, and SegmentsInterPoint does the geometry.
 */
using System;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>A pointer to try out: it stands where the way from the player to a target leaves the screen.</summary>
public sealed class FindTest : SceneComponent
{
    [Authored] public RectTransform canvas = null!;
    /// <summary>None: the main camera.</summary>
    [Authored] public Camera? cam;
    [Authored] public Image find = null!;
    [Authored] public Transform player = null!, target = null!;
    /// <summary>The target counts as so much nearer.</summary>
    [Authored] public float targetOffset;

    Vector2[] points = [];

    public bool isHaveIntersection { get; private set; }

    protected override void OnStarted()
    {
        var half = canvas.Size / 2;
        // The corners go round the canvas, so each one and the next make an edge, and the % in
        // OnFrame joins the last to the first.
        points = [-half, new(-half.X, half.Y), half, new(half.X, -half.Y)];
    }

    protected override void OnFrame()
    {
        if ((cam ?? Cameras.Main) is not { } camera)
            return;
        var from = OnCanvas(player.Position);
        var to = OnCanvas(target.Position + Ways.Unit(player.Position - target.Position) * targetOffset);
        var crossing = Vector2.Zero;
        isHaveIntersection = false;
        for (var i = 0; i < points.Length && !isHaveIntersection; i++)
            isHaveIntersection = SegmentsInterPoint(from, to, points[i], points[(i + 1) % points.Length], out crossing);
        find.Object.SetActive(isHaveIntersection);
        if (!isHaveIntersection)
            return;
        find.RectTransform.AnchoredPosition = crossing;
        UILookAt(find.Transform, to - from);

        Vector2 OnCanvas(Vector3 place)
        {
            var seen = camera.ToViewport(place);
            return new Vector2(seen.X - 0.5f, seen.Y - 0.5f) * canvas.Size;
        }
    }

    /// <summary>Lines that only touch do not cross.</summary>
    public static bool SegmentsInterPoint(Vector2 a, Vector2 b, Vector2 c, Vector2 d, out Vector2 crossing)
    {
        var (sideOfA, sideOfB) = (Cross(d - c, a - c), Cross(d - c, b - c));
        var crosses = sideOfA * sideOfB < 0 && Cross(b - a, c - a) * Cross(b - a, d - a) < 0;
        // The two sides have opposite signs here, so the divisor is not zero and the share lies
        // between 0 and 1: with 3 and -1 it is 3 / 4 of the way from a to b.
        crossing = crosses ? Vector2.Lerp(a, b, sideOfA / (sideOfA - sideOfB)) : default;
        return crosses;
    }

    public static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;

    /// <summary>Its top points that way.</summary>
    static void UILookAt(Transform pointer, Vector2 way) =>
        pointer.LocalAngles = new(0, 0, float.RadiansToDegrees(MathF.Atan2(-way.X, way.Y)));
}
