/*
 * Tests the timers and the binary heap that orders elements by score. Callbacks note a name and
 * their tick in calls, and Calls hands over that record and empties it, so each check sees only
 * what happened since the last one. Time moves only when a test plays seconds or frames. The heap
 * tests use real timer items as well as an element that counts how often its score is read.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Tests;

public class TimerTests : GameTest
{
    readonly List<string> calls = [];

    Run<int> Call(string name) => tick => calls.Add(name + tick);

    string Calls()
    {
        var text = string.Join(" ", calls);
        calls.Clear();
        return text;
    }

    [Fact]
    public void Three_clocks_in_their_order()
    {
        Timer.S.Post2UnStop(Call("real"), 1);
        Timer.S.Post2Scale(Call("scaled"), 1);
        Timer.S.Post2Really(Call("unscaled"), 1);
        // 0.9 seconds is short of the delay of 1, and the next 0.2 passes it for all three clocks
        // at once. They then fire in the order of the clocks, not in that of posting.
        Play(0.9);
        Assert.Equal("", Calls());
        Play(0.2);
        Assert.Equal("unscaled1 scaled1 real1", Calls());

        Clock.Scale = 0;
        // With the scale at zero even a scaled timer without delay must wait; the unscaled one
        // runs on. Once the scale is 1 again, a single frame is enough.
        Timer.S.Post2Scale(Call("scaled"), 0);
        Timer.S.Post2Really(Call("unscaled"), 1);
        Play(2);
        Assert.Equal("unscaled1", Calls());
        Clock.Scale = 1;
        Frames(1);
        Assert.Equal("scaled1", Calls());
    }

    /// <summary>
    /// Zero and one both mean a single call, and -1 repeats without end. With no delay, five frames
    /// give five calls and not more, since a timer fires at most once in a frame.
    /// </summary>
    [Theory]
    [InlineData(0, "x1")]
    [InlineData(1, "x1")]
    [InlineData(3, "x1 x2 x3")]
    [InlineData(-1, "x1 x2 x3 x4 x5")]
    public void Repeats_once_a_frame_at_most(int repeat, string expected)
    {
        Timer.S.Post2Really(Call("x"), 0, repeat);
        Frames(5);
        Assert.Equal(expected, Calls());
    }

    [Fact]
    public void A_cancelled_call_is_never_made()
    {
        // Declared before the post because the callback captures the variable; by the time it
        // runs, the variable holds the id.
        var own = 0;
        own = Timer.S.Post2Really(tick =>
        {
            calls.Add("own" + tick);
            Timer.S.Cancel(own);
        }, 0, -1);
        var early = Timer.S.Post2Really(Call("early"), 0);
        Assert.True(Timer.S.Cancel(early));
        // A second cancel still answers true while the item waits to be taken out. After frames
        // have been played the id is unknown and the answer is false.
        Assert.True(Timer.S.Cancel(early));
        Play(1);
        Assert.Equal("own1", Calls());
        Assert.False(Timer.S.Cancel(early));
        Assert.False(Timer.S.Cancel(own));
        Assert.False(Timer.S.Cancel(0));
        // The pooled items must not bring the old ids back to life.
        Assert.True(Timer.S.Post2Really(Call("new"), 0) > early);
        Assert.False(Timer.S.Cancel(early));
    }

    [Fact]
    public void A_callback_that_throws_is_called_again()
    {
        Timer.S.Post2Really(tick =>
        {
            calls.Add("x" + tick);
            throw new InvalidOperationException("broken");
        }, 0, 2);
        Timer.S.Post2Really(Call("y"), 0);
        Frames(3);
        ExpectLog("broken");
        // The throwing call counts as one of its two repeats, and neither ends the timer nor keeps
        // "y" from its turn in the same frame.
        Assert.Equal("x1 y1 x2", Calls());
    }

    /// <summary>
    /// The fraction is cut towards zero: 90.7 seconds become 90, and -0.5 becomes 0 without a
    /// warning. At -2 the delay is also 0, but the log tells of the past time.
    /// </summary>
    [Theory]
    [InlineData(-2, 0, true)]
    [InlineData(-0.5, 0, false)]
    [InlineData(90.7, 90, false)]
    public void A_date_is_waited_for_in_whole_seconds(double ahead, float delay, bool warns)
    {
        Clock.Simulate(new(2030, 1, 1, 12, 0, 0));
        var id = Timer.S.Post2Really(Call("x"), Clock.WallTime.AddSeconds(ahead));
        Assert.Equal(delay, Timer.TimeItem.GetTimeItemByID(id)!.DelayTime);
        if (warns)
            ExpectLog("Timer Set Pass Time...");
    }

    [Fact]
    public void A_new_day_is_told_within_a_minute()
    {
        Clock.Simulate(new(2030, 1, 1, 23, 59, 30));
        Timer.S.ResetMgr();
        EventSystem.S.Register(EngineEventID.OnDateUpdate, (_, _) => calls.Add("day"));
        // Midnight comes after 30 seconds, yet at 00:00:20 nothing has been told. By 00:01:40 the
        // event must have come exactly once.
        Play(50);
        Assert.Equal("", Calls());
        Play(80);
        Assert.Equal("day", Calls());
    }

    [Fact]
    public void A_hundred_thousand_timers_fire_in_order_and_cost_nothing_while_they_wait()
    {
        var random = new Random(3);
        // Delays run from 2 to 11.99 seconds in steps of a hundredth, so many timers share one.
        // Nothing is due in the first 1.5 seconds played below.
        var delays = Enumerable.Range(0, 100_000).Select(_ => 2 + random.Next(1000) / 100f).ToArray();
        var fired = new List<float>(delays.Length);
        var ids = Array.ConvertAll(delays, delay => Timer.S.Post2Really(_ => fired.Add(delay), delay));
        foreach (var id in ids[50_000..])
            Assert.True(Timer.S.Cancel(id));
        Play(0.5);

        var allocated = GC.GetAllocatedBytesForCurrentThread();
        Play(1);
        // Even one small object for each of the 50,000 waiting timers would cost over a million
        // bytes, far beyond this limit.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - allocated, 0, 10_000);
        Assert.Empty(fired);

        Play(11);
        Assert.Equal(delays[..50_000].Order(), fired);
        // Fired and cancelled items alike must have returned to the pool.
        Assert.Equal(100_000, ObjectPool<Timer.TimeItem>.S.currentCount);
    }

    sealed class CountedElement(double score) : IBinaryHeapElement
    {
        /// <summary>
        /// Static, so it adds up over all elements; the test sets it to zero after filling the heap
        /// to count just one insert and one pop.
        /// </summary>
        public static int Looks;

        public double sortScore
        {
            get
            {
                Looks++;
                return score;
            }
        }

        public int heapIndex { get; set; }
        public void RebuildHeap<T>(BinaryHeap<T> heap) where T : class, IBinaryHeapElement => heap.RebuildAtIndex(heapIndex);
    }

    [Fact]
    public void A_full_heap_looks_at_few_of_its_elements()
    {
        var heap = new BinaryHeap<CountedElement>(128, eBinaryHeapSortMode.kMin);
        // Falling scores make each new element the smallest so far, so each one has to rise to the
        // top.
        for (var i = 100_000; i > 0; i--)
            heap.Insert(new(i));
        CountedElement.Looks = 0;
        heap.Insert(new(0));
        heap.Pop();
        // Seventeen levels, up and down.
        Assert.InRange(CountedElement.Looks, 1, 17 * 6 + 2);
    }

    [Fact]
    public void The_heap_gives_back_in_order_whatever_changes()
    {
        var random = new Random(5);
        var heap = new BinaryHeap<Timer.TimeItem>(4, eBinaryHeapSortMode.kMin);
        var all = new List<Timer.TimeItem>();
        for (var i = 0; i < 500; i++)
        {
            all.Add(new() { sortScore = random.Next(100) });
            heap.Insert(all[i]);
        }
        foreach (var item in all.GetRange(0, 100))
        {
            // The heap does not see a changed score by itself; RebuildHeap must follow before the
            // heap is used again.
            item.sortScore = random.Next(100);
            item.RebuildHeap(heap);
        }
        // Each removal can move other elements, so this works only if the heap keeps heapIndex up
        // to date in all of them.
        foreach (var item in all.GetRange(400, 100))
            heap.RemoveAt(item.heapIndex);
        // Turning the order round and back must lose nothing; it has to end with kMin, since the
        // pops below expect the smallest first.
        heap.Sort(eBinaryHeapSortMode.kMax);
        heap.Sort(eBinaryHeapSortMode.kMin);
        all.RemoveRange(400, 100);
        var scores = all.ConvertAll(item => item.sortScore);
        scores.Sort();
        foreach (var score in scores)
            Assert.Equal(score, heap.Pop()!.sortScore);
        Assert.False(heap.HasValue());
        Assert.Null(heap.Pop());
    }
}
