using System;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Brings a scroll view to rest on whole pages or rows, which lie at even distances from its one end to the other.</summary>
sealed class ScrollStops(ScrollView view, bool isVertical)
{
    const float Seconds = 0.25f;

    Tween? glide;

    public int Count { get; set; }

    /// <summary>From one stop to the next, as a share of the whole way; 0 where there is nowhere to go.</summary>
    public float Step => Count > 1 ? 1f / (Count - 1) : 0;

    public float Position
    {
        get => isVertical ? view.VerticalPosition : view.HorizontalPosition;
        set
        {
            if (isVertical)
                view.VerticalPosition = value;
            else
                view.HorizontalPosition = value;
        }
    }

    /// <summary>Glides to the nearest stop and answers its number; -1 where there is nowhere to go.</summary>
    public int MoveTo(float position)
    {
        if (Count < 2)
            return -1;
        // Halfway between two stops it goes to the even one.
        var stop = (int)MathF.Round(Math.Clamp(position, 0, 1) * (Count - 1));
        Halt();
        view.Stop();
        glide = isVertical ? view.DoScrollVertical(stop * Step, Seconds) : view.DoScrollHorizontal(stop * Step, Seconds);
        return stop;
    }

    public void Halt() => glide?.Kill();
}
