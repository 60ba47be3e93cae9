namespace Quillmar.Engine;

/// <summary>
/// What the mouse or the finger does. One object serves all calls: keep its values, not the object. Places are pixels
/// of the window from its lower left corner.
/// </summary>
public sealed class PointerEvent
{
    public Vector2 Position { get; internal set; }

    /// <summary>Since the frame before.</summary>
    public Vector2 Delta { get; internal set; }

    /// <summary>Where it went down.</summary>
    public Vector2 Start { get; internal set; }

    /// <summary>When it went down, by <see cref="Clock.UnscaledNow"/>; in a quick row of taps, for the first of them.</summary>
    public double RowStart { get; internal set; }

    /// <summary>The topmost control under it that takes touches.</summary>
    public Graphic? Hit { get; internal set; }

    /// <summary>The control on which it went down.</summary>
    public Graphic? Pressed { get; internal set; }

    /// <summary>It went down on a control, not on the free world.</summary>
    public bool IsOverInterface => Pressed != null;

    /// <summary>It has left its first place so far that it is no tap any more.</summary>
    public bool IsDragging { get; internal set; }

    /// <summary>Set when it is grabbed: what lies on the object gets neither press nor click.</summary>
    public bool IsTaken { get; set; }

    /// <summary>Turns of the mouse wheel, up is positive.</summary>
    public float Wheel { get; internal set; }
}

// Components that want to know. The call goes to all such components of the nearest object, from the touched one upwards.

public interface IPointerDown
{
    void OnPointerDown(PointerEvent pointer);
}

/// <summary>On the object that got the press, wherever the pointer is by now.</summary>
public interface IPointerUp
{
    void OnPointerUp(PointerEvent pointer);
}

/// <summary>Down and up on the same object, without dragging something in between.</summary>
public interface IPointerClick
{
    void OnPointerClick(PointerEvent pointer);
}

/// <summary>The pointer came over the object or something on it.</summary>
public interface IPointerEnter
{
    void OnPointerEnter(PointerEvent pointer);
}

public interface IPointerExit
{
    void OnPointerExit(PointerEvent pointer);
}

/// <summary>The pointer went down on the object or something on it, and may begin to drag. Told before the press.</summary>
public interface IGrab
{
    void OnGrab(PointerEvent pointer);
}

/// <summary>Once the pointer has gone a little way. What lies on the object gets no click any more.</summary>
public interface IBeginDrag
{
    void OnBeginDrag(PointerEvent pointer);
}

/// <summary>Whenever the pointer has moved.</summary>
public interface IDrag
{
    void OnDrag(PointerEvent pointer);
}

public interface IEndDrag
{
    void OnEndDrag(PointerEvent pointer);
}

public interface IWheel
{
    void OnWheel(PointerEvent pointer);
}
