/*
 * Plays the beginning of the game at real speed and prints a row of figures for each step. Measure
 * leads from the start through chopping, panels and a duel to two changes of map, and hands Step
 * an action and a condition that ends it. Step runs frames through Frame until the condition holds
 * and keeps the worst figures. Frame waits for the next sixtieth of a second and relies on
 * lastFrame, which Measure sets before the first step.
 */
using System;
using System.Collections.Generic;
using System.Diagnostics;
using System.Linq;
using System.Threading;
using Quillmar.Content;
using Quillmar.Engine;
using Quillmar.Engine.Desktop;
using Quillmar.Game;
using Tolvane;

namespace Quillmar.Benchmarks;

/// <summary>
/// A player's first minutes at their true speed, with everything made and compiled as it is needed: the worst frames of each step.
/// </summary>
static class FirstMinutes
{
    const double FrameTime = 1000.0 / 60;
    const int Cabin = 10002;

    static SilentWindow window = null!;
    static long lastFrame;

    public static void Measure()
    {
        Console.WriteLine($"{"",-26}{"seconds",8}{"worst ms",10}{"over 17",9}{"unpainted",11}{"most draws",12}");
        lastFrame = Stopwatch.GetTimestamp();
        FirstScene.Rehearse(typeof(WorldRenderer).Assembly);
        Preferences.Set("IsGuide", 1);
        window = new();
        FirstScene.Open();
        Step("to the logo", () => { }, () => UIMgr.S.FindPanel(UIID.LogoPanel) != null);
        Step("to the playable world", () => { }, IsPlaying);
        Console.WriteLine($"  since the program began: {(DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds:F1} s");
        Step("first steps", () => Input.ReportKey(Key.W, true), After(1));
        Input.ReportKey(Key.W, false);
        // The player is put one forward vector short of the tree, so that it lies straight ahead
        // of him.
        Step("chopping", () =>
            Put(Scenes.FindComponent<TreeCtrller>()!.Transform.Position - FarmMgr.S.player!.Transform.Forward), After(8));
        // An int[] is no object[], so it stays a single argument, and the panel receives two: the
        // array and the cabin's number.
        Look(UIID.UpgradePanel, new[] { 1, 2, 3 }, Cabin);
        foreach (var panel in (UIID[])[UIID.SettingPanel, UIID.ShopPanel,
            UIID.SignPanel, UIID.ResearchPanel, UIID.PassportPanel, UIID.MgrListPanel, UIID.MapLevelPanel])
            Look(panel);
        Duel();
        foreach (var map in (int[])[MapData.FurnitureWorld, 1])
        {
            // The old map may still count as playable until the loading takes hold, so the
            // condition lets half a second pass before it goes by IsPlaying.
            var hasBegun = After(0.5);
            Step($"to map {map}", () => FarmMgr.S.LoadMap(map), () => hasBegun() && IsPlaying());
            Step("  there", () => { }, After(2));
        }
    }

    static void Look(UIID panel, params object[] arguments)
    {
        Step($"{panel}", () => UIMgr.S.OpenPanel(panel, arguments), After(1.5));
        UIMgr.S.ClosePanelAsUIID(panel);
    }

    static void Duel()
    {
        var battle = LumberBattleMgr.S;
        Step("home of the battles", battle.EnterBattle, After(1.5));
        Step("  a chest", () =>
            ((BattleInventoryPanel)UIMgr.S.FindPanel(UIID.BattleInventoryPanel)!).m_BtnOpenChest.Clicked.Tell(), After(2));
        battle.WearFound();
        UIMgr.S.ClosePanelAsUIID(UIID.BattleEquipChangePanel);
        Step("to a duel", battle.LoadBattleGround, () => UIMgr.S.FindPanel(UIID.BattleStartPanel) != null);
        Step("  the poster", () => { }, After(1.5));
        UIMgr.S.ClosePanelAsUIID(UIID.BattleStartPanel);
        Step("  the duel", () => EventSystem.S.Send(EventID.OnBattleStartConfirm), () => battle.GameState == BattleGameState.Over);
        Step("  its end", () => { }, () => UIMgr.S.FindPanel(UIID.BattleSettlePanel) != null);
        UIMgr.S.ClosePanelAsUIID(UIID.BattleSettlePanel);
        var hasBegun = After(0.5);
        Step("  and back", battle.CancelBattle, () => hasBegun() && UIMgr.S.FindPanel(UIID.CrossPanel) == null);
        UIMgr.S.ClosePanelAsUIID(UIID.BattleInventoryPanel);
        UIMgr.S.OpenPanel(UIID.BottomBarPanel);
    }

    static bool IsPlaying() =>
        FarmMgr.S.IsWorldReady && UIMgr.S.FindPanel(UIID.LogoPanel) == null && UIMgr.S.FindPanel(UIID.CrossPanel) == null;

    static void Put(Vector3 place) => FarmMgr.S.player!.Transform.Position = place;

    static Func<bool> After(double seconds)
    {
        // The end is fixed when After is called, not when the condition is first asked, so the
        // condition has to be made right before its step.
        var end = Clock.UnscaledNow + seconds;
        return () => Clock.UnscaledNow >= end;
    }

    static void Step(string title, Action begin, Func<bool> isOver)
    {
        var start = Clock.RealNow;
        var costs = new List<double>();
        var unpainted = 0;
        var draws = 0;
        // Posted and not called, so that the work falls into a frame that is measured; the time of
        // a direct call would appear in no cost.
        MainThread.Post(begin);
        // One frame runs even if the condition holds already, so costs.Max() never meets an empty
        // list.
        do
        {
            costs.Add(Frame());
            unpainted += Interface.LacksPictures == true ? 1 : 0;
            draws = Math.Max(draws, window.DrawCalls);
        }
        while (!isOver());
        Console.WriteLine(
            $"{title,-26}{Clock.RealNow - start,8:F1}{costs.Max(),10:F1}{costs.Count(cost => cost > FrameTime),9}{unpainted,11}{draws,12}");
    }

    static double Frame()
    {
        // If 10 ms have passed, it sleeps for about 6.7. After 25 ms the rest is negative, which
        // Sleep would reject, so Max makes it 0 and the late frame starts at once.
        Thread.Sleep(TimeSpan.FromMilliseconds(Math.Max(0, FrameTime - Stopwatch.GetElapsedTime(lastFrame).TotalMilliseconds)));
        // Read after the sleep, so that the game is told the whole time since the last frame,
        // while the cost begins here and leaves the waiting out.
        var (passed, start) = (Stopwatch.GetElapsedTime(lastFrame), ThreadTime.Milliseconds);
        lastFrame = Stopwatch.GetTimestamp();
        GameLoop.Frame(passed.TotalSeconds);
        return ThreadTime.Milliseconds - start;
    }
}
