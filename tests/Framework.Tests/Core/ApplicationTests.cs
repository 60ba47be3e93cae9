/*
 * Checks how the application manager starts a game and how engine events reach their listeners,
 * with App and Frames standing in for a running engine. Reading S on the manager subclass creates
 * it, and its overridden hooks write their order into Steps. Pause, focus and quit then travel
 * through the global EventSystem into heard. The second test hangs two handlers on AppLoopMgr
 * instead, to show what a throwing one does to the one behind it.
 */
using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Tests;

public class ApplicationTests : GameTest
{
    [TMonoSingleton("[App]/ApplicationMgr")]
    sealed class TestApplication : AbstractApplicationMgr<TestApplication>
    {
        public readonly List<string> Steps = [];
        protected override void InitThirdLibConfig() => Steps.Add("libraries");
        protected override void InitAppEnvironment() => Steps.Add("environment");
        protected override void StartGame() => Steps.Add("game");
    }

    readonly List<string> heard = [];

    [Fact]
    public void It_starts_the_game_and_tells_of_pause_focus_and_end()
    {
        var steps = TestApplication.S.Steps;
        Frames(2);
        Assert.Equal(["libraries", "environment", "game"], steps);
        // Walking the numeric range works only while the pause members lie between these two. An
        // event without arguments is noted with isApplicationQuit, so "OnApplicationQuitTrue"
        // proves the flag is set before the quit event goes out.
        for (var id = EngineEventID.OnApplicationFocusChange; id <= EngineEventID.OnApplicationQuit; id++)
            EventSystem.S.Register(id, (key, args) =>
                heard.Add($"{(EngineEventID)key}{(args.Length > 0 ? args[0] : MonoSingleton.isApplicationQuit)}"));
        App.SetPaused(true);
        App.SetPaused(false);
        Assert.Equal(["OnApplicationPauseChangeTrue", "OnAfterApplicationPauseChangeTrue",
            "OnApplicationPauseChangeFalse", "OnAfterApplicationPauseChangeFalse"], heard);
        heard.Clear();
        App.Close();
        Assert.Equal(["OnApplicationFocusChangeFalse", "OnAfterApplicationFocusChangeFalse",
            "OnApplicationPauseChangeTrue", "OnAfterApplicationPauseChangeTrue", "OnApplicationQuitTrue"], heard);
    }

    [Fact]
    public void A_broken_subscriber_costs_the_later_ones_one_frame()
    {
        var isBroken = true;
        AppLoopMgr.S.onUpdate += () =>
        {
            if (isBroken)
                throw new InvalidOperationException("broken");
        };
        AppLoopMgr.S.onUpdate += () => heard.Add("x");
        Frames(1);
        ExpectLog("broken");
        Assert.Empty(heard);
        isBroken = false;
        Frames(1);
        Assert.Equal(["x"], heard);
    }
}
