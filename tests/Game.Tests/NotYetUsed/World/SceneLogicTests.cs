/*
 * Drives the scene manager from Home to GameLudo and back, and checks the text of the profiler.
 * Place stands in for a real scene and writes its loading, waiting and ending into the news list
 * of the running test, so the order of that list is the order of the calls. The scenes have to be
 * entered in m_DicScenes and Init called before the first ChangeScene.
 */
using System.Collections.Generic;
using Quillmar.Engine;
using Quillmar.Tests;
using Tolvane;

namespace Quillmar.Game.Tests;

public class SceneLogicTests : GameTest
{
    readonly List<string> news = [];

    sealed class Place(string name, bool isAdditive, List<string> news) : ISceneBase
    {
        public bool IsAdditive => isAdditive;
        public void OnSceneCtrllerInited(SceneComponent controller) { }
        public void OnSceneLoaded(params object[] args) => news.Add($"{name} {string.Join(" ", args)}");
        public void OnSceneTick(float dt) { }
        public void OnSceneClean() => news.Add(name + " ends");
        public void OnSceneDisable() => news.Add(name + " waits");
    }

    sealed class Waiting : AbstractPanel;

    static SceneLogicTests()
    {
        // A static constructor runs once for the type, before its first instance, so the names are
        // registered a single time for both tests.
        foreach (var name in new[] { "Home", "GameLudo" })
            Assets.Register(name, () => new SceneObject(name).Add<TextRenderer>().Object);
        Assets.Register("WaitingPanel", () =>
        {
            var panel = new SceneObject("WaitingPanel", new RectTransform());
            panel.Add<Canvas>();
            panel.Add<Waiting>();
            return panel;
        });
    }

    [Fact]
    public void One_scene_leads_to_another_and_back()
    {
        Assets.Register(typeof(Content.FirstScene).Assembly);
        UIDataTable.SetABMode(true);
        UIDataTable.AddPanelData(UIID.LoadingPanel, null, "WaitingPanel");
        var scenes = SceneLogicMgr.S;
        scenes.m_DicScenes.Add(SceneEnum.Home, new Place("home", false, news));
        scenes.m_DicScenes.Add(SceneEnum.GameLudo, new Place("game", true, news));
        scenes.Init();
        scenes.ChangeScene(SceneEnum.Home, false, 1);
        // No frame passes between this request and the one for Home, and it leaves no trace: news
        // has no entry of a game loaded without arguments, and GameLudo is still missing further
        // down.
        scenes.ChangeScene(SceneEnum.GameLudo, false);
        Play(2);
        scenes.ChangeScene(SceneEnum.GameLudo, true, 2);
        // Waits for a load that is under way: 100 is what a finished load shows, 0 one that has
        // made no progress.
        while (scenes.percentage is 0 or 100)
            Frames(1);
        Assert.Null(Scenes.Find("GameLudo"));
        Play(2);
        Assert.Equal(100, scenes.percentage);
        Assert.Equal("GameLudo", Scenes.Active.Name);
        scenes.ChangeScene(SceneEnum.Home, false, 3);
        Play(2);
        // Home hears OnSceneDisable when the additive game comes, not OnSceneClean; the game hears
        // OnSceneClean on the way back, and Home is then loaded anew with the argument 3.
        Assert.Equal(["home 1", "home waits", "game 2", "game ends", "home 3"], news);
        Assert.Equal(("Home", null), (Scenes.Active.Name, Scenes.Find("GameLudo")));
    }

    [Fact]
    public void What_the_game_costs_can_be_shown()
    {
        var written = "";
        EngineLog.Written += Hear;
        var profiler = new SceneObject("Profiler").Add<ProfilerDebugger>();
        Frames(20);
        EngineLog.Written -= Hear;
        Assert.Matches(@"^Frame Time: \d+\.\d ms\nGC Memory: [1-9]\d* MB\n", profiler.statsText);
        // Hear keeps just the latest message, which may carry something in front of the text,
        // hence the comparison of the end.
        Assert.EndsWith(profiler.statsText, written);

        void Hear(string text, string stack, LogKind kind) => written = text;
    }
}
