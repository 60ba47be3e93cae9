using System;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Follows something from a fixed side, softly: it starts and stops a little later than what it follows.</summary>
public sealed class FollowCamera : SceneComponent
{
    /// <summary>How much later, in seconds.</summary>
    const float Softness = 0.12f;

    /// <summary>In windows narrower than this it steps back, so that one still sees what lies to the left and right.</summary>
    const float NarrowestAspect = 0.86f, FarthestStep = 1.5f;

    /// <summary>What lies farther away is another place: it does not fly there.</summary>
    const float FarthestFlight = 100;

    /// <summary>To something farther away it travels, and takes its time.</summary>
    const float NearestTrip = 4;

    Transform? target;
    Vector3 speed;

    /// <summary>What it shows at the moment, and on a trip the way back to where that began.</summary>
    Vector3 shown, trip;
    float tripSeconds, tripLeft;

    /// <summary>From the target to the camera.</summary>
    public Vector3 Offset { get; set; }

    /// <summary>So much of the world must be seen from left to right: in narrow windows it steps back for that.</summary>
    public float LeastWidth { get; set; }

    public bool MovesInSteps { get; set; }

    Vector3 Away
    {
        get
        {
            if (Object.Get<Camera>() is not { } camera)
                return Offset;
            var seen = 2 * Offset.Length() * MathF.Tan(camera.FieldOfView * MathF.PI / 360) * camera.Aspect;
            return Offset * MathF.Max(MathF.Max(1, LeastWidth / seen), MathF.Min(NarrowestAspect / camera.Aspect, FarthestStep));
        }
    }

    /// <summary>With none, or when the target is gone, it stays where it is.</summary>
    public void Follow(Transform? next)
    {
        var isNew = !target.Exists();
        target = next;
        // The first one of a world is simply there.
        if (target.Exists() && (isNew || Vector3.Distance(Transform.Position, target.Position + Away) > FarthestFlight))
            (Transform.Position, speed, tripLeft) = (target.Position + Away, default, 0);
        else if (target.Exists() && shown - target.Position is var way && way.Length() is > NearestTrip and var distance)
            (trip, tripSeconds, tripLeft) = (way, TripSeconds(distance), TripSeconds(distance));
    }

    static float TripSeconds(float distance) => MathF.Min(0.9f, 0.3f + 0.02f * distance);

    protected override void OnFixedStep()
    {
        if (MovesInSteps && target.Exists())
            Approach(target.Position, Clock.Step);
    }

    protected override void OnLateFrame()
    {
        if (!MovesInSteps)
            Advance();
    }

    /// <summary>Something heavy lands nearby: it dips, and comes back by itself.</summary>
    public void Jolt(float strength) => speed -= Vector3.UnitY * strength;

    /// <summary>By one frame.</summary>
    public void Advance()
    {
        if (target.Exists())
            Approach(target.Drawn.Translation, Clock.UnscaledDelta);
    }

    /// <summary>Like a spring that never swings beyond its end.</summary>
    void Approach(Vector3 place, float seconds)
    {
        tripLeft = MathF.Max(0, tripLeft - seconds);
        if (tripLeft > 0 && tripLeft / tripSeconds is var left)
            place += trip * (left * left * (3 - 2 * left));
        shown = place;
        var (goal, pull) = (place + Away, 2 / Softness);
        var away = Transform.Position - goal;
        var rest = MathF.Exp(-pull * seconds);
        var drift = (speed + pull * away) * seconds;
        speed = (speed - pull * drift) * rest;
        Transform.Position = goal + (away + drift) * rest;
    }
}
