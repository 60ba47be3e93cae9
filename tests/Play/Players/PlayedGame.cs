using System;
using System.Linq;
using Quillmar.Content;
using Quillmar.Engine;
using Quillmar.Game;
using Quillmar.Tests;
using Tolvane;

namespace Quillmar.Play;

/// <summary>The whole game, without a window, played as a player does: through the joystick and through real touches.</summary>
public abstract class PlayedGame : GameTest
{
    static readonly DateTime noon = new(2026, 5, 4, 12, 0, 0);

    /// <summary>Nobody listens, and to make the music of a world takes longer than all the rest of a journey.</summary>
    static PlayedGame()
    {
        Assets.Register(typeof(GameContent).Assembly);
        foreach (var name in Assets.NamesOf<Sound>().Where(static name => name.StartsWith("bgm_")))
            Assets.Replace(name, () => new Sound(name, [new(name, new short[30 * AudioClip.Rate], 1)]));
    }

    protected static FarmMgr World => FarmMgr.S;
    protected static MapData Maps => WorldInfoMgr.data.mapData;
    protected static PlayerCtrller Player => World.player!;

    /// <summary>Cancels whatever the player walks to, waits for or is about to touch.</summary>
    protected static Func<bool>? Distracts { get; set; }

    protected static long Has(ItemTypeEnum type) => PackMgr.S.GetPlayerPackItemCurrent(type);

    protected static Vector3 PayPlace(BuildingCtrller plot) => plot.PayPlace;

    /// <summary>Until the logo has gone and the player can walk.</summary>
    /// <param name="guided">With the guides for new players; else nothing disturbs him.</param>
    protected static void Start(DateTime? now = null, bool guided = false)
    {
        Assets.IsImmediate = true;
        Launch(now ?? noon, guided);
        Until(IsPlaying);
    }

    /// <summary>The program starts; no frame has passed yet.</summary>
    protected static void Launch(DateTime now, bool guided)
    {
        Clock.Simulate(now);
        Preferences.Set("IsGuide", guided ? 0 : 1);
        FirstScene.Open();
    }

    /// <summary>The player can walk, and neither logo nor curtain hide his world.</summary>
    internal protected static bool IsPlaying() =>
        World.IsWorldReady && UIMgr.S.FindPanel(UIID.LogoPanel) == null && UIMgr.S.FindPanel(UIID.CrossPanel) == null;

    /// <summary>To another map or to the furniture town.</summary>
    protected static void GoTo(int map)
    {
        World.LoadMap(map);
        Frames(30);
        Until(IsPlaying);
        Assert.Equal(map, Maps.curMapIndex);
    }

    /// <summary>An orderly end.</summary>
    protected static void Quit()
    {
        App.Close();
        Statics.Reset();
    }

    /// <summary>The power fails.</summary>
    protected static void Kill() => Statics.Reset();

    protected static void Until(Func<bool> isTrue, double seconds = 30)
    {
        for (var end = Clock.RealNow + seconds; !isTrue(); Frames(1))
        {
            Assert.True(Clock.RealNow < end, $"Nothing came of it for {seconds} seconds. {Situation}");
            LookUp();
        }
    }

    static void LookUp()
    {
        if (Distracts?.Invoke() == true)
            throw new OperationCanceledException();
    }

    static string Situation => $"The player is at {(World.player is { } player ? player.Transform.Position : default)}, {Touches.Pointer.Hit?.Object.Name ?? "nothing"} under the pointer";

    /// <summary>Where the thumb lies and moves: neither on the bar, the buttons and the sign nor on what hangs over the player.</summary>
    static Vector2 Grip => Interface.Pixels * new Vector2(0.3f, 0.36f);

    /// <summary>Holds the joystick, x to the right and y away from the viewer, as far as 1.</summary>
    protected static void Hold(Vector2 way)
    {
        if (!Input.IsPointerHeld())
        {
            Input.ReportPointer(Grip, 0, true);
            Frames(1);
        }
        Input.ReportPointer(Grip + way * 120 * Interface.Scale);
    }

    protected static void Release()
    {
        Input.ReportPointer(Grip, 0, false);
        Frames(1);
    }

    /// <summary>Around all that stands in the way. Offers that open meanwhile are closed.</summary>
    /// <param name="isEnough">Ends the walk early.</param>
    protected static void WalkTo(Vector3 place, float near = 0.4f, Func<bool>? isEnough = null)
    {
        for (var ways = 1; !TryWay(place, near, isEnough, isLast: ways == 4); ways++) { }
        Release();
    }

    /// <summary>False if he gets no further: a scooter has carried him past a corner.</summary>
    static bool TryWay(Vector3 place, float near, Func<bool>? isEnough, bool isLast)
    {
        var turns = PathGrid.Current!.Find(Player.Transform.Position, place).Points.Skip(1).ToArray();
        foreach (var turn in turns)
        {
            // Who cuts a corner runs into what stands there.
            var reach = turn == turns[^1] ? near : MathF.Min(near, 0.3f);
            var (nearest, lastStep) = (float.MaxValue, Clock.RealNow);
            Vector3 Left() => (turn - Player.Transform.Position) with { Y = 0 };
            bool IsStuck() => !isLast && Clock.RealNow - lastStep > 3;
            Until(() =>
            {
                var camera = GameCamMgr.S.mainCam!.Transform;
                var (way, away) = (Vector3.Normalize(Left()), Vector3.Normalize(camera.Forward with { Y = 0 }));
                Hold(new(Vector3.Dot(way, camera.Right), Vector3.Dot(way, away)));
                if (Touches.IsOverInterface)
                    GoBack();
                // A joystick that was locked meanwhile wants a new grip.
                else if (Joystick.Find("Movement") is { IsHeld: false })
                    Release();
                if (Left().Length() < nearest - 0.1f)
                    (nearest, lastStep) = (Left().Length(), Clock.RealNow);
                return Left().Length() < reach || isEnough?.Invoke() == true || IsStuck();
            });
            if (IsStuck())
                return false;
        }
        return true;
    }

    protected static void GoBack()
    {
        Release();
        Input.ReportKey(Key.Escape, true);
        Frames(1);
        Input.ReportKey(Key.Escape, false);
        Play(0.5);
    }

    /// <summary>Touches a control where the player sees it. What lies over it gets the touch, and the test fails.</summary>
    /// <param name="control">Its name, or a path such as "row/button".</param>
    protected static void Tap<T>(T panel, string control) where T : struct, Enum
    {
        LookUp();
        var wanted = Find(panel, control);
        var area = wanted.RectTransform;
        var place = area.ToScreen(area.Rect.Middle);
        Input.ReportPointer(place, 0, true);
        Frames(1);
        var hit = Touches.Pointer.Pressed?.Object;
        Assert.True(IsBelow(hit, wanted) || hit?.Get<Button>() is { } button && button == wanted.GetAbove<Button>(),
            $"{hit?.Name ?? "Nothing"} was touched instead of {control}");
        Input.ReportPointer(place, 0, false);
        Frames(2);
    }

    protected static void PressBack()
    {
        Input.ReportKey(Key.Escape, true);
        Frames(1);
        Input.ReportKey(Key.Escape, false);
    }

    static bool IsBelow(SceneObject? at, SceneObject wanted) =>
        at != null && (at == wanted || IsBelow(at.Transform.Parent?.Object, wanted));

    protected static string TextOf<T>(T panel, string control) where T : struct, Enum => Find(panel, control).GetBelow<Label>()!.Text;

    /// <summary>What lies under the words of a guide though the player needs it now; none if all can be seen.</summary>
    protected static string? HiddenByHint
    {
        get
        {
            if (UIMgr.S.FindPanel(UIID.GuideWordPanel) is not GuideWordPanel { hasOpen: true, m_TranTalk: var board })
                return null;
            var (low, high) = (board.ToScreen(board.Rect.Low), board.ToScreen(board.Rect.High));
            if (UIMgr.S.FindPanel(UIID.GamingPanel) is GamingPanel { hasOpen: true } display && display.HasButtonIn(low, high))
                return "a button";
            if (!GameCamMgr.S.m_IsCamMove && Cameras.Main!.ToScreen(Player.Transform.Position) is var player && IsUnder(new(player.X, player.Y)))
                return "the player";
            return UIMgr.S.FindPanel(EngineUI.GuideHandPanel) is GuideHandPanel { hasOpen: true } hand
                && (IsUnder(Interface.ToScreen(hand.GetHandPos())) || IsUnder(Interface.ToScreen(hand.m_Button.Transform.Position))) ? "the hand" : null;

            bool IsUnder(Vector2 place) => place.X > low.X && place.X < high.X && place.Y > low.Y && place.Y < high.Y;
        }
    }

    /// <summary>It is open. As long as nobody has written its class, the attempt counts.</summary>
    protected void ExpectPanel(UIID panel)
    {
        if (CustomExtensions.GetTypeByName(panel.ToString()) == null)
            ExpectLog($"Not Find Panel Class In Prefab For Panel:{(int)panel}");
        else
            Assert.NotNull(UIMgr.S.FindPanel(panel));
    }

    /// <summary>The text stands on some control that is shown.</summary>
    protected static bool Sees(string text) =>
        Scenes.FindComponents<Label>().Exists(label => label.Text == text && label.Object.Layer != Interface.HiddenLayer);

    static SceneObject Find<T>(T panel, string control) where T : struct, Enum
    {
        var opened = UIMgr.S.FindPanel(panel);
        Assert.True(opened != null, $"{panel} is not open");
        var found = opened.Object;
        foreach (var name in control.Split('/'))
        {
            found = found.GetAllBelow<SceneComponent>().Find(part => part.Object.Name == name)?.Object;
            Assert.True(found != null, $"{panel} shows no {control}");
        }
        return found;
    }
}
