/*
 * Tries out the counters and timers in the player's and the world's records: tutorial, signing in,
 * bonuses, gem workshop, boosts and digging. Time passes in three ways here. Some tests call the
 * tick method themselves, some move the calendar and then ask, and some let the game run with
 * Play. Heard empties the list of events, so each check sees just what came since the one before.
 */
using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class PlayerTests : RecordsTest
{
    static BonusData Bonuses => Player.bonusData;

    [Fact]
    public void The_tutorial_grants_each_thing_ten_times_and_counts_the_first_coins()
    {
        var guide = Player.guideData;
        for (var i = 0; i < 10; i++)
            Assert.True(guide.CheckCutCount());
        Assert.Equal((false, true), (guide.CheckCutCount(), guide.CheckPickCount()));
        // The sum stops growing once it is high enough: 4900 and 300 make 5200, and the last 300
        // is no longer added.
        foreach (var coins in (int[])[4900, 300, 300])
            guide.RecordPlayerCoin(coins);
        Assert.Equal(5200, guide.accumCoin);
    }

    [Fact]
    public void Signing_in_is_possible_once_a_day_and_eight_times_in_all()
    {
        for (var day = 0; day < 8; day++)
        {
            Assert.True(Player.signData.CanSign());
            Player.signData.DoSign();
            Assert.False(Player.signData.CanSign());
            Clock.ShiftCalendar(TimeSpan.FromDays(1));
            Player.ResetDailyData();
        }
        // signDay starts at 0, so the eighth signing falls on 7. It stays there after the last
        // reset, and signing is refused.
        Assert.Equal((false, 7), (Player.signData.CanSign(), Player.signData.signDay));
    }

    [Fact]
    public void The_play_time_never_goes_back()
    {
        // The times are text but have to be compared as numbers: as text "950" comes after "1000"
        // and would replace it.
        foreach (var time in (string[])["900", "1000", "950"])
            Player.SetLastPlayTime(time);
        Assert.Equal("1000", Player.lastPlayTimeString);
    }

    [Fact]
    public void The_next_drop_box_comes_after_its_time()
    {
        // Nothing is sold yet.
        Assert.Equal((false, -1), (Bonuses.CheckBonusTime(), Bonuses.leftBonusTime));
        Bonuses.AddDailyCount();
        Assert.Equal((85, 1), (Bonuses.leftBonusTime, Bonuses.dailyCount));
        Assert.Equal(["OnDailyBonusUpdate()"], Heard());
        void Pass(int seconds)
        {
            for (var i = 0; i < seconds; i++)
                Bonuses.OnTimerTick(i);
        }

        Pass(84);
        Assert.Empty(Heard());
        // One second is left of the 85. The other eight ticks must neither take the time below 0
        // nor tell of it again.
        Pass(9);
        Assert.Equal(0, Bonuses.leftBonusTime);
        Assert.Equal(["OnDailyBonusUpdate()"], Heard());

        // With 30 boxes already had today the time is set to 85 but does not run, so five ticks
        // leave it there.
        Bonuses.dailyCount = 30;
        Bonuses.ResetBonusTimeByOvertime();
        Pass(5);
        Assert.Equal(85, Bonuses.leftBonusTime);
    }

    [Fact]
    public void Bonuses_of_the_upgrade_panel_lock_the_next_for_longer()
    {
        List<int> locks = [];
        for (var i = 0; i < 5; i++)
        {
            Bonuses.AddUpgradeDailyCount();
            locks.Add(Bonuses.upgradeLeftBonusTime);
        }
        Assert.Equal([30, 60, 90, 120, 120], locks);
    }

    [Fact]
    public void The_shop_tells_once_of_each_thing_that_is_free()
    {
        Bonuses.SetFreeBonusTime();
        Bonuses.SetMgrFreeBonusTime();
        Assert.Equal((7200, 120), (Bonuses.GetShopFreeBonusLeftTime(), Bonuses.GetMgrFreeBonusLeftTime()));
        Bonuses.CheckShopBonusFree();
        Assert.Empty(Heard());
        // 130 seconds are enough for the manager bonus with its 120 but not for the shop bonus
        // with its 7200. Two hours later that one is free too, and each is told of by the first
        // check only.
        Clock.ShiftCalendar(TimeSpan.FromSeconds(130));
        Bonuses.CheckShopBonusFree();
        Bonuses.CheckShopBonusFree();
        Assert.Equal(["OnUpdateShopFree()"], Heard());
        Clock.ShiftCalendar(TimeSpan.FromHours(2));
        Bonuses.CheckShopBonusFree();
        Bonuses.CheckShopBonusFree();
        Assert.Equal(["OnUpdateShopFree()"], Heard());
    }

    [Fact]
    public void The_gem_workshop_makes_a_gem_every_twenty_seconds_until_it_is_full()
    {
        Assert.Equal(20, Bonuses.GetGemProvideBonus());
        void Pass(int seconds)
        {
            for (var i = 0; i < seconds; i++)
                Bonuses.CheckGemProvideCount();
        }

        Pass(100);
        Assert.Equal(0, Bonuses.gemProvideCount);
        Bonuses.SetGemProviderState();
        Pass(41);
        Assert.Equal(2, Bonuses.gemProvideCount);
        Pass(1000);
        Assert.Equal(20, Bonuses.GetGemProvideBonus());
        // One gem below the daily limit of 200, a thousand seconds that could fill the store bring
        // a single gem.
        Bonuses.dailyTotalGemProvideCount = 199;
        Pass(1000);
        Assert.Equal(1, Bonuses.gemProvideCount);
    }

    [Fact]
    public void A_boost_runs_out_once_while_the_game_is_open_or_closed()
    {
        var boost = World.boostData;
        Assert.Equal(600, boost.AddBoostTime(600));
        for (var i = 0; i < 100; i++)
        {
            Clock.ShiftCalendar(TimeSpan.FromSeconds(1));
            boost.TickTime();
        }
        // The 100 ticked seconds leave 500 and the 200 spent closed leave 300. If loading counted
        // the ticked seconds again, only 200 would be left.
        Restart(TimeSpan.FromSeconds(200));
        Assert.Equal(300, World.boostData.boostLeftTime);
        // The clock was put back.
        Restart(TimeSpan.FromDays(-1));
        Assert.Equal(300, World.boostData.boostLeftTime);
    }

    [Fact]
    public void The_fifth_boost_of_a_day_fills_it_up()
    {
        var boost = World.boostData;
        for (var i = 1; i <= 4; i++)
            Assert.Equal(i * 120, boost.AddBoostTime(120));
        // The tuple is evaluated from left to right, so dailySuperBoost is read after the fifth
        // boost has set it.
        Assert.Equal((43200, 1), (boost.AddBoostTime(120), boost.dailySuperBoost));
        boost.TickTime();
        Assert.Equal((43200, 5), (boost.AddBoostTime(120), boost.dailyBoostCount));
    }

    [Fact]
    public void The_digger_gets_its_energy_back()
    {
        var dig = Player.digData;
        List<string> told = [];
        // Heard listens to EventID alone, so the digger's own events need listeners of their own.
        foreach (var key in (DigEvt[])[DigEvt.OnDigEnergyForceUpdate, DigEvt.OnDigEnergyTick])
            EventSystem.S.Register(key, (_, args) => told.Add($"{key} {args.Int(0)}"));
        dig.SetEnergy(500);
        Clock.ShiftCalendar(TimeSpan.FromSeconds(150));
        dig.OnTimeCheck(1);
        // Energy comes in portions of 100 every 60 seconds: 150 seconds make two portions, with 30
        // seconds left until the next.
        Assert.Equal(["OnDigEnergyForceUpdate 600", "OnDigEnergyForceUpdate 700", "OnDigEnergyTick 30"], told);
        told.Clear();
        dig.SetEnergy(999);
        Clock.ShiftCalendar(TimeSpan.FromSeconds(60));
        dig.OnTimeCheck(1);
        // At exactly 60 seconds the wait stands at 0 but the portion has not come yet. It follows
        // within the next seconds and is cut to 1000, and the time is then cleared because nothing
        // is left to recover.
        Assert.Equal(["OnDigEnergyTick 0"], told);
        // Its own clock does the rest.
        Play(3);
        Assert.Equal((1000, ""), (dig.diggerEnergy, dig.lastRecoverEnergyTime));
        Assert.Equal("OnDigEnergyTick 0", told[^1]);
        // In autumn the clock is put back.
        dig.SetEnergy(500);
        // A start time that now lies an hour ahead must not hold the energy back: one portion
        // still comes within 64 seconds.
        Clock.ShiftCalendar(TimeSpan.FromHours(-1));
        Play(64);
        Assert.Equal(600, dig.diggerEnergy);
        dig.SetEnergy(1500);
        Assert.Equal("", dig.lastRecoverEnergyTime);
    }

    [Fact]
    public void Nobody_digs_on_credit()
    {
        Assert.True(Player.digData.AddMineCount(40));
        Assert.False(Player.digData.AddMineCount(-50));
        // This succeeds only if the refused -50 has taken nothing from the 40.
        Assert.True(Player.digData.AddMineCount(-40));
        Assert.Equal(0, Player.digData.diggerMineCount);
    }
}
