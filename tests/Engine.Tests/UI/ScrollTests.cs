/*
 * Checks scrolling by drag, by wheel and by code, and the reuse of cells in long lists. List
 * builds the view the tests start from: the content hangs on the upper edge, so AnchoredPosition.Y
 * is 0 at the top and grows to content height - 500 at the bottom. Drag leaves the finger down, so
 * a test calls Up itself when it wants the release, and Play lets gliding and springing run out.
 */
using System.Collections.Generic;
using System.Linq;

namespace Quillmar.Engine.Tests;

public class ScrollTests : InterfaceTest
{
    /// <summary>A window of 400 x 500 on a content of the given height, which hangs on its upper edge.</summary>
    ScrollView List(float height = 2000)
    {
        var view = MakeSeen<ScrollView>(Root, 400, 500);
        view.Object.Add<Mask>();
        view.Content = Make<TouchArea>(view.Object, 400, height).RectTransform.At(new(0.5f, 1));
        return view;
    }

    [Fact]
    public void Positions_are_shares_of_the_way_from_bottom_to_top()
    {
        var view = List();
        var heard = new List<float>();
        view.Moved.Add(position => heard.Add(position.Y));
        Frames(1);
        // The way is 2000 - 500 = 1500 units long; share 1 is the top, so 0.5 stands for 750 and 0
        // for 1500.
        Assert.Equal(1, view.VerticalPosition);
        view.VerticalPosition = 0.5f;
        Assert.Equal(750, view.Content.AnchoredPosition.Y, 0.01);
        view.VerticalPosition = 0;
        Assert.Equal(1500, view.Content.AnchoredPosition.Y, 0.01);
        Assert.Equal([1f, 0.5f, 0f], heard);
        // A content that finds room stays where it is.
        view.Content.Height = 300;
        // The content still stands at 1500 but now fits into the 500 of the window. It gets a
        // second to return to 0, where the share reads 1.
        Play(1);
        Assert.Equal(1, view.VerticalPosition);
        Assert.Equal(0, view.Content.AnchoredPosition.Y, 0.01);
    }

    [Fact]
    public void Dragging_scrolls_in_place_of_clicking_and_glides_on()
    {
        var (view, clicks) = (List(), 0);
        MakeSeen<Button>(view.Content.Object, 400, 2000).Clicked.Add(() => clicks++);
        Tap(0, 0);
        Assert.Equal(1, clicks);
        Drag(new(0, -100), new(0, 100));
        // The finger goes 200 up, but the first 18 units only decide that this is a drag and are
        // not scrolled.
        Assert.Equal(200 - 18, view.Content.AnchoredPosition.Y, 0.5);
        Up(0, 100);
        Play(0.3);
        Assert.True(view.Content.AnchoredPosition.Y > 300);
        // A touch stops it, and is no click.
        Down(0, 0);
        // The touch comes while the content still glides, so it must hold the place from here on.
        var place = view.Content.AnchoredPosition;
        Play(0.5);
        Assert.Equal(place, view.Content.AnchoredPosition);
        Up(0, 0);
        Assert.Equal(1, clicks);
        Tap(0, 0);
        Assert.Equal(2, clicks);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Pulled_over_its_end_it_springs_back_or_stops_there(bool isElastic)
    {
        var view = List();
        view.IsElastic = isElastic;
        Drag(new(0, 0), new(0, -200));
        // Pulled 200 down at the top, an elastic content gives way by less than the finger moved;
        // any other does not move at all.
        Assert.InRange(view.Content.AnchoredPosition.Y, isElastic ? -190 : 0, isElastic ? -50 : 0);
        Up(0, -200);
        Play(2);
        Assert.Equal(0, view.Content.AnchoredPosition.Y, 0.01);
        // Thrown against the end, it comes to rest exactly there.
        view.VerticalPosition = 0.05f;
        // Share 0.05 is 1425, only 75 units before the end, so a throw of 400 must run into it.
        Drag(new(0, -200), new(0, 200));
        Up(0, 200);
        Play(3);
        Assert.Equal(1500, view.Content.AnchoredPosition.Y, 0.01);
        Assert.Equal(default, view.Velocity);
    }

    [Fact]
    public void The_wheel_scrolls_what_lies_under_the_pointer()
    {
        var view = List();
        Move(0, 0);
        Input.ReportWheel(-1);
        Play(1);
        Assert.Equal(180, view.Content.AnchoredPosition.Y, 0.01);
        // One notch is 180 units. Five notches back would be 900, but only 180 are left to the
        // top, so it stops at 0.
        Input.ReportWheel(5);
        Play(1);
        Assert.Equal(0, view.Content.AnchoredPosition.Y, 0.01);
        // The view reaches 200 to each side of the middle, so 300 lies outside and the wheel must
        // not reach it.
        Move(300, 0);
        Input.ReportWheel(-1);
        Play(1);
        Assert.Equal(0, view.Content.AnchoredPosition.Y, 0.01);
    }

    [Fact]
    public void A_list_that_finds_room_leaves_the_wheel_to_the_page()
    {
        var page = List();
        var inner = MakeSeen<ScrollView>(page.Content.Object, 400, 500);
        inner.RectTransform.At(new(0.5f, 1));
        // A content of 300 in a window of 500 has no way to scroll, so the wheel passes from the
        // inner view to the page around it.
        inner.Content = Make<Image>(inner.Object, 400, 300).RectTransform;
        Move(0, 0);
        Input.ReportWheel(-1);
        Play(1);
        Assert.Equal(180, page.Content.AnchoredPosition.Y, 0.01);
    }

    [Fact]
    public void A_row_of_cards_in_a_page_leaves_the_other_direction_to_the_page()
    {
        var page = List();
        var row = MakeSeen<ScrollView>(page.Content.Object, 400, 200).RectTransform.At(new(0.5f, 1), 0, -150).Object.Get<ScrollView>()!;
        (row.ScrollsHorizontally, row.ScrollsVertically) = (true, false);
        row.Content = Make<Image>(row.Object, 900, 200).RectTransform.At(new(0, 0.5f));
        // The main direction of the movement decides who gets the drag: 100 across against 10 up
        // goes to the row, 10 against 100 further below to the page.
        Drag(new(0, 0), new(-100, 10));
        Up(-100, 10);
        Assert.Equal(0, page.Content.AnchoredPosition.Y);
        Assert.True(row.Content.AnchoredPosition.X < -80);
        var x = row.Content.AnchoredPosition.X;
        // Ends the glide of the throw, so that x can only change through the next drag.
        row.Stop();
        Drag(new(0, 0), new(10, 100));
        Assert.Equal(x, row.Content.AnchoredPosition.X);
        Assert.True(page.Content.AnchoredPosition.Y > 80);
    }

    [Fact]
    public void Ten_thousand_rows_need_a_handful_of_cells()
    {
        var view = List(10_000 * 110);
        var template = Templates.Build(() =>
        {
            var row = new SceneObject("Row", new RectTransform(400, 100));
            row.Add<Label>();
            return row;
        });
        var filled = new List<int>();
        var pool = new CellPool(template, view.Content, (cell, row) => cell.At(new(0.5f, 1), 0, -row * 110), (cell, row) =>
        {
            cell.Object.Get<Label>()!.Text = $"{row}";
            filled.Add(row);
        });
        // A row takes 110 units, 100 for itself and 10 of gap, so the place divided by 110 is the
        // first row to show.
        view.Moved.Add(_ => pool.Show((int)(view.Content.AnchoredPosition.Y / 110), 6));
        Frames(1);
        Assert.Equal(Enumerable.Range(0, 6), filled);
        filled.Clear();
        // 230 / 110 gives row 2, so rows 2 to 7 are wanted. Cells of 2 to 5 stay as they are, and
        // only 6 and 7 are filled.
        view.Content.AnchoredPosition = new(0, 230);
        Frames(1);
        Assert.Equal([6, 7], filled);
        // The view tells Moved while the position is being set, so the pool has its new rows
        // without a frame in between.
        view.VerticalPosition = 0;
        Assert.Equal(6, pool.CellCount);
        Assert.Equal("9999", pool.Find(9999)!.Object.Get<Label>()!.Text);
        Assert.Null(pool.Find(7));
        filled.Clear();
        // Rows 9998 and 9999 were shown already; only because the pool has forgotten that does
        // Show fill them again.
        pool.Forget();
        pool.Show(9998, 2);
        Assert.Equal([9998, 9999], filled);
        Assert.Equal(2, view.Content.Object.GetAllBelow<Label>().Count);
    }
}
