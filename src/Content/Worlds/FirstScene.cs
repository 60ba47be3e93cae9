using Quillmar.Engine;
using Quillmar.Game;

namespace Quillmar.Content;

/// <summary>What stands there before any world: whoever starts the game. The interface comes by itself.</summary>
public static class FirstScene
{
    /// <summary>From the next frame on, the game runs.</summary>
    public static void Open()
    {
        GameContent.Register();
        new SceneObject("AppLoader").Add<AppLoader>();
    }

    /// <summary>Holds the worlds. Each brings its own light and water.</summary>
    [Asset("World")]
    static SceneObject World() => new("Worlds");
}
