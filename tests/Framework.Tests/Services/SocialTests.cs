/*
 * Checks what surrounds the game socially: asking for ratings, sharing, friends and their ranks,
 * profile pictures and the lookup of the place. The services answer from the local simulation, so
 * a test starts them, acts, lets time pass and then reads the state of the managers or the
 * recorded calls. Playing time is moved by the calendar, while answers from friends need frames to
 * run.
 */
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Tests;

public class SocialTests : ServiceTest
{
    [Fact]
    public void Playing_time_counts_only_with_the_focus_and_decides_who_is_asked()
    {
        Clock.Simulate(new(2026, 5, 4, 12, 0, 0));
        StartServices();
        // Only time with the focus counts: 1100 seconds are too few, the 5000 without focus add
        // nothing, and 150 more make 1250, which is enough.
        Pass(1100);
        EventSystem.S.Send(EngineEventID.OnApplicationFocusChange, false);
        Pass(5000);
        EventSystem.S.Send(EngineEventID.OnApplicationFocusChange, true);
        Assert.False(SocialMgr.S.NeedShowRatePanel());
        Pass(150);
        Assert.True(SocialMgr.S.NeedShowRatePanel());
        SocialMgr.S.RecordOpenRatePanel();
        // Recording the panel starts the count again: 1190 seconds are too few, 1210 are enough.
        Pass(1190);
        Assert.False(SocialMgr.S.NeedShowRatePanel());
        Pass(20);
        Assert.True(SocialMgr.S.NeedShowRatePanel());
        SocialMgr.S.OpenMarketRatePage();
        // Whoever has been to the market page is not asked again, however long he plays.
        Pass(9000);
        Assert.False(SocialMgr.S.NeedShowRatePanel());
        Assert.Equal("OpenMarketRatePage", Tracked("Open"));

        static void Pass(int seconds) => Clock.ShiftCalendar(System.TimeSpan.FromSeconds(seconds));
    }

    [Fact]
    public void A_shared_text_waits_to_be_pasted()
    {
        StartServices();
        SocialMgr.S.ShareTextWithURL("Title", "Come", "https://example.com");
        SocialMgr.S.ShareImage("Title", "picture.png");
        // Both shares are tracked, yet GetShareTime tells 1. The clipboard holds text and address
        // on two lines, and sharing the picture leaves it alone.
        Assert.Equal(("Come\nhttps://example.com", 1, "af_share af_share"),
            (App.Device.Clipboard, SocialMgr.S.GetShareTime(), Tracked("af_")));
        Assert.Equal("market://details?id=com.quillmar.game", SocialMgr.S.GetMarketDetailPageURL());
    }

    [Fact]
    public void Friends_are_ranked_and_only_a_better_score_is_sent()
    {
        StartServices();
        var friends = FacebookSocialAdapter.S;
        friends.PromptForPublishLogin();
        // A second request while the first is under way must not log in twice.
        friends.PromptForPublishLogin();
        Play(0.5);
        Assert.Single(Calls("friends", "LogIn"));
        friends.RefreshRankScore(30);
        Play(0.5);
        Assert.Equal((4, 12480, "Robin Ashwood", false),
            (friends.selfUserInfo!.rank, friends.selfUserInfo.gameSocre, friends.selfUserInfo.userName, friends.isRankDataNeedRefresh));
        Assert.Equal("Alba Finch", friends.fbUserInfoMgr.GetNextUserInfoBeyondScore(12480)!.userName);
        // 100 is below the known 12480 and is not sent. 70000 is, which makes the single Post and
        // lifts the rank from 4 to 3.
        friends.PostScore(100);
        friends.PostScore(70000);
        Play(0.5);
        Assert.Equal((3, 1), (friends.selfUserInfo.rank, Calls("friends", "Post").Count));
        // Coming back from a pause, the player may still do all that he might before.
        EventSystem.S.Send(EngineEventID.OnApplicationPauseChange, false);
        Assert.True(friends.isPublishLoggedIn);
        friends.LogOutSocialPlatform();
        // Logging out drops the player's own entry but keeps the list of all players.
        Assert.Equal((false, null, true), (friends.isLoggedIn, friends.selfUserInfo, friends.allGamerUserInfoList.Count > 0));
    }

    [Fact]
    public void A_face_is_fetched_once_and_kept()
    {
        // In the first round two views of the same user share one download. After the reset the
        // second round finds the picture on disk and asks for none.
        foreach (var expected in new[] { 1, 0 })
        {
            StartServices();
            var views = Enumerable.Range(0, 2).Select(static _ => new SceneObject("Face", new RectTransform(9, 9)).Add<RawImage>())
                .Select(static image => image.Object.Add<FBPhotoView>()).ToArray();
            foreach (var view in views)
                view.userBase = new FacebookUserInfo { userID = "3" };
            Play(1);
            Assert.All(views, static view => Assert.IsType<Texture>(view.RawImage!.Texture));
            Assert.Equal(expected, Calls("friends", "Get").Count);
            Assert.Single(Directory.GetFiles(FilePath.persistentDataPath4Photo));
            Statics.Reset();
            Assets.IsImmediate = true;
        }
        Assert.Equal(("/42/picture", "/42/picture?width=64&height=48"),
            (FBPhotoRes.URL2FBGetParam("42"), FBPhotoRes.URL2FBGetParam(FBPhotoRes.CreatePhotoURL("42", 64, 48))));
    }

    [Theory]
    [InlineData(-1, "1111", "1111")]
    [InlineData(0, "1000", "0000")]
    [InlineData(1, "1111", "1111")]
    [InlineData(3, "1001", "0010")]
    public void Ratings_are_asked_for_now_and_then(int times, string counted, string after)
    {
        Assert.Equal((counted, after), (Ask(RateMgr.S.RequestReviewCount), Ask(RateMgr.S.RequestReviewAfterTimes)));

        string Ask(System.Func<int, bool> ask) => string.Concat(Enumerable.Range(0, 4).Select(_ => ask(times) ? '1' : '0'));
    }

    [Fact]
    public void A_moment_without_anybody_who_asks_counts_as_well()
    {
        var asked = 0;
        // Without an action the call returns false but still counts, so the next one is the second
        // and runs its action.
        Assert.False(RateMgr.S.RequestCustomReviewAfterTimes(2, null));
        Assert.True(RateMgr.S.RequestCustomReviewAfterTimes(2, () => asked++));
        Assert.Equal(1, asked);
    }

    [Fact]
    public void Places_and_languages_come_from_the_computer_itself()
    {
        var answers = new List<GeoData?>();
        GeoHelper.Check(answers.Add);
        Frames(4);
        LocalService.Geo.Outcome = Outcome.Failure;
        GeoHelper.Check(answers.Add);
        Frames(4);
        ExpectLog(">>>>>>>>>>>");
        // A failed lookup answers null and leaves the data of the earlier success in place.
        Assert.Equal(("success", null, "success"), (answers[0]!.status, answers[1], GeoHelper.data!.status));
        Assert.Equal(1, UtilityMgr.S.getRatio());
    }
}
