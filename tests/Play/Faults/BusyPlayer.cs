/*
 * Runs a game without end that does random deeds between its frames, for somebody outside who
 * kills the process and compares what was kept. Earn starts the game, prepares a rich player,
 * prints "ready" and loops. Each deed is counted in the preferences before it is done, and
 * Rewards.Keep follows it. With a save go the note from Describe and a printed line from Tell,
 * both with the same count of deeds.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Threading;
using Quillmar.Content;
using Quillmar.Engine;
using Quillmar.Game;
using Tolvane;

namespace Quillmar.Play;

/// <summary>
/// Earns, buys, collects and travels without a pause, until somebody ends his game. With each save goes a note that
/// tells what all files hold at that moment.
/// </summary>
static class BusyPlayer
{
    public const string Note = "cache/0", Earned = "test_earned", Deeds = "test_deeds";

    /// <summary>Nothing else in the worlds that he visits pays or takes it.</summary>
    public const ItemTypeEnum Pay = ItemTypeEnum.Crystal;

    static readonly Random random = new();
    /// <summary>
    /// Rewards that have been promised and not yet paid, oldest first. The list lives in memory
    /// alone and starts empty with each process.
    /// </summary>
    static readonly List<OwedReward> owed = [];
    static bool isReady;
    static int deeds;

    public static void Earn()
    {
        EngineLog.Written += static (text, stack, kind) =>
        {
            // Line breaks become blanks, so that an error stays one line among the others that are
            // printed.
            if (kind >= LogKind.Error)
                Console.WriteLine($"{text} {stack}".Replace('\n', ' '));
        };
        Assets.IsImmediate = true;
        // The calendar moves on a day for each 20 deeds of all earlier runs: 45 deeds give 45 / 20
        // = 2 days.
        Clock.Simulate(new DateTime(2026, 5, 4, 12, 0, 0).AddDays(Preferences.GetInt(Deeds) / 20));
        Preferences.Set("IsGuide", 1);
        // Joined before the first scene opens. Until Prepare has finished, Describe answers with
        // an empty note.
        SavedGame.Join(new(Note, Describe) { Saved = Tell });
        FirstScene.Open();
        while (!PlayedGame.IsPlaying())
            GameLoop.Frame();
        Prepare();
        Assets.IsImmediate = false;
        Console.WriteLine("ready");
        while (true)
        {
            // About one frame in three brings a deed, and none comes while a world is changing.
            if (random.Next(3) == 0 && PlayedGame.IsPlaying())
                DoSomething();
            GameLoop.Frame();
            Thread.Sleep(1);
        }
    }

    static void Prepare()
    {
        foreach (var map in (int[])[1, 2])
            WorldInfoMgr.data.mapData.AddPlayLevel(map);
        // Buildings that are unlocked already are left as they are.
        foreach (var building in HometownMgr.S.dataSO!.buildConfs.Select(conf => HometownInfoMgr.data.buildData.GetData(conf.id))
            .Where(building => building.unlockState == 0))
            building.Unlock();
        PackMgr.S.AddPlayerItem(1_000_000, ItemTypeEnum.Coin);
        isReady = true;
    }

    /// <summary>There is none while the game starts: not everything is loaded yet.</summary>
    static string Describe()
    {
        // The count is remembered here, so that Tell prints the one that went into the note, even
        // if more deeds have followed.
        deeds = Preferences.GetInt(Deeds);
        return isReady ? $"{deeds} {string.Concat(((object?[])[WorldInfoMgr.data, PlayerInfoMgr.data, RailwayInfoMgr.data, HometownInfoMgr.data]).Select(RecordJson.Write))}" : "";
    }

    static void Tell() => Console.WriteLine($"deeds {deeds}");

    static void DoSomething()
    {
        Preferences.Set(Deeds, Preferences.GetInt(Deeds) + 1);
        // Three cases in eight promise a reward and two pay one, so debts tend to pile up. Where a
        // guard fails, as with nothing owed, the deed is counted but does nothing.
        switch (random.Next(8))
        {
            case 0 or 1 or 2:
                var amount = random.Next(1, 100);
                // The total grows by the same amount as the debt, and before Keep is called, so
                // the two can be compared later.
                Preferences.Set(Earned, Preferences.GetInt(Earned) + amount);
                owed.Add(Rewards.Owe(amount, Pay));
                break;
            case 3 or 4 when owed.Count > 0:
                Rewards.Pay(owed[0]);
                owed.RemoveAt(0);
                break;
            case 5:
                foreach (var building in HometownInfoMgr.data.buildData.lstDatas)
                    building.AddProdAmount();
                HometownMgr.S.TakeAllBuildProduction();
                break;
            case 6:
                var upgrades = WorldInfoMgr.data.mapData.GetCurMapUpgradeData().lstUpgradeInfo;
                if (upgrades.Count > 0)
                    upgrades[random.Next(upgrades.Count)].GetHandler(false,
                        WorldInfoMgr.data.mapData.curMapIndex)?.Upgrade(isFree: false, isCombine: false);
                IapRewardMgr.S.OnPurchaseSuccess("gems_1");
                break;
            case 7 when random.Next(10) == 0:
                FarmMgr.S.LoadMap(random.Next(3));
                break;
        }
        Rewards.Keep();
    }
}
