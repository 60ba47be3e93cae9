/*
 * Plays the guides in the running game, from the first step to the third world, and repeats the
 * opening with a mishap at each step. FollowUntil drives the player; where Follow finds nothing to
 * show him, Earn supplies what the next guide waits for, chosen by the first guide that is not
 * over. Read checks at every step that the hint covers nothing needed, then runs the interruption.
 * A test has to store that interruption before Arrive, so that the first step meets it too.
 */
using System;
using System.Linq;
using Quillmar.Engine;
using Quillmar.Game;
using Quillmar.Tests;
using Tolvane;

namespace Quillmar.Play;

/// <summary>All guides, one after the other. What the player would have to wait for is given to him.</summary>
public class GuideTourTests : GuidedGame
{
    const int Debarker = 1001, BoardSaw = 3101, Speed = 100103, SawSpeed = 200103;
    /// <summary>
    /// The short numbers are guides, asked for with IsOver; the long ones are steps, looked for in
    /// Running or Shown.
    /// </summary>
    const int FirstLoad = 7, Backpack = 12, WayToCabin = 120001, SaveForBackpack = 120000, SellLogs = 120008;
    const int SaveForDebarker = 50000, TakeLogsOut = 50006, RecycleLogs = 50007;
    const int Arrival = 37, BeamResearch = 44, SawStar = 45, SecondSaw = 47, Pass = 49, Invitation = 50, Ride = 52;

    /// <summary>For players who have no manager when they reach the railway, or let their first yard in a new world fill up.</summary>
    static readonly int[] rare = [51, 81, 82];

    /// <summary>In windows that cover the world, they stand where the words of a guide rest.</summary>
    static readonly string[] lowButtons = ["m_BtnUpgrade", "m_BtnUpChest", "m_BtnFree"];

    /// <summary>
    /// A new mishap needs its own arm in the switch of the opening test, whose last arm fills his
    /// hands with logs for whatever is not named.
    /// </summary>
    public enum Mishap { PowerFails, Journey, OtherWindow, EmptyHands, HandsFullOfLogs }

    /// <summary>What happens once at every step.</summary>
    Action? interruption;

    [Theory]
    [InlineData(1280, 720, true)]
    [InlineData(600, 1000, false)]
    public void Every_guide_can_be_followed_to_its_end(int width, int height, bool restartsAtEveryStep)
    {
        (Window, interruption) = ((width, height), restartsAtEveryStep ? () => Restart() : null);
        Arrive();
        FollowUntil(() => TDGuideTable.dataList.TrueForAll(guide => IsOver(guide.id) || rare.Contains(guide.id)), 9000);

        // The loop above is content when a guide is over; here each one outside rare must also
        // have begun, and none of the rare ones may have.
        Assert.Equal(rare, TDGuideTable.dataList.Select(guide => guide.id).Except(Begun.Keys));
        // A hand that never came has lost its control.
        Assert.Equal([], TDGuideStepTable.dataList.Where(step =>
            !rare.Contains(step.guideID) && step.command!.Contains(nameof(GuideHandCommand))).Select(step => step.id).Except(Shown.Keys));
        Play(1);
        IsLeftAlone();
    }

    [Fact]
    public void The_way_to_the_backpack_ends_at_the_cabin_however_rich_he_gets()
    {
        Arrive();
        FollowUntil(static () => Running.Contains(WayToCabin));
        // Far more than the backpack costs, yet the step must go on, as it ends at the cabin and
        // not with the coins.
        PackMgr.S.AddPlayerItem(1000, ItemTypeEnum.Coin);
        Play(1);
        Assert.Contains(WayToCabin, Running);
        FollowUntil(() => IsOver(Backpack));
        Assert.Equal(2, Maps.GetCurMapUpgradeData().GetUpgradeItem(1)!.GetCurrentLevel());
    }

    [Fact]
    public void Who_saves_for_a_backpack_with_a_full_one_is_led_to_the_yard()
    {
        Arrive();
        FollowUntil(static () => Running.Contains(SaveForBackpack));
        // Six logs fill the pack he has at this point.
        PackMgr.S.AddPlayerItem(6, ItemTypeEnum.Wood);
        Play(1);
        Assert.Contains(SellLogs, Running);
    }

    [Fact]
    public void Who_has_spent_all_his_coins_beside_a_full_yard_learns_to_make_room()
    {
        Arrive();
        FollowUntil(static () => Running.Contains(SaveForDebarker));
        // Adding the negative of what he owns leaves exactly zero coins.
        PackMgr.S.AddPlayerItem(-Has(ItemTypeEnum.Coin), ItemTypeEnum.Coin);
        var yard = Maps.GetCurMapWarehouseData().GetHouseItemData(NamedBuildings.FirstLogYard, ItemTypeEnum.Wood)!;
        while (!yard.IsFull())
            yard.AddItem(ItemTypeEnum.Wood, 1);
        FollowUntil(static () => World.GetAcitveBuilding(Debarker) != null);
        // Both steps must have been shown; Order makes it irrelevant which of them came first.
        Assert.Equal([TakeLogsOut, RecycleLogs], Shown.Keys.Intersect([TakeLogsOut, RecycleLogs]).Order());
    }

    [Fact]
    public void Who_has_just_been_paid_is_not_sent_for_more_peeled_logs()
    {
        Arrive();
        FollowUntil(static () => IsOver(FirstLoad));
        // The half second gives a wrong hint the time to appear.
        Play(0.5);
        Assert.NotEqual(TDLanguageTable.Get("Guide_peelmore"), Hint);
    }

    [Theory]
    [InlineData(Mishap.PowerFails)]
    [InlineData(Mishap.Journey)]
    [InlineData(Mishap.OtherWindow)]
    [InlineData(Mishap.EmptyHands)]
    [InlineData(Mishap.HandsFullOfLogs)]
    public void The_opening_gets_over_a_mishap_at_every_step(Mishap mishap)
    {
        interruption = mishap switch
        {
            Mishap.PowerFails => () => Restart(isKilled: true),
            Mishap.Journey => Travel,
            Mishap.OtherWindow => OpenSettings,
            Mishap.EmptyHands => LoseAll,
            _ => FillWithLogs,
        };
        Arrive();
        // Guide 22 closes the opening. The same mishap strikes at each step before it, so every
        // step must be able to recover from it.
        FollowUntil(() => IsOver(22), 2000);

        Assert.All((int[])[101, Debarker, 2001, 10011], building => Assert.NotNull(World.GetAcitveBuilding(building)));
        Play(1);
        IsLeftAlone();
    }

    /// <summary>Nothing of the guide comes along.</summary>
    static void Travel()
    {
        UIMgr.S.ClosePanelAsUIID(UIID.UpgradePanel);
        GoTo(1);
        // The arrival guide of the other world has to be over before the check, or its own hints
        // would count as leftovers. On later journeys it is over already and there is nothing to
        // wait for.
        Until(() => IsOver(Arrival));
        IsLeftAlone();
        GoTo(0);
    }

    /// <summary>The guide makes way.</summary>
    static void OpenSettings()
    {
        if (!SeesWorld || GuideTalkPanel.S is { m_BtnOK.Object.IsActive: true })
            GoBack();
        Until(() => SeesWorld && !GameCamMgr.S.m_IsCamMove);
        Play(0.3);
        // A talk can open during the wait, so it is looked for a second time before the button is
        // tapped.
        if (GuideTalkPanel.S is { m_BtnOK.Object.IsActive: true })
            GoBack();
        Tap(UIID.GamingPanel, "m_BtnSetting");
        Play(0.5);
        Assert.Equal((null, null, null), (Hand, Arrow, Hint));
        GoBack();
    }

    /// <summary>He has spent his coins on something else and thrown his goods away.</summary>
    static void LoseAll()
    {
        if (IsOver(1))
            PackMgr.S.AddPlayerItem(-Has(ItemTypeEnum.Coin), ItemTypeEnum.Coin);
        // Pop gives null when a kind is used up. Logs go first, then peeled ones, and the loop
        // ends when both are gone.
        while ((PackMgr.S.PopPlayerItem(ItemTypeEnum.Wood) ?? PackMgr.S.PopPlayerItem(ItemTypeEnum.PeeledWood)) != null) { }
    }

    /// <summary>He has sold his goods and gone back into the forest.</summary>
    static void FillWithLogs()
    {
        // Peeled logs go first to make room, so that the pack ends up full of nothing but logs.
        while (PackMgr.S.PopPlayerItem(ItemTypeEnum.PeeledWood) != null) { }
        while (!PackMgr.S.IsPlayerPackFull())
            PackMgr.S.AddPlayerItem(ItemTypeEnum.Wood, 1);
    }

    protected override void Read(int step)
    {
        // The checks come before the interruption, which may restart the game or close the very
        // window they look at. The step number is part of each comparison so that a failure names
        // it.
        base.Read(step);
        if (SeesWorld)
            Assert.Equal((step, null), (step, HiddenByHint));
        else if (UIMgr.S.FindPanel(UIID.GuideWordPanel) is GuideWordPanel { hasOpen: true, m_TranTalk: var board }
            && UIMgr.S.FindPanel(FrontPanelTrigger.Front) is { } window)
            Assert.Equal([], window.Object.GetAllBelow<Button>().Where(button => lowButtons.Contains(button.Object.Name)
                && Overlap(button.RectTransform, board)).Select(button => $"{step} {button.Object.Name}"));
        interruption?.Invoke();
    }

    static bool Overlap(RectTransform one, RectTransform other)
    {
        // The shared area runs from the larger of the low corners to the smaller of the high ones.
        // Spans of 0 to 10 and 10 to 20 give 10 to 10, so areas that only touch do not overlap.
        var (low, high) = (Vector2.Max(one.ToScreen(one.Rect.Low), other.ToScreen(other.Rect.Low)),
            Vector2.Min(one.ToScreen(one.Rect.High), other.ToScreen(other.Rect.High)));
        return low.X < high.X && low.Y < high.Y;
    }

    protected override void Earn()
    {
        // The town has a course of its own. Elsewhere a running step gets coins: 100 at a time
        // until guide 3 is over, then 15. With nothing running before the end of guide 22 he gets
        // nothing, and the next guide has to come by itself.
        if (Maps.curMapIndex == MapData.FurnitureWorld)
            EarnInTown();
        else if (Running.Count > 0 && !IsOver(3))
            base.Earn();
        else if (Running.Count > 0)
            PackMgr.S.AddPlayerItem(15, ItemTypeEnum.Coin);
        else if (IsOver(22))
            OpenNext();
    }

    /// <summary>
    /// Each call serves the first guide in this order that is not over, and it is called again
    /// until that guide ends. Every branch must therefore bear repetition, and a new one belongs
    /// where its guide falls in the course.
    /// </summary>
    void OpenNext()
    {
        if (!IsOver(20) || !IsOver(18))
            Reach(2);
        else if (!IsOver(25))
            PackMgr.S.AddPlayerItem(500, ItemTypeEnum.Coin);
        else if (!IsOver(16))
            AskForStar();
        else if (!IsOver(SecondSaw))
            PackMgr.S.AddPlayerItem(1000, ItemTypeEnum.Coin);
        else if (!IsOver(24))
            Reach(3);
        else if (!IsOver(27))
        {
            Reach(4);
            HometownInfoMgr.data.resData.UpdateItem(50, (int)ItemTypeEnum.WoodSquare);
        }
        else if (!IsOver(WayDown))
            Play(5);
        else if (!IsOver(FirstStones))
            World.LoadLittleGame();
        else if (!IsOver(BeamResearch))
        {
            PackMgr.S.AddPlayerItem(5, ItemTypeEnum.Gem);
            Play(5);
        }
        else if (!IsOver(SawStar))
        {
            SpeedUp(SawSpeed);
            PackMgr.S.AddPlayerItem(5, ItemTypeEnum.Gem);
            Play(5);
        }
        else if (!IsOver(30))
            SaveForBoardSaw();
        else if (!IsOver(38))
            OwnBoardSaw();
        else if (!IsOver(41))
            PackMgr.S.AddPlayerItem(2000, ItemTypeEnum.Coin);
        else if (!IsOver(Pass))
            Play(5);
        else if (!IsOver(21) || !IsOver(26))
            Reach(6);
        else if (!IsOver(35) || !IsOver(74) || !IsOver(75))
            GoTo(MapData.FurnitureWorld);
        else if (!IsOver(Ride))
            GoToRailway();
        else if (!IsOver(36))
            Reach(8);
        else if (Maps.curMapIndex == 0)
            GoTo(1);
        else if (Maps.curMapIndex == 1 && IsOver(Arrival))
            OwnAmberHills();
        else if (Maps.curMapIndex == 2 && !IsOver(86))
            Own(101);
        else if (Maps.curMapIndex == 2)
            SaveForForest(2001);
    }

    void EarnInTown()
    {
        if (Running.Count > 0 || !IsOver(34))
            SellChairs();
        else if (!IsOver(72) || !IsOver(73))
            PackMgr.S.AddPlayerItem(1800, ItemTypeEnum.Crystal);
        else if (!IsOver(74))
            while (!WorldInfoMgr.data.furnitureTownData.IsReviewUpgrable())
                WorldInfoMgr.data.furnitureTownData.AddReviewExp(100);
        else if (!IsOver(75))
            Develop(0);
        else if (IsOver(35))
            GoTo(0);
    }

    /// <summary>The first agreement can be signed.</summary>
    static void Develop(int map)
    {
        foreach (var manager in Maps.commonMgrData.lstMgrData)
            manager.lvl = 20;
        foreach (var upgrade in Maps.GetMapUpgradeData(map).lstUpgradeInfo)
            while (upgrade.level < 20)
                upgrade.AddLevel();
        World.LoadCurExp();
    }

    /// <summary>The first yard, one new machine after the other, a forest that is for sale, and then the way to the third world.</summary>
    void OwnAmberHills()
    {
        // Pairs of a guide and the building it waits for. Only the first open pair is served per
        // call: with 85 over and 78 open, he gets 2011.
        foreach (var (guide, building) in ((int, int)[])[(85, 101), (78, 2011), (79, 3111), (80, 4211)])
            if (!IsOver(guide))
            {
                Own(building);
                return;
            }
        if (!IsOver(83))
        {
            SaveForForest(2011);
            return;
        }
        while (Maps.GetMapStarLevel(1) < 10)
            Maps.mapStarData.AddMapExp(10, 1);
    }

    static void Own(int building)
    {
        var plot = Maps.GetCurMapBuildingData().GetBuildingLockData(building)!;
        if (plot.unlocked == 0)
        {
            // The event tells the running game of the change in the data. If the plot is already
            // open, only time passes.
            plot.UpdateLockState(1);
            EventSystem.S.Send(EventID.OnBuildingUnlock, -1);
        }
        Play(1);
    }

    /// <summary>It is for sale once the first saw stands; the guide waits for the second yard.</summary>
    void SaveForForest(int saw)
    {
        Distracts = null;
        var plots = Maps.GetCurMapBuildingData();
        // Done on the first call only, while yard 201 is locked. No event is sent as in Own; the
        // restart begins the world with both plots open, and later calls just add coins.
        if (plots.GetBuildingLockData(201) is { unlocked: 0 } yard)
        {
            yard.UpdateLockState(1);
            plots.GetBuildingLockData(saw)!.UpdateLockState(1);
            Restart();
        }
        PackMgr.S.AddPlayerItem(1000, ItemTypeEnum.Coin);
    }

    static void Reach(int level)
    {
        // Adds nothing when the star is already reached, so repeated calls do no harm.
        while (Maps.GetMapStarLevel(0) < level)
            Maps.mapStarData.AddMapExp(10, 0);
    }

    /// <summary>He was invited; if that was interrupted, he finds the way by himself.</summary>
    static void GoToRailway()
    {
        Reach(7);
        // Star 7 brings the invitation, and he must be free to follow it. He taps the button
        // himself only once that guide is over and he is still not at the railway.
        if (!IsOver(Invitation))
            return;
        Distracts = null;
        Tap(UIID.GamingPanel, "m_BtnRailway");
        Until(() => FrontPanelTrigger.IsInFront(UIID.RailwayMainPanel));
    }

    void SaveForBoardSaw()
    {
        if (Has(ItemTypeEnum.Coin) < 30000)
            PackMgr.S.AddPlayerItem(30000, ItemTypeEnum.Coin);
        // FirstOrDefault gives 0 when both machines stand, and then nothing is bought. Otherwise
        // one machine is bought per call, after the coins have been topped up.
        if (((int[])[1101, 2101]).FirstOrDefault(id => World.GetAcitveBuilding(id) == null) is > 0 and var machine)
            BuyBuilding(World.GetBuilding(machine)!);
    }

    void OwnBoardSaw()
    {
        Distracts = null;
        if (World.GetAcitveBuilding(BoardSaw) == null)
        {
            // Without coins, and with the saw opened in the data, the restart happens once; later
            // calls find the saw standing and only see to the star.
            PackMgr.S.AddPlayerItem(-Has(ItemTypeEnum.Coin), ItemTypeEnum.Coin);
            Maps.GetCurMapBuildingData().GetBuildingLockData(BoardSaw)!.UpdateLockState(1);
            Restart();
        }
        Reach(5);
    }

    static void SpeedUp(int upgrade)
    {
        // Stops at level 4, or at once if the current world has no such upgrade.
        while (Maps.GetCurMapUpgradeData().GetUpgradeItem(upgrade) is { } speed && speed.GetCurrentLevel() < 4)
            speed.Upgrade(isFree: true, isCombine: false);
    }

    /// <summary>The machine is fast enough for its first star, but nothing has been researched.</summary>
    static void AskForStar()
    {
        Distracts = null;
        SpeedUp(Speed);
        // He has to stand at the machine for its button to appear; each tap then opens the window
        // that holds the next button.
        WalkTo(((FactoryBuildingCtrller)World.GetBuilding(Debarker)!).m_MainTrigger.middle);
        Play(0.5);
        Tap(UIID.WorldNormalUIPanel, $"machine{Debarker}");
        Play(0.5);
        Tap(UIID.UpgradePanel, "m_BtnBreak");
        Play(0.5);
        Tap(UIID.UpgradeRetrofitPanel, "m_BtnBreak");
        Play(0.5);
    }
}
