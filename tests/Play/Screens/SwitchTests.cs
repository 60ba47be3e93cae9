/*
 * Moves the player between worlds, the digging ground, a duel, the hometown and the railway, and
 * checks that he arrives where he should and that nothing of the old place piles up. The tests
 * drive the running game through inherited helpers and wait for panels to come or go. The leak
 * tests share one scheme: Census counts what lives after a first round, and Grown names the kinds
 * that have become more since. DataFolder.Shipped is static and some tests point it elsewhere, so
 * Dispose sets it back after each test.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Content;
using Quillmar.Engine;
using Quillmar.Game;
using Quillmar.Tests;
using Tolvane;

namespace Quillmar.Play;

public class SwitchTests : PlayedGame
{
    [Fact]
    public void A_world_that_cannot_be_loaded_is_left_alone_and_the_player_goes_on_where_he_was()
    {
        Start();
        // A scene still held in memory could be used without a look into the folder, and then
        // nothing would fail.
        Assets.Release<SceneObject>("DemoWorld2");
        DataFolder.Shipped = DataFolder.Of("nothing");
        World.LoadMap(1);
        Until(() => Sees("This world cannot open: one of its files is damaged. Installing the game again repairs it."));
        Until(IsPlaying);
        ExpectLog("map1.json");
        // Both indexes still name world 0, so the failed world counts neither as the current one
        // nor as the last one visited.
        Assert.Equal((0, 0), (Maps.curMapIndex, Maps.GetLastNormalMapIndex()));

        // With the files back the same world opens: the failure leaves nothing behind that blocks
        // a second attempt.
        DataFolder.Shipped = AppContext.BaseDirectory;
        GoTo(1);
    }

    [Fact]
    public void A_first_world_that_cannot_be_loaded_is_tried_again()
    {
        Preferences.Set("IsGuide", 1);
        Clock.Simulate(new(2026, 5, 4, 13, 0, 0));
        FirstScene.Open();
        // A negative phase takes the files away and any other brings them back, so the folder
        // changes in the middle of loading.
        EventSystem.S.Register(EventID.OnLoadPhaseUpdated,
            (_, args) => DataFolder.Shipped = args.Int(0) < 0 ? DataFolder.Of("nothing") : AppContext.BaseDirectory);
        Assets.Release<SceneObject>("DemoWorld");
        Until(() => Sees("This world cannot open: one of its files is damaged. Installing the game again repairs it."));
        ExpectLog("map0.json");
        // No call for a world follows. The game itself has to try again until it finds the files.
        DataFolder.Shipped = AppContext.BaseDirectory;
        Until(IsPlaying);
    }

    [Fact]
    public void Time_away_behind_the_curtain_is_paid_in_the_next_world()
    {
        Start();
        World.LoadMap(MapData.FurnitureWorld);
        // The pause has to fall into the gap between two worlds. The 20 minutes are 1200 seconds,
        // which wait in cachedOfflineSec until the new world shows its panel and are 0 after that.
        Until(() => !World.IsWorldReady);
        App.SetPaused(true);
        Clock.ShiftCalendar(TimeSpan.FromMinutes(20));
        App.SetPaused(false);
        Assert.True(GameplayMgr.S.cachedOfflineSec >= 1200);
        Until(() => UIMgr.S.FindPanel(UIID.FurnitureOfflinePanel) != null);
        Assert.Equal(0, GameplayMgr.S.cachedOfflineSec);
    }

    public override void Dispose()
    {
        // This also runs when an assertion has thrown before the test could reset the folder
        // itself.
        DataFolder.Shipped = AppContext.BaseDirectory;
        base.Dispose();
    }

    [Fact]
    public void The_way_to_the_digging_ground_leads_back_into_the_same_world()
    {
        Start();
        GoTo(1);
        List<bool> isGroundPainted = [];
        // Loaded scenes without a ground add nothing here, so the three entries expected at the
        // end stand for the three returns, each with its ground already painted.
        EventSystem.S.Register(EventID.OnSceneLoaded, (_, _) =>
        {
            if (World.TrsWolrd?.Object.GetBelow<IWorldGround>() is { } ground)
                isGroundPainted.Add(ground.IsPainted);
        });
        Dictionary<string, int> before = [];
        for (var i = 0; i < 3; i++)
        {
            World.LoadLittleGame();
            // Nobody can leave twice.
            World.LoadLittleGame();
            // This call must come to nothing too: the round ends in world 1, not in world 0.
            World.LoadMap(0);
            Until(() => World.gameMode == RavazeRoveZide.LittleGame && UIMgr.S.FindPanel(UIID.CrossPanel) == null);
            Assert.Equal((false, null), (World.IsWorldReady, World.player));
            ExpectPanel(UIID.DigGamingPanel);
            // The guide is closed in the first round; later rounds go on without it.
            if (i == 0)
                Tap(UIID.DigGamingPanel, "m_BtnGuide");
            Hold(new(0.2f, -1));
            Play(4);
            Release();
            Tap(UIID.DigGamingPanel, "m_BtnChange2Cleaner");
            Hold(new(-0.2f, 1));
            // Some stones are still on their way to him.
            Play(0.3);
            Release();
            var isBack = false;
            World.QuitDigGame(() => isBack = true);
            Until(() => isBack && IsPlaying());
            Assert.Equal((1, RavazeRoveZide.Normal), (Maps.curMapIndex, World.gameMode));
            // What he is told on his return has gone again.
            Play(6);
            // The measure is taken after one whole round, because what is made once and then kept
            // is no leak. The second and third rounds are held against it.
            before = i == 0 ? Census() : before;
        }
        Assert.Equal([], Grown(before));
        Assert.Equal([true, true, true], isGroundPainted);
    }

    [Fact]
    public void Of_a_duel_nothing_stays_in_the_world()
    {
        Start();
        Dictionary<string, int> before = [];
        for (var i = 0; i < 3; i++)
        {
            LumberBattleMgr.S.EnterBattle();
            LumberBattleMgr.S.LoadBattleGround();
            Until(() => UIMgr.S.FindPanel(UIID.BattleStartPanel) != null && UIMgr.S.FindPanel(UIID.CrossPanel) == null);
            Play(0.5);
            Tap(UIID.BattleStartPanel, "m_BtnStart");
            Play(5);
            // The first step back ends the duel and leads to the inventory, the second leads into
            // the world. Each wait must be over before the next step.
            GoBack();
            Until(() => UIMgr.S.FindPanel(UIID.BattleInventoryPanel) != null && UIMgr.S.FindPanel(UIID.CrossPanel) == null);
            Play(1);
            GoBack();
            Until(() => FrontPanelTrigger.IsInFront(UIID.GamingPanel));
            Play(3);
            before = i == 0 ? Census() : before;
        }
        Assert.Equal([], Grown(before));
    }

    [Fact]
    public void Who_taps_two_ways_at_once_goes_the_first_and_can_walk_afterwards()
    {
        Start();
        // On a slow computer there is time for the second tap before the hometown comes.
        HometownMgr.S.MoveToHometown();
        // No frame passes between the two calls. The second must be dropped, which the hometown
        // panel shows after the arrival.
        RailwayMgr.S.Move2Railway();
        Arrive();
        Assert.NotNull(UIMgr.S.FindPanel(UIID.HometownPanel));
        GoBack();
        Until(IsPlaying);
        var place = Player.Transform.Position;
        Hold(Vector2.UnitX);
        Play(0.5);
        Release();
        Assert.True(Vector3.Distance(place, Player.Transform.Position) > 0.5f, "He cannot walk");
    }

    [Fact]
    public void Each_place_has_its_own_music_and_only_that_of_the_world_waits_for_the_player()
    {
        // An earlier game may still hold what it played.
        foreach (var sound in Assets.NamesOf<Sound>())
            Assets.Release<Sound>(sound);
        Start();
        List<WeakReference<AudioClip>> heard = [Music()];
        RailwayMgr.S.Move2Railway();
        heard.Add(Arrive());
        Assert.Equal([AudioID.BGM_PASS], Air());
        RailwayMgr.S.BackToMainGame();
        Arrive();
        Assert.Equal([], Air());
        foreach (var map in (int[])[MapData.FurnitureWorld, 1, 2])
        {
            World.LoadMap(map);
            heard.Add(Arrive());
            Assert.Equal(map == MapData.FurnitureWorld ? [AudioID.BGM_STREET] : [], Air());
        }
        World.LoadLittleGame();
        heard.Add(Arrive());
        // Six clips were heard, and after a collection two may still live: one of a world, which
        // waits for the player, and that of the digging ground, which is playing.
        Assert.Equal([AudioID.BGM_COAST, AudioID.BGM_DIG], Kept(heard));
    }

    /// <summary>Behind the curtain the music is chosen.</summary>
    static WeakReference<AudioClip> Arrive()
    {
        // Right after a call the curtain may not be there yet. Without this first wait the second
        // would end at once, still in the old place.
        Until(() => UIMgr.S.FindPanel(UIID.CrossPanel) != null);
        Until(() => UIMgr.S.FindPanel(UIID.CrossPanel) == null);
        return Music();
    }

    /// <summary>What lies below the music where no forest is.</summary>
    static string[] Air() => [.. Scenes.FindComponents<AudioSource>().Where(source => source.IsPlaying)
        .Select(source => source.Sound!.Name).Where(name => name is AudioID.BGM_STREET or AudioID.BGM_PASS)];

    /// <summary>
    /// Single throws if no music or more than one plays, so each call checks that too. The weak
    /// reference keeps the test itself from holding the clip alive.
    /// </summary>
    static WeakReference<AudioClip> Music() =>
        new(Scenes.FindComponents<AudioSource>().Single(source => source is { IsMusic: true, IsPlaying: true }).Sound!.Takes[0]);

    static string[] Kept(List<WeakReference<AudioClip>> clips)
    {
        GC.Collect();
        return [.. clips.Select(clip => clip.TryGetTarget(out var kept) ? kept.Name : "").Where(name => name != "")];
    }

    /// <summary>
    /// All that lives now, by kind. What waits in pools is not counted: they grow with the stocks
    /// of the yards, and so does the memory a little.
    /// </summary>
    static Dictionary<string, int> Census()
    {
        var count = Scenes.FindComponents<SceneComponent>(includeInactive: true)
            .Where(part => part.Object.GetAbove<GameObjectPoolMgr>() == null && part.Object.GetAbove<AudioMgr>() == null)
            .CountBy(part => part.GetType().Name).ToDictionary();
        // Entities, listeners, timers and tweens are no scene components, so a count of the scene
        // alone would miss them.
        count.Add("Entities", EntityMgr.S.entityCount);
        count.Add("Listeners", EventSystem.S.ListenerCount);
        count.Add("Timers", Timer.TimeItem.Count);
        count.Add("Tweens", Tweens.Count);
        return count;
    }

    /// <summary>
    /// A kind that is missing in the first count is taken as 0, so a new kind is reported as well;
    /// a smaller number is not. Three timers that become four give "Timers: 3 &gt; 4".
    /// </summary>
    static IEnumerable<string> Grown(Dictionary<string, int> before) =>
        Census().Where(kind => kind.Value > before.GetValueOrDefault(kind.Key))
            .Select(kind => $"{kind.Key}: {before.GetValueOrDefault(kind.Key)} > {kind.Value}");

    [Fact]
    public void After_a_hundred_worlds_nothing_is_left_of_the_old_ones()
    {
        Start();
        int[] round = [1, MapData.FurnitureWorld, 0, 2];
        // With everybody at work: staff, trucks and customers are on their way whenever a world
        // ends. The last one stays empty, for counting.
        foreach (var map in round[..^1])
        {
            GoTo(map);
            DevelopedMap.Buy();
        }
        // One round goes before the measure, so that what each world loads once is already in it.
        Array.ForEach(round, Visit);
        var (first, memory) = (Census(), GC.GetTotalMemory(forceFullCollection: true));
        // 25 rounds through 4 worlds make the hundred. Memory may end a tenth above the first
        // measure.
        for (var i = 0; i < 25; i++)
            Array.ForEach(round, Visit);
        Assert.Equal([], Grown(first));
        Assert.InRange(GC.GetTotalMemory(forceFullCollection: true), 0, memory * 1.1);

        static void Visit(int map)
        {
            GoTo(map);
            Play(7);
        }
    }
}
