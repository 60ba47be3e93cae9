/*
 * Gives panel tests the player's hands: it opens panels and tabs, taps controls and presses back,
 * and lets frames run after each step. The constructor waits for the logo to close before a test
 * begins. Taps go through Input at the control's place on the screen instead of calling its
 * handler.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

/// <summary>Panels of the running game, touched where the player sees their controls.</summary>
public abstract class PageTest : YardTest
{
    protected PageTest() => WaitForLogo();

    protected static void WaitForLogo()
    {
        // The limit of 300 frames keeps a logo that does not close from hanging the run.
        for (var i = 0; i < 300 && IsOpen(UIID.LogoPanel); i++)
            Frames(1);
    }

    protected static T Open<T>(UIID panel, params object[] args) where T : AbstractPanel
    {
        UIMgr.S.OpenPanel(panel, args);
        Play(0.5);
        return Assert.IsType<T>(UIMgr.S.FindPanel(panel), exactMatch: false);
    }

    protected static T OpenTab<T>(BottomMenuType tab, UIID panel) where T : AbstractPanel
    {
        EventSystem.S.Send(EventID.OnJump2Menu, tab);
        Play(0.5);
        return Assert.IsType<T>(UIMgr.S.FindPanel(panel), exactMatch: false);
    }

    protected static bool IsOpen(UIID panel) => UIMgr.S.FindPanel(panel) != null;

    protected static void Tap(SceneComponent control)
    {
        // The place is taken before the press, so the release hits the same point even if the
        // control moves or vanishes in between.
        var place = control.RectTransform.ToScreen(control.RectTransform.Rect.Middle);
        Input.ReportPointer(place, 0, true);
        Frames(1);
        Input.ReportPointer(place, 0, false);
        Frames(1);
    }

    protected static void Tap(SceneComponent control, int times)
    {
        // A tap may close the panel and destroy the control, so its existence is checked before
        // each further tap.
        for (var i = 0; i < times; i++)
            if (control.Exists())
                Tap(control);
    }

    protected static void PressBack()
    {
        Input.ReportKey(Key.Escape, true);
        Frames(1);
        Input.ReportKey(Key.Escape, false);
        Play(0.5);
    }
}
