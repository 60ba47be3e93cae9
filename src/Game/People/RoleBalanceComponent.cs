using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Lets a character keep its balance: it leans forward to run off, back to stop, and into every turn.</summary>
public sealed class RoleBalanceComponent(Transform body) : EntityComponent
{
    /// <summary>Degrees for each metre a second gained or lost, and for each degree still to be turned.</summary>
    const float Push = 60, Turn = 25;
    /// <summary>It is taller while it runs off, and smaller while it stops.</summary>
    const float Stretch = 0.008f;
    const float Stiffness = 170, Damping = 13, Most = 16, LongestStep = 0.04f;

    /// <summary>Forward and to the left.</summary>
    Vector2 lean, speed;
    float pace;
    bool isRiding;

    public override void InitComponent(EntityMonoBase owner)
    {
        base.InitComponent(owner);
        EventSystem.S.Register(EventID.OnRoleRide, OnRoleRide);
    }

    /// <summary>A scooter has a balance of its own.</summary>
    void OnRoleRide(int key, params object[] args)
    {
        if (args.Length >= 2 && args.Int(0) == ownerId)
            isRiding = args.Get<bool>(1);
    }

    public override void DoTick(float deltaTime)
    {
        // A seat holds whoever sits on it.
        if (m_Owner is not RoleBaseCtrller role || body.LocalPosition != default)
            return;
        var last = pace;
        pace = isRiding ? 0 : role.curSpeed;
        speed.X += Push * (pace - last);
        var turn = pace > 0 ? Math.Clamp(role.deltaDegree, -90, 90) : 0;
        if (turn == 0 && lean.Length() < 0.05f && speed.Length() < 1)
            return;
        // On a slow computer a whole frame at once would throw it to and fro.
        var steps = MathF.Ceiling(deltaTime / LongestStep);
        for (var i = 0; i < steps; i++)
        {
            speed += (new Vector2(0, -Turn * turn) - Stiffness * lean - Damping * speed) * (deltaTime / steps);
            lean = Vector2.Clamp(lean + speed * (deltaTime / steps), new(-Most), new(Most));
        }
        body.LocalAngles = new(lean.X, 0, lean.Y);
        body.LocalScale = body.LocalScale with { Y = 1 + Stretch * lean.X };
    }

    public override void DoClean()
    {
        base.DoClean();
        EventSystem.S.UnRegister(EventID.OnRoleRide, OnRoleRide);
    }
}
