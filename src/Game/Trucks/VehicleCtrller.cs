using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// A truck that brings or fetches goods. It is used again and again, and follows the lanes that it is given; it could also
/// find a way by itself.
/// </summary>
public partial class VehicleCtrller : EntityMonoBase
{
    [Authored] public int m_VehicleTypeId = -1;
    [Authored] public float m_MaxSpeed = 5;
    /// <summary>Seconds after which its own way is searched anew.</summary>
    [Authored] public float m_RepathRate = 1;
    [Authored] public float m_PathingStopDis = 0.3f;
    [Authored] public Transform m_TrsWheelFL = null!, m_TrsWheelFR = null!, m_TrsWheelRL = null!, m_TrsWheelRR = null!;
    [Authored] public Motor? m_Motor;

    Body? m_Body;
    VehiclePathingComponent? m_PathFinder;
    Action? m_OncePathMoveOver;

    /// <summary>It drives to where it was asked for.</summary>
    public bool isComing { get; private set; }

    public VehicleCtrller() => m_DestroyOnRemove = false;

    public override void Register(bool manualActive)
    {
        base.Register(manualActive);
        m_Body ??= Object.Get<Body>();
        m_CurSpd = 0;
        if (m_PathFinder != null)
            return;
        m_PathFinder = AddComponent(new VehiclePathingComponent(Object.Get<PathRequester>(), m_RepathRate, m_PathingStopDis));
        m_PathFinder.onTargetReachedEvt += OnPathMoveOver;
    }

    public override void OnDesotrySelf()
    {
        base.OnDesotrySelf();
        (m_Body, m_PathFinder, m_OncePathMoveOver) = (null, null, null);
        CleanDeliverObjs();
    }

    /// <summary>The world has ended, wherever the truck was. The next one gets it.</summary>
    public override void DoOnEntityClean()
    {
        base.DoOnEntityClean();
        Clones.GiveBack(Object);
    }

    /// <summary>Puts it at the beginning of a way, from where it drives to the end and brakes there.</summary>
    public void Arrive(IReadOnlyList<Vector3> way, float seconds, Action onArrived)
    {
        Transform.Position = way[0];
        Transform.LocalAngles = new(0, way[0].Z < 0 ? 0 : 180, 0);
        Transform.LocalScale = Vector3.One;
        Transform.StopGliding();
        isComing = true;
        m_Motor?.SetRunning(true);
        Follow(way, seconds).Eased(static share => 1 - Start(1 - share)).OnComplete(() =>
        {
            isComing = false;
            m_Motor?.SetRunning(false);
            Rock();
            onArrived();
        });
    }

    /// <summary>Drives out of the world, along the lane that follows.</summary>
    public void Leave(Segment lane)
    {
        const float SecondsForPoint = 1.2f, Bridge = 0.9f;
        var way = lane.nextSegments[0].GetWayPointPoses();
        var seconds = way.Count * SecondsForPoint;
        Rock();
        m_Motor?.SetRunning(true);
        Tweens.Call(seconds - Bridge, () => m_LstObjDelivers.Duck(Floor, highest: 2.6f, Bridge / 3), TweenClock.FixedStep).For(Transform);
        Follow(way, seconds).Eased(Start).OnComplete(GiveBack);
    }

    /// <summary>Whoever has it needs it no more.</summary>
    public void GiveBack()
    {
        CleanDeliverObjs();
        Clones.GiveBack(Object);
    }

    Tween Follow(IReadOnlyList<Vector3> way, float seconds) => Transform.Follow(way, seconds).OnClock(TweenClock.FixedStep);

    /// <summary>Gets up speed over a fifth of the time, and then keeps it.</summary>
    static float Start(float time)
    {
        const float Gentle = 0.2f, Speed = 1 / (1 - Gentle / 2);
        return time < Gentle ? Speed * time * time / (2 * Gentle) : 1 - Speed * (1 - time);
    }

    /// <summary>On its springs, and the wheels throw up dust.</summary>
    void Rock()
    {
        if (Transform.Find("Model") is { } model)
        {
            Tweens.Kill(model, complete: true);
            model.PunchScale(new(0.03f, -0.07f, 0.03f), 0.5f, 8);
        }
        foreach (var wheel in (ReadOnlySpan<Transform>)[m_TrsWheelRL, m_TrsWheelRR])
            EffectControl.S.PlayPosEffect("Pre_EffStep", wheel.Position with { Y = Transform.Position.Y });
    }
}
