using System;

namespace Tolvane;

public enum eMovingDir { kNull, kUp, kDown, kLeft, kRight, kUp_Right, kUp_Left, kDown_Right, kDown_Left }

public static class MathHelper
{
    /// <summary>In degrees from the x axis, above -180 up to 180; z does not count.</summary>
    public static float AngleOfVector(Vector3 v) => MathF.Atan2(v.Y, v.X) * 57.29578f;

    public static float AngleFrom2Position(Vector3 from, Vector3 to) => AngleOfVector(to - from);

    /// <summary>Never straight up or down: a character always faces a side.</summary>
    public static eMovingDir Angle2AnimDir(float angle) => angle switch
    {
        < -135 => eMovingDir.kLeft,
        < -90 => eMovingDir.kDown_Left,
        < -45 => eMovingDir.kDown_Right,
        <= 30 => eMovingDir.kRight,
        <= 90 => eMovingDir.kUp_Right,
        <= 150 => eMovingDir.kUp_Left,
        _ => eMovingDir.kLeft,
    };
}
