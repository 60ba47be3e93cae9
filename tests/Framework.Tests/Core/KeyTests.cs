/*
 * Tests the back key and watched keys by reporting key states to Input and letting frames pass.
 * The Keyboard component drives both trackers from its late frame; they notice a key only when
 * LateUpdate is called. Results show up in heard and in App.WantsToQuit.
 */
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Tests;

public class KeyTests : GameTest
{
    sealed class Keyboard : SceneComponent
    {
        public readonly KeyCodeTracker Back = new();
        public readonly KeyboardInputter Inputter = new();

        protected override void OnLateFrame()
        {
            Back.LateUpdate();
            Inputter.LateUpdate();
        }
    }

    readonly Keyboard keyboard;
    readonly List<string> heard = [];

    public KeyTests() => keyboard = new SceneObject("Keyboard").Add<Keyboard>();

    static void PressBack()
    {
        // Press and release are both reported before a frame runs, so the tracker has to notice a
        // tap shorter than a frame.
        Input.ReportKey(Key.Escape, true);
        Input.ReportKey(Key.Escape, false);
        Frames(2);
    }

    [Fact]
    public void Two_unclaimed_back_presses_quit_if_the_warning_could_be_read_between_them()
    {
        var isClaimed = false;
        keyboard.Back.SetDefaultProcessListener(() => heard.Add("again?"));
        EventSystem.S.Register(EngineEventID.BackKeyDown, (_, args) =>
        {
            // Process claims the press for this listener, which keeps it from counting towards
            // quitting.
            if (isClaimed)
                args.Get<KeyCodeEventInfo>(0).Process();
        });
        PressBack();
        Play(3);
        PressBack();
        Assert.Equal(["again?"], heard);
        // Whoever goes on pressing wants to leave something else.
        for (var i = 0; i < 9; i++)
        {
            PressBack();
            Play(0.3);
        }
        // Nine presses in quick succession add only two warnings to the first one and do not quit.
        Assert.Equal((3, false), (heard.Count, App.WantsToQuit));
        Play(0.5);
        isClaimed = true;
        PressBack();
        Assert.False(App.WantsToQuit);
        isClaimed = false;
        PressBack();
        Assert.True(App.WantsToQuit);
    }

    [Fact]
    public void A_watched_key_begins_goes_on_and_ends()
    {
        keyboard.Inputter.RegisterKeyCodeMonitor(Key.F1, () => heard.Add("begin"), () => heard.Add("end"), () => heard.Add("on"));
        Input.ReportKey(Key.F1, true);
        Frames(3);
        Input.ReportKey(Key.F1, false);
        Frames(2);
        // Three frames held give one "begin" and two "on"; the release gives a single "end",
        // although two frames follow it.
        Assert.Equal(["begin", "on", "on", "end"], heard);

        Input.ReportKey(Key.F1, true);
        Frames(1);
        heard.Clear();
        keyboard.Inputter.isEnabled = false;
        // The key is released while the inputter is off. Switching it on again must not deliver a
        // belated "end", nor go on with "on".
        Input.ReportKey(Key.F1, false);
        Frames(2);
        keyboard.Inputter.isEnabled = true;
        Frames(2);
        Assert.Empty(heard);
    }
}
