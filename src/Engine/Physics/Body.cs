using System;
using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>How a push acts: during the step or at once, on the mass or on the speed alone.</summary>
public enum ForceMode { Force = 0, Impulse = 1, VelocityChange = 2, Acceleration = 5 }

/// <summary>
/// Moves its object in the fixed step. Its shape is the first solid collider on the object or below it. A kinematic body
/// passes through everything; any other is stopped by the solids that its layer knows, and slides along them.
/// </summary>
public sealed class Body : SceneComponent
{
    static readonly List<Body> live = [];
    static readonly List<Collider> below = [];

    static Body() => Statics.OnReset(live.Clear);

    [Authored] public bool IsKinematic, UsesGravity = true;

    /// <summary>Pushes and contacts turn it over. Characters stay upright and turn by themselves.</summary>
    [Authored] public bool Tumbles;
    [Authored] public float Mass = 1, Drag, AngularDrag = 0.05f;

    Collider? shape;
    LooseBody? loose;
    Vector3 velocity, goal;
    bool hasGoal;

    public Vector3 Velocity
    {
        get => Loose?.Velocity ?? velocity;
        set
        {
            velocity = value;
            if (Loose is { } own)
                own.Velocity = value;
        }
    }

    /// <summary>Radians a second about the axes of the world. Only what tumbles turns.</summary>
    public Vector3 AngularVelocity
    {
        get => Loose?.AngularVelocity ?? default;
        set
        {
            if (Loose is { } own)
                own.AngularVelocity = value;
        }
    }

    /// <summary>Of a point that moves and turns with the body.</summary>
    public Vector3 VelocityAt(Vector3 place) =>
        Velocity + (Loose is { } own ? Vector3.Cross(own.AngularVelocity, place - own.Middle) : default);

    LooseBody? Loose => Tumbles && !IsKinematic && IsActiveAndEnabled ? loose ??= new(this) { Velocity = velocity } : null;

    protected internal override void OnEnabled() => live.Add(this);

    protected internal override void OnDisabled()
    {
        live.Remove(this);
        StopTumbling();
    }

    void StopTumbling()
    {
        if (loose == null)
            return;
        loose.Remove();
        (loose, velocity) = (null, default);
    }

    /// <summary>Goes there within this fixed step, as far as solids let it; a walk calls it in each step.</summary>
    public void MoveTo(Vector3 place) => (goal, hasGoal) = (place, true);

    public void AddForce(Vector3 force, ForceMode mode = ForceMode.Force) => AddForceAt(force, null, mode);

    /// <summary>Off the middle it also turns a body that tumbles.</summary>
    public void AddForceAt(Vector3 force, Vector3 place, ForceMode mode = ForceMode.Force) => AddForceAt(force, (Vector3?)place, mode);

    void AddForceAt(Vector3 force, Vector3? place, ForceMode mode)
    {
        if (IsKinematic)
            return;
        if (Loose is { } own)
            own.Push(force * Impulse(mode), place);
        else
            velocity += force * Impulse(mode) / Mass;
    }

    public void AddTorque(Vector3 torque, ForceMode mode = ForceMode.Force) => Loose?.Turn(torque * Impulse(mode));

    float Impulse(ForceMode mode) => mode switch
    {
        ForceMode.Impulse => 1,
        ForceMode.VelocityChange => Mass,
        ForceMode.Acceleration => Mass * Clock.Step,
        _ => Clock.Step,
    };

    internal static void StepAll()
    {
        for (var i = 0; i < live.Count; i++)
            live[i].Step();
        LooseBody.StepAll();
    }

    void Step()
    {
        if (Loose == null)
        {
            StopTumbling();
            if (!IsKinematic)
                Walk();
            else if (hasGoal)
                Transform.Position = goal;
        }
        hasGoal = false;
    }

    /// <summary>Its own speed and the way it wants to go add up.</summary>
    void Walk()
    {
        if (UsesGravity)
            velocity += Physics.Gravity * Clock.Step;
        velocity *= MathF.Max(0, 1 - Drag * Clock.Step);
        var place = Transform.Position;
        var way = velocity * Clock.Step + (hasGoal ? goal - place : default);
        if (way != default && Shape is { } solid)
            way = Sliding.Move(this, solid, way, ref velocity);
        if (way != default)
            Transform.Position = place + way;
    }

    Collider? Shape
    {
        get
        {
            if (shape is { IsActiveAndEnabled: true, IsTrigger: false })
                return shape;
            below.Clear();
            Object.CollectBelow(below, includeInactive: false);
            return shape = below.Find(static collider => collider.IsActiveAndEnabled && !collider.IsTrigger);
        }
    }
}
