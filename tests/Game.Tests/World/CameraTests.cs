/*
 * Follows the camera by its distance and direction to a place, and the joystick by whether it is
 * enabled. The constructor sets up a player and a stick and makes the player the default target;
 * each test then sends the camera elsewhere or calls the joystick manager, lets time pass and
 * looks at the result. The two belong together, since the stick rests while the camera shows
 * something else.
 */
using System;
using Quillmar.Engine;
using Quillmar.Tests;

namespace Quillmar.Game.Tests;

public class CameraTests : GameTest
{
    readonly Transform player = new SceneObject("Player").Transform;
    readonly Joystick stick;

    static GameCamMgr Cam => GameCamMgr.S;

    public CameraTests()
    {
        // The joystick calls below reach this stick by the name "Movement", so both must stay the
        // same.
        stick = (Joystick)new SceneObject("Movement", new RectTransform())
            .Add(new Joystick { Knob = new SceneObject("Knob", new RectTransform()).RectTransform });
        player.Position = new(50, 0, 20);
        Cam.SetDefaultTarget(player);
    }

    /// <summary>
    /// Allows 0.3 of distance, and a dot product of 0.999 lets the view miss the place by about 2.6
    /// degrees.
    /// </summary>
    static void Shows(Vector3 place, float distance)
    {
        var eye = Cam.mainCam!.Transform;
        Assert.Equal(distance, Vector3.Distance(eye.Position, place), 0.3);
        Assert.True(Vector3.Dot(eye.Forward, Vector3.Normalize(place - eye.Position)) > 0.999f);
    }

    [Fact]
    public void It_shows_something_else_for_a_while_and_returns_to_the_distance_that_the_player_chose()
    {
        Shows(player.Position, 32.5f);
        Cam.SwitchDis();
        Play(2);
        Shows(player.Position, 45.5f);

        Cam.SetCustomPos(new(10, 0, 0), 2);
        Cam.SwitchDis();
        Play(2);
        Shows(new(10, 0, 0), 19.1f);
        Assert.Equal((true, false), (Cam.m_IsCamMove, stick.IsEnabled));
        // One show at a time follows things; places can follow each other.
        Cam.SetCustomTarget(player, 0);
        Cam.SetCustomPos(new(0, 0, 30), 0);
        Cam.SetCustomPos(new(0, 0, 30), 3);
        Play(2);
        Shows(new(0, 0, 30), 32.5f);

        // Null ends the show but doesn't forget the player: the camera goes back to him, at the
        // 45.5 he had chosen before it.
        Cam.SetDefaultTarget(null);
        Play(2);
        Shows(player.Position, 45.5f);
        Assert.Equal((false, true), (Cam.m_IsCamMove, stick.IsEnabled));
    }

    [Fact]
    public void It_travels_to_a_far_place_and_is_there_within_a_second()
    {
        Play(1);
        var eye = Cam.mainCam!.Transform;
        Cam.SetCustomPos(player.Position + new Vector3(40, 0, 0), 0);
        var (last, fastest) = (eye.Position, 0f);
        for (var frame = 0; frame < 66; frame++)
        {
            Frames(1);
            // Units per second, from frames of 1/60 s. A camera that jumped the 40 units in one
            // frame would reach 2400.
            fastest = MathF.Max(fastest, Vector3.Distance(last, eye.Position) * 60);
            last = eye.Position;
        }
        Shows(player.Position + new Vector3(40, 0, 0), 32.5f);
        Assert.InRange(fastest, 40, 80);
    }

    [Fact]
    public void In_a_tall_window_it_steps_back()
    {
        App.Device = new NoDevice { Screen = (720, 1280) };
        Play(2);
        Shows(player.Position, 48.7f);
    }

    /// <summary>
    /// Locks are counted, so two need two frees, but a free too many is not saved up for a later
    /// lock. A stop outlasts any free until start lifts it, and start leaves a lock in place.
    /// </summary>
    [Theory]
    [InlineData("lock lock free", false)]
    [InlineData("lock lock free free", true)]
    [InlineData("free", true)]
    [InlineData("free lock", false)]
    [InlineData("stop lock free", false)]
    [InlineData("stop lock free start", true)]
    [InlineData("lock stop start", false)]
    public void The_joystick_rests_as_long_as_anybody_wants_it(string calls, bool isFree)
    {
        foreach (var call in calls.Split(' '))
            (call switch
            {
                "lock" => JoystickMgr.S.LockJoystick,
                "free" => JoystickMgr.S.FreeJoystick,
                "stop" => name => JoystickMgr.S.StopJoystick(name, true),
                _ => (Action<string>)JoystickMgr.S.ActiveJoystick,
            })("Movement");
        Assert.Equal((isFree, calls.Contains("stop") && !calls.Contains("start")), (stick.IsEnabled, JoystickMgr.S.forceLock));
    }
}
