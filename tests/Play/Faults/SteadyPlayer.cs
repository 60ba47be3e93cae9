using System;
using System.Diagnostics;
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Threading;
using Quillmar.Engine;
using Quillmar.Game;
using Quillmar.Tests;
using Tolvane;

namespace Quillmar.Play;

/// <summary>
/// Earns a little all the time, at the speed of a real game, until somebody ends it. After each frame he tells the time and what he has.
/// </summary>
abstract class SteadyPlayer : RailwayGame
{
    public static void Dig()
    {
        Start();
        World.LoadLittleGame();
        Until(static () => World.gameMode == RavazeRoveZide.LittleGame && UIMgr.S.FindPanel(UIID.CrossPanel) == null);
        Tap(UIID.DigGamingPanel, "m_BtnGuide");
        // To and fro, and down.
        Earn(static () => Hold(new(MathF.Sin((float)Clock.RealNow), -0.5f)));
    }

    public static void Ride()
    {
        StartRailway(managers: 5, level: 10);
        Earn(static () => MainThread.Post(static () =>
        {
            if (RailwayMgr.S.isStageOver)
                RailwayMgr.S.FinishMap();
        }));
    }

    /// <summary>His people do.</summary>
    public static void Work()
    {
        Start();
        DevelopedMap.Buy();
        Restart();
        Earn(static () => { });
    }

    static void Earn(Action act)
    {
        Assets.IsImmediate = false;
        var watch = Stopwatch.StartNew();
        for (var frame = 0; ; frame++)
        {
            // By now, what he had before he began has been saved again.
            if (frame == 200)
                Console.WriteLine("ready");
            act();
            Tell();
            // He does not notice how long he was frozen.
            var seconds = Math.Min(0.1, watch.Elapsed.TotalSeconds);
            watch.Restart();
            GameLoop.Frame(seconds);
            Tell();
            Thread.Sleep(13);
        }
    }

    static void Tell()
    {
        var belongings = Describe(
            RecordJson.Write(WorldInfoMgr.data), RecordJson.Write(PlayerInfoMgr.data), RecordJson.Write(RailwayInfoMgr.data));
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{Clock.RealNow} {belongings}"));
    }

    public static string Describe(params ReadOnlySpan<string> roots) =>
        Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(string.Concat(roots))));
}
