/*
 * Tests single interface components without a panel around them: layouts, a held button, counting
 * texts, effects, masks and picture sequences, then some helpers for texts and numbers. Each test
 * builds its component below Root or in a new object, sets its fields, and either calls the build
 * method or lets time pass. Expected positions and times are worked out from the sizes and delays
 * set in the same test, so the two have to be changed together.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Text.RegularExpressions;
using Quillmar.Engine;
using Quillmar.Tests;
using Tolvane;

namespace Quillmar.Game.Tests;

public class WidgetTests : InterfaceTest
{
    T Put<T>() where T : SceneComponent, new() => Make<T>(Root, 100, 100);

    static RectTransform Child(SceneComponent parent, float height, float y = 0) =>
        new SceneObject("Child", new RectTransform(50, height) { AnchoredPosition = new(0, y) }, parent.Object).RectTransform;

    [Fact]
    public void Layouts_place_what_is_switched_on()
    {
        var stack = Put<VerticalLayout>();
        stack.spacing = 10;
        RectTransform[] rows = [Child(stack, 40), Child(stack, 500), Child(stack, 60)];
        rows[1].Object.SetActive(false);
        stack.BuildChild();
        // The first row has its middle at 40 / 2 = 20 below the top, the last at 40 + 10 + 60 / 2
        // = 80. The hidden row adds neither its 500 nor a second gap.
        Assert.Equal([-20, -80], new[] { rows[0], rows[2] }.Select(row => row.AnchoredPosition.Y));

        var grid = Put<GrideLayout>();
        grid.m_Col = 3;
        grid.m_Row = 2;
        grid.m_CellSize = new(100, 50);
        grid.m_Spacing = 10;
        var cells = Enumerable.Range(0, 4).Select(_ => Child(grid, 10)).ToArray();
        grid.BuildChild();
        // The fourth cell opens the second row. Three columns are 3 * 100 + 2 * 10 = 320 wide and
        // centred, so x is -160 + 50 = -110; y is -(50 + 10 + 25) = -85.
        Assert.Equal(new(-110, -85), cells[3].AnchoredPosition);

        var fitter = Put<ContentSizeFitter>();
        fitter.offset = 10;
        (_, _) = (Child(fitter, 50), Child(fitter, 50, -100));
        fitter.BuildRect();
        // The children reach from 25 down to -125, which is 150, and the offset adds 10.
        Assert.Equal(160, fitter.RectTransform.Height);
    }

    [Fact]
    public void A_held_button_clicks_faster_and_faster()
    {
        var button = MakeSeen<Button>(Root, 200, 100);
        var (clicks, start) = (new List<double>(), 0.0);
        button.Object.Add<ButtonClickStay>().clickAction = () => clicks.Add(Math.Round(Clock.Now - start, 1));
        // The click action reads this variable when it runs, so times count from the press and not
        // from the making of the button.
        start = Clock.Now;
        Down(0, 0);
        Play(1.6);
        Up(0, 0);
        // The first click comes with the press, the next after 0.7 s, and then the gaps shrink to
        // 0.5, 0.2 and 0.1 s.
        Assert.Equal([0, 0.7, 1.2, 1.4, 1.5, 1.6], clicks);
        clicks.Clear();
        // Taps do not go on by themselves.
        for (var i = 0; i < 3; i++)
            Tap(0, 0);
        Play(2);
        Assert.Equal(3, clicks.Count);
    }

    [Theory]
    [InlineData(0, 3_000_000)]
    [InlineData(3_000_000, 0)]
    [InlineData(5, 8)]
    public void Texts_count_to_any_amount(long from, long to)
    {
        var text = Make<Label>(Root, 300, 60);
        var counter = text.Object.Add<LongTextNumberCounter>();
        counter.InitValue(from);
        counter.value = to;
        // The value is the new one at once; only the text takes time to get there.
        Assert.Equal(to, counter.m_Value);
        Play(1.2);
        Assert.Equal(LongToShortHelper.Long2ShortStr(to), text.Text);
    }

    /// <summary>It emits for half a second of delay and the 3 s that its sparks live; the last of them flies on.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_effect_ends_by_itself_unless_it_is_kept(bool isKept)
    {
        var (thing, ends) = (new SceneObject("Effect"), 0);
        // Switched off while it is put together, so the effect starts with its delay, duration and
        // callback already set.
        thing.SetActive(false);
        var sparks = thing.Add<ParticleSystem>();
        sparks.Flight = new(1, 3, static (_, _) => Matrix4x4.Identity);
        sparks.StartDelay = 0.5f;
        sparks.Duration = 2;
        sparks.Loops = true;
        var effect = thing.Add<ParticleCtrller>();
        (effect.needCache, effect.overCallback) = (false, () => ends++);
        if (isKept)
            effect.SetMaxTimeUseless(forever: true);
        thing.SetActive(true);
        // The limit is 0.5 + 3 = 3.5 s. It still emits at 3.4 s and has stopped at 3.6 s, but the
        // end is told only when the last sparks are gone. Looping rules out that the duration of 2
        // s ends it.
        Play(3.4);
        Assert.True(sparks.Emits);
        Play(0.2);
        Assert.Equal((isKept, 0), (sparks.Emits, ends));
        Play(5);
        // Without the cache the finished thing is destroyed rather than put away, so it no longer
        // exists.
        Assert.Equal((isKept, isKept ? 0 : 1), (thing.Exists(), ends));
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(600, 1000)]
    public void A_mask_cuts_effects_off_at_its_edges(int width, int height)
    {
        Device.Screen = (width, height);
        var mask = Make<MyMask>(Root, 200, 100, 300, 50);
        var effect = new SceneObject("Effect", new RectTransform(), mask.Object).Add<ParticleSystem>();
        Frames(2);
        float[] edges = [.. new[] { "_MinX", "_MinY", "_MaxX", "_MaxY" }.Select(name => effect.Material.GetNumber(name))];
        // The mask reaches from 200 to 400 across and from 0 to 100 upwards, and 100 interface
        // units make one world unit. The screen's size must not change these numbers.
        Assert.Equal([2, 0, 4, 1], edges.Select(static edge => MathF.Round(edge, 3)));
    }

    [Fact]
    public void Pictures_run_forwards_and_back()
    {
        var image = Make<Image>(Root, 10, 10);
        var run = image.Object.Add<ImageFrameAnim>();
        var (shown, ends) = (new List<string>(), new List<bool>());
        run.mSprites = [.. "0123".Select(name => Square($"{name}"))];
        run.cbOnSinglePlayFinished = ends.Add;
        Watch();
        run.Play(rev: true);
        Watch();
        // Only changes of picture are noted. The way back starts with the 3 that is still shown,
        // so 2 is the first to be added.
        Assert.Equal("123210", string.Concat(shown));
        // The callback receives the direction: false after the run forwards, true after the one
        // back.
        Assert.Equal([false, true], ends);

        void Watch()
        {
            for (var i = 0; i < 60; i++)
            {
                var before = image.Picture;
                Frames(1);
                if (image.Picture != before)
                    shown.Add(image.Picture!.Name);
            }
        }
    }

    [Fact]
    public void Helpers_of_texts_and_numbers()
    {
        // Halves go to the even number: -2.5 becomes -2 and -3.5 becomes -4.
        Assert.Equal([-2, -4], new[] { 0.0025f, 0.0035f }.Select(UtilTools.GetSortingOrder));
        Assert.Equal([16, 16, 8], UtilTools.GetMultilineWordsEN(new('a', 40)).Split('\n').Select(line => line.Length));
        Assert.Equal(300, UtilTools.GetMultilineWordsEN(new('a', 300)).Count(letter => letter == 'a'));
        // 90061 s are 86400 + 3600 + 60 + 1: one day, one hour, one minute and one second.
        Assert.Equal("01:01:01:01", CustomDateFormat.FormatTime(90061));
        // Three colours have two spans, so 0.75 lies in the middle of the second, half green and
        // half blue.
        Assert.Equal(new(0, 0.5f, 0.5f, 1), ColorGradientHelper.CalcualteColor([new(1, 0, 0, 1), new(0, 1, 0, 1), new(0, 0, 1, 1)], 0.75f));
        // Repeated because the results are random and a single draw could pass by luck.
        for (var i = 0; i < 200; i++)
        {
            Assert.Matches(new Regex("^[A-Z][a-zA-Z]{2,}$"), UtilTools.GenerateUsrname());
            Assert.Contains(CustomRandomHelper.Range(0, 10, 5), new[] { 0, 5, 10 });
            // The upper end is excluded: 3 to 8 are just six numbers, so asking for six must give
            // each of them once.
            Assert.Equal(Enumerable.Range(3, 6), UtilTools.GetRandomArray(6, 3, 9).Order());
            // More are asked for than there are, yet the first three still have to contain each
            // item once.
            Assert.Equal([1, 2, 3], PoolPackageExtensions.GetRandomItemList([1, 2, 3], 7)!.Take(3).Order());
        }
        // Seven different numbers cannot come from six, so the result is empty and a message is
        // logged.
        Assert.Empty(UtilTools.GetRandomArray(7, 3, 9));
        ExpectLog("no 7 different numbers");
    }
}
