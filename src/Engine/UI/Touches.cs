using System;
using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>
/// Brings what the pointer does to the controls: the topmost one under it, and from there up to the nearest object that wants to know.
/// </summary>
public static class Touches
{
    /// <summary>In canvas units: a tap may tremble as much.</summary>
    internal const float DragThreshold = 18;

    /// <summary>A later press is no longer one of a row, nor is one on another control.</summary>
    const double RowSeconds = 0.8;

    static readonly PointerEvent pointer = new();

    /// <summary>Those under the pointer, from the touched object upwards.</summary>
    static readonly List<SceneObject> entered = [], entering = [];

    static SceneObject? pressed, clickable, dragged;
    static bool isHeld;
    static double lastPress = double.NegativeInfinity;

    static Touches() => Statics.OnReset(Reset);

    /// <summary>A touch began or ended, on a control or on the free world.</summary>
    public static event Action<PointerEvent>? Began, Ended;

    /// <summary>The left mouse button or the finger is down.</summary>
    public static bool IsHeld => isHeld;

    /// <summary>What the pointer did last.</summary>
    public static PointerEvent Pointer => pointer;

    /// <summary>A control lies under the pointer.</summary>
    public static bool IsOverInterface => Touchable.Find(Input.Pointer) != null;

    /// <summary>Something that takes touches reaches from the top of the window to its bottom, as a veil or a page does.</summary>
    internal static bool IsWorldCovered => Touchable.Find(new(1, Interface.Pixels.Y / 2))?.RectTransform.Height >= Interface.Size.Y - 1;

    /// <summary>What would get a click there. While the pointer is held, only what it went down on can get one.</summary>
    internal static SceneObject? ClickableAt(Vector2 place) =>
        Handler<IPointerClick>(Touchable.Find(place)?.Object) is { } found && (!isHeld || found == clickable) ? found : null;

    /// <summary>To the components of this object alone, whatever lies over it.</summary>
    public static void SendDown(SceneObject target) =>
        Tell<IPointerDown>(target, static (component, pointer) => component.OnPointerDown(pointer));
    public static void SendUp(SceneObject target) =>
        Tell<IPointerUp>(target, static (component, pointer) => component.OnPointerUp(pointer));
    public static void SendClick(SceneObject target) =>
        Tell<IPointerClick>(target, static (component, pointer) => component.OnPointerClick(pointer));

    internal static void Advance()
    {
        var (place, wentDown, wentUp) = (Input.Pointer, Input.PointerWentDown(), Input.PointerWentUp());
        var isMoving = place != pointer.Position;
        if (!isMoving && !wentDown && !wentUp && !isHeld && Input.Wheel == 0)
            return;
        // Controls that came with the last frame are started before they are touched.
        HookLists.Start();
        (pointer.Delta, pointer.Position, pointer.Wheel) = (place - pointer.Position, place, Input.Wheel);
        pointer.Hit = Touchable.Find(place);
        Enter(pointer.Hit?.Object);
        if (Input.Wheel != 0 && Handler<IWheel>(pointer.Hit?.Object) is { } turned)
            Tell<IWheel>(turned, static (component, pointer) => component.OnWheel(pointer));
        if (wentDown)
            Press();
        if (isHeld && isMoving && !wentDown)
            Drag();
        if (wentUp && isHeld)
            Release();
    }

    static void Press()
    {
        isHeld = true;
        pointer.Start = pointer.Position;
        // By a clock on which a frame that takes long is no pause.
        if (Clock.UnscaledNow - lastPress > RowSeconds || pointer.Hit != pointer.Pressed)
            pointer.RowStart = Clock.UnscaledNow;
        lastPress = Clock.UnscaledNow;
        pointer.Pressed = pointer.Hit;
        pointer.IsDragging = false;
        pointer.IsTaken = false;
        pointer.Delta = default;
        var target = pointer.Hit?.Object;
        dragged = Handler<IDrag>(target);
        if (dragged != null)
            Tell<IGrab>(dragged, static (component, pointer) => component.OnGrab(pointer));
        clickable = pointer.IsTaken ? null : Handler<IPointerClick>(target);
        pressed = pointer.IsTaken ? null : Handler<IPointerDown>(target) ?? clickable;
        if (pressed != null)
            SendDown(pressed);
        Tell(Began);
    }

    static void Drag()
    {
        if (!pointer.IsDragging)
        {
            if (Vector2.Distance(pointer.Start, pointer.Position) < DragThreshold * Interface.Scale)
                return;
            pointer.IsDragging = true;
            if (dragged.Exists())
            {
                // What lies on a list is let go when the list moves.
                if (pressed != dragged)
                    LetGo();
                Tell<IBeginDrag>(dragged, static (component, pointer) => component.OnBeginDrag(pointer));
            }
        }
        if (dragged.Exists())
            Tell<IDrag>(dragged, static (component, pointer) => component.OnDrag(pointer));
    }

    static void Release()
    {
        isHeld = false;
        var click = clickable;
        // Without the window's focus nobody knows what the player meant.
        var counts = App.HasFocus && click.Exists() && !(pointer.IsDragging && dragged.Exists())
            && Handler<IPointerClick>(pointer.Hit?.Object) == click;
        LetGo();
        if (counts)
            SendClick(click!);
        if (pointer.IsDragging && dragged.Exists())
            Tell<IEndDrag>(dragged, static (component, pointer) => component.OnEndDrag(pointer));
        Tell(Ended);
        (dragged, pointer.IsDragging) = (null, false);
    }

    static void LetGo()
    {
        if (pressed.Exists())
            SendUp(pressed);
        (pressed, clickable) = (null, null);
    }

    static void Enter(SceneObject? target)
    {
        if (entered.Count > 0 ? entered[0] == target && target.Exists() : target == null)
            return;
        entering.Clear();
        for (var at = target?.Transform; at != null; at = at.Parent)
            entering.Add(at.Object);
        foreach (var thing in entered)
            if (thing.Exists() && !entering.Contains(thing))
                Tell<IPointerExit>(thing, static (component, pointer) => component.OnPointerExit(pointer));
        foreach (var thing in entering)
            if (!entered.Contains(thing))
                Tell<IPointerEnter>(thing, static (component, pointer) => component.OnPointerEnter(pointer));
        entered.Clear();
        entered.AddRange(entering);
    }

    /// <summary>The nearest object, from this one upwards, that wants to know.</summary>
    static SceneObject? Handler<T>(SceneObject? target) where T : class
    {
        if (CanvasGroup.IsLeaving(target?.Transform))
            return null;
        for (var at = target?.Transform; at != null; at = at.Parent)
            foreach (var component in at.Object.components)
                if (component is T && component.IsActiveAndEnabled)
                    return at.Object;
        return null;
    }

    static void Tell<T>(SceneObject target, Action<T, PointerEvent> call) where T : class
    {
        for (var i = 0; i < target.components.Count; i++)
            if (target.components[i] is T component && target.components[i].IsActiveAndEnabled)
                Guard.Run((call, component), static tell => tell.call(tell.component, pointer));
    }

    static void Tell(Action<PointerEvent>? listeners)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            Guard.Run(listener, static listener => listener(pointer));
    }

    static void Reset()
    {
        entered.Clear();
        (pressed, clickable, dragged, isHeld) = (null, null, null, false);
        (pointer.Position, lastPress) = (default, double.NegativeInfinity);
        pointer.Hit = null;
        pointer.Pressed = null;
        pointer.IsDragging = false;
        (Began, Ended) = (null, null);
    }
}
