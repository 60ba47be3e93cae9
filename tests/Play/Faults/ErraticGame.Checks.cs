/*
 * Holds the checks that the erratic player has to pass. Inspect runs after each deed and looks at
 * texts, position and currencies; Hear, CountPossessions and the handlers in Watch run inside
 * events and only leave a complaint, which the next Inspect turns into a failure. Close compares
 * memory with the files and notes what he owns, and the next start counts it again. CalmDown calls
 * FindObstacle until nothing keeps him from playing.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Text.RegularExpressions;
using System.Threading;
using Quillmar.Engine;
using Quillmar.Game;
using Tolvane;

namespace Quillmar.Play;

// What has to hold whatever he does.
public abstract partial class ErraticGame
{
    const long AbsurdAmount = 1_000_000_000_000_000;

    /// <summary>What he had when he last quit, until a start has shown that it is still there.</summary>
    Dictionary<string, long>? owned;
    /// <summary>
    /// The first complaint stays, since later ones are often its consequences.
    /// </summary>
    string? complaint;

    static IEnumerable<ItemTypeEnum> Currencies => Enum.GetValues<ItemTypeEnum>().Where(type => type.IsCurrency());
    static string Scene => App.IsQuitting ? "the game closed" : $"{string.Join(", ", UIMgr.S.FindPanels<AbstractPanel>().Select(panel => panel.uiName))} and the steps [{string.Join(", ", Running)}]";

    protected ErraticGame() => EngineLog.Written += Hear;

    public override void Dispose()
    {
        // The event is static: without this, a finished test would go on hearing the log of the
        // next ones.
        EngineLog.Written -= Hear;
        base.Dispose();
    }

    void Hear(string text, string stack, LogKind kind)
    {
        // A message that ends in " in TDLanguage" counts whatever its kind, so that a gap in the
        // texts is not passed over as a mere warning.
        if (kind is LogKind.Error or LogKind.Exception || text.EndsWith($" in {nameof(TDLanguage)}"))
            complaint ??= $"{text}\n{stack}";
    }

    /// <summary>After every deed.</summary>
    void Inspect()
    {
        Assert.True(complaint == null, complaint);
        // Hidden labels may hold anything. Visible ones fail with texts such as "{0}",
        // "shop_title", "-3:20" or "-5s".
        foreach (var label in UIMgr.S.uiRoot.Object.GetAllBelow<Label>())
            if (label.Object.Layer != Interface.HiddenLayer && Gibberish().IsMatch(label.Text))
                Assert.Fail($"{NameOf(label.Object)} reads {label.Text}");
        // As a window would.
        _ = Interface.Quads;
        // The checks below need a world; during a change there may be neither player nor purse.
        if (!World.IsWorldReady)
            return;
        // A missing player passes. One who is there must be near the ground and within 200 of the
        // middle, so a fall through the floor or a leap out of the map shows.
        Assert.True(World.TrsPlayer?.Position is null or { Y: > -0.5f and < 1.5f, X: > -200 and < 200, Z: > -200 and < 200 },
            $"He is at {World.TrsPlayer?.Position}");
        foreach (var type in Currencies)
            Assert.True(Has(type) is >= 0 and < AbsurdAmount, $"He has {Has(type)} of {type}");
    }

    /// <summary>A place for a value, a key of a text, or a number that is none.</summary>
    [GeneratedRegex(@"\{\d\}|^[A-Za-z]+_\w+$|NaN|Infinity|∞|-\d+:\d|:-\d|-\d+s")]
    private static partial Regex Gibberish();

    // Nothing is lost

    void Watch()
    {
        // When the logo goes, the save has been loaded and he has not yet spent anything, so this
        // is the moment to count.
        EventSystem.S.Register(EventID.OnHideLogoPanel, (_, _) => CountPossessions());
        foreach (var arrival in (EventID[])[EventID.OnWorldLoaded, EventID.OnFurnitureWorldLoaded])
            EventSystem.S.Register(arrival, (_, _) => complaint ??= UIMgr.S.FindPanels<DialogPanel>() is [var window, ..]
                ? $"{window.uiName} has come along into another world" : null);
    }

    void CountPossessions()
    {
        var now = Possessions();
        // Having more is fine, having less is not: 5 before and 3 now is a complaint, and a thing
        // that is gone counts as 0.
        foreach (var (thing, amount) in owned ?? [])
            if (now.GetValueOrDefault(thing) < amount)
                complaint ??= $"He quit with {amount} of {thing}, and has {now.GetValueOrDefault(thing)}";
        // From here on he may spend again, so the old figures must not be compared a second time.
        owned = null;
    }

    void Close()
    {
        App.Close();
        // Without loaded data there is nothing to compare or to count.
        if (WorldInfoMgr.data == null)
            return;
        IsOnDisk<WorldData>();
        IsOnDisk<GameData>();
        IsOnDisk<HometownData>();
        // Figures that no start has confirmed yet are kept: if he quits again before the logo has
        // gone, the older ones still have to be met.
        owned ??= Possessions();
    }

    static void IsOnDisk<T>() where T : IDataClass, new()
    {
        // Both sides are written by the same writer, so the comparison is about the content and
        // not the layout of the file. Data that was not loaded is passed over.
        if (DataClassHandler<T>.data is { } root)
            Assert.Equal(RecordJson.Write(root),
                RecordJson.Write(SerializeHelper.DeserializeJson<T>(DataClassHandler<T>.GetDataFilePathByType(typeof(T)), true, new())));
    }

    static Dictionary<string, long> Possessions()
    {
        // Coins belong to a map and are counted for each one below; the other currencies are the
        // same everywhere.
        var all = Currencies.Where(type => type != ItemTypeEnum.Coin).ToDictionary(type => $"{type}", Has);
        // On the current map the coins come from the player's purse, on the others from the record
        // of the map.
        foreach (var map in Maps.lstPlayedMapIndex.Where(map => map != MapData.FurnitureWorld))
            all[$"coins on map {map}"] = map == Maps.curMapIndex ? Has(ItemTypeEnum.Coin) : Maps.mapCoinData.GetMapCoinsData(map).coin;
        foreach (var map in Maps.lstPlayedMapIndex)
        {
            foreach (var building in Maps.GetMapBuildingData(map).lstBuildingLockData)
                all[$"building {building.index} on map {map}"] = building.unlocked;
            foreach (var upgrade in Maps.GetMapUpgradeData(map).lstUpgradeInfo)
                all[$"upgrade {upgrade.id} on map {map}"] = upgrade.level;
        }
        return all;
    }

    // Nothing is stuck

    /// <summary>He closes what is open and follows the guides, and then the game is his again.</summary>
    void CalmDown()
    {
        Note("calms down");
        LetGo();
        // Each call looks for one obstacle and does something about it, so the loop itself is the
        // way out. The text of the last one explains the failure after 60 tries.
        for (var tries = 0; !App.WantsToQuit && FindObstacle() is { } obstacle; tries++)
        {
            Assert.True(tries < 60, obstacle);
            Inspect();
        }
    }

    /// <summary>Does something about the first thing that keeps him from playing. None if there is nothing.</summary>
    string? FindObstacle()
    {
        // The workers get the time that they would have beside a window.
        if (hasWorkers)
            Thread.Sleep(IsPlaying() ? 10 : 300);
        Frames(10, 0.05);
        // The order of these checks matters. Those further down rely on the ones before: the
        // buttons can be tried only once the world is there and no window covers it.
        if (UIMgr.S.FindPanel(UIID.DigGamingPanel) != null && UIMgr.S.FindPanel(UIID.CrossPanel) == null)
        {
            GoBack();
            return "The digging ground does not let him go";
        }
        if (!IsPlaying())
            return "The world does not come";
        if (GuideTalkPanel.S is { m_BtnOK: { Object.IsActive: true } ok } && Press(ok))
            return "The talk does not end";
        if (!SeesWorld)
        {
            GoBack();
            return "A window does not close";
        }
        if (GameCamMgr.S.m_IsCamMove)
            return "The camera does not come back";
        if (!CanWalk())
            return "He cannot walk";
        // The settings serve as a trial: the button must get the touch, the panel must be wanted,
        // and then it is closed again.
        if (!Press(((GamingPanel)UIMgr.S.FindPanel(UIID.GamingPanel)!).m_BtnSetting))
            return $"{NameOf(Touches.Pointer.Hit?.Object ?? World.Object)} is in the way of the buttons";
        if (!UIMgr.S.IsPanelWanted(UIID.SettingPanel))
            return "The buttons do not answer";
        Play(0.4);
        GoBack();
        // The game must be fast exactly while a boost is left. Twice the pace without a boost is
        // wrong, and so is the normal pace with 30 left; slower than normal is wrong in either
        // case.
        if (Clock.Scale > 1 != WorldInfoMgr.data.boostData.boostLeftTime > 0 || Clock.Scale < 1)
            return $"The game runs at {Clock.Scale} times its pace";
        // Sound has to match its setting both ways. For music, it is enough that some source plays
        // while it is switched on.
        if (Audio.SoundVolume > 0 != AudioMgr.S.isSoundEnable || !Scenes.FindComponents<AudioSource>()
            .Exists(source => source is { IsMusic: true, IsPlaying: true }) && AudioMgr.S.isMusicEnable)
            return "The game is silent";
        // The value is the cosine of the angle between the view and the way to the player; 0.99
        // allows about 8 degrees.
        if (GameCamMgr.S.mainCam!.Transform is var camera
            && Vector3.Dot(camera.Forward, Vector3.Normalize(Player.Transform.Position - camera.Position)) < 0.99f)
            return "The camera has lost him";
        // A missing bar fails too, as null differs from both true and false.
        if ((UIMgr.S.FindPanel(UIID.BottomBarPanel) as BottomBarPanel)?.m_GoAll.IsActive != (Maps.curMapIndex != MapData.FurnitureWorld))
            return "The tabs do not fit the world";
        if (Scenes.FindComponents<UpgradeEntry>().Exists(bubble => bubble.m_Icon.Object.IsActive && !IsInWindow(PlaceOf(bubble.m_Click))))
            return "The bubble with the upgrades is out of reach";
        if (Hand is { } hand && !IsInWindow(Interface.ToScreen(hand.GetHandPos())))
            return "The hand points out of the window";
        return null;
    }

    /// <summary>False if something else gets the touch.</summary>
    static bool Press(Button button)
    {
        var place = PlaceOf(button);
        // Down and up arrive before the next frame, like a very quick tap. What was pressed is
        // read two frames later, and a third frame follows before the answer is given.
        Input.ReportPointer(place, 0, true);
        Input.ReportPointer(place, 0, false);
        Frames(2);
        var isHit = Touches.Pointer.Pressed?.Object.GetAbove<Button>() == button;
        Frames(1);
        return isHit;
    }

    /// <summary>
    /// The four ways are tried in turn until one moves him by more than 0.8, so a wall on one side
    /// does no harm. The player is looked up again after the push, as he may be gone by then.
    /// </summary>
    static bool CanWalk() => Array.Exists([Vector2.UnitX, -Vector2.UnitX, Vector2.UnitY, -Vector2.UnitY], way =>
    {
        var place = World.TrsPlayer?.Position;
        Push(way);
        return place is { } from && World.TrsPlayer is { } player && Vector3.Distance(from, player.Position) > 0.8f;
    });
}
