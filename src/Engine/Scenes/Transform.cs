using System;
using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>
/// Place, rotation and scale below a parent. Axes: x right, y up, z forward; yaw 0 looks to +z, yaw 90 to +x.
/// Angles are in degrees, x pitch, y yaw, z roll.
/// </summary>
public class Transform
{
    const float Degree = MathF.PI / 180;

    readonly List<Transform> children = [];
    Vector3 position, scale = Vector3.One, positionBefore;
    Quaternion rotation = Quaternion.Identity, rotationBefore;
    Matrix4x4 world = Matrix4x4.Identity;
    bool isWorldKnown;
    int movedInStep = -1;
    /// <summary>Until the end of that step it stands where it is put.</summary>
    int placedInStep = ThisStep;

    public SceneObject Object { get; internal set; } = null!;
    public Transform? Parent { get; private set; }
    public int ChildCount => children.Count;
    public Transform GetChild(int index) => children[index];

    /// <summary>Grows whenever the place in the world may have changed.</summary>
    public int Version { get; private set; }

    /// <summary>It, or something above it, moved for the first time since its place in the world was last asked for.</summary>
    internal event Action? Moved;

    public virtual Vector3 LocalPosition
    {
        get => position;
        set
        {
            if (position == value)
                return;
            Remember();
            position = value;
            MarkMoved();
        }
    }

    public virtual Quaternion LocalRotation
    {
        get => rotation;
        set
        {
            if (rotation == value)
                return;
            // Who turns between the steps goes on gliding from place to place.
            if (Clock.IsInFixedStep)
                Remember();
            else
                rotationBefore = value;
            rotation = value;
            MarkMoved();
        }
    }

    public Vector3 LocalScale
    {
        get => scale;
        set
        {
            if (scale == value)
                return;
            scale = value;
            MarkMoved();
        }
    }

    /// <summary>Each angle from 0 to 360.</summary>
    public Vector3 LocalAngles
    {
        get => ToAngles(LocalRotation);
        set => LocalRotation = FromAngles(value);
    }

    public Vector3 Position
    {
        get => World.Translation;
        set => LocalPosition = Parent == null ? value : Parent.ToLocal(value);
    }

    public Quaternion Rotation
    {
        get => Parent == null ? LocalRotation : Parent.Rotation * LocalRotation;
        set => LocalRotation = Parent == null ? value : Quaternion.Inverse(Parent.Rotation) * value;
    }

    public Vector3 Angles
    {
        get => ToAngles(Rotation);
        set => Rotation = FromAngles(value);
    }

    /// <summary>The product of all scales above; exact while nothing above is both turned and unevenly scaled.</summary>
    public Vector3 WorldScale => Parent == null ? scale : Parent.WorldScale * scale;

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    /// <summary>From own coordinates to those of the world.</summary>
    public Matrix4x4 World
    {
        get
        {
            if (isWorldKnown)
                return world;
            world = Frame(LocalPosition, LocalRotation);
            if (Parent != null)
                world *= Parent.World;
            isWorldKnown = true;
            return world;
        }
    }

    /// <summary>
    /// Where it is drawn: what moves in fixed steps glides from its last place to the present one. Only the picture,
    /// the camera and what hangs over the world look here.
    /// </summary>
    public Matrix4x4 Drawn =>
        IsGliding ? (IsGlidingItself ? Frame(DrawnLocalPosition, Quaternion.Slerp(rotationBefore, rotation, Clock.StepShare))
            : Frame(LocalPosition, LocalRotation)) * (Parent?.Drawn ?? Matrix4x4.Identity) : World;

    /// <summary>Whether it, or something above it, moved in the last fixed step.</summary>
    public bool IsGliding => IsGlidingItself || Parent is { IsGliding: true };

    bool IsGlidingItself => movedInStep == Clock.StepCount && movedInStep >= 0;
    Vector3 DrawnLocalPosition => Vector3.Lerp(positionBefore, position, Clock.StepShare);

    Matrix4x4 Frame(Vector3 at, Quaternion turn)
    {
        var frame = Matrix4x4.CreateFromQuaternion(turn);
        (frame.M11, frame.M12, frame.M13) = (frame.M11 * scale.X, frame.M12 * scale.X, frame.M13 * scale.X);
        (frame.M21, frame.M22, frame.M23) = (frame.M21 * scale.Y, frame.M22 * scale.Y, frame.M23 * scale.Y);
        (frame.M31, frame.M32, frame.M33) = (frame.M31 * scale.Z, frame.M32 * scale.Z, frame.M33 * scale.Z);
        frame.Translation = at;
        return frame;
    }

    void Remember()
    {
        if (!Clock.IsInFixedStep || placedInStep == Clock.StepCount)
            movedInStep = -1;
        else if (movedInStep != Clock.StepCount)
            (movedInStep, positionBefore, rotationBefore) = (Clock.StepCount, position, rotation);
    }

    /// <summary>Draws it at its place at once, after a leap in a fixed step.</summary>
    public void StopGliding() => (movedInStep, placedInStep) = (-1, ThisStep);

    static int ThisStep => Clock.IsInFixedStep ? Clock.StepCount : -1;

    /// <summary>To be called by whatever changes the local frame.</summary>
    protected void MarkMoved()
    {
        Version++;
        // Nobody has looked since the last change, so all below know of it already.
        if (!isWorldKnown)
            return;
        isWorldKnown = false;
        Moved?.Invoke();
        foreach (var child in children)
            child.MarkMoved();
        OnMoved();
    }

    /// <summary>It no longer stands where it stood when somebody last looked.</summary>
    protected virtual void OnMoved() { }

    /// <summary>The parent or its measures changed.</summary>
    protected internal virtual void OnParentChanged() { }

    /// <summary>The object was switched on or off.</summary>
    protected internal virtual void OnActiveChanged() { }

    public Vector3 ToWorld(Vector3 local) => Vector3.Transform(local, World);
    public Vector3 ToLocal(Vector3 place) => Matrix4x4.Invert(World, out var inverse) ? Vector3.Transform(place, inverse) : Vector3.Zero;
    public Vector3 DirectionToWorld(Vector3 local) => Vector3.Transform(local, Rotation);
    public Vector3 DirectionToLocal(Vector3 direction) => Vector3.Transform(direction, Quaternion.Inverse(Rotation));

    public void SetParent(Transform? parent, bool keepPlace = true)
    {
        if (parent == Parent)
            return;
        for (var above = parent; above != null; above = above.Parent)
            if (above == this)
                throw new InvalidOperationException($"{Object.Name} cannot hang below itself");
        var (place, turn, size) = keepPlace ? (Position, Rotation, WorldScale) : default;
        var (before, scene) = (Parent, Object.Scene);
        before?.children.Remove(this);
        Parent = parent;
        if (parent != null)
        {
            parent.children.Add(this);
            if (parent.Object.Scene != scene)
            {
                scene?.Leave(Object);
                SetScene(parent.Object.Scene);
            }
            else
                scene?.Roots.Remove(Object);
        }
        else if (scene != null && !Object.IsDestroyed)
            scene.Roots.Add(Object);
        StopGliding();
        if (keepPlace)
        {
            var above = parent?.WorldScale ?? Vector3.One;
            scale = new(above.X == 0 ? 0 : size.X / above.X, above.Y == 0 ? 0 : size.Y / above.Y, above.Z == 0 ? 0 : size.Z / above.Z);
            rotation = parent == null ? turn : Quaternion.Inverse(parent.Rotation) * turn;
            isWorldKnown = false;
            LocalPosition = parent == null ? place : parent.ToLocal(place);
        }
        isWorldKnown = true;
        MarkMoved();
        OnParentChanged();
        before?.OnChildrenChanged();
        parent?.OnChildrenChanged();
        Object.Refresh();
    }

    internal void SetScene(Scene? scene)
    {
        Object.Scene = scene;
        foreach (var child in children)
            child.SetScene(scene);
    }

    /// <summary>The place among its brothers and sisters: later ones are drawn over earlier ones.</summary>
    public int SiblingIndex
    {
        get => Parent?.children.IndexOf(this) ?? Object.Scene?.Roots.IndexOf(Object) ?? 0;
        set
        {
            if (Parent == null)
                return;
            Parent.children.Remove(this);
            Parent.children.Insert(Math.Clamp(value, 0, Parent.children.Count), this);
            Parent.OnChildrenChanged();
        }
    }

    /// <summary>Children came, went or changed places.</summary>
    protected virtual void OnChildrenChanged() { }

    /// <summary>Below this one, by a path such as "Panel/Title"; all children of a name are tried.</summary>
    public Transform? Find(string path)
    {
        var slash = path.IndexOf('/');
        var name = slash < 0 ? path : path[..slash];
        foreach (var child in children)
            if (child.Object.Name == name && (slash < 0 ? child : child.Find(path[(slash + 1)..])) is { } found)
                return found;
        return null;
    }

    public void LookAt(Vector3 place) => LookAt(place, Vector3.UnitY);
    public void LookAt(Vector3 place, Vector3 up)
    {
        var way = place - Position;
        if (way.LengthSquared() > 1e-10f)
            Rotation = Facing(way, up);
    }

    /// <summary>The rotation that looks along a way.</summary>
    public static Quaternion Facing(Vector3 way, Vector3 up)
    {
        var forward = Vector3.Normalize(way);
        var right = Vector3.Cross(up, forward);
        right = right.LengthSquared() < 1e-10f ? Vector3.UnitX : Vector3.Normalize(right);
        var top = Vector3.Cross(forward, right);
        return Quaternion.Normalize(Quaternion.CreateFromRotationMatrix(
            new(right.X, right.Y, right.Z, 0, top.X, top.Y, top.Z, 0, forward.X, forward.Y, forward.Z, 0, 0, 0, 0, 1)));
    }

    public static Quaternion FromAngles(Vector3 angles) =>
        Quaternion.CreateFromYawPitchRoll(angles.Y * Degree, angles.X * Degree, angles.Z * Degree);

    public static Vector3 ToAngles(Quaternion turn)
    {
        var m = Matrix4x4.CreateFromQuaternion(turn);
        var pitch = MathF.Asin(Math.Clamp(-m.M32, -1, 1));
        // Looking straight up or down, yaw and roll are the same; all goes to yaw.
        var (yaw, roll) = MathF.Abs(m.M32) > 0.99999f ? (MathF.Atan2(-m.M13, m.M11), 0)
            : (MathF.Atan2(m.M31, m.M33), MathF.Atan2(m.M12, m.M22));
        return new(Full(pitch), Full(yaw), Full(roll));

        static float Full(float angle)
        {
            var degrees = angle / Degree;
            return degrees < -0.0001f ? degrees + 360 : MathF.Max(0, degrees);
        }
    }

    /// <summary>A transform of the same kind for a clone.</summary>
    protected internal virtual Transform Copy()
    {
        var copy = new Transform();
        copy.CopyPlace(this);
        return copy;
    }

    protected void CopyPlace(Transform from) => (position, rotation, scale) = (from.position, from.rotation, from.scale);
}
