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

    public static void SetLocalY(this Transform transform, float y) => transform.LocalPosition = transform.LocalPosition with { Y = y };
    public static void SetLocalZ(this Transform transform, float z) => transform.LocalPosition = transform.LocalPosition with { Z = z };

    /// <summary>Only the heading changes.</summary>
    public static void LookAtXZ(this Transform transform, Vector3 target) => transform.LookAt(target with { Y = transform.Position.Y });
}
