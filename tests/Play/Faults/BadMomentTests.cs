/*
 * Does ordinary things at awkward moments: during a change of worlds, with two windows open, while
 * a page closes, or close to a building. Each test starts a seasoned game, brings about the
 * moment, and then checks which panels are left or where the coins went.
 */
using Quillmar.Engine;
using Quillmar.Game;
using Tolvane;

namespace Quillmar.Play;

/// <summary>Ordinary things, done when nobody expects them.</summary>
public class BadMomentTests : SeasonedGame
{
    const int Yard = 101;

    [Fact]
    public void The_curtain_takes_taps_and_the_back_key_from_its_first_moment()
    {
        StartSeasoned();
        Tap(UIID.GamingPanel, "m_BtnHometown");
        Until(() => IsOpen(UIID.CrossPanel));
        Frames(1);
        // A touch in the middle of the window has to land on the curtain, not on what lies beneath
        // it.
        Assert.NotNull(Touchable.Find(Interface.Pixels / 2)?.Object.GetAbove<CrossPanel>());
        Play(0.5);
        PressBack();
        Until(IsPlaying);
        Assert.True(IsOpen(UIID.HometownPanel));
    }

    [Fact]
    public void Coins_that_wait_in_a_window_stay_in_the_world_that_has_earned_them()
    {
        StartSeasoned();
        var coins = Has(ItemTypeEnum.Coin);
        World.LoadMap(MapData.FurnitureWorld);
        // The window opens after the journey has been asked for, so its coins are still waiting
        // when the world changes.
        RewardAgainPanel.Open(ItemTypeEnum.Coin, 777, GamingPanel.trsFlyCoin);
        Play(0.5);
        Until(IsPlaying);
        Assert.Empty(UIMgr.S.FindPanels<DialogPanel>());
        Play(2);
        // Reads the purse of map 0, not that of the world he is in now: the 777 coins belong where
        // they were earned.
        Assert.Equal(coins + 777, Maps.mapCoinData.GetMapCoinsData(0).coin);
    }

    [Fact]
    public void The_way_from_a_manager_to_the_shop_leaves_no_window_over_it()
    {
        StartSeasoned();
        UIMgr.S.OpenPanel(UIID.UpgradePanel, new[] { 100103 }, 1001);
        UIMgr.S.OpenPanel(UIID.MgrManagePanel, Maps.commonMgrData.AddMgrTickets(1001, 1));
        Play(0.5);
        Tap(UIID.MgrManagePanel, "m_BtnUp");
        Play(0.5);
        // Exactly one dialog may be left, and it has to be the shop. A forgotten upgrade or
        // manager window would make it two or more.
        Assert.IsType<ShopPanel>(Assert.Single(UIMgr.S.FindPanels<DialogPanel>()));
    }

    [Fact]
    public void A_page_can_be_left_by_its_cross_and_by_a_tab_at_any_moment()
    {
        StartSeasoned();
        for (var frames = 0; frames < 20; frames++)
        {
            EventSystem.S.Send(EventID.OnJump2Menu, BottomMenuType.Map);
            Play(0.5);
            Tap(UIID.MapLevelPanel, "m_BtnClose");
            // The tab follows the cross after 0 frames in the first round and 19 in the last, so
            // it meets a different moment of the closing each time.
            Frames(frames);
            MainThread.Post(() => EventSystem.S.Send(EventID.OnJump2Menu, BottomMenuType.Stage));
            Play(0.5);
            Assert.Empty(UIMgr.S.FindPanels<DialogPanel>());
        }
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(400, 1600)]
    public void The_upgrades_of_a_building_can_be_reached_from_near(int width, int height)
    {
        StartSeasoned(width, height);
        while (GameCamMgr.S.zoomIndex != 2)
            Tap(UIID.GamingPanel, "m_BtnZoom");
        // He stops 0.6 beside the middle of the area, not on it, and the bubble must still be
        // within reach of a tap.
        WalkTo(((RawItemWarehouseCtrller)World.GetBuilding(Yard)!).m_TriggerEnter.middle + Vector3.UnitX * 0.6f, 0.1f);
        Play(1);
        Tap(UIID.WorldNormalUIPanel, "default");
        Assert.True(UIMgr.S.IsPanelWanted(UIID.UpgradePanel));
    }
}
