namespace Quillmar.Content;

/// <summary>Takes somebody who walks or runs up and down his lane, through the place where he was put.</summary>
sealed class Stroll : SceneComponent
{
    const float TurnSpeed = 360;

    /// <summary>To either side.</summary>
    [Authored] public float Reach, Speed;

    Vector3 middle, lane;
    float along, yaw, heading = 1;

    protected override void OnStarted() => (middle, lane, yaw) = (Transform.LocalPosition, Transform.Forward, Transform.LocalAngles.Y);

    protected override void OnFrame()
    {
        if (along * heading > Reach)
            heading = -heading;
        var left = System.MathF.IEEERemainder(yaw + (heading > 0 ? 0 : 180) - Transform.LocalAngles.Y, 360);
        Transform.LocalAngles = new(0, Transform.LocalAngles.Y + float.Clamp(left, -TurnSpeed * Clock.Delta, TurnSpeed * Clock.Delta), 0);
        along += Vector3.Dot(Transform.Forward, lane) * Speed * Clock.Delta;
        Transform.LocalPosition = middle + lane * along;
    }
}
