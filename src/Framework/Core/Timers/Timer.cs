using System;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// Delayed and repeating calls on three clocks: <c>Post2Really</c> on unscaled time, <c>Post2Scale</c> on game time, which
/// stands still while the game does, <c>Post2UnStop</c> on real time. A callback is told how often it has been called,
/// from 1 on. Repeat -1 goes on until cancelled. Ids start at 1 and are never used again, so 0 and -1 mean none.
/// </summary>
[TMonoSingleton("[Tools]/Timer")]
public sealed partial class Timer : TMonoSingleton<Timer>
{
    const int DateCheckSeconds = 60;

    readonly BinaryHeap<TimeItem> m_UnScaleTimeHeap = NewHeap(), m_ScaleTimeHeap = NewHeap(), m_UnStopTimeHeap = NewHeap();
    double m_CurrentUnStopTime;
    DateTime today;

    /// <summary>As of this frame.</summary>
    public double currentScaleTime { get; private set; }
    public double currentUnScaleTime { get; private set; }

    static BinaryHeap<TimeItem> NewHeap() => new(128, eBinaryHeapSortMode.kMin);

    public override void OnSingletonInit()
    {
        StartMgr();
        today = Clock.WallTime.Date;
        StartDateChecker();
    }

    public void StartMgr() => (currentUnScaleTime, currentScaleTime, m_CurrentUnStopTime) = (Clock.UnscaledNow, Clock.Now, Clock.RealNow);

    /// <summary>Forgets all pending calls.</summary>
    public void ResetMgr()
    {
        foreach (var heap in (ReadOnlySpan<BinaryHeap<TimeItem>>)[m_UnScaleTimeHeap, m_ScaleTimeHeap, m_UnStopTimeHeap])
            while (heap.Pop() is { } item)
                item.Recycle2Cache();
        StartDateChecker();
    }

    public void StartDateChecker() => Post2Really(CheckDate, DateCheckSeconds, -1);

    void CheckDate(int tick)
    {
        if (today == Clock.WallTime.Date)
            return;
        today = Clock.WallTime.Date;
        EventSystem.S.Send(EngineEventID.OnDateUpdate);
    }

    public int Post2Scale(Run<int> callback, float delay, int repeat = 1) =>
        Post(m_ScaleTimeHeap, currentScaleTime, callback, delay, repeat);
    public int Post2Really(Run<int> callback, float delay, int repeat = 1) =>
        Post(m_UnScaleTimeHeap, currentUnScaleTime, callback, delay, repeat);
    public int Post2UnStop(Run<int> callback, float delay, int repeat = 1) =>
        Post(m_UnStopTimeHeap, m_CurrentUnStopTime, callback, delay, repeat);

    /// <summary>Whole seconds only: the call can come up to a second early, so look at the time again.</summary>
    public int Post2Really(Run<int> callback, DateTime toTime)
    {
        var left = Clock.Until(toTime);
        if (left.TotalSeconds <= -1)
            Log.w("Timer Set Pass Time...");
        return Post2Really(callback, (float)Math.Max(0, Math.Truncate(left.TotalSeconds)));
    }

    static int Post(BinaryHeap<TimeItem> heap, double now, Run<int> callback, float delay, int repeat)
    {
        var item = TimeItem.Allocate(callback, delay, repeat);
        item.sortScore = now + item.DelayTime;
        heap.Insert(item);
        return item.id;
    }

    /// <summary>False if the id has had its last call.</summary>
    public bool Cancel(int id)
    {
        var item = TimeItem.GetTimeItemByID(id);
        item?.Cancel();
        return item != null;
    }

    protected override void OnFrame()
    {
        StartMgr();
        Advance(m_UnScaleTimeHeap, currentUnScaleTime);
        Advance(m_ScaleTimeHeap, currentScaleTime);
        Advance(m_UnStopTimeHeap, m_CurrentUnStopTime);
    }

    static void Advance(BinaryHeap<TimeItem> heap, double now)
    {
        while (heap.Top() is { } item && (!item.isEnable || item.sortScore < now))
        {
            heap.Pop();
            if (item.isEnable)
                item.OnTimeTick();
            if (!item.isEnable || !item.NeedRepeat())
            {
                item.Recycle2Cache();
                continue;
            }
            // Counted from now on: a late call does not make the next ones come faster.
            item.sortScore = now + item.DelayTime;
            heap.Insert(item);
        }
    }

    public void Dump() { }
}
