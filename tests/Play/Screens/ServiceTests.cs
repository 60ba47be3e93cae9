/*
 * Plays whole starts of the game against recorded and local services, and checks what reaches
 * analytics, the log, the device and the screen. Most tests set up the damage or the outcome
 * first, then call Start, let some seconds pass and read ServiceRecorder.Calls or the open panels.
 * The calendar is given to each start, so days and reminders can be tested without waiting. The
 * last two tests deal with the test panel for friends, which opens by key only in debug mode.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Quillmar.Engine;
using Quillmar.Game;
using Quillmar.Tests;
using Tolvane;

namespace Quillmar.Play;

public class ServiceTests : PlayedGame
{
    /// <summary>
    /// A fixed time, so that adding three hours stays within the same day and adding one day does
    /// not.
    /// </summary>
    static readonly DateTime morning = new(2026, 5, 4, 9, 0, 0);

    /// <summary>The parameter of all events of that name that the product analytics got.</summary>
    static object?[] Tracked(List<ServiceCall> calls, string name, string parameter) =>
        [.. calls.Where(call => call.Operation == "Track" && call.Arguments[0] is string id && id == name)
        .Select(call => ((Dictionary<string, object?>)call.Arguments[1]!)[parameter])];

    /// <summary>
    /// Run once with an orderly end and once with a killed game, as the counts must have been saved
    /// in both cases.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Starts_and_days_are_told_apart(bool isKilled)
    {
        var calls = new List<ServiceCall>();
        foreach (var start in new[] { morning, morning.AddHours(3), morning.AddDays(1) })
        {
            Start(start);
            Play(20);
            // Taken before the game ends and joined over all three starts, so the lists below
            // follow the order of the starts.
            calls.AddRange(ServiceRecorder.Calls);
            if (isKilled)
                Kill();
            else
                Quit();
        }
        Assert.Single(Tracked(calls, "s_first_open", "install_version"));
        // Sent once a day and not once a start: the second start, at noon of day 0, adds nothing.
        Assert.Equal([0, 1], Tracked(calls, "s_retention_day", "retention_day"));
        // The daily count begins again on the second day, while the total goes on to 3.
        Assert.Equal([1, 2, 1], Tracked(calls, "s_startapp", "daily_count"));
        Assert.Equal([1, 2, 3], Tracked(calls, "s_startapp", "total_count"));
        // The way that led the player here is found out once, by both who look for it.
        Assert.Single(Tracked(calls, "s_appsflyer_attribute", "s_conversion_data"));
        Assert.Single(calls, static call => call.Operation == "UserSet" && call.Arguments[0] is Dictionary<string, object?> map
            && map.ContainsKey("s_adid"));
    }

    [Theory]
    [InlineData(Outcome.Failure)]
    [InlineData(Outcome.Cancelled)]
    [InlineData(Outcome.Silence)]
    public void The_game_plays_on_whatever_the_services_do(Outcome outcome)
    {
        // Set before the start, because the game already calls on services while it starts.
        foreach (var service in LocalService.All)
            service.Outcome = outcome;
        Start(morning);
        RateMgr.S.RequestReview();
        SocialMgr.S.ShareTextWithURL("Quillmar", "Come", "https://example.com");
        Play(90);
        WalkTo(Player.Transform.Position + new Vector3(3, 0, 3));
        // A service that stays silent gives no answer, so there is no failure to log.
        if (outcome != Outcome.Silence)
            ExpectLog("Could not resolve all Firebase dependencies");
        Assert.NotEmpty(Tracked([.. ServiceRecorder.Calls], "s_startapp", "daily_count"));
    }

    [Theory]
    [InlineData("Res/config/SDKConfig.json", "{", "SDKConfig")]
    [InlineData("Res/config/SDKConfig.json", """{"firebaseConfig":null}""", "SDKConfig")]
    [InlineData("preferences.json", "?", "preferences.json")]
    [InlineData("preferences.json", """{"key_install1027":"once"}""", "key_install1027")]
    [InlineData("preferences.json", """{"ad_arpu_reset_time_key":"99/99/9999","s_first_open":"?"}""", "ad_arpu_reset_time_key")]
    [InlineData("preferences.json", """{"ad_total_revenue_key":"much"}""", "ad_total_revenue_key")]
    [InlineData("preferences.json", """{"game_first_install_timestamp_2021":"999999999999999999"}""", "game_first_install_timestamp_2021")]
    [InlineData("tolvane_notifications.bin", "[null", "tolvane_notifications.bin")]
    public void Damaged_files_cost_one_line_in_the_log(string file, string content, string line)
    {
        var lines = new List<string>();
        // Must be in place before the start, when the files are read.
        File.WriteAllText(DataFolder.Of(file), content);
        EngineLog.Written += Hear;
        Start(morning);
        Play(20);
        EngineLog.Written -= Hear;
        // Exactly one line: none would hide the damage, and more would mean it is reported again
        // and again.
        Assert.Single(lines);
        ExpectLog(line);
        // The game has got past the damage if it still reports its first opening.
        Assert.NotEmpty(Tracked([.. ServiceRecorder.Calls], "s_first_open", "fps"));

        // Counts only lines above plain information that name the damaged file or key.
        void Hear(string text, string stack, LogKind kind)
        {
            if (kind != LogKind.Information && text.Contains(line))
                lines.Add(text);
        }
    }

    /// <summary>
    /// Stands in for the window system and keeps the last title and the number of calls for
    /// attention, so a test can read them.
    /// </summary>
    sealed class Desk : IDevice
    {
        public string Title = "", Clip = "";
        public int Calls;

        public (int Width, int Height) Screen => (1280, 720);
        public float DotsPerInch => 96;
        public string Clipboard { get => Clip; set => Clip = value; }
        public void OpenLink(string address) { }
        public void SetTitle(string title) => Title = title;
        public void CallAttention() => Calls++;
    }

    [Theory]
    [InlineData(true, false, false)]
    [InlineData(false, false, true)]
    [InlineData(false, true, true)]
    public void The_daily_reminder_reaches_only_who_is_not_looking(bool looks, bool isMinimised, bool isReminded)
    {
        var desk = new Desk();
        Start(morning);
        Quit();
        // The reminder of the morning's start still stands.
        Start(morning.AddHours(8));
        // Set only after the start, so the title is still empty and anything in it comes from the
        // reminder.
        App.Device = desk;
        App.SetFocus(looks);
        App.SetPaused(isMinimised);
        // From 17:00 to 17:31, where nothing may be shown yet. Two minutes more pass the moment of
        // the reminder, which so lies about eight and a half hours after the morning's start.
        Clock.ShiftCalendar(TimeSpan.FromMinutes(31));
        Pass();
        Assert.Equal(("", 0), (desk.Title, desk.Calls));
        Clock.ShiftCalendar(TimeSpan.FromMinutes(2));
        Pass();
        // One call and one marked title, though Pass runs the game on after the moment has come.
        Assert.Equal((isReminded, isReminded ? 1 : 0), (desk.Title.StartsWith("(!) Quillmar: "), desk.Calls));
        App.SetPaused(false);
        App.SetFocus(true);
        // Looking again brings back the plain title. Without a reminder the title was not touched,
        // so it is still empty.
        Assert.Equal(isReminded ? "Quillmar" : "", desk.Title);

        // A minimised game draws no frames and only waits, so its time has to pass through
        // App.Wait.
        void Pass()
        {
            if (isMinimised)
                App.Wait();
            else
                Play(2);
        }
    }

    /// <summary>
    /// The mode is left as it is here, so neither the key nor the request for a rating may open or
    /// even queue a panel.
    /// </summary>
    [Fact]
    public void Players_meet_neither_invented_friends_nor_a_shop_that_does_not_exist()
    {
        Start(morning);
        Input.ReportKey(Key.F8, true);
        RateMgr.OpenRatePanel("task");
        Play(1);
        Assert.False(UIMgr.S.IsPanelWanted(SDKUI.FBTestPanel) || UIMgr.S.IsPanelWanted(EngineUI.RatePanel));
        Assert.False(File.Exists(DataFolder.Of("services.txt")));
    }

    [Fact]
    public void The_makers_of_the_game_can_try_out_its_friends()
    {
        Assets.IsImmediate = true;
        Launch(morning, guided: false);
        // Has to be set before the key is pressed, since the same key does nothing in the ordinary
        // mode.
        AppConfig.S.appMode = APP_MODE.DebugMode;
        Until(IsPlaying);
        Input.ReportKey(Key.F8, true);
        Frames(1);
        Input.ReportKey(Key.F8, false);
        Look(SDKUI.FBTestPanel);
        Tap(SDKUI.FBTestPanel, "m_LoginButton");
        Look(SDKUI.FBLoginPanel);
        Tap(SDKUI.FBLoginPanel, "m_OKButton");
        Play(1);
        Tap(SDKUI.FBTestPanel, "m_OpenRankPanelButton");
        Look(SDKUI.FBRankPanel);
        Assert.True(Sees("Tilda Moss") && Sees("No.4") && Sees("184200"));
        // More than five pictures have arrived and are shown, not just empty frames.
        Assert.True(Scenes.FindComponents<FBPhotoView>().Count(static view => view.RawImage is { IsEnabled: true, Texture: Texture }) > 5);
        GoBack();
        Tap(SDKUI.FBTestPanel, "m_OpenScoreTestButton");
        Look(SDKUI.FBPlayerInfoPanel);
        Assert.Equal(("Robin Ashwood", "12480", "4"),
            (TextOf(SDKUI.FBPlayerInfoPanel, "m_NameLabel"), TextOf(SDKUI.FBPlayerInfoPanel, "m_ScoreLabel"),
            TextOf(SDKUI.FBPlayerInfoPanel, "m_RankLabel")));
        GoBack();
        // Only who may also write can sign out here.
        Tap(SDKUI.FBTestPanel, "m_LikeButton");
        Play(0.5);
        Tap(SDKUI.FBTestPanel, "m_LoginButton");
        Look(SDKUI.FBLogoutPanel);
        Tap(SDKUI.FBLogoutPanel, "m_OKButton");
        Assert.False(FacebookSocialAdapter.S.isLoggedIn);
        Play(1);
        Tap(SDKUI.FBTestPanel, "m_OpenScoreTestButton");
        Look(SDKUI.FBPlayerInfoPanel);
        // After signing out the same panel opens, but without any picture.
        Assert.DoesNotContain(UIMgr.S.FindPanel(SDKUI.FBPlayerInfoPanel)!.Object.GetAllBelow<FBPhotoView>(),
            static view => view.RawImage is { IsEnabled: true });

        // Waits until the panel has opened, gives its entrance and pictures 1.5 seconds, and then
        // takes a picture under the panel's name.
        static void Look(SDKUI panel)
        {
            Until(() => UIMgr.S.FindPanel(panel) is { hasOpen: true });
            Play(1.5);
            Album.Take(panel.ToString());
        }
    }
}
