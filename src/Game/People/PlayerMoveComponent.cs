/*
 * Turns the joystick into the player's movement on each tick. While the stick is held, Read gives
 * the direction; otherwise the input is zero and the time is counted. Once that exceeds Patience
 * and the joystick is switched off, SetFree tries to enable it.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The joystick steers the player, as seen from the camera. A light push walks.</summary>
public sealed class PlayerMoveComponent(string joystickName, float walkSpdRatio) : EntityComponent
{
    /// <summary>After so many seconds a joystick that somebody forgot to switch on again is set free.</summary>
    const float Patience = 2;

    Joystick? joystick;
    float m_CheckTime;

    public override void DoTick(float deltaTime)
    {
        if (m_Owner is not PlayerCtrller player)
            return;
        // Searched for again on each tick until one is found, and after the old one is gone.
        if (!joystick.Exists())
            joystick = Joystick.Find(joystickName);
        if (joystick is { IsHeld: true })
        {
            m_CheckTime = 0;
            player.SetMoveInput(Read(joystick));
            return;
        }
        player.SetMoveInput(default);
        m_CheckTime += deltaTime;
        if (m_CheckTime > Patience && joystick is { IsActiveAndEnabled: false })
            SetFree();
    }

    Vector3 Read(Joystick stick)
    {
        var input = new Vector3(stick.Horizontal, 0, stick.Vertical);
        // A zero vector has no direction, and normalizing it would give NaN.
        if (input == default)
            return default;
        var isLight = input.Length() < Define.PLAYER_JOYSTICK_RUN_THRESHOLD;
        // Only two lengths come out, walkSpdRatio or 1, however far the stick is pushed within
        // each range.
        input = Vector3.Normalize(input) * (isLight ? walkSpdRatio : 1);
        // Only the camera's turn about the vertical axis counts, so its tilt does not point the
        // movement into the ground.
        return GameCamMgr.S.mainCam is { } camera
            ? Vector3.Transform(input, Transform.FromAngles(new(0, camera.Transform.LocalAngles.Y, 0))) : input;
    }

    void SetFree()
    {
        // Reset before the checks, so that a refused attempt is repeated only after another full
        // wait.
        m_CheckTime = 0;
        if (UIMgr.S.FindPanel(UIID.CircleMaskPanel) is { Object.IsActive: true } || GameCamMgr.S.m_IsCamMove || JoystickMgr.S.forceLock)
            return;
        Log.i("强制解锁摇杆");
        Joystick.Enable(joystickName);
    }
}
