using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Quillmar.Game;
using Quillmar.Tests;
using Tolvane;

namespace Quillmar.Play;

/// <summary>
/// A new player. He reads what the guides say and does what they show him; while they show him no way, he works and buys.
/// </summary>
public abstract class GuidedGame : OwnerGame
{
    const double ReadingSeconds = 1.5;
    protected const int StarChest = 17, WayDown = 42, FirstStones = 43;

    /// <summary>The steps that he was shown, and when for the first time.</summary>
    protected readonly Dictionary<int, double> Shown = [];
    /// <summary>When each guide began for the first time, and when it ended.</summary>
    protected readonly Dictionary<int, double> Begun = [], Ended = [];

    protected (int Width, int Height) Window = (1280, 720);

    protected static IReadOnlyList<int> Running => GuideMgr.S.runningSteps;
    protected static GuideHandPanel? Hand =>
        UIMgr.S.FindPanel(EngineUI.GuideHandPanel) as GuideHandPanel is { hasOpen: true } hand ? hand : null;
    /// <summary>That of a guide; the one to the next goal belongs to no step.</summary>
    protected static Vector3? Arrow => FarmGuideMgr.S is { lastGuideStepId: >= 0, goArrowGuidePos: { Object.IsActive: true } arrow }
        ? arrow.Transform.Position with { Y = 0 } : null;
    protected static string? Hint =>
        UIMgr.S.FindPanel(UIID.GuideWordPanel) is GuideWordPanel { hasOpen: true } board ? board.m_TxtTalk.Text : null;
    protected static bool SeesWorld => FrontPanelTrigger.IsInFront(UIID.GamingPanel);

    /// <summary>A step that he has not seen yet; 0 for none.</summary>
    int News => Running.FirstOrDefault(step => !Shown.ContainsKey(step));

    protected static bool IsOver(int guide) => GuideMgr.S.IsGuideFinish(guide);

    protected void Arrive(IDevice? device = null)
    {
        Open(null, device);
        StartWatch();
    }

    /// <param name="isKilled">Nothing is saved at the end.</param>
    protected void Restart(bool isKilled = false)
    {
        var now = Clock.WallTime;
        if (isKilled)
            Kill();
        else
            Quit();
        Open(now);
    }

    void Open(DateTime? now, IDevice? device = null)
    {
        App.Device = device ?? new NoDevice { Screen = Window };
        EventSystem.S.Register(EngineEventID.OnGuideIdChange, (_, args) => Begun.TryAdd(args.Int(0), Time));
        EventSystem.S.Register(EngineEventID.OnGuideFinish, (_, args) => Ended.TryAdd(args.Int(0), Time));
        Start(now, guided: true);
    }

    /// <summary>No guide shows anything, he can walk, and the buttons answer.</summary>
    protected static void IsLeftAlone()
    {
        Assert.Equal((0, null, null, null, false), (Running.Count, Hand, Arrow, Hint, GameCamMgr.S.m_IsCamMove));
        var place = Player.Transform.Position;
        Push(Vector2.UnitY);
        Assert.NotEqual(place, Player.Transform.Position);
        Tap(UIID.GamingPanel, "m_BtnSetting");
        Play(0.5);
        GoBack();
    }

    protected void FollowUntil(Func<bool> isEnough, int mostDeeds = 300)
    {
        for (var deeds = 0; !isEnough(); deeds++)
        {
            Assert.True(deeds < mostDeeds,
                $"He gets no further than the steps [{string.Join(", ", Running)}], after the guides {string.Join(", ", Ended.Keys)}");
            Follow();
        }
    }

    /// <summary>One deed: he reads what is new, or does what he is shown.</summary>
    protected void Follow()
    {
        Play(0.5);
        Assert.True(Running.Select(step => TDGuideStepTable.GetData(step)!.guideID).Distinct().Count() < 2,
            $"Two guides at once: {string.Join(", ", Running)}");
        if (News > 0)
            Read(News);
        else if (GuideTalkPanel.S is { m_BtnOK.Object.IsActive: true })
            Tap(UIID.GuideTalkPanel, "m_BtnOK");
        else if (UIMgr.S.FindPanel(UIID.GuideJoystickPanel) is { hasOpen: true })
            Push(new(0.5f, 0));
        else if (Hand is { } hand)
            Touch(hand.GetHandPos());
        else if (Hint != null && FrontPanelTrigger.IsInFront(UIID.RailwayMainPanel))
            HoldScreen(5);
        else if (DigGameMgr.here is { } visit)
            LookUnderground(visit);
        else if (!SeesWorld)
            Leave();
        else if (GameCamMgr.S.m_IsCamMove)
            Play(0.5);
        else if (Arrow is { } goal)
            Go(goal);
        else if (IsOver(StarChest) && Maps.mapStarData.GetCurMapStarData().GetUnRewardedStarRewardCount() > 0)
            Tap(UIID.GamingPanel, "m_BtnOpenChest");
        else
            EarnUntil(() => News > 0);
    }

    /// <summary>He digs until somebody shows him the cleaner, tries that one, and goes home.</summary>
    static void LookUnderground(DigGameMgr visit)
    {
        if (IsOver(FirstStones) || ((DigGamingPanel)UIMgr.S.FindPanel(UIID.DigGamingPanel)!).m_BtnGuide.Object.IsActive)
            GoBack();
        else if (visit.diggerHead.state == DiggerState.Dig)
            // Down, and when that has led into an empty pit, for a minute everywhere.
            Push(new(MathF.Sin((float)Clock.Now), Clock.Now % 120 < 60 ? -0.4f : 0.6f * MathF.Cos(0.2f * (float)Clock.Now) - 0.3f));
        else
            Push(new(0, 1));
    }

    protected virtual void Read(int step)
    {
        Shown[step] = Time;
        Play(0.5);
        Album.Take($"guide-{Window.Width}-{step:000000}");
        Play(ReadingSeconds - 0.5);
    }

    /// <summary>He drops his work also when the camera leaves him or a window opens by itself.</summary>
    protected void EarnUntil(Func<bool> isEnough)
    {
        Distracts = () => isEnough() || GameCamMgr.S.m_IsCamMove
            || !SeesWorld && !FrontPanelTrigger.IsInFront(UIID.UpgradePanel) && !FrontPanelTrigger.IsInFront(UIID.TownPanel);
        try
        {
            Earn();
        }
        catch (OperationCanceledException)
        {
            Release();
        }
        finally
        {
            Distracts = null;
        }
    }

    /// <summary>Nobody tells him where to go.</summary>
    protected virtual void Earn()
    {
        if (Maps.curMapIndex == MapData.FurnitureWorld)
            ActInTown();
        else
            Act();
    }

    protected static void SellChairs()
    {
        var (maker, shop) = ((FactoryBuildingCtrller)World.GetBuilding(8801)!, (SalesCounterCtrller)World.GetBuilding(8881)!);
        Stand(((FurnitureWarehouseCtrller)World.GetBuilding(8811)!).m_TriggerExit[0], ItemTypeEnum.FineWood);
        Stand(maker.m_InTrigger, ItemTypeEnum.FineWood);
        Stand(maker.m_OutTrigger, ItemTypeEnum.Chair1);
        Stand(shop.m_TriggerEnter, ItemTypeEnum.Chair1);
        Stand(shop.m_TriggerMoney, ItemTypeEnum.Crystal);
    }

    /// <summary>He looks at a window for a moment, and closes it. A find would only wait in its chest: he wears it.</summary>
    protected static void Leave(bool waitsForHand = true)
    {
        Play(2.5);
        if (UIMgr.S.FindPanel(SDKUI.AdCard) is AdCard { m_BtnTake.Object.IsActive: true })
            Tap(SDKUI.AdCard, "m_BtnTake");
        else if (FrontPanelTrigger.IsInFront(UIID.BattleEquipChangePanel))
            Tap(UIID.BattleEquipChangePanel, "m_BtnTake");
        else if ((Hand == null || !waitsForHand) && !SeesWorld && IsPlaying())
            GoBack();
    }

    protected static void Push(Vector2 way)
    {
        Hold(way);
        Play(0.6);
        Release();
    }

    /// <summary>Somewhere in the land.</summary>
    protected static void HoldScreen(double seconds)
    {
        Input.ReportPointer(Interface.Pixels / 2, 0, true);
        Play(seconds);
        Input.ReportPointer(Interface.Pixels / 2, 0, false);
        Frames(1);
    }

    static void Touch(Vector3 control)
    {
        var place = Interface.ToScreen(control);
        Input.ReportPointer(place, 0, true);
        Frames(2);
        Input.ReportPointer(place, 0, false);
    }

    /// <summary>Until he is there, or the arrow leads elsewhere.</summary>
    static void Go(Vector3 goal)
    {
        var step = FarmGuideMgr.S.lastGuideStepId;
        if (Vector3.Distance(Player.Transform.Position, goal) > 1)
            WalkTo(goal, 0.7f, () => Arrow == null || FarmGuideMgr.S.lastGuideStepId != step);
        Play(0.5);
    }
}
