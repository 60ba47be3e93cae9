using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Tests;

public class AdTests : PanelTest
{
    sealed class ReadyAd : AdInterface
    {
        public override bool isAdReady => true;
    }

    readonly List<string> heard = [];

    void Play(string inter, string placement) => CustomExtensions.PlayAd("tag", clicked => heard.Add("done " + clicked), () => heard.Add("failed"), inter, placement);

    [Theory]
    [InlineData(true, true, true, "done True,common")]
    [InlineData(true, true, false, "done False,common")]
    [InlineData(true, false, true, "failed")]
    [InlineData(false, true, false, "failed")]
    public void Only_an_earned_reward_counts(bool shown, bool rewarded, bool clicked, string expected)
    {
        AdsMgr.S.interfaces["Reward0"] = new ReadyAd();
        AdsMgr.S.placements["spot"] = (new(), "Reward0");
        AdDisplayer.Open = request => request.onAdShowResultCallback!(shown, rewarded, clicked, "");
        CustomExtensions.SetAdCommonCallback(() => heard.Add("common"));
        Assert.True(CustomExtensions.IsMixViewAdReady("spot"));
        Play("Reward0", "spot");
        Assert.Equal(expected, string.Join(",", heard));
    }

    [Fact]
    public void An_unknown_placement_fails_at_once()
    {
        AdsMgr.S.interfaces["Reward0"] = new ReadyAd();
        Play("Reward0", "nowhere");
        ExpectLog("Invalid First AD PlacementID.");
        Assert.Equal(["failed"], heard);
        Assert.False(CustomExtensions.IsMixViewAdReady("nowhere"));
        ExpectLog("Not Find Placement:nowhere");
    }

    [Fact]
    public void Without_an_ad_the_player_is_told_now_and_then()
    {
        var tips = 0;
        EngineLog.Written += Count;
        Play(20);
        foreach (var wait in new[] { 0, 1, 2, 16 })
        {
            Play(wait);
            Play("Reward0", "spot");
        }
        EngineLog.Written -= Count;
        Assert.Equal(["failed", "failed", "failed", "failed"], heard);
        Assert.Equal((2, 2), (tips, Preferences.GetInt("s_ad_not_ready")));

        void Count(string text, string stack, LogKind kind) => tips += text.Contains("Can't find key AD_Not_Ready") ? 1 : 0;
    }
}
