/*
 * Builds the first map and lets a figure walk through it by keyboard. Start sets up the scene and
 * adds Walk to the player; fixed steps then move the body, and late frames put the camera beside
 * the place where the figure is drawn.
 */
using System;
using Quillmar.Content;
using Quillmar.Engine;

namespace Quillmar;

/// <summary>A walk through the first map.</summary>
sealed class Walk : SceneComponent
{
    Body body = null!;
    AnimationMixer mixer = null!;
    Camera camera = null!;

    public static void Start()
    {
        Worlds.Build(0);
        var player = Templates.Instantiate(Assets.Get<SceneObject>("Pre_Role001")!);
        player.Transform.Position = new(-4.75f, 0, -12.5f);
        player.Add<Walk>();
    }

    protected override void OnCreated()
    {
        body = Object.Get<Body>()!;
        mixer = Object.GetBelow<AnimationMixer>()!;
        camera = new SceneObject("Camera").Add<Camera>();
    }

    protected override void OnFixedStep()
    {
        var way = new Vector3((Input.IsHeld(Key.D) ? 1 : 0) - (Input.IsHeld(Key.A) ? 1 : 0), 0, (Input.IsHeld(Key.W) ? 1 : 0) - (Input.IsHeld(Key.S) ? 1 : 0));
        // Opposite keys cancel each other, and normalizing a zero vector would give NaN. For the
        // rest, normalizing makes a diagonal (1, 0, 1) no faster than a straight way.
        if (way == default)
            return;
        body.MoveTo(Transform.Position + Vector3.Normalize(way) * 5 * Clock.Step);
    }

    protected override void OnLateFrame()
    {
        camera.Transform.Position = Transform.Drawn.Translation + GameView.Eye;
        camera.Transform.LookAt(Transform.Drawn.Translation);
    }
}
