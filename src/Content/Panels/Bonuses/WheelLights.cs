using System;
using Quillmar.Engine;

namespace Quillmar.Content;

/// <summary>The field below the pointer is a little lighter. The bulbs glow in turns; once the pointer stands still, all do.</summary>
sealed class WheelLights : SceneComponent
{
    const double TurnSeconds = 0.5, RestSeconds = 0.1;

    [Authored] public Transform Pointer = null!;
    [Authored] public Image Field = null!;
    [Authored] public SceneObject Even = null!, Odd = null!;

    float angle;
    double movedAt;

    protected override void OnLateFrame()
    {
        var (before, now) = (angle, Clock.UnscaledNow);
        angle = -MathF.IEEERemainder(Pointer.LocalAngles.Z, 360);
        if (angle != before)
            movedAt = now;
        var (isStill, isEven) = (now - movedAt > RestSeconds, (int)(now / TurnSeconds) % 2 == 0);
        Even.SetActive(isStill || isEven);
        Odd.SetActive(isStill || !isEven);
        var field = Array.Find(FortuneWheel.Fields, field => angle < field.To);
        Field.FillAmount = (field.To - field.From) / 360;
        Field.Transform.LocalAngles = new(0, 0, -field.From);
    }
}
