/*
 * Opens the message box, the exit question and the two kinds of float messages through their usual
 * entry points, lets time pass with Play, and taps buttons where they lie on the screen. The
 * constructor has to enter the panels in UIDataTable first, because they are opened and found by
 * their ids. The tests then look at the labels, at the order of the panels and at what is left
 * open.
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
        // Shares its class with FloatMessagePanel but has an id and a template of its own, so both
        // can be open at once, each with its own text.
        UIDataTable.AddPanelData(EngineUI.LightMessagePanel, typeof(FloatMessagePanel), "LightMessagePanel");
        UIDataTable.AddPanelData(EngineUI.ExitPanel, typeof(ExitPanel), "ExitPanel");
        UIDataTable.AddPanelData(EngineUI.MaskPanel, typeof(MaskPanel), "MaskPanel", cacheCount: 1);
    }

    /// <summary>
    /// Converts from world units to interface units, which the inherited Tap with two coordinates
    /// expects. The target must already lie at its final place, so the tests play a while before
    /// they tap.
    /// </summary>
    static void Tap(SceneComponent target) => Tap(target.Transform.Position.X * Interface.UnitsPerWorldUnit, target.Transform.Position.Y * Interface.UnitsPerWorldUnit);

    static IEnumerable<string> Texts(AbstractPanel panel) => panel.Object.GetAllBelow<Label>().Select(label => label.Text);

    [Fact]
    public void A_message_box_asks_and_hears_the_answer()
    {
        var answers = new List<string>();
        MsgBox.S.Show("Timber", "Sell all?", true, MsgBoxUIStyle.Default, () => answers.Add("yes"), () => answers.Add("no"), "Sell", "Keep");
        Play(1);
        var box = (MsgBoxPanel)UIMgr.S.FindPanel(EngineUI.MsgBoxPanel)!;
        // The comparison heeds the order of the labels: title, question, then the confirming and
        // the refusing button.
        Assert.Equal(["Timber", "Sell all?", "Sell", "Keep"], Texts(box));
        Tap(box.m_CancelButton);
        Play(0.5);
        Assert.Null(UIMgr.S.FindPanel(EngineUI.MsgBoxPanel));
        Assert.Equal(["no"], answers);
    }

    [Fact]
    public void The_exit_question_lies_on_a_veil_and_leaves_with_it()
    {
        var hasQuit = false;
        App.Quitting += () => hasQuit = true;
        UIMgr.S.OpenPanel(EngineUI.ExitPanel);
        Play(1);
        // The test opens just ExitPanel; that MaskPanel is found as well shows that the veil came
        // with it.
        var (question, veil) = ((ExitPanel)UIMgr.S.FindPanel(EngineUI.ExitPanel)!, UIMgr.S.FindPanel(EngineUI.MaskPanel)!);
        Assert.Equal(1, veil.Object.Get<CanvasGroup>()!.Alpha);
        // The sibling with the smaller index lies behind, so the veil must come before the
        // question.
        Assert.True(veil.Transform.SiblingIndex < question.Transform.SiblingIndex);
        Tap(question.m_CancelButton);
        Play(1);
        // FindTopPanel gives -1 when no panel is open, so this covers the veil too. Refusing must
        // not quit.
        Assert.Equal((-1, false), (UIMgr.S.FindTopPanel(), hasQuit));
    }

    [Fact]
    public void Float_messages_rise_and_the_panel_closes_after_them()
    {
        FloatMessage.S.ShowMsg("Full");
        FloatMessage.S.ShowLightMsg("New world");
        Play(0.5);
        Assert.Equal(["Full"], Texts(UIMgr.S.FindPanel(EngineUI.FloatMessagePanel)!));
        Assert.Equal(["New world"], Texts(UIMgr.S.FindPanel(EngineUI.LightMessagePanel)!));
        Play(3);
        Assert.Equal(-1, UIMgr.S.FindTopPanel());
    }
}
