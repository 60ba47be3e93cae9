/*
 * Checks the daily gift panel: what it pays, when it opens by itself and when it holds back. Most
 * steps set the finished-tutorial record, send OnGuideFinish and let time play, then look whether
 * the panel is there. Days pass by shifting the calendar and playing about a minute more, after
 * which the next gift must be on offer. The record is written before the event in each test that
 * uses both.
 */
using System;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class SignPanelTests : OfferTest
{
    static SignPanelItem[] Days(SignPanel panel) => [.. panel.Object.GetAllBelow<SignPanelItem>()];

    [Fact]
    public void Every_day_brings_its_gift_once_and_once_more_for_an_ad()
    {
        SellLogs();
        var panel = Open<SignPanel>(UIID.SignPanel);
        Assert.Equal(("Daily Gift", true, "x20"),
            (panel.m_TxtTitle.Text, Days(panel)[0].m_ImgCur.IsActive, Days(panel)[0].m_TxtValue.Text));
        // Claim button and day button lead to the same gift: three taps in all still give only 20
        // gems.
        Tap(panel.m_BtnClaim, times: 2);
        Tap(Days(panel)[0].m_BtnSign);
        Play(1);
        Assert.Equal((20, "Claimed", true), (Gems, panel.m_TxtClaim.Text, IsOpen(UIID.ShopRewardPanel)));
        PressBack();

        Tap(Days(panel)[0].m_BtnSignAgain, times: 3);
        WatchAd();
        // The ad brings the same 20 once more, so 20 + 20 = 40, and the button for it disappears.
        Assert.Equal((40, false), (Gems, Days(panel)[0].m_BtnSignAgain.Object.IsActive));
        PressBack();
        PressBack();
        Assert.False(IsOpen(UIID.SignPanel));

        // Taken before the day changes, so that the second gift, 15 times the price of the most
        // valuable item, can be measured alone.
        var coins = Coins;
        Clock.ShiftCalendar(TimeSpan.FromDays(1));
        Play(61);
        panel = Open<SignPanel>(UIID.SignPanel);
        Tap(Days(panel)[1].m_BtnSign, times: 2);
        Play(1);
        Assert.Equal(coins + 15 * FarmMgr.S.GetMostValuableItemPrice(), Coins);
        Assert.Equal([true, true, false], Days(panel).Take(3).Select(day => day.m_GoSigned.IsActive));
    }

    /// <summary>
    /// Looks the panel up anew on each use and fails if none is found, so reading it is itself a
    /// check that the panel has come.
    /// </summary>
    static SignPanel Panel => Assert.IsType<SignPanel>(UIMgr.S.FindPanel(UIID.SignPanel));

    [Fact]
    public void Once_closed_the_panel_waits_for_the_next_day()
    {
        DataRecord.S.SetBool(GuideMgr.GetGuideKey(Define.KEY_FINISH_GUIDE_INDEX), true);
        // The same event is sent twice: it opens the panel the first time, but not after the
        // player has closed it that day.
        foreach (var opens in (bool[])[true, false])
        {
            EventSystem.S.Send(EngineEventID.OnGuideFinish, Define.KEY_FINISH_GUIDE_INDEX);
            Play(1);
            Assert.Equal(opens, IsOpen(UIID.SignPanel));
            if (opens)
                PressBack();
        }
        // As in the hometown, where midnight may find the player.
        UIMgr.S.ClosePanelAsUIID(UIID.GamingPanel);
        Clock.ShiftCalendar(TimeSpan.FromDays(1));
        Play(62);
        Assert.True(Panel.m_BtnClaim.IsInteractable);
    }

    [Fact]
    public void The_gift_waits_for_the_camera_and_the_end_of_other_windows_and_the_tasks_do_not_replace_it()
    {
        DataRecord.S.SetBool(GuideMgr.GetGuideKey(Define.KEY_FINISH_GUIDE_INDEX), true);
        // Holds the camera away from its default target, which must keep the gift back until
        // SetDefaultTarget releases it.
        GameCamMgr.S.SetCustomPos(default, 0);
        EventSystem.S.Send(EngineEventID.OnGuideFinish, Define.KEY_FINISH_GUIDE_INDEX);
        Play(2);
        Assert.False(IsOpen(UIID.SignPanel));
        GameCamMgr.S.SetDefaultTarget(null);
        // The first round has another window in the way, the second has the sign panel itself
        // opened with argument 0. The event is sent while each is open and must not bring the gift
        // yet.
        foreach (var (window, argument) in ((UIID, int)[])[(UIID.SettingPanel, 0), (UIID.SignPanel, 0)])
        {
            UIMgr.S.OpenPanel(window, argument);
            Play(1);
            EventSystem.S.Send(EngineEventID.OnGuideFinish, Define.KEY_FINISH_GUIDE_INDEX);
            Play(2);
            Assert.Equal(window == UIID.SignPanel, IsOpen(UIID.SignPanel));
            PressBack();
        }
        Play(2);
        // Once the last window is closed the panel comes by itself, without a new event, and shows
        // the gift.
        Assert.Equal("Daily Gift", Panel.m_TxtTitle.Text);
    }

    [Fact]
    public void After_the_tutorial_the_panel_opens_by_itself_and_again_at_midnight()
    {
        DataRecord.S.SetBool(GuideMgr.GetGuideKey(Define.KEY_FINISH_GUIDE_INDEX), true);
        EventSystem.S.Send(EngineEventID.OnGuideFinish, Define.KEY_FINISH_GUIDE_INDEX);
        Play(1);
        Tap(Panel.m_BtnClaim);
        Play(1);
        PressBack();
        EventSystem.S.Send(EventID.OnVehicleGo);
        // The panel of the old day is still open.
        Clock.ShiftCalendar(TimeSpan.FromDays(1));
        Play(62);
        Assert.True(Panel.m_BtnClaim.IsInteractable);
        Tap(Panel.m_BtnTask);
        // The departure sent before midnight belongs to the old day, so no task row may still show
        // a progress that begins with 1.
        Assert.DoesNotContain(Panel.Object.GetAllBelow<TaskPanelItem>(), row => row.m_TxtProgress.Text.StartsWith('1'));
    }
}
