using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// A bubble that must be seen. Rather than lie under a button of the heads-up display, it gives way towards the middle of the window.
/// </summary>
public abstract class YieldingBubble : WorldUIBindPos
{
    /// <summary>In canvas units.</summary>
    const float Gap = 12, Stride = 4, Farthest = 360;
    protected const float Haste = 20;

    Vector2 aside;

    protected virtual bool isShown => true;

    protected override void Place()
    {
        // It starts from its own place in every frame.
        if (isShown)
            SetDirty();
        base.Place();
        if (!isShown)
        {
            aside = default;
            return;
        }
        KeepInWindow();
        aside = Vector2.Lerp(aside, FindRoom(), MathF.Min(1, Haste * Clock.UnscaledDelta));
        targetUI.LocalPosition += new Vector3(aside, 0);
    }

    protected virtual void KeepInWindow() { }

    /// <summary>How far from its own place it is free.</summary>
    Vector2 FindRoom()
    {
        if (UIMgr.S.FindPanel(UIID.GamingPanel) is not GamingPanel { hasOpen: true } display)
            return default;
        var (area, scale) = (this.RectTransform, Interface.Scale);
        var middle = area.ToScreen(area.Rect.Middle);
        var (half, inwards) = ((area.Size / 2 + new Vector2(Gap)) * scale, Interface.Pixels / 2 - middle);
        for (var way = 0f; way <= Farthest; way += Stride)
        {
            var offset = way == 0 ? default : Vector2.Normalize(inwards) * way;
            if (!display.HasButtonIn(middle + offset * scale - half, middle + offset * scale + half))
                return offset;
        }
        return default;
    }
}
