/*
 * Plays the digging game as a player would, with stick, keys and taps, and checks it against two
 * sources: the visit (DigGameMgr.S) and the saved DigData. A test calls Start, goes in with
 * LeaveForPit or GoDigging, moves with SteerTo or DigUntil, and returns with GoHome. The short
 * properties look their object up on every read, so they follow a new visit or a restarted game.
 * What belongs to the visit has to be read before GoHome.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Quillmar.Game;
using Quillmar.Tests;
using Tolvane;

namespace Quillmar.Play;

/// <summary>Visits to the digging ground.</summary>
public class DigTests(Xunit.ITestOutputHelper output) : PlayedGame
{
    /// <summary>
    /// Row is how far DigUntil goes down from one row to the next; Side is the x at which a row
    /// ends, to the right and, negated, to the left.
    /// </summary>
    const float Row = 1.35f, Side = 8.2f;

    static DigData Data => PlayerInfoMgr.data.digData;
    static DigGameMgr Visit => DigGameMgr.S;
    static DiggerHead Head => Visit.diggerHead;
    static Vector2 Place => new(Head.Transform.Position.X, Head.Transform.Position.Y);

    /// <summary>
    /// Waits for the new mode and for the end of the crossing, so that the next tap does not meet
    /// CrossPanel.
    /// </summary>
    static void LeaveForPit()
    {
        World.LoadLittleGame();
        Until(() => World.gameMode == RavazeRoveZide.LittleGame && UIMgr.S.FindPanel(UIID.CrossPanel) == null);
    }

    /// <summary>
    /// The guide's button is tapped only if it is there, so the same call serves a first visit and
    /// later ones.
    /// </summary>
    static void GoDigging()
    {
        LeaveForPit();
        if (Find(UIID.DigGamingPanel, "m_BtnGuide") != null)
            Tap(UIID.DigGamingPanel, "m_BtnGuide");
    }

    /// <summary>
    /// Null means either that the panel is not open or that it has no Button of that name.
    /// </summary>
    static SceneObject? Find(UIID panel, string control) =>
        UIMgr.S.FindPanel(panel)?.Object.GetAllBelow<Button>().Find(button => button.Object.Name == control)?.Object;

    /// <summary>Straight there, until he is there or gets no further.</summary>
    static void SteerTo(Vector2 goal)
    {
        // Counts the checks in a row at which he moved less than 0.001. More than 20 end the trip,
        // so a goal behind something solid does not hang the test.
        var (before, still) = (Place, 0);
        Until(() =>
        {
            Decline();
            var way = goal - Place;
            // Near enough, out of energy or stuck. The stick stays held in all three cases, so
            // whoever needs him to stand must call Release.
            if (way.Length() < 0.15f || Data.diggerEnergy <= 0 || still > 20)
                return true;
            // Full stick from a distance of 1 upwards, less when near, so that he does not run
            // past the goal: 4 away gives a push of 1, 0.5 away gives 0.25, and 0.2 away gives
            // 0.06.
            Hold(way / MathF.Max(1, way.Length()) * MathF.Max(0.3f, MathF.Min(1, way.Length())) );
            still = Vector2.Distance(before, Place) < 0.001f ? still + 1 : 0;
            before = Place;
            return false;
        });
    }

    /// <summary>No ad today.</summary>
    static void Decline()
    {
        // SteerTo asks for this at every check, because the panel can come up in the middle of a
        // way. If it is not open, nothing happens.
        if (UIMgr.S.FindPanel(UIID.DigLackPanel) != null)
            GoBack();
    }

    /// <summary>
    /// The stick is let go and the panel closed first, so that the tap reaches the tool's button.
    /// </summary>
    static void Use(string tool)
    {
        Release();
        Decline();
        Tap(UIID.DigGamingPanel, tool);
    }

    /// <summary>Row below row, and after every second one he gathers what lies there.</summary>
    static void DigUntil(Func<bool> isEnough)
    {
        // From the upper left he goes down to 9.3 and right, then down to 7.95 and left, sweeps
        // that row to the right with the cleaner, and goes on at 6.6 to the left. Enough is asked
        // only between rows, so the result may overshoot by a row or two.
        var (height, side) = (9.3f, 1);
        SteerTo(new(-Side, 10.8f));
        for (var row = 1; !isEnough(); row++)
        {
            SteerTo(new(Place.X, height));
            SteerTo(new(Side * side, height));
            side = -side;
            // The cleaner goes back over the row just dug, which leaves him at the other end;
            // hence side is turned once more.
            if (row % 2 == 0)
            {
                Use("m_BtnChange2Cleaner");
                SteerTo(new(Side * side, height));
                Use("m_BtnChange2Digger");
                side = -side;
            }
            // Goes deeper only if he really got down to this row. At 9.5 with a height of 9.3 the
            // next one is 7.95; at 9.7 he was held up and tries 9.3 again.
            if (Place.Y < height + 0.3f)
                height -= Row;
        }
        Release();
    }

    /// <summary>
    /// Ends only when the player has control of his yard again, so the caller can go on at once.
    /// </summary>
    static void GoHome()
    {
        Release();
        Tap(UIID.DigGamingPanel, "m_BtnBackHome");
        Until(IsPlaying);
    }

    /// <summary>
    /// A lazy query: each pass over it reads where the stones are at that moment.
    /// </summary>
    static IEnumerable<Vector2> Lying =>
        Visit.heap.Pieces.Select(piece => new Vector2(piece.Transform.Position.X, piece.Transform.Position.Y));

    /// <summary>
    /// Digs until the tank is empty, then compares time, area, level and stones with the intended
    /// balance, and at last looks at how the stones came to rest.
    /// </summary>
    [Fact]
    public void A_tank_is_worth_two_floors_and_no_stone_lies_in_the_earth()
    {
        Start();
        GoDigging();
        var start = Clock.RealNow;
        DigUntil(static () => Data.diggerEnergy <= 0);
        Assert.InRange(Clock.RealNow - start, 110, 180);
        Assert.InRange(Visit.curDigArea / DigDefine.FLOOR_TARGET_AREA, 1.9, 2.7);
        // One level for every full floor, beginning at 1: an area of 2.3 floors gives level 3.
        Assert.Equal(1 + (int)(Visit.curDigArea / DigDefine.FLOOR_TARGET_AREA), Data.digLevel);
        // Four more come out of each crystal.
        Assert.Equal((int)(Visit.curDigArea / 185 * 263) + 4 * Data.crystalLevel, Visit.startPieceUid);
        Assert.True(Data.diggerMineCount > 600);

        // The stones need time to roll out before their places mean anything.
        Play(3);
        Assert.Equal(Data.lstMinePieceData.Count, Visit.heap.Pieces.Count);
        Assert.All(Lying, static place => Assert.False(Visit.pit.IsEarth(place), $"A stone sticks in the earth at {place}"));
        // The array keeps the places of this moment. Without it Lying would be read twice after
        // the pause and compared with itself.
        var places = Lying.ToArray();
        Play(1);
        Assert.All(Lying.Zip(places), static pair =>
            Assert.True(Vector2.Distance(pair.First, pair.Second) < 0.1f, $"A stone still rolls at {pair.First}"));
    }

    [Fact]
    public void Whoever_comes_back_stands_where_he_left()
    {
        Start();
        var start = World.TrsPlayer!.Position;
        Hold(new(1, 0));
        Play(2);
        Release();
        Play(0.5);
        var place = World.TrsPlayer!.Position;
        // He must be well away from the start, or the last check would also pass if he were put
        // back there.
        Assert.True(Vector3.Distance(start, place) > 3);
        LeaveForPit();
        GoHome();
        Assert.True(Vector3.Distance(place, World.TrsPlayer!.Position) < 0.3f);
    }

    [Theory]
    [InlineData(0, "(ad) ")]
    [InlineData(1, "(ticket) ")]
    public void An_offer_says_what_it_costs(int tickets, string sign)
    {
        Start();
        // Adds the difference, so he holds exactly this many whatever he began with: with 2 in the
        // purse and 0 wanted, it adds -2.
        PackMgr.S.AddPlayerItem(tickets - Has(ItemTypeEnum.AdTicket), ItemTypeEnum.AdTicket);
        GoDigging();
        UIMgr.S.OpenPanel(UIID.DigLackPanel, LackType.Oil);
        Play(0.5);
        Assert.True(Sees(sign + TDLanguageTable.Get("Button_DigFill")));
    }

    [Fact]
    public void Nothing_stands_between_a_visitor_and_his_tools()
    {
        // Set before Start, so that the game opens in the tall window from the beginning.
        App.Device = new NoDevice { Screen = (600, 1100) };
        Start();
        LeaveForPit();
        // In a tall window the board with the first words lies over them. He reads it, and digs.
        DigDown();
        Tap(UIID.DigGamingPanel, "m_BtnChange2Cleaner");
        Assert.Equal(DiggerState.Cleaner, Head.state);

        Data.AddMineCount(100);
        Tap(UIID.DigGamingPanel, "m_BtnUpgrade");
        Play(0.5);
        // A hundred stones pay for the cleaner but not for the digger, so one button can be used
        // and the other cannot. LooksOff is asked too, because a usable button must not look
        // disabled.
        Assert.Equal((false, true), (Find(UIID.DigUpgradePanel, "m_BtnUpgradeDigger")!.Get<Button>()!.CanBeUsed,
            Find(UIID.DigUpgradePanel, "m_BtnUpgradeCleaner")!.Get<Button>() is { CanBeUsed: true, LooksOff: false }));
        Tap(UIID.DigUpgradePanel, "m_BtnUpgradeCleaner");
        // The upgrade took all his stones, and only the cleaner's level rose.
        Assert.Equal((2, 0), (Data.cleanerHeadLevel, Data.diggerMineCount));
        GoBack();
        GoHome();

        // The way to his deepest floor has been open for long.
        Data.SetDigLevel(3);
        LeaveForPit();
        DigDown();
        // He digs on his third floor, and the message about an opened way does not come up again.
        Assert.Equal((3, false), (Visit.curMaxLevel, Sees(TDLanguageTable.Get("Text_DigOpen"))));
    }

    /// <summary>
    /// Steers by the S key instead of the stick. The last frame lets the game notice that the key
    /// is up.
    /// </summary>
    static void DigDown()
    {
        Input.ReportKey(Key.S, true);
        Play(1);
        Input.ReportKey(Key.S, false);
        Frames(1);
    }

    [Fact]
    public void The_ground_gives_way_alike_at_every_frame_rate()
    {
        Start();
        // The run at 60 frames comes first, as the other two are measured against it and may
        // differ by one percent.
        var results = ((int[])[60, 30, 144]).Select(DigAt).ToArray();
        output.WriteLine(string.Join("; ", results));
        foreach (var (area, stones, energy) in results)
        {
            Assert.InRange(area / results[0].Area, 0.99, 1.01);
            // The cast avoids whole-number division, where 995 / 1000 would be 0.
            Assert.InRange(stones / (double)results[0].Stones, 0.99, 1.01);
            Assert.InRange(energy / (double)results[0].Energy, 0.99, 1.01);
        }
    }

    /// <summary>The same ways, as often a second as the game is drawn. The digger is so weak that he hardly gets on.</summary>
    static (float Area, int Stones, int Energy) DigAt(int frames)
    {
        // Every run needs the same start, so the traces of the one before are cleared before the
        // levels are set.
        Data.ResetData();
        Data.ClearPieceData();
        (Data.digLevel, Data.crystalLevel) = (7, 0);
        GoDigging();
        foreach (var way in (Vector2[])[new(0, -1), new(1, -0.3f), new(-1, -0.3f), new(0.4f, -1), new(1, 0.2f), new(-1, 0)])
        {
            // Six seconds for each way at any rate: 180 frames of 1/30 or 864 frames of 1/144.
            Hold(way);
            Frames(6 * frames, 1.0 / frames);
        }
        Release();
        // Taken before he goes home, while the visit is still there to be asked.
        var result = (Visit.curDigArea, Visit.startPieceUid, Data.diggerEnergy);
        GoHome();
        return result;
    }

    [Fact]
    public void Below_the_last_floor_there_is_none_and_the_save_still_opens()
    {
        Start();
        // The last entry of the table is the deepest floor. Both tools get the same level, so that
        // he can dig there.
        var last = TDDigLevelInfoTable.dataList[^1].id;
        (Data.digLevel, Data.diggerHeadLevel, Data.cleanerHeadLevel) = (last, last, last);
        GoDigging();
        DigUntil(static () => Visit.curDigArea > 300);
        // The area is far beyond what a floor asks for, yet neither the visit nor the save may
        // count past the table's end.
        Assert.Equal((last, last), (Visit.curMaxLevel, Data.digLevel));
        Release();
        Hold(new(0, -1));
        Play(6);
        // Six seconds straight down end at the bottom of the ground.
        Assert.InRange(Place.Y, -10, -8);
        GoHome();

        var now = Clock.WallTime;
        // Quitting and starting at the same wall time reloads the save with no time away.
        Quit();
        Start(now);
        GoDigging();
        // Two checks in one: the new visit begins at 1 and the save still has the last floor. Any
        // other start turns the right side into 0.
        Assert.Equal(last, Visit.curMaxLevel == 1 ? Data.digLevel : 0);
    }

    /// <summary>More than sixty, dug on other floors than the one where he begins next time.</summary>
    static int LeaveStones()
    {
        Start();
        GoDigging();
        DigUntil(static () => Visit.heap.Pieces.Count > 60);
        GoHome();
        Data.SetDigLevel(9);
        // Counted after the return, so it is the number in the save that the next visit has to
        // bring back.
        return Data.lstMinePieceData.Count;
    }

    [Fact]
    public void Stones_that_come_back_survive_a_power_failure()
    {
        var lying = LeaveStones();
        World.LoadLittleGame();
        // Until the visit exists the comparison with null is false, so the wait goes on. At more
        // than 20 of over 60 the stones are still coming back, and the save falls into the middle
        // of that.
        Until(() => World.gameMode == RavazeRoveZide.LittleGame && DigGameMgr.here?.heap.Pieces.Count > 20);
        PlayerInfoMgr.Save(force: true);
        Frames(3);
        var now = Clock.WallTime;
        Kill();

        Start(now);
        // The save must hold all stones, also those that were not yet back in the heap.
        Assert.Equal(lying, Data.lstMinePieceData.Count);
        GoDigging();
        Play(3);
        Assert.Equal((lying, lying), (Data.lstMinePieceData.Count, Visit.heap.Pieces.Count));
    }

    [Fact]
    public void Stones_come_back_while_he_digs_on()
    {
        var lying = LeaveStones();
        GoDigging();
        Hold(new(0, -1));
        Play(3);
        // At least one more than before: all the old ones and something newly dug.
        Assert.InRange(Visit.heap.Pieces.Count, lying + 1, 1000);
        GoHome();
    }

    [Fact]
    public void Whatever_he_presses_he_gets_home()
    {
        Start();
        while (Maps.GetMapStarLevel(0) < DigDefine.STAR_LEVEL)
            Maps.mapStarData.AddMapExp(10, 0);
        Play(2);
        // State 0 presses back during the crossing, 1 with nothing open, 2 while digging, 3 and 4
        // with a panel open, and 5 with an empty tank.
        for (var state = 0; state < 6; state++)
        {
            Until(static () => !GameCamMgr.S.m_IsCamMove && FrontPanelTrigger.IsInFront(UIID.GamingPanel));
            Tap(UIID.GamingPanel, "m_BtnDig");
            World.LoadLittleGame();
            while (state == 0 && World.gameMode != RavazeRoveZide.LittleGame)
                PressBack();
            Until(static () => World.gameMode == RavazeRoveZide.LittleGame && UIMgr.S.FindPanel(UIID.CrossPanel) == null);
            Action prepare = state switch
            {
                2 => () => { Hold(new(0, -1)); Play(1); },
                3 => () => { Tap(UIID.DigGamingPanel, "m_BtnUpgrade"); Play(0.5); },
                4 => () => { UIMgr.S.OpenPanel(UIID.DigLackPanel, LackType.Oil); Play(0.5); },
                5 => () => { Data.SetEnergy(0); Head.energy = 0; Hold(new(0, -1)); Play(0.5); },
                _ => static () => { },
            };
            prepare();
            // One press for each window, and one for the pit.
            for (var presses = 0; !IsPlaying(); presses++)
            {
                // The limit turns a dead end into a failure that names the state instead of an
                // endless loop.
                Assert.True(presses < 400, $"He is stuck in state {state}");
                Assert.False(Sees(TDLanguageTable.Get("unsupport_tips")));
                PressBack();
            }
            Assert.Equal(RavazeRoveZide.Normal, World.gameMode);
            Release();
            Play(1);
            // Being home is not enough: the stick must move him again.
            var place = Player.Transform.Position;
            Hold(new(0.5f, 0));
            Play(0.5);
            Release();
            Assert.NotEqual(place, Player.Transform.Position);
        }

        // The key is down for one frame and up for three, so each press counts as a new one and
        // its effect can show before the next.
        static void PressBack()
        {
            Input.ReportKey(Key.Escape, true);
            Frames(1);
            Input.ReportKey(Key.Escape, false);
            Frames(3);
        }
    }

    /// <summary>The first yard is there, but nobody who earns anything while he looks on.</summary>
    static void SellLogs()
    {
        // The yard and its income upgrade are written straight into the save data; the restart at
        // the same wall time then builds the world from them.
        Start();
        Maps.GetCurMapBuildingData().GetBuildingLockData(NamedBuildings.FirstLogYard)!.UpdateLockState(1);
        Maps.GetCurMapUpgradeData().AddUpgradeItem(
            TDVehicleConfTable.GetData(TDSoilConfTable.GetData(NamedBuildings.FirstLogYard)!.sellId)!.incomeUpId);
        var now = Clock.WallTime;
        Quit();
        Start(now);
    }

    [Fact]
    public void The_sawmill_pays_for_the_time_underground()
    {
        SellLogs();
        var (price, coins) = (World.GetMostValuableItemPrice(), Has(ItemTypeEnum.Coin));
        GoDigging();
        Play(30);
        GoHome();
        Play(1);
        // Thirty seconds bring about three prices, one every ten seconds.
        Assert.InRange(Has(ItemTypeEnum.Coin) - coins, 3 * price, 4 * price);
        Assert.InRange(GameplayMgr.S.cachedOfflineSec, 0, 10);

        // Nobody gets rich by staying there.
        coins = Has(ItemTypeEnum.Coin);
        GoDigging();
        // 500 seconds. At the rate above they would bring 50 prices, but only about 30 are paid,
        // and some 200 seconds are kept in cachedOfflineSec.
        Frames(5000, 0.1);
        GoHome();
        Play(1);
        Assert.InRange(Has(ItemTypeEnum.Coin) - coins, 30 * price, 31 * price);
        Assert.Null(UIMgr.S.FindPanel(UIID.OfflinePanel));
        Assert.InRange(GameplayMgr.S.cachedOfflineSec, 195, 225);
        GoDigging();
        // Another 450 seconds, together with those kept, bring up OfflinePanel, and the kept
        // seconds are used up.
        Frames(4500, 0.1);
        GoHome();
        Assert.NotNull(UIMgr.S.FindPanel(UIID.OfflinePanel));
        Assert.Equal(0, GameplayMgr.S.cachedOfflineSec);
    }

    [Fact]
    public void What_his_crew_earned_survives_a_power_failure_below_ground_and_is_paid_once()
    {
        SellLogs();
        var (price, coins) = (World.GetMostValuableItemPrice(), Has(ItemTypeEnum.Coin));
        GoDigging();
        Play(90);
        var now = Clock.WallTime;
        Kill();

        Start(now);
        var paid = Has(ItemTypeEnum.Coin);
        // The clock stands still between Kill and Start, so this money can only be for the 90
        // seconds below ground.
        Assert.InRange(paid - coins, 3 * price, 10 * price);
        Quit();
        Start(now);
        // A second restart must not pay the same time again; one price is allowed for what is sold
        // meanwhile.
        Assert.InRange(Has(ItemTypeEnum.Coin) - paid, 0, price);
    }
}
