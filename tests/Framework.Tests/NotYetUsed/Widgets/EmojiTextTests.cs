/*
 * Checks that tags such as [axe] in a text become pictures cut from an atlas, as a table file
 * describes them. The constructor points the shipped data folder at the test's own folder and
 * writes the table there, so this must happen before a text reads it. The test then compares the
 * signs laid out with the pixels painted.
 */
using System.IO;
using System.Linq;
using Quillmar.Engine;
using SkiaSharp;
using Tolvane;

namespace Quillmar.Tests;

public class EmojiTextTests : InterfaceTest
{
    /// <summary>Four cells: red, green, blue and yellow, from the upper left one on.</summary>
    static readonly Picture sheet = new("Emojis", 200, 200, (canvas, area) =>
    {
        SKColor[] colors = [SKColors.Red, SKColors.Lime, SKColors.Blue, SKColors.Yellow];
        // The column is i % 2 and the row i / 2 in whole numbers, so i = 2 starts the second row.
        for (var i = 0; i < 4; i++)
        {
            using var paint = new SKPaint { Color = colors[i] };
            canvas.DrawRect(area.Left + i % 2 * area.Width / 2, area.Top + i / 2 * area.Height / 2, area.Width / 2, area.Height / 2, paint);
        }
    });

    readonly string shipped = DataFolder.Shipped;

    public EmojiTextTests()
    {
        DataFolder.Shipped = DataFolder.Path;
        Directory.CreateDirectory(DataFolder.Path + "/Emoji");
        // Two rows are usable. The row with x for a number and the one without columns must be
        // skipped with a log entry, without spoiling the row after them.
        File.WriteAllLines(DataFolder.Path + "/Emoji/emoji.txt",
            ["id\ttag\tfile\tx\ty\tsize", "1\t[axe]\t\t0.5\t0.5\t0.5", "2\t[bad]\t\tx\t0\t0", "broken", "3\t[log]\t\t0\t0\t0.5"]);
    }

    public override void Dispose()
    {
        // The folder is static and outlives the test, so the old value is put back.
        DataFolder.Shipped = shipped;
        base.Dispose();
    }

    [Fact]
    public void Tags_of_the_table_are_pictures()
    {
        var text = Make<EmojiText>(Root, 1000, 100);
        (text.m_Atlas, text.FontSize, text.Text) = (sheet, 60, "go[axe][log][no][a_b]");
        var signs = text.Signs.ToArray();
        ExpectLog("cannot be used");
        // A known tag takes one sign at the index of its bracket: [axe] fills 2 to 6, so [log]
        // follows at 7. Unknown tags from 12 on stay single letters.
        Assert.Equal([0, 1, 2, 7, 12, 13, 14, 15, 16, 17, 18, 19, 20], signs.Select(sign => sign.Index));
        using var picture = InterfacePicture.Paint();
        // The table counts y from the bottom: 0.5, 0.5 is the upper right cell, green, and 0, 0
        // the lower left, blue.
        Assert.Equal((SKColors.Lime, SKColors.Blue), (At(signs[2].Place), At(signs[3].Place)));
        text.HasTags = false;
        Assert.Equal(text.Text.Length, text.Signs.Count());

        SKColor At(Rect place)
        {
            var pixel = text.RectTransform.ToScreen(place.Middle);
            // Screen places count from the bottom, picture rows from the top.
            return picture.GetPixel((int)pixel.X, picture.Height - 1 - (int)pixel.Y);
        }
    }
}
