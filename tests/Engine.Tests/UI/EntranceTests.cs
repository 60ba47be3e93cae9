using System.Collections.Generic;

namespace Quillmar.Engine.Tests;

public class EntranceTests : InterfaceTest
{
    readonly List<string> news = [];
    readonly Entrance window;
    int clicks;

    public EntranceTests()
    {
        window = Make<Entrance>(Root, 800, 600, name: "Window");
        (window.ElementName, window.PlaysAtStart) = ("Window", true);
        foreach (var (listeners, name) in new[] { (window.Coming, "coming"),
            (window.Arrived, "arrived"), (window.Leaving, "leaving"), (window.Gone, "gone") })
            listeners.Add(() => news.Add(name));
        var face = MakeSeen<Arriving>(window.Object, 400, 300);
        face.Object.Add<Button>().Clicked.Add(() => clicks++);
    }

    string News()
    {
        var text = string.Join(" ", news);
        news.Clear();
        return text;
    }

    [Fact]
    public void It_comes_at_its_start_and_goes_when_asked()
    {
        Frames(1);
        Assert.Equal("coming", News());
        var face = window.Object.GetBelow<Arriving>()!.RectTransform;
        Assert.InRange(face.Passage.Scale, 0.7f, 0.95f);
        Play(0.5);
        Assert.Equal(("arrived", 1f), (News(), face.Passage.Scale));
        Entrance.Show("Window");
        Assert.Equal("", News());
        Entrance.Hide("Window");
        Entrance.Hide("Window");
        Assert.Equal("leaving", News());
        Play(0.5);
        Assert.Equal(("gone", false), (News(), window.IsVisible));
    }

    [Fact]
    public void Opened_after_the_start_hooks_of_a_frame_it_is_not_drawn_before_it_comes()
    {
        var room = new SceneObject("Room", new RectTransform(), Root);
        room.SetActive(false);
        var late = Make<Entrance>(room, 400, 300);
        late.PlaysAtStart = true;
        room.SetActive(true);
        Assert.Equal(0, late.RectTransform.Passage.Alpha);
        Play(0.5);
        Assert.Equal((true, 1f), (late.IsVisible, late.RectTransform.Passage.Alpha));
    }

    [Theory]
    [InlineData(true, 10)]
    [InlineData(false, 19)]
    public void It_waits_unseen_for_its_pictures_but_not_for_ever(bool theyCome, int frames)
    {
        Interface.LacksPictures = true;
        Frames(10);
        Assert.InRange(Assert.Single(Interface.Quads.ToArray()).Color.W, 0.0001f, 1 / 255f);
        Interface.LacksPictures = !theyCome;
        Frames(frames - 10 + 4);
        Assert.InRange(Interface.Quads[0].Color.W, 0.1f, 0.9f);
        Play(0.5);
        Assert.Equal("coming arrived", News());
    }

    [Theory]
    [InlineData(true, 0, 0.01f)]
    [InlineData(false, 0.2f, 0.6f)]
    public void Sent_away_while_it_still_comes_it_does_not_flash_up(bool waits, float least, float most)
    {
        Interface.LacksPictures = waits;
        Frames(6);
        Assert.InRange(window.Alpha, least, most);
        Entrance.Hide("Window");
        for (var before = window.Alpha; window.Alpha > 0; before = window.Alpha)
        {
            Frames(1);
            Assert.InRange(window.Alpha, 0, before);
        }
        Play(0.2);
        Assert.Equal("coming leaving gone", News());
    }

    [Fact]
    public void On_its_way_out_nothing_can_be_clicked()
    {
        Play(0.5);
        Tap(0, 0);
        Assert.Equal(1, clicks);
        Down(0, 0);
        Entrance.Hide("Window");
        Up(0, 0);
        Tap(0, 0);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void Called_back_in_time_it_was_never_gone()
    {
        Play(0.5);
        Entrance.Hide("Window");
        Frames(3);
        Entrance.Show("Window");
        Play(0.5);
        Assert.Equal("coming arrived leaving coming arrived", News());
        Tap(0, 0);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void What_starts_hidden_waits_and_the_category_must_fit()
    {
        (window.PlaysAtStart, window.StartsHidden, window.Category) = (false, true, "Guide");
        window.Initialize();
        Play(0.2);
        Entrance.Show("Window");
        Assert.Equal(("", 0f), (News(), window.RectTransform.Passage.Alpha));
        Entrance.Show("Window", "Guide");
        Play(0.5);
        Assert.Equal(("coming arrived", 1f), (News(), window.RectTransform.Passage.Alpha));
    }
}
