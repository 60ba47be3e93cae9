/*
 * Checks when promotions may appear: how often in a day, after which actions, and not over another
 * window. Each test starts from a fresh seasoned game, lets time pass with Play and uses TakeNote
 * to see which offer has come up and to leave it. The stretches of 95 seconds keep offers far
 * enough apart, so the expected lists show the other rules alone.
 */
using System.Collections.Generic;
using Quillmar.Game;
using Tolvane;

namespace Quillmar.Play;

public class PromotionTests : SeasonedGame
{
    public PromotionTests() => StartSeasoned();

    /// <summary>Whatever of them has opened is left again.</summary>
    static UIID? TakeNote(params UIID[] offers)
    {
        // Gives an offer time to appear. Only the first open one, in the order given, is left and
        // returned.
        Play(0.5);
        foreach (var offer in offers)
            if (IsOpen(offer))
            {
                PressBack();
                Play(0.5);
                return offer;
            }
        return null;
    }

    [Fact]
    public void Who_watches_ads_after_signing_in_is_offered_each_bag_once_a_day()
    {
        var offered = new List<UIID?>();
        for (var ad = 0; ad < 5; ad++)
        {
            // The first ad comes before signing in and brings no offer. From the second on they
            // do, one bag every other ad, and the fifth finds both used up.
            if (ad == 1)
            {
                PlayerInfoMgr.data.signData.DoSign();
                TakeNote(UIID.ShopRewardPanel);
            }
            // Nobody likes two offers in a row.
            Play(95);
            Tap(UIID.GamingPanel, "m_BtnQuick");
            Play(1);
            Tap(UIID.QuickenPanel, "m_BtnBoost");
            SitOutAd();
            Tap(SDKUI.AdCard, "m_BtnTake");
            TakeNote(UIID.QuickenPanel);
            offered.Add(TakeNote(UIID.PromotionBagBigPanel, UIID.PromotionBagSmallPanel));
        }
        Assert.Equal([null, UIID.PromotionBagBigPanel, null, UIID.PromotionBagSmallPanel, null], offered);
    }

    [Fact]
    public void A_bag_waits_until_the_prize_of_the_wheel_is_taken()
    {
        PlayerInfoMgr.data.signData.DoSign();
        TakeNote(UIID.ShopRewardPanel);
        Play(95);
        UIMgr.S.OpenPanel(UIID.BonusPanel);
        Play(1);
        Tap(UIID.BonusPanel, "m_BtnBoost");
        SitOutAd();
        Tap(SDKUI.AdCard, "m_BtnTake");
        Play(1);
        // The prize window is up and the bag must not be there yet.
        Assert.Equal((true, false), (IsOpen(UIID.RewardAgainPanel), IsOpen(UIID.PromotionBagBigPanel)));
        Tap(UIID.RewardAgainPanel, "m_BtnGet");
        Play(1);
        Tap(UIID.GamingPanel, "m_BtnQuick");
        Assert.Equal(UIID.QuickenPanel, TakeNote(UIID.QuickenPanel));
        Assert.Equal(UIID.PromotionBagBigPanel, TakeNote(UIID.PromotionBagBigPanel));
    }

    [Theory]
    [InlineData(UIID.PromotionAdChopPanel, new[] { 7, 12 })]
    [InlineData(UIID.PromotionAdBagPanel, new[] { 7, 10 })]
    public void Better_gear_is_offered_twice_a_day_and_never_over_another_window(UIID offer, int[] expected)
    {
        var offered = new List<int>();
        Tap(UIID.GamingPanel, "m_BtnTask");
        for (var use = 1; use <= 20; use++)
        {
            // The first six uses fall while a window is open and bring nothing. Once it is left,
            // the seventh brings the offer at once, and the next comes five or three uses later.
            if (use == 7)
                TakeNote(UIID.SignPanel);
            if (offer == UIID.PromotionAdChopPanel)
                PromotionMgr.S.AddPlayerChopPromoCount();
            else
                PromotionMgr.S.AddPlayerBagPromoCount();
            if (TakeNote(offer) == null)
                continue;
            offered.Add(use);
            Play(95);
        }
        Assert.Equal(expected, offered);
    }

    [Fact]
    public void A_question_about_a_great_moment_comes_later_and_never_over_another_window()
    {
        var isAsked = false;
        EventSystem.S.Send(EventID.OnBuildingUnlock, 0);
        PromotionMgr.S.AskLater(() => isAsked = true);
        // Too early even with no window open.
        Play(55);
        Assert.False(isAsked);
        Tap(UIID.GamingPanel, "m_BtnSetting");
        Play(100);
        Assert.False(isAsked);
        PressBack();
        // The time has long passed by now, so only the open window held the question back.
        Play(3);
        Assert.True(isAsked);
    }
}
