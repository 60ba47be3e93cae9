/*
 * Checks the tabs at the bottom of the screen and the pages they switch between. A tab is chosen
 * by a click or by the jump event; the bar then marks it, opens its page and closes the old one,
 * but only once the new page can be seen. Tests look at short moments of that change, so the times
 * they step matter. The game mode and the star reached decide which tabs work at all.
 */
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class BottomBarTests : HudTest
{
    static BottomBarPanel Bar => (BottomBarPanel)UIMgr.S.FindPanel(UIID.BottomBarPanel)!;

    static void Tap(BottomMenuType tab)
    {
        // Raises the click directly, without a pointer, so it works even where the button is
        // covered or hidden.
        Bar.m_LstBotBtns[(int)tab].m_BtnClick.Clicked.Tell();
        Frames(3);
    }

    /// <summary>By where the golden card is or slides to.</summary>
    static BottomMenuType Chosen => (BottomMenuType)Bar.m_LstBotBtns.FindIndex(button => button.m_GoSelected[0].IsActive);

    [Fact]
    public void One_tab_is_open_at_a_time()
    {
        Assert.Equal((BottomMenuType.Stage, true), (Chosen, IsOpen(UIID.GamingPanel)));
        Tap(BottomMenuType.Map);
        Assert.Equal((BottomMenuType.Map, false, true), (Chosen, IsOpen(UIID.GamingPanel), IsOpen(UIID.MapLevelPanel)));
        // Too fast.
        Tap(BottomMenuType.Stage);
        Assert.Equal(BottomMenuType.Map, Chosen);
        // The jump event is obeyed at a moment when a tap was just ignored as too fast.
        EventSystem.S.Send(EventID.OnJump2Menu, BottomMenuType.Stage);
        Play(0.5);
        Assert.Equal((BottomMenuType.Stage, true, false), (Chosen, IsOpen(UIID.GamingPanel), IsOpen(UIID.MapLevelPanel)));
        // The golden card has finished sliding and rests in the middle, where the world's tab is.
        Assert.Equal(0, Bar.m_TrsSelect.LocalPosition.X, 0.1f);
    }

    /// <summary>The world would flash between them.</summary>
    [Fact]
    public void A_page_stays_until_the_next_one_lies_over_it()
    {
        Go(BottomMenuType.Map, 0.5);
        // Two veils would darken it for a moment.
        Assert.NotNull(UIMgr.S.FindPanel(EngineUI.MaskPanel));
        Go(BottomMenuType.Shop, 0.1);
        // After 0.1 seconds both pages are open, which covers the world; 0.4 later the old one has
        // gone.
        Assert.Equal((true, true), (IsOpen(UIID.MapLevelPanel), IsOpen(UIID.ShopPanel)));
        Play(0.4);
        Assert.Equal((false, true), (IsOpen(UIID.MapLevelPanel), IsOpen(UIID.ShopPanel)));
        // Turns back before the changes have ended. The late closing of the shop from the first
        // jump must not hit the shop that was opened again.
        Go(BottomMenuType.Map, 0.1);
        Go(BottomMenuType.Shop, 0.1);
        Assert.Equal((false, true), (IsOpen(UIID.MapLevelPanel), IsOpen(UIID.ShopPanel)));

        static void Go(BottomMenuType tab, double seconds)
        {
            EventSystem.S.Send(EventID.OnJump2Menu, tab);
            Play(seconds);
        }
    }

    [Fact]
    public void The_display_stays_until_a_page_is_seen()
    {
        // Holds the new page in the state of not being drawn yet, so the display has to remain
        // below it.
        Interface.LacksPictures = true;
        Tap(BottomMenuType.Map);
        Assert.Equal((true, true), (IsOpen(UIID.GamingPanel), IsOpen(UIID.MapLevelPanel)));
        Interface.LacksPictures = false;
        Frames(4);
        Assert.Equal((false, true), (IsOpen(UIID.GamingPanel), IsOpen(UIID.MapLevelPanel)));
    }

    [Fact]
    public void The_display_stays_until_the_home_of_the_battles_is_seen_but_leads_nowhere_else()
    {
        Interface.LacksPictures = true;
        Hud.m_BtnBattle!.Clicked.Tell();
        // While the battle page is awaited the display is still visible, but its other buttons
        // must no longer open anything.
        Hud.m_BtnQuick.Clicked.Tell();
        Frames(4);
        Assert.Equal((true, false), (IsOpen(UIID.GamingPanel), IsOpen(UIID.QuickenPanel)));
        Interface.LacksPictures = false;
        Frames(4);
        Assert.Equal((false, true), (IsOpen(UIID.GamingPanel), IsOpen(UIID.BattleInventoryPanel)));
    }

    /// <summary>Else its veil would be seen for a moment.</summary>
    [Fact]
    public void A_page_fades_on_the_way_back_to_the_world()
    {
        Tap(BottomMenuType.Map);
        // Gives the bar time to accept another tap.
        Play(0.5);
        Tap(BottomMenuType.Stage);
        // The page is still there right after the tap, marked as leaving, and has gone 0.3 seconds
        // later.
        Assert.True(UIMgr.S.FindPanel(UIID.MapLevelPanel) is { isLeaving: true });
        Play(0.3);
        Assert.Equal((true, false), (IsOpen(UIID.GamingPanel), IsOpen(UIID.MapLevelPanel)));
    }

    [Fact]
    public void Locked_tabs_say_what_opens_them()
    {
        var research = Bar.m_LstBotBtns[(int)BottomMenuType.Research];
        Assert.Same(Graphic.Gray, research.m_ImgIcon.Material);
        // In the order of the tabs: the two on the left and the last one are locked.
        Assert.Equal([true, true, false, false, true], Bar.m_LstBotBtns.Select(tab => tab.m_GoLock.IsActive));
        Tap(BottomMenuType.Research);
        Play(0.2);
        Assert.Equal(BottomMenuType.Stage, Chosen);
        // The message has to name the star that is needed, the same 3 that is reached below.
        // Single also makes sure that only one message is shown.
        Assert.Contains("3", UIMgr.S.FindPanel(EngineUI.FloatMessagePanel)!.Object.GetAllBelow<Label>().Single().Text);
        ReachStar(3);
        Assert.Null(research.m_ImgIcon.Material);
        Assert.DoesNotContain(Bar.m_LstBotBtns, tab => tab.m_GoLock.IsActive);
    }

    /// <summary>Whoever comes back from the digging ground finds the world's tab, not half a shop.</summary>
    [Fact]
    public void Other_worlds_have_no_tabs()
    {
        FarmMgr.S.gameMode = RavazeRoveZide.LittleGame;
        UIMgr.S.OpenPanel(UIID.BottomBarPanel);
        // In this mode the jump is dropped, not kept for later: the world's tab is still chosen.
        // The same event works once the mode is normal again.
        EventSystem.S.Send(EventID.OnJump2Menu, BottomMenuType.Map);
        Play(0.2);
        Assert.Equal((BottomMenuType.Stage, false), (Chosen, IsOpen(UIID.MapLevelPanel)));
        FarmMgr.S.gameMode = RavazeRoveZide.Normal;
        EventSystem.S.Send(EventID.OnJump2Menu, BottomMenuType.Map);
        Assert.Equal(BottomMenuType.Map, Chosen);
    }

    /// <summary>An offer leads to the shop from the town as well, where nothing else would close it and coins are dear.</summary>
    [Fact]
    public void The_tabs_lead_out_of_the_shop_of_a_world_without_tabs()
    {
        DataRecord.S.SetBool(GuideMgr.GetGuideKey(Define.KEY_GUIDE_INDEX), true);
        FarmMgr.S.gameMode = RavazeRoveZide.Furniture;
        // Hidden first, so that the bar seen later must have been brought back by the opening of
        // the shop.
        Bar.ShowAll(false);
        EventSystem.S.Send(EventID.OnOpenShopPage, ItemTypeEnum.None);
        Play(0.5);
        var shop = Assert.IsType<ShopPanel>(UIMgr.S.FindPanel(UIID.ShopPanel));
        Assert.Equal((true, false), (Bar.m_GoAll.IsActive, IsSeen(shop.m_BtnExchange)));
        // The map cannot be reached from this world, so the shop stays chosen. The world's tab is
        // the way out, and the bar hides again after it.
        Tap(BottomMenuType.Map);
        Assert.Equal(BottomMenuType.Shop, Chosen);
        Play(0.5);
        Tap(BottomMenuType.Stage);
        Play(0.5);
        Assert.Equal((true, false, false), (IsOpen(UIID.GamingPanel), IsOpen(UIID.ShopPanel), Bar.m_GoAll.IsActive));
    }
}
