/*
 * Plays the heads-up display through real taps and keys: panels open and close, badges come and
 * go, buttons keep their places, and hints, bubbles and signs stay out of each other's way. Most
 * tests prepare the player's data directly, let some time pass and then look at what is on the
 * screen. Opens, BackCloses, Visit and Travel are the common steps; they build on Touch and check
 * or await the result. Hud and Panel look things up at each use, so they also hold after a restart
 * or a journey.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Quillmar.Game;
using Quillmar.Tests;
using Tolvane;

namespace Quillmar.Play;

/// <summary>The heads-up display and the panels behind its buttons, as a player with many stars meets them.</summary>
public class HudPlayTests : PlayedGame
{
    /// <summary>
    /// Opens and BackCloses allow a panel this long to come to rest or to be gone. A slower
    /// animation makes them fail.
    /// </summary>
    const double Moment = 0.3;

    static GamingPanel Hud => Panel<GamingPanel>(UIID.GamingPanel);
    /// <summary>
    /// Fails the test if the panel is not open or is of another type, so callers need no check of
    /// their own.
    /// </summary>
    static T Panel<T>(UIID id) where T : AbstractPanel => Assert.IsType<T>(UIMgr.S.FindPanel(id));
    /// <summary>
    /// The value of the enum serves as the index into the list of buttons, so both must keep the
    /// same order.
    /// </summary>
    static Button Tab(BottomMenuType tab) => Panel<BottomBarPanel>(UIID.BottomBarPanel).m_LstBotBtns[(int)tab].m_BtnClick;
    /// <summary>
    /// A control without a listener, or with a listener that has no image below it, has no badge.
    /// </summary>
    static bool HasBadge(SceneComponent control) => control.Object.GetBelow<RedpointListener>()?.Object.GetBelow<Image>() != null;

    /// <summary>All is bought, and the guides are over.</summary>
    static void StartDeveloped()
    {
        // The first run only prepares what is stored. The second start then builds the display
        // from that state, as it would for a returning player.
        Start();
        DevelopedMap.Buy();
        PlayerInfoMgr.data.signData.DoSign();
        foreach (var guide in TDGuideTable.dataList)
            DataRecord.S.SetBool(GuideMgr.GetGuideKey(guide.id), true);
        DataRecord.S.Save();
        Quit();
        Start();
    }

    static void Touch(SceneComponent control) => Touch(control, control.RectTransform.Rect.Middle);

    /// <summary>
    /// The spot is in the control's own coordinates and may lie outside its rectangle. One frame
    /// passes between press and release, so that the game sees the button held before it is let go.
    /// </summary>
    static void Touch(SceneComponent control, Vector2 spot)
    {
        var place = control.RectTransform.ToScreen(spot);
        Input.ReportPointer(place, 0, true);
        Frames(1);
        Input.ReportPointer(place, 0, false);
        Frames(1);
    }

    static void Opens(SceneComponent control, UIID panel)
    {
        Touch(control);
        Play(Moment);
        // The panel must be there, visible and no longer moving. Its id stands on both sides only
        // so that a failure tells which panel it was.
        Assert.Equal((panel, true), (panel, UIMgr.S.FindPanel(panel)?.Object.Get<Entrance>() is { IsVisible: true, IsMoving: false }));
    }

    static void BackCloses(UIID panel)
    {
        Input.ReportKey(Key.Escape, true);
        Frames(1);
        Input.ReportKey(Key.Escape, false);
        Play(Moment);
        Assert.Equal((panel, false), (panel, UIMgr.S.FindPanel(panel) != null));
    }

    /// <summary>
    /// The inner action runs while the panel is open and has to close whatever it opens itself,
    /// because the back key is then expected to close this panel. Visits can be nested for that
    /// reason.
    /// </summary>
    static void Visit(SceneComponent control, UIID panel, Action? inside = null)
    {
        Opens(control, panel);
        inside?.Invoke();
        BackCloses(panel);
    }

    static void Travel(SceneComponent control)
    {
        Touch(control);
        // Right after the tap the old world may still be playing. Without this pause the wait
        // could end before the journey has begun.
        Play(0.5);
        Until(IsPlaying);
    }

    [Fact]
    public void Every_panel_comes_by_a_tap_and_goes_by_the_back_key_in_a_moment()
    {
        StartDeveloped();
        // The list of managers needs an entry, since one is tapped below.
        Maps.commonMgrData.AddMgrTickets(101, 1);
        Visit(Hud.m_BtnSetting, UIID.SettingPanel);
        Visit(Hud.m_BtnStats, UIID.StatsPanel);
        Visit(Tab(BottomMenuType.Research), UIID.ResearchPanel);
        Visit(Tab(BottomMenuType.Map), UIID.MapLevelPanel);
        Visit(Tab(BottomMenuType.Manager), UIID.MgrListPanel,
            static () => Visit(Panel<MgrListPanel>(UIID.MgrListPanel).Object.GetBelow<MgrListItem>()!, UIID.MgrManagePanel));

        Travel(Hud.m_BtnHometown);
        // Exactly one site may show its lock here; with none or several, Single throws.
        Visit(Panel<HometownPanel>(UIID.HometownPanel).Object.GetAllBelow<HometownBuildingItem>()
            .Single(site => site.m_ObjLock.IsActive).m_BtnClick, UIID.HometownUnlockPanel);
        Travel(Panel<HometownPanel>(UIID.HometownPanel).m_BtnClose);

        Travel(Hud.m_BtnBusiness);
        Visit(Hud.m_BtnFurnitureTown, UIID.TownPanel);
        Visit(Hud.m_BtnAgreement, UIID.AgreementPanel,
            static () => Visit(Panel<AgreementPanel>(UIID.AgreementPanel).m_BtnTips, UIID.AgreementTipPanel));
        Travel(Hud.m_BtnBackNormal);
        Assert.Equal(0, Maps.curMapIndex);
    }

    [Fact]
    public void The_badges_of_the_town_go_when_the_player_has_done_what_they_ask()
    {
        StartDeveloped();
        // The button to the other world has a badge as long as something is to be done there; at
        // the end, with the town upgraded and the agreements signed, it has to be gone.
        Assert.True(HasBadge(Hud.m_BtnBusiness));
        Maps.commonMgrData.AddMgrTickets(101, 1);
        Maps.commonMgrData.AddMgrTickets(1001, 1);
        Travel(Hud.m_BtnBusiness);
        Assert.False(HasBadge(Hud.m_BtnFurnitureTown));
        // Adds just what is missing: at a cost of 500 and a purse of 120 it adds 380. The badge
        // must therefore appear at the exact price.
        PackMgr.S.AddPlayerItem(TDTownTable.GetData(2)!.upgradeCostVal - Has(ItemTypeEnum.Crystal), ItemTypeEnum.Crystal);
        Assert.True(HasBadge(Hud.m_BtnFurnitureTown));
        // The upgrade spends the crystals, and with them goes the reason for the badge.
        Visit(Hud.m_BtnFurnitureTown, UIID.TownPanel, static () => Tap(UIID.TownPanel, "m_BtnUpgrade"));
        Assert.False(HasBadge(Hud.m_BtnFurnitureTown));

        // Signs as long as the badge asks for it. Each round must raise the index by one, so a
        // signature that does nothing fails the test instead of repeating for ever.
        while (HasBadge(Hud.m_BtnAgreement))
        {
            var next = Maps.curAgreementIndex;
            Opens(Hud.m_BtnAgreement, UIID.AgreementPanel);
            Tap(UIID.AgreementPanel, "m_BtnSign");
            Until(static () => UIMgr.S.FindPanel(UIID.AgreementPanel) == null, 4);
            Play(Moment);
            Assert.Equal(next + 1, Maps.curAgreementIndex);
        }
        Assert.True(Maps.curAgreementIndex > 1);
        // Without a badge the next agreement must not be open to signing either, so badge and
        // button agree.
        Visit(Hud.m_BtnAgreement, UIID.AgreementPanel,
            static () => Assert.False(Panel<AgreementPanel>(UIID.AgreementPanel).m_BtnSign.CanBeUsed));
        Travel(Hud.m_BtnBackNormal);
        Assert.False(HasBadge(Hud.m_BtnBusiness));
    }

    [Fact]
    public void What_fell_due_behind_a_page_is_there_when_the_player_comes_back()
    {
        StartDeveloped();
        var bonus = PlayerInfoMgr.data.bonusData;
        // Puts the bonus off, so that neither it nor the daily badge is there at first and their
        // later appearance means something.
        bonus.ResetBonusTimeByOvertime();
        Assert.False(Hud.m_BtnBonus.Object.IsActive || HasBadge(Hud.m_BtnSign));
        Visit(Tab(BottomMenuType.Map), UIID.MapLevelPanel, () =>
        {
            // All of this happens while the map panel is open. The clock moves on by a day for the
            // daily gift, and the frames then run past the bonus time: with 60 left, 650 frames of
            // 0.1 make 65.
            Clock.Simulate(Clock.WallTime.AddDays(1));
            Frames(10 * (bonus.leftBonusTime + 5), 0.1);
        });
        Assert.True(Hud.m_BtnBonus.Object.IsActive);
        Assert.True(HasBadge(Hud.m_BtnSign));
        Assert.True(HasBadge(Tab(BottomMenuType.Shop)));
    }

    [Theory]
    [InlineData(600, 1000)]
    [InlineData(540, 1170)]
    [InlineData(768, 1024)]
    [InlineData(1024, 768)]
    [InlineData(1280, 720)]
    [InlineData(2560, 1080)]
    public void Every_feature_has_a_place_of_its_own_and_the_middle_stays_free(int width, int height)
    {
        App.Device = new NoDevice { Screen = (width, height) };
        Start();
        var places = new Dictionary<SceneObject, Vector2>();
        // Raises the stars one level at a time, because features appear with them and every new
        // button could push others aside.
        for (var stars = 1; stars <= 8; stars++)
        {
            while (Maps.GetMapStarLevel(0) < stars)
                Maps.mapStarData.AddMapExp(50, 0);
            Play(0.5);
            foreach (var button in Buttons())
                Assert.Equal(places[button] = places.GetValueOrDefault(button, PlaceOf(button).Low), PlaceOf(button).Low);
        }

        // What appears from here on is left out of the comparison of places above, but takes part
        // in the check for overlaps below.
        PlayerInfoMgr.data.bonusData.hasBoughtBike = 1;
        EventSystem.S.Send(EventID.OnPlayerBoughtBike);
        EventSystem.S.Send(EventID.OnPromoAdSpd);
        foreach (var goods in (ItemTypeEnum[])[ItemTypeEnum.Wood, ItemTypeEnum.PeeledWood, ItemTypeEnum.WoodBoard])
            PackMgr.S.AddPlayerItem(goods, 1);
        Play(0.5);
        Album.Take($"display {width} x {height}");
        SceneObject[] all = [.. Buttons(), Hud.m_TransPackRoot.Object, Tab(BottomMenuType.Shop).Object];
        // Guards the next check, which would also pass if hardly any buttons had been found.
        Assert.True(all.Length > 20);
        // Each thing is compared only with those before it, so every pair is tested once: four
        // things give six comparisons. The texts name the pairs that collide.
        Assert.Empty(all.SelectMany((one, i) => all[..i].Where(other => Overlap(PlaceOf(one), PlaceOf(other)))
            .Select(other => $"{one.Name} lies on {other.Name}")));
        // In a window of 600 by 1000 this area reaches from 120 to 480 across and from 350 to 830
        // in height.
        Assert.False(Hud.HasButtonIn(new(width * 0.2f, height * 0.35f), new(width * 0.8f, height * 0.83f)));

        static List<SceneObject> Buttons() => [.. Hud.Object.GetAllBelow<Button>().Select(button => button.Object)];
        static (Vector2 Low, Vector2 High) PlaceOf(SceneObject thing) =>
            (thing.RectTransform.ToScreen(thing.RectTransform.Rect.Low), thing.RectTransform.ToScreen(thing.RectTransform.Rect.High));
        // Things that merely touch do not overlap: 0 to 10 and 10 to 20 are apart.
        static bool Overlap((Vector2 Low, Vector2 High) one, (Vector2 Low, Vector2 High) other) =>
            one.Low.X < other.High.X && other.Low.X < one.High.X && one.Low.Y < other.High.Y && other.Low.Y < one.High.Y;
    }

    [Theory]
    [InlineData(600, 1000)]
    [InlineData(540, 1170)]
    [InlineData(1280, 720)]
    public void The_words_of_a_guide_make_way_for_buttons_that_come_and_for_the_hand(int width, int height)
    {
        App.Device = new NoDevice { Screen = (width, height) };
        Start();
        UIMgr.S.OpenTopPanel(UIID.GuideWordPanel, null, "Guide_savecarrier");
        // The words are already open when the stars rise, so the buttons arrive while the text is
        // on the screen and it has to move for them.
        while (Maps.GetMapStarLevel(0) < 8)
            Maps.mapStarData.AddMapExp(50, 0);
        Play(5);
        Assert.Null(HiddenByHint);
        foreach (var button in (SceneComponent[])[Hud.m_BtnRailway, Hud.m_BtnBusiness, Hud.m_BtnSign, Tab(BottomMenuType.Research), Tab(BottomMenuType.Manager)])
        {
            // The last argument is true for the tabs of the bottom bar, which do not belong to the
            // gaming panel.
            UIMgr.S.OpenTopPanel(EngineUI.GuideHandPanel, null, button.Transform, Vector3.Zero, button.Object.GetAbove<GamingPanel>() == null);
            Play(Moment);
            Album.Take($"hint {width} {button.Object.Name}");
            // The button's name is on both sides so that a failure tells at which one the hint was
            // in the way.
            Assert.Equal((button.Object.Name, null), (button.Object.Name, HiddenByHint));
            // The hand has to be gone before it is sent to the next button.
            UIMgr.S.ClosePanelAsUIID(EngineUI.GuideHandPanel);
            Play(Moment);
        }
    }

    [Fact]
    public void In_a_tall_window_a_bubble_gives_way_to_the_buttons()
    {
        App.Device = new NoDevice { Screen = (720, 1280) };
        Start();
        var (button, taps) = (Hud.m_BtnQuick.RectTransform, 0);
        var bubble = WorldNormalUIPanel.S.ShowBubbleEntry("gem", Player.Transform.Position, () => taps++);
        // The ray runs through the middle of the button's lower edge.
        var ray = Cameras.Main!.RayThrough(button.ToScreen(button.Rect.Middle with { Y = button.Rect.Low.Y }));
        // Sets the bubble where, once its offset is added, it lies 30 along that ray. On the
        // screen it would thus cover the button's edge, and it has to move to stay within reach.
        bubble.followPosition = ray.Origin + ray.Direction * 30 - bubble.worldOffset;
        Play(0.5);
        Album.Take("bubble");
        // The tap goes to where the bubble is now. Were a button on top of it there, the count
        // would stay at 0.
        Touch(bubble.m_Click);
        Assert.Equal(1, taps);
    }

    [Fact]
    public void In_a_tall_window_the_buttons_hide_no_upgrade_that_can_be_paid_and_a_tap_on_any_leads_to_all()
    {
        App.Device = new NoDevice { Screen = (600, 1000) };
        Start();
        PackMgr.S.AddPlayerItem(10_000, ItemTypeEnum.Coin);
        var button = Hud.m_BtnPass.RectTransform;
        var ray = Cameras.Main!.RayThrough(button.ToScreen(button.Rect.Middle));
        // The three upgrades are placed in the line of sight of a button, where they would be
        // hidden if nothing gave way.
        WorldNormalUIPanel.S.ShowUpgradeEntry(10002, "Entry_Employment", ray.Origin + ray.Direction * 30, [1, 2, 3]);
        Play(1);
        var offers = Scenes.FindComponents<UpgradeEntryHintItem>().ConvertAll(offer => offer.RectTransform);
        Assert.Equal(3, offers.Count);
        Assert.All(offers, offer => Assert.False(Hud.HasButtonIn(offer.ToScreen(offer.Rect.Low), offer.ToScreen(offer.Rect.High))));

        // While the camera comes back from somewhere else, the bubble is where its building is.
        GameCamMgr.S.Visit(Player.Transform.Position + new Vector3(50, 0, 50), 0, 1);
        Until(static () => !GameCamMgr.S.m_IsCamMove);
        Frames(5);
        // The place has moved out of view with the camera, so the offers must be outside the
        // window too and not be held at its edge.
        Assert.All(offers, offer => Assert.False(Rect.Between(default, Interface.Pixels).Contains(offer.ToScreen(offer.Rect.Middle))));
        Play(2);
        // The offers are looked up again after the camera's return; tapping the last one has to
        // open the panel for all.
        Opens(Scenes.FindComponents<UpgradeEntryHintItem>()[^1], UIID.UpgradePanel);
    }

    [Fact]
    public void A_thumb_that_drags_on_a_bubble_or_on_the_sign_walks()
    {
        Start();
        Maps.mapStarData.AddMapExp(100, 0);
        Play(0.5);
        // The callback fails the test, so a drag that is taken for a tap does not go unnoticed.
        var bubble = WorldNormalUIPanel.S.ShowBubbleEntry("gem", Player.Transform.Position, static () => Assert.Fail("That was no tap"));
        Play(0.5);
        foreach (var control in (Button[])[bubble.m_Click, Hud.m_GoalSign.m_Board])
        {
            var (from, place) = (Player.Transform.Position, control.RectTransform.ToScreen(control.RectTransform.Rect.Middle));
            Input.ReportPointer(place, 0, true);
            Frames(1);
            // Makes sure that the press landed on the control itself; otherwise walking would say
            // nothing about drags that begin on it.
            Assert.Equal(control.Object, Touches.Pointer.Pressed?.Object.GetAbove<Button>()?.Object);
            // Moves the pointer by 40 pixels without letting go, which turns the press into a
            // drag.
            Input.ReportPointer(place + new Vector2(0, -40));
            Play(0.5);
            Release();
            Assert.True(Vector3.Distance(from, Player.Transform.Position) > 0.5f, $"On {control.Object.Name} he does not walk");
        }
    }

    [Fact]
    public void A_language_changes_what_is_on_the_screen_and_is_kept()
    {
        Start();
        Opens(Hud.m_BtnSetting, UIID.SettingPanel);
        Tap(UIID.SettingPanel, "m_DDLang");
        Frames(2);
        Touch(Scenes.FindComponents<Label>().Single(label => label.Text == "Deutsch"));
        // Both words have to change without a restart; the second is looked for again after one,
        // to show that the choice was stored.
        Until(static () => Sees("Einstellungen") && Sees("Forschung"));
        Quit();
        Start();
        Assert.True(Sees("Forschung"));
    }

    [Fact]
    public void The_shop_promises_free_coins_only_in_a_world_that_has_goods()
    {
        StartDeveloped();
        // Uses up the day's free managers, so that they can no longer be the reason for the badge.
        PlayerInfoMgr.data.bonusData.dailyMgrCount = Define.MAX_FREE_MGR_DAILY;
        Assert.True(HasBadge(Tab(BottomMenuType.Shop)));
        GoTo(1);
        Play(0.5);
        Assert.False(HasBadge(Tab(BottomMenuType.Shop)));
        // The badge is missing on arrival and has to come after the player has gone to this
        // building's pay place.
        WalkTo(PayPlace(World.GetBuilding(101)!));
        Until(() => HasBadge(Tab(BottomMenuType.Shop)), 5);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(MapData.FurnitureWorld)]
    public void A_sign_names_one_goal_after_the_other_until_all_is_bought(int map)
    {
        Start();
        Maps.mapStarData.AddMapExp(5000, 0);
        // The game begins in world 0, so only the others need a journey.
        if (map != 0)
            GoTo(map);
        var (sign, named, price) = (Hud.m_GoalSign, "", 0L);
        // Unlocks each goal as soon as its sign has been read, until none is left.
        while (World.nextGoal is { } goal)
        {
            Play(0.5);
            Assert.Equal(TDLanguageTable.Get($"Building_{goal.buildingId}"), sign.m_TxtName.Text);
            Assert.NotEqual(named, sign.m_TxtName.Text);
            // A text that still contains this prefix would be a key without a translation.
            Assert.DoesNotContain("Goal_", sign.m_TxtUse.Text);
            // Each goal must cost at least half of the one before: after a price of 1000 the next
            // may not be below 500. The first is compared with 0.
            Assert.InRange(goal.m_UnlockNeeds[0].need, price, long.MaxValue);
            (named, price) = (sign.m_TxtName.Text, goal.m_UnlockNeeds[0].need / 2);
            Maps.GetCurMapBuildingData().GetBuildingLockData(goal.buildingId)!.UpdateLockState(1);
            // The data are changed directly, so the event has to be sent by hand to tell the rest
            // of the game.
            EventSystem.S.Send(EventID.OnBuildingUnlock, goal.entityID);
        }
        Play(0.5);
        // Shows that the loop ran at all; otherwise a world without goals would pass.
        Assert.NotEqual("", named);
        Assert.False(sign.m_Board.Object.IsSelfActive);
    }

    [Fact]
    public void The_sign_does_not_flash_up_before_and_between_the_words_of_guides()
    {
        Start();
        Maps.mapStarData.AddMapExp(100, 0);
        GoTo(MapData.FurnitureWorld);
        var board = Hud.m_GoalSign.m_Board.Object;
        // Here a guide would begin.
        Assert.False(board.IsSelfActive);
        Play(0.5);
        Assert.True(board.IsSelfActive);
        UIMgr.S.OpenPanel(UIID.GuideWordPanel, "Guide_tap");
        // The sign has to give way within a few frames once the words are there.
        Frames(3);
        Assert.False(board.IsSelfActive);
        UIMgr.S.ClosePanelAsUIID(UIID.GuideWordPanel);
        Play(1);
        // One second after the words have closed the sign is still away, and after the next it is
        // back. The pause keeps it from flashing up if further words follow.
        Assert.False(board.IsSelfActive);
        Play(1);
        Assert.True(board.IsSelfActive);
    }

    [Fact]
    public void Arrows_lead_to_the_goal_that_he_can_pay_for_and_to_any_other_when_he_asks()
    {
        Start();
        Maps.mapStarData.AddMapExp(100, 0);
        GoTo(1);
        Play(0.5);
        Assert.True(LeadsTo(World.GetBuilding(101)!));
        UIMgr.S.OpenPanel(UIID.GuideWordPanel, "Guide_tap");
        Play(0.5);
        // The arrows stop while words are shown, and return once the sign's pause after them is
        // over.
        Assert.False(FarmGuideMgr.S.isLeading);
        UIMgr.S.ClosePanelAsUIID(UIID.GuideWordPanel);
        Play(2);
        Assert.True(LeadsTo(World.GetBuilding(101)!));

        // Takes away exactly what he has, so the goal can no longer be paid for and the arrows
        // have to stop.
        PackMgr.S.AddPlayerItem(-Has(ItemTypeEnum.Coin), ItemTypeEnum.Coin);
        Play(0.5);
        Assert.False(FarmGuideMgr.S.isLeading);
        // The arrow stands out over the edge of the board.
        var board = Hud.m_GoalSign.m_Board;
        // The spot is 20 beyond the right edge of the board, at half height, and must still count
        // as a tap on it.
        Touch(board, new(board.RectTransform.Rect.High.X + 20, board.RectTransform.Rect.Middle.Y));
        Assert.True(GameCamMgr.S.m_IsCamMove && LeadsTo(World.GetBuilding(101)!));
        // Camera and arrows were only started by the tap, so both have to end without anything
        // more being done.
        Until(static () => !GameCamMgr.S.m_IsCamMove, 3);
        Until(static () => !FarmGuideMgr.S.isLeading);

        // Height is set to 0 on both sides, so that only the distance along the ground counts.
        static bool LeadsTo(BuildingCtrller plot) => FarmGuideMgr.S.isLeading
            && Vector3.Distance(FarmGuideMgr.S.goArrowGuidePos!.Transform.Position with { Y = 0 }, PayPlace(plot) with { Y = 0 }) < 0.1f;
    }
}
