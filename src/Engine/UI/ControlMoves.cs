namespace Quillmar.Engine;

/// <summary>
/// The ready-made movements of controls, each a <see cref="Tween"/>. <see cref="TweenMoves"/> has
/// those that they share with all other objects.
/// </summary>
public static class ControlMoves
{
    /// <summary>By its anchored position.</summary>
    public static Tween SlideTo(this RectTransform rect, Vector2 place, float seconds) =>
        Tweens.Value(rect, static at => at.AnchoredPosition, static (at, value) => at.AnchoredPosition = value, place, seconds);

    public static Tween FadeTo(this CanvasGroup group, float alpha, float seconds) =>
        Tweens.Value(group, static of => of.Alpha, static (of, value) => of.Alpha = value, alpha, seconds);

    public static Tween FadeTo(this Graphic graphic, float alpha, float seconds) =>
        Tweens.Value(graphic, static of => of.Alpha, static (of, value) => of.Alpha = value, alpha, seconds);

    public static Tween ColorTo(this Graphic graphic, Vector4 color, float seconds) =>
        Tweens.Value(graphic, static of => of.Color, static (of, value) => of.Color = value, color, seconds);

    public static Tween FillTo(this Image image, float amount, float seconds) =>
        Tweens.Value(image, static of => of.FillAmount, static (of, value) => of.FillAmount = value, amount, seconds);
}
