using System.Linq;
using System.Reflection;
using Quillmar.Game;
using Tolvane;

namespace Quillmar.Content;

/// <summary>What stands there before anything else: whoever starts the game.</summary>
public static class FirstScene
{
    /// <summary>As early as possible, once in a process.</summary>
    /// <param name="drawing">Whoever shows the game.</param>
    public static void Rehearse(Assembly drawing) => Rehearsal.Begin(drawing, typeof(App).Assembly, typeof(EventSystem).Assembly, typeof(AppLoader).Assembly);

    /// <summary>From the next frame on, the game runs.</summary>
    public static void Open()
    {
        GameContent.Register();
        new SceneObject("AppLoader").Add<AppLoader>();
        if (Assets.IsImmediate)
            return;
        Sounds.Prepare();
        // First the world, then the panels that the player may open there, and the people, goods and effects that he may meet.
        EventSystem.S.Register(EventID.OnHideLogoPanel, (_, _) =>
        {
            PanelTemplates.Prepare();
            Assets.Prepare<SceneObject>(Assets.NamesOf<SceneObject>().Where(name => name.StartsWith("Pre_")));
        });
    }

    /// <summary>Holds the worlds. Each brings its own light and water.</summary>
    [Asset("World")]
    static SceneObject World() => new("Worlds");
}
