using Quillmar.Engine;

namespace Tolvane;

public static class TweenExtend
{
    /// <summary>0 is the left end, 1 the right one.</summary>
    public static Tween DoScrollHorizontal(this ScrollView target, float endValue, float duration) =>
        Tweens.Value(target, static view => view.HorizontalPosition,
            static (view, value) => view.HorizontalPosition = value, endValue, duration);

    /// <summary>0 is the bottom, 1 the top.</summary>
    public static Tween DoScrollVertical(this ScrollView target, float endValue, float duration) =>
        Tweens.Value(target, static view => view.VerticalPosition,
            static (view, value) => view.VerticalPosition = value, endValue, duration);

    /// <summary>To an angle in degrees, all the way round if it is more than a turn.</summary>
    public static Tween DoCustomRotate(this TransformHandler target, float endValue, float duration) =>
        Tweens.Value(target, static handler => handler.degreeValue,
            static (handler, value) => handler.degreeValue = value, endValue, duration);
}
