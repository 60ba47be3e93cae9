/*
 * Plays the game at random, to find what breaks it. Rampage prepares a save with Develop, then
 * draws deeds from a weighted mood, inspects the game after each, and calms down at the end.
 * StartAgain ends the game and Boot brings it back, so one run spans many starts while the dice,
 * the diary and the time played go on. Choices come from the dice, and the game's own random
 * numbers are seeded from them too, so a seed repeats a run unless workers load beside the frames.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Quillmar.Game;
using Quillmar.Tests;
using Tolvane;

namespace Quillmar.Play;

/// <summary>A player without a plan and without patience. With the same seed he does the same again.</summary>
public abstract partial class ErraticGame : GuidedGame
{
    public enum Save { New, Half, Finished }

    /// <summary>
    /// The id of the first guide that a half-way save has still to go through.
    /// </summary>
    const int FirstAfterOpening = 17;

    static readonly (int, int)[] windows = [(1280, 720), (720, 1280), (1920, 1080), (200, 200), (2560, 600), (400, 1600), (1000, 1000)];
    static readonly Key[] keys = [Key.W, Key.A, Key.S, Key.D, Key.Up, Key.Left, Key.Space, Key.Enter, Key.Tab, Key.F5];
    /// <summary>
    /// In seconds, forwards and backwards, from half a minute to 400 days.
    /// </summary>
    static readonly double[] clockJumps = [400, 4000, 86_400, 8 * 86_400, 400 * 86_400, -30, -4000, -86_400, -40 * 86_400];

    /// <summary>What he did, for whoever has to find out why.</summary>
    readonly List<string> diary = [];
    /// <summary>How often he has touched each control: he likes what is new.</summary>
    protected readonly Dictionary<string, int> Touched = [];

    Random dice = new(0);
    bool isGuided, hasWorkers;
    /// <summary>
    /// The time of all runs before this start, so that Played goes on when the clock begins anew.
    /// The other one holds the moment of the last Escape.
    /// </summary>
    double earlierRuns, lastEscape;

    /// <summary>Seconds, over all starts of the game.</summary>
    protected double Played => earlierRuns + Clock.RealNow;

    /// <param name="hasWorkers">Things are loaded and saved beside the frames, as in a window; then no run is like another.</param>
    protected void Rampage(int seed, Save save, bool isGuided, double seconds, bool hasWorkers = false)
    {
        (dice, this.isGuided, this.hasWorkers) = (new(seed), isGuided, hasWorkers);
        Develop(save);
        Action[] mood = [];
        Action[] mischief = [PressEscape, PressEscape, TapControl, TapControl, TapAnywhere,
            Minimise, SetClock, Stall, Resize, LoseFocus, Breathe, Breathe, StartAgain];
        try
        {
            // The time played ends the run, not the number of deeds, and time spent minimised is
            // taken out again.
            for (var deeds = 0; Played < seconds; deeds++)
            {
                // Deed 0 already makes a mood, so the empty array above is not drawn from. After
                // that it changes with each hundredth deed.
                mood = deeds % 100 == 0 ? ChangeMood() : mood;
                // While a curtain or a camera move is under way, half of the deeds are those that
                // are likely to disturb it.
                Any(IsInBetween && OneIn(2) ? mischief : mood)();
                Inspect();
                // A deed such as a second Escape may have ended the game. That is a regular quit,
                // so the files are checked and his belongings noted.
                if (App.WantsToQuit)
                    StartAgain(isKilled: false);
            }
            CalmDown();
        }
        catch (Exception failure)
        {
            // The seed, the open panels and the last 25 deeds go with the failure; the true cause
            // is the inner exception.
            throw new InvalidOperationException($"Seed {seed}, with {Scene}, after\n{string.Join('\n', diary.TakeLast(25))}", failure);
        }
    }

    /// <summary>Whatever is under way is worth interrupting.</summary>
    static bool IsInBetween => UIMgr.S.IsPanelWanted(UIID.CrossPanel) && !UIMgr.S.IsPanelWanted(UIID.LogoPanel)
        || GameCamMgr.S.m_IsCamMove && !UIMgr.S.IsPanelWanted(UIID.HometownPanel);

    /// <summary>Each deed as often as he likes it for the next while.</summary>
    Action[] ChangeMood()
    {
        (int Weight, Action Do)[] deeds =
        [
            (150, TapControl), (10, TapAnywhere), (15, Drag), (10, TurnWheel), (10, PressKey),
            (15, PressEscape), (25, Wander), (15, Linger), (25, Obey), (8, Travel), (2, ChangeLanguage),
            (3, Resize), (3, LoseFocus), (3, Minimise), (3, Stall), (3, SetClock), (3, StartAgain), (4, CalmDown),
        ];
        // Each weight is multiplied by 0, 1, 1 or 4, so 15 gives 0, 15 or 60 entries. The extra
        // tap in front keeps the list from being empty if all should fall to 0.
        return [TapControl, .. deeds.SelectMany(deed => Enumerable.Repeat(deed.Do, deed.Weight * Any([0, 1, 1, 4])))];
    }

    void Develop(Save save)
    {
        // Set before the start, because the game may draw its first random numbers there.
        RandomHelper.seed = dice.Next();
        Start();
        if (save == Save.Half)
            DevelopHalf();
        if (save == Save.Finished)
            DevelopAll();
        // Half way he knows the opening, up to the first fence.
        foreach (var guide in isGuided ? TDGuideTable.dataList.TakeWhile(guide => save == Save.Half && guide.id != FirstAfterOpening)
            : TDGuideTable.dataList)
            DataRecord.S.SetBool(GuideMgr.GetGuideKey(guide.id), true);
        // Without guides, all of them are marked by now. With guides, a half-way save has those
        // before number 17 behind it, and the other saves have none marked here. They must be
        // written before the game quits, or the next start would not know them.
        DataRecord.S.Save();
        // Read before the game ends, so that the new start carries on from the same time.
        var now = Clock.WallTime;
        Quit();
        Boot(now);
    }

    void DevelopHalf()
    {
        foreach (var building in (int[])[101, 1001, 2001, 5001, 10011, 201, 1101, 2101])
            Maps.GetCurMapBuildingData().AddBuildingLockData(building, null).UpdateLockState(1);
        // From 3 to 9 stars; 20,000 coins also bring 2,000 crystals.
        Enrich(dice.Next(3, 10), 20_000);
    }

    void DevelopAll()
    {
        // Map 0 comes last, so he stands there when the save is written.
        foreach (var map in (int[])[MapData.FurnitureWorld, 1, 2, 0])
        {
            GoTo(map);
            DevelopedMap.Buy();
            Enrich(12, 1_000_000_000);
        }
        WorldInfoMgr.data.boostData.AddBoostTime(dice.Next(2) * 600);
    }

    void Enrich(int stars, long coins)
    {
        // The furniture world is left out of the stars, but the currencies below are given there
        // too.
        while (Maps.curMapIndex != MapData.FurnitureWorld && Maps.GetMapStarLevel(Maps.curMapIndex) < stars)
            Maps.mapStarData.AddCurMapExp(10);
        PackMgr.S.AddPlayerItem(coins, ItemTypeEnum.Coin);
        PackMgr.S.AddPlayerItem(coins / 10, ItemTypeEnum.Crystal);
        PackMgr.S.AddPlayerItem(dice.Next(3000), ItemTypeEnum.Gem);
        PackMgr.S.AddPlayerItem(dice.Next(2) * 10, ItemTypeEnum.AdTicket);
    }

    void Boot(DateTime now)
    {
        App.Device = new NoDevice { Screen = Window };
        // Without workers everything loads at once, within the frame that asks for it; that is
        // what makes a run repeatable.
        Assets.IsImmediate = !hasWorkers;
        // Panels that an earlier start has loaded are let go, or they would not be loaded beside
        // the frames this time.
        if (hasWorkers)
            Array.ForEach(Enum.GetNames<UIID>(), Assets.Release<SceneObject>);
        // Another seed for each start, but one that follows from the dice.
        RandomHelper.seed = dice.Next();
        Launch(now, isGuided);
        Watch();
    }

    /// <summary>
    /// The list must not be empty: Next(0) gives 0, and there is no first thing to return.
    /// </summary>
    T Any<T>(IReadOnlyList<T> things) => things[dice.Next(things.Count)];
    bool OneIn(int cases) => dice.Next(cases) == 0;
    Vector2 Anywhere => Interface.Pixels * new Vector2(dice.NextSingle(), dice.NextSingle());
    void Note(string deed) => diary.Add($"{Played:0.00} {deed}");

    /// <summary>Often he does not even wait for the answer.</summary>
    void Breathe() => Frames(Any([0, 1, 2, 5, 10, 20, 20, 30, 40]));

    // Hands

    void TapControl()
    {
        // A control counts if its middle is in the window and a touch there really finds it, so
        // covered ones drop out. Those that do not react to a click get in one time in eight.
        List<(string Name, Vector2 Place)> controls = [];
        foreach (var canvas in Interface.Sorted)
            foreach (var touchable in canvas.Touchables)
                if (touchable.Graphic.RectTransform is var area && area.ToScreen(area.Rect.Middle) is var place
                    && IsInWindow(place) && Touchable.Find(place) == touchable.Graphic
                    && (Touches.ClickableAt(place) != null || OneIn(8)))
                    controls.Add((NameOf(touchable.Graphic.Object), place));
        if (controls.Count == 0)
        {
            TapAnywhere();
            return;
        }
        // Of three draws the least touched wins: with counts of 4, 0 and 2 it is the second.
        // Well-worn controls still get their turn when all three draws are such.
        var (name, where) = Enumerable.Range(0, 3).Select(_ => Any(controls)).MinBy(control => Touched.GetValueOrDefault(control.Name));
        Touched[name] = Touched.GetValueOrDefault(name) + 1;
        Click(where, name);
    }

    /// <summary>
    /// The edges belong to the window, as clamping leaves them unchanged; a place at -1 is moved to
    /// 0 and so differs.
    /// </summary>
    static bool IsInWindow(Vector2 place) => place == Vector2.Clamp(place, default, Interface.Pixels);

    static string NameOf(SceneObject part)
    {
        // Icon and text of a button both go by the name of the button, so their touches are
        // counted together.
        var control = part.GetAbove<Button>()?.Object ?? part;
        return $"{control.GetAbove<AbstractPanel>()?.uiName}/{control.Transform.Parent?.Object.Name}/{control.Name}";
    }

    void TapAnywhere() => Click(Anywhere, "anywhere");

    static Vector2 PlaceOf(SceneComponent control) => control.RectTransform.ToScreen(control.RectTransform.Rect.Middle);

    void Click(Button button) => Click(PlaceOf(button), NameOf(button.Object));

    void Click(Vector2 place, string name)
    {
        var times = Any([1, 1, 1, 2, 3]);
        Note($"taps {name} {times} times");
        // A drag may have left the pointer down. It must come up first, or the next press would
        // not be a new one.
        if (Input.IsPointerHeld())
            Input.ReportPointer(Input.Pointer, 0, false);
        for (var i = 0; i < times; i++)
        {
            Input.ReportPointer(place, 0, true);
            // Mostly 1 to 3 frames, but one press in 30 lasts for 90 and so is a long one.
            Frames(OneIn(30) ? 90 : dice.Next(1, 4));
            // His other hand is not idle.
            if (OneIn(25))
                PressEscape();
            Input.ReportPointer(place, 0, false);
            Frames(dice.Next(1, 6));
        }
        Breathe();
    }

    void Drag()
    {
        var (from, to, frames) = (Anywhere, Anywhere, dice.Next(2, 50));
        Note($"drags from {from} to {to}");
        Input.ReportPointer(from, 0, true);
        // Starts at 1 and includes the last step, so the pointer arrives exactly at the goal.
        for (var i = 1; i <= frames; i++)
        {
            Input.ReportPointer(Vector2.Lerp(from, to, (float)i / frames));
            Frames(1);
        }
        // One drag in four does not let go, and the next click or LetGo has to deal with that.
        if (!OneIn(4))
            Input.ReportPointer(to, 0, false);
        Breathe();
    }

    void TurnWheel()
    {
        Note("turns the wheel");
        // The pointer goes to the middle first, so that the wheel turns over whatever is open
        // there.
        Input.ReportPointer(Interface.Pixels / 2);
        Input.ReportWheel(dice.Next(-12, 8));
        Breathe();
    }

    void PressKey()
    {
        // One time in four the key stays down into the next deeds, until something releases all
        // input.
        var key = Any(keys);
        Note($"holds {key}");
        Input.ReportKey(key, true);
        Frames(dice.Next(1, 60));
        if (!OneIn(4))
            Input.ReportKey(key, false);
    }

    void PressEscape()
    {
        // Twice in the open world ends the game, and he does not want that every time.
        if ((CanRoam || !IsPlaying()) && Played - lastEscape < 3 && !OneIn(10))
            return;
        // Reached if the last press is three seconds old, if a window is open, or one time in ten
        // regardless. Skipped presses do not count as the last one.
        lastEscape = Played;
        Note("presses Escape");
        Input.ReportKey(Key.Escape, true);
        Input.ReportKey(Key.Escape, false);
        Frames(2);
        Breathe();
    }

    void LetGo()
    {
        Input.ReleaseAll();
        Frames(2);
    }

    // Feet

    static bool CanRoam => IsPlaying() && SeesWorld && !GameCamMgr.S.m_IsCamMove && !App.WantsToQuit;

    /// <summary>To some area that does something, or to a tree.</summary>
    void Wander()
    {
        // An open window would keep him from walking, so it is closed first; if that fails, he
        // stays where he is.
        LeaveWindows();
        if (!CanRoam)
            return;
        var places = Scenes.FindComponents<BuildingTrigger>().ConvertAll(area => area.middle);
        if (World.GetNearestAvailableTree(101, Player.Transform.Position) is { } tree)
            places.Add(tree.Transform.Position);
        // The nearer of two random places, which favours short walks but still lets him cross the
        // map.
        if (places.Count > 0)
            Approach(Enumerable.Range(0, 2).Select(_ => Any(places)).MinBy(place => Vector3.Distance(place, Player.Transform.Position)));
        // On arrival he taps one of the bubbles that can be seen, if there are any.
        if (UIMgr.S.FindPanel(UIID.WorldNormalUIPanel)?.Object.GetAllBelow<Button>()
            .FindAll(bubble => IsInWindow(PlaceOf(bubble))) is [_, ..] bubbles)
            Click(Any(bubbles));
    }

    void LeaveWindows()
    {
        // At most four steps back. A window that stays open after that is left to the caller, who
        // checks again.
        for (var i = 0; i < 4 && IsPlaying() && !SeesWorld; i++)
            GoBack();
    }

    /// <summary>By the map, or by one of the buttons that lead away.</summary>
    void Travel()
    {
        LeaveWindows();
        if (UIMgr.S.FindPanel(UIID.GamingPanel) is not GamingPanel screen
            || UIMgr.S.FindPanel(UIID.BottomBarPanel) is not BottomBarPanel bar)
            return;
        Button[] ways =
            [screen.m_BtnHometown, screen.m_BtnBusiness, screen.m_BtnBackNormal, bar.m_LstBotBtns[(int)BottomMenuType.Map].m_BtnClick];
        // Hidden buttons are not ways: which of them are shown depends on the world he is in.
        if (Array.FindAll(ways, way => way.Object.IsActive) is [_, ..] open)
            Click(Any(open));
        // The map may be open from this click or from before; if it has not come yet, the journey
        // ends here.
        if (UIMgr.S.FindPanel(UIID.MapLevelPanel) is MapLevelPanel map)
            Click(Any(map.m_Items).m_BtnClick);
    }

    void Approach(Vector3 place)
    {
        Note($"walks to {place}");
        LetGo();
        var end = Clock.RealNow + 8;
        // Tells the walk when to give up: after 8 seconds, or as soon as a window, a camera move
        // or a quit takes the world from him.
        Distracts = () => Clock.RealNow > end || !CanRoam;
        try
        {
            WalkTo(place);
        }
        catch (OperationCanceledException)
        {
            // Giving up is no failure here. The direction that the walk was holding is released,
            // so that he does not run on.
            Release();
        }
        // The limit holds for this walk alone; left in place, it would cut short later ones once
        // the time has passed.
        Distracts = null;
        Frames(Any([0, 20, 60, 150]));
    }

    void Linger()
    {
        // Beside an advertisement he waits for 16 seconds; elsewhere he is less patient.
        var seconds = UIMgr.S.IsPanelWanted(SDKUI.AdCard) ? 16 : Any([1, 1, 2, 5]);
        Note($"waits {seconds} seconds");
        Frames(seconds * 20, 0.05);
    }

    /// <summary>For once he does what a guide shows him.</summary>
    void Obey()
    {
        // A hand that points at a control goes before an arrow on the ground, which needs him to
        // be free to walk.
        if (Hand is { } hand)
            Click(Interface.ToScreen(hand.GetHandPos()), "the hand");
        else if (CanRoam && Arrow is { } goal)
            Approach(goal);
    }

    void ChangeLanguage()
    {
        LeaveWindows();
        if (CanRoam && UIMgr.S.FindPanel(UIID.GamingPanel) is GamingPanel screen && Press(screen.m_BtnSetting))
            Play(0.4);
        if (UIMgr.S.FindPanel(UIID.SettingPanel) is not SettingPanel { m_DDLang: var list })
            return;
        // Opens the list, turns the wheel over it and taps some control, which may or may not be a
        // language.
        Click(PlaceOf(list), "the languages");
        TurnWheel();
        TapControl();
    }

    // The computer

    void Resize()
    {
        ((NoDevice)App.Device).Screen = Window = Any(windows);
        Note($"makes the window {Window}");
        Breathe();
    }

    void LoseFocus()
    {
        Note("looks at another window");
        // Keys and pointer are let go before the focus is lost, so nothing stays held while he is
        // away.
        Input.ReleaseAll();
        App.SetFocus(false);
        Breathe();
        App.SetFocus(true);
    }

    /// <summary>No frames come meanwhile; the first one afterwards is as long as the pause.</summary>
    void Minimise()
    {
        var seconds = Any([2, 290, 400, 30_000]);
        Note($"minimises for {seconds} seconds");
        Input.ReleaseAll();
        App.SetFocus(false);
        App.SetPaused(true);
        var pause = TimeSpan.FromSeconds(seconds);
        // The game sees the calendar moved on when it wakes. The shift is then taken back, because
        // the long frame at the end brings the same time once more.
        Clock.ShiftCalendar(pause);
        App.SetPaused(false);
        App.SetFocus(true);
        Clock.ShiftCalendar(-pause);
        // The long frame adds the pause to the time played. Taking it off beforehand keeps a pause
        // of 30,000 seconds from using up the whole run.
        earlierRuns -= seconds;
        Frames(1, seconds);
    }

    void Stall()
    {
        Note("has long frames");
        Frames(dice.Next(1, 6), Any([0.1, 0.3, 2]));
    }

    void SetClock()
    {
        // One time in three it is set to a second before midnight, so that the day changes during
        // play: at 15:00 the jump is 8:59:59. Otherwise it is one of the fixed jumps.
        var jump = OneIn(3) ? Clock.WallTime.Date.AddDays(1).AddSeconds(-1) - Clock.WallTime : TimeSpan.FromSeconds(Any(clockJumps));
        Clock.ShiftCalendar(jump);
        Note($"sets the clock to {Clock.WallTime}");
        Breathe();
    }

    void StartAgain() => StartAgain(OneIn(3));

    void StartAgain(bool isKilled)
    {
        Note(isKilled ? "is killed" : "quits");
        // The next start comes 5 seconds later, or after nearly 7 minutes, or after 25 hours,
        // which lets a day go by between two visits.
        var now = Clock.WallTime.AddSeconds(Any([5, 5, 400, 90_000]));
        // Has to happen before the game is killed, while the clock still tells the time of this
        // run.
        earlierRuns = Played;
        // A killed game may lose what was not yet saved, so nothing is held against the next
        // start. A regular quit must keep everything.
        if (isKilled)
            owned = null;
        else
            Close();
        Kill();
        Boot(now);
    }
}
