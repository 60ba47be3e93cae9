using System;
using Quillmar.Engine;

namespace Tolvane;

public static class RectTransformHelper
{
    /// <summary>The lower left and the upper right corner, as shares of the window.</summary>
    public static Vector2[] GetRectTransformViewPort(RectTransform target)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        target.GetWorldCorners(corners);
        return [Interface.ToViewport(corners[0]), Interface.ToViewport(corners[2])];
    }
}
