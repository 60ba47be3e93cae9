/*
 * Tests the screens that hide loading, namely the logo, the curtain and the loading screen, and
 * the mask that closes a panel when tapped beside. The constructor registers content, texts and
 * panels by hand, and Open brings up a panel with callbacks as its arguments. The tests then send
 * the events of a load and let time pass. What matters throughout is the order: cover first, then
 * act, then uncover.
 */
using System;
using Quillmar.Content;
using Quillmar.Engine;
using Quillmar.Tests;
using Tolvane;

namespace Quillmar.Game.Tests;

/// <summary>What covers the screen while something else is made.</summary>
public class CoverTests : InterfaceTest
{
    public CoverTests()
    {
        GameContent.Register();
        TableReadThreadWork.ReadSync(TDLanguageTable.metaData.onParse!, TDLanguageTable.metaData.tableName);
        UIDataModule.RegisterStaticPanel();
        UIDataTable.SetABMode(true);
        // One closed curtain is kept for reuse. The curtain test counts on it, as it reads the
        // first instance after opening the panel again.
        UIDataTable.AddPanelData(UIID.CrossPanel, null, "CrossPanel", cacheCount: 1);
    }

    static T Open<T>(UIID panel, params Action[] args) where T : AbstractPanel
    {
        // Each action becomes an argument of its own for the panel, in the order given. Five
        // frames pass before the panel is looked up.
        UIMgr.S.OpenTopPanel(panel, null, [.. args]);
        Frames(5);
        return (T)UIMgr.S.FindPanel(panel)!;
    }

    [Theory]
    [InlineData(1, 0.5f, 0.7f, "Loading......")]
    [InlineData(1, 45, 0.69f, "Loading......")]
    [InlineData(1, 1, 0.8f, "Loading......")]
    [InlineData(4, 0, 1, "Loading..........")]
    public void The_logo_shows_how_far_the_world_is(int phase, float progress, float fill, string text)
    {
        var logo = Open<LogoPanel>(UIID.LogoPanel);
        // The phases are sent one after the other from -1 on, as they come during a load, not just
        // the last one.
        for (var i = -1; i <= phase; i++)
            EventSystem.S.Send(EventID.OnLoadPhaseUpdated, i);
        // Phase 1 fills the bar from 0.6 to 0.8, so 0.5 gives 0.7. Values above 1 are read as
        // percent: 45 gives 0.6 + 0.2 × 0.45 = 0.69, while 1 itself means all of it.
        LogoPanel.UpdateProgress(progress);
        Frames(1);
        Assert.Equal((text, fill), (logo.m_TxtLoadInfo.Text, MathF.Round(logo.m_ImgFill.FillAmount, 3)));
        EventSystem.S.Send(EventID.OnHideLogoPanel);
        Play(1.1);
        Assert.Null(UIMgr.S.FindPanel(UIID.LogoPanel));
    }

    [Fact]
    public void The_curtain_closes_before_anything_happens_and_always_begins_open()
    {
        var (closed, opened) = (0, 0);
        var curtain = Open<CrossPanel>(UIID.CrossPanel, () => closed++, () => opened++);
        // Kept from the open state, to compare with the start of the second run.
        var side = curtain.m_TrsTop.LocalPosition.Y;
        Assert.Equal((0, 0), (closed, opened));
        Play(0.3);
        Assert.Equal((1, 0), (closed, opened));
        // It is taken away at once.
        UIMgr.S.ClosePanelAsUIID(UIID.CrossPanel);
        Play(0.5);
        // The curtain was closed by force while shut, so the reused one must go back to its open
        // place before it starts.
        Open<CrossPanel>(UIID.CrossPanel, () => closed++);
        Assert.Equal(side, curtain.m_TrsTop.LocalPosition.Y, 0.5f);
        Play(0.3);
        EventSystem.S.Send(EventID.OnSceneLoaded);
        Play(0.3);
        // The second action of the first run has still not been called: taking the curtain away
        // drops it.
        Assert.Equal((2, 0, null), (closed, opened, UIMgr.S.FindPanel(UIID.CrossPanel)));
    }

    [Theory]
    [InlineData(true, 0.7)]
    [InlineData(false, 1.4)]
    public void Behind_the_curtain_nothing_happens_until_its_logs_are_painted_or_take_too_long(bool theyCome, double seconds)
    {
        var closed = 0;
        Open<CrossPanel>(UIID.CrossPanel, () => closed++);
        // Without its pictures the curtain could be seen through, so 0.6 seconds pass and nothing
        // may happen behind it, although 0.3 are enough otherwise.
        Interface.LacksPictures = true;
        Play(0.6);
        Assert.Equal(0, closed);
        Interface.LacksPictures = !theyCome;
        // With the pictures there, 0.1 seconds more suffice. Without them it stops waiting by 1.4
        // seconds in all.
        Play(seconds - 0.6);
        Assert.Equal(1, closed);
    }

    [Fact]
    public void A_tap_beside_the_content_closes_a_panel_but_not_at_once()
    {
        UIDataTable.AddPanelData(EngineUI.ExitPanel, null, "ExitPanel");
        UIDataTable.AddPanelData(EngineUI.MaskPanel, null, "MaskPanel");
        UIMgr.S.OpenPanel(EngineUI.ExitPanel);
        Frames(5);
        var panel = (ExitPanel)UIMgr.S.FindPanel(EngineUI.ExitPanel)!;
        // The mask has to sit on the object around the content, which is found upwards from the
        // button.
        var content = panel.m_OkButton.Object.GetAbove<Arriving>()!.Transform.Parent!.Object;
        var mask = (ClosePanelMask)content.Add(new ClosePanelMask { m_Panel = panel, m_Delay = 0.5f, m_CheckOnlyTop = false });
        mask.AddGraphicRaycaster(panel.Object.Get<TouchCaster>());
        // This tap is beside the content but falls within the delay of 0.5 seconds, so it must be
        // ignored.
        Tap(-900, 0);
        Play(0.6);
        // After the delay, a tap on the content itself must still leave the panel open.
        Tap(0, 40);
        Play(0.1);
        Assert.True(panel.hasOpen);
        Tap(-900, 0);
        Play(0.1);
        Assert.False(panel.hasOpen);
    }

    [Fact]
    public void The_loading_screen_goes_when_the_scene_is_there()
    {
        var ended = 0;
        EventSystem.S.Register(EventID.OnEndLoading, (_, _) => ended++);
        var screen = Open<LoadingPanel>(UIID.LoadingPanel);
        Play(1);
        // A second without the event changes nothing: the screen stays covered until the scene
        // reports itself.
        Assert.Equal(1, screen.m_TrsMask.LocalScale.X);
        EventSystem.S.Send(EventID.OnSceneLoaded);
        Play(0.3);
        // The end is announced when the cover has gone, between 0.3 and 0.8 seconds after the
        // event, and not when the scene arrives.
        Assert.Equal(0, ended);
        Play(0.5);
        Assert.Equal((1, null), (ended, UIMgr.S.FindPanel(UIID.LoadingPanel)));
    }
}
