using System.Linq;
using System.Reflection;
using Quillmar.Game;
using Tolvane;

namespace Quillmar.Content;

/// <summary>What stands there before anything else: whoever starts the game.</summary>
public static class FirstScene
{
    const string LastMap = "LastMap";

    /// <summary>As early as possible, once in a process.</summary>
    /// <param name="drawing">Whoever shows the game.</param>
    public static void Rehearse(Assembly drawing)
    {
        Rehearsal.Begin(drawing, typeof(App).Assembly, typeof(EventSystem).Assembly, typeof(AppLoader).Assembly);
        // Our fonts, the search among the computer's, and JSON are slow the first time; that passes while the window opens.
        Rehearsal.Aside(static () => Letters.CanShow("A中"));
        Rehearsal.Aside(static () => WorldFile.Of(0));
    }

    /// <summary>From the next frame on, the game runs.</summary>
    /// <param name="isDebug">With the keys and panels that help while the game is made.</param>
    public static void Open(bool isDebug = false)
    {
        GameContent.Register();
        if (isDebug)
            AppConfig.S.appMode = APP_MODE.DebugMode;
        new SceneObject("AppLoader").Add<AppLoader>();
        if (Assets.IsImmediate)
            return;
        // The save is read later; most likely the player is where he was last.
        Worlds.Prepare(Preferences.GetInt(LastMap));
        if (Preferences.Has(LastMap))
            DayTime.Return(Clock.WallTime);
        ConfigFiles.Prepare();
        Sounds.Prepare();
        EventSystem.S.Register(EventID.OnWorldLoaded, (_, _) =>
        {
            var map = WorldInfoMgr.data.mapData.curMapIndex;
            Preferences.Set(LastMap, map);
            Worlds.Prepare(map);
        });
        // First the world, then the panels that the player may open there, and the people, goods and effects that he may meet.
        EventSystem.S.Register(EventID.OnLoadWorldDetail, (_, _) =>
        {
            PanelTemplates.Prepare();
            Assets.Prepare<SceneObject>(Assets.NamesOf<SceneObject>().Where(name => name.StartsWith("Pre_")));
        });
    }

    /// <summary>Holds the worlds. Each brings its own light and water.</summary>
    [Asset("World")]
    static SceneObject World()
    {
        var scene = new SceneObject("Worlds");
        DrawingSettings.PutVolume(scene);
        scene.Add<DisableHDRRenderFeature>()._rendererData = RenderSettings.World;
        scene.Add<EffectParade>();
        return scene;
    }
}
