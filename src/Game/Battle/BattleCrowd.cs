using System;
using System.Collections.Generic;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Guests of a duel who look alike. They sway on their benches, and leap up when a tree falls.</summary>
public sealed class BattleCrowd : SwarmRenderer
{
    const float LeapSeconds = 0.5f, LeapHeight = 0.34f, CheerSeconds = 6;

    /// <summary>In the frame of the ground.</summary>
    [Authored] public Standing Seats = null!;

    /// <summary>With raised arms.</summary>
    [Authored] public Mesh Cheering = null!;

    double cheersSince = double.NegativeInfinity;
    Mesh? sitting;

    public override (Vector3 Middle, float Radius) Reach => (Transform.Position, 14);

    public void Cheer()
    {
        sitting ??= Mesh;
        (Mesh, cheersSince) = (Cheering, Clock.Now);
    }

    protected override void OnFrame()
    {
        if (sitting != null && Clock.Now > cheersSince + CheerSeconds)
            (Mesh, sitting) = (sitting, null);
    }

    public override void Place(List<Placement> places)
    {
        for (var i = 0; i < Seats.Places.Length; i++)
            places.Add(new(Move(i) * Seats.Places[i] * Transform.World));
    }

    /// <summary>Everybody in a time of his own.</summary>
    Matrix4x4 Move(int guest)
    {
        var phase = (float)((Clock.Now / LeapSeconds + Chance.At(guest, Object.Id)) % 1000);
        return sitting == null
            ? Matrix4x4.CreateRotationZ(0.05f * MathF.Sin(phase))
            : Matrix4x4.CreateTranslation(0, LeapHeight * MathF.Abs(MathF.Sin(phase * MathF.PI)), 0);
    }
}
