/*
 * Drives a state machine through registered states and a global state and checks the exact order
 * of calls. The machine hands its context, the list heard, to each state. A state writes "+name"
 * on entering, "-name" on leaving and its bare name on executing, so one list shows the whole
 * sequence.
 */
using System;
using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Tests;

public class StateMachineTests : GameTest
{
    enum Mood { Calm = 3, Wild }

    /// <summary>
    /// also runs inside Execute, after the name is noted, which lets a state switch the machine in
    /// the middle of an update.
    /// </summary>
    sealed class State(string name, Action? also = null) : FSMState<List<string>>
    {
        public override void Enter(List<string> heard) => heard.Add("+" + name);
        public override void Exit(List<string> heard) => heard.Add("-" + name);
        public override void Execute(List<string> heard, float dt)
        {
            heard.Add(name);
            also?.Invoke();
        }
    }

    readonly List<string> heard = [];

    [Fact]
    public void States_are_left_and_entered_in_turn()
    {
        var factory = new FSMStateFactory<List<string>>(alwaysCreate: false);
        var machine = new FSMStateMachine<List<string>>(heard) { stateFactory = factory };
        factory.RegisterState(Mood.Calm, new State("calm"));
        factory.RegisterCreator(Mood.Wild, () => new State("wild"));

        machine.SetCurrentStateByID(Mood.Calm);
        // 3 is the value of Mood.Calm, so this names the current state again and must neither
        // leave nor enter it.
        machine.SetCurrentStateByID(3);
        machine.SetGlobalState(new State("global", () => machine.SetCurrentStateByID(Mood.Wild)));
        machine.UpdateState(1);
        // The global state executes first and switches to Wild; the same update then executes the
        // new state, not the one it began with.
        Assert.Equal(["+calm", "+global", "global", "-calm", "+wild", "wild"], heard);
        Assert.Same(factory.GetState(Mood.Wild), machine.currentState);
        Assert.NotSame(factory.GetState(Mood.Wild, forceCreate: true), machine.currentState);

        heard.Clear();
        machine.RevertToPreviousState();
        Assert.Equal(["-wild", "+calm"], heard);

        machine.SetCurrentStateByID(9);
        ExpectLog("Not Find State By ID:9");
        Assert.Same(factory.GetState(Mood.Calm), machine.currentState);
    }
}
