/*
 * Pins down a set of static helpers: walks over scene objects, geometry, time stamps, durations in
 * words, day counting and list shuffling. The tests run against a simulated clock, so those that
 * deal with time first set it with Clock.Simulate and then move it with Clock.ShiftCalendar. The
 * word formats read a language table and the day count keeps its last day in Preferences, so both
 * depend on state outside the helpers themselves.
 */
using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Tests;

public class ToolboxTests : GameTest
{
    [Fact]
    public void Objects_are_visited_level_by_level()
    {
        var root = new SceneObject("root");
        var a = new SceneObject("A", null, root);
        _ = new SceneObject("B", null, root);
        _ = new SceneObject("C", null, a);
        var names = new List<string>();
        root.IterateGameObject(thing => names.Add(thing.Name));
        // C hangs below A and still comes after B, which a depth-first walk would not give.
        Assert.Equal(["root", "A", "B", "C"], names);
    }

    [Fact]
    public void Models_are_measured_in_the_world()
    {
        var root = new SceneObject("root");
        var model = new SceneObject("model", null, root);
        model.Transform.LocalPosition = new(10, 0, 0);
        model.Transform.LocalScale = new(2);
        model.Add<MeshRenderer>().Mesh = new([new(new(-1, 0, 0), 0, 0), new(new(1, 3, 0), 0, 0)], []);
        // The points span 2 by 3, doubled by the scale to 4 by 6. The root has no mesh of its own
        // and measures zero, yet its centre is taken from the model below it.
        Assert.Equal((new Vector3(4, 6, 0), Vector3.Zero), (model.GetMeshSize(), root.GetMeshSize()));
        Assert.Equal(new Vector3(10, 3, 0), root.GetMeshCenter());
    }

    [Fact]
    public void Some_bodies_stay_kinematic()
    {
        var root = new SceneObject("root");
        var free = new SceneObject("free", null, root).Add<Body>();
        var bound = new SceneObject("bound", null, root).Add<Body>();
        bound.Object.Tag = "StayKinematic";
        root.SetRigidBodiesKinematic(true);
        Assert.True(free.IsKinematic && bound.IsKinematic);
        root.SetRigidBodiesKinematic(false);
        Assert.True(!free.IsKinematic && bound.IsKinematic);
    }

    [Fact]
    public void A_point_turns_about_another()
    {
        var turned = CustomExtensions.RotatePosAroundPos(new(1, 5, 0), default, 90);
        // The offset (1, 5, 0) keeps its height while its x turns into z.
        Assert.True(Vector3.Distance(new(0, 5, 1), turned) < 1e-5f);
    }

    [Fact]
    public void Time_stamps_lead_to_times_and_on()
    {
        var start = new DateTime(2030, 5, 1, 12, 0, 0);
        Clock.Simulate(start);
        var stamp = CustomExtensions.GetTimeStampSec();
        // Three zeros turn the seconds into milliseconds, the unit GetTimeFromTimestamp reads
        // here.
        Assert.Equal(("1903867200", start), (stamp, CustomExtensions.GetTimeFromTimestamp(stamp + "000")));
        Clock.ShiftCalendar(TimeSpan.FromSeconds(90.7));
        // 120 - 90.7 leaves 29.3 seconds, of which the whole 29 are told.
        Assert.Equal(29,
            CustomExtensions.GetSecToTimestamps(CustomExtensions.GetTimeStampAfterSec(stamp, 120, isMilliSec: false), isMilliSec: false));
        Assert.Equal(start, start.ToStringEx().Parse2DateTime());
    }

    [Fact]
    public void Durations_in_words()
    {
        // The two greatest units are shown: 90061 s is 1 day and 1 hour, 3661 s is 1 hour and 1
        // minute.
        Assert.Equal(("1:01", "01:01", "00:59"), (DateFormatHelper.FormatMaxUnitTimeOutTwo(90061),
            DateFormatHelper.FormatMaxUnitTimeOutTwo(3661), DateFormatHelper.FormatMaxUnitTimeOutTwo(59)));
        TDLanguageTable.Parse("""
            Key	Text
            string	string
            Id	Id
            Day	d
            Hours	h
            Minute	m
            Second	s
            One	1.
            Two	2.
            Ten	10.
            UI_Summon_Days	in {0}
            """u8.ToArray());
        // A zero second unit is kept, as in 1d0h, while leading zero units are dropped.
        Assert.Equal(("1d0h", "45s", "1d1h1m1s", "1m0s"),
            (DateFormatHelper.FormatMaxUnitDayOutTwo(86400), DateFormatHelper.FormatMaxUnitDayOutOne(45),
                DateFormatHelper.FormatRemainTime(90061), DateFormatHelper.FormatRemainTime(60)));
        // Twenty joins the words for two and ten, 21 those for two and one, and day 3 is told as
        // two.
        Assert.Equal(("2.10.", "2.1.", "in 2."),
            (DateFormatHelper.FormatCaseDayNum(20), DateFormatHelper.FormatCaseDayNum(21), DateFormatHelper.FormatDateDayNum(3)));
    }

    [Fact]
    public void Days_are_counted_from_the_last_new_one()
    {
        Clock.Simulate(new(2030, 5, 1, 23, 0, 0));
        int Next(int hours)
        {
            Clock.ShiftCalendar(TimeSpan.FromHours(hours));
            return CustomExtensions.CheckIsNewDay("day");
        }
        // Midnight counts, not 24 hours: two hours after 23:00 give 1. Going back gives -2 but
        // leaves the stored day alone, or the last step would give 2 instead of 0.
        Assert.Equal([999999, 0, 1, 0, 3, -2, 0], [Next(0), Next(0), Next(2), Next(1), Next(72), Next(-48), Next(48)]);
        Preferences.Set("day", "once");
        // Unreadable text gives -1 once and is replaced by the current day, so the next call gives
        // 0.
        Assert.Equal([-1, 0], [Next(0), Next(0)]);
    }

    [Fact]
    public void Lists_are_mixed_without_a_loss()
    {
        List<int> list = [1, 2, 2, 3];
        var mixed = list.GetRandomList();
        // GetRandomList takes the items out of its source, so a caller who still needs the list
        // must copy it first.
        Assert.Empty(list);
        mixed.ShuffleList();
        mixed.Sort();
        Assert.Equal([1, 2, 2, 3], mixed);
    }
}
