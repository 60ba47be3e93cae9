using System;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Makes its own rectangle as high as what lies on it.</summary>
public class ContentSizeFitter : SceneComponent
{
    /// <summary>Added to that height.</summary>
    [Authored] public float offset;

    public void BuildRect()
    {
        var (top, bottom) = (float.MinValue, float.MaxValue);
        for (var i = 0; i < Transform.ChildCount; i++)
            if (Transform.GetChild(i) is RectTransform { Object.IsSelfActive: true } child)
            {
                top = MathF.Max(top, child.LocalPosition.Y + child.Rect.Top);
                bottom = MathF.Min(bottom, child.LocalPosition.Y + child.Rect.Bottom);
            }
        this.RectTransform.Height = MathF.Max(0, top - bottom) + offset;
    }
}
