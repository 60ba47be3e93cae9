using System;
using System.Collections.Generic;
using System.Linq;
using SkiaSharp;

namespace Quillmar.Engine.Tests;

public class CanvasTests : InterfaceTest
{
    /// <summary>A coloured square with a canvas of its own, all on the same place.</summary>
    Image Layer(uint color, int order, bool overrides = true, SceneObject? parent = null)
    {
        var image = Make<Image>(parent ?? Root, 200, 200);
        image.Color = Colors.Of(color);
        var canvas = image.Object.Add<Canvas>();
        (canvas.OverridesSorting, canvas.SortingOrder) = (overrides, order);
        image.Object.Add<TouchCaster>();
        return image;
    }

    static uint[] Drawn()
    {
        var colors = new List<uint>();
        foreach (var quad in Interface.Quads)
            colors.Add((uint)(MathF.Round(quad.Color.X * 255) * 65536
                + MathF.Round(quad.Color.Y * 255) * 256 + MathF.Round(quad.Color.Z * 255)));
        return [.. colors];
    }

    [Fact]
    public void Canvases_are_drawn_and_touched_by_order_then_by_hierarchy()
    {
        var (top, low, same) = (Layer(0x111111, 20), Layer(0x222222, 10), Layer(0x333333, 10));
        var within = Layer(0x444444, 0, overrides: false, parent: low.Object);
        Frames(1);
        Assert.Equal([0x222222u, 0x444444u, 0x333333u, 0x111111u], Drawn());
        Assert.Same(top, Touchable.Find(Pixel(0, 0)));

        // Lifted above everything at run time, as the tutorial does; then all is as before.
        within.Object.Get<Canvas>()!.OverridesSorting = true;
        within.Object.Get<Canvas>()!.SortingOrder = 21;
        Assert.Equal([0x222222u, 0x333333u, 0x111111u, 0x444444u], Drawn());
        Assert.Same(within, Touchable.Find(Pixel(0, 0)));
        within.Object.Get<Canvas>()!.Destroy();
        within.Object.Get<TouchCaster>()!.Destroy();
        Frames(1);
        Assert.Equal([0x222222u, 0x444444u, 0x333333u, 0x111111u], Drawn());

        same.RectTransform.SiblingIndex = 0;
        Assert.Equal([0x333333u, 0x222222u, 0x444444u, 0x111111u], Drawn());
    }

    [Fact]
    public void What_is_switched_off_or_on_the_hidden_layer_is_neither_drawn_nor_touched()
    {
        var (front, back) = (Layer(0x111111, 2), Layer(0x222222, 1));
        var child = MakeSeen<TouchArea>(front.Object, 50, 50);
        Check(front, "all there");
        front.Object.SetLayerBelow(Interface.HiddenLayer);
        Check(back, "hidden layer");
        front.Object.SetLayerBelow(Interface.VisibleLayer);
        Check(front, "shown again");
        front.Object.Get<Canvas>()!.IsEnabled = false;
        Check(back, "canvas off");
        front.Object.Get<Canvas>()!.IsEnabled = true;
        Check(front, "canvas on");
        front.Object.SetActive(false);
        Check(back, "object off");
        front.Object.SetActive(true);
        front.Object.Add<CanvasGroup>().Alpha = 0;
        Check(back, "faded away");
        front.Object.Get<CanvasGroup>()!.Alpha = 1;
        front.Object.Get<CanvasGroup>()!.TakesTouches = false;
        Assert.Same(back, Touchable.Find(Pixel(80, 80)));

        void Check(Image seen, string when)
        {
            Frames(1);
            Assert.True(Touchable.Find(Pixel(80, 80)) == seen, when);
            Assert.True(Drawn().Contains(0x111111u) == (seen == front), when);
        }
    }

    [Fact]
    public void Groups_and_masks_reach_into_the_canvases_inside()
    {
        var panel = Make<CanvasGroup>(Root, 400, 400);
        var layer = Layer(0x111111, 5, parent: panel.Object);
        panel.Alpha = 0.5f;
        Assert.Equal(0.5f, Interface.Quads[0].Color.W);
        panel.Alpha = 0;
        Assert.Equal(0, Interface.Quads.Length);
        Assert.Null(Touchable.Find(Pixel(0, 0)));
        panel.Alpha = 1;
        panel.Object.Add<Mask>();
        panel.RectTransform.Size = new(100, 100);
        Assert.Same(layer, Touchable.Find(Pixel(40, 0)));
        Assert.Null(Touchable.Find(Pixel(60, 0)));
    }

    [Fact]
    public void A_caster_lists_its_own_canvas_even_while_it_is_off()
    {
        var (front, back) = (Layer(0x111111, 2), Layer(0x222222, 1));
        var (upper, lower) = (Make<Image>(front.Object, 60, 60), Make<Image>(front.Object, 60, 60));
        upper.RectTransform.SiblingIndex = 1;
        lower.RectTransform.SiblingIndex = 0;
        Layer(0x333333, 0, parent: front.Object);
        var caster = front.Object.Get<TouchCaster>()!;
        caster.IsEnabled = false;
        Assert.Same(back, Touchable.Find(Pixel(0, 0)));
        var hits = new List<Graphic>();
        caster.Cast(Pixel(0, 0), hits);
        Assert.Equal([upper, lower, front], hits);
        hits.Clear();
        caster.Cast(Pixel(0, 150), hits);
        Assert.Empty(hits);
    }

    [Fact]
    public void A_mask_cuts_what_is_seen_and_touched()
    {
        var window = Make<Mask>(Root, 100, 100, 50, 0);
        var content = Make<Image>(window.Object, 400, 400);
        Frames(1);
        Assert.Same(content, Touchable.Find(Pixel(90, 40)));
        Assert.Null(Touchable.Find(Pixel(110, 0)));
        using var picture = InterfacePicture.Paint();
        Assert.Equal(SKColors.White, Color(picture, 90, 40));
        Assert.Equal(0, Color(picture, 110, 0).Alpha);
        window.RectTransform.AnchoredPosition = new(70, 0);
        Assert.Same(content, Touchable.Find(Pixel(110, 0)));
    }

    /// <summary>Borders keep their size, the middle grows; a gauge shows its share.</summary>
    [Fact]
    public void Pictures_are_sliced_and_filled()
    {
        var frame = Make<Image>(Root, 400, 300, -400);
        frame.Picture = new("frame", 60, 60, (canvas, area) =>
        {
            using var paint = new SKPaint { Color = SKColors.Red };
            canvas.DrawRect(area, paint);
            paint.Color = SKColors.Blue;
            canvas.DrawRect(SKRect.Inflate(area, -20, -20), paint);
        }) { Border = new(20, 20, 20, 20) };
        var (bar, dial) = (Make<Image>(Root, 400, 100, 100), Make<Image>(Root, 200, 200, 500));
        (bar.Picture, bar.Fill, bar.FillAmount) = (Square("bar"), FillMethod.Horizontal, 0.25f);
        (dial.Picture, dial.Fill, dial.FillAmount) = (Square("dial"), FillMethod.Radial, 0.25f);
        Frames(1);
        using var picture = InterfacePicture.Paint();
        Assert.Equal(SKColors.Red, Color(picture, -400 - 185, 0));
        Assert.Equal(SKColors.Blue, Color(picture, -400 - 175, 125));
        Assert.Equal(SKColors.Red, Color(picture, -400, 135));
        Assert.Equal(SKColors.White, Color(picture, 100 - 105, 0));
        Assert.Equal(0, Color(picture, 100 - 95, 0).Alpha);
        Assert.Equal([255, 0, 0, 0],
            new[] { (50, 50), (50, -50), (-50, -50), (-50, 50) }.Select(at => Color(picture, 500 + at.Item1, at.Item2).Alpha));
    }

    [Fact]
    public void A_fitted_picture_is_painted_for_its_size_once_that_is_settled()
    {
        var sky = Make<Image>(Root, 0, 0);
        sky.RectTransform.Fill();
        sky.Fitted = new("sky", (canvas, area) => canvas.Clear(SKColors.Blue));
        Frames(1);
        Assert.Equal(Interface.Size.X, Interface.Quads[0].Picture!.Width);
        var first = Interface.Quads[0].Picture;
        Device.Screen = (1280, 960);
        Frames(1);
        Assert.Same(first, Interface.Quads[0].Picture);
        Frames(1);
        Assert.Equal(2560, Interface.Quads[0].Picture!.Width);
        Assert.Equal(1280, Interface.Quads[0].TopRight.X, 0.6);
    }

    [Fact]
    public void Touches_go_through_the_gaps_of_a_picture_if_it_says_so()
    {
        var image = Make<Image>(Root, 200, 200);
        image.Picture = new("half", 100, 100, (canvas, area) =>
        {
            using var paint = new SKPaint { Color = SKColors.White };
            canvas.DrawRect(area with { Right = area.MidX }, paint);
        });
        Assert.Same(image, Touchable.Find(Pixel(50, 0)));
        image.TouchThreshold = 0.5f;
        Assert.Null(Touchable.Find(Pixel(50, 0)));
        Assert.Same(image, Touchable.Find(Pixel(-50, 0)));
    }

    [Fact]
    public void A_spark_that_rested_at_almost_no_size_is_sharp_when_it_flies()
    {
        var spark = Make<Image>(Root, 40, 40);
        spark.Picture = Square("spark", new(20, 20, 20, 20));
        foreach (var scale in (float[])[1e-7f, 1e-7f, 1e-7f, 0.5f])
        {
            spark.Transform.LocalScale = new(scale);
            Frames(1);
            _ = Interface.Quads;
        }
        Assert.Equal(Interface.Scale, Interface.Quads[0].Sharpness);
    }

    [Fact]
    public void A_growing_window_needs_no_new_pictures_until_it_rests()
    {
        var window = Make<Image>(Root, 400, 300);
        window.Picture = Square("window", new(20, 20, 20, 20));
        for (var scale = 0.7f; scale <= 1; scale += 0.05f)
        {
            window.Transform.LocalScale = new(scale);
            Frames(1);
            Assert.Equal(Interface.Scale, Interface.Quads[0].Sharpness);
        }
        window.Transform.LocalScale = new(1.5f);
        Frames(1);
        Assert.Equal(Interface.Scale, Interface.Quads[0].Sharpness);
        Frames(1);
        Assert.Equal(Interface.Scale * 1.5f, Interface.Quads[0].Sharpness, 0.001);
        var version = Interface.Version;
        Frames(2);
        Assert.Equal(version, Interface.Version);
    }

    /// <summary>Two thousand controls cost next to nothing while nothing changes; a change is seen in the same frame.</summary>
    [Fact]
    public void An_idle_screen_rests()
    {
        var all = new List<Label>();
        for (var i = 0; i < 1000; i++)
        {
            var cell = MakeSeen<Button>(Root, 80, 40, i % 40 * 80 - 1600, i / 40 * 40 - 500);
            all.Add(Make<Label>(cell.Object, 80, 40));
            all[i].Text = $"{i}";
        }
        Frames(3);
        _ = Interface.Quads.Length;
        Frames(1);
        var (count, version) = (Interface.Quads.Length, Interface.Version);
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++)
        {
            GameLoop.Frame();
            _ = Interface.Quads;
        }
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - allocated);
        Assert.Equal(version, Interface.Version);
        all[500].Text = "longer";
        Frames(1);
        Assert.Equal(count + 3, Interface.Quads.Length);
    }

    static SKColor Color(SKBitmap picture, float x, float y)
    {
        var place = Pixel(x, y);
        return picture.GetPixel((int)place.X, (int)(picture.Height - place.Y));
    }
}
