/*
 * Checks the hometown's rules without its page: paying for buildings, production over time and the
 * effect of an absence. Requests go through the manager or an event, and results are read from the
 * building records, the town's goods and the player's coins. Goods of the town are kept apart from
 * what the player carries.
 */
using System;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class HometownTests : YardTest
{
    const int Well = 1, Bakery = 2, Beam = (int)ItemTypeEnum.WoodSquare;

    static HometownBuildingInfoRecorder Record(int id) => HometownInfoMgr.data.buildData.GetData(id);
    static HometownBuildingCtrller[] Town => [.. Scenes.FindComponents<HometownBuildingCtrller>()];

    static void Visit()
    {
        HometownMgr.S.MoveToHometown();
        Play(3);
        Assert.Equal(8, Town.Length);
    }

    [Fact]
    public void Buildings_are_paid_for_with_the_towns_goods_and_produce_from_then_on()
    {
        // One piece less than the 150 that the well costs, so the first attempt changes nothing.
        // With 11 more there are 160, and 10 remain; the second of the two calls costs nothing.
        HometownInfoMgr.data.resData.AddItem(149, Beam);
        Visit();
        HometownMgr.S.Try2UnlockBuilding(Well);
        Assert.Equal((0, 149L), (Record(Well).unlockState, HometownInfoMgr.data.resData.GetItemCount(Beam)));
        HometownInfoMgr.data.resData.AddItem(11, Beam);
        HometownMgr.S.Try2UnlockBuilding(Well);
        HometownMgr.S.Try2UnlockBuilding(Well);
        Assert.Equal((1, 10L), (Record(Well).unlockState, HometownInfoMgr.data.resData.GetItemCount(Beam)));

        var coins = Coins;
        EventSystem.S.Send(EventID.OnHometownBuildClick, Well);
        EventSystem.S.Send(EventID.OnHometownBuildClick, Well);
        // The first click takes the 400 coins that were ready, the second finds none.
        Assert.Equal(coins + 400, Coins);
        Record(Bakery).Unlock();
        // Just over the ten minutes of one production, which brings the well's next 400.
        Play(601);
        HometownMgr.S.TakeAllBuildProduction();
        Assert.Equal((coins + 800, 1L), (Coins, PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Gem)));

        HometownMgr.S.BackToMainGame();
        Play(2);
        Assert.Empty(Town);
        Assert.False(GameCamMgr.S.m_IsCamMove);
    }

    /// <summary>Ten minutes for each production, up to a night of them.</summary>
    [Theory]
    [InlineData(35 * 60, 4)]
    [InlineData(9000 * 60, 48)]
    [InlineData(-9000 * 60, 1)]
    public void A_long_absence_pays_what_was_produced_and_a_clock_put_back_costs_one_wait(int seconds, int productions)
    {
        Record(Well).Unlock();
        App.SetPaused(true);
        // Moved while paused, so the game meets the new time when it resumes.
        Clock.ShiftCalendar(TimeSpan.FromSeconds(seconds));
        App.SetPaused(false);
        Assert.Equal(productions * 400, Record(Well).prodAmount);
        if (seconds < 0)
        {
            // A normal wait of ten minutes counted from the return brings the second 400, in spite
            // of the clock.
            Play(605);
            Assert.Equal(800, Record(Well).prodAmount);
        }
    }
}
