/*
 * Keeps a person running through the world as a steady load for path finding and movement. Add
 * makes the person with a kinematic body; from then on each fixed step moves it towards the next
 * point of its route, and a finished route is followed by one to another random place.
 */
using System;
using Quillmar.Content;
using Quillmar.Engine;

namespace Quillmar.Benchmarks;

/// <summary>Somebody who asks the way to some place, runs there, and begins again.</summary>
sealed class Walker : SceneComponent
{
    /// <summary>
    /// The fixed seed repeats the same row of places in each run.
    /// </summary>
    static readonly Random chance = new(1);

    Body body = null!;
    Route? route;
    int next;

    /// <summary>On the first map.</summary>
    public static Vector3 Anywhere() => new(chance.NextSingle() * 90 - 45, 0, chance.NextSingle() * 100 - 50);

    public static void Add(int number)
    {
        var person = People.Passer("Walker", People.Customers[number % People.Customers.Length], Clips.Run);
        person.SetLayerBelow(Layers.Staff);
        person.Transform.Position = Anywhere();
        person.Add<Body>().IsKinematic = true;
        person.Add<Walker>();
    }

    protected override void OnStarted() => body = Object.Get<Body>()!;

    protected override void OnFixedStep()
    {
        if (route == null || next == route.Points.Length)
            (route, next) = (PathGrid.Current!.Find(Transform.Position, Anywhere()), 0);
        var way = route.Points[next] - Transform.Position;
        // Besides counting the point as reached, this keeps a way of no length from Normalize,
        // which would make it NaN.
        if (way.Length() < 0.2f)
        {
            next++;
            return;
        }
        Transform.LookAt(route.Points[next]);
        body.MoveTo(Transform.Position + Vector3.Normalize(way) * 2.6f * Clock.Step);
    }
}
