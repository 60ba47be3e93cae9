using System;
using System.Collections.Generic;
using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Quillmar.Engine;

/// <summary>
/// A shape that is solid, or a trigger that notices who comes in. It follows its object, scale included; shrunk to
/// nothing, it touches nobody.
/// </summary>
public abstract class Collider : SceneComponent, ISupportMappable, IDynamicTreeProxy, IRayCastable
{
    [Authored] bool isTrigger;
    [Authored] Vector3 center;

    readonly Action change;
    JBoundingBox room;
    int place = -1, node;

    /// <summary>The shape is the core, rounded by a radius.</summary>
    internal Block Core;
    internal float Roundness;

    /// <summary>The corners of the box around it.</summary>
    internal Vector3 Low, High;

    /// <summary>Waits to be measured again; changed since the last look for contacts.</summary>
    internal bool IsStale, IsNews;

    private protected Collider() => change = Change;

    public bool IsTrigger { get => isTrigger; set => Set(ref isTrigger, value); }

    /// <summary>In the object's own coordinates.</summary>
    public Vector3 Center { get => center; set => Set(ref center, value); }

    /// <summary>The body that carries it, if any.</summary>
    public Body? Body => Object.GetAbove<Body>();

    /// <summary>The body as of the last measurement.</summary>
    internal Body? Carrier { get; private set; }

    internal bool IsEmpty { get; private set; }

    /// <summary>Half of its smallest measure.</summary>
    internal float Thickness => Roundness > 0 ? Roundness : MathF.Min(High.X - Low.X, MathF.Min(High.Y - Low.Y, High.Z - Low.Z)) / 2;

    protected internal override void OnEnabled()
    {
        Transform.Moved += change;
        Change();
    }

    protected internal override void OnDisabled()
    {
        Transform.Moved -= change;
        ColliderTree.Remove(this);
        Contacts.Forget(this);
    }

    protected internal override void LayerChanged() => Change();

    private protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Change();
    }

    void Change()
    {
        if (IsActiveAndEnabled)
            ColliderTree.Renew(this);
    }

    internal void Measure()
    {
        var world = Transform.World;
        var (x, y, z) = (new Vector3(world.M11, world.M12, world.M13),
            new Vector3(world.M21, world.M22, world.M23), new Vector3(world.M31, world.M32, world.M33));
        (Core, Roundness) = Measure(Vector3.Transform(center, world), x, y, z);
        (Low, High) = Bounds;
        Carrier = Body;
        IsEmpty = x == default || y == default || z == default || Low == High;
    }

    /// <summary>The shape in the world, from its middle and the object's axes, which are as long as the object is scaled.</summary>
    private protected abstract (Block Core, float Roundness) Measure(Vector3 middle, Vector3 x, Vector3 y, Vector3 z);

    private protected virtual (Vector3 Low, Vector3 High) Bounds
    {
        get
        {
            var reach = Core.Reach + new Vector3(Roundness);
            return (Core.Middle - reach, Core.Middle + reach);
        }
    }

    private protected virtual Vector3 Farthest(Vector3 direction) => Core.Farthest(direction);

    /// <summary>The point of the rounded shape that lies farthest in a direction.</summary>
    internal Vector3 Surface(Vector3 direction) =>
        Farthest(direction) + (Roundness > 0 ? Vector3.Normalize(direction) * Roundness : default);

    void ISupportMappable.SupportMap(in JVector direction, out JVector result) => result = Farthest(direction);
    void ISupportMappable.GetCenter(out JVector point) => point = Core.Middle;

    internal bool Touches<T>(in T shape, float roundness, Vector3 low, Vector3 high) where T : ISupportMappable =>
        !IsEmpty && IsWithin(low, high)
        && (!NarrowPhase.Distance(this, shape, JQuaternion.Identity, JVector.Zero, out _, out _, out _, out var distance)
            || distance < Roundness + roundness);

    internal bool Touches(Collider other) => !other.IsEmpty && Touches(other, other.Roundness, other.Low, other.High);

    internal bool IsWithin(Vector3 low, Vector3 high) =>
        Low.X < high.X && Low.Y < high.Y && Low.Z < high.Z && High.X > low.X && High.Y > low.Y && High.Z > low.Z;

    /// <summary>How deep the other one, moved on by a way, is inside this one; below 0 it is outside. The normal leads out.</summary>
    internal float Depth(Collider other, Vector3 way, out Vector3 normal)
    {
        // The quick answer holds only while the cores are apart.
        if (!NarrowPhase.Distance(this, other, JQuaternion.Identity, way, out _, out _, out var outwards, out var distance))
        {
            NarrowPhase.Collision(this, other, JQuaternion.Identity, way, out _, out _, out outwards, out var depth);
            distance = -depth;
        }
        normal = outwards;
        return Roundness + other.Roundness - distance;
    }

    /// <summary>Its place in the tree holds until the shape leaves this room.</summary>
    internal void TakeRoom(float spare) => room = new(Low - new Vector3(spare), High + new Vector3(spare));
    internal bool HasRoom => room.Contains(new JBoundingBox(Low, High)) == JBoundingBox.ContainmentType.Contains;
    internal bool IsInTree => place >= 0;

    JBoundingBox IDynamicTreeProxy.WorldBoundingBox => room;
    JVector IDynamicTreeProxy.Velocity => default;
    int IDynamicTreeProxy.NodePtr { get => node; set => node = value; }
    int Jitter2.DataStructures.IPartitionedSetIndex.SetIndex { get => place; set => place = value; }

    /// <summary>A ray that begins inside does not hit.</summary>
    bool IRayCastable.RayCast(in JVector origin, in JVector direction, out JVector normal, out float distance) =>
        NarrowPhase.RayCast(new Whole(this), origin, direction, out distance, out normal) && distance > 0;

    /// <summary>The shape with its rounding.</summary>
    readonly struct Whole(Collider collider) : ISupportMappable
    {
        public void SupportMap(in JVector direction, out JVector result) => result = collider.Surface(direction);
        public void GetCenter(out JVector point) => point = collider.Core.Middle;
    }
}
