/*
 * Drives a simulated game through earning, ends or pauses it at a chosen moment, and compares
 * purse, marks and window texts with what he had before. Restart ends the game and starts it at a
 * chosen wall time, Pause and PassMidnight move the calendar of a running one, and the other
 * helpers press what a player would press. Most expected sums come from BonusMgr for a number of
 * minutes, so a test proves which minutes are paid and not what a minute is worth. Many tests
 * restart or look a second time, since a reward that comes twice is as wrong as one that is lost.
 */
using System;
using Quillmar.Content;
using Quillmar.Engine;
using Quillmar.Game;
using Quillmar.Tests;
using Tolvane;

namespace Quillmar.Play;

/// <summary>What the player has earned is his, once, whatever happens to the game, the clock or the ad.</summary>
public class LossTests : SeasonedGame
{
    public enum End { Quit, Kill }

    /// <summary>
    /// The order counts: the first test compares with &gt; to tell the moments after the start from
    /// those within it.
    /// </summary>
    public enum Moment { Loading, Opening, Waiting, Watching, Watched, Flying }

    static readonly TimeSpan hour = TimeSpan.FromHours(1);

    /// <summary>
    /// These three read the managers anew at each use, so they show the state after a restart and
    /// not an object of the game before it.
    /// </summary>
    static long Coins => Has(ItemTypeEnum.Coin);
    static long Gems => Has(ItemTypeEnum.Gem);
    static SignData Signs => PlayerInfoMgr.data.signData;

    /// <summary>
    /// xUnit makes a new instance for each row of a theory, so every case begins with its own
    /// seasoned game.
    /// </summary>
    public LossTests() => StartSeasoned();

    /// <summary>
    /// Without a time away the new game starts at the very moment the old one ended, so whatever is
    /// paid then was still owed and not newly earned.
    /// </summary>
    static void Restart(End end, TimeSpan away = default)
    {
        // Read before the end, so that the new start lies exactly the given time after it.
        var now = Clock.WallTime;
        if (end == End.Quit)
            Quit();
        else
            Kill();
        Start(now + away);
        Play(1);
    }

    /// <summary>All that opens by itself; what a panel holds is taken.</summary>
    static void LeavePanels()
    {
        // One press may uncover the next window, so it goes on until the mask behind them is gone.
        while (IsOpen(EngineUI.MaskPanel))
        {
            PressBack();
            Play(1);
        }
    }

    /// <summary>
    /// The calendar moves between pausing and resuming, so the jump counts as time away. A pause of
    /// zero only runs what resuming does.
    /// </summary>
    static void Pause(TimeSpan time)
    {
        App.SetPaused(true);
        Clock.ShiftCalendar(time);
        App.SetPaused(false);
        Play(1);
    }

    static void PassMidnight()
    {
        // At 15:00 this is a shift of nine hours. The game is not paused meanwhile, so this is a
        // jump of the clock and not an absence.
        Clock.ShiftCalendar(Clock.WallTime.Date.AddDays(1) - Clock.WallTime);
        var day = WorldInfoMgr.data.passDay;
        // World and player each keep a day of their own, and both must have changed. It gives them
        // 700 frames of 0.1 s, which is 70 s of play.
        for (var i = 0; i < 700 && (WorldInfoMgr.data.passDay == day || PlayerInfoMgr.data.passDay == day); i++)
            Frames(1, 0.1);
        Play(1);
    }

    static void TapAndWait(UIID panel, string control)
    {
        Tap(panel, control);
        Play(0.5);
    }

    /// <summary>
    /// SitOutAd alone leaves the card open with its reward not yet taken; this also takes it and
    /// gives the next window time to open.
    /// </summary>
    static void WatchAd()
    {
        SitOutAd();
        Tap(SDKUI.AdCard, "m_BtnTake");
        Play(1.5);
    }

    /// <summary>Up to the window that offers its gems, or more for an ad.</summary>
    static TaskItemConf FinishTask()
    {
        // The task is marked complete directly instead of being played, and is returned so that
        // the caller can reckon with its reward.
        var task = TaskMgr.S.currentDailys[0];
        WorldInfoMgr.data.taskData.GetTaskInfo(task.uid)!.Complete();
        TapAndWait(UIID.GamingPanel, "m_BtnTask");
        TapAndWait(UIID.SignPanel, "m_BtnComplete");
        return task;
    }

    /// <summary>
    /// The last number is how often the hour is paid. Only an ad that was sat out before an orderly
    /// end doubles it; a game killed during the ad still owes the plain sum.
    /// </summary>
    [Theory]
    [InlineData(End.Quit, Moment.Loading, 1)]
    [InlineData(End.Kill, Moment.Loading, 1)]
    [InlineData(End.Quit, Moment.Opening, 1)]
    [InlineData(End.Quit, Moment.Waiting, 1)]
    [InlineData(End.Kill, Moment.Waiting, 1)]
    [InlineData(End.Kill, Moment.Watching, 1)]
    [InlineData(End.Quit, Moment.Watched, 2)]
    [InlineData(End.Kill, Moment.Flying, 1)]
    public void The_time_away_is_paid_once_whenever_the_game_ends(End end, Moment moment, int times)
    {
        // The bonus for 60 minutes is taken before quitting, to match the hour by which the clock
        // is moved below.
        var (before, earned, now) = (Coins, BonusMgr.S.GetTimeBonus(60), Clock.WallTime);
        Quit();
        Assets.IsImmediate = true;
        Clock.Simulate(now + hour);
        FirstScene.Open();
        // Each moment stops the start at another point: as soon as the world is loaded, when the
        // window is wanted but perhaps not yet there, or when he can play.
        Until(() => moment switch
        {
            Moment.Loading => WorldInfoMgr.data != null,
            Moment.Opening => UIMgr.S.IsPanelWanted(UIID.OfflinePanel),
            _ => IsPlaying(),
        });
        if (moment > Moment.Opening)
            Play(1.5);
        // Cancelling takes the plain sum, and the game ends while the coins are still flying.
        // Boosting starts the ad.
        if (moment is Moment.Watching or Moment.Watched or Moment.Flying)
            Tap(UIID.OfflinePanel, moment == Moment.Flying ? "m_BtnCancel" : "m_BtnBoost");
        if (moment == Moment.Watched)
            SitOutAd();

        // The first round shows that the sum arrives, the second that it does not come again. With
        // 1000 coins and 200 earned, a watched ad must give 1400 both times.
        for (var i = 0; i < 2; i++)
        {
            Restart(end);
            LeavePanels();
            Assert.Equal(before + times * earned, Coins);
        }
    }

    /// <summary>
    /// Half an hour away opens the first window, and the hour's pause falls into its opening. The
    /// next window must offer 60 minutes: neither 90, which would pay the half hour again, nor 30.
    /// </summary>
    [Fact]
    public void A_pause_while_the_window_of_his_time_away_opens_is_paid_by_the_next_one()
    {
        var now = Clock.WallTime;
        Quit();
        Assets.IsImmediate = true;
        Launch(now + hour / 2, guided: false);
        Until(() => UIMgr.S.IsPanelWanted(UIID.OfflinePanel));
        Pause(hour);
        Until(IsPlaying);
        LeavePanels();
        // No time passes here; resuming is what brings up the window for the hour.
        Pause(default);
        Assert.Equal("+" + LongToShortHelper.Long2ShortStr(BonusMgr.S.GetTimeBonus(60)), TextOf(UIID.OfflinePanel, "m_TxtReward"));
    }

    /// <summary>
    /// A kill with the ad sat out but not taken is missing here because it leaves a ticket instead,
    /// as the next test shows.
    /// </summary>
    [Theory]
    [InlineData(End.Quit, Moment.Watched)]
    [InlineData(End.Quit, Moment.Waiting)]
    [InlineData(End.Kill, Moment.Waiting)]
    [InlineData(End.Quit, Moment.Flying)]
    [InlineData(End.Kill, Moment.Flying)]
    public void A_doubled_task_is_paid_once_whenever_the_game_ends(End end, Moment moment)
    {
        // Tuples are evaluated from left to right, so the gems are counted before the task is
        // finished.
        var (before, task) = (Gems, FinishTask());
        Tap(UIID.TaskRewardPanel, "m_BtnDouble");
        if (moment == Moment.Watched)
            SitOutAd();
        else
            WatchAd();
        if (moment == Moment.Flying)
            Tap(UIID.RewardAgainPanel, "m_BtnGet");
        // The purse has not changed yet at any of these moments, so the gems found after the
        // restart can only come from what was saved as owed.
        Assert.Equal(before, Gems);

        for (var i = 0; i < 2; i++)
        {
            Restart(end);
            Assert.Equal((before + 2 * task.rewardAmount, true), (Gems, WorldInfoMgr.data.taskData.GetTaskInfo(task.uid)!.IsFinished()));
        }
    }

    /// <summary>
    /// The card is still open when the game ends. Quitting hands out the doubled reward; a kill
    /// gives none of it but one ticket, and a second restart adds no other.
    /// </summary>
    [Theory]
    [InlineData(End.Quit, 2, 0)]
    [InlineData(End.Kill, 0, 1)]
    public void An_ad_that_was_sat_out_brings_its_reward_or_a_ticket_for_it(End end, int times, int tickets)
    {
        var (before, task) = (Gems, FinishTask());
        Tap(UIID.TaskRewardPanel, "m_BtnDouble");
        SitOutAd();
        for (var i = 0; i < 2; i++)
        {
            Restart(end);
            Assert.Equal((before + times * task.rewardAmount, tickets), (Gems, Has(ItemTypeEnum.AdTicket)));
        }
    }

    [Theory]
    [InlineData(UIID.SignPanel, "m_BtnClaim")]
    [InlineData(UIID.PassportPanel, "m_BtnClick2")]
    [InlineData(UIID.GamingPanel, "m_BtnOpenChest")]
    [InlineData(UIID.PromotionBagBigPanel, "m_BtnPurchase")]
    [InlineData(UIID.ShopPanel, "m_BtnFree", ItemTypeEnum.Coin)]
    public void What_a_window_shows_as_won_outlasts_a_power_cut(UIID panel, string control, params object[] args)
    {
        // Holds whatever one of the windows may change. Value tuples compare by content even as
        // objects, so two snapshots can be compared as a whole.
        static object Belongings() => (Coins, Gems, Has(ItemTypeEnum.AdTicket), Signs.signIndex, Maps.commonMgrData.GetMgrDataDict().Count,
            Maps.mapStarData.GetCurMapStarData().GetUnRewardedStarRewardCount(), IapRewardMgr.HasBought("1012"),
            AdsPlayMgr.S.isNoAdsInterMode, PlayerInfoMgr.data.bonusData.freeShopBonusTime);

        var before = Belongings();
        if (!IsOpen(panel))
            UIMgr.S.OpenPanel(panel, args);
        Play(0.5);
        TapAndWait(panel, control);
        var after = Belongings();
        Assert.True(IsOpen(UIID.ShopRewardPanel) || IsOpen(UIID.ShopMgrRewardPanel) || IsOpen(UIID.LevelRewardPanel));
        // Without this, a tap that did nothing would pass the comparison after the restart as
        // well.
        Assert.NotEqual(before, after);
        Restart(End.Kill);
        Assert.Equal(after, Belongings());
    }

    [Fact]
    public void The_wheel_outlasts_ads_that_fail_or_are_left_and_its_prize_a_power_cut()
    {
        var before = Coins;
        // The wheel must be ready before its button is tapped.
        Until(() => PlayerInfoMgr.data.bonusData.leftBonusTime == 0, 90);
        Play(0.5);
        TapAndWait(UIID.GamingPanel, "m_BtnBonus");
        LocalAds.S.FailNext(2);
        TapAndWait(UIID.BonusPanel, "m_BtnBoost");
        Play(1);
        // The second tap comes right after the failure.
        Tap(UIID.BonusPanel, "m_BtnBoost");
        TapAndWait(UIID.BonusPanel, "m_BtnBoost");
        TapAndWait(UIID.BonusPanel, "m_BtnBoost");
        Assert.True(IsOpen(SDKUI.AdCard));
        PressBack();
        Play(1.5);
        // Two failed ads and one that was left by going back bring no prize and do not use up a
        // turn of the day.
        Assert.Equal((false, false, 0), (IsOpen(SDKUI.AdCard), IsOpen(UIID.RewardAgainPanel), PlayerInfoMgr.data.bonusData.dailyCount));

        // The arrow's angle decides the factor, so it is read directly before the tap, while the
        // panel still exists.
        var prize = BonusMgr.S.GetExtraBonus()
            * WheelPanel.GetTimes(((WheelPanel)UIMgr.S.FindPanel(UIID.BonusPanel)!).m_TrsArrowCenter.LocalAngles.Z);
        Tap(UIID.BonusPanel, "m_BtnBoost");
        WatchAd();
        Restart(End.Kill);
        Assert.Equal((before + prize, 1), (Coins, PlayerInfoMgr.data.bonusData.dailyCount));
    }

    [Fact]
    public void A_clock_that_goes_back_and_forth_brings_every_day_and_every_hour_once()
    {
        Restart(End.Quit, 3 * 24 * hour);
        LeavePanels();
        IapRewardMgr.S.OnPurchaseSuccess("2001");
        // A whole day away is expected to pay as much as 240 minutes. Of the gems, 150 come with
        // the new day by themselves, as the last assertion shows again.
        var (coins, gems) = (Coins + BonusMgr.S.GetTimeBonus(240), Gems + 150 + 20 + 30);
        Restart(End.Quit, 24 * hour);
        TapAndWait(UIID.OfflinePanel, "m_BtnCancel");
        // The coins are still on their way.
        Assert.False(IsOpen(UIID.SignPanel));
        Play(1);
        TapAndWait(UIID.SignPanel, "m_BtnClaim");
        IapRewardMgr.S.OnPurchaseSuccess("gems_1");
        // Added up, the clock stands 48, 24, 0, 24 and 0 hours behind the day already reached. No
        // step leads to a later day, so neither coins nor gems nor a gift may come.
        foreach (var hours in (int[])[-48, 24, 24, -24, 24])
        {
            Restart(End.Quit, hours * hour);
            Assert.Equal((coins, gems, false, false, true),
                (Coins, Gems, Signs.CanSign(), IsOpen(UIID.OfflinePanel), LocalStore.GetWait("gems_1") > 0));
        }
        // This is the first step beyond the latest day seen, so gems, gift and pay for the time
        // away are due again.
        Restart(End.Quit, 24 * hour);
        Assert.Equal((gems + 150, true, true), (Gems, Signs.CanSign(), IsOpen(UIID.OfflinePanel)));
    }

    /// <summary>
    /// The way back is one hour shorter than the year, so the clock ends an hour after where it
    /// began: 8760 - 8759 = 1.
    /// </summary>
    [Fact]
    public void A_clock_that_stood_a_year_ahead_takes_no_later_day_and_pays_no_year()
    {
        const int Year = 365 * 24;
        Restart(End.Quit, Year * hour);
        LeavePanels();
        var coins = Coins;
        // Today's gift can be taken, but he was not away.
        Restart(End.Quit, (1 - Year) * hour);
        Assert.Equal((coins, true, false, false), (Coins, Signs.CanSign(), IsOpen(UIID.OfflinePanel), LocalStore.GetWait("gems_1") > 0));
        Assert.True(LocalStore.Sell("gems_1"));
        Signs.DoSign();
        Restart(End.Quit, hour);
        Assert.Equal((false, true, true), (Signs.CanSign(), IsOpen(UIID.OfflinePanel), LocalStore.GetWait("gems_1") > 0));
        // The hour since the last end is paid, reckoned from the corrected clock and not from the
        // year ahead.
        Assert.Equal("+" + LongToShortHelper.Long2ShortStr(BonusMgr.S.GetTimeBonus(60)), TextOf(UIID.OfflinePanel, "m_TxtReward"));
        Restart(End.Quit, 24 * hour);
        Assert.Equal((true, false), (Signs.CanSign(), LocalStore.GetWait("gems_1") > 0));

        // The clock is set right while he plays.
        Restart(End.Quit, Year * hour);
        Clock.ShiftCalendar(-Year * hour);
        // More than a minute of play lets the running game take note of the corrected clock before
        // it ends.
        Play(70);
        Restart(End.Quit, hour);
        Assert.Equal("+" + LongToShortHelper.Long2ShortStr(BonusMgr.S.GetTimeBonus(60)), TextOf(UIID.OfflinePanel, "m_TxtReward"));
    }

    /// <summary>
    /// After each pause the pay comes first and the gift only once that window is closed, hence the
    /// order of the taps.
    /// </summary>
    [Fact]
    public void Each_day_brings_its_gift_once_also_after_a_night_in_a_pause()
    {
        // He has left yesterday's.
        Pause(20 * hour);
        TapAndWait(UIID.OfflinePanel, "m_BtnCancel");
        Play(2);
        TapAndWait(UIID.SignPanel, "m_BtnClaim");
        // Another minute of play must not offer the same day's gift again.
        Play(70);
        Assert.Equal((1, false), (Signs.signIndex, Signs.CanSign()));
        TapAndWait(UIID.ShopRewardPanel, "m_BtnClose");
        PressBack();

        Pause(24 * hour);
        TapAndWait(UIID.OfflinePanel, "m_BtnCancel");
        Play(2);
        TapAndWait(UIID.SignPanel, "m_BtnClaim");
        Assert.Equal(2, Signs.signIndex);
    }

    /// <summary>
    /// The reward window was opened before midnight and must still pay after it, while the task
    /// itself counts as unfinished for the new day.
    /// </summary>
    [Fact]
    public void Midnight_takes_nothing_from_a_window_or_an_ad_that_is_open()
    {
        var (before, task) = (Gems, FinishTask());
        PassMidnight();
        TapAndWait(UIID.TaskRewardPanel, "m_BtnReward");
        Assert.Equal((before + task.rewardAmount, false), (Gems, WorldInfoMgr.data.taskData.GetTaskInfo(task.uid)!.IsFinished()));

        Restart(End.Quit);
        TapAndWait(UIID.SignPanel, "m_BtnClaim");
        TapAndWait(UIID.ShopRewardPanel, "m_BtnClose");
        before = Gems;
        TapAndWait(UIID.SignPanel, "m_BtnSignAgain");
        PassMidnight();
        WatchAd();
        // The second helping belongs to yesterday's gift, so it is paid and today's can still be
        // taken.
        Assert.Equal((before + 20, true), (Gems, Signs.CanSign()));
    }

    /// <param name="seconds">After a power cut, up to three of them are lost.</param>
    [Theory]
    [InlineData(End.Quit, 310)]
    [InlineData(End.Kill, 314)]
    public void The_time_in_one_world_is_paid_by_the_other_also_after_a_restart(End end, int seconds)
    {
        GoTo(MapData.FurnitureWorld);
        DevelopedMap.Buy();
        // Ten frames of 0.1 s make a second. 310 s are five full minutes with 10 s to spare; after
        // a kill, 314 s less the three that may be lost still leave 311.
        Frames(seconds * 10, 0.1);
        // A restart in the town leads back to the forest, which then pays for the five minutes he
        // spent in town.
        Restart(end);
        Assert.Equal("+" + LongToShortHelper.Long2ShortStr(BonusMgr.S.GetTimeBonus(5)), TextOf(UIID.OfflinePanel, "m_TxtReward"));
        Restart(end);
        Assert.False(IsOpen(UIID.OfflinePanel));

        LeavePanels();
        Frames(seconds * 10, 0.1);
        // The game ends behind the curtain, just before he is there.
        World.LoadMap(MapData.FurnitureWorld);
        Until(() => Maps.curMapIndex == MapData.FurnitureWorld);
        Play(0.1);
        // He has arrived by the map's index but has not been paid, so the debt must survive until
        // he really comes.
        Restart(end);
        GoTo(MapData.FurnitureWorld);
        Play(1);
        Assert.Equal("+" + LongToShortHelper.Long2ShortStr(BonusMgr.S.GetFurnitureBonus(5)),
            TextOf(UIID.FurnitureOfflinePanel, "m_TxtReward"));
    }

    /// <summary>
    /// Rewrites the saved preferences into the older layout, with the time under a key without a
    /// number and a second entry naming that key, and expects the 310 s to be paid once as five
    /// minutes.
    /// </summary>
    [Fact]
    public void Older_saves_are_paid_for_their_time_away()
    {
        GoTo(MapData.FurnitureWorld);
        Frames(3100, 0.1);
        Preferences.Set("FurnitureCauseOffline", Preferences.GetText("FurnitureCauseOffline0"));
        Preferences.Set("offline_away_from", "FurnitureCauseOffline");
        Preferences.Delete("FurnitureCauseOffline0");
        // The town's clock began anew when he came there.
        Preferences.Set("CaculateFurnitureOffline", 1f);
        Restart(End.Quit);
        Assert.Equal("+" + LongToShortHelper.Long2ShortStr(BonusMgr.S.GetTimeBonus(5)), TextOf(UIID.OfflinePanel, "m_TxtReward"));
        Restart(End.Quit);
        Assert.False(IsOpen(UIID.OfflinePanel));
        GoTo(MapData.FurnitureWorld);
        Assert.False(IsOpen(UIID.FurnitureOfflinePanel));

        // What it owed for the time outside the game was counted apart.
        GoTo(0);
        // No time passes in this restart, so the 60 minutes paid on arrival can only be these.
        PlayerInfoMgr.data.SetUnpaidFurnitureMin(60);
        Restart(End.Quit);
        GoTo(MapData.FurnitureWorld);
        Assert.Equal("+" + LongToShortHelper.Long2ShortStr(BonusMgr.S.GetFurnitureBonus(60)),
            TextOf(UIID.FurnitureOfflinePanel, "m_TxtReward"));
    }

    /// <summary>
    /// Each forest keeps its own account. Forest 0 misses 5 minutes spent in forest 1, 60 outside
    /// the game and 5 in the town, together 70. Forest 1 has already been paid its 60 and is owed
    /// only the 5 in the town.
    /// </summary>
    [Theory]
    [InlineData(End.Quit)]
    [InlineData(End.Kill)]
    public void A_forest_pays_once_for_the_time_in_all_other_worlds_and_outside_the_game(End end)
    {
        static void ExpectPay(int minutes)
        {
            Assert.Equal("+" + LongToShortHelper.Long2ShortStr(BonusMgr.S.GetTimeBonus(minutes)), TextOf(UIID.OfflinePanel, "m_TxtReward"));
            LeavePanels();
        }

        GoTo(1);
        DevelopedMap.Buy();
        Frames(3100, 0.1);
        Restart(end, hour);
        ExpectPay(60);
        GoTo(MapData.FurnitureWorld);
        Frames(3000, 0.1);
        GoTo(0);
        ExpectPay(70);
        GoTo(1);
        ExpectPay(5);
        GoTo(0);
        Assert.False(IsOpen(UIID.OfflinePanel));
    }

    /// <summary>
    /// The squares belong to forest 0: they are back after a restart from the dig, are not in his
    /// pack in other worlds, and are there again on his return.
    /// </summary>
    [Theory]
    [InlineData(End.Quit)]
    [InlineData(End.Kill)]
    public void What_he_carries_waits_for_him_where_it_is_of_use(End end)
    {
        for (var i = 0; i < 7; i++)
            PackMgr.S.AddPlayerItem(ItemTypeEnum.WoodSquare, 0);
        World.LoadLittleGame();
        Until(() => IsOpen(UIID.DigGamingPanel));
        Play(3);
        Restart(end);
        Assert.Equal(7, Has(ItemTypeEnum.WoodSquare));

        foreach (var map in (int[])[1, MapData.FurnitureWorld])
        {
            LeavePanels();
            GoTo(map);
            Assert.Equal(0, Has(ItemTypeEnum.WoodSquare));
            Play(3);
            Restart(end);
        }
        // The last restart was in the town, yet he is in forest 1, the one he came from.
        Assert.Equal((1, 0), (Maps.curMapIndex, Has(ItemTypeEnum.WoodSquare)));
        LeavePanels();
        GoTo(0);
        Assert.Equal(7, Has(ItemTypeEnum.WoodSquare));
    }

    [Fact]
    public void Long_pauses_add_up_and_both_worlds_pay_for_them()
    {
        GoTo(MapData.FurnitureWorld);
        DevelopedMap.Buy();
        var (crystals, inTown) = (Has(ItemTypeEnum.Crystal), BonusMgr.S.GetFurnitureBonus(60));
        Pause(hour);
        Pause(hour);
        PassMidnight();
        // A gift of coins would be worth nothing here.
        Assert.False(IsOpen(UIID.SignPanel));
        TapAndWait(UIID.FurnitureOfflinePanel, "m_BtnCancel");
        // Both pauses are paid in one sum. The jump over midnight adds nothing, as the game was
        // not paused for it.
        Assert.Equal(crystals + 2 * inTown, Has(ItemTypeEnum.Crystal));

        GoTo(0);
        var coins = Coins;
        LeavePanels();
        // The forest also counts the minutes he really played in town, such as the wait for
        // midnight, so up to three more than the two hours are allowed.
        Assert.InRange(Coins - coins, BonusMgr.S.GetTimeBonus(120), BonusMgr.S.GetTimeBonus(123));

        // An hour paused and an hour outside the game, ended by a kill, must reach the town as one
        // sum of 120 minutes.
        Pause(hour);
        Restart(End.Kill, hour);
        LeavePanels();
        GoTo(MapData.FurnitureWorld);
        Play(1);
        Assert.Equal("+" + LongToShortHelper.Long2ShortStr(BonusMgr.S.GetFurnitureBonus(120)),
            TextOf(UIID.FurnitureOfflinePanel, "m_TxtReward"));
    }

    /// <summary>
    /// 7200 frames of 0.1 s are 12 minutes in the dig, reached from the forest and not from the
    /// town, and the town must still count them.
    /// </summary>
    [Fact]
    public void The_town_pays_once_for_the_time_below_ground()
    {
        GoTo(MapData.FurnitureWorld);
        DevelopedMap.Buy();
        GoTo(0);
        World.LoadLittleGame();
        Until(() => IsOpen(UIID.DigGamingPanel));
        Frames(7200, 0.1);
        World.QuitDigGame(null);
        Frames(30);
        Until(IsPlaying);
        LeavePanels();
        GoTo(MapData.FurnitureWorld);
        Assert.Equal("+" + LongToShortHelper.Long2ShortStr(BonusMgr.S.GetFurnitureBonus(12)),
            TextOf(UIID.FurnitureOfflinePanel, "m_TxtReward"));
    }

    /// <summary>
    /// 600 frames of 0.1 s make a minute. The wording of the message depends on how long he dug, so
    /// a short and a long dig are tried.
    /// </summary>
    [Theory]
    [InlineData(1, "Your yard kept earning while you were away.")]
    [InlineData(12, "Plus your crew's pay for the first minutes.")]
    public void After_a_long_dig_the_second_sum_says_what_it_is_for(int minutes, string text)
    {
        World.LoadLittleGame();
        Until(() => IsOpen(UIID.DigGamingPanel));
        Frames(minutes * 600, 0.1);
        World.QuitDigGame(null);
        Frames(30);
        Until(IsPlaying);
        LeavePanels();
        Until(() => Scenes.FindComponents<FloatMessageItem>().Exists(item => item.m_Text!.Text.StartsWith(text)), 3);
    }

    /// <summary>
    /// Both kinds of absence, outside the game and in a pause, come before he has seen the town, so
    /// his first arrival must open no window.
    /// </summary>
    [Fact]
    public void The_town_owes_nothing_for_the_time_before_the_first_visit()
    {
        Restart(End.Quit, hour);
        LeavePanels();
        Pause(hour);
        LeavePanels();
        GoTo(MapData.FurnitureWorld);
        Play(1);
        Assert.False(IsOpen(UIID.FurnitureOfflinePanel));
    }

    /// <summary>
    /// 12100 frames of 0.1 s are 20 full minutes in the town, and the pause adds 30, so one window
    /// must offer 50.
    /// </summary>
    [Fact]
    public void Two_absences_that_end_with_one_arrival_are_paid_together()
    {
        GoTo(MapData.FurnitureWorld);
        Frames(12100, 0.1);
        World.LoadMap(0);
        // The pause has to fall into the journey, before the forest is ready to pay for the first
        // absence.
        Until(() => !World.IsWorldReady);
        Pause(hour / 2);
        Until(IsPlaying);
        Assert.Equal("+" + LongToShortHelper.Long2ShortStr(BonusMgr.S.GetTimeBonus(50)), TextOf(UIID.OfflinePanel, "m_TxtReward"));
    }
}
