/*
 * Drives the heads-up display through the game's own data and events: a test changes stars, packs,
 * world mode or language, lets time pass with Frames or Play, and then reads texts and visibility
 * from the controls. Hud looks the panel up on each access, and ReachStar feeds experience in
 * steps of 10 until the level is reached, so levels can only go up within a test. Many checks sit
 * just before and just after an animation ends, which ties their waiting times to the durations in
 * the display. SeenButtons and Gems are read anew on each use, so a value from before a change has
 * to be kept in a local.
 */
using System;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class HudTests : HudTest
{
    /// <summary>
    /// Button names lose their five leading letters, so m_BtnSetting is compared as Setting. Except
    /// works on sets, so two buttons of the same name count once.
    /// </summary>
    static string[] SeenButtons =>
        [.. Hud.Object.GetAllBelow<Button>().Select(button => button.Object.Name).Where(name => name.StartsWith("m_Btn"))
            .Except(["m_BtnClick", "m_BtnZoom", "m_BtnOpenChest", "m_BtnGet"]).Select(name => name[5..])];

    [Fact]
    public void Features_appear_with_the_stars_that_open_them()
    {
        // Has to be in alphabetical order, because the first comparison sorts only the names that
        // are found.
        string[] first = ["Pass", "Quick", "Setting"];
        Assert.Equal(first, SeenButtons.Order());
        Assert.False(IsSeen(Hud.m_ItemCoins.m_ImgAdd));
        // Levels rise because ReachStar cannot go back. The empty row for level 3 checks that
        // nothing new appears there.
        foreach (var (level, opened) in new (int, string[])[] { (2, ["NoAds", "Sign", "Stats", "Task"]),
            (3, []), (4, ["Dig", "Hometown"]), (5, ["Battle"]), (6, ["Business"]), (7, ["Railway"]) })
        {
            ReachStar(level);
            // The list grows with each level, so a button that disappears again fails the test
            // just like one that comes too early.
            first = [.. first, .. opened];
            Assert.Equal(first.Order(), SeenButtons.Order());
        }
        Assert.True(IsSeen(Hud.m_ItemCoins.m_ImgAdd));
        Maps.mapStarData.GetMapStarData(1).starLevel = 10;
        AdsPlayMgr.S.isNoAdsInterMode = true;
        // No frame passes before the check, so the button has to be gone as soon as Granted has
        // been told.
        IapRewardMgr.S.Granted.Tell();
        Assert.DoesNotContain("NoAds", SeenButtons);
    }

    [Theory]
    [InlineData(RavazeRoveZide.Normal, "Coins Gems Tickets")]
    [InlineData(RavazeRoveZide.Furniture, "Crystal Gems Tickets")]
    [InlineData(RavazeRoveZide.LittleGame, "Gems")]
    public void Every_world_has_its_own_counters(RavazeRoveZide mode, string seen)
    {
        // By level 7 the features of the test above are open, so what is missing afterwards is
        // missing because of the world and not for lack of stars.
        ReachStar(7);
        FarmMgr.S.gameMode = mode;
        var counters = new (string Name, GamingPropertyItem Item)[] { ("Coins", Hud.m_ItemCoins),
            ("Crystal", Hud.m_ItemCrystal), ("Gems", Hud.m_ItemGems), ("Tickets", Hud.m_ItemTickets) };
        // The names are joined in the order of the array, so the expected strings have to list
        // them in that order too.
        Assert.Equal(seen, string.Join(' ', counters.Where(counter => IsSeen(counter.Item)).Select(counter => counter.Name)));
        Assert.Equal((mode == RavazeRoveZide.Normal, mode == RavazeRoveZide.Furniture),
            (IsSeen(Hud.m_StarLevelRoot), IsSeen(Hud.m_ReviewBar)));
        Assert.Equal(mode == RavazeRoveZide.Furniture, SeenButtons.Contains("BackNormal"));
        Assert.Equal(mode == RavazeRoveZide.Normal, IsSeen(Hud.m_ItemGems.m_ImgAdd));
    }

    [Fact]
    public void Amounts_run_to_what_the_player_has()
    {
        PackMgr.S.AddPlayerItem(995, ItemTypeEnum.Coin);
        Play(0.2);
        // long.Parse takes plain digits only: a text that had already jumped to 1K would throw
        // here.
        Assert.InRange(long.Parse(Hud.m_ItemCoins.m_TxtVal.Text), 100, 990);
        Play(0.5);
        Assert.Equal("1K", Hud.m_ItemCoins.m_TxtVal.Text);
        // This event speaks of pack 7 and 5 coins while the player's own amount stays as it was,
        // so the text must not move.
        EventSystem.S.Send(EventID.OnPackItemStack, 7, ItemTypeEnum.Coin, 5L);
        Play(0.5);
        Assert.Equal("1K", Hud.m_ItemCoins.m_TxtVal.Text);

        // Money flows to a building, a little in every step.
        Tweens.Value(0, 1, 1, _ => PackMgr.S.AddPlayerItem(-10, ItemTypeEnum.Coin)).OnClock(TweenClock.FixedStep);
        // Each fixed step takes another 10 coins, so the amount changes again while the text is
        // still running. The range allows for that lag, but a text that started over at each
        // change and stayed near 1000 would fall outside it.
        Play(0.8);
        Assert.InRange(long.Parse(Hud.m_ItemCoins.m_TxtVal.Text), 600, 800);
    }

    [Fact]
    public void After_a_rush_its_button_has_a_name_again_in_whatever_language()
    {
        WorldInfoMgr.data.boostData.AddBoostTime(3);
        Play(0.1);
        Assert.Equal("00:03", Hud.m_TxtQuick.Text);
        // Switched while the countdown still runs: 3.1 s after the start the rush is over, and the
        // button has to take its name from the new language rather than one remembered from
        // before.
        I18Mgr.S.SwitchLanguage(Language.German);
        Play(3);
        Assert.Equal("Turbo", Hud.m_TxtQuick.Text);
        I18Mgr.S.SwitchLanguage(Language.English);
        Play(1);
        Assert.Equal("Rush", Hud.m_TxtQuick.Text);
    }

    [Fact]
    public void The_column_shows_what_is_carried_until_nothing_fits()
    {
        Assert.False(IsSeen(Hud.m_PackTemplate) || Hud.m_TransPackRoot.Object.IsActive);
        Carry(2, ItemTypeEnum.Wood);
        Carry(1, ItemTypeEnum.WoodBoard);
        // There is one row for each kind, not for each piece: three pieces of two kinds give 2 *
        // 65 + 35 = 165. Without the board 65 + 35 = 100 remain.
        Assert.Equal(2 * 65 + 35, Hud.m_TransPackRoot.Height);
        Assert.Equal(["2", "1"], Hud.m_TransPackRoot.Object.GetAllBelow<PackItemEntry>().Select(entry => entry.m_TxtNum.Text));
        Assert.False(IsSeen(Hud.m_TxtMax));
        // Asks the pack itself when to stop, so the test does not depend on how much the player
        // can carry.
        while (!PackMgr.S.IsPlayerPackFull())
            Carry(1, ItemTypeEnum.Wood);
        // The pack counts as full when the loop ends, but the hints wait for the flight: they are
        // hidden after 0.4 s and both seen after 0.6 s.
        Play(0.4);
        Assert.False(IsSeen(Hud.m_TxtMax), "The last piece still flies");
        Play(0.2);
        Assert.True(IsSeen(Hud.m_TxtMax) && IsSeen(WorldNormalUIPanel.S.m_MaxHint));
        PackMgr.S.PopPlayerItem(ItemTypeEnum.WoodBoard);
        Play(0.5);
        Assert.Equal(65 + 35, Hud.m_TransPackRoot.Height);
        Assert.False(IsSeen(Hud.m_TxtMax) || IsSeen(WorldNormalUIPanel.S.m_MaxHint));

        // On the way underground the display closes.
        Carry(1, ItemTypeEnum.Wood);
        Play(0.6);
        Assert.True(IsSeen(WorldNormalUIPanel.S.m_MaxHint));
        // The hint belongs to another panel, which stays open, so closing the display has to
        // switch it off there.
        UIMgr.S.ClosePanelAsUIID(UIID.GamingPanel);
        Play(0.5);
        Assert.False(IsSeen(WorldNormalUIPanel.S.m_MaxHint));
    }

    [Fact]
    public void The_chest_pays_one_star_level_after_the_other()
    {
        UIDataTable.AddPanelData(UIID.LevelRewardPanel, null, "Pre_Coin");
        Assert.False(Hud.m_StarLevelRoot.m_BtnOpenChest.IsInteractable);
        // Levels 2 and 3 are both unclaimed now, hence a count of 2. One click pays level 2 only
        // and leaves level 3 ready with the chest open.
        ReachStar(3);
        Assert.Equal("2", Hud.m_StarLevelRoot.m_TxtChestCount.Text);
        var gems = Gems;
        // Taken from the tables, so new rewards need no change here. Rewards other than gems are
        // left out because only gems are compared.
        var expected = TDMapStarLevelRewardTable.GetData(TDMapStarLevelTable.GetData(2)!.levelReward)!.rewardInfos.Where(info =>
            info.rewardType == SignRewardType.Gem).Sum(info => info.rewardCount);
        Hud.m_StarLevelRoot.m_BtnOpenChest.Clicked.Tell();
        Assert.Equal(gems + expected, Gems);
        Assert.Equal((MapStarRewardState.Got, MapStarRewardState.CanGet), (Stars.GetStarRewardState(2), Stars.GetStarRewardState(3)));
        Assert.Equal(("1", true), (Hud.m_StarLevelRoot.m_TxtChestCount.Text, Hud.m_StarLevelRoot.m_GoBoxOpen.IsActive));
    }

    static long Gems => PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Gem);

    [Fact]
    public void A_new_star_level_is_celebrated_as_soon_as_no_window_hides_the_world()
    {
        // A narrow upright screen leaves the row of news little width, which gives the check
        // against the screen's edges its point.
        App.Device = new NoDevice { Screen = (600, 1000) };
        var feast = WorldTopUIPanel.S.m_StarFeast;
        UIMgr.S.OpenPanel(UIID.SettingPanel);
        Play(0.5);
        // Both levels are gained behind the open window. The feast that follows shows the later
        // one, 3.
        ReachStar(2);
        ReachStar(3);
        Play(1);
        Assert.False(feast.m_GoFeast.IsActive);
        UIMgr.S.ClosePanelAsUIID(UIID.SettingPanel);
        Play(0.5);
        Assert.Equal((true, "3"), (feast.m_GoFeast.IsActive, feast.m_TxtFeastLevel.Text));
        Assert.Equal(["Gift", "Tasks", "Managers", "Shop", "Research"],
            feast.m_GoNews.Where(news => news.IsActive).Select(news => news.GetBelow<Label>()!.Text));
        // Both corners are turned into screen pixels, with one pixel of tolerance at each side.
        Assert.All(feast.m_GoNews.Where(news => news.IsActive).Select(news => (RectTransform)news.Transform), news =>
            Assert.True(news.ToScreen(news.Rect.Low).X > -1 && news.ToScreen(news.Rect.High).X < Interface.Pixels.X + 1));
        Play(2.5);
        Assert.False(feast.m_GoFeast.IsActive);
    }

    [Fact]
    public void The_star_bar_follows_the_stars_that_land()
    {
        var bar = Hud.m_StarLevelRoot;
        var need = Stars.GetStarLevelUpNeedExp();
        // The experience is in the data at once, but the bar still reads 0 after 30 frames because
        // it waits for stars to land.
        Stars.AddMapExp(need / 2);
        Frames(30);
        Assert.Equal($"0/{need}", bar.m_TxtStarExp.Text);
        // The 5 does not show up in the text: once the stars have landed the bar reads need / 2
        // from the data.
        WorldTopUIPanel.S.FlyStarExp(default, 5);
        Play(1.4);
        Assert.Equal($"{need / 2}/{need}", bar.m_TxtStarExp.Text);
        // need / 2 drops a half, so an odd need gives slightly less than 0.5: 25 of 51 is about
        // 0.49.
        Assert.Equal(0.5f, bar.m_StarProgress.Value, 0.02f);
        // Setting the level directly is not followed by a flight, so the event that ends one is
        // sent by hand to refresh the bar.
        Stars.starLevel = TDMapStarLevelTable.count;
        EventSystem.S.Send(EventID.OnFlyExpAnimEnd);
        Assert.Equal(("MAX", 1f, $"{TDMapStarLevelTable.count}"),
            (bar.m_TxtStarExp.Text, bar.m_StarProgress.Value, bar.m_TxtStarLevel.Text));
    }

    /// <summary>The bar rises at once, the gems come 0.3 s later, or when the game ends.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Reviews_pay_gems(bool quits)
    {
        var (town, gems) = (WorldInfoMgr.data.furnitureTownData, Gems);
        FarmMgr.S.gameMode = RavazeRoveZide.Furniture;
        var level = town.GetCurLvlReviewConf()!;
        town.reviewExpLong = level.needExp - 1;
        // Adding nothing still makes the bar look at the changed experience. One point is missing,
        // so the click before this level is full must pay nothing.
        town.AddReviewExp(0);
        Hud.m_ReviewBar.m_BtnGet.Clicked.Tell();
        Assert.Equal((0, false), (town.reviewLvl, Hud.m_ReviewBar.m_ObjEff.IsActive));
        town.AddReviewExp(1);
        Assert.True(Hud.m_ReviewBar.m_ObjEff.IsActive);
        // Slowed before the click: the gems still have to arrive within Play(0.35).
        Clock.Scale = 0.1f;
        Hud.m_ReviewBar.m_BtnGet.Clicked.Tell();
        Assert.Equal((1, gems), (town.reviewLvl, Gems));
        // Quitting in the time between the level's rise and the payment must not lose the gems;
        // after Restart they have to be in the pack.
        if (quits)
            Restart();
        else
            Play(0.35);
        Assert.Equal(gems + level.gemPrice, Gems);
    }
}
