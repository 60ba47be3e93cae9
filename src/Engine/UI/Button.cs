using System;
using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>Does something when it is pressed and let go again. It sinks under the finger and bounces back.</summary>
public class Button : SceneComponent, IPointerDown, IPointerUp, IPointerClick, IPointerEnter, IPointerExit
{
    const float DownSeconds = 0.05f, UpSeconds = 0.15f, Sink = 8, Squeezed = 0.94f, Bounce = 1.05f;

    /// <summary>In canvas units: a large card shrinks and grows by no more.</summary>
    const float Farthest = 24;

    static readonly List<Button> moving = [];

    static Button() => Statics.OnReset(moving.Clear);

    /// <summary>What is exchanged when it is pressed or off. None: the image on its own object.</summary>
    [Authored] public Image? Face;

    /// <summary>Its face lies lower, and what stands on it sinks along. Without such a picture the button shrinks a little.</summary>
    [Authored] public Picture? Pressed;

    /// <summary>Without one, the face turns grey.</summary>
    [Authored] public Picture? Off;

    /// <summary>Pressed while it only looks off.</summary>
    [Authored] public Picture? PressedOff;

    /// <summary>Words and rims in the first colour take the second one while the button is off.</summary>
    [Authored] public (Vector4 Color, Vector4 Instead)? OffTone;

    [Authored] public readonly Listeners Clicked = new();

    [Authored] bool isInteractable = true, looksOff;
    bool isDown, isInside;
    float progress = 1, from = 1;

    /// <summary>What was pressed, as the player sees it.</summary>
    RectTransform? body;

    /// <summary>Switched off, it looks off and gives no clicks.</summary>
    public bool IsInteractable
    {
        get => isInteractable;
        set
        {
            isInteractable = value;
            ShowState();
        }
    }

    /// <summary>Looks off, but can be tapped for the reason.</summary>
    public bool LooksOff
    {
        get => looksOff;
        set
        {
            looksOff = value;
            ShowState();
        }
    }

    /// <summary>Interactable, as all groups around it are.</summary>
    public bool CanBeUsed => IsActiveAndEnabled && isInteractable && CanvasGroup.Allows(Transform);

    public bool IsHeld => isDown && isInside;

    protected internal override void OnEnabled() => ShowState();

    protected internal override void OnDisabled()
    {
        isDown = isInside = false;
        progress = from = 1;
        Show();
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (!CanBeUsed)
            return;
        isDown = isInside = true;
        Move();
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (!isDown)
            return;
        isDown = false;
        Move();
    }

    public void OnPointerEnter(PointerEvent pointer) => Stay(true);
    public void OnPointerExit(PointerEvent pointer) => Stay(false);

    void Stay(bool inside)
    {
        isInside = inside;
        if (isDown)
            Move();
    }

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        if (CanBeUsed)
            Clicked.Tell();
    }

    void Move()
    {
        body ??= Hover.FaceOf(Object);
        (from, progress) = (body?.Motion.Scale ?? 1, 0);
        if (!moving.Contains(this))
            moving.Add(this);
        ShowState();
    }

    /// <summary>Brings its look in line with its state.</summary>
    internal void ShowState()
    {
        if (!IsActiveAndEnabled)
            return;
        var isOff = looksOff || !isInteractable || CanvasGroup.IsOff(Transform);
        if ((Face ?? Object.Get<Image>()) is { } face)
        {
            face.Replacement = isOff ? IsHeld ? PressedOff ?? Off : Off : IsHeld ? Pressed : null;
            face.IsOff = isOff && Off == null;
        }
        if (OffTone != null)
            foreach (var label in Object.GetAllBelow<Label>(includeInactive: true))
                label.Exchange = isOff ? OffTone : null;
    }

    internal static void MoveAll()
    {
        for (var i = moving.Count - 1; i >= 0; i--)
        {
            var button = moving[i];
            button.progress = MathF.Min(1, button.progress + Clock.UnscaledDelta / (button.IsHeld ? DownSeconds : UpSeconds));
            button.Show();
            if (button.progress >= 1)
                moving.RemoveAt(i);
        }
    }

    void Show()
    {
        if (body == null)
            return;
        var (scale, sunk, most) = (1f, 0f, Farthest / MathF.Max(body.Width, body.Height));
        var (squeezed, bounce) = (MathF.Max(Squeezed, 1 - most), MathF.Min(Bounce, 1 + most));
        if (IsHeld && Pressed == null)
            scale = float.Lerp(from, squeezed, progress);
        else if (IsHeld)
            sunk = progress;
        else if (progress < 1)
            scale = progress < 0.5f ? float.Lerp(from, bounce, progress * 2) : float.Lerp(bounce, 1, progress * 2 - 1);
        body.Motion = (scale, new(0, -Sink * sunk));
        body.DrawnBy?.MarkChanged();
    }
}
