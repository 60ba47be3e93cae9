/*
 * Checks lists that show many rows with few cells, by scrolling their content and asking which
 * rows were filled and where they lie. Make builds a list in a scroll view with a renderer that
 * writes the row number into the label and into a log. Shown reads the labels, Filled takes the
 * log and empties it, and Top measures where a row lies in the window. Rows are 100 high with gaps
 * of 10 unless a test says otherwise, so one begins every 110.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Tests;

public class ListViewTests : InterfaceTest
{
    readonly List<int> filled = [];

    /// <summary>
    /// The first row is higher than the window of 500, the others far smaller. A number of cells
    /// reckoned from the first row would be too small further down.
    /// </summary>
    sealed class Sizes : IUListItemView
    {
        public override Vector2 GetItemSize(int index) => new(400, index == 0 ? 600 : 50);
    }

    sealed class Taps : USimpleListView
    {
        public readonly List<int> Rows = [];
        protected override void OnClick(int index) => Rows.Add(index);
    }

    /// <summary>In the middle of the window, with rows of 400 x 100 and gaps of 10.</summary>
    T Make<T>(float width = 400, float height = 500, IUListItemView? row = null, Action<T>? set = null) where T : IUListView, new()
    {
        var list = MakeSeen<ScrollView>(Root, width, height).Object.Add<T>();
        (list.spacing, list.itemPrefab) = (new(10), Templates.Build(() =>
        {
            // Grid cells are square, so that several fit beside each other; the rows of the other
            // lists are as wide as the window.
            var cell = new SceneObject("Row", new RectTransform(typeof(T) == typeof(UGridListView) ? 100 : 400, 100));
            cell.Add(row ?? new UListItemView());
            cell.Add<Label>();
            cell.SetActive(false);
            return cell;
        }));
        // Runs before the renderer and the data are set, so that layout and padding already hold
        // when the first rows are placed.
        set?.Invoke(list);
        list.SetCellRenderer((cell, index) =>
        {
            cell.Object.RectTransform.Size = list.GetItemSize(index);
            cell.Object.Get<Label>()!.Text = $"{index}";
            filled.Add(index);
        });
        return list;
    }

    List<int> Filled()
    {
        List<int> rows = [.. filled];
        filled.Clear();
        return rows;
    }

    static IEnumerable<int> Shown(IUListView list) => list.Object.GetAllBelow<Label>().Select(label => int.Parse(label.Text)).Order();

    /// <summary>From the upper edge of the list down to that of a row.</summary>
    static float Top(IUListView list, int row)
    {
        // Works for rows that have a cell at the moment; for others there is nothing to measure. A
        // negative result means that the row begins above the window.
        var cell = list.GetCellRootByIndex(row)!.Object.RectTransform;
        var place = list.RectTransform.ToLocal(cell.ToWorld(new(0, cell.Rect.Top, 0)));
        return list.RectTransform.Rect.Top - place.Y;
    }

    [Fact]
    public void Scrolling_on_by_a_row_fills_one_cell()
    {
        var list = Make<USimpleListView>(set: static list => list.padding = new(0, 5));
        list.SetDataCount(20);
        // 20 rows and 19 gaps are 2190, and the padding of 5 at both ends makes 2200.
        Assert.Equal(2200, list.content!.Height);
        Assert.Equal(Enumerable.Range(0, 6), Filled());
        Assert.Equal(5, Top(list, 0), 0.01);
        list.content.AnchoredPosition = new(0, 230);
        Frames(1);
        // Rows 0 and 1 end at 105 and 215, above the edge at 230, so their cells go to 6 and 7.
        // The other four stay as they are and are not filled again.
        Assert.Equal([6, 7], Filled());
        Assert.Equal(Enumerable.Range(2, 6), Shown(list));
        Assert.Equal(5 + 7 * 110 - 230, Top(list, 7), 0.01);
        list.content.AnchoredPosition = new(0, 330);
        Frames(1);
        Assert.Equal([8], Filled());
        list.SetDataCount(20);
        // Setting the count again fills all shown rows, even if the number is the same, since the
        // data behind them may have changed.
        Assert.Equal(Enumerable.Range(3, 6), Filled());
        list.SetDataCount(0);
        Assert.Empty(Shown(list));
    }

    [Fact]
    public void Ten_thousand_rows_scroll_without_making_anything()
    {
        var list = Make<USimpleListView>();
        // The usual renderer makes a string for each row, which would be counted as well.
        list.SetCellRenderer(static (_, _) => { });
        list.SetDataCount(10_000);
        Frames(10);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 1000; i++)
        {
            // 1000 steps of 900 end at 900,000, still inside the content of about 1,100,000. Less
            // than 1000 bytes in all leaves no room for even one object per step.
            list.content!.AnchoredPosition += new Vector2(0, 900);
            list.Object.Get<ScrollView>()!.Settle();
        }
        Assert.True(GC.GetAllocatedBytesForCurrentThread() - before < 1000, $"{GC.GetAllocatedBytesForCurrentThread() - before}");
        Assert.Equal(6, list.content!.ChildCount);
        Assert.NotNull(list.GetCellRootByIndex(900_000 / 110));
    }

    [Fact]
    public void A_list_that_becomes_shorter_shows_its_rows_at_once()
    {
        var list = Make<USimpleListView>();
        list.SetDataCount(50);
        // Index 0 is the lower end here: afterwards the last row lies at the bottom of the window,
        // at 500 - 100 = 400.
        list.Jump2Index(0);
        Assert.Equal(400, Top(list, 49), 0.1);
        Filled();
        list.SetDataCount(3);
        Assert.Equal([0, 1, 2], Filled());
        Assert.Equal(0, Top(list, 0), 0.01);
    }

    [Fact]
    public void A_list_that_grows_with_the_window_shows_more_rows()
    {
        var list = Make<USimpleListView>();
        list.SetDataCount(20);
        list.RectTransform.Height = 1000;
        Frames(1);
        // Ten rows begin within 1000, the last at 990, and one more is held ready below the edge.
        Assert.Equal(Enumerable.Range(0, 11), Shown(list));
        Assert.Equal(0, Top(list, 0), 0.01);
    }

    [Fact]
    public void Rows_that_all_fit_are_there_again_after_they_were_moved()
    {
        var list = Make<USimpleListView>();
        list.SetDataCount(3);
        Frames(1);
        // Three rows need just 320 of 500. Moved up by 230, the first two are out of sight and may
        // lose their cells; they must have them again once the content has slid back.
        list.content!.AnchoredPosition = new(0, 230);
        list.ForceUpdateList();
        Play(2);
        Assert.Equal([0, 1, 2], Shown(list));
        Assert.Equal(0, Top(list, 0), 0.01);
    }

    [Fact]
    public void Rows_of_many_sizes_are_there_as_long_as_they_are_seen()
    {
        var list = Make<USimpleDiffSizeListView>(row: new Sizes());
        list.SetDataCount(100);
        Assert.Equal(610 + 99 * 60, list.content!.Height);
        // The tall one is nearly through: below it lie many small ones.
        foreach (var scrolled in (int[])[0, 605, 612, 3000])
        {
            list.content.AnchoredPosition = new(0, scrolled);
            Frames(1);
            var shown = Shown(list).ToArray();
            // Together the shown rows must cover the window: the first begins at most one gap of
            // 10 below the edge, and after the last less than a row and a gap, 50 + 10, is left of
            // the 500.
            Assert.True(Top(list, shown[0]) < 11 && Top(list, shown[^1]) > 439, $"{scrolled}: {string.Join(" ", shown)}");
            Assert.Equal(60, Top(list, shown[2]) - Top(list, shown[1]), 0.01);
        }
    }

    /// <summary>
    /// Across 500 go four cells (430), so ten need three lines, 320 high, and the next cell lies to
    /// the right. Lying down, five go into 600 (540), two columns are 210 wide, and the next cell
    /// lies below. The cells held are 8 lines of 4 and 7 columns of 5.
    /// </summary>
    [Theory]
    [InlineData(IUListView.Layout.Vertical, 32, 500, 320, 1, 0)]
    [InlineData(IUListView.Layout.Horizontal, 35, 210, 600, 0, 1)]
    public void Grids_fill_line_by_line(IUListView.Layout layout, int cells, float width, float height, int right, int down)
    {
        var grid = Make<UGridListView>(500, 600, set: list => list.layout = layout);
        grid.SetDataCount(10);
        Assert.Equal((cells, new Vector2(width, height)), (grid.GetMaxShowItemNum(), grid.content!.Size));
        Assert.Equal(new Vector2(right, -down) * 110, grid.GetItemAnchorPos(1) - grid.GetItemAnchorPos(0));
        Assert.Equal(grid.content.Rect.Middle * new Vector2(-1) + new Vector2(50, -50), grid.GetItemAnchorPos(0));
    }

    [Fact]
    public void It_glides_to_whole_rows()
    {
        var list = Make<USimpleListView>();
        var stops = new List<int>();
        list.SetIndexUpdater(stops.Add);
        list.SetDataCount(1);
        // With a single row there is nowhere to go, so no stop is reported.
        list.Move2Next();
        list.Jump2Index(1);
        Assert.Empty(stops);
        list.SetDataCount(21);
        // 21 rows give 20 steps of 0.05. The two targets are 9.5 and 10.5 steps, and both must end
        // at 10.
        list.MoveToTarget(0.475f);
        list.MoveToTarget(0.525f);
        Play(0.3);
        Assert.Equal([10, 10], stops);
        Assert.Equal(0.5f, list.normalizedPosition.Y, 0.001);
        list.Move2Pre();
        Play(0.3);
        Assert.Equal(0.45f, list.normalizedPosition.Y, 0.001);
        // A finger stops the gliding; when it is lifted, the list goes on to the nearest row.
        list.autoAdjustPosition = true;
        list.Jump2Index(20);
        list.Move2Target(0);
        Play(0.1);
        Drag(new(0, 0), new(0, 20));
        // Where the finger catches the list depends on the glide, so the end is reckoned from it:
        // held at 0.87, that is 17.4 steps, it would go on to 17, which is 0.85.
        var held = list.normalizedPosition;
        Play(0.5);
        Assert.Equal(held, list.normalizedPosition);
        Up(0, 20);
        Play(0.5);
        Assert.Equal(MathF.Round(held.Y * 20) / 20, list.normalizedPosition.Y, 0.001);
    }

    [Fact]
    public void A_tap_finds_the_row_under_it_but_not_the_gaps()
    {
        var list = Make<Taps>();
        list.SetDataCount(20);
        // Two whole rows are scrolled away and the upper edge lies at 250. A tap at 200 hits 220 +
        // 50 = 270, in row 2; one at 145 hits 325, between row 2 (to 320) and row 3 (from 330);
        // one at -30 hits 500, in row 4.
        list.content!.AnchoredPosition = new(0, 220);
        Frames(1);
        Tap(0, 200);
        Tap(190, 145);
        Tap(0, -30);
        Assert.Equal([2, 4], list.Rows);
    }
}
