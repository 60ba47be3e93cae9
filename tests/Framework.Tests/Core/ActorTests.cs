/*
 * Checks the life of components on an actor, in what order they are called, and a start process
 * made of steps. Parts and steps write each call into the static list heard; Expect compares it
 * and empties it, so every expectation covers only what happened since the last one. The
 * constructor clears the list too, because xUnit makes a new instance for each test while the list
 * lives on.
 */
using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Tests;

public class ActorTests : GameTest
{
    static readonly List<string> heard = [];

    public ActorTests() => heard.Clear();

    sealed class Actor : AbstractModuleMgr
    {
        /// <summary>
        /// Runs in the actor's first frame, so Late comes after everything a test adds right after
        /// making the actor.
        /// </summary>
        protected override void OnActorStart() => AddCom<Late>();
        protected override void OnActorDestroy() => heard.Add("actor gone");
    }

    class Part : AbstractModule
    {
        public Action? Tick;
        protected override void OnActorBind(AbstractActor actor) => Hear("bind");
        protected override void OnComAwake() => Hear("awake");
        public override void OnComStart() => Hear("start");
        public override void OnComUpdate(float dt)
        {
            Hear("tick");
            Tick?.Invoke();
        }
        protected override void OnComDestroy() => Hear("destroy");
        void Hear(string what) => heard.Add($"{GetType().Name} {what}");
    }

    sealed class A : Part;
    sealed class B : Part;
    sealed class First : Part { public override int comOrder => ComOrderDefine.FIRST; }
    sealed class Late : Part;

    static void Expect(params string[] expected)
    {
        Assert.Equal(expected, heard);
        heard.Clear();
    }

    [Fact]
    public void Components_live_with_their_actor()
    {
        var actor = new SceneObject("Actor").Add<Actor>();
        actor.AddCom<A>();
        Expect("A bind", "A awake");
        Frames(1);
        // A was added before the actor started, so its start had to wait for this frame. Those
        // added later start at once.
        Expect("Late bind", "Late awake", "Late start", "A start", "Late tick", "A tick");
        actor.AddCom<First>();
        actor.AddCom<B>();
        Expect("First bind", "First awake", "First start", "B bind", "B awake", "B start");
        Frames(1);
        // Among equals the one added last ticks first; comOrder FIRST puts First at the end, not
        // at the beginning.
        Expect("B tick", "Late tick", "A tick", "First tick");

        // Asked by a Type, only the exact class is found; the generic way also accepts a class
        // derived from it.
        Assert.Null(actor.GetCom(typeof(Part)));
        Assert.IsType<B>(actor.GetCom<Part>());
        Assert.Same(actor.GetCom<B>(), actor.GetModule("B"));
        // A second B is refused: what comes back belongs to no actor, and the log says so.
        Assert.Null(actor.AddCom<B>().actor);
        ExpectLog("Already Add Component:Actor");

        actor.Object.Destroy();
        Frames(1);
        // The actor lives through one more tick before it goes. Then its parts are destroyed in
        // the reverse order of adding, and the actor is last.
        Expect("B tick", "Late tick", "A tick", "First tick", "B destroy", "First destroy", "Late destroy", "A destroy", "actor gone");
    }

    [Fact]
    public void A_component_that_removes_others_disturbs_nobody()
    {
        var actor = new SceneObject("Actor").Add<Actor>();
        foreach (var part in new Part[] { new First(), new A(), new B() })
            actor.AddCom(part);
        Frames(1);
        heard.Clear();
        actor.GetCom<B>()!.Tick = () =>
        {
            actor.RemoveCom<B>();
            actor.RemoveCom<A>();
        };
        Frames(1);
        // A is removed before its turn and must not tick any more, while First behind it must
        // neither be skipped nor called twice.
        Expect("Late tick", "B tick", "B destroy", "A destroy", "First tick");
    }

    sealed class Step(int frames) : ExecuteNode
    {
        int runs;

        public override void OnBegin()
        {
            heard.Add("begin" + frames);
            isFinish = frames == 0;
        }

        public override void OnExecute()
        {
            heard.Add("run" + frames);
            progress = 0.5f;
            // The |= keeps what OnBegin decided; a step of 0 frames would otherwise never match,
            // as runs is 1 by now.
            isFinish |= ++runs == frames;
        }

        public override void OnEnd() => heard.Add("end" + frames);
    }

    sealed class Process : AbstractStartProcess
    {
        protected override void InitExechuteContainer()
        {
            Append(new Step(0));
            // An empty entry must neither stop the process nor count as a step.
            Append(null);
            Append(new Step(2));
        }
    }

    [Fact]
    public void A_start_process_runs_its_steps_and_goes()
    {
        var actor = new SceneObject("Actor").Add<Actor>();
        Frames(1);
        heard.Clear();
        var process = actor.AddMonoCom<Process>();
        process.SetFinishListener(() => heard.Add("finished"));
        Expect("begin0");
        Frames(1);
        // Even a step that is finished from the beginning runs once before it ends, and the next
        // one begins in the same frame.
        Expect("Late tick", "run0", "end0", "begin2");
        Frames(1);
        // One step of two is done and the other is half way: (1 + 0.5) / 2.
        Assert.Equal(0.75f, process.totalSchedule);
        Expect("Late tick", "run2");
        Frames(1);
        Expect("Late tick", "run2", "end2", "finished");
        Assert.False(process.Exists());
        Assert.Null(actor.GetCom<Process>());
    }
}
