using System;
using System.Collections.Generic;
using System.Runtime.InteropServices;

namespace Quillmar.Engine;

/// <summary>How the outermost canvas is tied to the window. Both are drawn alike; code that converts places may ask.</summary>
public enum CanvasMode { Screen, Camera }

/// <summary>
/// Draws the controls on and below its object. The outermost one covers the window; one inside another may stand at a
/// place of its own in the order of all canvases. Switched off, it shows nothing of what lies below.
/// </summary>
public class Canvas : SceneComponent
{
    readonly List<Quad> quads = [];
    readonly List<Touchable> touchables = [];

    /// <summary>Those inside this one that are drawn by themselves.</summary>
    List<Canvas> inner = [], innerBefore = [];

    /// <summary>What the canvas around it does to the way it is seen; none if it is not seen at all.</summary>
    View? view;
    bool isChanged = true, isSettling;

    [Authored] public CanvasMode Mode = CanvasMode.Camera;

    /// <summary>For a canvas inside another one: it is drawn by its own <see cref="SortingOrder"/>, not where it lies.</summary>
    [field: Authored]
    public bool OverridesSorting
    {
        get;
        set
        {
            field = value;
            MarkSorted();
        }
    }

    /// <summary>Higher ones are drawn over lower ones, equal ones in the order of the hierarchy.</summary>
    [field: Authored]
    public int SortingOrder
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Interface.MarkSorted();
        }
    }

    /// <summary>None for the outermost.</summary>
    public Canvas? Outer => Find(Transform.Parent);

    public Canvas Root => Outer?.Root ?? this;

    internal TouchCaster? Caster => Object.Get<TouchCaster>();

    internal bool IsDrawnAlone => OverridesSorting || Outer == null;

    internal ReadOnlySpan<Quad> Quads
    {
        get
        {
            Draw();
            return CollectionsMarshal.AsSpan(quads);
        }
    }

    /// <summary>What takes touches, from back to front.</summary>
    internal ReadOnlySpan<Touchable> Touchables
    {
        get
        {
            Draw();
            return CollectionsMarshal.AsSpan(touchables);
        }
    }

    /// <summary>The nearest canvas on an object or above it, whether it is switched on or not.</summary>
    public static Canvas? Find(Transform? at)
    {
        for (; at != null; at = at.Parent)
            if (at is RectTransform { Canvas: { } canvas })
                return canvas;
        return null;
    }

    /// <summary>The canvas that draws what stands at a place.</summary>
    internal static Canvas? FindDrawing(Transform at)
    {
        var canvas = Find(at);
        while (canvas is { IsDrawnAlone: false })
            canvas = canvas.Outer;
        return canvas;
    }

    protected internal override void OnCreated() => this.RectTransform.Canvas = this;

    protected internal override void OnEnabled()
    {
        Interface.Add(this);
        Fit();
        MarkSorted();
    }

    protected internal override void OnDisabled()
    {
        Interface.Remove(this);
        MarkSorted();
    }

    protected internal override void OnDestroyed()
    {
        this.RectTransform.Canvas = null;
        MarkSorted();
    }

    /// <summary>The outermost canvas is as large as the window.</summary>
    internal void Fit()
    {
        MarkChanged();
        if (Outer == null)
            this.RectTransform.CoverWindow();
        else
            this.RectTransform.LeaveWindow();
    }

    /// <summary>Something that it draws is no longer what it was.</summary>
    internal void MarkChanged()
    {
        if (isChanged)
            return;
        isChanged = true;
        Interface.MarkChanged();
    }

    /// <summary>The controls below may now be drawn by another canvas.</summary>
    void MarkSorted()
    {
        MarkChanged();
        if (Transform.Parent is { } parent)
            FindDrawing(parent)?.MarkChanged();
        Interface.MarkSorted();
    }

    /// <summary>Something was growing or shrinking when it was last drawn: looks again whether it has come to rest.</summary>
    internal void Settle()
    {
        if (!isSettling)
            return;
        isSettling = false;
        MarkChanged();
    }

    void Draw()
    {
        var outer = Outer;
        if (outer != null)
            FindDrawing(outer.Transform)?.Draw();
        if (!isChanged)
            return;
        isChanged = false;
        quads.Clear();
        touchables.Clear();
        (inner, innerBefore) = (innerBefore, inner);
        inner.Clear();
        var painter = Painter.Begin(quads);
        if (outer == null)
            view = new(new(0, 0, Interface.Pixels.X, Interface.Pixels.Y), 1, false, true, this, null);
        if (view is { } own)
            Visit(this.RectTransform, own, painter);
        isSettling = painter.IsSettling;
        foreach (var canvas in innerBefore)
            if (!inner.Contains(canvas))
                canvas.SetView(null);
    }

    void SetView(View? seen)
    {
        if (view == seen)
            return;
        view = seen;
        MarkChanged();
    }

    void Visit(Transform at, in View view, Painter painter)
    {
        if (!at.Object.IsActive)
            return;
        if (at is not RectTransform rect)
        {
            for (var i = 0; i < at.ChildCount; i++)
                Visit(at.GetChild(i), view, painter);
            return;
        }
        var here = view;
        if (rect.Canvas is { } canvas && canvas != this)
        {
            if (!canvas.IsActiveAndEnabled)
                return;
            here.Canvas = canvas;
            if (canvas.IsDrawnAlone)
            {
                inner.Add(canvas);
                canvas.SetView(here);
                return;
            }
        }
        rect.DrawnBy = this;
        if (rect.Group is { } group && !group.Apply(ref here))
            return;
        if (rect.Passage != Passage.There && !here.Pass(rect))
            return;
        if (rect.IsOnPixels)
            here.Round(rect);
        if (rect.Light > here.Light)
            here.Light = rect.Light;
        if (rect.Motion.Scale != 1)
            here.Grow(rect);
        if (rect.Graphic is { } graphic && rect.Object.Layer != Interface.HiddenLayer)
        {
            if (graphic.TakesTouches && here.TakesTouches)
                touchables.Add(new(graphic, here.Canvas, here.Clip));
            painter.Draw(graphic, here);
        }
        if (rect.Mask != null)
            here.Cut(rect);
        if (rect.Motion.ChildrenOffset != default)
            here.Shift(rect);
        for (var i = 0; i < rect.ChildCount; i++)
            Visit(rect.GetChild(i), here, painter);
    }

    /// <summary>Below zero if the first one comes earlier in the hierarchy; what holds another comes before it.</summary>
    internal static int CompareOrder(Transform one, Transform other)
    {
        if (one == other)
            return 0;
        var (oneDepth, otherDepth) = (Depth(one), Depth(other));
        var (left, right) = (one, other);
        for (var i = oneDepth; i > otherDepth; i--)
            left = left.Parent!;
        for (var i = otherDepth; i > oneDepth; i--)
            right = right.Parent!;
        if (left == right)
            return oneDepth.CompareTo(otherDepth);
        while (left.Parent != right.Parent)
            (left, right) = (left.Parent!, right.Parent!);
        return left.SiblingIndex.CompareTo(right.SiblingIndex);
    }

    internal static int Depth(Transform at)
    {
        var depth = 0;
        for (var above = at.Parent; above != null; above = above.Parent)
            depth++;
        return depth;
    }
}
