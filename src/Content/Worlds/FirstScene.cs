using Quillmar.Game;

namespace Quillmar.Content;

/// <summary>What stands there before any world: the joystick, and whoever starts the game.</summary>
public static class FirstScene
{
    /// <summary>From the next frame on, the game runs.</summary>
    public static void Open()
    {
        Assets.Register(typeof(FirstScene).Assembly);
        PutJoystick(new SceneObject("Controls", new RectTransform()));
        new SceneObject("AppLoader").Add<AppLoader>();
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
