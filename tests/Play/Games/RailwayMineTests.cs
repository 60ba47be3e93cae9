/*
 * Checks that a paid mine upgrade gives exactly one level, through absence, kill, pause and boost.
 * StartDigging brings each test to the same point, 600 seconds before the end, and the tests then
 * move the frame clock or the wall clock.
 */
using System;
using Quillmar.Engine;
using Quillmar.Game;
using Tolvane;

namespace Quillmar.Play;

/// <summary>What is paid for a mine comes, whatever happens meanwhile.</summary>
public class RailwayMineTests : PlayedGame
{
    const int Copper = 1, Level = 2;

    static RailwayMineItemInfoRecorder Mine => RailwayInfoMgr.data.mineData.GetItemInfo(Copper);
    static double Left => RailwayMgr.S.GetCurrentUpgradeLeftTime(Copper);

    /// <summary>A level that takes 900 seconds, of which 300 have passed.</summary>
    static void StartDigging()
    {
        Start();
        for (var i = 0; i < Level; i++)
            Mine.AddLvl();
        PackMgr.S.AddPlayerItem(1000, ItemTypeEnum.Ore);
        RailwayMgr.S.DoMineUpgrade(Copper);
        // 350 of the 1000 ore are spent.
        Assert.Equal((900, 650), (Left, Has(ItemTypeEnum.Ore)));
        // He cannot pay twice.
        RailwayMgr.S.DoMineUpgrade(Copper);
        // 3000 frames of 0.1 are 300 seconds, so 600 of the 900 remain.
        Frames(3000, 0.1);
        Assert.Equal(600, Left, 2.0);
    }

    [Theory]
    [InlineData(700, false, 1)]
    [InlineData(700, true, 1)]
    [InlineData(300, false, 0)]
    public void Miners_dig_on_while_the_player_is_away(int seconds, bool isKilled, int levels)
    {
        StartDigging();
        var now = Clock.WallTime;
        if (isKilled)
            Kill();
        else
            Quit();

        // 700 seconds away are more than the 600 left and give the level; 300 leave another 300.
        Start(now.AddSeconds(seconds));
        Assert.Equal(Level + levels, Mine.lvl);
        Assert.Equal(levels == 1 ? 0 : 300, Left, 30.0);
        // 400 seconds more finish what is left, and must not add a second level.
        Frames(4000, 0.1);
        Assert.Equal((Level + 1, 0, false), (Mine.lvl, Left, Mine.IsUpgrading()));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_pause_a_boost_and_a_restart_lose_no_level(bool restartsAtOnce)
    {
        StartDigging();
        RailwayMgr.S.PauseMine();
        Frames(2000, 0.1);
        Assert.Equal(600, Left, 2.0);
        RailwayMgr.S.ResumeMine();
        // The 200 seconds of the pause are credited on resuming: 600 - 200 = 400.
        Assert.Equal(400, Left, 2.0);

        // More than is left. The level itself comes with the next second.
        RailwayMgr.S.BoostMineTime(Copper);
        RailwayMgr.S.DoMineUpgrade(Copper);
        Frames(1);
        if (restartsAtOnce)
        {
            // The kill falls between the boost and the level it brings.
            var now = Clock.WallTime;
            Kill();
            Start(now);
        }
        Play(2.5);
        Assert.Equal((Level + 1, 0, false), (Mine.lvl, Left, Mine.IsUpgrading()));
    }
}
