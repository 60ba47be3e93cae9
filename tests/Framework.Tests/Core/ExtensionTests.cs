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
        Clock.Scale = 0;
        host.InFrame = () =>
        {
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
    public void Objects_are_visited_level_by_level()
    {
        var root = new SceneObject("root");
        var a = new SceneObject("A", null, root);
        _ = new SceneObject("B", null, root);
        _ = new SceneObject("C", null, a);
        var names = new List<string>();
        root.IterateGameObject(thing => names.Add(thing.Name));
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
        Assert.True(Vector3.Distance(new(0, 5, 1), turned) < 1e-5f);
    }

    [Fact]
    public void Time_stamps_pair_with_their_own_clock()
    {
        var start = new DateTime(2030, 5, 1, 12, 0, 0);
        Clock.Simulate(start);
        Assert.Equal(0, CustomExtensions.CurrentTimeMillis(621355968000000000));
        var (wall, universal) = (CustomExtensions.GetTimeStampSec(), CustomExtensions.GetTimeStampUniSec());
        Assert.Equal("1903867200", wall);
        Assert.Equal(TimeZoneInfo.Local.GetUtcOffset(start).TotalSeconds, long.Parse(wall) - long.Parse(universal));
        var stamp = CustomExtensions.GetTimeStamp();
        Assert.Equal(start, CustomExtensions.GetTimeFromTimestamp(stamp));
        Clock.ShiftCalendar(TimeSpan.FromSeconds(90.7));
        Assert.Equal(90, CustomExtensions.GetSecFromTimestamps(stamp, isMilliSec: true));
        Assert.Equal(29,
            CustomExtensions.GetSecToTimestamps(CustomExtensions.GetTimeStampAfterSec(wall, 120, isMilliSec: false), isMilliSec: false));
        Assert.Equal(start, start.ToStringEx().Parse2DateTime());
        Assert.Equal("05/01/2030 12:00:00", start.ToStringEx());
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
        Assert.Equal([999999, 0, 1, 0, 3, -2, 0], [Next(0), Next(0), Next(2), Next(1), Next(72), Next(-48), Next(48)]);
        Preferences.Set("day", "once");
        Assert.Equal([-1, 0], [Next(0), Next(0)]);
    }

    abstract class Handler;

    sealed class Doubler : Handler
    {
        public readonly int Factor;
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
        foreach (var (name, problem) in new[] { ("Doubler", "Not Find Handler Class:Doubler"),
            (typeof(Stranger).FullName!, "is no Handler"), (typeof(Handler).FullName!, "MissingMethodException") })
        {
            Assert.Null(CustomExtensions.CreateHandler<Handler>(name));
            ExpectLog(problem);
        }
        Assert.Equal(0, Stranger.Made);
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
        Assert.Throws<ArgumentException>(() => CustomExtensions.GetStringEnum<Kind>(text));
    }

    [Fact]
    public void Lists_are_mixed_without_a_loss()
    {
        List<int> list = [1, 2, 2, 3];
        var mixed = list.GetRandomList();
        Assert.Empty(list);
        mixed.ShuffleList();
        mixed.Sort();
        Assert.Equal([1, 2, 2, 3], mixed);
    }
}
