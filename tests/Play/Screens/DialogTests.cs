/*
 * Checks how windows hold the player, how they close and how short messages look when shown
 * repeatedly. The tests open a window directly through its manager, act on it by key or pointer,
 * and ask CanWalk whether the player is free again. CanWalk really moves him, so it changes the
 * state that it examines.
 */
using System.Collections.Generic;
using Quillmar.Engine;
using Quillmar.Game;
using Quillmar.Tests;
using Tolvane;

namespace Quillmar.Play;

/// <summary>What all windows have in common, and the framework's own ones, over the running game.</summary>
public class DialogTests : PlayedGame
{
    /// <summary>
    /// The spot is close to the left or right edge at half height. Press and release are both
    /// reported before the next frame, so the game has to notice a tap that is over within one
    /// frame.
    /// </summary>
    static void TapBesideIt()
    {
        var place = Interface.Pixels * new Vector2(0.03f, 0.5f);
        Input.ReportPointer(place, 0, true);
        Input.ReportPointer(place, 0, false);
        Frames(3);
    }

    /// <summary>
    /// Tries the pointer first and the key afterwards, and measures the distance over both. False
    /// therefore means that neither moved him; true means only that at least one did.
    /// </summary>
    static bool CanWalk()
    {
        var start = Player.Transform.Position;
        Hold(Vector2.UnitX);
        Play(0.2);
        Release();
        Input.ReportKey(Key.W, true);
        Play(0.2);
        Input.ReportKey(Key.W, false);
        Frames(1);
        return Vector3.Distance(start, Player.Transform.Position) > 0.1f;
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(720, 1440)]
    public void Questions_hold_the_player_until_he_has_answered(int width, int height)
    {
        App.Device = new NoDevice { Screen = (width, height) };
        Start();
        var answers = new List<string>();
        MsgBox.S.Show("Timber", "Sell all the wood?", true, MsgBoxUIStyle.Default, () => answers.Add("yes"), () => answers.Add("no"));
        Play(1);
        Album.Take($"MsgBoxPanel-{width}");
        Assert.False(CanWalk());
        // The back key has to count as the answer no. The list shows that this answer came exactly
        // once and that yes was not called.
        Input.ReportKey(Key.Escape, true);
        Input.ReportKey(Key.Escape, false);
        Play(0.5);
        Assert.Equal(["no"], answers);

        UIMgr.S.OpenPanel(EngineUI.ExitPanel);
        Play(1);
        Album.Take($"ExitPanel-{width}");
        Assert.False(CanWalk());
        Tap(EngineUI.ExitPanel, "m_CancelButton");
        FloatMessage.S.ShowLightMsg("Welcome back");
        Play(0.5);
        Album.Take($"LightMessagePanel-{width}");
        Assert.True(Sees("Welcome back"));
        // Unlike the questions before, a passing message leaves the player free to walk.
        Assert.True(CanWalk());
    }

    [Fact]
    public void A_tap_beside_a_window_closes_it_once_it_is_there()
    {
        Start();
        UIMgr.S.OpenPanel(EngineUI.RatePanel);
        Until(() => UIMgr.S.FindPanel(EngineUI.RatePanel) is { hasOpen: true });
        Frames(2);
        // This tap comes too early, just two frames after the panel has opened, and must not close
        // it. The same tap after a pause does.
        TapBesideIt();
        Play(1);
        Album.Take("RatePanel");
        Assert.NotNull(UIMgr.S.FindPanel(EngineUI.RatePanel));
        TapBesideIt();
        Play(0.5);
        Assert.Null(UIMgr.S.FindPanel(EngineUI.RatePanel));
        Assert.True(CanWalk());
    }

    [Fact]
    public void Short_messages_can_be_read_again_and_again()
    {
        Start();
        float HeightOf(string text)
        {
            FloatMessage.S.ShowMsg(text);
            Play(0.5);
            var corners = new Vector3[4];
            // A label with the same text may also exist on the hidden layer, so that layer is left
            // out.
            Scenes.FindComponents<Label>()
                .Find(label => label.Text == text && label.Object.Layer != Interface.HiddenLayer)!.RectTransform.GetWorldCorners(corners);
            // The panel has to be gone before the next message, so that each one is shown afresh.
            Until(() => UIMgr.S.FindPanel(EngineUI.FloatMessagePanel) == null);
            return Vector3.Distance(corners[0], corners[1]);
        }

        var first = HeightOf("Backpack full!");
        // Comparing each height with the first one shows whether the text shrinks or grows bit by
        // bit when messages follow one another.
        for (var i = 0; i < 7; i++)
            Assert.Equal(first, HeightOf($"Press again to leave {i}"), 0.001f);
    }
}
