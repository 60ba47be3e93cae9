/*
 * Checks how tasks and actions posted to the main and work threads are run, repeated, dropped on
 * failure and sent back. The main thread's posts run only while the test plays frames, so each
 * test posts, plays frames and then compares the queue done with the expected order.
 */
using System;
using System.Collections.Concurrent;
using System.Threading;
using Tolvane;

namespace Quillmar.Tests;

public class ThreadTests : GameTest
{
    readonly ConcurrentQueue<string> done = [];

    sealed class ThreeTimes(Action<string> report) : AbstractTask
    {
        int runs;

        public override bool Execute()
        {
            // False asks to be run again, so the task reports three times and ends with the third
            // run.
            report("task");
            return ++runs == 3;
        }
    }

    sealed class Sum(IThreadHandler source, Action<string> report) : CalculateResultTask(source)
    {
        int thread;

        public override bool Execute()
        {
            // Kept on the thread that executes, so that ProcessResult can tell whether it was
            // called on a different one.
            thread = Environment.CurrentManagedThreadId;
            SendResult();
            return true;
        }

        public override void ProcessResult() => report(thread == Environment.CurrentManagedThreadId ? "same thread" : "back");
    }

    [Fact]
    public void The_main_thread_takes_the_last_post_first_and_drops_what_fails()
    {
        var main = ThreadMgr.S.mainThread;
        main.PostTask(new ThreeTimes(done.Enqueue));
        main.PostAction(() => main.PostAction(() => done.Enqueue("later")));
        main.PostAction(() => throw new InvalidOperationException("broken"));
        main.PostAction(() => done.Enqueue("first"));
        Frames(1);
        // The action that throws sits between these two and costs neither. An action posted while
        // the posts are being run waits for a later frame, so "later" is still missing.
        Assert.Equal(["first", "task"], done);
        ExpectLog("broken");
        Frames(3);
        Assert.Equal(["first", "task", "later", "task", "task"], done);
    }

    [Fact]
    public void Work_of_another_thread_comes_back_to_the_main_thread()
    {
        ThreadMgr.S.workThread.PostAction(() => throw new InvalidOperationException("broken"));
        ThreadMgr.S.workThread.PostTask(new Sum(ThreadMgr.S.mainThread, done.Enqueue));
        // The condition itself plays frames, since the result is handed over only in a frame of
        // the main thread. It gives up after five seconds.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            Frames(1);
            return !done.IsEmpty;
        }, 5000));
        Assert.Equal(["back"], done);
        ExpectLog("broken");

        ((ThreadHandler)ThreadMgr.S.workThread).isRunning = false;
        ThreadMgr.S.workThread.PostAction(() => done.Enqueue("never"));
        ExpectLog("Work Thread Not Start.");
    }
}
