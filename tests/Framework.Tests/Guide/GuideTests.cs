/*
 * Plays guides from small tables and compares the order of what happens with a line of text. Lamp
 * is a trigger the test switches by name, and Task is a command that notes its start and end in
 * Task.News, where Begin also has the guide events written. Start fills both tables before it
 * starts the tracking; News returns the notes so far and empties them. Lamp and Task keep static
 * state, so Begin clears the lamps and the notes before a test and after each Restart.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Text;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Tests;

/// <summary>Is ready while the test has switched it on. Argument: its name.</summary>
public sealed class Lamp : ITrigger
{
    static readonly HashSet<string> lit = [];
    static event Action? Changed;
    string name = "";
    Action? tell;

    public bool isReady => lit.Contains(name);

    public void SetParam(object?[] param) => name = param.Text(0);

    public void Start(Action<bool, ITrigger> l)
    {
        // Kept in a field because Stop can only unsubscribe the very same delegate.
        tell = () => l(isReady, this);
        // Subscribing comes before the first call: if the listener answers by calling Stop, there
        // is already something to remove. The other way round, a stopped lamp would stay
        // subscribed.
        Changed += tell;
        tell();
    }

    public void Stop() => Changed -= tell;

    public static void Switch(string name, bool on)
    {
        if (on)
            lit.Add(name);
        else
            lit.Remove(name);
        // Every started lamp reports again, whichever name was switched, and looks up its own
        // state; the set must therefore be changed first.
        Changed?.Invoke();
    }

    public static void Reset()
    {
        lit.Clear();
        Changed = null;
    }
}

/// <summary>Tells what happens to it, and ends its step when the test wants. Argument: its name; "now" ends it at once.</summary>
public sealed class Task : AbstractGuideCommand
{
    public static readonly List<string> News = [];
    static readonly Dictionary<string, Action> ends = [];
    string name = "";

    /// <summary>
    /// Missing arguments join as empty text, so "a,,b" is noted with two spaces between the
    /// letters.
    /// </summary>
    public override void SetParam(object?[] pv) => name = string.Join(" ", pv);

    protected override void OnStart()
    {
        News.Add("+" + name);
        // Holds the step's end for a later Do, and stays after the step is over, so a test can end
        // the same step twice. A second start under the same name replaces it.
        ends[name] = FinishStep;
        if (name == "now")
            FinishStep();
    }

    /// <summary>
    /// "-" marks a regular end, "~" a command that was cleaned up by force because its step was
    /// interrupted.
    /// </summary>
    protected override void OnFinish(bool forceClean) => News.Add((forceClean ? "~" : "-") + name);

    public static void Do(string name) => ends[name]();
}

public class GuideTests : GameTest
{
    /// <summary>
    /// The test framework builds a new instance for each test, so the registrations are made anew
    /// each time.
    /// </summary>
    public GuideTests() => Begin();

    /// <summary>Since the last question.</summary>
    static string News()
    {
        var news = string.Join(" ", Task.News);
        Task.News.Clear();
        return news;
    }

    void Begin()
    {
        Lamp.Reset();
        Task.News.Clear();
        GuideMgr.S.RegisterGuideTrigger(typeof(Lamp));
        GuideMgr.S.RegisterGuideCommand(typeof(Task));
        // Cuts "OnGuide" off the event's name and adds its first argument: OnGuideStepFinish with
        // 11 is noted as "StepFinish11".
        foreach (var news in (EngineEventID[])[EngineEventID.OnGuideIdChange, EngineEventID.OnGuideFinish, EngineEventID.OnGuideStepFinish])
            EventSystem.S.Register(news, (key, args) => Task.News.Add($"{(EngineEventID)key}{args[0]}"["OnGuide".Length..]));
    }

    /// <summary>The player closes the game and comes back.</summary>
    void Restart()
    {
        // The path is remembered across the reset and set again before Begin, so the second
        // session looks in the folder that Save wrote to.
        var folder = DataFolder.Path;
        SavedGame.Save();
        Statics.Reset();
        DataFolder.Path = folder;
        Begin();
    }

    static void Start(string guides, string steps)
    {
        // The head is repeated to fill the three header lines. Rows are split at "|" and cells at
        // single spaces, so neither character can occur inside a cell.
        TDGuideTable.Parse(Table("Id Trigger CommonParam RequireGuideId JumpTrigger", guides));
        TDGuideStepTable.Parse(Table("Id GuideID Trigger Command CommonParam RequireStepId KeyFrame", steps));
        GuideMgr.S.StartGuideTrack();

        // "_" is an empty cell.
        static byte[] Table(string head, string rows) =>
            Encoding.UTF8.GetBytes(string.Join('\n',
                new[] { head, head, head }.Concat(rows.Split('|')).Select(row => row.Trim().Replace(' ', '\t').Replace("_", ""))));
    }

    [Fact]
    public void Guides_follow_each_other_and_go_on_behind_the_last_key_step_after_a_restart()
    {
        const string Guides = "1 EmptyTrigger _ 0 _ | 2 EmptyTrigger _ 1 _";
        // Only step 11 has 1 under KeyFrame; that decides where the guide resumes below.
        const string Steps = "11 1 EmptyTrigger Task:a _ 0 1 | 12 1 EmptyTrigger Task:b _ 11 0 | 13 1 EmptyTrigger Task:c _ 12 0 | 21 2 EmptyTrigger Task:d _ 0 0";
        Start(Guides, Steps);
        Task.Do("a");
        Task.Do("b");
        Assert.Equal("IdChange1 +a -a +b StepFinish11 -b +c StepFinish12", News());

        Restart();
        Start(Guides, Steps);
        // Step 12 was finished too, but it lies behind the last key step and is played again.
        Assert.Equal("IdChange1 +b", News());
        Task.Do("b");
        Task.Do("c");
        // The next guide begins before anybody hears of the end of this one.
        Assert.Equal("-b +c StepFinish12 -c IdChange2 +d Finish1 StepFinish13", News());
        // The step of "c" is over, so ending it once more must change nothing.
        Task.Do("c");
        Assert.Equal("", News());

        Restart();
        Start(Guides, Steps);
        Assert.Equal("IdChange2 +d", News());
        Task.Do("d");
        Assert.True(GuideMgr.S.IsGuideFinish(1) && GuideMgr.S.IsGuideFinish(2));
    }

    [Fact]
    public void An_interrupted_step_begins_anew_and_what_was_done_meanwhile_counts()
    {
        // Both triggers of step 11 have to be ready, so nothing starts until lamp x is lit.
        Start("1 EmptyTrigger _ 0 _", "11 1 EmptyTrigger;Lamp:x Task:a _ 0 0 | 12 1 Lamp:y Task:b _ 11 0");
        Assert.Equal("IdChange1", News());
        Lamp.Switch("x", true);
        Lamp.Switch("x", false);
        Lamp.Switch("x", true);
        GuideMgr.S.isPaused = true;
        Assert.Equal("+a ~a +a ~a", News());
        // The command was already cleaned up by the pause, yet its end still counts for the step.
        // Step 12 becomes ready meanwhile but waits until the pause is over.
        Task.Do("a");
        Lamp.Switch("y", true);
        Assert.Equal("StepFinish11", News());
        GuideMgr.S.isPaused = false;
        Assert.Equal("+b", News());
    }

    [Fact]
    public void A_step_that_is_done_first_ends_those_before_it()
    {
        // Step 12 names 11 as required, but its trigger lets it run while 11 is still open. Its
        // end closes "hint" regularly, and no StepFinish11 is sent.
        Start("1 EmptyTrigger _ 0 _",
            "11 1 EmptyTrigger Task:hint _ 0 0 | 12 1 Lamp:done Task:now;Task:late _ 0 1 | 13 1 EmptyTrigger Task:c _ 12 0");
        Assert.Equal("IdChange1 +hint", News());
        Lamp.Switch("done", true);
        // What stands behind a command that ends the step never begins.
        Assert.Equal("+now -hint -now +c StepFinish12", News());
    }

    [Fact]
    public void Guides_that_nobody_needs_are_skipped_and_free_the_next()
    {
        Lamp.Switch("known", true);
        // Guide 1 is skipped by its lit JumpTrigger, and guide 2 has neither trigger nor steps.
        // Guide 3 is skipped once "late" is lit, which is why "go" comes second and "b" does not
        // start.
        Start("1 EmptyTrigger _ 0 Lamp:known | 2 _ _ 1 _ | 3 Lamp:go _ 2 Lamp:late | 4 EmptyTrigger _ 3 _ | 5 Nobody _ 0 _",
            "11 1 EmptyTrigger Task:a _ 0 0 | 31 3 EmptyTrigger Task:b _ 0 0 | 41 4 EmptyTrigger Task:c _ 0 0");
        ExpectLog("Create Trigger Failed:Nobody");
        Assert.Equal("", News());
        Lamp.Switch("late", true);
        Lamp.Switch("go", true);
        Assert.Equal("IdChange4 +c", News());
        // Another world begins.
        GuideMgr.S.StartGuideTrack();
        Assert.Equal("", News());
        // A mistake in the table is not the player's fault.
        Assert.Equal([true, true, true, false, false], Enumerable.Range(1, 5).Select(GuideMgr.S.IsGuideFinish));

        // Guide 4 was still at its step after the second StartGuideTrack, so finishing it by hand
        // ends "c" and reports step and guide.
        GuideMgr.S.FinishGuide(4);
        Assert.Equal("-c StepFinish41 Finish4", News());
    }

    /// <summary>Texts, common values, what is missing.</summary>
    [Theory]
    [InlineData("Task:a,,b", "_", "+a  b", "")]
    [InlineData("Task:#1,#0", "x;y", "+y x", "")]
    [InlineData("Task:#0:z;;", "x", "+x", "")]
    [InlineData("Task:", "_", "+", "")]
    [InlineData("Task", "_", "+", "")]
    [InlineData("Task:#2,a", "x;y", "+ a", "Invalid Param For Process:#2,a")]
    [InlineData("Task:#1", "UINodeFinder:Shop,Buy;MonoFuncCall:#0,Game.Shop,Find,7", "+Panel:Game.Shop,UI:Find", "")]
    [InlineData("Task:#0;Task:b", "Nothing:1", "+ +b", "Create RuntimeParam Failed:Nothing")]
    [InlineData("Tusk:a;Task:b", "_", "+b", "Create Command Failed:Tusk")]
    public void Cells_name_commands_with_their_arguments(string command, string common, string news, string log)
    {
        // Semicolons separate commands, a colon starts the arguments and commas divide them. "#1"
        // takes the second entry of the common cell, so "#1,#0" with "x;y" gives "y x". An entry
        // that is not there is logged and passed on empty, and an unknown command does not hold up
        // the next one.
        Start("1 EmptyTrigger _ 0 _", $"11 1 EmptyTrigger {command} {common} 0 0");
        Assert.Equal("IdChange1 " + news, News());
        if (log != "")
            ExpectLog(log);
    }
}
