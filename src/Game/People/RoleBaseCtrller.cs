using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// Everybody who walks in the world. Others steer a character through its input (the joystick), its desire (the way to a
/// goal), its speed modifiers and the event OnRoleChangeState; the body follows by itself.
/// </summary>
public partial class RoleBaseCtrller : EntityMonoBase
{
    const float Degree = MathF.PI / 180;

    /// <summary>The row among the roles.</summary>
    [Authored] public int m_RoleTypeId = -1;
    /// <summary>Up to this speed the character walks, above it runs.</summary>
    [Authored] public float m_WalkSpeed = 1.5f;
    [Authored] public float m_MaxSpeed = 5;
    [Authored] public RoleAnimSO m_AnimSO = null!;
    [Authored] public int m_UpperMask = Pose.UpperBody;

    /// <summary>Seconds after which a way is searched anew.</summary>
    [Authored] public float m_RepathRate = 1;
    [Authored] public float m_PathingStopDis = 0.3f;

    /// <summary>Goes where it looks, and turns to where it wants to go.</summary>
    [Authored] public bool m_ForwardMovement;
    /// <summary>Degrees a second.</summary>
    [Authored] public float m_RotSpd = 1000;

    protected float m_SpdMulMod = 1, m_SpdAddMod, m_RotSpdMulMod = 1, m_RotSpdAddMod;
    protected Vector3 m_MoveDirection, m_MoveInput, m_MoveDesire;
    protected float m_OriginWalkSpd, m_OriginMaxPd;
    protected bool m_Movable = true;
    protected Body? m_Body;
    protected AnimationMixer? m_AnimMixer;
    protected RoleFSMComponent? m_MainFSM, m_UpperFSM;
    protected RolePathingComponent? m_PathFinder;
    Action? m_OncePathMoveOver;

    public int roleTypeId => m_RoleTypeId;
    public float maxSpeed => m_MaxSpeed * m_SpdMulMod + m_SpdAddMod;
    public float curSpeed => m_MoveDirection.Length() * maxSpeed;
    public float rotSpd => m_RotSpd * m_RotSpdMulMod + m_RotSpdAddMod;
    public float maxSpdUpRatio => maxSpeed / m_OriginMaxPd;

    /// <summary>The heading it turns to, from 0 to 360.</summary>
    public float tarDegree { get; private set; } = 90;
    /// <summary>What is still to be turned, from -180 to 180.</summary>
    public float deltaDegree { get; private set; }

    public RoleStateEnum curStateMain => m_MainFSM?.roleState ?? RoleStateEnum.Idle;
    public RoleStateEnum curStateUpper => m_UpperFSM?.roleState ?? RoleStateEnum.Idle;

    protected override void OnCreated()
    {
        m_Body = Object.Get<Body>();
        m_MaxSpeed = MathF.Max(m_MaxSpeed, m_WalkSpeed);
        (m_OriginWalkSpd, m_OriginMaxPd) = (m_WalkSpeed, m_MaxSpeed);
        m_AnimMixer = Object.GetBelow<AnimationMixer>(includeInactive: true);
        m_AnimMixer?.Layers[1].Mask = m_UpperMask;
    }

    public override void Register(bool manualActive)
    {
        base.Register(manualActive);
        m_MainFSM = AddComponent(new RoleFSMComponent());
        m_UpperFSM = AddComponent(new RoleFSMComponent());
        m_PathFinder = AddComponent(new RolePathingComponent(Object.Get<PathRequester>(), m_RepathRate, m_PathingStopDis));
        m_PathFinder.onTargetReachedEvt += OnPathMoveOver;
        SetupState();
        EventSystem.S.Register(EventID.OnRoleChangeState, OnRoleChangeState);
    }

    protected virtual void SetupState()
    {
        if (m_AnimMixer == null || m_MainFSM == null)
            return;
        var layer = m_AnimMixer.Layers[0];
        m_MainFSM.RegisterState(RoleStateEnum.Idle, new RoleState_Idle(m_MainFSM, layer, m_AnimSO));
        m_MainFSM.RegisterState(RoleStateEnum.Walk, new RoleState_Walk(m_MainFSM, layer, m_AnimSO));
        m_MainFSM.RegisterState(RoleStateEnum.Run, new RoleState_Run(m_MainFSM, layer, m_AnimSO));
    }

    public override void OnDesotrySelf()
    {
        base.OnDesotrySelf();
        EventSystem.S.UnRegister(EventID.OnRoleChangeState, OnRoleChangeState);
        m_Body = null;
        m_OncePathMoveOver = null;
        m_AnimMixer = null;
        m_MainFSM = null;
        m_UpperFSM = null;
        m_PathFinder = null;
    }

    void OnRoleChangeState(int key, params object[] args)
    {
        if (args.Length >= 3 && args.Int(0) == m_EntityId)
            (args.Get<bool>(1) ? m_MainFSM : m_UpperFSM)?.SetState(args.Enum<RoleStateEnum>(2));
    }

    public void SetMovableState(bool state)
    {
        m_Movable = state;
        if (!state)
            m_MoveDirection = default;
    }

    public void SetSpdModParams(float mul, float add) => (m_SpdMulMod, m_SpdAddMod) = (mul, add);
    public void SetRotSpdModParams(float mul, float add) => (m_RotSpdMulMod, m_RotSpdAddMod) = (mul, add);

    /// <summary>Zero lets go; anything else goes before <see cref="SetMoveDesire"/>.</summary>
    public void SetMoveInput(Vector3 input) => m_MoveInput = input;
    public void SetMoveDesire(Vector3 desire) => m_MoveDesire = desire;

    /// <summary>An upgrade may have changed the speed.</summary>
    public virtual void CheckUpgradeSpd() { }
}
