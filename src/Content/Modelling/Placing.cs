using System;

namespace Quillmar.Content;

static class Placing
{
    /// <summary>Puts it where a frame says, within its parent.</summary>
    public static void Place(this Transform thing, Matrix4x4 frame)
    {
        if (!Matrix4x4.Decompose(frame, out var scale, out var turn, out var place))
            throw new ArgumentException($"{thing.Object.Name} would be skewed");
        (thing.LocalPosition, thing.LocalRotation, thing.LocalScale) = (place, turn, scale);
    }
}
