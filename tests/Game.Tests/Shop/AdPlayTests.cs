/*
 * Plays rewarded ads through AdsPlayMgr and the AdCard panel, from the request to the button that
 * ends them. Watch() notes in a list which of its two callbacks came, and Play() lets the time
 * pass in which ads load, run and close. The tests thus depend on the order: wait until an ad is
 * ready, watch, then take or leave.
 */
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class AdPlayTests : YardTest
{
    readonly List<string> heard = [];

    /// <summary>The first ad takes a moment.</summary>
    public AdPlayTests() => Play(4);

    void Watch() => AdsPlayMgr.S.PlayRewardAd("test", _ => heard.Add("reward"), () => heard.Add("nothing"));

    static AdCard Card => (AdCard)UIMgr.S.FindPanel(SDKUI.AdCard)!;

    [Fact]
    public void An_ad_takes_its_time_and_who_leaves_early_gets_nothing()
    {
        var played = Listen(EventID.OnAdPlayed);
        Assert.True(AdsPlayMgr.S.IsRewardReady());
        Watch();
        Play(1);
        Assert.False(AdsPlayMgr.S.IsRewardReady());
        // A faster game must not shorten the ad: after 1 + 13 s only leaving is offered, and the
        // reward comes by 16 s.
        Clock.Scale = 1.5f;
        Play(13);
        Assert.True(Card.m_BtnLeave.Object.IsActive && !Card.m_BtnTake.Object.IsActive);
        Play(2);
        // The end of the ad alone grants nothing; the button must be pressed.
        Assert.Empty(heard);
        Card.m_BtnTake.Clicked.Tell();
        Play(1.5);
        Assert.True(AdsPlayMgr.S.IsRewardReady());
        Watch();
        Play(2);
        Card.m_BtnLeave.Clicked.Tell();
        Play(2);
        LocalAds.S.FailNext();
        Watch();
        Play(1);
        Assert.Equal(["reward", "nothing", "nothing"], heard);
        // Of the three ads only the one watched to its end is counted as played.
        Assert.Single(played);
    }

    /// <summary>A second one is always kept ready.</summary>
    [Fact]
    public void Three_ads_in_a_row_come_almost_without_a_pause()
    {
        foreach (var pause in (double[])[0, 0.3, 6])
        {
            Play(pause);
            Assert.True(AdsPlayMgr.S.IsRewardReady());
            Watch();
            Play(1);
            Card.m_BtnLeave.Clicked.Tell();
        }
        Play(1);
        Assert.Equal(["nothing", "nothing", "nothing"], heard);
    }

    [Fact]
    public void A_ticket_takes_the_place_of_an_ad()
    {
        var played = Listen(EventID.OnAdPlayed);
        PackMgr.S.AddPlayerItem(2, ItemTypeEnum.AdTicket);
        Watch();
        Watch();
        // Tickets pay at once, without any time passing. The third call finds none left and shows
        // an ad. Tickets don't count as played ads.
        Assert.Equal(["reward", "reward"], heard);
        Watch();
        Play(1);
        Assert.NotNull(Card);
        Assert.Equal((0, 0), (PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.AdTicket), played.Count));
    }

    [Fact]
    public void Free_upgrades_rest_for_a_while()
    {
        var locks = Listen(EventID.OnFreqAdLocked);
        AdsPlayMgr.S.SetFreqTimer(5);
        Play(3);
        // A second call during the lock doesn't extend it: it ends 5 s after the first, so at 6 s
        // it is open and each event came once.
        AdsPlayMgr.S.SetFreqTimer(5);
        Play(3);
        Assert.Equal([true, false], locks.Select(args => args[0]));
        Assert.False(AdsPlayMgr.S.isFreqRewardAdLocked);
    }
}
