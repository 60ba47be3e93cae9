using Quillmar.Game;

namespace Quillmar.Content;

/// <summary>What stands there before any world: the camera, the map of the ways and whoever starts the game.</summary>
public static class FirstScene
{
    /// <summary>From the next frame on, the game runs.</summary>
    public static void Open()
    {
        Assets.Register(typeof(FirstScene).Assembly);
        new SceneObject("Ways", null, new SceneObject("PathFindMgr").Add<PathFindMgr>().Object).Add<PathGrid>();
        PutCamera(new SceneObject("GameCamMgr"));
        PutJoystick(new SceneObject("Controls", new RectTransform()));
        new SceneObject("AppLoader").Add<AppLoader>();
    }

    static void PutCamera(SceneObject rig)
    {
        var eye = new SceneObject("Camera", null, rig);
        eye.Add<Camera>();
        eye.Transform.LocalAngles = new(42.8f, -59.3f, 0);
        rig.Add(new GameCamMgr
        {
            m_VirtualCam = eye.Add<FollowCamera>(),
            m_TrsVirtualAim = new SceneObject("Aim", null, rig).Transform,
        });
    }

    static void PutJoystick(SceneObject canvas)
    {
        canvas.Add<Canvas>().SortingOrder = -1;
        var stick = new SceneObject("Movement", new RectTransform(380, 380), canvas);
        stick.Add(new Joystick { Knob = new SceneObject("Knob", new RectTransform(148, 148), stick).RectTransform, Reach = JoystickLayout.Reach });
    }

    /// <summary>Holds the worlds. Each brings its own light and water.</summary>
    [Asset("World")]
    static SceneObject World() => new("Worlds");
}
