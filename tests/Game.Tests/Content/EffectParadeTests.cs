/*
 * Walks through the effect parade with F9, one press for each step, and checks that it answers in
 * debug mode only. One further press after the last step must restore ShowsFeatures to null and
 * leave no Volume behind.
 */
using Quillmar.Content;
using Quillmar.Engine;
using Quillmar.Tests;
using Tolvane;

namespace Quillmar.Game.Tests;

public sealed class EffectParadeTests : GameTest
{
    static void Press()
    {
        Input.ReportKey(Key.F9, true);
        Input.ReportKey(Key.F9, false);
        Frames(2);
    }

    [Theory]
    [InlineData(APP_MODE.ReleaseMode, null)]
    [InlineData(APP_MODE.DebugMode, true)]
    public void Only_who_works_on_the_game_walks_through_all_effects(APP_MODE mode, bool? shows)
    {
        GameContent.Register();
        AppConfig.S.appMode = mode;
        var parade = new SceneObject("Scene").Add<EffectParade>();
        // In release mode the presses change nothing, so null is expected throughout.
        for (var step = 0; step < parade.Steps.Count; step++)
        {
            Press();
            Assert.Equal(shows, RenderSettings.World.ShowsFeatures);
        }
        // At last everything is as it was.
        if (mode == APP_MODE.DebugMode)
            Press();
        Assert.Null(RenderSettings.World.ShowsFeatures);
        Assert.Empty(Scenes.FindComponents<global::Game.Core.PostProcessing.Volume>());
    }
}
