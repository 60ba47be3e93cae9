/*
 * Each late frame reads the scroll view's normalized position, clamps both axes to 0..1 and writes
 * it back only if that changed it: 1.2 becomes 1, 0.4 is left alone.
 */
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Keeps a scroll view from being pulled over its ends.</summary>
public class ScrollRectProtect : SceneComponent
{
    [Authored] public ScrollView? m_Rect;

    protected override void OnCreated() => m_Rect ??= Object.Get<ScrollView>();

    protected override void OnLateFrame()
    {
        if (m_Rect == null)
            return;
        var position = m_Rect.NormalizedPosition;
        var inside = Vector2.Clamp(position, Vector2.Zero, Vector2.One);
        if (position != inside)
            m_Rect.NormalizedPosition = inside;
    }
}
