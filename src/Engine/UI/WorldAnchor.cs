using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>
/// Keeps its control over a place or a thing of the world, as the main camera sees it. It is placed when the camera has
/// found its place for the frame.
/// </summary>
public class WorldAnchor : SceneComponent
{
    /// <summary>How far beyond the window it still follows, as a share of its size.</summary>
    const float Beyond = 0.2f;

    static readonly List<WorldAnchor> all = [];
    bool wasNear;

    static WorldAnchor() => Statics.OnReset(all.Clear);

    /// <summary>Followed where it is drawn. None: <see cref="Point"/>.</summary>
    [Authored] public Transform? Target;
    [Authored] public Vector3 Point;

    /// <summary>Added to the place in the world.</summary>
    [Authored] public Vector3 WorldOffset;

    /// <summary>Added on the canvas, in its units.</summary>
    [Authored] public Vector2 Offset;

    /// <summary>The followed place was seen, or nearly so, when it was last looked at.</summary>
    public bool IsNearWindow { get; private set; }

    public void Follow(Transform target, Vector3 worldOffset = default)
    {
        (Target, WorldOffset) = (target, worldOffset);
        Place();
    }

    public void Follow(Vector3 point, Vector3 worldOffset = default)
    {
        (Target, Point, WorldOffset) = (null, point, worldOffset);
        Place();
    }

    /// <summary>Puts it there at once.</summary>
    public void Place()
    {
        if (Interface.WorldToScreen is not { } look)
            return;
        // What is followed may be gone; then it stays over the last place.
        if (Target.Exists())
            Point = Target.Drawn.Translation;
        var seen = look(Point + WorldOffset);
        var share = new Vector2(seen.X, seen.Y) / Interface.Pixels;
        IsNearWindow = share.X > -Beyond && share.Y > -Beyond && share.X < 1 + Beyond && share.Y < 1 + Beyond;
        // Once it has left, nobody sees where it goes.
        if (!IsNearWindow && !wasNear)
            return;
        wasNear = IsNearWindow;
        var place = Interface.FromScreen(new Vector2(seen.X, seen.Y) + Offset * Interface.Scale);
        var rect = this.RectTransform;
        rect.LocalPosition = (rect.Parent?.ToLocal(place) ?? place) with { Z = 0 };
    }

    protected internal override void OnEnabled()
    {
        this.RectTransform.IsOnPixels = wasNear = true;
        all.Add(this);
        Place();
    }

    protected internal override void OnDisabled() => all.Remove(this);

    internal static void PlaceAll()
    {
        for (var i = 0; i < all.Count; i++)
            if (all[i].Object.Layer != Interface.HiddenLayer)
                Guard.Run(all[i], static anchor => anchor.Place());
    }
}
