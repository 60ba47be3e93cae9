using Quillmar.Engine;

namespace Tolvane;

/// <summary>Brings a scroll view to rest on whole pages.</summary>
public class ScrollRectAutoAdjustPosition : SceneComponent, IBeginDrag, IEndDrag
{
    public enum Layout { Vertical, Horizontal }

    /// <summary>How far a page is thrown by a drag, as a share of the whole way for each pixel.</summary>
    const float ThrownAcross = 0.002f, ThrownUp = 0.001f;

    [Authored] public Layout m_Layout;

    /// <summary>None: the one on the same object.</summary>
    [Authored] public ScrollView? m_ScrollRect;

    ScrollStops? stops;
    Vector2 m_BeginPosition;

    ScrollStops Stops => stops ??= new(m_ScrollRect ?? Object.Get<ScrollView>()!, m_Layout == Layout.Vertical);

    /// <summary>From now on the content has so many pages; with fewer than two there is nowhere to go.</summary>
    public void EnableAutoAdjust(int count) => Stops.Count = count;

    public void Move2Next() => Move2Target(Stops.Position + Stops.Step);
    public void Move2Pre() => Move2Target(Stops.Position - Stops.Step);

    /// <summary>Glides to the page nearest to a position.</summary>
    public void Move2Target(float precent) => Stops.MoveTo(precent);

    public void OnBeginDrag(PointerEvent pointer)
    {
        Stops.Halt();
        m_BeginPosition = pointer.Position;
    }

    public void OnEndDrag(PointerEvent pointer)
    {
        var way = m_BeginPosition - pointer.Position;
        Move2Target(Stops.Position + (m_Layout == Layout.Vertical ? way.Y * ThrownUp : way.X * ThrownAcross));
    }
}
