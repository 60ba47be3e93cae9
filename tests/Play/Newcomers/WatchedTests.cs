/*
 * Shows the guided player in a real window and keeps a log and pictures of what he meets. The test
 * opens or continues the save in the chosen folder and puts Show in the place of the usual frame.
 * Show steps the window, decides whether to draw, looks for news and sleeps to hold the speed.
 * Time is the game's clock and the stopwatch the real one, and the two must not be mixed.
 */
using System;
using System.Diagnostics;
using System.IO;
using System.Linq;
using System.Threading;
using Quillmar.Engine;
using Quillmar.Engine.Desktop;
using Quillmar.Game;
using Quillmar.Tests;
using Tolvane;

namespace Quillmar.Play;

/// <summary>
/// The new player in the real window, several times as fast as life, for people to look at. QUILLMAR_WATCH names the folder for the
/// pictures; there, too, lies the saved game, which the next run continues. QUILLMAR_WATCH_MINUTES (50), QUILLMAR_WATCH_SIZE
/// (1280x720) and QUILLMAR_WATCH_SPEED (10) change the show.
/// </summary>
public class WatchedTests : GuidedGame
{
    /// <summary>
    /// In seconds of the game, not of the one who watches.
    /// </summary>
    const double PictureSeconds = 20;
    /// <summary>Of the time, at most so much goes into drawing; the rest into playing.</summary>
    const double DrawingShare = 0.25;

    /// <summary>They are always there.</summary>
    static readonly UIID[] scenery =
    [
        UIID.GamingPanel, UIID.BottomBarPanel, UIID.WorldNormalUIPanel,
        UIID.WorldTopUIPanel, UIID.WorldUIPanel, UIID.GuideWordPanel, UIID.GuideTalkPanel,
    ];

    readonly Stopwatch clock = Stopwatch.StartNew();
    string folder = "", sight = "";
    GameWindow window = null!;
    double speed, drawingEnd, drawingTime, nextPicture = PictureSeconds;

    /// <summary>
    /// A variable that is set but empty counts as not set. The name is added to QUILLMAR_WATCH, so
    /// an empty name reads that variable itself.
    /// </summary>
    static string Setting(string name, string usual) =>
        Environment.GetEnvironmentVariable($"QUILLMAR_WATCH{name}") is { Length: > 0 } wanted ? wanted : usual;

    [Fact]
    public void The_new_player_is_watched()
    {
        folder = Setting("", "");
        Assert.SkipWhen(folder == "", "QUILLMAR_WATCH names no folder for the pictures");
        var temporary = DataFolder.Path;
        var size = Setting("_SIZE", "1280x720").Split('x').Select(int.Parse).ToArray();
        (Window, speed) = ((size[0], size[1]), double.Parse(Setting("_SPEED", "10")));
        // Must be set before the saved game is opened, or the run would not continue the one in
        // this folder.
        DataFolder.Path = Directory.CreateDirectory(Path.Combine(folder, "save")).FullName;
        using (window = new(new() { Size = Window }))
            try
            {
                OneFrame = Show;
                SavedGame.Open();
                Arrive(window);
                Tell();
                FollowUntil(() => Time > int.Parse(Setting("_MINUTES", "50")) * 60, int.MaxValue);
            }
            catch
            {
                // Taken here because the window is still open, and closes as soon as the exception
                // leaves the using block.
                Photograph("stuck");
                throw;
            }
            finally
            {
                // Both are shared with other tests and must be put back even after a failure. Quit
                // comes before the folder changes, while the game's own is still in place.
                OneFrame = GameLoop.Frame;
                Quit();
                DataFolder.Path = temporary;
            }
    }

    /// <summary>What he got, when, and what was left to spend.</summary>
    void Tell()
    {
        // The event carries an entity, so the building's id is looked up among the components in
        // the scene.
        EventSystem.S.Register(EventID.OnBuildingUnlock, (_, args) =>
            Write($"building {Scenes.FindComponents<BuildingCtrller>().Find(building => building.entityID == args.Int(0))?.buildingId}"));
        EventSystem.S.Register(EventID.OnUpgradeInfo, (_, args) =>
        {
            // Upgrades that cost nothing are left out of the log.
            if (args.Long(1) > 0)
                Write($"upgrade {args.Int(0)} for {args.Long(1)}");
        });
        EventSystem.S.Register(EventID.OnMapStarLevelUp, (_, _) => Write($"star level {Maps.GetMapStarLevel(0)}"));
        EventSystem.S.Register(EngineEventID.OnGuideIdChange, (_, args) => Write($"guide {args.Int(0)}"));
    }

    /// <summary>
    /// Minutes and seconds without a sign between, as it is also used in file names: 125.9 seconds
    /// give 0205.
    /// </summary>
    string Moment => $"{(int)Time / 60:00}{(int)Time % 60:00}";

    void Write(string text) =>
        File.AppendAllText(Path.Combine(folder, "log.txt"),
            $"{Moment} [{Has(ItemTypeEnum.Coin)} coins, {Has(ItemTypeEnum.Gem)} gems] {text}\n");

    void Show(double seconds)
    {
        var begin = clock.Elapsed.TotalSeconds;
        // With a share of a quarter the factor is 3: after a drawing that took 20 ms, at least 60
        // ms pass without one. The game itself steps on every frame.
        var isDrawn = begin - drawingEnd > drawingTime * (1 / DrawingShare - 1);
        window.Step(seconds, isDrawn);
        if (isDrawn)
            (drawingEnd, drawingTime) = (clock.Elapsed.TotalSeconds, clock.Elapsed.TotalSeconds - begin);
        // While neither the world nor the digging game is there, no pause is made, so loading runs
        // as fast as it can.
        if (!World.IsWorldReady && DigGameMgr.here == null)
            return;
        if (Clock.FrameCount % 6 == 0)
            LookAround();
        // At speed 10, 100 seconds of play should take 10 real ones. If only 9.5 have gone by, it
        // sleeps for half a second; if it is late, it doesn't wait.
        if (Time / speed - clock.Elapsed.TotalSeconds is > 0.001 and var early)
            Thread.Sleep(TimeSpan.FromSeconds(early));
    }

    /// <summary>What is new is complete a moment later.</summary>
    void LookAround()
    {
        // The sight is the open panels joined by "+", then a space and the hint. It is logged only
        // when it changes.
        var panels = Enum.GetValues<UIID>().Except(scenery).Where(panel => UIMgr.S.FindPanel(panel) is { hasOpen: true });
        var now = string.Join('+', panels) + (Hint == null ? "" : $" {Hint.ReplaceLineEndings(" ")}");
        if (now != sight)
        {
            sight = now;
            Write($"sees {sight}");
            nextPicture = Time + 0.7;
        }
        if (Time < nextPicture)
            return;
        nextPicture = Time + PictureSeconds;
        // Only the panels before the first space go into the name, cut to 60 characters, so the
        // hint stays out of it.
        Photograph(string.Concat(sight.Split(' ')[0].Take(60)));
    }

    void Photograph(string name)
    {
        // The last frame may not have been drawn, so the picture would otherwise show an older
        // moment.
        window.Redraw();
        window.SavePicture(Path.Combine(folder, $"{Moment}-{name}.png"));
    }
}
