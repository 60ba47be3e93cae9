/*
 * Checks how roles and loose things find their way: arriving, passing several goals, stopping,
 * turning and gliding. A role walks by itself after PathMove, while RoleAIPath alone just names a
 * velocity that its owner must apply. The carrier walks 2.4 units a second, and the expected
 * places and waiting times follow from that. Time moves by the inherited Frames and Play, which
 * also tick the entities, without which no registered role would be updated.
 */
using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class WalkingTests : RolesTest
{
    [Fact]
    public void Somebody_walks_to_a_place_and_is_there_once()
    {
        var role = Put<RoleWorkerCtrller>("Pre_Emp_Carrier1");
        var arrivals = 0;
        // The goal hangs 3 above the ground; its height must not keep the role from arriving at
        // (6, 0, 0).
        role.PathMove(new Vector3(6, 3, 0), () => arrivals++);
        Play(1);
        Assert.Equal(RoleStateEnum.Walk, role.curStateMain);
        Assert.Equal(2.4f, role.Transform.Position.X, 0.1f);
        Assert.Equal(90, role.Transform.Angles.Y, 0.1f);

        // From 2.4 to 6 takes another 1.5 s, so 3 s leave a margin.
        Assert.True(PlayUntil(() => arrivals > 0, 3));
        // A further second at the goal would reveal a second call.
        Play(1);
        Assert.Equal(1, arrivals);
        Assert.Equal(RoleStateEnum.Idle, role.curStateMain);
        Assert.InRange(Vector3.Distance(role.Transform.Position, new(6, 0, 0)), 0, 0.3f);

        // It stands there already.
        role.PathMove(role.Transform.Position + new Vector3(0.2f, 0, 0), () => arrivals++);
        // No frame has passed: for a goal this near the callback runs within PathMove itself.
        Assert.Equal(2, arrivals);
    }

    [Fact]
    public void Somebody_visits_all_places_in_turn_however_busy_the_path_finder_is()
    {
        var role = Put<RoleWorkerCtrller>("Pre_Emp_Carrier1");
        Vector3[] goals = [new(4, 0, 0), new(4, 0, 4), new(0, 0, 4)];
        var (visited, isOver) = (new HashSet<int>(), false);
        role.PathMove(goals, () => isOver = true);
        // The way is 12 long and takes about 5 s; 600 frames allow 10.
        for (var i = 0; i < 600 && !isOver; i++)
        {
            Frames(1);
            for (var goal = 0; goal < goals.Length; goal++)
                if (Vector3.Distance(role.Transform.Position, goals[goal]) < 0.4f && visited.Add(goal))
                    Assert.Equal(goal + 1, visited.Count);
        }
        Assert.True(isOver);
        Assert.Equal(3, visited.Count);
    }

    [Fact]
    public void Who_is_stopped_stands_and_nobody_hears_of_an_arrival()
    {
        var role = Put<RoleWorkerCtrller>("Pre_Emp_Carrier1");
        role.PathMove(new Vector3(6, 0, 0), () => Assert.Fail("It never got there"));
        Play(1);
        role.StopPath();
        // Lets the last movement run out before the place is noted, since it is compared exactly.
        Frames(2);
        var place = role.Transform.Position;
        // The 3.6 left would take 1.5 s, so a role still on its way would be seen to move.
        Play(3);
        Assert.Equal(place, role.Transform.Position);
    }

    [Fact]
    public void Who_is_sent_to_where_he_stands_does_not_go_on_to_the_old_goal()
    {
        var role = Put<RoleWorkerCtrller>("Pre_Emp_Carrier1");
        role.PathMove(new Vector3(6, 0, 0));
        Play(1);
        var place = role.Transform.Position;
        // A goal 0.1 away needs no walk, but it must still replace the old path, which would lead
        // on to 6.
        role.PathMove(place + new Vector3(0.1f, 0, 0));
        Play(2);
        Assert.InRange(Vector3.Distance(place, role.Transform.Position), 0, 0.1f);
    }

    /// <summary>
    /// From 350 to 10 is 20 forwards over zero, not 340 back; from 10 to 350 is the reverse. At 300
    /// degrees a second even the longest, 110, is done in under half a second.
    /// </summary>
    [Theory]
    [InlineData(350, 10, 1)]
    [InlineData(10, 350, -1)]
    [InlineData(90, 200, 1)]
    public void Turns_take_the_short_way(float from, float to, int side)
    {
        var role = Put<RoleWorkerCtrller>("Pre_Emp_Carrier1");
        role.m_RotSpd = 300;
        role.Transform.Angles = new(0, from, 0);
        // A role at angle 0 faces along Z, so turning that axis by the wanted angle gives the
        // direction to ask for.
        role.SetMoveInput(Vector3.Transform(Vector3.UnitZ, Transform.FromAngles(new(0, to, 0))));
        Frames(2);
        Assert.Equal(side, Math.Sign(role.deltaDegree));
        Play(1);
        Assert.Equal(to, role.Transform.Angles.Y, 0.1f);
    }

    [Fact]
    public void A_thing_that_moves_itself_is_told_the_way()
    {
        var thing = new SceneObject("Thing");
        thing.Add<PathRequester>();
        var guide = thing.Add<RoleAIPath>();
        var arrivals = 0;
        guide.onTargetReachedEvt += () => arrivals++;
        guide.SetTargetPos(new(5, 0, 0));
        for (var i = 0; i < 300; i++)
        {
            // The guide does not move the thing; without this step it would stay where it is.
            thing.Transform.Position += guide.curVelocity * 0.05f;
            Frames(1);
        }
        Assert.Equal((1, true), (arrivals, guide.reachedEndOfPath));
        // The guide counts as arrived 1 before its target at 5, and reports it once although the
        // loop runs on.
        Assert.Equal(4, thing.Transform.Position.X, 0.1f);
    }

    /// <summary>Bodies move 50 times a second and are drawn 60 times.</summary>
    [Fact]
    public void What_is_drawn_glides_also_in_a_bend()
    {
        var role = Put<RoleWorkerCtrller>("Pre_Emp_Carrier1");
        role.m_RotSpd = 60;
        role.SetMoveInput(Vector3.UnitX);
        Play(0.5);
        var before = role.Transform.Drawn.Translation;
        for (var i = 0; i < 30; i++)
        {
            Frames(1);
            var now = role.Transform.Drawn.Translation;
            // Drawn as the bodies stand, the steps would be 2.4 / 50 = 0.048 with none in every
            // sixth frame; blended they are an even 0.04.
            Assert.Equal(2.4f / 60, (now - before).Length(), 0.001f);
            before = now;
        }
        // After one second at 60 degrees a second he has turned 60 of 90, so the measured steps
        // did lie in the bend.
        Assert.True(role.deltaDegree > 1);
    }
}
