using System;

namespace Quillmar.Engine;

/// <summary>A value in a trough, from 0 to 1. Most only show something; interactable ones can be dragged.</summary>
public class Slider : SceneComponent, IPointerDown, IDrag
{
    /// <summary>Fills with the value.</summary>
    [Authored] public Image? Filling;

    /// <summary>Moves from the left end of its parent to the right one.</summary>
    [Authored] public RectTransform? Knob;
    [Authored] public bool IsInteractable;
    [Authored] public readonly Listeners<float> Changed = new();
    [Authored] float value;

    public float Value
    {
        get => value;
        set
        {
            value = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1);
            if (this.value == value)
                return;
            this.value = value;
            Show();
            Changed.Tell(value);
        }
    }

    protected internal override void OnCreated() => Show();

    void Show()
    {
        if (Filling != null)
            Filling.FillAmount = value;
        if (Knob != null)
            (Knob.AnchorMin, Knob.AnchorMax) = (new(value, Knob.AnchorMin.Y), new(value, Knob.AnchorMax.Y));
    }

    public void OnPointerDown(PointerEvent pointer) => Follow(pointer);
    public void OnDrag(PointerEvent pointer) => Follow(pointer);

    void Follow(PointerEvent pointer)
    {
        var way = Knob?.Parent as RectTransform ?? this.RectTransform;
        if (IsInteractable && CanvasGroup.Allows(Transform) && way.Width > 0 && way.FromScreen(pointer.Position, out var place))
            Value = (place.X - way.Rect.Left) / way.Width;
    }
}
