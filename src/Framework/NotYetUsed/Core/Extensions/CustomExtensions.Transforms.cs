/*
 * Shorthands for placing objects and for walking the tree below them. The setters write straight
 * to the transform, some in world space and some relative to the parent. IterateGameObject takes
 * each object's children from GetChildTrsList and queues them.
 */
using System;
using System.Collections.Generic;
using Quillmar.Engine;

namespace Tolvane;

public static partial class CustomExtensions
{
    public static void ResetLocalAngle(this SceneObject thing) => thing.Transform.LocalRotation = Quaternion.Identity;
    public static void ResetLocalPos(this SceneObject thing) => thing.Transform.LocalPosition = Vector3.Zero;

    public static void SetLocalPos(this SceneObject thing, Vector3 position) => thing.Transform.LocalPosition = position;
    public static void SetPos(this SceneObject thing, Vector3 position) => thing.Transform.Position = position;
    /// <summary>
    /// The angles are relative to the parent, unlike the position in SetPos.
    /// </summary>
    public static void SetAngle(this SceneObject thing, Vector3 angles) => thing.Transform.LocalAngles = angles;

    /// <summary>
    /// Position is a value, so an axis is changed by writing a whole new vector back.
    /// </summary>
    public static void SetX(this Transform transform, float x) => transform.Position = transform.Position with { X = x };
    public static void SetY(this Transform transform, float y) => transform.Position = transform.Position with { Y = y };
    public static void SetZ(this Transform transform, float z) => transform.Position = transform.Position with { Z = z };

    public static void SetLocalX(this Transform transform, float x) => transform.LocalPosition = transform.LocalPosition with { X = x };

    /// <summary>Turned about the other place in the horizontal plane.</summary>
    public static Vector3 RotatePosAroundPos(Vector3 pos1, Vector3 pos2, float angle)
    {
        // The offset from pos2 is turned and added back, and pos1 keeps its height. With pos1 (3,
        // 5, 0), pos2 (1, 0, 0) and 90 degrees, the offset (2, 0) turns into (0, 2), which gives
        // (1, 5, 2).
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle));
        var (x, z) = (pos1.X - pos2.X, pos1.Z - pos2.Z);
        return new(pos2.X + x * cos - z * sin, pos1.Y, pos2.Z + x * sin + z * cos);
    }

    /// <summary>The object itself, then its children, then theirs, level by level.</summary>
    public static void IterateGameObject(this SceneObject thing, Action<SceneObject> handle)
    {
        var waiting = new Queue<SceneObject>([thing]);
        while (waiting.TryDequeue(out var next))
        {
            // Children are queued before the object is handled, so those that the handler detaches
            // are still visited, and those it adds to this object are not.
            foreach (var child in next.Transform.GetChildTrsList())
                waiting.Enqueue(child.Object);
            handle(next);
        }
    }

    public static void SetAllLayer(this SceneObject thing, int layer) => thing.SetLayerBelow(layer);

    /// <summary>
    /// A list of its own, so the caller can move children elsewhere while looping over it.
    /// </summary>
    public static List<Transform> GetChildTrsList(this Transform transform)
    {
        var children = new List<Transform>(transform.ChildCount);
        for (var i = 0; i < transform.ChildCount; i++)
            children.Add(transform.GetChild(i));
        return children;
    }

    public static T AddMissingComponent<T>(this SceneObject thing) where T : SceneComponent, new() => thing.GetOrAdd<T>();
}
