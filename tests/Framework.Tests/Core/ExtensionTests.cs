/*
 * Exercises the general helpers: delayed calls, time stamps, creation of handlers by type name and
 * strict parsing of enumeration members. Time is simulated through Clock, so delays and stamps
 * come out the same on each run.
 */
using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Tests;

public class ExtensionTests : GameTest
{
    sealed class Host : SceneComponent
    {
        public Action? InFrame;
        protected override void OnFrame() => InFrame?.Invoke();
    }

    [Fact]
    public void Delayed_calls_follow_real_time_and_never_come_in_the_same_frame()
    {
        var host = new SceneObject("Host").Add<Host>();
        var calls = new List<string>();
        // With game time standing still, the calls can only come due by real time.
        Clock.Scale = 0;
        host.InFrame = () =>
        {
            // Cleared first, so the calls are scheduled once, from inside a running frame, where a
            // delay of zero might otherwise fire at once.
            host.InFrame = null;
            host.CallWithDelay(() => calls.Add("next"), 0);
            host.CallWithDelay(() => calls.Add("later"), 0.5f);
        };
        Frames(1);
        Assert.Empty(calls);
        Frames(1);
        Assert.Equal(["next"], calls);
        Play(0.4);
        Assert.Equal(["next"], calls);
        Play(0.2);
        Assert.Equal(["next", "later"], calls);
    }

    [Fact]
    public void Time_stamps_pair_with_their_own_clock()
    {
        var start = new DateTime(2030, 5, 1, 12, 0, 0);
        Clock.Simulate(start);
        Assert.Equal(0, CustomExtensions.CurrentTimeMillis(621355968000000000));
        var (wall, universal) = (CustomExtensions.GetTimeStamp(), CustomExtensions.GetTimeStampUni());
        Assert.Equal("1903867200000", wall);
        // The first stamp counts the wall clock as if it were universal time, so the two differ by
        // the local offset: at two hours ahead, by 7,200,000.
        Assert.Equal(TimeZoneInfo.Local.GetUtcOffset(start).TotalMilliseconds, long.Parse(wall) - long.Parse(universal));
        Clock.ShiftCalendar(TimeSpan.FromSeconds(90.7));
        // Whole seconds only: 90.7 elapsed seconds give 90.
        Assert.Equal(90, CustomExtensions.GetSecFromTimestamps(wall, isMilliSec: true));
        Assert.Equal("05/01/2030 12:00:00", start.ToStringEx());
    }

    abstract class Handler;

    sealed class Doubler : Handler
    {
        public readonly int Factor;
        /// <summary>
        /// Both constructors are private, so CreateHandler has to look beyond public ones. Without
        /// arguments the factor becomes 2, with a 7 it becomes 7.
        /// </summary>
        Doubler(int factor) => Factor = factor;
        Doubler() : this(2) { }
    }

    sealed class Stranger
    {
        public static int Made;
        Stranger() => Made++;
    }

    [Fact]
    public void Handlers_are_made_by_full_name_if_they_are_of_the_right_kind()
    {
        Assert.Equal(2, ((Doubler)CustomExtensions.CreateHandler<Handler>(typeof(Doubler).FullName)!).Factor);
        Assert.Equal(7, CustomExtensions.CreateHandler<Doubler>(typeof(Doubler).FullName, 7)!.Factor);
        Assert.Null(CustomExtensions.CreateHandler<Handler>(""));
        // Each name fails at another step: the short name is not found, the stranger has the wrong
        // base type, and the abstract class cannot be constructed.
        foreach (var (name, problem) in new[] { ("Doubler", "Not Find Handler Class:Doubler"),
            (typeof(Stranger).FullName!, "is no Handler"), (typeof(Handler).FullName!, "MissingMethodException") })
        {
            Assert.Null(CustomExtensions.CreateHandler<Handler>(name));
            ExpectLog(problem);
        }
        // Shows that the type is checked before any constructor runs.
        Assert.Equal(0, Stranger.Made);
        // Unlike CreateHandler, this lookup accepts the bare name of a nested class.
        Assert.Equal(typeof(Doubler), CustomExtensions.GetTypeByName("Doubler"));
    }

    enum Kind { Coin = 1 }

    [Theory]
    [InlineData("1")]
    [InlineData("coin")]
    [InlineData("Coin ")]
    public void Enumeration_members_need_their_exact_name(string text)
    {
        Assert.Equal(Kind.Coin, CustomExtensions.GetStringEnum<Kind>("Coin"));
        // Enum.Parse would take the number and trim the blank, so a plain call to it would not
        // pass here.
        Assert.Throws<ArgumentException>(() => CustomExtensions.GetStringEnum<Kind>(text));
    }
}
