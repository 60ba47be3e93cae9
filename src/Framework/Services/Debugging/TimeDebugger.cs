/*
 * Keeps a stack of running measurements and a list of finished ones. Begin pushes an item, End
 * pops the latest and stamps it, and Dump logs the finished ones without removing them. Nothing
 * locks the two collections, so calls to one instance must not overlap between threads.
 */
using System;
using System.Collections.Generic;
using System.Diagnostics;
using System.Text;

namespace Tolvane;

/// <summary>Measures how long things take. Beginnings and ends nest like brackets.</summary>
public sealed class TimeDebugger(string name)
{
    public sealed class TimeItem(string name)
    {
        public string name { get; } = name;
        public long beginTime { get; } = Now;
        /// <summary>
        /// Stays 0 until End, so passTicks is negative while the item runs.
        /// </summary>
        public long endTime { get; private set; }

        /// <summary>In ten millionths of a second.</summary>
        public long passTicks => endTime - beginTime;
        /// <summary>In milliseconds.</summary>
        public long passTime => passTicks / TimeSpan.TicksPerMillisecond;

        /// <summary>
        /// Counted from the stopwatch's own zero, so only the difference of two readings means
        /// anything.
        /// </summary>
        static long Now => Stopwatch.GetElapsedTime(0).Ticks;

        internal void End() => endTime = Now;
    }

    readonly Stack<TimeItem> m_BeginTimeLists = [];
    readonly List<TimeItem> m_EndTimeLists = [];

    /// <summary>Switched off, nothing is written down.</summary>
    public static bool SHOW_LOG { get; set; } = true;

    public static TimeDebugger S { get; } = new("Total");

    public TimeItem Begin(string name)
    {
        var item = new TimeItem(name);
        m_BeginTimeLists.Push(item);
        return item;
    }

    public void End()
    {
        // An End without a Begin is ignored. Inner items finish first and so are listed before
        // outer ones.
        if (!m_BeginTimeLists.TryPop(out var item))
            return;
        item.End();
        m_EndTimeLists.Add(item);
    }

    public void Reset()
    {
        m_BeginTimeLists.Clear();
        m_EndTimeLists.Clear();
    }

    /// <summary>Writes down what took longer than so many milliseconds.</summary>
    public void Dump(int min)
    {
        // Begin and End collect regardless of the switch; only Reset empties the lists.
        if (!SHOW_LOG)
            return;
        var text = new StringBuilder($"Begin Dump Time Debugger :{name}\n\n");
        foreach (var item in m_EndTimeLists)
            if (item.passTime > min)
                text.Append($"#      {item.name}: [PassTime:{item.passTime}, PassTicks:{item.passTicks}]\n");
        Log.w(text.Append($"\nEnd Dump Time Debugger :{name}").ToString());
    }
}
