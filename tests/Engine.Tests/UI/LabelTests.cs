using System;
using System.Collections.Generic;
using System.Linq;

namespace Quillmar.Engine.Tests;

public class LabelTests : InterfaceTest
{
    static readonly Picture coin = Square("coin");

    public LabelTests() => Label.Pictures = token => token == "coin" ? coin : null;

    Label Write(string text, float size = 50, float width = 0, float height = 0)
    {
        var label = Make<Label>(Root, width, height);
        (label.Text, label.FontSize) = (text, size);
        return label;
    }

    /// <summary>The text is as wide as the given share of its place, in which so many lines have room.</summary>
    [Theory]
    [InlineData(0.9f, 1, 1, 1)]
    [InlineData(1.2f, 1, 0.833f, 1)]
    [InlineData(1.9f, 2, 1, 2)]
    [InlineData(2.8f, 3, 1, 3)]
    [InlineData(1.5f, 1, 0.667f, 1)]
    public void Long_texts_shrink_a_little_then_wrap_then_shrink_on(float share, float linesOfRoom, float size, int lines)
    {
        var label = Write("aaa aaa aaa aaa aaa aaa aaa aaa aaa aaa aaa aaa aaa aaa aaa aaa aaa aaa aaa aaa");
        label.RectTransform.Size = new(label.PreferredWidth / share, linesOfRoom * 50 * label.LineHeight + 1);
        Assert.Equal(50 * size, label.ShownSize, 50 * size * 0.031);
        Assert.Equal(lines, label.LineCount);
        Assert.True(label.Signs.Max(sign => sign.Place.Right) <= label.RectTransform.Rect.Right + 0.1f);
    }

    [Fact]
    public void Texts_are_not_made_unreadable_while_they_could_wrap()
    {
        var label = Write("aaaa aaaa", 36);
        label.RectTransform.Size = new(label.PreferredWidth * 0.85f, 100);
        Assert.Equal((36f, 2), (label.ShownSize, label.LineCount));
    }

    /// <summary>
    /// Korean has words; in Japanese any sign may end a line, but none begins with a full stop or a small letter, and none is left over.
    /// </summary>
    [Theory]
    [InlineData("나다라 마바사아", "나다라", "마바사아")]
    [InlineData("木を切る。木木", "木を切", "る。木木")]
    [InlineData("木木を切って木", "木木を", "切って木")]
    [InlineData("木木木木木木木木切", "木木木木", "木木木", "木切")]
    [InlineData("木木木木Timber12", "木木木木", "Timber12")]
    public void Asian_lines_break_where_readers_expect_it(string text, params string[] lines)
    {
        var label = Write(text);
        // How wide a sign is depends on the computer's fonts, and few have those of all languages.
        label.RectTransform.Size = new(4.3f * Write(text[..1]).PreferredWidth, 1000);
        Assert.Equal(lines, label.Signs.Where(sign => text[sign.Index] != ' ').GroupBy(sign => MathF.Round(sign.Place.Middle.Y))
            .Select(line => string.Concat(line.Select(sign => text[sign.Index]))));
    }

    [Fact]
    public void Lines_break_where_they_are_told_and_lie_where_they_should()
    {
        var label = Write("one\ntwo  \n  three", width: 1000, height: 300);
        Assert.Equal(3, label.LineCount);
        Assert.Equal(3 * 50 * label.LineHeight, label.PreferredHeight, 0.01);
        var middles = label.Signs.Where(sign => label.Text[sign.Index] != ' ').GroupBy(sign => MathF.Round(sign.Place.Middle.Y))
            .Select(line => (line.Min(sign => sign.Place.Left) + line.Max(sign => sign.Place.Right)) / 2).ToArray();
        Assert.All(middles, middle => Assert.Equal(0, middle, 0.01));
        label.Alignment = new(0, 1);
        var first = label.Signs.First().Place;
        Assert.Equal((-500f, 150f), (first.Left, first.Top));
        label.Alignment = new(1, 0);
        var last = label.Signs.Last().Place;
        Assert.Equal((500, -150), (last.Right, last.Bottom),
            (one, other) => MathF.Abs(one.Item1 - other.Item1) < 0.01f && MathF.Abs(one.Item2 - other.Item2) < 0.01f);
    }

    [Fact]
    public void Tags_colour_and_resize_what_they_enclose_and_known_words_become_pictures()
    {
        var label = Write("a<color=#FF0000>b<color=white>c</color>d</color>(coin)<size=100>e</size>", width: 900, height: 200);
        label.Color = Colors.Of(0x0000FF);
        Frames(1);
        var quads = Interface.Quads.ToArray();
        Assert.Equal([Colors.Of(0x0000FF), Colors.Of(0xFF0000), Colors.White, Colors.Of(0xFF0000), Colors.White, Colors.Of(0x0000FF)],
            quads.Select(quad => quad.Color));
        Assert.Same(coin, quads[4].Picture);
        Assert.Equal(50 * 1.35f * Interface.Scale, quads[4].TopRight.X - quads[4].TopLeft.X, 0.1);
        Assert.Equal(2, quads[5].Sharpness / quads[0].Sharpness, 0.01);
        // A fading text takes its pictures along.
        label.Alpha = 0.5f;
        Assert.All(Interface.Quads.ToArray(), quad => Assert.Equal(0.5f, quad.Color.W));
    }

    [Theory]
    [InlineData("a < b (or not) > c")]
    [InlineData("<colour=#FF0000>")]
    [InlineData("<color=#XYZ>(")]
    [InlineData("<color=")]
    public void What_is_no_tag_is_text(string text)
    {
        var label = Write(text);
        Assert.Equal(Enumerable.Range(0, text.Length), label.Signs.Select(sign => sign.Index));
        label.Text = "<color=red>(coin)</color>";
        Assert.Single(label.Signs);
        label.HasTags = false;
        Assert.Equal(label.Text.Length, label.Signs.Count());
    }

    [Fact]
    public void Rims_lie_below_all_letters_and_new_numbers_need_no_new_pictures()
    {
        var label = Write("1029", width: 500, height: 100);
        label.Rim = Colors.Black;
        Frames(2);
        Assert.Equal([Colors.Black, Colors.Black, Colors.Black, Colors.Black, Colors.White, Colors.White, Colors.White, Colors.White],
            Interface.Quads.ToArray().Select(quad => quad.Color));
        var known = new HashSet<Picture>();
        for (var i = 0; i < 300; i++)
        {
            label.Text = $"{1000 + i * 29}";
            foreach (var quad in Interface.Quads)
                known.Add(quad.Picture!);
        }
        // Ten digits, rim and face, each in a few places within its pixel.
        Assert.True(known.Count <= 10 * 2 * SharpLetters.Phases, $"{known.Count} pictures");
    }

    [Fact]
    public void A_row_moves_with_its_text()
    {
        var row = Make<ListLayout>(Root, 0, 0);
        (row.IsHorizontal, row.Gap) = (true, 10);
        var (icon, label) = (Make<Image>(row.Object, 60, 60), Make<Label>(row.Object, 0, 60));
        (label.Text, label.IsAsWideAsText) = ("7", true);
        Frames(1);
        var narrow = row.RectTransform.Width;
        label.Text = "7000";
        Frames(1);
        Assert.Equal(60 + 10 + label.PreferredWidth, row.RectTransform.Width, 0.01);
        Assert.Equal(-row.RectTransform.Width / 2 + 30, row.RectTransform.ToLocal(icon.Transform.Position).X, 0.01);
        Assert.True(row.RectTransform.Width > narrow + 40);
    }
}
