/*
 * Lets a crowd walk through a full scene of solids and triggers and demands that the fixed steps
 * allocate nothing once they have settled. BuildCrowd places everything through Stand, whose
 * seeded random numbers give the same scene in each run, and Stroll then moves each person in
 * every fixed step.
 */
using System;
using Quillmar.Tests;

namespace Quillmar.Engine.Tests;

/// <summary>300 people, a third of them with axes, walk among 3,000 trees and 60 buildings.</summary>
public class PhysicsSpeedTests : GameTest
{
    sealed class Stroll(Body body, float turn) : SceneComponent
    {
        protected internal override void OnFixedStep()
        {
            // The heading turns by 0.7 radians a second, so at speed 5 a free walker closes a
            // circle of radius 7.1 in about 9 seconds. The index given as turn sends each person a
            // different way.
            var angle = (float)Clock.Now * 0.7f + turn;
            body.MoveTo(Transform.Position + new Vector3(MathF.Sin(angle), 0, MathF.Cos(angle)) * 5 * Clock.Step);
        }
    }

    readonly Random random = new(1);

    SceneObject Stand(int layer, Collider collider)
    {
        var thing = new SceneObject("thing") { Layer = layer,
            Transform = { LocalPosition = new(random.NextSingle() * 93, 0, random.NextSingle() * 108) } };
        thing.Add(collider);
        return thing;
    }

    void BuildCrowd()
    {
        for (var i = 0; i < 3000; i++)
            Stand(Layers.Tree, new CapsuleCollider { Radius = 0.4f, Center = new(0, 1, 0) });
        for (var i = 0; i < 60; i++)
        {
            var building = Stand(Layers.Building, new BoxCollider { Size = new(3, 3, 4), Center = new(0, 1.5f, 0) });
            for (var j = 0; j < 4; j++)
                building.Add(new BoxCollider { IsTrigger = true,
                    Size = new(j == 0 ? 9 : 2.4f, 2, j == 0 ? 9 : 2.2f), Center = new(3 + j, 1, j) });
        }
        Stand(Layers.Ground, new BoxCollider { Size = new(400, 2, 400), Center = new(0, -1, 0) });
        for (var i = 0; i < 300; i++)
        {
            // Person 0 is the only player and the only body that is not kinematic.
            var person = Stand(i == 0 ? Layers.Player : Layers.Staff,
                new CapsuleCollider { Radius = 0.35f, Height = 1.6f, Center = new(0, 0.8f, 0) });
            var body = new Body { IsKinematic = i > 0 };
            person.Add(body);
            person.Add(new Stroll(body, i));
            if (i % 3 == 0)
                new SceneObject("reach", null, person) { Layer =
                    Layers.Reach }.Add(new SphereCollider { IsTrigger = true, Radius = 1.2f, Center = new(0, 0.2f, 0.7f) });
        }
    }

    [Fact]
    public void A_crowd_makes_no_garbage()
    {
        BuildCrowd();
        // Ten seconds of 0.02 each let everybody finish a round first, so that one-time
        // allocations and growing lists are not counted. The nine seconds after that are measured,
        // and a single byte fails the test.
        Frames(500, Clock.Step);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Frames(450, Clock.Step);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
