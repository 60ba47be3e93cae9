/*
 * Checks the way of an event from the hub and the advertising code to the analytics services,
 * which are replaced by recorders. Most tests call StartServices, cause events and then read what
 * arrived through Calls, Events, Tracked and Parameters. Settings and a simulated clock have to be
 * in place before StartServices. Counters and sums lie in Preferences, and Statics.Reset stands
 * for a restart of the game, after which only stored values can still be there.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Tests;

public class AnalyticsTests : ServiceTest
{
    /// <summary>
    /// Most events here go to this one service, whose calls Tracked and Parameters read.
    /// </summary>
    const int Mask = ZOVA.ThinkingData;

    [Fact]
    public void Events_reach_the_services_of_their_mask_and_are_counted_in_any_case()
    {
        SDKMgr.S.Init();
        // Comes before the frames the services need to start. No service gets it, but it is
        // counted.
        Hub.CustomEvent("early", ZOVA.ALL);
        Frames(8);
        // The second value for "a" is refused and logged, so the event carries 1.
        Hub.ResetEventMap().AddEventParam("a", 1).AddEventParam("a", 2).CustomEventDic("both", ZOVA.ThinkingData | ZOVA.Appsflyer);
        ExpectLog("AddEventParam Error: key = a value = 2");
        Hub.CustomEvent("nobody", ZOVA.NONE);
        Hub.CustomEvent("labelled", Mask, "x");
        // The service's own start event is taken out, leaving those of the test.
        Assert.Equal("both labelled", Tracked("").Replace("s_thinkingdata_init ", ""));
        Assert.Equal("both", Events("appsflyer", "SendEvent", ""));
        // s_event_times is the number of earlier sendings, so it is 0 for the first.
        Assert.Equal((1, 0), (Parameters("both")["a"], Parameters("both")["s_event_times"]));
        Assert.Equal("x", Parameters("labelled")["description"]);
        Assert.All(["early", "nobody", "both", "labelled"], static name => Assert.Equal(1, Preferences.GetInt(name)));

        // With this tag an event without parameters is dropped and not even counted, while one
        // that brings its own map, though empty, still goes out.
        Hub.SetFakeUserTag(true);
        Hub.CustomEventDic("muted", Mask);
        Hub.CustomEventDic("open", Mask, []);
        Assert.Equal(("", "open", 0), (Tracked("muted"), Tracked("open"), Preferences.GetInt("muted")));
    }

    [TMonoSingleton("[App]/ApplicationMgr")]
    sealed class TestApplication : AbstractApplicationMgr<TestApplication>;

    sealed class SlowServiceConfig : FacebookDataConfig
    {
        /// <summary>
        /// The adapter is found by its class name. FullName writes a nested class as Outer+Inner,
        /// the form that reflection expects.
        /// </summary>
        public override string adapterClassName => typeof(SlowService).FullName!;
    }

    /// <summary>Sends what it was told only at the end.</summary>
    sealed class SlowService : IDataAnalysisAdapter
    {
        readonly List<string> held = [];

        public int GetPlatformEnum() => ZOVA.Facebook;
        public bool InitWithConfig(SDKConfig config, SDKAdapterConfig? adapterConfig) => true;
        public void CustomEvent(string eventID, object? label) => held.Add(eventID);
        /// <summary>
        /// Sends everything in one call, so the test sees whether quitting reaches the adapter, and
        /// how often.
        /// </summary>
        public void OnApplicationQuit() => LocalService.Friends.Call("SendAll", string.Join(" ", held));
    }

    [Fact]
    public void What_a_service_holds_back_is_sent_at_the_end()
    {
        // Touches S so that the application object exists by the time the game closes.
        Assert.NotNull(TestApplication.S);
        // Has to be set before StartServices, which creates the adapters from these settings.
        SDKConfig.S.dataAnalysisConfig.facebookConfig = new SlowServiceConfig();
        StartServices();
        Hub.CustomEvent("late", ZOVA.Facebook);
        App.Close();
        Assert.Equal(["friends SendAll late"], Calls("friends", "SendAll").Select(static call => call.ToString()));
    }

    [Fact]
    public void Services_get_their_settings_and_nobody_reads_the_secret_ones()
    {
        var services = SDKConfig.S.dataAnalysisConfig;
        services.adjustAdapterConfig =
            new() { appToken = "token1", needsCost = true, secretId = 77, urlStrategy = AdjustUrlStrategy.India };
        services.appsflyerConfig.appKey = "key1";
        StartServices();
        var start = Calls("adjust", "Start").Single();
        var settings = (Dictionary<string, object?>)start.Arguments[1]!;
        // Keys travel as a Secret, whose Value gives the text. The enum value India becomes the
        // lower-case "india".
        Assert.Equal(("token1", true, "india"), (((Secret)start.Arguments[0]!).Value, settings["needsCost"], settings["urlStrategy"]));
        var key = Calls("appsflyer", "Start").Single();
        Assert.Equal("key1", ((Secret)key.Arguments[0]!).Value);
        // Compares the printed form of the calls, in which neither the keys nor the secret number
        // may show.
        Assert.DoesNotMatch("token1|key1|77", $"{start} {key}");
    }

    [Fact]
    public void Some_events_are_sent_only_now_and_then()
    {
        Clock.Simulate(new(2026, 5, 4, 12, 0, 0));
        StartServices();
        for (var i = 0; i < 4; i++)
        {
            // The limit of 1 gives the numbers 0 and 1 a suffix of their own. Later events go out
            // under the plain name, hence n_0 n_1 n n.
            Hub.CustomAutoSuffixEvent("n", Mask, 1);
            Hub.CustomEventLifeCircleSingle("life", Mask);
            // Sent once for each label, so four calls with "a", "a", "b", "b" give two events. The
            // daily event below does the same with "" and "a".
            Hub.CustomEventSingleton("run", Mask, i < 2 ? "a" : "b");
            Hub.CustomEventDailySingle("day", Mask, i < 2 ? "" : "a");
        }
        Assert.Equal(("n_0 n_1 n n", "life", "run run", "day day"), (Tracked("n"), Tracked("life"), Tracked("run"), Tracked("day")));
        // The number behind the label is the day since the first start, which is 0 here.
        Assert.Equal("a_0", Parameters("day")["description"]);

        // Forty-five days later, and not only once.
        SavedGame.Save();
        Statics.Reset();
        // Earlier in the day than the first start, so less than 45 times 24 hours have passed. The
        // expected 45 shows that calendar days are counted.
        Clock.Simulate(new(2026, 6, 18, 1, 0, 0));
        StartServices();
        Hub.CustomEventLifeCircleSingle("life", Mask);
        // With max the day stops at 30, so day 45 is told as a_30.
        Hub.CustomEventDailySingle("day", Mask, "a", max: true);
        Hub.CustomEventWithDate("date", Mask);
        // The first is empty because "life" was already sent in the run before.
        Assert.Equal(("", "a_30", "45"), (Tracked("life"), Parameters("day")["description"], Parameters("date")["description"]));
    }

    [Fact]
    public void Static_parameters_and_durations_go_out_with_an_event()
    {
        StartServices();
        Hub.SetStaticEvtParaDict(new() { ["world"] = 3 });
        // Starts a clock for "ad". The first event of that name takes the duration along and ends
        // the measuring, so the second has none.
        Hub.BeginTrackTimeEvent("ad", Mask);
        Play(2);
        Hub.CustomEvent("ad", Mask);
        Hub.CustomEvent("ad", Mask);
        var sent = Calls("thinkingdata", "Track").Where(static call => (string)call.Arguments[0]! == "ad")
            .Select(static call => (Dictionary<string, object?>)call.Arguments[1]!).ToArray();
        // Rounded, because the two seconds are a sum of many frames.
        Assert.Equal((2.0, 3, false), (Math.Round((double)sent[0]["#duration"]!, 3), sent[0]["world"], sent[1].ContainsKey("#duration")));

        // The event's own value of 1 wins over the static 3, and the refused one is logged.
        Hub.CustomEventDic("own", Mask, new() { ["world"] = 1 });
        ExpectLog("AddEventParam Error");
        Assert.Equal(1, Parameters("own")["world"]);
    }

    /// <summary>
    /// In the first row 0.004 lies below the step of 0.005 and the sum of 0.006 passes it. In the
    /// second a single payment passes six steps, and each is reported.
    /// </summary>
    [Theory]
    [InlineData("0.004 0.002", 1, "0_005")]
    [InlineData("0.06", 7, "0_005 0_01 0_02 0_03 0_04 0_05")]
    public void Income_from_ads_is_reported_step_by_step(string income, int dailySteps, string steps)
    {
        const string Name = "s_ad_target_revenue_";
        var heard = new List<double>();
        StartServices();
        // Registered before the first payment, so that no step is missed.
        EventSystem.S.Register(SDKEventID.OnAdRevenueStep, (_, args) => heard.Add((double)args[0]));
        foreach (var revenue in income.Split(' '))
            AdValueEvtMgr.S.RecordAdRevenue(Helper.String2Double(revenue));
        Assert.Equal(steps, Events("appsflyer", "SendEvent", Name).Replace(Name, ""));
        // Turns a name such as 0_005 back into 0.005. Listeners in the game must hear the same
        // steps in the same order.
        Assert.Equal(steps.Split(' ').Select(static step => Helper.String2Double(step.Replace('_', '.'))), heard);
        Assert.Equal(dailySteps, Events("appsflyer", "SendEvent", "s_ad_arpu").Split(' ').Length);
    }

    [Fact]
    public void The_days_income_begins_anew_once_however_long_the_player_was_away()
    {
        Clock.Simulate(new(2026, 5, 4, 12, 0, 0));
        StartServices();
        AdValueEvtMgr.S.RecordAdRevenue(0.5);
        // From noon this leads to midnight, nine and a half days later.
        Clock.ShiftCalendar(TimeSpan.FromDays(9.5));
        for (var i = 0; i < 3; i++)
            AdValueEvtMgr.S.RecordAdRevenue(0.004);
        // The first payment after the absence still counts for the old day.
        Assert.Equal("0.008", Preferences.GetText("ad_arpu_key"));
        // The next reset keeps the hour of the first start. At midnight that is the coming noon,
        // reached by going over all the missed days at once.
        Assert.Equal("05/14/2026 12:00:00", Preferences.GetText("ad_arpu_reset_time_key"));
    }

    [Fact]
    public void What_ads_have_earned_outlives_a_crash()
    {
        StartServices();
        AdValueEvtMgr.S.RecordAdRevenue(0.11);
        // Gives the game time to store the sum.
        Frames(2);
        // It reaches no step.
        AdValueEvtMgr.S.RecordAdRevenue(0.005);
        Frames(2);
        // No SavedGame.Save comes before this, unlike in the test of a proper restart. What is
        // read below must have been stored while the game ran.
        Statics.Reset();
        // The total is 0.11 + 0.005. The second sum was emptied when 0.11 passed its step, so it
        // holds only the later payment.
        Assert.Equal(("0.115", "0.005"), (Preferences.GetText("ad_total_revenue_key"), Preferences.GetText("ad_taichi_revenue")));
    }

    [Fact]
    public void A_paid_ad_is_told_in_all_the_ways()
    {
        StartServices();
        Play(1);
        var logger = new AdEventLogger(2) { isEnable = true };
        var info = new AdHandlerInfo
        {
            adType = 2, adInfo = new("unit", "AppLovin", NetworkPlacement: "spot", AdFormat: "rewarded", Revenue: 0.02),
        };
        logger.LogRevenue(new(), info);
        var told = Parameters("s_ad_revenue");
        Assert.Equal(("unit", 0.02, "USD"), (told["ad_unit_id"], told["value"], told["currency"]));
        // ToDictionary throws on a repeated key, so this also demands that no cloud event was sent
        // twice.
        var cloud = Calls("cloud.analytics", "LogEvent")
            .ToDictionary(static call => (string)call.Arguments[0]!, static call => (Dictionary<string, object?>)call.Arguments[1]!);
        var ad = cloud["w_ad_imp"];
        // The 20 is the income for a thousand views: 0.02 times 1000.
        Assert.Equal(("20", "5", "4", "unit", 2L), (ad["m_ecpm"], ad["sdk_name"], ad["m_sdk_name"], ad["m_pid"], ad["type"]));
        Assert.Equal(0.02, cloud["s_ad_taichi_0_01"]["af_revenue"]);
        Assert.EndsWith("ad_type: rewarded, placement: }", Calls("appsflyer", "LogAdRevenue").Single().ToString());
        var sent = ServiceRecorder.Calls.Length;
        // A negative income is taken as unknown, and not one more call may go out.
        info.revenue = -1;
        logger.LogRevenue(new(), info);
        Assert.Equal(sent, ServiceRecorder.Calls.Length);
    }

    [Theory]
    [InlineData(0, 0, 0, "")]
    [InlineData(5, 1, 1, "s_ad_target_times_1")]
    [InlineData(1, 5, 5, "s_ad_target_times_1 s_ad_target_times_5")]
    public void Shown_ads_are_counted_unless_they_lie_beside_the_game(int type, int count, int total, string steps)
    {
        StartServices();
        // The first row records one view as well, since Max lifts 0 to 1. The total still stays 0,
        // because type 0 isn't counted. Five views at once pass both the step of 1 and that of 5.
        AdValueEvtMgr.S.RecordAdTimes(type, Math.Max(1, count));
        Assert.Equal((total, steps), (Preferences.GetInt("ad_total_count_key"), Events("appsflyer", "SendEvent", "s_ad_target_times")));
    }

    [Fact]
    public void Where_the_player_came_from_is_told_once_for_each_answer()
    {
        StartServices();
        var service = AppsFlyerInstance.S;
        const string First = """{"media_source":" Banner ","adset":"spring","campaign_id":"7"}""";
        service.onConversionDataSuccess(First);
        // The same answer again is ignored, and the damaged one after it only leaves a log entry.
        service.onConversionDataSuccess(First);
        service.onConversionDataSuccess("{damaged");
        ExpectLog("onConversionDataSuccess:");
        var told = Parameters("s_appsflyer_attribute");
        Assert.Equal(("s_appsflyer_attribute", "7", false),
            (Tracked("s_apps"), told["s_campaign_id"], told.ContainsKey("pre_conversion_data")));
        // A different answer is reported again and carries the text of the previous one along.
        service.onConversionDataSuccess("""{"af_status":"Organic"}""");
        Assert.Equal(First, Parameters("s_appsflyer_attribute")["pre_conversion_data"]);
        // Values are trimmed and put in lower case, so " Banner " arrives as "banner".
        Assert.Equal(["banner", "spring", "organic"], Calls("thinkingdata", "UserSet")
            .Select(static call => ((Dictionary<string, object?>)call.Arguments[0]!).Values.Single()));
    }

    /// <summary>
    /// The campaign name sits in a JSON text inside another one. If that can't be read, the
    /// network's name alone is told.
    /// </summary>
    [Theory]
    [InlineData("""{"fb_install_referrer":"{\"campaign_name\":\"May\"}"}""", "Facebook May")]
    [InlineData("{", "Facebook")]
    public void An_advertisement_on_the_social_network_names_itself(string referrer, string told)
    {
        AdjustDataAdapter.Attribution = new() { network = "Unattributed", fbInstallReferrer = referrer };
        // With this service silent, the answer has to come from the Adjust attribution set above.
        LocalService.Appsflyer.Outcome = Outcome.Silence;
        StartServices();
        Play(20);
        if (referrer == "{")
            ExpectLog("Json");
        // Leaves out the maps whose first key starts with "prop_", as they don't tell where the
        // player came from.
        var properties = Calls("thinkingdata", "UserSet").Select(static call => (Dictionary<string, object?>)call.Arguments[0]!)
            .Where(static map => !map.Keys.First().StartsWith("prop_"));
        Assert.Equal(told, string.Join(" ", properties.Select(static map => map.Values.Single())));
        Assert.Equal(referrer, Parameters("FB_INSTALL_REF")["prop_data"]);
    }

    [Fact]
    public void A_service_that_never_knows_is_asked_four_times()
    {
        LocalService.Adjust.Outcome = Outcome.Silence;
        StartServices();
        // Long enough for further questions, so the count shows that the asking stops after four.
        Play(120);
        Assert.Equal(4, Calls("adjust", "GetAttribution").Count);
    }

    [Fact]
    public void A_slow_game_is_reported_five_times_a_run()
    {
        StartServices();
        Play(6);
        for (var i = 0; i < 7; i++)
        {
            // At 15 frames a second this is 1.6 seconds of slowness, not yet enough for a report.
            // The check therefore expects only those of earlier rounds: 0, 1, 2 and so on, up to
            // 5.
            Frames(24, 1.0 / 15);
            // RemoveEmptyEntries matters in the first round, where an empty text would otherwise
            // count as one event.
            Assert.Equal(Math.Min(5, i), Events("thinkingdata", "Track", "s_fps").Split(' ', StringSplitOptions.RemoveEmptyEntries).Length);
            // One more second makes the slowness long enough. The ninety ordinary frames then let
            // the game recover, so the next round counts as a new case.
            Frames(15, 1.0 / 15);
            Frames(90);
        }
    }

    [Fact]
    public void Panels_and_deeds_are_counted_in_several_ways()
    {
        StartServices();
        for (var i = 0; i < 2; i++)
            Hub.LogPanelOpen("ShopPanel", Mask, PanelEventLogType.Mix);
        // The first opening sends three events and the second only two, because SinglePanelEvent
        // goes out once for a panel.
        Assert.Equal("s_panel_open SinglePanelEvent PanelEvent s_panel_open PanelEvent", Tracked("").Replace("s_thinkingdata_init ", ""));
        // An action without an interval is refused and not counted, so the count below starts at
        // zero.
        Assert.False(SatoriEvtDefine.AddPlayerActionCount("chop", 1));
        ExpectLog("error type: chop");
        SatoriEvtDefine.SetPlayerActionInterval("chop", 3, false);
        // With an interval of 3 the third call answers true and the fourth begins a new count.
        Assert.Equal([false, false, true, false],
            Enumerable.Range(0, 4).Select(static _ => SatoriEvtDefine.AddPlayerActionCount("chop", 1)));
    }

    /// <summary>The hub leaves these out; they work when somebody wants them.</summary>
    [Fact]
    public void Other_services_translate_events_in_their_own_way()
    {
        var config = SDKConfig.S;
        // With the settings as they come, these two services decline to start. With an appId and a
        // channel, Rangers agrees further down.
        Assert.False(new TenjinDataAdapter().InitWithConfig(config, config.dataAnalysisConfig.tenjinConfig));
        Assert.False(new RangersAdapter().InitWithConfig(config, config.dataAnalysisConfig.rangersConfig));
        IDataAnalysisAdapter game = new GameAnalysisAdapter(), publisher = new EmbedSDKAdapter(), rangers = new RangersAdapter();
        Assert.True(publisher.InitWithConfig(config, config.dataAnalysisConfig.embedsdkConfig));
        Assert.True(rangers.InitWithConfig(config, new RangersConfig { appId = "id", channel = "desk" }));
        foreach (var adapter in new[] { game, publisher, rangers })
        {
            adapter.CustomEvent("e", "x");
            adapter.CustomEvent("e", 1.5f);
            adapter.CustomEvent(DataAnalysisDefine.S_AD_IMP, null);
        }
        // A text label is joined to the name by a colon, a number is passed as a separate value,
        // and null leaves the name alone.
        Assert.Equal(["gameanalytics NewDesignEvent e:x", "gameanalytics NewDesignEvent e, 1.5", "gameanalytics NewDesignEvent s_ad_imp"],
            Calls("gameanalytics", "NewDesignEvent").Select(static call => call.ToString()));
        // Of the three events two reach this service, while Rangers gets all three.
        Assert.Equal(2, Calls("android", "fenwarde.embed.EmbedSDK.reportCustomEvent").Count);
        Assert.Equal("x", Calls("android", "java.util.HashMap.put")[0].Arguments[1]);
        Assert.Equal(3, Calls("android", "rangers.onEventV3").Count);
        Assert.Equal((0, 1), (publisher.GetPriorityScore() - 1, rangers.GetPriorityScore()));
    }
}
