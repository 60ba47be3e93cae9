using System;
using System.Collections.Generic;

namespace Quillmar.Engine;

public enum Cursor { Arrow, Hand, Text }

/// <summary>Shows what a click would do: the control under the mouse lights up.</summary>
public static class Hover
{
    const float Seconds = 0.08f;

    /// <summary>The one under the mouse, and those that are still fading.</summary>
    static readonly List<RectTransform> lit = [];

    static Hover() => Statics.OnReset(lit.Clear);

    /// <summary>For the window, once a frame: controls also come and go under a mouse that rests. Answers the shape of the mouse.</summary>
    /// <param name="mouse">None: it is not in the window.</param>
    public static Cursor Follow(Vector2? mouse)
    {
        var control = mouse is { } place ? Touches.ClickableAt(place) : null;
        var face = control == null ? null : FaceOf(control);
        var cursor = face == null ? Cursor.Arrow : CursorOf(control!);
        Light(cursor == Cursor.Arrow ? null : face);
        return cursor;
    }

    /// <summary>
    /// What the player takes for the control: for an unseen area over a card, the card. None for the room around a window.
    /// </summary>
    internal static RectTransform? FaceOf(SceneObject control)
    {
        var place = control.RectTransform;
        if (place is { Graphic: TouchArea, ChildCount: 0, Parent: RectTransform card } && place.AnchorMax - place.AnchorMin == Vector2.One)
            place = card;
        return place.Height < Interface.Reference.Y / 2 ? place : null;
    }

    static Cursor CursorOf(SceneObject control)
    {
        if (!CanvasGroup.Allows(control.Transform))
            return Cursor.Arrow;
        foreach (var component in control.components)
            if (component is InputField)
                return Cursor.Text;
            else if (component is Button { CanBeUsed: true } or Toggle { IsInteractable: true } or DropDown)
                return Cursor.Hand;
        return Cursor.Arrow;
    }

    static void Light(RectTransform? face)
    {
        if (face != null && !lit.Contains(face))
            lit.Add(face);
        var step = Clock.UnscaledDelta / Seconds;
        for (var i = lit.Count - 1; i >= 0; i--)
        {
            var place = lit[i];
            place.Light = Math.Clamp(place.Light + (place == face ? step : -step), 0, 1);
            if (place != face && place.Light == 0)
                lit.RemoveAt(i);
        }
    }
}
