/*
 * Checks the order in which a command sequence starts its parts, and what guarded calls do with
 * exceptions. Command notes its name when started and ends only when the test calls Finish, so the
 * shared list shows exactly what the sequence has let begin. The listener adds "done" when the
 * whole sequence is over.
 */
using System;
using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Tests;

public class CommandTests : GameTest
{
    sealed class Command(string name, List<string> started) : CommandNode
    {
        public override void Start() => started.Add(name);
        public void Finish() => FinishCommand();
    }

    [Fact]
    public void A_sequence_waits_for_all_that_run_together()
    {
        var started = new List<string>();
        var a = new Command("a", started);
        var b = new Command("b", started);
        var c = new Command("c", started);
        var d = new Command("d", started);
        // Join puts c beside b, so d has to wait for both, whichever ends first.
        var sequence = new CommandSequence().Append(a).Append(b).Join(c).Append(d);
        sequence.SetCommandNodeEventListener(_ => started.Add("done"));
        sequence.Start();
        Assert.Equal(["a"], started);
        a.Finish();
        c.Finish();
        Assert.Equal(["a", "b", "c"], started);
        b.Finish();
        Assert.Equal(["a", "b", "c", "d"], started);
        d.Finish();
        Assert.Equal("done", started[^1]);
    }

    [Fact]
    public void What_runs_from_the_first_on_together_may_be_empty()
    {
        var started = new List<string>();
        var (a, b) = (new Command("a", started), new Command("b", started));
        // The first two sequences start a and b together; the last two hold nothing to wait for
        // and must report "done" within Start.
        foreach (var sequence in new[] { new CommandSequence().Join(a).Join(b), new CommandSequence().Append(a).Join(b),
            new CommandSequence().Join(new CommandSequence()), new CommandSequence() })
        {
            sequence.SetCommandNodeEventListener(_ => started.Add("done"));
            sequence.Start();
            // Two names mean that a and b are running; an empty sequence has noted only "done".
            // The list is cleared after each round to keep this count valid.
            if (started.Count == 2)
            {
                a.Finish();
                b.Finish();
            }
            Assert.Equal("done", started[^1]);
            started.Clear();
        }
    }

    [Fact]
    public void Guarded_calls_log_or_hand_back_what_is_thrown()
    {
        Assert.True(ERunner.Run(() => { }));
        Assert.False(ERunner.Run(static text => throw new InvalidOperationException(text), "broken"));
        ExpectLog("broken");
        Assert.False(ERunner.Run(null));
        ExpectLog("NullReference");
        // This overload hands the exception to the caller through error.
        Assert.False(ERunner.Run(out var error, static (a, b) => throw new InvalidOperationException(a + b), "a", "b"));
        Assert.Equal("ab", error!.Message);
    }
}
