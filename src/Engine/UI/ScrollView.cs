using System;

namespace Quillmar.Engine;

/// <summary>
/// Moves a larger content behind a window: by dragging, by the wheel and by code. Positions are shares of the way that
/// the content can go, 0 is left and bottom, 1 right and top.
/// </summary>
public class ScrollView : SceneComponent, IGrab, IBeginDrag, IDrag, IEndDrag, IWheel
{
    /// <summary>Speed left after a second.</summary>
    const float Glide = 0.1f;

    /// <summary>In canvas units a second: slower, it stands; faster, a touch only stops it.</summary>
    const float Slowest = 15, Fast = 200;

    /// <summary>Canvas units for a turn of the wheel.</summary>
    const float WheelStep = 180;

    /// <summary>How fast it springs back over its end, and follows the wheel.</summary>
    const float Spring = 12, WheelSpring = 16;

    /// <summary>So much of the content must be hidden below to be worth a hint.</summary>
    const float Notable = 12;

    /// <summary>What rounding leaves over.</summary>
    const float Nothing = 0.01f;

    [Authored] public RectTransform Content = null!;

    /// <summary>Where the content is seen. None: the own rectangle.</summary>
    [Authored] public RectTransform? Viewport;
    [Authored] public bool ScrollsHorizontally;
    [Authored] public bool ScrollsVertically = true;

    /// <summary>The content can be pulled over its end and springs back; else it stops there.</summary>
    [Authored] public bool IsElastic = true;

    /// <summary>It glides on when it is let go.</summary>
    [Authored] public bool HasInertia = true;

    /// <summary>Free room before and behind the content.</summary>
    [Authored] public float Margin;

    /// <summary>Seen while more follows below.</summary>
    [Authored] public Graphic? MoreBelow;

    /// <summary>Told the position whenever the content has moved.</summary>
    [Authored] public readonly Listeners<Vector2> Moved = new();

    /// <summary>Where all finds room, the position is always the same, but the content may still move.</summary>
    (Vector2 Position, Vector2 Place) told = (new(float.NaN), default);
    Vector2 dragStart, contentStart, wheelWay;
    ScrollView? outer;

    /// <summary>Of the content, in canvas units a second.</summary>
    public Vector2 Velocity { get; set; }

    public bool IsDragged { get; private set; }

    RectTransform Window => Viewport ?? this.RectTransform;

    /// <summary>How far the content can go; nothing moves where all of it finds room.</summary>
    public Vector2 Range => Vector2.Max(Vector2.Zero, ContentArea.Size - Window.Size) * Axes;

    Vector2 Axes => new(ScrollsHorizontally ? 1 : 0, ScrollsVertically ? 1 : 0);

    public Vector2 NormalizedPosition
    {
        get
        {
            var (range, gone) = (Range, Window.Rect.Low - ContentArea.Low);
            return new(range.X > 0 ? gone.X / range.X : 0, range.Y > 0 ? gone.Y / range.Y : 1);
        }
        set
        {
            Stop();
            var range = Range;
            var way = Window.Rect.Low - value * range - ContentArea.Low;
            Content.AnchoredPosition += new Vector2(range.X > 0 ? way.X : 0, range.Y > 0 ? way.Y : 0);
            Tell();
        }
    }

    public float HorizontalPosition
    {
        get => NormalizedPosition.X;
        set => NormalizedPosition = NormalizedPosition with { X = value };
    }

    /// <summary>1 is the top.</summary>
    public float VerticalPosition
    {
        get => NormalizedPosition.Y;
        set => NormalizedPosition = NormalizedPosition with { Y = value };
    }

    /// <summary>The content with its margins, in the coordinates of the window.</summary>
    Rect ContentArea
    {
        get
        {
            var (low, high) = (Place(Content.Rect.Low), Place(Content.Rect.High));
            return Rect.Between(low - Axes * Margin, high + Axes * Margin);
        }
    }

    Vector2 Place(Vector2 point)
    {
        var place = Content.Parent == Window ? Content.LocalPosition + new Vector3(point, 0) * Content.LocalScale
            : Window.ToLocal(Content.ToWorld(new(point, 0)));
        return new(place.X, place.Y);
    }

    /// <summary>The way back to where the content fills the window. One that is too small for it lies by its pivot.</summary>
    Vector2 WayBack
    {
        get
        {
            var (content, window, pivot) = (ContentArea, Window.Rect, Content.Pivot);
            return new Vector2(Back(content.Left, content.Width, window.Left, window.Width, pivot.X),
                Back(content.Bottom, content.Height, window.Bottom, window.Height, pivot.Y)) * Axes;

            static float Back(float low, float length, float from, float room, float pivot)
            {
                var way = length <= room ? from + (room - length) * pivot - low
                    : low > from ? from - low : MathF.Max(0, from + room - low - length);
                return MathF.Abs(way) < Nothing ? 0 : way;
            }
        }
    }

    /// <summary>Stands still where it is.</summary>
    public void Stop() => Velocity = wheelWay = Vector2.Zero;

    /// <summary>Over its end, the content is back at once.</summary>
    public void Settle()
    {
        Content.AnchoredPosition += WayBack;
        Tell();
    }

    /// <summary>Goes there at once, so that a thing in the content is seen, in the middle if it can be.</summary>
    public void Show(RectTransform thing)
    {
        Stop();
        var place = Window.ToLocal(thing.ToWorld(new(thing.Rect.Middle, 0)));
        Content.AnchoredPosition += (Window.Rect.Middle - new Vector2(place.X, place.Y)) * Axes;
        Content.AnchoredPosition += WayBack;
        Tell();
    }

    protected internal override void OnEnabled() => Content?.IsOnPixels = true;

    protected internal override void OnDisabled()
    {
        (IsDragged, outer) = (false, null);
        Stop();
    }

    public void OnGrab(PointerEvent pointer)
    {
        // Whoever stops a gliding list does not mean the row that happens to lie there.
        pointer.IsTaken = Velocity.Length() > Fast;
        Stop();
    }

    public void OnBeginDrag(PointerEvent pointer)
    {
        // A list in a page leaves to the page what goes across its own way, or what it has no use for.
        var way = Vector2.Abs(pointer.Position - pointer.Start);
        outer = (way.X > way.Y ? Range.X : Range.Y) > 0 ? null : Transform.Parent?.Object.GetAbove<ScrollView>();
        if (outer != null)
        {
            outer.OnBeginDrag(pointer);
            return;
        }
        Stop();
        // The trembling that a tap may have is left out, so that the content does not leap.
        var leap = pointer.Position - pointer.Start;
        IsDragged = Window.FromScreen(pointer.Start + leap * MathF.Min(1, Touches.DragThreshold * Interface.Scale / leap.Length()),
            out dragStart);
        contentStart = Content.AnchoredPosition;
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (outer != null)
        {
            outer.OnDrag(pointer);
            return;
        }
        if (!IsDragged || !Window.FromScreen(pointer.Position, out var place))
            return;
        var (before, range) = (Content.AnchoredPosition, Range);
        Content.AnchoredPosition = contentStart + (place - dragStart) * new Vector2(range.X > 0 ? 1 : 0, range.Y > 0 ? 1 : 0);
        var back = WayBack;
        Content.AnchoredPosition += IsElastic ? back - new Vector2(Stretch(back.X, Window.Width), Stretch(back.Y, Window.Height)) : back;
        // The last few frames count: a finger that has come to rest throws nothing.
        var seconds = Clock.UnscaledDelta;
        if (seconds > 0)
            Velocity = Vector2.Lerp(Velocity, (Content.AnchoredPosition - before) / seconds, MathF.Min(1, seconds * 20));
    }

    /// <summary>The farther it is pulled over its end, the less it follows.</summary>
    static float Stretch(float way, float room) => room <= 0 ? 0 : MathF.Sign(way) * room * (1 - 1 / (MathF.Abs(way) * 0.55f / room + 1));

    public void OnEndDrag(PointerEvent pointer)
    {
        if (outer != null)
            outer.OnEndDrag(pointer);
        (IsDragged, outer) = (false, null);
        if (!HasInertia)
            Velocity = Vector2.Zero;
    }

    public void OnWheel(PointerEvent pointer)
    {
        if (Range == default)
        {
            Transform.Parent?.Object.GetAbove<ScrollView>()?.OnWheel(pointer);
            return;
        }
        Velocity = Vector2.Zero;
        // Turned down, it shows what follows: the content goes up, or to the left.
        wheelWay += (Range.Y > 0 ? new Vector2(0, -WheelStep) : new(WheelStep, 0)) * pointer.Wheel;
    }

    protected internal override void OnLateFrame()
    {
        if (Content == null)
            return;
        if (!IsDragged)
            Move(Clock.UnscaledDelta);
        Tell();
    }

    void Move(float seconds)
    {
        var wheel = wheelWay * (1 - MathF.Exp(-WheelSpring * seconds));
        wheelWay -= wheel;
        if (wheelWay.LengthSquared() < 0.25f)
            (wheel, wheelWay) = (wheel + wheelWay, Vector2.Zero);
        var back = WayBack;
        // Over its end, the spring is stronger than the throw.
        var slower = new Vector2(back.X == 0 ? MathF.Pow(Glide, seconds) : MathF.Exp(-2 * Spring * seconds),
            back.Y == 0 ? MathF.Pow(Glide, seconds) : MathF.Exp(-2 * Spring * seconds));
        Velocity *= slower;
        if (Velocity.LengthSquared() < Slowest * Slowest)
            Velocity = Vector2.Zero;
        if (back == default && Velocity == default && wheel == default)
            return;
        if (IsElastic)
            Content.AnchoredPosition += back.LengthSquared() < 0.25f ? back : back * (1 - MathF.Exp(-Spring * seconds));
        Content.AnchoredPosition += Velocity * seconds;
        // Only a finger pulls it over its end, not the wheel.
        if (IsElastic && wheel == default)
            return;
        Content.AnchoredPosition += wheel;
        if (WayBack is var rest && rest != default)
        {
            Content.AnchoredPosition += rest;
            Stop();
        }
    }

    void Tell()
    {
        var position = NormalizedPosition;
        MoreBelow?.IsEnabled = Range.Y * position.Y > Notable;
        if (told == (position, Content.AnchoredPosition))
            return;
        told = (position, Content.AnchoredPosition);
        Moved.Tell(position);
    }
}
