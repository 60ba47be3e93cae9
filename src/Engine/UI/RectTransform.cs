using System;
using System.Collections.Generic;
using Matrix3x2 = System.Numerics.Matrix3x2;

namespace Quillmar.Engine;

/// <summary>
/// A rectangle of the interface. Anchors and pivot are shares of the parent and of the rectangle itself, all else is in
/// canvas units, x to the right and y up. Places in the world are canvas units / 100, (0, 0) is the middle of the window.
/// </summary>
public class RectTransform : Transform
{
    Vector2 anchorMin = new(0.5f), anchorMax = new(0.5f), pivot = new(0.5f), anchoredPosition, sizeDelta, size;
    float depth;
    bool isSizeKnown, coversWindow;

    // What stands on the same object.
    internal Canvas? Canvas;
    internal CanvasGroup? Group;
    internal Mask? Mask;
    internal Graphic? Graphic;

    /// <summary>The canvas that has drawn it, and must do so again when it changes.</summary>
    internal Canvas? DrawnBy;

    /// <summary>A list that it lies on leaves it where it is.</summary>
    public bool IsFree { get; init; }

    /// <summary>Sets the places of its children.</summary>
    internal IArranged? Layout;

    /// <summary>Take their own measures from this one's.</summary>
    internal List<IArranged>? Followers;

    /// <summary>Drawn a little off its place and size, as a pressed button is; nothing else knows of it.</summary>
    internal (float Scale, Vector2 ChildrenOffset) Motion = (1, default);

    /// <summary>Drawn off its place and size while it comes or goes; nothing else knows of it.</summary>
    internal Passage Passage { get; set => Redraw(ref field, value); } = Passage.There;

    /// <summary>From 0 to 1: drawn lighter with all that lies on it, because the mouse points at it.</summary>
    internal float Light { get; set => Redraw(ref field, value); }

    /// <summary>On its way out, or not quite there yet: it still takes touches, but nothing in it answers.</summary>
    public bool IsLeaving;

    /// <summary>
    /// Drawn on whole pixels with all that lies on it, so that its parts do not quiver against each other while it glides.
    /// </summary>
    public bool IsOnPixels;

    public RectTransform() { }

    public RectTransform(float width, float height) => sizeDelta = new(width, height);

    RectTransform? Room => Parent as RectTransform;

    /// <summary>Where in the parent the lower left corner holds on.</summary>
    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => Reshape(ref anchorMin, value);
    }

    /// <summary>The same for the upper right corner. Where the anchors lie apart, the rectangle grows with its parent.</summary>
    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => Reshape(ref anchorMax, value);
    }

    /// <summary>The point that is placed, and about which it turns and grows.</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set => Reshape(ref pivot, value);
    }

    /// <summary>From the anchors to the pivot.</summary>
    public Vector2 AnchoredPosition
    {
        get => anchoredPosition;
        set
        {
            if (anchoredPosition == value)
                return;
            anchoredPosition = value;
            MarkMoved();
        }
    }

    public Vector3 AnchoredPosition3D
    {
        get => new(anchoredPosition, depth);
        set
        {
            if (AnchoredPosition3D == value)
                return;
            (anchoredPosition, depth) = (new(value.X, value.Y), value.Z);
            MarkMoved();
        }
    }

    /// <summary>Width and height, less the distance of the anchors.</summary>
    public Vector2 SizeDelta
    {
        get => sizeDelta;
        set => Reshape(ref sizeDelta, value);
    }

    public Vector2 Size
    {
        get
        {
            if (isSizeKnown)
                return size;
            // The parent's measures are asked for in any case: who knows its own size knows that of everything above.
            var room = Room?.Size ?? Vector2.Zero;
            size = coversWindow ? Interface.Size : room * (anchorMax - anchorMin) + sizeDelta;
            isSizeKnown = true;
            return size;
        }
        set => SizeDelta += value - Size;
    }

    public float Width
    {
        get => Size.X;
        set => Size = new(value, Size.Y);
    }

    public float Height
    {
        get => Size.Y;
        set => Size = new(Size.X, value);
    }

    /// <summary>In own coordinates, which begin at the pivot.</summary>
    public Rect Rect => new(-Size.X * pivot.X, -Size.Y * pivot.Y, Size.X, Size.Y);

    /// <summary>From the lower left anchor to the lower left corner.</summary>
    public Vector2 OffsetMin
    {
        get => anchoredPosition - sizeDelta * pivot;
        set
        {
            var change = value - OffsetMin;
            AnchoredPosition += change * (Vector2.One - pivot);
            SizeDelta -= change;
        }
    }

    /// <summary>From the upper right anchor to the upper right corner.</summary>
    public Vector2 OffsetMax
    {
        get => anchoredPosition + sizeDelta * (Vector2.One - pivot);
        set
        {
            var change = value - OffsetMax;
            AnchoredPosition += change * pivot;
            SizeDelta += change;
        }
    }

    public override Vector3 LocalPosition
    {
        get => coversWindow ? Vector3.Zero : new(Anchor + anchoredPosition, depth);
        set => AnchoredPosition3D = value - new Vector3(Anchor, 0);
    }

    /// <summary>The point between the anchors from which the position counts, in the parent's coordinates.</summary>
    Vector2 Anchor => Room is { } room ? room.Rect.At(anchorMin + (anchorMax - anchorMin) * pivot) : Vector2.Zero;

    /// <summary>It is as large as the window, whatever its own measures say.</summary>
    internal void CoverWindow()
    {
        coversWindow = true;
        LocalScale = new(1 / Interface.UnitsPerWorldUnit);
        ForgetSize();
        MarkMoved();
    }

    internal void LeaveWindow()
    {
        if (!coversWindow)
            return;
        coversWindow = false;
        LocalScale = Vector3.One;
        ForgetSize();
        MarkMoved();
    }

    /// <summary>Hangs it by a spot, such as (0, 1) for the upper left corner: the same spots of both rectangles lie together.</summary>
    public RectTransform At(Vector2 spot, float x = 0, float y = 0)
    {
        AnchorMin = spot;
        AnchorMax = spot;
        Pivot = spot;
        AnchoredPosition = new(x, y);
        return this;
    }

    /// <summary>Over the whole parent but for margins.</summary>
    public RectTransform Fill(float left = 0, float top = 0, float right = 0, float bottom = 0)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        OffsetMin = new(left, bottom);
        OffsetMax = new(-right, -top);
        return this;
    }

    /// <summary>Bottom left, top left, top right, bottom right.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        var (rect, world) = (Rect, World);
        corners[0] = Vector3.Transform(new Vector3(rect.Left, rect.Bottom, 0), world);
        corners[1] = Vector3.Transform(new Vector3(rect.Left, rect.Top, 0), world);
        corners[2] = Vector3.Transform(new Vector3(rect.Right, rect.Top, 0), world);
        corners[3] = Vector3.Transform(new Vector3(rect.Right, rect.Bottom, 0), world);
    }

    /// <summary>From pixels of the window to own coordinates; false if it is drawn as a line or not at all.</summary>
    public bool FromScreen(Vector2 point, out Vector2 local)
    {
        var found = Matrix3x2.Invert(ToPixels, out var back);
        local = found ? Vector2.Transform(point, back) : default;
        return found;
    }

    public Vector2 ToScreen(Vector2 local) => Vector2.Transform(local, ToPixels);

    public bool Contains(Vector2 screenPoint) => FromScreen(screenPoint, out var local) && Rect.Contains(local);

    /// <summary>From own coordinates to pixels of the window.</summary>
    internal Matrix3x2 ToPixels
    {
        get
        {
            var world = World;
            var scale = Interface.UnitsPerWorldUnit * Interface.Scale;
            var middle = Interface.Pixels / 2;
            return new(world.M11 * scale, world.M12 * scale, world.M21 * scale,
                world.M22 * scale, world.M41 * scale + middle.X, world.M42 * scale + middle.Y);
        }
    }

    /// <summary>Lays out all that lies below at once, instead of at the end of the frame.</summary>
    public void RebuildLayout() => Arrangement.Rebuild(this);

    void Reshape(ref Vector2 measure, Vector2 value)
    {
        if (measure == value)
            return;
        measure = value;
        ForgetSize();
        MarkMoved();
    }

    void ForgetSize()
    {
        DrawnBy?.MarkChanged();
        if (Room?.Layout is { } above)
            Arrangement.Mark(above);
        if (Followers != null)
            foreach (var follower in Followers)
                Arrangement.Mark(follower);
        if (!isSizeKnown)
            return;
        isSizeKnown = false;
        for (var i = 0; i < ChildCount; i++)
            GetChild(i).OnParentChanged();
    }

    protected override void OnMoved() => DrawnBy?.MarkChanged();

    protected internal override void OnParentChanged()
    {
        if (anchorMin != anchorMax)
            ForgetSize();
        if (Canvas is { IsActiveAndEnabled: true })
            Canvas.Fit();
    }

    protected internal override void OnActiveChanged()
    {
        if (Room?.Layout is { } above)
            Arrangement.Mark(above);
    }

    protected override void OnChildrenChanged()
    {
        if (Layout != null)
            Arrangement.Mark(Layout);
        if (DrawnBy == null)
            return;
        DrawnBy.MarkChanged();
        Interface.MarkSorted();
    }

    protected internal override Transform Copy()
    {
        var copy = new RectTransform
        {
            anchorMin = anchorMin, anchorMax = anchorMax, pivot = pivot,
            anchoredPosition = anchoredPosition, sizeDelta = sizeDelta, depth = depth, IsFree = IsFree,
        };
        copy.CopyPlace(this);
        return copy;
    }

    void Redraw<T>(ref T look, T value) where T : IEquatable<T>
    {
        if (look.Equals(value))
            return;
        look = value;
        DrawnBy?.MarkChanged();
    }
}

public static class RectTransforms
{
    extension(SceneComponent component)
    {
        public RectTransform RectTransform => (RectTransform)component.Transform;
    }

    extension(SceneObject thing)
    {
        public RectTransform RectTransform => (RectTransform)thing.Transform;
    }
}
