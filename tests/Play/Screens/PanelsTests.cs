/*
 * Opens the panels of a seasoned game one after another, taps their controls in bursts and gathers
 * what goes wrong as lines of text, which each test asserts on only at its end. Begin has to come
 * first: it starts the game and registers the listeners that fill the shared lists. Visit prepares
 * and opens a panel, then Explore taps, scrolls and leaves until only the world remains. Do wraps
 * each such action, clearing the list of happenings before it and counting repeats after Settle
 * has let the screen come to rest. Two further tests time the opening and closing of panels and
 * tap beside them.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Quillmar.Game;
using Tolvane;

namespace Quillmar.Play;

/// <summary>A curious player opens every panel and taps everything on it, always three times too fast.</summary>
public class PanelsTests : SeasonedGame
{
    /// <summary>
    /// Prepare readies the building Machine for its retrofit and ArgumentsOf hands the same id to
    /// the panels, so the two must agree.
    /// </summary>
    const int Taps = 3, Yard = 101, Machine = 1001;

    /// <summary>They lie over the world all the time, or come and go by themselves.</summary>
    static readonly int[] scenery =
    [
        (int)UIID.GamingPanel, (int)UIID.BottomBarPanel, (int)UIID.HometownPanel, (int)UIID.WorldNormalUIPanel, (int)UIID.WorldTopUIPanel,
        (int)EngineUI.MaskPanel, (int)EngineUI.FloatMessagePanel, (int)EngineUI.LightMessagePanel,
    ];

    /// <summary>They belong to the start, to journeys, to guides and to duels.</summary>
    static readonly UIID[] passing =
        [UIID.LogoPanel, UIID.LoadingPanel, UIID.CrossPanel, UIID.MainPanel, UIID.UserPanel,
            UIID.CircleMaskPanel, UIID.GuideJoystickPanel, UIID.GuideTalkPanel, UIID.GuideWordPanel,
            UIID.BattleGamingPanel, UIID.RailwayMainPanel, UIID.DigGamingPanel];

    /// <summary>Every tap on them buys another level.</summary>
    static readonly string[] again = ["m_BtnUpgrade"];

    /// <summary>The last one is the room around a window.</summary>
    static readonly string[] closing = ["m_BtnClose", "m_BtnBack", "beside"];

    /// <summary>
    /// Names from Describe. They are kept over the whole test, so a control met again on a later
    /// visit is not new, and that is what brings the visits to an end.
    /// </summary>
    readonly HashSet<string> tried = [];
    /// <summary>
    /// From an untapped control to the name of what was found over its middle. An entry goes as
    /// soon as the control can be reached, so what is left at the end could not be tapped at any
    /// time.
    /// </summary>
    readonly Dictionary<string, string> covered = [];
    /// <summary>
    /// Collected instead of asserted at once, so that one run tells about all panels.
    /// </summary>
    readonly List<string> problems = [];
    /// <summary>
    /// The last known amount of each type, against which Count measures a change.
    /// </summary>
    readonly Dictionary<ItemTypeEnum, long> purse = [];
    /// <summary>
    /// The action under way, which gives log errors and other problems their place.
    /// </summary>
    string doing = "";

    /// <summary>What was given, taken or played since the last tap began.</summary>
    readonly List<string> happened = [];

    /// <summary>The frames from one tap to the next.</summary>
    int pace = 2;

    /// <summary>
    /// Without tickets the ads have to be sat out, with 500 they are skipped. A pace of 2 makes a
    /// tap every second frame, a pace of 7 leaves six frames between release and the next press.
    /// </summary>
    [Theory]
    [InlineData(1920, 1080, 2, 0)]
    [InlineData(1080, 2340, 2, 500)]
    [InlineData(1280, 720, 7, 500)]
    public void Nothing_pays_twice_or_blocks_the_way(int width, int height, int pace, int tickets)
    {
        Begin(width, height, tickets);
        this.pace = pace;
        // One visit may not reach everything, because a tap can close the panel or lead elsewhere.
        // It is opened again until a visit adds nothing to the tried controls.
        foreach (var panel in Panels)
            while (Visit(panel)) { }
        // The last panel may have left the player in the furniture world, so the main world is
        // looked over once more with nothing open.
        GoTo(0);
        Explore();
        problems.AddRange(covered.Select(control => $"{control.Key} is covered by {control.Value}"));
        // Names begin with the panel's uiName and a slash. The slash keeps a panel from being
        // taken for tapped because of another whose name merely starts the same way.
        problems.AddRange(Panels.Where(panel => !tried.Any(control => control.StartsWith($"{panel}/")))
            .Select(panel => $"Nothing was tapped on {panel}"));
        Assert.True(problems.Count == 0, string.Join('\n', problems));
    }

    /// <summary>
    /// Tests the detector itself: the added listener gives one gem for each click, so three taps
    /// must leave exactly one problem, with a count of 3.
    /// </summary>
    [Fact]
    public void A_button_that_pays_for_every_tap_is_found_out()
    {
        Begin(1280, 720, 0);
        Do("Opening", () => UIMgr.S.OpenPanel(UIID.PassportPanel));
        var button = ((PassportPanel)Top!).m_BtnTips;
        button.Clicked.Add(() => PackMgr.S.AddPlayerItem(1, ItemTypeEnum.Gem));
        Tap(button);
        Assert.EndsWith("m_BtnTips: Gem given 3 times", Assert.Single(problems));
    }

    [Fact]
    public void Every_panel_is_there_in_three_tenths_of_a_second_and_the_back_key_sends_it_away_as_fast()
    {
        Begin(1280, 720, 0);
        foreach (var panel in Panels)
        {
            Prepare(panel);
            UIMgr.S.OpenPanel(panel, ArgumentsOf(panel));
            Play(0.3);
            // A panel that is missing, has no Entrance, or is still moving after 0.3 seconds is
            // late.
            if (UIMgr.S.FindPanel(panel)?.Object.Get<Entrance>() is not { IsVisible: true, IsMoving: false })
                problems.Add($"{panel} comes late");
            // Chests are a show, which has to end first.
            Play(UIMgr.S.FindPanel(panel) is ChestRewardPanel ? 3 : 0);
            PressBack();
            Play(0.3);
            if (IsOpen(panel))
                problems.Add($"{panel} goes late");
            // Closing one panel may bring up another, such as a reward. All are left here, so that
            // the next panel starts with a clear screen.
            for (Settle(); Top is { } next; Settle())
                Leave(next);
        }
        Assert.True(problems.Count == 0, string.Join('\n', problems));
    }

    /// <summary>A tap beside them would choose the smaller gift, miss the box, or buy the same thing again.</summary>
    static readonly UIID[] insistent = [UIID.InterAdPanel, UIID.TaskRewardPanel, UIID.RewardAgainPanel, UIID.BattleSettlePanel,
        UIID.BonusPanel, UIID.BonusCrystalPanel, UIID.ShopRewardPanel, UIID.ShopMgrRewardPanel,
        UIID.BattleRankGetRewardPanel, UIID.RailwayRewardPanel];

    [Fact]
    public void A_tap_beside_a_panel_closes_it_unless_something_would_be_lost()
    {
        Begin(1280, 720, 0);
        foreach (var panel in Panels)
        {
            Prepare(panel);
            UIMgr.S.OpenPanel(panel, ArgumentsOf(panel));
            Play(1);
            Play(UIMgr.S.FindPanel(panel) is ChestRewardPanel ? 3 : 0);
            // Close to the edge and at half height: at 1280 by 720 that is about (38, 360), beside
            // a window in the middle.
            var place = Interface.Pixels * new Vector2(0.03f, 0.5f);
            Input.ReportPointer(place, 0, true);
            Frames(2);
            Input.ReportPointer(place, 0, false);
            Play(1);
            // Works both ways: an ordinary panel that stays open is a problem, and so is an
            // insistent one that closes.
            if (IsOpen(panel) != insistent.Contains(panel))
                problems.Add($"{panel} is {(IsOpen(panel) ? "still open" : "closed")}");
            for (Settle(); Top is { } next; Settle())
                Leave(next);
        }
        Assert.True(problems.Count == 0, string.Join('\n', problems));
    }

    /// <summary>
    /// True sorts after false, so descending order puts BlackFridayPanel first. The sort is stable
    /// and leaves the others in the order of their values.
    /// </summary>
    static IEnumerable<UIID> Panels => Enum.GetValues<UIID>().Where(IsWritten).OrderByDescending(panel => panel == UIID.BlackFridayPanel);

    /// <summary>
    /// An id counts only if an asset of the same name exists and carries an AbstractPanel, so ids
    /// without a panel are passed over.
    /// </summary>
    static bool IsWritten(UIID panel) =>
        !scenery.Contains((int)panel) && !passing.Contains(panel) && Assets.Get<SceneObject>($"{panel}")?.Get<AbstractPanel>() != null;

    /// <param name="tickets">They bring at once what an ad would bring, so no ad stands between two taps.</param>
    void Begin(int width, int height, int tickets)
    {
        StartSeasoned(width, height);
        // The train would pay while panels are watched.
        RailwayInfoMgr.data.unlocked = false;
        // Given before the listeners are registered, so the tickets do not count as something that
        // happened.
        PackMgr.S.AddPlayerItem(tickets, ItemTypeEnum.AdTicket);
        foreach (var news in (EventID[])[EventID.OnAdPlayed, EventID.OnMgrHire, EventID.OnDoSign,
            EventID.OnTaskRewarded, EventID.OnBuildingRetrofit, EventID.OnGiftBagPurchased])
            EventSystem.S.Register(news, (_, _) => happened.Add($"{news}"));
        // Closings are counted like payments, so a panel closed twice by one burst of taps is
        // reported too.
        EventSystem.S.Register(EngineEventID.OnPanelClosed, (_, args) => happened.Add($"{UIDataTable.Get(args.Int(0))?.shortName} closed"));
        EngineLog.Written += Hear;
        // The train breaks nothing, and so pays nothing between two taps.
        EventSystem.S.Register(EventID.OnRailwayWagonMgrSettled,
            static (_, _) => Scenes.FindComponents<RailAroundItemCtrller>().ForEach(static thing => thing.UpdateHp(1e9f)));
        EventSystem.S.Register(EventID.OnPackItemStack, (_, args) => Count(args.Enum<ItemTypeEnum>(1)));
        // Count looks every type up in the purse without asking whether it is there, so all types
        // are filled in before any frame is played.
        foreach (var type in Enum.GetValues<ItemTypeEnum>())
            purse[type] = Has(type);
    }

    /// <summary>
    /// Warnings and plain information pass; only errors and exceptions become problems.
    /// </summary>
    void Hear(string text, string stack, LogKind kind)
    {
        if (kind is LogKind.Error or LogKind.Exception)
            problems.Add($"{doing}: {text}");
    }

    /// <summary>
    /// Goes by the difference in the purse and not by the event itself. From 5 gems to 8 is one
    /// "Gem given", and a second event with still 8 adds nothing.
    /// </summary>
    void Count(ItemTypeEnum type)
    {
        var change = Has(type) - purse[type];
        // Ore is brought up to date as well, although its gains are not noted. Otherwise a later
        // loss would be measured from an old amount.
        purse[type] += change;
        // The mines give ore all the time.
        if (change != 0 && (type, change) is not (ItemTypeEnum.Ore, > 0))
            happened.Add($"{type} {(change > 0 ? "given" : "taken")}");
    }

    /// <summary>He is where the panel belongs, and it has something for him.</summary>
    static void Prepare(UIID panel)
    {
        var world = panel is UIID.BonusCrystalPanel or UIID.FurnitureOfflinePanel or UIID.TownPanel or UIID.AgreementPanel
            ? MapData.FurnitureWorld : 0;
        if (Maps.curMapIndex != world)
            GoTo(world);
        (AdsPlayMgr.S.isNoAdsInterMode, PlayerInfoMgr.data.bonusData.hasBoughtBike) = (false, 0);
        // Resetting before completing makes the rewards available again on every visit, even if an
        // earlier one has taken them.
        if (panel is UIID.TaskPanel or UIID.TaskRewardPanel)
            foreach (var task in TaskMgr.S.currentDailys.Concat(TaskMgr.S.currentExtraDailys).Select(RecordOf))
            {
                task.ResetData();
                task.Complete();
            }
        // Gives the research each star needs and raises its upgrade until the wanted level is
        // reached. The inner loop depends on Upgrade raising the level each time.
        if (panel == UIID.UpgradeRetrofitPanel && TDResearchUpgradeConfTable.GetConfsByBuildingId(Machine) is { } stars)
            foreach (var star in stars)
            {
                WorldInfoMgr.data.researchData.itemData.ForceAddItem(star.needResearchId);
                for (var speed = Maps.GetCurMapUpgradeData().GetUpgradeItem(star.upgradeId)!; speed.GetCurrentLevel() < star.level;)
                    speed.Upgrade(isFree: false, isCombine: true);
            }
    }

    static TaskInfoRecorder RecordOf(TaskItemConf task) => WorldInfoMgr.data.taskData.GetTaskInfo(task.uid)!;

    /// <summary>False if it has nothing new to be tapped.</summary>
    bool Visit(UIID panel)
    {
        // Comes before the count and outside Do, so what the preparation gives is not charged to
        // the opening.
        Prepare(panel);
        var before = tried.Count;
        Do($"Opening {panel}", () => UIMgr.S.OpenPanel(panel, ArgumentsOf(panel)));
        Explore();
        return tried.Count > before;
    }

    /// <summary>
    /// Call it after Prepare, and only for a panel about to be opened: for MgrManagePanel each call
    /// adds five tickets to the manager data. Panels not named here open without arguments.
    /// </summary>
    static object[] ArgumentsOf(UIID panel) => panel switch
    {
        UIID.OfflinePanel or UIID.FurnitureOfflinePanel => [60],
        UIID.InterAdPanel => ["UnlockInter"],
        UIID.RewardAgainPanel => [ItemTypeEnum.Gem, 7L],
        UIID.ShopRewardPanel => ["Icon_Gem", 7],
        UIID.ShopMgrRewardPanel => ["13", new Dictionary<int, int> { [Machine] = 2 }, new List<int>(), 7L],
        UIID.LevelRewardPanel => [TDMapStarLevelRewardTable.GetData(TDMapStarLevelTable.GetData(2)!.levelReward)!.rewardInfos],
        UIID.UpgradePanel =>
            [new[] { TDRoleConfTable.GetData(Define.PLAYER_ROLE_ID)!.packUpId, TDRoleConfTable.GetData(Define.PLAYER_ROLE_ID)!.toolUpId },
                Yard],
        UIID.UpgradeRetrofitPanel => [Machine],
        UIID.TaskRewardPanel => [RecordOf(TaskMgr.S.currentDailys[0]), TaskMgr.S.currentDailys[0]],
        UIID.MgrManagePanel => [Maps.commonMgrData.AddMgrTickets(Machine, 5)],
        UIID.HometownUnlockPanel => [HometownInfoMgr.data.buildData.GetData(1)],
        _ => [],
    };

    /// <summary>Until nothing that he sees is new to him, and he is back in the world.</summary>
    void Explore()
    {
        // New controls come first, then the rest of a list, and only then is the panel left. The
        // limit of 1000 steps turns panels that keep opening each other into a problem instead of
        // an endless test.
        for (var steps = 0; steps < 1000; steps++)
        {
            var panel = Top;
            if (FindNew(panel) is { } control)
                Tap(control);
            else if (panel == null)
            {
                Walk();
                return;
            }
            else if (!Scroll(panel))
                Leave(panel);
        }
        problems.Add($"There is no end after {doing}");
    }

    /// <summary>None: only the world and what always lies over it.</summary>
    static AbstractPanel? Top => UIMgr.S.GetPanelFromActive(UIMgr.S.FindTopPanel(scenery, white: false))?.abstractPanel;

    /// <summary>
    /// Marks the control as tried before it is tapped, so one that vanishes or does nothing is not
    /// chosen again.
    /// </summary>
    SceneComponent? FindNew(AbstractPanel? panel)
    {
        // With no panel on top, the controls of the scenery are looked through; those not active
        // at the moment drop out.
        var panels = panel != null ? [panel] : scenery.Select(id => UIMgr.S.GetPanelFromActive(id)?.abstractPanel).OfType<AbstractPanel>();
        foreach (var control in panels.SelectMany(ControlsOf))
        {
            var name = Describe(control);
            if (tried.Contains(name))
                continue;
            if (PlaceOn(control) != null)
            {
                tried.Add(name);
                covered.Remove(name);
                return control;
            }
            // A list can be moved, and in a tall window there is no room beside a page.
            if (control.Object.GetAbove<ScrollView>() == null && control is Button or Toggle or DropDown)
                covered[name] = Touchable.Find(control.RectTransform.ToScreen(control.RectTransform.Rect.Middle))?.Object.Name ?? "nothing";
        }
        return null;
    }

    /// <summary>
    /// A button that cannot be used now is left out and may turn up later as new. The room beside a
    /// window counts only if it takes clicks.
    /// </summary>
    static IEnumerable<SceneComponent> ControlsOf(AbstractPanel panel) =>
        panel.Object.GetAllBelow<SceneComponent>()
            .Where(part => part.IsActiveAndEnabled && (part is Button { CanBeUsed: true } or Toggle or DropDown
                || part is IPointerClick && part.Object.Name == "beside"));

    /// <summary>In pixels, where nothing else lies over it.</summary>
    static Vector2? PlaceOn(SceneComponent control)
    {
        var (area, rect) = (control.RectTransform, control.RectTransform.Rect);
        // The middle is tried first, then points 2% inside the edges, for controls partly covered.
        // In a rect from -50 to 50, x = 0.02 gives -48.
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(0.5f, 0.5f), (0.5f, 0.02f), (0.5f, 0.98f), (0.02f, 0.5f)])
        {
            var place = area.ToScreen(rect.Low + (rect.High - rect.Low) * new Vector2(x, y));
            // Whatever lies inside the control, such as its label, counts as the control.
            if (Touchable.Find(place) is { } hit && IsIn(hit.Transform, control.Transform))
                return place;
        }
        return null;
    }

    /// <summary>
    /// Climbs from the part to the root and gives false when no parent is left.
    /// </summary>
    static bool IsIn(Transform? part, Transform whole) => part != null && (part == whole || IsIn(part.Parent, whole));

    /// <summary>The panel, and the way to the control.</summary>
    static string Describe(SceneComponent control)
    {
        var way = "";
        for (var at = control.Transform; at != null; at = at.Parent)
        {
            if (at.Object.Get<AbstractPanel>() is { } panel)
                return panel.uiName + way;
            // Built from the control upwards, each step put in front. The sibling index tells rows
            // of equal name apart, as in "/2 Row/0 m_BtnGet"; if the order changes, the control
            // counts as new.
            way = $"/{at.SiblingIndex} {at.Object.Name}{way}";
        }
        return way;
    }

    void Tap(SceneComponent control)
    {
        // Read before the tap, since the control may be gone after it.
        var (name, panel) = (control.Object.Name, control.Object.GetAbove<AbstractPanel>());
        // Nobody opens the confirmation yet.
        if (control is Button { Clicked.IsEmpty: true } && panel is not MapLevelConfirmPanel)
            problems.Add($"{Describe(control)} does nothing when it is clicked");
        // An upgrade button may take payment once for each of the three taps, any other control
        // only once for all of them.
        Do(Describe(control), () => TapFast(control), again.Contains(name) ? Taps : 1);
        if (closing.Contains(name) && panel.Exists() && panel.hasOpen)
            problems.Add($"{doing} does not close");
    }

    /// <summary>
    /// The place is looked up once and all taps go there, even if the first has closed the panel.
    /// The later ones then fall on whatever appears beneath, as with a real finger.
    /// </summary>
    void TapFast(SceneComponent control)
    {
        if (PlaceOn(control) is not { } place)
            return;
        for (var i = 0; i < Taps; i++)
        {
            Input.ReportPointer(place, 0, true);
            Frames(1);
            Input.ReportPointer(place, 0, false);
            Frames(pace - 1);
        }
    }

    /// <param name="times">So often it may take or give something of a kind.</param>
    void Do(string what, Action act, int times = 1)
    {
        doing = what;
        happened.Clear();
        act();
        // Waiting comes before counting, so a payment that arrives only after an animation or an
        // ad is still charged to this action.
        Settle();
        foreach (var (kind, count) in happened.CountBy(kind => kind).Where(kind => kind.Value > times))
            problems.Add($"{what}: {kind} {count} times");
    }

    /// <summary>Curtains are open, ads are over, and the topmost panel can be used.</summary>
    void Settle()
    {
        Frames(8, 0.05);
        Until(() => UIMgr.S.FindPanel(UIID.CrossPanel) == null);
        // At most 60 rounds, so a panel that never becomes usable cannot hold up the test.
        for (var i = 0; i < 60 && IsMoving(); i++)
            if (UIMgr.S.FindPanel(SDKUI.AdCard) is AdCard ad)
            {
                SitOutAd();
                // TapFast and not Tap, because Tap goes through Do, which would clear the
                // happenings of the outer action and settle again inside this one.
                TapFast(ad.m_BtnTake);
                Frames(4, 0.05);
            }
            else
                Frames(1, 0.05);
    }

    /// <summary>
    /// With nothing above the scenery all is at rest. Otherwise it is still moving while an ad card
    /// is up, the panel is not active yet, its Entrance runs, or none of its controls can be
    /// reached.
    /// </summary>
    static bool IsMoving() => UIMgr.S.FindTopPanel(scenery, white: false) is > 0 and var panel
        && (panel == (int)SDKUI.AdCard || Top == null || Top.Object.Get<Entrance>()?.IsMoving == true
            || !ControlsOf(Top).Any(control => PlaceOn(control) != null));

    static bool Scroll(AbstractPanel panel)
    {
        // Takes the first list that has room to move and is not yet at its end, where the position
        // is 0. Being at the end gives false, which lets Explore go on to leave the panel.
        if (panel.Object.GetAllBelow<ScrollView>().Find(list => list.Range.Y > 1 && list.VerticalPosition > 0.01f) is not { } list)
            return false;
        // About 300 units a step: with a range of 1200 each step is 0.25, so four lead from 1 to
        // 0.
        list.VerticalPosition = MathF.Max(0, list.VerticalPosition - 300 / list.Range.Y);
        Frames(2);
        return true;
    }

    /// <summary>
    /// Presses back up to ten times, since some panels do not give way at once. If that fails, the
    /// panel is reported and closed by force, so that the loops that call this can go on.
    /// </summary>
    void Leave(AbstractPanel panel)
    {
        var name = panel.uiName;
        Do($"Leaving {name}", () =>
        {
            for (var i = 0; i < 10 && panel.Exists() && panel.hasOpen; i++)
            {
                PressBack();
                Frames(10, 0.05);
            }
        });
        if (!panel.Exists() || !panel.hasOpen)
            return;
        problems.Add($"{name} cannot be left");
        UIMgr.S.ClosePanel(panel);
        Frames(5);
    }

    /// <summary>Nothing lies over the world any more: the joystick moves the player.</summary>
    void Walk()
    {
        // Without a player, or with the hometown open, there is nobody to move by joystick.
        if (World.player == null || UIMgr.S.FindPanel(UIID.HometownPanel) != null)
            return;
        var start = Player.Transform.Position;
        Hold(Vector2.UnitX);
        Frames(10);
        Release();
        if (Vector3.Distance(start, Player.Transform.Position) < 0.1f)
            problems.Add($"The player cannot walk after {doing}");
        // Put back, so that many walks do not add up and carry the player away.
        Player.Transform.Position = start;
    }

    public override void Dispose()
    {
        // The log event is static and would otherwise keep calling this finished test.
        EngineLog.Written -= Hear;
        base.Dispose();
    }
}
