using System;

namespace Quillmar.Game;

/// <summary>A load that leans against every turn and swings back.</summary>
sealed class Sway
{
    const float Most = 4, Stiffness = 180, Damping = 9, Push = 12;

    public static readonly Vector3 Rest = new(-2, 0, 0);

    float lean, speed;

    public Vector3 Angles => Rest with { Z = lean };

    /// <param name="turn">Degrees that are still to be turned; to the right if positive.</param>
    /// <returns>Whether it moved.</returns>
    public bool Advance(float turn, float seconds)
    {
        if (turn == 0 && MathF.Abs(lean) < 0.05f && MathF.Abs(speed) < 1)
            return false;
        speed += (Push * turn - Stiffness * lean - Damping * speed) * seconds;
        lean += speed * seconds;
        if (MathF.Abs(lean) > Most)
            (lean, speed) = (MathF.CopySign(Most, lean), 0);
        return true;
    }
}
