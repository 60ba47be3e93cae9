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
        new SceneObject("AppLoader").Add<AppLoader>();
    }

    static void PutCamera(SceneObject rig)
    {
        var ears = new SceneObject("Ears", null, rig);
        ears.Add<AudioListener>();
        var eye = new SceneObject("Camera", null, rig);
        eye.Add<Camera>();
        eye.Transform.LocalAngles = ears.Transform.LocalAngles = new(42.8f, -59.3f, 0);
        rig.Add(new GameCamMgr
        {
            m_VirtualCam = (FollowCamera)eye.Add(new FollowCamera { Ears = ears.Transform }),
            m_TrsVirtualAim = new SceneObject("Aim", null, rig).Transform,
        });
    }

    /// <summary>Holds the worlds. Each brings its own light and water.</summary>
    [Asset("World")]
    static SceneObject World() => new("Worlds");
}
