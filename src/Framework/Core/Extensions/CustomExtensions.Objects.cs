using System;
using System.Collections.Generic;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>The toolbox: short ways to do what is done everywhere.</summary>
public static partial class CustomExtensions
{
    /// <summary>To the middle of its parent, unturned.</summary>
    public static void ResetTrans(this Transform transform, float scaleRate = 1, bool local = true)
    {
        (transform.LocalPosition, transform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
        transform.LocalScale = new(scaleRate);
    }

    public static void ResetTrs(this SceneObject thing) => thing.Transform.ResetTrans();
    public static void ResetLocalAngle(this SceneObject thing) => thing.Transform.LocalRotation = Quaternion.Identity;
    public static void ResetLocalPos(this SceneObject thing) => thing.Transform.LocalPosition = Vector3.Zero;

    public static void SetLocalPos(this SceneObject thing, Vector3 position) => thing.Transform.LocalPosition = position;
    public static void SetPos(this SceneObject thing, Vector3 position) => thing.Transform.Position = position;
    public static void SetAngle(this SceneObject thing, Vector3 angles) => thing.Transform.LocalAngles = angles;

    public static void SetX(this Transform transform, float x) => transform.Position = transform.Position with { X = x };
    public static void SetY(this Transform transform, float y) => transform.Position = transform.Position with { Y = y };
    public static void SetZ(this Transform transform, float z) => transform.Position = transform.Position with { Z = z };

    public static void SetLocalX(this Transform transform, float x) => transform.LocalPosition = transform.LocalPosition with { X = x };
    public static void SetLocalY(this Transform transform, float y) => transform.LocalPosition = transform.LocalPosition with { Y = y };
    public static void SetLocalZ(this Transform transform, float z) => transform.LocalPosition = transform.LocalPosition with { Z = z };

    /// <summary>Only the heading changes.</summary>
    public static void LookAtXZ(this Transform transform, Vector3 target) => transform.LookAt(target with { Y = transform.Position.Y });

    /// <summary>The object itself, then its children, then theirs, level by level.</summary>
    public static void IterateGameObject(this SceneObject thing, Action<SceneObject> handle)
    {
        var waiting = new Queue<SceneObject>([thing]);
        while (waiting.TryDequeue(out var next))
        {
            foreach (var child in next.Transform.GetChildTrsList())
                waiting.Enqueue(child.Object);
            handle(next);
        }
    }

    public static void SetAllLayer(this SceneObject thing, int layer) => thing.SetLayerBelow(layer);

    public static List<Transform> GetChildTrsList(this Transform transform)
    {
        var children = new List<Transform>(transform.ChildCount);
        for (var i = 0; i < transform.ChildCount; i++)
            children.Add(transform.GetChild(i));
        return children;
    }

    public static T AddMissingComponent<T>(this SceneObject thing) where T : SceneComponent, new() => thing.GetOrAdd<T>();
}
