using System;
using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>A component beside a control that changes its quads, for example bends them to other corners.</summary>
public interface IQuadEffect
{
    void Change(Span<Quad> quads, RectTransform place);
}

/// <summary>A control that can be seen, touched or both. An object has one at most.</summary>
public abstract class Graphic : SceneComponent
{
    /// <summary>Does the same as <see cref="IsGray"/>, for code that exchanges materials.</summary>
    public static readonly Material Gray = new("Gray");

    float shownScale, sharpness;

    /// <summary>Multiplied with what it shows.</summary>
    [field: Authored]
    public Vector4 Color { get; set => Change(ref field, value); } = Vector4.One;

    /// <summary>Touches do not reach what lies below it. They go to the nearest object above it in the hierarchy that wants them.</summary>
    [field: Authored]
    public bool TakesTouches { get; set => Change(ref field, value); } = true;

    /// <summary>Pale grey: cannot be used now.</summary>
    [field: Authored]
    public bool IsGray { get; set => Change(ref field, value); }

    /// <summary>Grey for as long as the button that it belongs to is off.</summary>
    internal bool IsOff { get; set => Change(ref field, value); }

    /// <summary>Draws it with a shader of its own. Its values are read whenever it is drawn.</summary>
    [field: Authored]
    public Material? Material { get; set => Change(ref field, value); }

    public float Alpha
    {
        get => Color.W;
        set => Color = Color with { W = value };
    }

    /// <summary>Sets a value and has the control drawn again if it is a new one.</summary>
    protected bool Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return false;
        field = value;
        MarkChanged();
        return true;
    }

    /// <summary>To be called when it no longer looks as it did.</summary>
    protected void MarkChanged()
    {
        if (IsActiveAndEnabled)
            this.RectTransform.DrawnBy?.MarkChanged();
    }

    /// <summary>Shows itself. Called only when something in its canvas has changed.</summary>
    protected internal abstract void Draw(Painter painter);

    /// <summary>Whether a touch within its rectangle counts. In own coordinates.</summary>
    protected internal virtual bool Covers(Vector2 point) => true;

    /// <summary>Answers whether it is as large as when it was last drawn, and how sharp its pictures must be.</summary>
    internal bool Settle(float scale, out float wanted)
    {
        if (sharpness == 0)
            sharpness = Interface.Scale;
        var isAtRest = MathF.Abs(scale - shownScale) < 0.0005f * scale || MathF.Abs(scale - sharpness) < 0.0005f * scale;
        shownScale = scale;
        // What waits as a speck is about to grow, and would do so as a blur.
        if (isAtRest && scale > 0.05f * Interface.Scale)
            sharpness = scale;
        wanted = sharpness;
        return isAtRest;
    }

    protected internal override void OnEnabled()
    {
        this.RectTransform.Graphic = this;
        Canvas.FindDrawing(Transform)?.MarkChanged();
    }

    protected internal override void OnDisabled()
    {
        if (this.RectTransform.Graphic == this)
            this.RectTransform.Graphic = null;
        this.RectTransform.DrawnBy?.MarkChanged();
    }

    /// <summary>Lets the effects on its object change what it has drawn.</summary>
    internal void ApplyEffects(Span<Quad> quads)
    {
        foreach (var component in Object.components)
            if (component is IQuadEffect effect && component.IsActiveAndEnabled)
                effect.Change(quads, this.RectTransform);
    }

    protected internal override void LayerChanged() => Canvas.FindDrawing(Transform)?.MarkChanged();
}
