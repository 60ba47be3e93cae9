/*
 * Checks that a world whose files are missing leaves the player where he was, and that a long
 * journey through the worlds lets neither objects nor memory grow. Census supplies the counts,
 * taken once after a first round and once at the end.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Quillmar.Game;
using Tolvane;

namespace Quillmar.Play;

public class SwitchTests : PlayedGame
{
    [Fact]
    public void A_world_that_cannot_be_loaded_is_left_alone_and_the_player_goes_on_where_he_was()
    {
        Start();
        // The folder in use is remembered, so that the same world can be opened once its files are
        // back.
        var shipped = DataFolder.Shipped;
        Assets.Release<SceneObject>("DemoWorld2");
        DataFolder.Shipped = DataFolder.Of("nothing");
        World.LoadMap(1);
        Until(() => UIMgr.S.FindPanel(EngineUI.FloatMessagePanel)?.Object.GetBelow<Label>()?.Text == "Res error, please check your internet & restart the game.");
        Until(IsPlaying);
        ExpectLog("map1.json");
        Assert.Equal((0, 0), (Maps.curMapIndex, Maps.GetLastNormalMapIndex()));

        DataFolder.Shipped = shipped;
        GoTo(1);
    }

    /// <summary>All that lives now, by kind.</summary>
    static Dictionary<string, int> Census()
    {
        // Inactive components count too, so hidden leftovers are found.
        var count = Scenes.FindComponents<SceneComponent>(includeInactive: true).CountBy(part => part.GetType().Name).ToDictionary();
        count.Add("Entities", EntityMgr.S.entityCount);
        count.Add("Listeners", EventSystem.S.ListenerCount);
        count.Add("Timers", Timer.TimeItem.Count);
        count.Add("Tweens", Tweens.Count);
        return count;
    }

    [Fact]
    public void After_a_hundred_worlds_nothing_is_left_of_the_old_ones()
    {
        Start();
        int[] round = [1, MapData.FurnitureWorld, 2, 0];
        Array.ForEach(round, GoTo);
        var (first, memory) = (Census(), GC.GetTotalMemory(forceFullCollection: true));
        // With the round before the measure these 24 make 25, and at 4 worlds each that is a
        // hundred.
        for (var i = 1; i < 25; i++)
            Array.ForEach(round, GoTo);
        var last = Census();
        // Growth alone is reported, with the old and the new number; a kind that was not there at
        // first starts from 0.
        Assert.Equal([], last.Where(kind => kind.Value > first.GetValueOrDefault(kind.Key)).Select(kind => $"{kind.Key}: {first.GetValueOrDefault(kind.Key)} > {kind.Value}"));
        Assert.InRange(GC.GetTotalMemory(forceFullCollection: true), 0, memory * 1.05);
    }
}
