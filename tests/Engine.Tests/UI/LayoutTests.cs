/*
 * Checks that list and grid layouts place their children and that a window follows the size of a
 * list. Each test builds controls under Root, lets frames pass so that the layouts settle, and
 * compares the rounded places that Places reads. Expected places are measured from the middle of
 * the layout, with y growing upwards.
 */
using System.Linq;

namespace Quillmar.Engine.Tests;

public class LayoutTests : InterfaceTest
{
    static (float, float)[] Places(SceneComponent layout) => [.. layout.Object.GetAllBelow<Image>().Select(image =>
    {
        var place = layout.RectTransform.ToLocal(image.Transform.Position);
        return (System.MathF.Round(place.X), System.MathF.Round(place.Y));
    })];

    [Fact]
    public void What_is_switched_off_leaves_no_gap_and_the_window_follows()
    {
        var frame = Make<TouchArea>(Root, 600, 0).Object;
        var column = Make<ListLayout>(frame, 0, 0);
        column.Gap = 20;
        var window = frame.Add(new FollowSize { Target = column.RectTransform, Margin = new(0, 100), FollowsWidth = false });
        Image[] rows = [Make<Image>(column.Object, 400, 100), Make<Image>(column.Object, 300, 50), Make<Image>(column.Object, 400, 100)];
        Frames(1);
        // The column is 100 + 20 + 50 + 20 + 100 = 290 high, so its top is at 145 and the first
        // middle at 145 - 50 = 95. The window adds its margin of 100 and keeps its own width.
        Assert.Equal([(0, 95), (0, 0), (0, -95)], Places(column));
        Assert.Equal(new Vector2(600, 390), window.RectTransform.Size);

        rows[1].Object.SetActive(false);
        Frames(1);
        Assert.Equal([(0, 60), (0, -60)], Places(column));
        Assert.Equal(320, window.RectTransform.Height);

        // A text may grow its row at any time; who needs the measures at once can ask for them.
        rows[0].RectTransform.Height = 200;
        var text = Make<Label>(rows[0].Object, 300, 50);
        text.Text = "Short";
        // No frame passes here: the rebuild is asked of the window, yet must measure the column it
        // follows, 200 + 20 + 100, plus the margin.
        window.RectTransform.RebuildLayout();
        Assert.Equal((420f, 300f), (window.RectTransform.Height, text.RectTransform.Width));
        rows[2].Object.Destroy();
        rows[1].Object.SetActive(true);
        Frames(2);
        Assert.Equal(200 + 20 + 50 + 100, window.RectTransform.Height);
        rows[1].RectTransform.SiblingIndex = 0;
        Frames(1);
        Assert.Equal([(0, 110), (0, -35)], Places(column));
    }

    [Fact]
    public void Rows_line_up_and_grids_break()
    {
        var row = Make<ListLayout>(Root, 0, 0);
        (row.IsHorizontal, row.Gap, row.Alignment) = (true, 10, 0);
        Make<Image>(row.Object, 100, 200);
        // Its own pivot does not matter.
        Make<Image>(row.Object, 50, 80).RectTransform.Pivot = new(0, 1);
        var grid = Make<GridLayout>(Root, 0, 0);
        (grid.Columns, grid.Gap) = (3, new(10, 20));
        for (var i = 0; i < 4; i++)
            Make<Image>(grid.Object, 100, 60);
        Frames(1);
        // Alignment 0 puts the low image on the bottom of the row: it spans -100 to -20, so its
        // pivot, the upper left corner, is at (30, -20).
        Assert.Equal([(-30, 0), (30, -20)], Places(row));
        Assert.Equal([(-110, 40), (0, 40), (110, 40), (-110, -40)], Places(grid));
        Assert.Equal(new Vector2(320, 140), grid.RectTransform.Size);
    }
}
