/*
 * Checks the hometown's page: bubbles over the buildings, the dialog in which a site is built, and
 * the button that collects what was produced. Visit travels there and waits until the page can be
 * used; Panel and Bubble then look the objects up anew. Goods and building records are changed
 * directly in the data, before the visit or under the open page, and the page has to follow.
 */
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class HometownPanelTests : PageTest
{
    const int Well = 1, Bakery = 2, Beam = (int)ItemTypeEnum.WoodSquare;

    static HometownPanel Panel => Assert.IsType<HometownPanel>(UIMgr.S.FindPanel(UIID.HometownPanel));
    /// <summary>
    /// Bubbles are named after the building's id. Single fails if one is missing or was made twice.
    /// </summary>
    static HometownBuildingItem Bubble(int id) =>
        Panel.Object.GetAllBelow<HometownBuildingItem>().Single(bubble => bubble.Object.Name == $"{id}");

    static void Visit()
    {
        HometownMgr.S.MoveToHometown();
        Play(3);
    }

    [Fact]
    public void Sites_wait_for_their_turn_and_their_wood_and_are_built_once()
    {
        Visit();
        var (well, bakery) = (Bubble(Well), Bubble(Bakery));
        // The first site shows its lock and the fill that marks missing wood. The second shows
        // nothing and cannot be tapped until the first is built.
        Assert.Equal((true, true), (well.m_ObjLock.IsActive, well.m_ObjLockFill.IsActive));
        Assert.Equal((false, false, false), (bakery.m_ObjLock.IsActive, bakery.m_ObjProdBubble.IsActive, bakery.m_BtnClick.CanBeUsed));

        Tap(well.m_BtnClick);
        Play(0.5);
        var site = Assert.IsType<HometownUnlockPanel>(UIMgr.S.FindPanel(UIID.HometownUnlockPanel));
        // 400 coins every ten minutes make 2.40K an hour. The needed 150 is red and the button
        // blocked while there is no wood.
        Assert.Equal(("Well", "(coin) 2.40K/h", " <color=#DE1111>(102) 150</color>", false),
            (site.m_TxtTitle.Text, site.m_TxtReward.Text, site.m_TxtNeed.Text, site.m_BtnBuild.CanBeUsed));
        // Trucks bring wood meanwhile.
        HometownInfoMgr.data.resData.AddItem(400, Beam);
        Play(0.6);
        Assert.Equal((" (102) 150", "400", false), (site.m_TxtNeed.Text, Panel.m_ItemWoodBlock.m_TxtVal.Text, well.m_ObjLockFill.IsActive));
        // Five taps pay once: 400 - 150 = 250.
        Tap(site.m_BtnBuild, 5);
        Play(0.5);
        Assert.False(IsOpen(UIID.HometownUnlockPanel));
        Assert.Equal(250, HometownInfoMgr.data.resData.GetItemCount(Beam));
        // The first 400 coins lie ready as soon as the well is built, and the next site now shows
        // its lock.
        Assert.Equal((true, "(coin)\n400"), (well.m_ObjProdBubble.IsActive, well.m_TxtProdVal.Text));
        Assert.True(bakery.m_ObjLock.IsActive);
    }

    [Fact]
    public void What_lies_ready_is_collected_and_the_back_key_leads_home()
    {
        HometownInfoMgr.data.buildData.GetData(Well).Unlock();
        // 48 productions of 400, the most that a well holds, hence the full ring and the hint. Set
        // before the visit so that the page opens with it.
        HometownInfoMgr.data.buildData.GetData(Well).prodAmount = 19_200;
        Visit();
        var coins = Coins;
        Assert.Equal((1, true), (Bubble(Well).m_ImgProdFill.FillAmount, Bubble(Well).m_ObjMaxHint.IsActive));
        // The first tap empties the well, and the other two find nothing to collect.
        Tap(Panel.m_BtnClaim, 3);
        Play(1);
        Assert.Equal(coins + 19_200, Coins);
        Assert.Equal((LongToShortHelper.Long2ShortStr(Coins), "(coin)\n0", false),
            (Panel.m_ItemCoins.m_TxtVal.Text, Bubble(Well).m_TxtProdVal.Text, Bubble(Well).m_ObjMaxHint.IsActive));

        PressBack();
        Play(3);
        Assert.Equal((false, true), (IsOpen(UIID.HometownPanel), IsOpen(UIID.GamingPanel)));
        // The panel is kept, and its bubbles with it. It is not seen over the world, before the curtain has closed.
        HometownMgr.S.MoveToHometown();
        Play(0.1);
        var group = Panel.Object.Get<CanvasGroup>()!;
        Assert.Equal(0, group.Alpha);
        Play(3);
        Assert.Equal(1, group.Alpha);
        // Still one for each of the eight buildings: a second visit must not add new bubbles to
        // the kept page.
        Assert.Equal(8, Panel.Object.GetAllBelow<HometownBuildingItem>().Count);
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1080, 2340)]
    public void Every_building_is_within_reach_in_any_window(int width, int height)
    {
        // The window is set before the visit, so the page and camera are laid out for it. One case
        // is wide, the other tall.
        App.Device = new NoDevice { Screen = (width, height) };
        for (var id = 1; id <= 8; id++)
            HometownInfoMgr.data.buildData.GetData(id).Unlock();
        Visit();
        for (var id = 1; id <= 8; id++)
        {
            var place = Interface.ToViewport(Bubble(id).m_ObjProdBubble.Transform.Position);
            // A margin of 5 percent on each side: a bubble at 0.03 would count as out of reach.
            // The message names the building.
            Assert.True(place is { X: > 0.05f and < 0.95f, Y: > 0.05f and < 0.95f }, $"{id} at {place}");
        }
    }
}
