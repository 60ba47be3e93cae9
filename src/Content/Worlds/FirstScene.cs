using Quillmar.Game;
using Tolvane;

namespace Quillmar.Content;

/// <summary>What stands there before anything else: whoever starts the game.</summary>
public static class FirstScene
{
    /// <summary>From the next frame on, the game runs.</summary>
    public static void Open()
    {
        GameContent.Register();
        new SceneObject("AppLoader").Add<AppLoader>();
        // First the world, then the panels that the player may open there.
        if (!Assets.IsImmediate)
            EventSystem.S.Register(EventID.OnHideLogoPanel, (_, _) => PanelTemplates.Prepare());
    }

    /// <summary>Holds the worlds. Each brings its own light and water.</summary>
    [Asset("World")]
    static SceneObject World() => new("Worlds");
}
