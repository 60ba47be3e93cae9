using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// The camera of the world. It follows the player, and for a while something else; then the player stands still. Distances:
/// 0 as usual, 1 from afar, 2 near.
/// </summary>
public sealed class GameCamMgr : TMonoSingleton<GameCamMgr>
{
    const string Stick = JoystickMgr.Movement, ChosenDistance = "camera_distance";
    const float GlideSeconds = 0.5f, SwitchSeconds = 0.3f;

    static readonly Vector3[] m_Offsets = [new(20.5f, 22, -12.2f), new(28.7f, 31, -17), new(12.1f, 13, -7.1f)];

    static readonly Quaternion m_OriginRotate = Transform.FromAngles(new(42.8f, -59.3f, 0));

    FollowCamera m_VirtualCam = null!;
    /// <summary>Stands wherever no thing is that could be followed.</summary>
    Transform m_TrsVirtualAim = null!;
    Transform? m_TransDefault;
    float m_OriginFOV;
    int m_OffsetIndex;
    /// <summary>The player's own choice.</summary>
    int m_LastOffsetIndex;

    /// <summary>Until it comes back from a visit; -1 for none.</summary>
    int m_VisitTimer = -1;

    /// <summary>It shows something else than the player.</summary>
    public bool m_IsCamMove { get; private set; }

    /// <summary>It shows the player, or is nearly back.</summary>
    public bool seesPlayer => !m_IsCamMove && m_TransDefault.Exists()
        && mainCam?.ToViewport(m_TransDefault.Position) is { X: > 0 and < 1, Y: > 0 and < 1 };

    public int zoomIndex => m_OffsetIndex;
    public Vector3 camPosition => Transform.Position;
    public Camera? mainCam => Cameras.Main;

    public override void OnSingletonInit()
    {
        Log.i("InitCameraMgr");
        m_TrsVirtualAim = new SceneObject("Aim", null, Object).Transform;
        m_VirtualCam = new SceneObject("Camera", null, Object).Add<FollowCamera>();
        m_VirtualCam.Transform.LocalRotation = m_OriginRotate;
        m_OffsetIndex = m_LastOffsetIndex = Math.Clamp(Preferences.GetInt(ChosenDistance), 0, m_Offsets.Length - 1);
        m_VirtualCam.Offset = m_Offsets[m_OffsetIndex];
        m_OriginFOV = m_VirtualCam.Object.Add<Camera>().FieldOfView;
        ChangeToMainCamera();
    }

    /// <summary>It takes over from whichever camera has shown the world meanwhile.</summary>
    public void ChangeToMainCamera() => Cameras.Main = m_VirtualCam.Object.Get<Camera>();

    /// <inheritdoc cref="FollowCamera.Jolt"/>
    public void Jolt(float strength) => m_VirtualCam.Jolt(strength);

    /// <summary>Distance, lens and direction are at once as in the beginning.</summary>
    public void ResetCam()
    {
        Tweens.Kill(m_VirtualCam);
        Tweens.Kill(m_VirtualCam.Transform);
        m_OffsetIndex = m_LastOffsetIndex = 0;
        (m_VirtualCam.Offset, m_VirtualCam.Transform.LocalRotation) = (m_Offsets[0], m_OriginRotate);
        m_VirtualCam.Object.Get<Camera>()!.FieldOfView = m_OriginFOV;
    }

    /// <summary>It follows now, without waiting for the end of the frame.</summary>
    public void ManualTick() => m_VirtualCam.Advance();

    /// <summary>Back to the player. With none it is the same player as before.</summary>
    public void SetDefaultTarget(Transform? target)
    {
        m_TransDefault = target ?? m_TransDefault;
        m_VirtualCam.LeastWidth = 0;
        m_VirtualCam.Follow(m_TransDefault);
        if (m_VirtualCam.Transform.LocalRotation != m_OriginRotate)
            m_VirtualCam.Transform.TurnLocallyTo(m_OriginRotate, SwitchSeconds);
        Glide(m_LastOffsetIndex, GlideSeconds);
        SetCamMoveState(false);
    }

    /// <summary>Not while it shows something else already.</summary>
    public void SetCustomTarget(Transform? target, int disLvl)
    {
        if (!m_IsCamMove)
            Show(target, disLvl);
    }

    /// <param name="width">So much must be seen from left to right, also in a narrow window.</param>
    public void SetCustomPos(Vector3 pos, int disLvl, float width = 0)
    {
        if (!IsDistance(disLvl))
            return;
        m_VirtualCam.LeastWidth = width;
        m_TrsVirtualAim.Position = pos;
        Show(m_TrsVirtualAim, disLvl);
    }

    /// <summary>Glides to a place and, after so many seconds, back. False if it is on a visit already.</summary>
    /// <param name="leaving">Called as it turns back.</param>
    public bool Visit(Vector3 pos, int disLvl, float seconds, Action? leaving = null)
    {
        if (seconds == 0 || m_VisitTimer > 0)
            return false;
        SetCustomPos(pos, disLvl);
        m_VisitTimer = Timer.S.Post2Scale(_ =>
        {
            m_VisitTimer = -1;
            leaving?.Invoke();
            SetDefaultTarget(null);
        }, seconds);
        return true;
    }

    void Show(Transform? target, int disLvl)
    {
        if (!IsDistance(disLvl))
            return;
        SetCamMoveState(true);
        m_VirtualCam.Follow(target);
        Glide(disLvl, GlideSeconds);
    }

    static bool IsDistance(int disLvl) => disLvl >= 0 && disLvl < m_Offsets.Length;

    /// <summary>The player chooses the next distance.</summary>
    public void SwitchDis()
    {
        if (m_IsCamMove)
            return;
        m_LastOffsetIndex = (m_OffsetIndex + 1) % m_Offsets.Length;
        Preferences.Set(ChosenDistance, m_LastOffsetIndex);
        Glide(m_LastOffsetIndex, SwitchSeconds);
    }

    void Glide(int distance, float seconds)
    {
        if (m_OffsetIndex == distance)
            return;
        m_OffsetIndex = distance;
        Tweens.Kill(m_VirtualCam);
        Tweens.Value(m_VirtualCam, camera => camera.Offset, (camera, offset) => camera.Offset = offset, m_Offsets[distance], seconds);
    }

    /// <summary>While it moves, the joystick is locked once.</summary>
    public void SetCamMoveState(bool isMove)
    {
        if (m_IsCamMove == isMove)
            return;
        m_IsCamMove = isMove;
        if (isMove)
            JoystickMgr.S.LockJoystick(Stick);
        else
            JoystickMgr.S.FreeJoystick(Stick);
    }

    /// <summary>Whether it moves with the fixed steps instead of the frames.</summary>
    public void SetBrainPhysicsUpdate(bool state) => m_VirtualCam.MovesInSteps = state;
}
