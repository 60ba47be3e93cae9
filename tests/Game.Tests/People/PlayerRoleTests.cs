/*
 * Checks how the player moves and what sets his speed: joystick and camera, upgrades, the scooter
 * and work. The constructor puts a new player down for each test, as xUnit makes a new instance
 * every time, and most inputs then arrive as reported keys or events. Upgrade 2 is worth 5 unless
 * a test changes it, which is the running speed the numbers below build on. Tests that steer by
 * joystick need PutJoystick before they report any input.
 */
using System;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class PlayerRoleTests : RolesTest
{
    readonly PlayerCtrller player;

    public PlayerRoleTests() => player = Put<PlayerCtrller>("Pre_Role001");

    /// <summary>
    /// The keys are reported down and not up again, so one call steers through all the frames that
    /// follow.
    /// </summary>
    static void Hold(params Key[] keys)
    {
        foreach (var key in keys)
            Input.ReportKey(key, true);
    }

    static Transform PutCamera() => GameCamMgr.S.mainCam!.Transform;

    static void PutJoystick()
    {
        var canvas = new SceneObject("Canvas", new RectTransform()).Add<Canvas>();
        // "Movement" is the name by which Joystick.Find and Joystick.Disable reach this stick.
        var stick = new SceneObject("Movement", new RectTransform(), canvas.Object);
        var knob = new SceneObject("Knob", new RectTransform(), stick);
        stick.Add(new Joystick { Knob = (RectTransform)knob.Transform });
    }

    [Fact]
    public void The_joystick_steers_as_seen_from_the_camera_and_solids_stop_the_player()
    {
        PutJoystick();
        // Turned by 90 degrees, the camera looks along X, so W has to lead there and not along Z.
        // Its tilt of 40 degrees must not slow the player.
        PutCamera().Angles = new(40, 90, 0);
        Hold(Key.W);
        Play(1);
        Assert.Equal(RoleStateEnum.Run, player.curStateMain);
        // At a speed of 5 he covers at most 5 in a second, less what starting and turning cost.
        Assert.InRange(player.Transform.Position.X, 4.5f, 5);
        Assert.Equal(0, player.Transform.Position.Z, 0.3f);

        var wall = new SceneObject("Wall") { Layer = Layers.Building };
        wall.Transform.Position = new(8, 1, 0);
        wall.Add(new BoxCollider { Size = new(1, 2, 20) });
        Play(2);
        // The wall is 1 thick around 8, so its face is at 7.5, and the player's centre stops 0.35
        // before it. Unhindered, two seconds would have carried him far past it.
        Assert.Equal(7.5f - 0.35f, player.Transform.Position.X, 0.05f);
    }

    /// <summary>The scooter is fast and turns slowly.</summary>
    [Fact]
    public void A_rider_does_not_circle_around_what_lies_beside_him()
    {
        EventSystem.S.Send(EventID.OnPlayerRide, true);
        var goal = player.Transform.Position + player.Transform.Right;
        Vector3 Way() => (goal - player.Transform.Position) with { Y = 0 };
        // Aims anew each frame for at most a second. At speed 10.5 and 400 degrees a second the
        // turning circle has a radius of about 1.5, so at full speed a goal 1 away would be
        // circled for ever.
        for (var frame = 0; frame < 60 && Way().Length() > 0.3f; frame++)
        {
            player.SetMoveDesire(Vector3.Normalize(Way()));
            Frames(1);
        }
        Assert.InRange(Way().Length(), 0, 0.3f);
    }

    [Fact]
    public void A_light_push_walks()
    {
        PutJoystick();
        PutCamera();
        // Lets the joystick come up before it is pressed.
        Frames(1);
        Input.ReportPointer(new(600, 300), 0, true);
        // A shift of 12 is a small part of the stick's way, enough to walk but not to run.
        Input.ReportPointer(new(600, 312));
        Play(0.5);
        Assert.Equal((RoleStateEnum.Walk, 1.5f), (player.curStateMain, MathF.Round(player.curSpeed, 3)));
    }

    [Fact]
    public void Upgrades_and_the_subscription_set_the_speed()
    {
        SetUpgrades((2, 6));
        EventSystem.S.Send(EventID.OnUpgradeInfo, 3, 0L, "");
        // The value has already changed, but the player rereads his speed on news of upgrade 2,
        // not of 3.
        Assert.Equal(5, player.maxSpeed);
        EventSystem.S.Send(EventID.OnUpgradeInfo, 2, 0L, "");
        // Walking keeps to 0.3 of the top speed: 1.5 at 5, 1.8 at 6. The ratio below is 6 to the
        // basic 5.
        Assert.Equal((6, 1.8f), (player.maxSpeed, player.m_WalkSpeed));
        Assert.Equal(1.2f, player.maxSpdUpRatio, 0.001f);
    }

    [Fact]
    public void On_the_scooter_the_player_is_faster_unless_there_is_work()
    {
        var scooter = player.Object.GetBelow<RoleBikeCtrller>()!;
        Heard(EventID.OnRoleRide);
        EventSystem.S.Send(EventID.OnPlayerToggleBike);
        Assert.Equal((10.5f, 400, true), (player.maxSpeed, player.rotSpd, scooter.m_TrsRoot.Object.IsActive));

        // Work takes him off the scooter without forgetting it: speed and turning fall back and
        // the axe appears, and Idle puts him on it again.
        player.SetWorkState(RoleStateEnum.Chopping);
        Assert.Equal((5, 1000, false), (player.maxSpeed, player.rotSpd, scooter.m_TrsRoot.Object.IsActive));
        Assert.Equal(["Tool_Axe"], player.Object.GetAllBelow<BoneFollow_Tool>().Select(tool => tool.Object.Name));

        player.SetWorkState(RoleStateEnum.Idle);
        Assert.Equal(10.5f, player.maxSpeed);
        Assert.Empty(player.Object.GetAllBelow<BoneFollow_Tool>());
        EventSystem.S.Send(EventID.OnPlayerToggleBike);
        Assert.Equal(5, player.maxSpeed);
        // On by the toggle, off for work, on after it, off by the second toggle.
        Assert.Equal([true, false, true, false], Heard(EventID.OnRoleRide).Select(args => args.Get<bool>(1)));
    }

    [Fact]
    public void The_ears_follow_and_who_falls_out_of_the_world_comes_back()
    {
        // The ground reaches from -100 to 100, so there is nothing below him here.
        player.Transform.Position = new(150, -5, 0);
        Frames(3);
        Assert.InRange(Vector3.Distance(player.Transform.Position, AudioListener.Current!.Transform.Position), 0, 0.1f);
        // Within 113 frames, not quite two seconds, he must be back at the origin.
        Frames(110);
        Assert.Equal(0, player.Transform.Position.X);
        Assert.Equal(0, player.Transform.Position.Y, 0.2f);
    }

    [Fact]
    public void A_forgotten_joystick_is_set_free()
    {
        PutJoystick();
        PutCamera();
        Joystick.Disable("Movement");
        // The stick is still off after 1.9 s and on again by 2.2 s, though nobody has enabled it.
        Play(1.9);
        Assert.False(Joystick.Find("Movement")!.IsEnabled);
        Play(0.3);
        Assert.True(Joystick.Find("Movement")!.IsEnabled);
    }
}
