/*
 * Drives entities through EntityMgr by hand and checks in which tick their parts start, run and
 * end. Part and Entity write what happens to them into the shared list news. Tick empties that
 * list, runs one manager tick and answers the new entries, so an expected string shows the exact
 * order of calls within one tick.
 */
using System.Collections.Generic;
using Quillmar.Engine;
using Quillmar.Tests;
using Tolvane;

namespace Quillmar.Game.Tests;

public class EntityTests : GameTest
{
    /// <summary>What happened, such as "a starts".</summary>
    static readonly List<string> news = [];

    /// <summary>
    /// The list is static and outlives a test's instance, so it is emptied before each test. The
    /// last test reads it without Tick and depends on that.
    /// </summary>
    public EntityTests() => news.Clear();

    sealed class Part(string name) : EntityComponent
    {
        public override void DoStart() => news.Add(name + " starts");
        public override void DoTick(float deltaTime) => news.Add(name);
        public override void DoClean()
        {
            base.DoClean();
            news.Add(name + " ends");
        }
    }

    sealed class Entity : EntityMonoBase
    {
        public bool EndsNow;

        public override void TickOnActive(float deltaTime)
        {
            news.Add(Object.Name);
            if (EndsNow)
                DestorySelf(this);
        }
    }

    static Entity Make(string name, bool manual = false)
    {
        var entity = new SceneObject(name).Add<Entity>();
        entity.Register(manual);
        entity.AddComponent(new Part(name + 1));
        entity.AddComponent(new Part(name + 2));
        return entity;
    }

    static string Tick()
    {
        news.Clear();
        EntityMgr.S.Tick(0.02f);
        return string.Join(", ", news);
    }

    [Fact]
    public void They_start_with_one_tick_live_from_the_next_and_leave_with_the_one_after_their_end()
    {
        // The newer entity comes first in a tick, but the parts of one entity keep the order in
        // which they were added.
        var (a, b) = (Make("a"), Make("b"));
        Assert.Equal("b1 starts, b2 starts, a1 starts, a2 starts", Tick());
        b.EndsNow = true;
        Assert.Equal("b1, b2, b, a1, a2, a", Tick());
        // b ended itself during the tick before; its parts are cleaned in this one and b no longer
        // runs.
        Assert.Equal("b1 ends, b2 ends, a1, a2, a", Tick());
        Assert.Null(EntityMgr.S.FindEntityById(b.entityID));
        Frames(1);
        Assert.Equal((true, false), (b.IsDestroyed, a.IsDestroyed));
        // Numbers are never given again.
        Assert.Equal(b.entityID + 1, Make("c").entityID);
    }

    [Fact]
    public void A_building_waits_until_it_is_switched_on()
    {
        var a = Make("a", manual: true);
        a.SetLogicActive();
        // Switching on before the start does not last: the parts start, the next tick is silent,
        // and a second call is needed.
        Assert.Equal("a1 starts, a2 starts", Tick());
        Assert.Equal("", Tick());
        a.SetLogicActive();
        Assert.Equal("a1, a2, a", Tick());
    }

    sealed class Listening(EntityFSMComponent owner) : EntityFSMState<EntityMonoBase>(owner)
    {
        public override void Enter(EntityMonoBase entity) => RegisterEvent(EventID.OnNewDay, (_, _) => news.Add("heard"));
    }

    [Fact]
    public void What_a_state_listens_to_ends_with_it()
    {
        var machine = Make("a").AddComponent(new EntityFSMComponent());
        machine.fsmMachine!.SetCurrentState(new Listening(machine));
        EventSystem.S.Send(EventID.OnNewDay);
        machine.fsmMachine.SetCurrentState(null);
        EventSystem.S.Send(EventID.OnNewDay);
        Assert.Equal(["heard"], news);
    }
}
