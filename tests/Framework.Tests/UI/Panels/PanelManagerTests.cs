/*
 * Opens and closes test panels through the shared manager and checks which are shown, in what
 * order, what they were told and which can be touched. The helpers of PanelTest open by screen and
 * run the frames that loading needs; Shown reads the order from the scene, and News returns the
 * log the panels write and empties it. So a News call whose result is dropped forgets the steps
 * before the one under test. Where the exact moment matters, a test calls the manager directly and
 * runs the frames itself.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Tests;

public class PanelManagerTests : PanelTest
{
    /// <summary>
    /// Street is opened last and still lies lowest, and Talk stays on top though it came first: the
    /// layer decides before the order of opening. Opening House again lifts it over Shop, but not
    /// over Talk.
    /// </summary>
    [Fact]
    public void Panels_lie_in_their_layers_and_later_ones_above()
    {
        Panels.OpenTopPanel(Screen.Talk, null);
        Panels.OpenPanel(Screen.House);
        Panels.OpenPanel(Screen.Shop);
        Panels.OpenBottomPanel(Screen.Street, null);
        Frames(3);
        Assert.Equal([Screen.Street, Screen.House, Screen.Shop, Screen.Talk], Shown());
        var orders = Panels.uiRoot.panelRoot.Object.GetAllBelow<Canvas>().Select(canvas => canvas.SortingOrder).ToArray();
        Assert.Equal(orders.Order(), orders);
        Assert.Equal(4, orders.Distinct().Count());
        Panels.OpenPanel(Screen.House);
        Frames(1);
        Assert.Equal([Screen.Street, Screen.Shop, Screen.House, Screen.Talk], Shown());
        Assert.Equal((int)Screen.Talk, Panels.FindTopPanel());
        // With white: false the list names screens to leave out, so House is the highest under
        // Talk. By default it names those that count, and -1 says that none of them is open.
        Assert.Equal((int)Screen.House, Panels.FindTopPanel(new[] { Screen.Talk }, white: false));
        Assert.Equal((int)Screen.Shop, Panels.FindTopPanel(new[] { Screen.Shop, Screen.Street }));
        Assert.Equal(-1, Panels.FindTopPanel(new[] { Screen.Veil }));
    }

    [Fact]
    public void A_single_panel_opens_once_and_gets_new_arguments()
    {
        var told = new List<AbstractPanel>();
        Panels.OpenPanel(Screen.House, told.Add, "a", 1);
        // Loading takes frames, so nobody is told yet. The second call finds the panel in place
        // and tells at once, which is why two are counted before another frame runs.
        Assert.Empty(told);
        Frames(3);
        Panels.OpenPanel(Screen.House, told.Add, "b");
        Assert.Equal(2, told.Count);
        Frames(1);
        Assert.Same(told[0], told[1]);
        Assert.Equal("House made; House opens; House for a, 1; House for b", News());
    }

    /// <summary>Shared by two: it lies below the higher one and shows what that one wants.</summary>
    [Fact]
    public void A_panel_belongs_to_the_highest_one_that_asked_for_it()
    {
        foreach (var screen in new[] { Screen.Street, Screen.House })
        {
            var master = Open(screen);
            // The -1 puts Veil directly below the master that asks, and the last argument is what
            // this master wants it to show.
            master.OpenDependPanel(Screen.Veil, -1, screen);
            Frames(3);
        }
        Assert.Equal([Screen.Street, Screen.Veil, Screen.House], Shown());
        News();
        Close(Screen.House);
        Assert.Equal([Screen.Veil, Screen.Street], Shown());
        // Veil is handed back to Street, with Street's argument, between the closing and the end
        // of House. It is the same panel: no "made" is said again.
        Assert.Equal("House closes; Veil for Street; House ends", News());
        Close(Screen.Street);
        Assert.Empty(Shown());
        Assert.Null(Find(Screen.Veil));
    }

    [Fact]
    public void Closed_panels_are_kept_if_they_may_be()
    {
        var shop = Open(Screen.Shop);
        Close(Screen.Shop);
        Assert.Null(Find(Screen.Shop));
        Assert.Same(shop, Open(Screen.Shop, "again"));
        // "Shop made" stands here once and "Shop ends" is missing: its panel data let one closed
        // panel be kept, and that one is opened again.
        Assert.Equal("Shop made; Shop opens; Shop for ; Shop closes; Shop opens; Shop for again", News());
        Close(Screen.Shop);
        Panels.DestroyAllPanel();
        Frames(1);
        Assert.True(shop.IsDestroyed);

        // House has a cache count of 0 and would end on closing. The short cache keeps it until it
        // is taken back with clean: true.
        Panels.ShortCachePanel(Screen.House);
        var house = Open(Screen.House);
        Close(Screen.House);
        Assert.False(house.IsDestroyed);
        Panels.UnShortCachePanel(Screen.House, clean: true);
        Frames(1);
        Assert.True(house.IsDestroyed);
    }

    /// <summary>Its place belongs to others already: what it showed would lie over them.</summary>
    [Fact]
    public void Closed_panels_are_not_seen_once_more()
    {
        Open(Screen.House).Object.Add<Image>();
        var seen = 0;
        // Holds the number of quads in the last frame drawn. Close runs one frame, and already
        // that one must be without the image.
        GameLoop.Draw = () => seen = Interface.Quads.Length;
        Frames(1);
        Assert.Equal(1, seen);
        Close(Screen.House);
        Assert.Equal(0, seen);
    }

    [Fact]
    public void Closed_before_it_came_it_is_never_seen()
    {
        Panels.OpenPanel(Screen.House, _ => Assert.Fail("It was closed."));
        Panels.ClosePanelAsUIID(Screen.House);
        Frames(3);
        // Not even "House made" is said, so the request was dropped before a panel came of it. The
        // next opening must not suffer from that.
        Assert.Equal("", News());
        Assert.NotNull(Open(Screen.House));
    }

    [Fact]
    public void A_panel_hides_or_blocks_those_below()
    {
        var (street, house, shop) = (Open(Screen.Street), Open(Screen.House), Open(Screen.Shop));
        shop.hideMask = PanelHideMask.UnInteractive;
        Check(true, false, true);
        house.hideMask = PanelHideMask.Hide;
        Check(false, false, true);
        // A panel that is itself invisible no longer blocks: Shop's mask falls away and House can
        // be touched again, while House goes on hiding Street.
        shop.customVisibleFlag = false;
        Check(false, true, false);
        Close(Screen.House);
        Check(true, true, false);
        Panels.topPanelHideMask = PanelHideMask.Hide;
        Check(false, false, false);
        Panels.topPanelHideMask = PanelHideMask.None;
        shop.customVisibleFlag = true;
        Check(true, false, true);
        Close(Screen.Shop);
        // Street was hidden twice on the way, by House and by the mask of the top panel. It must
        // be back at its old position and open to touch.
        Assert.Equal(default, street.Transform.LocalPosition);
        Assert.True(IsTouched(street));

        void Check(bool isStreetSeen, bool isHouseOrStreetTouched, bool isShopSeen)
        {
            Frames(1);
            Assert.Equal((isStreetSeen, isShopSeen), (Panels.IsPanelVisible(Screen.Street), Panels.IsPanelVisible(Screen.Shop)));
            // House is destroyed halfway through the test, so it is asked only while it exists.
            Assert.Equal(isHouseOrStreetTouched, IsTouched(street) || house.Exists() && IsTouched(house));
        }

        static bool IsTouched(AbstractPanel panel) =>
            panel.Object.Get<TouchCaster>()!.IsEnabled && panel.Object.Layer == LayerDefine.LAYER_UI;
    }

    [Fact]
    public void The_back_key_asks_from_above_until_one_blocks()
    {
        // Opened from the lowest to the highest. Shop passes the key on and House stops it
        // unprocessed, so Street is not asked until House is closed; then it processes the key.
        foreach (var (screen, answer) in new[] { (Screen.Street, BackKeyCodeResult.PROCESS),
            (Screen.House, BackKeyCodeResult.BLOCK), (Screen.Shop, BackKeyCodeResult.NONE) })
            ((TestPanel)Open(screen)).BackKey = answer;
        News();
        Assert.False(PressBack());
        Assert.Equal("Shop hears; House hears", News());
        Close(Screen.House);
        News();
        Assert.True(PressBack());
        Assert.Equal("Shop hears; Street hears", News());

        static bool PressBack()
        {
            var press = new KeyCodeEventInfo();
            EventSystem.S.Send(EngineEventID.BackKeyDown, press);
            return press.IsProcess();
        }
    }

    [Fact]
    public void A_template_that_fails_blocks_nothing_and_is_tried_again()
    {
        var street = Open(Screen.Street);
        // Two ways to fail: the template throws, or it makes an object without a panel on it.
        // Either way no active record may stay behind, or the screen could not be opened later.
        foreach (var template in new Func<SceneObject>[] { () => throw new InvalidOperationException("No paint"), () => new("Empty") })
        {
            Mend(template);
            Assert.Null(Open(Screen.Broken));
            ExpectLog("Broken");
            Assert.Equal([Screen.Street], Shown());
            Assert.Null(Panels.GetPanelFromActive((int)Screen.Broken));
            Assets.Release<SceneObject>("Broken");
        }
        Mend(() => new SceneObject("Broken", new RectTransform()).Add<TestPanel>().Object);
        Assert.NotNull(Open(Screen.Broken));
    }

    [Fact]
    public void With_a_panel_everything_goes_that_hung_on_it()
    {
        Open(Screen.House).OpenDependPanel(Screen.Veil);
        Frames(3);
        // Destroyed past the manager, which must notice it by itself and take Veil away too.
        // Below, the same is asked of DestroyAllPanel, whose filter names House alone.
        Find(Screen.House).Object.Destroy();
        Frames(2);
        Assert.Empty(Shown());

        Open(Screen.Street);
        Open(Screen.House).OpenDependPanel(Screen.Veil);
        Frames(3);
        Panels.DestroyAllPanel((_, screen) => screen == (int)Screen.House);
        Frames(1);
        Assert.Equal([Screen.Street], Shown());
    }

    [Fact]
    public void The_last_place_of_a_layer_is_given_again()
    {
        Open(Screen.Street);
        Open(Screen.House).OpenDependPanel(Screen.Veil, -1);
        // Veil goes with House, which leaves Street alone in the layer. Shop must then get index
        // 30 and not one counted on from the places that were given up.
        Close(Screen.House);
        Open(Screen.Shop);
        Assert.Equal(30, Panels.GetPanelFromActive((int)Screen.Shop)!.sortIndex);
    }
}
