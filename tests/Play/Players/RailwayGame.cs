/*
 * Sets up a railway with a chosen number of managers and offers the steps and readings that rail
 * tests share. StartRailway has to come first: it unlocks two buildings, restarts the game, opens
 * the railway, seats the managers and waits until the train runs. A test then notes Purse and
 * WorthOfStage, rides to the end of the stage, and compares what was earned with what was
 * promised. NextStage takes the reward and brings on the following map.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Quillmar.Game;
using Tolvane;

namespace Quillmar.Play;

/// <summary>The player has reached the railway and hired managers for it.</summary>
public abstract class RailwayGame : PlayedGame
{
    /// <summary>
    /// Purse, WorthOfStage and Earned return their numbers in this order, so their results can be
    /// compared place by place.
    /// </summary>
    static readonly ItemTypeEnum[] paid = [ItemTypeEnum.Coin, ItemTypeEnum.Gem, ItemTypeEnum.AdTicket, ItemTypeEnum.Ore];

    protected static RailwayData Rail => RailwayInfoMgr.data;

    /// <summary>Each manager sits on a wagon of his own.</summary>
    protected static void StartRailway(int managers = 1, int level = 1)
    {
        Start();
        // Coins are worth something only where wood is sold.
        foreach (var building in (int[])[101, 5001])
            Maps.GetCurMapBuildingData().AddBuildingLockData(building, null).UpdateLockState(1);
        Restart();
        Rail.SetUnlock();
        // Upgrades until there are at least as many wagons as managers; if there are enough
        // already, nothing is bought.
        while (RailwayUtils.GetUpgrade(RailwayUpgradeTypeEnum.WagonCount)!.value < managers)
            Rail.upgradeData.GetItemInfo((int)RailwayUpgradeTypeEnum.WagonCount).Upgrade();
        // Wagons count from 1 and the table from 0, so wagon 1 gets the manager of row 0.
        for (var i = 1; i <= managers; i++)
            Rail.wagonData.GetWagonInfo(i)!.SetSettleId(Hire(TDManagerConfTable.dataList[i - 1].id, level));
        Until(static () => RailwayMgr.S.m_IsRunning);
    }

    /// <summary>
    /// The wall time is read before quitting and handed to the new start, so the game goes on at
    /// the moment where it stopped.
    /// </summary>
    protected static void Restart()
    {
        var now = Clock.WallTime;
        Quit();
        Start(now);
    }

    /// <summary>
    /// Returns the id it was given, so that hiring can stand inside the call that seats the
    /// manager.
    /// </summary>
    static int Hire(int id, int level)
    {
        Maps.commonMgrData.AddMgrTickets(id, 1).lvl = level;
        return id;
    }

    protected static List<LocomotiveCtrller> Cars => Scenes.FindComponents<LocomotiveCtrller>();

    protected static List<RailAroundItemCtrller> Things => Scenes.FindComponents<RailAroundItemCtrller>();

    /// <summary>From car to car.</summary>
    protected static float[] Gaps() =>
        [.. Cars.Zip(Cars.Skip(1), static (one, other) => Vector3.Distance(one.Transform.Position, other.Transform.Position))];

    protected static long[] Purse() => [.. paid.Select(Has)];

    /// <summary>What the things that still stand will pay.</summary>
    protected static long[] WorthOfStage()
    {
        var values = TDRailwayLevelConfTable.Find(Rail.railwayMapIndex)!.dictItemInfos;
        // Lucky coins are filed under coins, because they are paid out as coins. A type without
        // any things gives an empty group and so a sum of 0.
        var things = Things.ToLookup(static thing => thing.m_RewardType is ItemTypeEnum.LuckyCoin ? ItemTypeEnum.Coin : thing.m_RewardType);
        return [.. paid.Select(type =>
            things[type].Sum(thing => Worth(thing.m_RewardType, type == ItemTypeEnum.Coin ? World.GetMostValuableItemPrice() : 1)))];

        // The fraction is dropped for each thing before the sum is made: two things worth 7.5 each
        // count as 14, not 15.
        long Worth(ItemTypeEnum type, long unit) => (long)(values[(int)type] * unit);
    }

    /// <summary>The player takes the reward.</summary>
    protected static void NextStage()
    {
        RailwayMgr.S.FinishMap();
        Until(static () => RailwayMgr.S.m_IsRunning);
    }

    protected static long[] Earned(long[] before) => [.. Purse().Zip(before, static (now, then) => now - then)];

    protected static void RideToTheEnd() => Until(static () => RailwayMgr.S.isStageOver, 1000);

    /// <summary>
    /// A car without a manager below it does not match the pattern and is not counted.
    /// </summary>
    protected static int Riders =>
        Cars.Count(static car => car.Object.GetBelow<EmpManagerCtrller>() is { empState: EmpManagerCtrller.StateEnum.Hacked });

    /// <summary>How many pieces the train passes until it is back.</summary>
    protected static int LengthOfLoop()
    {
        // Follows nextId from the first piece until it comes round to it: 0 to 1 to 2 to 0 gives
        // 3. The chain has to lead back to the first piece, and Single throws if no piece or more
        // than one has the wanted posId.
        var (pieces, length) = (Rail.railroadData.lstRailroads, 0);
        var (start, at) = (pieces[0], pieces[0]);
        do
            (at, length) = (pieces.Single(piece => piece.posId == at.nextId), length + 1);
        while (at != start);
        return length;
    }

    protected void VisitRailway()
    {
        GamingPanel.GoToRailway();
        // The panel must be seen to come before waiting for it to go; otherwise the second wait
        // would be over before the crossing had begun.
        Until(static () => UIMgr.S.FindPanel(UIID.CrossPanel) != null);
        Until(static () => UIMgr.S.FindPanel(UIID.CrossPanel) == null);
        ExpectPanel(UIID.RailwayMainPanel);
        // The panel does it as soon as there is one.
        if (UIMgr.S.FindPanel(UIID.RailwayMainPanel) == null)
            RailwayMgr.S.OpenTouch();
    }

    /// <summary>Beside all controls.</summary>
    protected static void HoldScreen(bool isHeld)
    {
        // The pointer stays down until this is called again with false.
        Input.ReportPointer(Interface.Pixels * new Vector2(0.4f, 0.6f), 0, isHeld);
        Frames(1);
    }

    protected void DigAndReturn()
    {
        World.LoadLittleGame();
        Until(static () => World.gameMode == RavazeRoveZide.LittleGame && UIMgr.S.FindPanel(UIID.CrossPanel) == null);
        ExpectPanel(UIID.DigGamingPanel);
        World.QuitDigGame(null);
        Until(static () => IsPlaying() && RailwayMgr.S.m_IsLoaded);
        Play(1);
    }
}
