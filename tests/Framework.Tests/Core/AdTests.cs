/*
 * Checks how ads are loaded, shown, paid and given up. Start fills the tables, starts AdsMgr and
 * lets it preload; the tests then ask for an ad with Request or Ask, play time, and work the
 * AdCard panel as a player would. What follows the ";" in a unit's id is its script, such as a
 * slow load or a failed show. Answers gather in heard as text, and Heard returns and empties them,
 * so each check sees only new ones.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Text;
using System.Threading;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Tests;

/// <summary>Ads without the game around them: units of the stand-in networks, told by their ids how to behave.</summary>
public class AdTests : PanelTest
{
    readonly List<string> heard = [];

    /// <summary>
    /// The panels are built in code and registered under the names that Start gives to UIDataTable.
    /// It happens once for the class, before its first test.
    /// </summary>
    static AdTests()
    {
        Assets.Register("Config/SDKConfig", static () => new SDKConfig());
        Assets.Register("AdDisplayer", () =>
        {
            var panel = Surface("AdDisplayer");
            var displayer = panel.Add<AdDisplayer>();
            displayer.m_MaskImg = panel.Add<Image>();
            displayer.m_LoadingRoot = new("Saw", new RectTransform(), panel);
            return panel;
        });
        Assets.Register("AdCard", () =>
        {
            var panel = Surface("AdCard");
            var card = panel.Add<AdCard>();
            card.m_BtnCard = Part<Button>(panel);
            card.m_BtnLeave = Part<Button>(panel);
            card.m_BtnTake = Part<Button>(panel);
            (card.m_TxtWords, card.m_TxtWait, card.m_TxtNote) = (Part<Label>(panel), Part<Label>(panel), Part<Label>(panel));
            (card.m_ImgFill, card.m_ImgKind) = (Part<Image>(panel), Part<Image>(panel));
            return panel;
        });
    }

    static SceneObject Surface(string name)
    {
        var panel = new SceneObject(name, new RectTransform().Fill());
        panel.Add<Canvas>();
        panel.Add<TouchCaster>();
        return panel;
    }

    static T Part<T>(SceneObject panel) where T : SceneComponent, new() =>
        new SceneObject(typeof(T).Name, new RectTransform(100, 100), panel).Add<T>();

    /// <summary>All units serve the interface "Ads", which is shown in one spot.</summary>
    /// <param name="spot">On, pays when off, interval, own clock, longest wait.</param>
    static void Start(string spot, params (int Type, string Network, int Ecpm, string Id)[] units)
    {
        UIDataTable.AddPanelData(SDKUI.AdDisplayer, typeof(AdDisplayer), "AdDisplayer", singleton: false, cacheCount: 1);
        UIDataTable.AddPanelData(SDKUI.AdCard, typeof(AdCard), "AdCard");
        // The id serves as both name and key of the unit, so a script in it reaches the network.
        TDAdConfigTable.RefreshDataList([.. units.Select(static unit =>
            new AdsUnitConfig(unit.Id, unit.Type, "Ads", unit.Network, unit.Ecpm, unit.Id, ""))]);
        // The table is text with tabs between the columns: names, types, names again, then one
        // row. Every space becomes a tab, so the spot's five values, written with spaces, fall
        // into the last five columns.
        const string names = "Id AdInterface0 IsEnable RewardWhenDisable TimeInterval TimeIntervalGroup MaxWaitTime";
        var table = $"{names}\nstring string bool bool int int int\n{names}\nspot Ads {spot}\n";
        TDAdPlacementTable.Parse(Encoding.UTF8.GetBytes(table.Replace(' ', '\t')));
        // The tables have to be filled before this, as the manager builds its interfaces and units
        // from them. Preloading comes last, when the units exist.
        AdsMgr.S.Init();
        AdsMgr.S.InitAllAdData();
        AdsMgr.S.PreloadAllAd();
    }

    const string Plain = "true false 0 0 0";

    static AdInterface Ads => AdsMgr.S.GetAdInterface("Ads")!;
    /// <summary>
    /// One state for each unit, in the order in which the interface keeps them: highest Ecpm first,
    /// whatever the order given to Start.
    /// </summary>
    static AdState[] States => [.. Ads.GetHandlerList().Select(unit => unit.adState)];
    static AdCard? Card => (AdCard?)Panels.FindPanel(SDKUI.AdCard);

    /// <summary>
    /// The answer is written as shown, rewarded, clicked and reward id, for example "True False
    /// False gems" for an ad that was closed too early.
    /// </summary>
    void Request(bool force = false) => AdDisplayer.Builder().SetPlacementID("spot").SetRewardID("gems").SetForceShow(force)
        .SetOnAdShowResultCallback((isShown, isRewarded, isClicked, id) =>
            heard.Add($"{isShown} {isRewarded} {isClicked} {id}")).Show("tag");

    /// <summary>
    /// Joins the answers since the last call. A second answer to one request would show up as one
    /// more entry after a comma.
    /// </summary>
    string Heard()
    {
        var news = string.Join(", ", heard);
        heard.Clear();
        return news;
    }

    /// <summary>
    /// Plays frames of 0.05 s until the condition holds, and none if it holds already. When the
    /// time is up the test fails with the states of all units, which tells where loading got stuck.
    /// </summary>
    static void Until(Func<bool> isTrue, double seconds)
    {
        for (var end = Clock.RealNow + seconds; !isTrue(); Frames(1, 0.05))
            Assert.True(Clock.RealNow < end, string.Join(" ", States));
    }

    /// <summary>Whatever the network does, the player gets one answer and one reward at most, and then the next ad.</summary>
    [Theory]
    [InlineData("max", "", 17, "True True False gems", 1)]
    [InlineData("max", "", 5, "True False False gems")]
    [InlineData("max", ";show=fail:1", 17, "False False False gems")]
    [InlineData("max", ";show=silent:1", 17, "False False False gems")]
    [InlineData("max", ";reward=late", 17, "True True False gems", 1)]
    [InlineData("max", ";reward=twice", 17, "True True False gems", 1)]
    [InlineData("pellumo", "", 17, "True True False gems", 1)]
    [InlineData("pellumo", ";show=fail:1", 17, "True False False gems")]
    [InlineData("pellumo", ";show=silent:1", 17, "False False False gems")]
    [InlineData("pellumo", ";reward=twice", 17, "True True False gems", 1)]
    public void An_ad_has_one_end(string network, string script, double watched, string expected, int rewards = 0)
    {
        // The script is part of the unit's id; in ";show=fail:1" the 1 limits the trouble to the
        // first show.
        Start(Plain, (AdType.RewardedVideo, network, 10, "unit" + script));
        Until(() => Ads.isAdReady, 6);
        // The second round proves that the first left nothing behind that would block or spoil the
        // next ad.
        for (var i = 1; i <= 2; i++)
        {
            Request();
            Play(watched);
            // Card is null if the ad never opened; closing nothing is fine here.
            Panels.ClosePanel(Card);
            Play(1);
            // A show that goes wrong does so only once, so the second round brings a whole ad with
            // its reward.
            Assert.Equal(i == 2 && script.StartsWith(";show") ? "True True False gems" : expected, Heard());
            // Neither the flag that keeps other ads away nor the displayer's mask may outlive the
            // ad, or the game would stay blocked.
            Assert.Equal((false, false), (AdInterface.m_IsAnyFullScreenAdShowing, Panels.IsPanelWanted(SDKUI.AdDisplayer)));
            Until(() => Ads.isAdReady, 6);
        }
        // The saved count must match the answers: one for scripts that spoil only the first show,
        // otherwise both rounds or none. A reward told twice by the network still counts once.
        Assert.Equal(script.StartsWith(";show") ? 1 : 2 * rewards, Preferences.GetInt(AdsAnalysisDefine.REWARD_SHOW_COUNT));
        // Here the reward comes after the ad was closed. It is paid all the same, but leaves a
        // line in the log.
        if (script.EndsWith("late"))
            ExpectLog("after AdClose");
    }

    [Theory]
    [InlineData(13, false)]
    [InlineData(14, true)]
    public void A_tap_that_comes_a_moment_too_early_does_not_cost_the_reward(double watched, bool stays)
    {
        Start(Plain, (AdType.RewardedVideo, "max", 10, "unit"));
        Until(() => Ads.isAdReady, 6);
        Request();
        Until(() => Card != null, 2);
        Play(watched);
        // After 13 seconds the tap closes the ad. After 14 the reward is so near that the tap is
        // ignored and the card stays.
        Card!.m_BtnLeave.Clicked.Tell();
        Play(1);
        Assert.Equal(stays, Card != null);
    }

    /// <summary>It says no more than it must.</summary>
    sealed class TersePlayer : AdFullScreenHandler
    {
        /// <summary>
        /// Ready depends on the state alone, which HandleOnAdLoaded sets; loading and showing
        /// merely claim to have begun.
        /// </summary>
        public override bool isAdReady => adState == AdState.Loaded;
        protected override bool DoPreLoadAd() => true;
        protected override bool DoShowAd() => true;
    }

    [Fact]
    public void A_network_that_does_not_tell_when_an_ad_opens_may_show_it_to_the_end()
    {
        // The regular unit never gets an ad, so only the player added below can serve the request.
        Start(Plain, (AdType.RewardedVideo, "max", 10, "unit;fail=nofill"));
        var player = new TersePlayer();
        // Config, adapter and interface are set by hand, in place of what the manager does for
        // units from the table. They must be there before the first news arrives.
        player.SetAdConfig(TDAdConfig.Of(new("terse", AdType.RewardedVideo, "Ads", "max", 10, "terse", "")));
        player.BindAdapter(AdsMgr.S.GetAdAdapter("max")!);
        player.SetAdInterface(Ads);
        Ads.GetHandlerList().Add(player);
        player.HandleOnAdLoaded();
        Frames(2);
        Request();
        Play(30);
        // No news of an opening came for 30 seconds, yet the ad is not given up, as it may be
        // running. Only the reward and the closing bring the answer.
        Assert.Equal(("", AdState.Showing), (Heard(), player.adState));
        player.HandleOnAdRewarded();
        player.HandleOnAdClosed();
        Play(1);
        Assert.Equal("True True False gems", Heard());
    }

    [Fact]
    public void News_that_a_silent_ad_has_loaded_may_come_late_and_the_game_goes_on()
    {
        Start(Plain, (AdType.RewardedVideo, "max", 10, "unit;show=silent:1"));
        Until(() => Ads.isAdReady, 6);
        Request();
        Until(() => States[0] == AdState.Showing, 2);
        // The unit is showing but silent when news of a finished load comes in. This must not
        // cancel the wait for the show, or the request would never be answered and the mask would
        // stay.
        Ads.GetHandlerList()[0].HandleOnAdLoaded();
        Play(6);
        Assert.Equal(("False False False gems", false), (Heard(), Panels.IsPanelWanted(SDKUI.AdDisplayer)));
    }

    [Theory]
    [InlineData("false true 0 0 0", 4, "True True False gems")]
    [InlineData("false false 0 0 0", 4, "False False False gems")]
    [InlineData("true false 60 0 0", 4, "False False False gems")]
    [InlineData("true false 60 0 0", 4, "True False False gems", true)]
    [InlineData("true false 0 0 0", 1, "False False False gems")]
    [InlineData("true false 0 0 2", 0.5, "False False False gems")]
    [InlineData("true false 0 0 5", 0.5, "True False False gems")]
    public void A_spot_decides_whether_it_shows_an_ad(string spot, double wait, string expected, bool force = false)
    {
        // The spot is off, off but paying, limited by an interval of 60 seconds, or short of an
        // ad. After 4 seconds an ad is ready; after 0.5 or 1 it is not, and then the longest wait
        // decides: 2 seconds are too few, 5 are enough.
        Start(spot, (AdType.RewardedVideo, "max", 10, "unit"));
        Play(wait);
        Request(force);
        // Two taps are one wish.
        Request(force);
        Play(5);
        // An open card and the answer "True False False" belong together: the ad was shown, but 5
        // seconds are too short for the reward.
        Assert.Equal(expected.StartsWith("True False"), Card != null);
        Panels.ClosePanel(Card);
        Play(1);
        // The second request is refused while the first is still open, so its refusal stands first
        // in the list and the real answer second.
        Assert.Equal("False False False gems, " + expected, Heard());
    }

    [Fact]
    public void Failures_in_a_row_make_the_pause_longer_until_an_ad_comes()
    {
        Start(Plain, (AdType.RewardedVideo, "max", 10, "unit;fail=nofill:12"));
        var pauses = new List<int>();
        // Each round waits for a new attempt, then for its outcome, and then measures how long the
        // unit rests as failed.
        while (!Ads.isAdReady)
        {
            // The limit of 70 seconds lies above the longest pause, 64, so a pause that grows too
            // far fails the test.
            Until(() => States[0] != AdState.Failed, 70);
            Until(() => States[0] is AdState.Failed or AdState.Loaded, 6);
            var since = Clock.RealNow;
            Until(() => States[0] != AdState.Failed, 70);
            pauses.Add((int)Math.Round(Clock.RealNow - since));
        }
        // Twelve failures give twelve pauses, from 10 seconds up by 5 each. The twelfth would be
        // 65 but is held at 64. The 0 belongs to the attempt that loaded, where no pause follows.
        Assert.Equal([10, 15, 20, 25, 30, 35, 40, 45, 50, 55, 60, 64, 0], pauses);
        Assert.Equal(5, Preferences.GetInt("s_ad_max_failed"));
    }

    [Fact]
    public void Each_network_loads_one_ad_at_a_time_down_to_its_best_and_the_best_of_all_is_shown()
    {
        // Sorted by Ecpm the units are first (50), second (40), third (30) and last (20); the
        // states below are in this order.
        Start(Plain, (AdType.RewardedVideo, "max", 30, "third"), (AdType.RewardedVideo, "pellumo", 40, "second;load=4"),
            (AdType.RewardedVideo, "max", 50, "first"), (AdType.RewardedVideo, "pellumo", 20, "last"));
        Play(2.9);
        // Loading begins about 3 seconds after the start, so nothing may have moved yet.
        Assert.Equal([AdState.NONE, AdState.NONE, AdState.NONE, AdState.NONE], States);
        Play(0.3);
        // Each network begins with its own best unit: max with first, pellumo with second.
        Assert.Equal([AdState.Loading, AdState.Loading, AdState.NONE, AdState.NONE], States);
        Play(3);
        // The second network does not wait for its slow ad; the first one has what it wants.
        Assert.Equal([AdState.Loaded, AdState.Loading, AdState.NONE, AdState.Loading], States);
        Play(30);
        // The third unit is never loaded, because its network already holds a better one.
        Assert.Equal([AdState.Loaded, AdState.Loaded, AdState.NONE, AdState.Loaded], States);
        Request();
        Play(1);
        // Of three loaded ads the one with the highest Ecpm is taken; the others stay loaded for
        // later requests.
        Assert.Equal([AdState.Showing, AdState.Loaded, AdState.NONE, AdState.Loaded], States);
        Assert.Equal("full screen ad is showing", Ads.GetAdNotReadyReason());
    }

    [Fact]
    public void A_banner_is_renewed_in_place_and_replaced_when_it_does_not_come()
    {
        Start(Plain, (AdType.Banner, "pellumo", 20, "slow;load=7"), (AdType.Banner, "pellumo", 10, "quick"));
        AdsMgr.S.ShowBannerAd("spot", AdSize.Banner, AdPosition.Bottom, 0, 0, force: false);
        // The better unit needs 7 seconds to load. Until about 5 nothing is shown, and then the
        // cheaper unit takes its place.
        Play(4.9);
        Assert.Null(Shown());
        Play(1);
        Assert.Equal("Ad: quick", Shown());
        Play(25);
        // Half a minute on there is still a banner, and the same one, though it has been renewed
        // meanwhile.
        Assert.Equal("Ad: quick", Shown());
        // Takes away the banner on screen, and also keeps the unforced request below from bringing
        // a new one in the 7 seconds after it.
        AdsMgr.S.isNoAdsMode = true;
        Play(1);
        Assert.Null(Shown());
        AdsMgr.S.ShowBannerAd("spot", AdSize.Banner, AdPosition.Bottom, 0, 0, force: false);
        Play(7);
        Assert.Null(Shown());

        // Finds the banner by the words on its label; null means that none is on the screen.
        static string? Shown() => Scenes.FindComponents<Label>().Find(label => label.Text.StartsWith("Ad: "))?.Text;
    }

    [Fact]
    public void A_mixed_ad_that_is_taken_away_leaves_room_for_others()
    {
        Start(Plain, (AdType.MixView, "pellumo", 10, "unit"));
        Until(() => Ads.isAdReady, 6);
        Assert.True(Ads.ShowAd(""));
        // Such an ad does not end by itself: after 10 seconds it still holds the flag that keeps
        // other full screen ads away.
        Play(10);
        Assert.True(AdInterface.m_IsAnyFullScreenAdShowing);
        // Hiding frees the flag at once, without a frame, and the unit then loads its next ad.
        Ads.HideAd();
        Assert.False(AdInterface.m_IsAnyFullScreenAdShowing);
        Until(() => Ads.isAdReady, 6);
    }

    [Fact]
    public void What_networks_tell_on_their_threads_arrives_in_order_on_the_main_thread()
    {
        Start(Plain, (AdType.RewardedVideo, "max", 10, "unit"));
        var (main, told) = (Environment.CurrentManagedThreadId, new List<(int Number, int Thread)>());
        var network = new Thread(() =>
        {
            for (var i = 0; i < 500; i++)
            {
                // All closures of a for loop share i; the copy gives each message its own number.
                var number = i;
                AdCallbacks.Post(() => told.Add((number, Environment.CurrentManagedThreadId)));
            }
            // The order decides: the other way around, the unit would rest.
            Ads.GetHandlerList()[0].HandleOnAdFailedToLoad("No fill");
            Ads.GetHandlerList()[0].HandleOnAdLoaded();
        });
        network.Start();
        // The main thread goes on with its frames while the other one posts, so messages arrive in
        // the middle of the work as well as between frames.
        while (network.IsAlive)
            Frames(1, 0.001);
        // What was posted after the last frame of the loop is still waiting and needs a frame to
        // be delivered.
        Frames(2);
        // Nothing is lost or swapped, and each message ran on the main thread. Therefore the list
        // needs no lock.
        Assert.Equal(Enumerable.Range(0, 500).Select(number => (number, main)), told);
        Assert.Equal([AdState.Loaded], States);
    }

    /// <summary>
    /// The way the game itself asks for ads: one call when the reward is earned, with whether the
    /// ad was clicked, and another when there is none.
    /// </summary>
    void Ask(string inter, string placement) =>
        CustomExtensions.PlayAd("tag", clicked => heard.Add("done " + clicked), () => heard.Add("failed"), inter, placement);

    [Fact]
    public void The_game_hears_only_of_earned_rewards()
    {
        Start(Plain, (AdType.RewardedVideo, "max", 10, "unit"));
        CustomExtensions.SetAdCommonCallback(() => heard.Add("common"));
        Until(() => Ads.isAdReady, 6);
        // The spot is not in the table, so the request fails at once and leaves a line in the log.
        Ask("Ads", "nowhere");
        ExpectLog("Invalid First AD PlacementID.");
        Ask("Ads", "spot");
        Play(1);
        // A tap on the card itself counts as a click on the ad, which is why the answer below is
        // "done True".
        Card!.m_BtnCard.Clicked.Tell();
        Play(15);
        Panels.ClosePanel(Card);
        Play(1);
        // The common callback follows the earned reward only; the failed request before did not
        // call it.
        Assert.Equal("failed, done True, common", Heard());
    }

    [Fact]
    public void Without_an_ad_the_player_is_told_now_and_then()
    {
        var tips = 0;
        EngineLog.Written += Count;
        Play(20);
        // The requests come 0, 1, 3 and 19 seconds after the first. Each is answered as failed,
        // but only the first and the last show the tip, as the two between follow too soon.
        foreach (var wait in new[] { 0, 1, 2, 16 })
        {
            Play(wait);
            Ask("Reward0", "spot");
        }
        // The log outlives this test, so the listener has to go, or it would count lines of other
        // tests.
        EngineLog.Written -= Count;
        Assert.Equal("failed, failed, failed, failed", Heard());
        Assert.Equal((2, 2), (tips, Preferences.GetInt("s_ad_not_ready")));

        // The text of the tip is not in the language table, so each attempt to show it leaves this
        // line in the log, and counting the lines counts the tips.
        void Count(string text, string stack, LogKind kind) => tips += text.Contains("Can't find key AD_Not_Ready") ? 1 : 0;
    }
}
