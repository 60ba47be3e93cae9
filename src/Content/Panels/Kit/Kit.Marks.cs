using System;
using System.Linq;
using Quillmar.Engine;
using SkiaSharp;

namespace Quillmar.Content;

public static partial class Kit
{
    /// <summary>What the player owns: the picture, then the amount.</summary>
    public static Box Counter(string icon, string amount) => new Box(280, 84, Surfaces.Counter).Add(
        Picture(icon, 112).On(Left, 12), Label(amount, TextStyle.Amount, 160, align: Align.Right).At(Right, -39, 2));

    /// <summary>
    /// A counter with fields of its own. Its "+" leads to the shop and hangs over the end, so that amounts stand right without it.
    /// </summary>
    public static Box Property(string name, string icon, string amount, bool add = false) => Counter(icon, amount).Add(
        // The plus stands half beside the counter, and is what one aims at.
        Touch().Fill(right: -48).Add(IconButton("plus", Skin.Go, size: 74).On(Right, -38, -2).As("m_ImgAdd").Hidden(!add)))
            .As(name, "m_ImgIcon", "m_TxtVal");

    /// <summary>Coins, gems and tickets at the head of a page.</summary>
    public static Box Purse() =>
        Row(70, Counter("coin", "256.84K").As("", "", "m_TxtCoins"),
            Counter("gem", "1.34K").As("", "", "m_TxtGems"), Counter("ticket", "12").As("", "", "m_TxtTickets"));

    public static Box Timer(string time, float width = 260) => new Box(width, 60, Surfaces.Chip(Skin.TimberDark, 60)).Add(
        Picture("clock", 74).On(Left, 26), Label(time, TextStyle.Caption with { Size = 38 }, width - 84).At(Left, 68, 1));

    /// <summary>As wide as its word needs.</summary>
    public static Box LevelBadge(string text, uint color = Skin.Info)
    {
        var word = Label(text, new TextStyle(32, Skin.White));
        return new Box(word.Width + 32, 44, Surfaces.Chip(color)).Add(word).Beside(word);
    }

    /// <summary>Something waits here. It lies on the upper right corner of a button and hops every three seconds.</summary>
    public static Box RedDot(string text = "!") =>
        new Box(54, 54, (canvas, area) => Skin.Discs(canvas, area.MidX, area.MidY, (Skin.White, 27), (0xF2413Au, 22)))
        .Add(Label(text, new TextStyle(34, Skin.White), 50).At(Middle)).With<Hop>();

    /// <summary>
    /// A dot that knows its own reasons. The listener stays on while it switches the dot, so the dot is an object of its own.
    /// </summary>
    /// <param name="waits">In pictures. In the game there is no dot until the listener has looked.</param>
    public static Box Badge(string waitsFor, bool waits = true)
    {
        var badge = new Box(54, 54).Add(RedDot().Hidden()).As("RedpointListener_" + waitsFor);
        return waits ? badge.Add(RedDot().Example()) : badge;
    }

    /// <summary>Loud words on a slanted strip, for the upper left corner of an offer.</summary>
    public static Box Ribbon(string text, uint color = Skin.Stop)
    {
        var word = Label(text, new TextStyle(40, Skin.White, Tint.Darker(color, 0.5f)));
        return new Box(word.Width + 56, 64, Surfaces.Ribbon(color)) { Turn = 12 }.Add(word.At(Middle, 0, 2)).Beside(word);
    }

    /// <summary>
    /// A trough with a filled image in it, which is as large as the trough whatever its share, and a text if there is one.
    /// </summary>
    public static Box Progress(float width, float share, string text = "", uint color = Skin.Go, float height = 52)
    {
        var filling = new Box(0, 0, Surfaces.Filling(color, height), "filling").Fill()
            .With<Image>((image, _) => (image.Fill, image.FillAmount) = (FillMethod.Horizontal, share));
        var bar = new Box(width, height, Surfaces.Trough(height)).Add(filling)
            .CanBe<Slider>((slider, parts) => (slider.Filling, slider.Value) = (parts.Get<Image>(filling), share));
        return text.Length == 0 ? bar
            : bar.Add(Label(text, TextStyle.Caption with { Size = height > 50 ? 40 : 34 }, width - 40).At(Middle, 0, 1));
    }

    /// <summary>A picture in a ring that fills clockwise from the top.</summary>
    public static Box Dial(string icon, float share, float size, uint color = Skin.Go) =>
        new Box(size, size, (canvas, area) => Skin.Discs(canvas, area.MidX, area.MidY, (Skin.Ink, size / 2), (Skin.Trough, size / 2 - 5)))
            .Add(
        Disc(size - 10, color, "filling").With<Image>((image, _) => (image.Fill, image.FillAmount) = (FillMethod.Radial, share)),
        Disc(size * 0.7f, Skin.CardFace, "hub"), Picture(icon, size * 0.58f));

    static Box Disc(float size, uint color, string name) =>
        new(size, size, new Drawing((canvas, area) => Skin.Discs(canvas, area.MidX, area.MidY, (color, area.Width / 2)), 0), name);

    static readonly Icon spark = new Icon().Star(50, 50, 44, 0xFFE066, 4, 0.34f, 6);

    /// <summary>They fly when something becomes better, from the middle of the box.</summary>
    public static Box Sparks(string name) =>
        new Box(0, 0, name: name).Add([.. Enumerable.Range(0, 16).Select(_ => Picture(spark, 46, Icon.FineLine).At(Middle))]);

    static readonly Icon hollowStar = new Icon().Star(50, 53, 36, 0xDCC7A6, waist: 0.55f, round: 9);

    /// <summary>The place of a star that is still to be earned.</summary>
    public static Box HollowStar(float size) =>
        new(size, size, (canvas, area) => hollowStar.Draw(canvas, area.MidX, area.MidY, size * 0.9f), "star");

    /// <summary>Says or shows something over a thing in the world. The tip stands below the given share of its width.</summary>
    public static Box Bubble(Box content, float tip = 0.5f)
    {
        var (width, height) = (content.Width + 48, MathF.Max(92, content.Height + 24));
        return new Box(width, height, Surfaces.Bubble).Add(BubbleTip().At(BottomLeft, width * tip - 25, -32), content.At(Middle));
    }

    /// <summary>Hides the ink line where it joins the bubble.</summary>
    public static Box BubbleTip(uint color = Skin.CardFace) => new(50, 36, (canvas, area) =>
    {
        var shape = new SKPathBuilder();
        shape.AddPoly([new(area.Left + 5, area.Top), new(area.MidX, area.Bottom - 6), new(area.Right - 5, area.Top)], false);
        using var path = shape.Detach();
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke,
            StrokeWidth = 11, StrokeJoin = SKStrokeJoin.Round, Color = Skin.Color(Skin.Ink) };
        canvas.ClipRect(area with { Top = area.Top + 3, Bottom = area.Bottom + 6 });
        canvas.DrawPath(path, paint);
        (paint.Style, paint.Color) = (SKPaintStyle.Fill, Skin.Color(color));
        canvas.DrawPath(path, paint);
    }, "tip");

    /// <summary>A pale veil over what is settled, with a check on it.</summary>
    public static Box Settled(Vector2 spot, float x, float y) => new Box(0, 0).Fill()
        .Add(new Box(0, 0, Surfaces.Card(), "veil") { Alpha = 0.55f }.Fill(), Picture("check", 110).On(spot, x, y));
}
