using System;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>One frame in the life of all blades. It works on copies of their places, so any thread may do any blade.</summary>
sealed class BendJob(int capacity)
{
    const float roleRadius = 0.6f;
    /// <summary>How far the tip of a blade gives way, for each unit of its height.</summary>
    const float Lean = 0.4f;

    public Vector3[] rolePositions = [];
    /// <summary>At rest.</summary>
    public readonly Quaternion[] objRotations = new Quaternion[capacity];
    public readonly (Vector3 Position, Quaternion Rotation)[] blades = new (Vector3, Quaternion)[capacity];
    public float jobDeltaTime, turnSpeed;

    /// <summary>Each character in turn pulls the blade to where it should be if he were alone.</summary>
    public void Execute(int index)
    {
        ref var blade = ref blades[index];
        var rest = objRotations[index];
        foreach (var role in rolePositions)
        {
            var goal = Vector3.Distance(role, blade.Position) < roleRadius ? Bent(rest, (role - blade.Position) with { Y = 0 }) : rest;
            blade.Rotation = Quaternion.Lerp(blade.Rotation, goal, MathF.Min(1, jobDeltaTime * turnSpeed));
        }
    }

    static Quaternion Bent(Quaternion rest, Vector3 toRole)
    {
        var angles = Transform.ToAngles(rest);
        var side = Vector3.Transform(toRole, Transform.FromAngles(new(0, -angles.Y, 0)));
        if (side.Length() <= 1e-5f)
            return rest;
        var tilt = Quaternion.CreateFromAxisAngle(Vector3.Normalize(Vector3.Cross(side, Vector3.UnitY)), MathF.Atan(Lean));
        return Transform.FromAngles(Transform.ToAngles(tilt) + angles);
    }
}
