/*
 * Follows panels and pages from opening to closing: their listeners, pages, pictures, animations,
 * back key and order in a chain. Three small classes stand for an animated panel, a fading panel
 * and a page, and are built by factories registered under asset paths. The table connects each
 * Life value with its class and path, so it must be filled before a panel is opened.
 * TestPanel.News gathers what happens in order, and since reading it through News() also empties
 * it, tests call it to forget the preparations.
 */
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Tests;

public class PanelLifeTests : PanelTest
{
    enum Life { Window = 1000, Fading, Note }

    /// <summary>Closes when it is gone, as almost all panels do.</summary>
    sealed class Window : AbstractAnimPanel
    {
        protected override void OnPanelHideComplete()
        {
            base.OnPanelHideComplete();
            // The end of the hiding animation does the closing, so a hide that is broken off
            // leaves the panel open.
            CloseSelfPanel();
        }

        protected internal override int OnBackKeyDown()
        {
            // Noted at each back key that gets here, so that a test can tell how many did.
            TestPanel.News.Add("Window pays");
            HideSelfWithAnim();
            return BackKeyCodeResult.PROCESS_AND_BLOCK;
        }
    }

    sealed class Fading : AbstractAnimationPanel;

    sealed class Note : AbstractPage
    {
        protected internal override void OnOpen() => TestPanel.News.Add("Note opens");
        protected internal override void OnParamUpdate() => TestPanel.News.Add("Note looks");
        protected internal override void OnClose() => TestPanel.News.Add("Note closes");
    }

    /// <summary>
    /// The factories are registered once for the class, while the constructor below fills the table
    /// anew for each test.
    /// </summary>
    static PanelLifeTests()
    {
        Assets.Register("Life/Window", () =>
        {
            var window = Make<Window>("Window");
            AddElement(window, "Window");
            // Card lies below the window and has an entrance of its own, so it can be shown and
            // hidden by name without the panel.
            AddElement(new SceneObject("Card", new RectTransform(), window), "Card");
            return window;
        });
        Assets.Register("Life/Fading", () =>
        {
            var fading = Make<Fading>("Fading");
            fading.Add<FadeAnimation>();
            return fading;
        });
        Assets.Register("Life/Note", () => Make<Note>("Note"));
    }

    static SceneObject Make<T>(string name) where T : SceneComponent, new() => new SceneObject(name, new RectTransform()).Add<T>().Object;
    static void AddElement(SceneObject thing, string name) => thing.Add<Entrance>().ElementName = name;

    public PanelLifeTests()
    {
        UIDataTable.SetABMode(false);
        UIDataTable.AddPanelData(Life.Window, typeof(Window), "Life/Window", cacheCount: 1);
        UIDataTable.AddPanelData(Life.Fading, typeof(Fading), "Life/Fading", cacheCount: 1);
        UIDataTable.AddPageData(Life.Note, typeof(Note), "Life/Note");
    }

    static Window OpenWindow()
    {
        Panels.OpenPanel(Life.Window);
        // Long enough for the entrance to end. Without it the panel would still be on its way in.
        Play(0.5);
        return (Window)Panels.FindPanel(Life.Window)!;
    }

    [Fact]
    public void Listeners_of_a_panel_last_until_it_closes()
    {
        var heard = 0;
        Open(Screen.Shop).RegisterEvent(EngineEventID.OnLanguageChange, (_, _) => heard++);
        EventSystem.S.Send(EngineEventID.OnLanguageChange);
        Close(Screen.Shop);
        Open(Screen.Shop);
        EventSystem.S.Send(EngineEventID.OnLanguageChange);
        // The second sending finds the shop open again, but the listener went with the first
        // closing, so the count stays 1.
        Assert.Equal(1, heard);
    }

    [Fact]
    public void Pages_live_with_their_panel()
    {
        var shop = Open(Screen.Shop);
        var told = new List<AbstractPage>();
        // As a singleton the page is made once. The second request is answered too, with the same
        // page.
        shop.AttachPage(Life.Note, shop.Transform, told.Add, singleton: true);
        shop.AttachPage(Life.Note, shop.Transform, told.Add, singleton: true);
        Frames(3);
        Assert.Equal(2, told.Count);
        Assert.Same(shop.GetPage(Life.Note), told[1]);
        News();
        Close(Screen.Shop);
        Open(Screen.Shop);
        // The page outlives the closing and returns without being attached again. The panel goes
        // first in both directions, and the page hears of its parameters after it has opened.
        Assert.Equal("Shop closes; Note closes; Shop opens; Note opens; Shop for ; Note looks", News());
    }

    [Fact]
    public void Pages_find_pictures_in_their_own_sets_and_in_those_above()
    {
        var shop = Open(Screen.Shop);
        shop.AttachPage(Life.Note, shop.Transform, null, singleton: true);
        Frames(3);
        var set = new SpritesData();
        set.AddSprite(Square("Axe"));
        shop.m_SpritesData = [set];
        var note = shop.GetPage(Life.Note)!;
        // The note has been given no pictures, so even with global off the search climbs to the
        // set of its panel.
        Assert.Equal("Axe", note.FindSprite("Axe", global: false)?.Name);
        var answers = new List<string>();
        note.FindSpriteAsync("Axe", picture => answers.Add(picture!.Name));
        note.FindSpriteAsync("Saw", picture => answers.Add(picture?.Name ?? "none"));
        // Both answers are there without a frame passing, and a missing picture is answered with
        // null.
        Assert.Equal(["Axe", "none"], answers);
    }

    [Fact]
    public void An_animated_panel_closes_when_it_is_gone_unless_it_is_opened_again()
    {
        var window = OpenWindow();
        Assert.True(window.hasOpen);
        window.HideSelfWithAnim();
        Frames(3);
        Assert.True(window.isLeaving);
        // Opening during the way out must cancel it. If the old animation still reached its end,
        // it would close the panel just opened.
        Panels.OpenPanel(Life.Window);
        Play(0.5);
        Assert.Equal((false, true), (window.isLeaving, window.hasOpen));
        window.HideSelfWithAnim();
        Play(0.5);
        Assert.False(window.hasOpen);
        // With a cacheCount of 1 the closed panel is kept, and the same object returns without its
        // old isLeaving.
        Assert.Same(window, OpenWindow());
        Assert.False(window.isLeaving);
    }

    [Fact]
    public void On_its_way_out_it_hears_no_back_key_and_passes_none_on()
    {
        Open(Screen.Street);
        OpenWindow();
        News();
        // The first press starts the hiding. The second meets a leaving window, which swallows it:
        // it counts as processed, but neither the window nor the street notes anything.
        for (var i = 0; i < 2; i++)
        {
            var press = new KeyCodeEventInfo();
            EventSystem.S.Send(EngineEventID.BackKeyDown, press);
            Assert.True(press.IsProcess());
            Frames(2);
        }
        Assert.Equal("Window pays", News());
    }

    [Fact]
    public void Elements_of_a_panel_come_and_go_on_their_own()
    {
        var window = OpenWindow();
        var news = new List<string>();
        window.ShowSubElements("Window", () => news.Add("never"));
        window.ShowSubElements("Card", () => news.Add("first"));
        // A later call for the same element replaces the earlier one, so "first" is not told. In
        // the same way the hiding below overtakes the showing just before it.
        window.ShowSubElements("Card", () => news.Add("shown"));
        Play(0.5);
        window.ShowSubElements("Card", () => news.Add("never"));
        window.HideSubElements("Card", () => news.Add("hidden"));
        Play(0.5);
        Assert.Equal(["shown", "hidden"], news);
        Assert.True(window.hasOpen);
    }

    [Fact]
    public void A_fading_panel_closes_after_its_way_back_and_can_come_again()
    {
        Panels.OpenPanel(Life.Fading);
        Play(0.5);
        var panel = Panels.FindPanel(Life.Fading)!;
        Assert.Equal(1, panel.Object.Get<CanvasGroup>()!.Alpha);
        var button = panel.Object.Add<Button>();
        panel.CloseSelfPanel();
        Frames(3);
        // Closing first plays the fade backwards. Until that ends the panel still counts as open,
        // but its buttons are dead.
        Assert.Equal((true, false), (panel.hasOpen, button.CanBeUsed));
        Play(0.5);
        Assert.Null(Panels.FindPanel(Life.Fading));
        Panels.OpenPanel(Life.Fading);
        Play(0.5);
        // The kept panel returns, so the fade must have given back both its full alpha and the use
        // of its buttons.
        Assert.Equal((1, true), (panel.Object.Get<CanvasGroup>()!.Alpha, button.CanBeUsed));
    }

    [Fact]
    public void In_a_chain_only_the_last_panel_is_seen()
    {
        var chain = new PanelChain();
        chain.Open(Screen.Street, null);
        chain.Open(Screen.House, null, "key");
        Frames(3);
        // The street stays open beneath the house and is only hidden, which is why closing the top
        // one brings it back.
        Assert.Equal((false, true), (Panels.IsPanelVisible(Screen.Street), Panels.IsPanelVisible(Screen.House)));
        Assert.Contains("House for key", News());
        chain.CloseTopPanel();
        Frames(2);
        Assert.Equal([Screen.Street], Shown());
        Assert.True(Panels.IsPanelVisible(Screen.Street));
    }
}
