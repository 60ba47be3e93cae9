/*
 * Plays through the bonus windows the way a player would: open one, tap, watch the ad if there is
 * one, then compare coins, gems, counters and texts. Several tests set the saved counters first,
 * so that the state of interest is reached without playing up to it. Between a tap and its check
 * time is played, because wheels, rewards and texts need frames to catch up.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class BonusPanelTests : OfferTest
{
    /// <summary>
    /// The wheel counts alike to both sides: 346 is 14 degrees the other way. The limit itself
    /// already belongs to the lower step, so 13.9 still brings four times and 14 brings three.
    /// </summary>
    [Theory]
    [InlineData(0, 4)]
    [InlineData(13.9f, 4)]
    [InlineData(14, 3)]
    [InlineData(346, 3)]
    [InlineData(-28, 2)]
    [InlineData(-41, 2)]
    public void The_middle_of_the_wheel_brings_the_most(float angle, int times) => Assert.Equal(times, WheelPanel.GetTimes(angle));

    [Fact]
    public void The_wheel_stops_for_an_ad_and_pays_what_it_shows()
    {
        SellLogs();
        // Three boxes taken today give this one 30% on top, and the next 40%. A win of 100 would
        // pay 130; the extra is rounded down as in the expected text.
        Bonus.dailyCount = 3;
        var (start, box) = (Coins, BonusMgr.S.GetExtraBonus());
        var panel = Open<BonusPanel>(UIID.BonusPanel);
        Assert.Equal("Your next box today pays 40% more.", panel.m_TxtRewardExtra.Text);
        Tap(panel.m_BtnBoost, 2);
        Play(0.2);
        // Read after the tap has stopped the wheel and before the ad, since the payment must
        // follow the angle that the player saw.
        var angle = panel.m_TrsArrowCenter.LocalAngles.Z;
        var won = box * WheelPanel.GetTimes(angle);
        Assert.StartsWith($"+{won}<size=33><color=#FFD71B>(+{won * 3 / 10})", panel.m_TxtReward.Text);
        WatchAd();
        Assert.Equal((false, 4), (IsOpen(UIID.BonusPanel), Bonus.dailyCount));
        Tap(((RewardAgainPanel)UIMgr.S.FindPanel(UIID.RewardAgainPanel)!).m_BtnGet, 2);
        Play(1);
        // The coins are compared after the second window is answered and its reward has been
        // played out.
        Assert.Equal(start + won + won * 3 / 10, Coins);
    }

    [Fact]
    public void A_drop_box_leads_to_the_wheel_and_whoever_leaves_it_waits_for_the_next_one()
    {
        SellLogs();
        // Makes the box due at once instead of after the usual wait.
        Bonus.leftBonusTime = 0;
        Play(1.5);
        StandAt(Scenes.FindComponent<CoinDropBoxCtrller>()!.Transform.Position, 1);
        // Bubbles out of use stay in the scene on the hidden layer, so the one that can be seen
        // has to be picked.
        Tap(Scenes.FindComponents<BubbleEntry>().Find(bubble => bubble.Object.Layer != Interface.HiddenLayer)!.m_Click);
        Play(1);
        Assert.True(IsOpen(UIID.BonusPanel));
        PressBack();
        // Leaving uses up the box but does not count it as taken, and the wait starts anew.
        Assert.Equal((false, null, 0), (IsOpen(UIID.BonusPanel), Scenes.FindComponent<CoinDropBoxCtrller>(), Bonus.dailyCount));
        Assert.InRange(Bonus.leftBonusTime, 84, 85);
    }

    [Fact]
    public void An_ad_brings_two_minutes_of_boost()
    {
        var panel = Open<QuickenPanel>(UIID.QuickenPanel);
        Assert.Equal(("00:00:00", 0), (panel.m_TxtTime.Text, panel.m_ImgFill.FillAmount));
        Tap(panel.m_BtnBoost);
        WatchAd();
        Play(1);
        // 120 seconds, less what ran during the ad and after it.
        Assert.InRange(WorldInfoMgr.data.boostData.boostLeftTime, 116, 119);
        Assert.Equal((DateFormatHelper.FormatTime(WorldInfoMgr.data.boostData.boostLeftTime, true),
            "Boosts today: 1. The fifth lasts 12 hours."), (panel.m_TxtTime.Text, panel.m_TxtHintCount.Text));

        // What was earned does not depend on the window.
        Tap(panel.m_BtnBoost);
        Play(1);
        UIMgr.S.ClosePanelAsUIID(UIID.QuickenPanel);
        WatchAd();
        Assert.Equal(2, WorldInfoMgr.data.boostData.dailyBoostCount);
    }

    [Fact]
    public void The_fifth_boost_of_a_day_says_that_it_brings_twelve_hours()
    {
        // The ad makes it four, so the window must now announce the fifth.
        WorldInfoMgr.data.boostData.dailyBoostCount = 3;
        var panel = Open<QuickenPanel>(UIID.QuickenPanel);
        Tap(panel.m_BtnBoost);
        WatchAd();
        Assert.EndsWith("+12 h", panel.m_TxtBoost.Text);
    }

    [Fact]
    public void The_gems_of_the_workshop_are_taken_once()
    {
        Bonus.SetGemProviderState();
        (Bonus.gemProvideCount, Bonus.gemProvideTimeTick) = (0, 5);
        var panel = Open<GemProvidePanel>(UIID.GemProvidePanel);
        Assert.False(panel.m_BtnAd.IsInteractable);
        Bonus.gemProvideTimeTick = 1;
        Play(1.5);
        Assert.Equal(("x1", true), (panel.m_TxtReward.Text, panel.m_BtnAd.IsInteractable));
        Tap(panel.m_BtnAd, 2);
        WatchAd();
        Assert.InRange(Gems, 1, 2);
        Assert.False(IsOpen(UIID.GemProvidePanel));
    }

    [Fact]
    public void The_first_ride_is_free_the_next_takes_an_ad_and_a_bought_scooter_none()
    {
        var rides = Listen(EventID.OnPlayerRide);
        Tap(Open<MotoProvidePanel>(UIID.MotoProvidePanel).m_BtnAd, 2);
        Play(1);
        // No ad is waiting, and the ride has begun all the same.
        Assert.Equal((1, 1, null), (rides.Count, Bonus.firstBike, Ad));
        var panel = Open<MotoProvidePanel>(UIID.MotoProvidePanel);
        Assert.True(panel.m_ObjAd.IsActive && !panel.m_ObjFree.IsActive);
        Tap(panel.m_BtnAd);
        WatchAd();
        Assert.Equal((2, false), (rides.Count, IsOpen(UIID.MotoProvidePanel)));
        Tap(Open<MotoProvidePanel>(UIID.MotoProvidePanel).m_BtnPurchase, 2);
        Play(1);
        Assert.Equal((1, false), (Bonus.hasBoughtBike, IsOpen(UIID.MotoProvidePanel)));
    }
}
