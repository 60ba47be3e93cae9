/*
 * Opens the message box, the exit question and the floating messages and checks what they show,
 * what a touch does and when they are gone. The constructor enters the panel types in UIDataTable
 * first, because the tests open and find panels by those ids. Play lets time pass, so the seconds
 * given to it decide which stage of an opening, a queue or a closing is examined. Box and Texts
 * read the live panel anew at each use.
 */
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Quillmar.Tests;
using Tolvane;

namespace Quillmar.Content.Tests;

/// <summary>The framework's own panels as the player sees them, opened, touched and closed.</summary>
public class FrameworkPanelTests : InterfaceTest
{
    public FrameworkPanelTests()
    {
        GameContent.Register();
        UIDataTable.SetABMode(true);
        UIDataTable.AddPanelData(EngineUI.MsgBoxPanel, typeof(MsgBoxPanel), "MsgBoxPanel", cacheCount: 1);
        UIDataTable.AddPanelData(EngineUI.FloatMessagePanel, typeof(FloatMessagePanel), "FloatMessagePanel", cacheCount: 1);
        // FloatMessagePanel is entered under two ids, so a lookup by id tells the light message
        // from the stacked ones although their type is the same.
        UIDataTable.AddPanelData(EngineUI.LightMessagePanel, typeof(FloatMessagePanel), "LightMessagePanel");
        UIDataTable.AddPanelData(EngineUI.ExitPanel, typeof(ExitPanel), "ExitPanel");
        UIDataTable.AddPanelData(EngineUI.MaskPanel, typeof(MaskPanel), "MaskPanel", cacheCount: 1);
    }

    static void Tap(SceneComponent target) =>
        Tap(target.Transform.Position.X * Interface.UnitsPerWorldUnit, target.Transform.Position.Y * Interface.UnitsPerWorldUnit);

    static IEnumerable<string> Texts(AbstractPanel panel) => panel.Object.GetAllBelow<Label>().Select(label => label.Text);

    /// <summary>
    /// Gives null once the box has closed, as the cast lets null through. A test may assert on
    /// that, but cannot read a button from it then.
    /// </summary>
    static MsgBoxPanel Box => (MsgBoxPanel)UIMgr.S.FindPanel(EngineUI.MsgBoxPanel)!;

    [Fact]
    public void A_message_box_asks_and_hears_one_answer()
    {
        var answers = new List<string>();
        MsgBox.S.Show("Timber", "Sell all?", true, MsgBoxUIStyle.Default,
            () => answers.Add("yes"), () => answers.Add("no"), "Sell", "Keep");
        Play(1);
        Assert.Equal(["Timber", "Sell all?", "Sell", "Keep"], Texts(Box));
        // The buttons are kept before the first tap, since Box may be null afterwards. The later
        // taps fall on a box that has its answer and must add nothing to the list.
        var (yes, no) = (Box.m_OkButton, Box.m_CancelButton);
        Tap(no);
        Tap(yes);
        Tap(no);
        Play(0.5);
        Assert.Null(Box);
        Assert.Equal(["no"], answers);
    }

    [Fact]
    public void An_answer_can_lead_to_the_next_message()
    {
        // The first one is never seen.
        MsgBox.S.Show("Early", "", false, MsgBoxUIStyle.S_Title_Ok, null, null);
        // The answer opens a new box from inside its own callback, so closing the old box must not
        // take the new one along.
        MsgBox.S.Show("", "Sell?", false, MsgBoxUIStyle.S_Context_YesNo,
            () => MsgBox.S.Show("", "Sold", false, MsgBoxUIStyle.S_Context_OK, null, null), null);
        Play(1);
        Assert.Equal(["Sell?", "OK", "Cancel"], Texts(Box));
        Tap(Box.m_OkButton);
        Play(1);
        Assert.Equal(["Sold", "OK"], Texts(Box));
        Tap(Box.m_CenterButton);
        Play(1);
        Assert.Null(Box);
    }

    [Fact]
    public void The_exit_question_lies_on_a_veil_and_leaves_with_it()
    {
        UIMgr.S.OpenPanel(EngineUI.ExitPanel);
        Play(1);
        var question = (ExitPanel)UIMgr.S.FindPanel(EngineUI.ExitPanel)!;
        var veil = UIMgr.S.FindPanel(EngineUI.MaskPanel)!;
        // Siblings with a lower index are drawn earlier, so the veil lies behind the question.
        Assert.True(veil.Transform.SiblingIndex < question.Transform.SiblingIndex);
        Tap(question.m_CancelButton);
        Play(1);
        // No panel is on top when FindTopPanel gives -1, so the veil has gone together with the
        // question.
        Assert.Equal((-1, false), (UIMgr.S.FindTopPanel(), App.WantsToQuit));
        UIMgr.S.OpenPanel(EngineUI.ExitPanel);
        Play(1);
        Tap(((ExitPanel)UIMgr.S.FindPanel(EngineUI.ExitPanel)!).m_OkButton);
        Assert.True(App.WantsToQuit);
    }

    [Fact]
    public void Float_messages_rise_the_newest_first_and_the_panel_closes_after_them()
    {
        FloatMessage.S.ShowLightMsg("New world");
        Play(0.2);
        Assert.Equal(["New world"], Texts(UIMgr.S.FindPanel(EngineUI.LightMessagePanel)!));
        foreach (var message in new[] { "Full", "Empty", "Sold" })
        {
            FloatMessage.S.ShowMsg(message);
            Play(0.1);
        }
        Play(1);
        // "Full" came first, "Empty" 0.1 s and "Sold" 0.2 s after it. The one in the middle has
        // lost its place to the newest.
        Assert.Equal(["Full", "Sold"], Texts(UIMgr.S.FindPanel(EngineUI.FloatMessagePanel)!));
        Play(5);
        Assert.Equal(-1, UIMgr.S.FindTopPanel());
    }

    [Fact]
    public void A_long_message_can_be_read_before_the_next_one_comes_below_it()
    {
        const string Long = "Your saved game was damaged. It is kept aside, and a new game begins.";
        FloatMessage.S.ShowMsg(Long);
        Play(0.1);
        FloatMessage.S.ShowMsg("Sold");
        Play(2.8);
        var panel = UIMgr.S.FindPanel(EngineUI.FloatMessagePanel)!;
        // This is 0.1 + 2.8 = 2.9 s after the long message came; the next check is at 3.1 s. The
        // waiting message must appear between the two.
        Assert.Equal([Long], Texts(panel));
        Play(0.2);
        Assert.Equal([Long, "Sold"], Texts(panel));
        var bands = panel.Object.GetAllBelow<FloatMessageItem>().ConvertAll(item => item.RectTransform);
        // Screen Y grows upwards here: the top edge of the second band may touch the bottom edge
        // of the first, but not pass it.
        Assert.True(bands[1].ToScreen(bands[1].Rect.High).Y <= bands[0].ToScreen(bands[0].Rect.Low).Y);
    }

    [Fact]
    public void A_message_that_is_repeated_quickly_does_not_pile_up()
    {
        for (var i = 0; i < 8; i++)
        {
            FloatMessage.S.ShowMsg("Too dear");
            Play(0.1);
        }
        // Eight rounds of 0.1 s and this wait make 2.3 s. Eight messages shown one after the other
        // would still keep the panel open.
        Play(1.5);
        Assert.Equal(-1, UIMgr.S.FindTopPanel());
    }
}
