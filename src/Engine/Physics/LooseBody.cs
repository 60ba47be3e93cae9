/*
 * Ties tumbling bodies to rigid bodies of Jitter2. The first one creates the shared world, and
 * removing the last disposes of it. In StepAll, Follow carries outside changes in, BringSolids
 * adds static copies of solids nearby, the world steps, and Lead writes the new places back to the
 * objects. Shapes are not copied: a Part asks its collider for surface points whenever the library
 * wants them.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Jitter2;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Quillmar.Engine;

/// <summary>
/// The part of a tumbling body that lives in the physics library, in a world with the solids around it. That world is
/// there only while something tumbles.
/// </summary>
sealed class LooseBody
{
    static readonly List<LooseBody> all = [];
    /// <summary>
    /// One static copy for each solid, shared by all loose bodies. It stays until the solid is
    /// switched off, becomes a trigger or the world ends.
    /// </summary>
    static readonly Dictionary<Collider, RigidBody> solids = [];
    static readonly List<Collider> near = [];
    static World? world;

    static LooseBody() => Statics.OnReset(End);

    readonly Body owner;
    readonly RigidBody rigid;
    readonly Part[] parts;

    /// <summary>From the object to its centre of mass, in the frame of the object.</summary>
    readonly Vector3 pivot;
    /// <summary>
    /// The transform's version when object and rigid body last agreed.
    /// </summary>
    int version = -1;

    public LooseBody(Body owner)
    {
        this.owner = owner;
        world ??= new() { BroadPhaseFilter = new Meetings(), SubstepCount = 2, Gravity = Physics.Gravity };
        ColliderTree.Refresh();
        // The colliders are chosen once, here; those switched on later do not join.
        parts = [.. owner.Object.GetAllBelow<Collider>().Where(collider =>
            collider.IsActiveAndEnabled && !collider.IsTrigger && !collider.IsEmpty).Select(collider => new Part(collider))];
        // The plain mean of the colliders' middles, whatever their size: middles at x 0 and 2 give
        // 1. Without colliders it is the object's own position.
        var middle = parts.Length == 0 ? owner.Transform.Position
            : parts.Aggregate(Vector3.Zero, (sum, part) => sum + part.Middle) / parts.Length;
        pivot = owner.Transform.DirectionToLocal(middle - owner.Transform.Position);
        rigid = world.CreateRigidBody();
        // Must come before the shapes are added. Until then each part is measured from its own
        // middle, and all would sit on top of each other at the centre.
        Follow();
        rigid.AddShapes(parts, MassInertiaUpdateMode.Preserve);
        // Inertia comes from the shapes, so they have to be there already.
        rigid.SetMassInertia(owner.Mass);
        all.Add(this);
    }

    public Vector3 Middle => rigid.Position;
    public Vector3 Velocity { get => rigid.Velocity; set => rigid.Velocity = value; }
    public Vector3 AngularVelocity { get => rigid.AngularVelocity; set => rigid.AngularVelocity = value; }

    /// <summary>
    /// Without a place the impulse goes through the centre and causes no spin.
    /// </summary>
    public void Push(Vector3 impulse, Vector3? place) => rigid.ApplyImpulse(impulse, place ?? rigid.Position);
    public void Turn(Vector3 impulse) => rigid.AngularVelocity += JVector.Transform(impulse, rigid.Data.InverseInertiaWorld);

    public void Remove()
    {
        all.Remove(this);
        if (all.Count == 0)
            End();
        else
            world!.Remove(rigid);
    }

    static void End()
    {
        world?.Dispose();
        world = null;
        all.Clear();
        solids.Clear();
    }

    public static void StepAll()
    {
        if (world == null)
            return;
        foreach (var loose in all)
        {
            loose.Follow();
            loose.BringSolids();
        }
        // A dictionary allows removal while it is walked. For a solid that moved, the part's
        // Middle and the rigid position change together, as the part measures from that place.
        foreach (var (solid, rigid) in solids)
            if (!solid.IsActiveAndEnabled || solid.IsTrigger)
            {
                world.Remove(rigid);
                solids.Remove(solid);
            }
            else if (rigid.Position != (JVector)solid.Core.Middle)
                ((Part)rigid.Shapes[0]).Middle = rigid.Position = solid.Core.Middle;
        world.Step(Clock.Step, multiThread: false);
        foreach (var loose in all)
            loose.Lead();
    }

    /// <summary>Takes over where the object was put, and the size of its colliders.</summary>
    void Follow()
    {
        var at = owner.Transform;
        rigid.AffectedByGravity = owner.UsesGravity;
        // Drag 1 with a step of 0.02 gives 0.01; large drag is held at 1.
        rigid.Damping = (Math.Clamp(owner.Drag * Clock.Step / 2, 0, 1), Math.Clamp(owner.AngularDrag * Clock.Step / 2, 0, 1));
        var turn = at.Rotation;
        var middle = at.Position + Vector3.Transform(pivot, turn);
        // Colliders are measured in the world, so they must be fresh and the parts must know the
        // place they are seen from, even if the object did not move.
        ColliderTree.Refresh();
        foreach (var part in parts)
            (part.Middle, part.Turn) = (middle, turn);
        // The same version means that nobody but Lead has placed the object, so the rigid body
        // keeps its own state.
        if (at.Version == version)
            return;
        (rigid.Position, rigid.Orientation) = (middle, turn);
        version = at.Version;
    }

    void BringSolids()
    {
        // One unit and the way of one step: speed 10 with a step of 0.02 reaches 1.2 on each axis.
        var reach = new Vector3(1 + ((Vector3)rigid.Velocity).Length() * Clock.Step);
        near.Clear();
        foreach (var part in parts)
            ColliderTree.Find(part.Collider.Low - reach, part.Collider.High + reach, Layers.StoppedBy(part.Collider.Object.Layer), near);
        foreach (var solid in near)
        {
            // Several parts or bodies can find the same solid; it gets one copy.
            if (solid.IsTrigger || solids.ContainsKey(solid))
                continue;
            var still = solids[solid] = world!.CreateRigidBody();
            still.MotionType = MotionType.Static;
            still.Position = solid.Core.Middle;
            still.AddShape(new Part(solid), MassInertiaUpdateMode.Preserve);
        }
    }

    /// <summary>The object goes where the library has brought it.</summary>
    void Lead()
    {
        // A sleeping body leaves the transform untouched, and so its version.
        if (!rigid.IsActive)
            return;
        var at = owner.Transform;
        at.Rotation = rigid.Orientation;
        // The rotation is set first because the offset is turned by it. With pivot (0, 1, 0), no
        // turn and the centre at height 5, the object stands at 4.
        at.Position = rigid.Position - (JVector)Vector3.Transform(pivot, at.Rotation);
        // Read after both writes, or the next Follow would take them for a move from outside.
        version = at.Version;
    }

    /// <summary>A collider as seen from its rigid body, whose place it was measured at.</summary>
    sealed class Part(Collider collider) : RigidBodyShape
    {
        public readonly Collider Collider = collider;
        public Vector3 Middle = collider.Core.Middle;
        public Quaternion Turn = Quaternion.Identity;

        /// <summary>
        /// The direction is turned into the world, the collider answers there, and Own brings the
        /// point back into the body's frame.
        /// </summary>
        public override void SupportMap(in JVector direction, out JVector result) =>
            result = Own(Collider.Surface(Vector3.Transform(direction, Turn)));
        public override void GetCenter(out JVector point) => point = Own(Collider.Core.Middle);
        Vector3 Own(Vector3 place) => Vector3.Transform(place - Middle, Quaternion.Inverse(Turn));
    }

    /// <summary>Loose things pass through each other: what bursts apart begins as one.</summary>
    sealed class Meetings : IBroadPhaseFilter
    {
        /// <summary>
        /// The pair can come in either order.
        /// </summary>
        public bool Filter(IDynamicTreeProxy one, IDynamicTreeProxy other) => Stops(one, other) || Stops(other, one);

        static bool Stops(IDynamicTreeProxy solid, IDynamicTreeProxy loose) =>
            solid is Part { RigidBody.MotionType: MotionType.Static } still
                && loose is Part { RigidBody.MotionType: MotionType.Dynamic } moving
            && Layers.Has(Layers.StoppedBy(moving.Collider.Object.Layer), still.Collider.Object.Layer);
    }
}
