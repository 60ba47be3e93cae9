/*
 * Checks how controls get their rectangles and how points travel between a control, the canvas and
 * the screen. Three measures meet here: units on the canvas, pixels on the screen (units times
 * Interface.Scale) and world places (units / 100). The tests set anchors, pivots, parents or the
 * screen size, then read the result back through corners, ToLocal, ToScreen or FromScreen.
 * Comparisons go through AssertClose where rounding may creep in.
 */
using System;

namespace Quillmar.Engine.Tests;

public class RectTransformTests : InterfaceTest
{
    /// <summary>The canvas always shows 1080 x 1920 units, whatever the shape of the window.</summary>
    [Theory]
    [InlineData(1920, 1080, 0.5625f, 3413.33f, 1920)]
    [InlineData(810, 1440, 0.75f, 1080, 1920)]
    [InlineData(1080, 2340, 1, 1080, 2340)]
    [InlineData(1080, 1080, 0.5625f, 1920, 1920)]
    public void The_canvas_fits_every_window(int width, int height, float scale, float unitsAcross, float unitsHigh)
    {
        // At sets anchors and pivot to the same corner, so the upper right corner of the image
        // lies 20 and 10 units inside that of the canvas.
        var corner = Make<Image>(Root, 100, 50).RectTransform.At(new(1, 1), -20, -10);
        Device.Screen = (width, height);
        Frames(1);
        // The smaller of width / 1080 and height / 1920 wins, so the other direction gets more
        // units: 1920 x 1080 gives 0.5625, and 1920 / 0.5625 = 3413.33 units across.
        Assert.Equal(scale, Interface.Scale, 4);
        Assert.Equal(unitsAcross, Root.RectTransform.Width, 0.01);
        Assert.Equal(unitsHigh, Root.RectTransform.Height, 0.01);
        // What hangs in a corner stays there, and keeps its size in units.
        AssertClose(new(width - 20 * scale, height - 10 * scale), corner.ToScreen(corner.Rect.High));
        AssertClose(new(width - 120 * scale, height - 60 * scale), corner.ToScreen(corner.Rect.Low));
        // A place on the canvas is units / 100 from its middle.
        Assert.Equal((unitsAcross / 2 - 20) / 100, corner.Position.X, 0.001);
    }

    /// <summary>In a parent of 400 x 200 whose pivot is its lower left corner.</summary>
    [Theory]
    [InlineData(0.5f, 0.5f, 0.5f, 0.5f, 0.5f, 0.5f, 10, 20, 100, 60, /* rectangle */ 160, 90, 100, 60)]
    [InlineData(0, 1, 0, 1, 0, 1, 10, -20, 100, 60, 10, 120, 100, 60)]
    [InlineData(1, 0, 1, 0, 0.5f, 0.5f, 0, 0, 100, 60, 350, -30, 100, 60)]
    [InlineData(0, 0, 1, 1, 0.5f, 0.5f, 0, 0, -20, -10, 10, 5, 380, 190)]
    [InlineData(0.5f, 0, 0.5f, 1, 0.5f, 0, 0, 5, 100, -10, 150, 5, 100, 190)]
    [InlineData(0.25f, 0.5f, 0.75f, 0.5f, 1, 0, 0, 0, 0, 60, 100, 100, 200, 60)]
    public void Anchors_pivot_position_and_size_make_the_rectangle(float minX, float minY,
        float maxX, float maxY, float pivotX, float pivotY, float x, float y, float width, float height,
        float left, float bottom, float wide, float high)
    {
        var parent = Make<Image>(Root, 400, 200).RectTransform;
        parent.Pivot = Vector2.Zero;
        // Width and height become the SizeDelta, which outlives the change of anchors below. With
        // anchors apart it is added to the share of the parent: -20 on the full 400 makes 380.
        var child = Make<Image>(parent.Object, width, height).RectTransform;
        child.AnchorMin = new(minX, minY);
        child.AnchorMax = new(maxX, maxY);
        child.Pivot = new(pivotX, pivotY);
        child.AnchoredPosition = new(x, y);
        AssertRect(left, bottom, wide, high);
        // The offsets say the same; set again, they change nothing.
        (child.OffsetMin, child.OffsetMax) = (child.OffsetMin, child.OffsetMax);
        child.LocalPosition = child.LocalPosition;
        AssertRect(left, bottom, wide, high);
        // What hangs on a growing parent follows at once, though it has been looked at before.
        parent.SizeDelta = new(800, 400);
        // The left edge is minX * parent width + x - pivotX * width given, so growth by 400 moves
        // it by minX * 400, whatever the pivot. The size grows by the share between the anchors.
        AssertRect(left + minX * 400, bottom + minY * 200, wide + (maxX - minX) * 400, high + (maxY - minY) * 200);

        void AssertRect(float left, float bottom, float wide, float high)
        {
            // The corners run clockwise from the lower left one: upper left, upper right, lower
            // right.
            Span<Vector3> corners = new Vector3[4];
            child.GetWorldCorners(corners);
            AssertClose(new(left, bottom), In(corners[0]));
            AssertClose(new(left, bottom + high), In(corners[1]));
            AssertClose(new(left + wide, bottom + high), In(corners[2]));
            AssertClose(new(left + wide, bottom), In(corners[3]));
        }

        // The parent's pivot is its lower left corner, so its local places count from there.
        Vector2 In(Vector3 place) => new(parent.ToLocal(place).X, parent.ToLocal(place).Y);
    }

    [Fact]
    public void Points_find_their_way_through_turned_and_scaled_parents()
    {
        var outer = Make<Image>(Root, 300, 300, 100, -50).RectTransform;
        (outer.LocalAngles, outer.LocalScale) = (new(0, 0, 90), new(2));
        var inner = Make<Image>(outer.Object, 100, 100, 10, 0).RectTransform;
        // A quarter turn to the left: the inner x axis points up.
        AssertClose(Pixel(100, -50 + 2 * (10 + 30)), inner.ToScreen(new(30, 0)));
        Assert.True(inner.FromScreen(inner.ToScreen(new(12, -34)), out var back));
        AssertClose(new(12, -34), back);
        // A scale of 0 in x flattens the parent to a line. No single inner point belongs to a
        // screen point then, and FromScreen has to answer false.
        outer.LocalScale = new(0, 1, 1);
        Assert.False(inner.FromScreen(Vector2.Zero, out _));
    }

    [Fact]
    public void A_control_that_changes_its_parent_keeps_its_place_if_wanted()
    {
        var (left, right) = (Make<Image>(Root, 300, 300, -500), Make<Image>(Root, 100, 900, 400, 70));
        var child = Make<Image>(left.Object, 40, 40).RectTransform.At(new(1, 1), -5, -5);
        var place = child.Position;
        child.SetParent(right.Transform);
        AssertClose(new(place.X, place.Y), new(child.Position.X, child.Position.Y));
        // Without keepPlace the world place is not carried over. The anchors are still those of
        // the upper right corner, so the old offset of (-5, -5) leads back to the first place.
        child.SetParent(left.Transform, keepPlace: false);
        child.AnchoredPosition = new(-5, -5);
        AssertClose(new(place.X, place.Y), new(child.Position.X, child.Position.Y));
    }

    static void AssertClose(Vector2 expected, Vector2 actual) =>
        Assert.True(Vector2.Distance(expected, actual) < 0.05f, $"{expected} expected, but {actual} found");
}
