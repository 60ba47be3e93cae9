using System;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>
/// Looks at the pit from the side and follows the digger a little late. Every window shows the same width at
/// least, and a good piece of the way down.
/// </summary>
public sealed class DigCamera : SceneComponent
{
    const float HalfWidth = 4.5f, LeastHalfHeight = 8;

    /// <summary>So much of the wall is seen, too.</summary>
    const float Post = 0.7f;
    const float Below = 1.5f, Highest = 9.5f, Softness = 0.3f, ShakeSeconds = 0.3f;

    [Authored] public Camera m_Camera = null!;

    Transform? target;
    Vector2 place;
    float shake, shakeLeft;

    public void Follow(Transform head)
    {
        target = head;
        place = Goal(head);
        Advance(0);
    }

    public void Shake(float strength) => (shake, shakeLeft) = (strength, ShakeSeconds);

    protected override void OnLateFrame()
    {
        if (target.Exists())
            Advance(Clock.FrameDelta);
    }

    void Advance(float seconds)
    {
        m_Camera.OrthographicSize = MathF.Max(LeastHalfHeight, HalfWidth / m_Camera.Aspect);
        place = Vector2.Lerp(Goal(target!), place, MathF.Exp(-seconds * 2 / Softness));
        shakeLeft = MathF.Max(0, shakeLeft - seconds);
        var swing = shake * shakeLeft / ShakeSeconds;
        Transform.Position =
            new(place.X + swing * MathF.Sin(shakeLeft * 90), place.Y + swing * MathF.Sin(shakeLeft * 70), Transform.Position.Z);
    }

    /// <summary>Where the window is wide enough for the whole pit, it never moves to the side.</summary>
    Vector2 Goal(Transform head)
    {
        var at = head.Drawn.Translation;
        var free = MathF.Max(0, DigPit.HalfWidth + Post - m_Camera.OrthographicSize * m_Camera.Aspect);
        return new(Math.Clamp(at.X, -free, free), MathF.Min(at.Y - Below, Highest));
    }
}
