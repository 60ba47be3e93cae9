using System;
using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>
/// A stick for the thumb, known by the name of its object. It appears where the pointer goes down on the free world; its
/// knob follows within its reach. WASD and the arrow keys move it too. Switched off, it lets go at once.
/// </summary>
public class Joystick : SceneComponent
{
    static readonly List<Joystick> all = [];

    static Joystick() => Statics.OnReset(all.Clear);

    [Authored] public RectTransform Knob = null!;

    /// <summary>How far the knob can go, in canvas units.</summary>
    [Authored] public float Reach = 120;

    /// <summary>A share of the reach. A finger that only rests moves nobody.</summary>
    [Authored] public float DeadZone = 0.1f;

    bool isTouched;

    public bool IsHeld { get; private set; }

    /// <summary>From -1, left, to 1, right.</summary>
    public float Horizontal { get; private set; }

    /// <summary>From -1, down, to 1, up. Both axes together are never longer than 1.</summary>
    public float Vertical { get; private set; }

    public static Joystick? Find(string name) => all.Find(stick => stick.Object.Name == name);

    public static void Enable(string name, bool isEnabled = true) => Find(name)?.IsEnabled = isEnabled;
    public static void Disable(string name) => Enable(name, false);

    protected internal override void OnCreated()
    {
        all.Add(this);
        Show(false);
    }

    protected internal override void OnDestroyed() => all.Remove(this);

    protected internal override void OnDisabled() => Release();

    /// <summary>Lets go, as if the finger had left. It has to come down again.</summary>
    public void Release()
    {
        (isTouched, IsHeld, Horizontal, Vertical) = (false, false, 0, 0);
        Show(false);
    }

    internal static void AdvanceAll()
    {
        foreach (var stick in all)
            if (stick.IsActiveAndEnabled)
                Guard.Run(stick, static stick => stick.Advance());
    }

    void Advance()
    {
        if (Input.PointerWentDown() && !Touches.Pointer.IsOverInterface)
            Appear();
        else if (isTouched && !Touches.IsHeld)
            Release();
        var way = isTouched ? Follow() : Keys();
        IsHeld = isTouched || way != default;
        (Horizontal, Vertical) = (way.X, way.Y);
    }

    /// <summary>The finger that drags now moves it, though it went down on a control.</summary>
    public void TakeOver()
    {
        if (IsActiveAndEnabled)
            Appear();
    }

    void Appear()
    {
        isTouched = true;
        Transform.Position = Interface.FromScreen(Touches.Pointer.Start);
        Show(true);
    }

    Vector2 Follow()
    {
        this.RectTransform.FromScreen(Touches.Pointer.Position, out var way);
        way /= Reach;
        if (way.Length() > 1)
            way = Vector2.Normalize(way);
        Knob.AnchoredPosition = way * Reach;
        return way.Length() < DeadZone ? default : way;
    }

    static Vector2 Keys()
    {
        if (InputField.Focused != null)
            return default;
        var way = new Vector2(Sum(Key.D, Key.Right) - Sum(Key.A, Key.Left), Sum(Key.W, Key.Up) - Sum(Key.S, Key.Down));
        // Below a veil nobody walks, neither by the pointer nor by the keys.
        return way == default || Touches.IsWorldCovered ? default : Vector2.Normalize(way);

        static int Sum(Key key, Key other) => Input.IsHeld(key) || Input.IsHeld(other) ? 1 : 0;
    }

    void Show(bool isShown) => Object.SetLayerBelow(isShown ? Interface.VisibleLayer : Interface.HiddenLayer);
}
