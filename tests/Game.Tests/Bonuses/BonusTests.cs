/*
 * Checks the rules behind the bonuses without their windows: boosts, drop boxes, gems, rented
 * bikes, prices and daily signing. The tests change the saved data or call the managers, let time
 * pass, and look at data, scene and events. Play runs game time, while shifting the calendar
 * stands for time during which the game was closed or a day went by. Prices depend on what is
 * sold, so tests that need a value call SellLogs first; it restarts the game and must come before
 * other changes.
 */
using System;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class BonusTests : YardTest
{
    const int Yard = 101;

    static BonusData Bonus => PlayerInfoMgr.data.bonusData;
    static long Gems => PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Gem);
    static int Boxes => Scenes.FindComponents<CoinDropBoxCtrller>().Count;

    static void SellLogs()
    {
        RestartWith(Yard);
        // Goes from the yard's soil to the vehicle that sells its goods and unlocks that one's
        // income. Until something is sold, the bonuses reckoned from the best price are 0.
        Maps.GetCurMapUpgradeData().AddUpgradeItem(TDVehicleConfTable.GetData(TDSoilConfTable.GetData(Yard)!.sellId)!.incomeUpId);
    }

    [Fact]
    public void A_boost_speeds_the_game_up_for_its_time_also_while_the_game_is_closed()
    {
        var switches = Listen(EventID.OnBoostStateChange);
        WorldInfoMgr.data.boostData.AddBoostTime(120);
        Play(100);
        Assert.Equal((1.5f, 1), (Clock.Scale, switches.Count));
        // 125 seconds in all are past the 120 that were added, so the second switch is the one
        // back to normal speed.
        Play(25);
        Assert.Equal((1, 2), (Clock.Scale, switches.Count));
        WorldInfoMgr.data.boostData.AddBoostTime(120);
        Restart();
        Assert.Equal(1.5f, Clock.Scale);
        Clock.ShiftCalendar(TimeSpan.FromSeconds(130));
        // The time away is longer than the boost. It is taken off at the restart, which must find
        // nothing left and normal speed.
        GameplayMgr.S.StartTimeRecord();
        Restart();
        Assert.Equal((0, 1), (WorldInfoMgr.data.boostData.boostLeftTime, Clock.Scale));
    }

    [Fact]
    public void A_drop_box_comes_waits_half_a_minute_and_comes_again()
    {
        SellLogs();
        // As in a new game, where nothing was sold yet when the world began.
        Bonus.leftBonusTime = -1;
        DataRecord.S.SetBool(GuideMgr.GetGuideKey(Define.KEY_FINISH_GUIDE_INDEX), true);
        Play(80);
        Assert.Equal(0, Boxes);
        Play(12);
        Assert.Equal(1, Boxes);
        Assert.InRange(Vector3.Distance(Scenes.FindComponent<CoinDropBoxCtrller>()!.Transform.Position, Player.Transform.Position), 0, 6);
        // It does not vanish while a window hides it, or under the eyes of whoever stands at it.
        UIMgr.S.OpenPanel(UIID.StatsPanel);
        // Longer than the half minute a box waits, as is the time spent standing beside it below.
        Play(40);
        UIMgr.S.ClosePanelAsUIID(UIID.StatsPanel);
        Play(1);
        Assert.Equal(1, Boxes);
        StandAt(Scenes.FindComponent<CoinDropBoxCtrller>()!.Transform.Position, 40);
        Assert.Equal(1, Boxes);
        // Nine away is far enough to be gone from it. Its time was up long before, so a few
        // seconds are enough, and a box that vanishes is not counted as taken.
        StandAt(Scenes.FindComponent<CoinDropBoxCtrller>()!.Transform.Position + 9 * Vector3.UnitX, 4);
        Assert.Equal((0, 0), (Boxes, Bonus.dailyCount));
        Play(90);
        Assert.Equal(1, Boxes);
        // He takes it.
        Bonus.AddDailyCount();
        BonusMgr.S.CleanBox();
        Frames(1);
        Assert.Equal((0, 1), (Boxes, Bonus.dailyCount));
        // With 30 taken the day is over: two minutes, more than the usual wait, bring no further
        // box.
        Bonus.dailyCount = 30;
        Play(120);
        Assert.Equal(0, Boxes);
    }

    [Fact]
    public void Nothing_runs_twice_as_fast_after_a_visit_to_the_digging_ground()
    {
        // Starts the managers again, as coming back to the yard does. If that added a second
        // timer, 50 seconds would use up the whole boost of 100.
        BonusMgr.S.Init();
        TaskMgr.S.Init();
        PromotionMgr.S.Init();
        WorldInfoMgr.data.boostData.AddBoostTime(100);
        Bonus.SetGemProviderState();
        Bonus.GetGemProvideBonus();
        Play(50);
        Assert.Equal(50, WorldInfoMgr.data.boostData.boostLeftTime, 2f);
        Assert.Equal(2, Bonus.gemProvideCount);
        BonusMgr.S.TakeBonusGemProvided();
        // Taking again finds nothing left, so two gems stay two.
        BonusMgr.S.TakeBonusGemProvided();
        Assert.Equal(2, Gems);
    }

    [Fact]
    public void A_rented_bike_goes_back_after_three_minutes_and_a_bought_one_stays()
    {
        var rides = Listen(EventID.OnPlayerRide);
        BonusMgr.S.RentBike();
        Play(170);
        // The first argument says whether he rides. After 170 seconds the bike is still his, after
        // 190 it is gone.
        Assert.Equal([true], rides.Select(args => args[0]));
        Play(20);
        Assert.Equal([true, false], rides.Select(args => args[0]));
        BonusMgr.S.RentBike();
        IapRewardMgr.S.GetReward("1002", free: false);
        Play(200);
        // Buying during the rent reports a ride once more, and no false follows although more than
        // three minutes pass.
        Assert.Equal([true, false, true, true], rides.Select(args => args[0]));
    }

    [Fact]
    public void Bonuses_are_counted_in_the_best_price()
    {
        Assert.Equal((0, 0), (BonusMgr.S.GetExtraBonus(), BonusMgr.S.GetFurnitureBonus(10)));
        SellLogs();
        var price = FarmMgr.S.GetMostValuableItemPrice();
        Assert.Equal((8 * price, 10 * price, 40 * price),
            (BonusMgr.S.GetExtraBonus(), BonusMgr.S.GetUpgradeBonusReward(), BonusMgr.S.GetTimeBonus(240)));
    }

    [Fact]
    public void Eight_days_can_be_signed_and_each_is_paid_once_more_for_an_ad()
    {
        SellLogs();
        var signs = PlayerInfoMgr.data.signData;
        for (var day = 0; day < 8; day++)
        {
            Assert.True(signs.CanSign());
            signs.DoSign();
            Assert.False(signs.CanSign());
            // A new day needs both: the calendar goes on, and the daily data are reset, as signing
            // is allowed once between resets.
            Clock.ShiftCalendar(TimeSpan.FromDays(1));
            PlayerInfoMgr.data.ResetDailyData();
        }
        Assert.False(signs.CanSign());
        Assert.Equal((20 + 40 + 120, 3), (Gems, PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.AdTicket)));
        Assert.True(Maps.commonMgrData.GetMgrData(Yard)!.ticket > 0);
        // Days count from 0, so 7 is the eighth. It is paid once although it is asked for twice; 8
        // and -1 lie outside and bring nothing.
        foreach (var day in (int[])[7, 7, 8, -1])
            EventSystem.S.Send(EventID.OnDoSignAgain, day);
        Assert.Equal(20 + 40 + 120 + 120, Gems);
    }
}
