/*
 * Taps through the railway's panels in a seasoned save and compares ore, gems, seats and levels
 * after each purchase. Enter has to come first: it starts the game at a window size, hands out ore
 * and manager tickets, and waits for the main panel. Look takes pictures on the way, named after
 * the step and the width that Enter stored.
 */
using System.Linq;
using Quillmar.Engine;
using Quillmar.Game;
using Quillmar.Tests;
using Tolvane;

namespace Quillmar.Play;

/// <summary>What the player does on the railway's screen with his purse, his mines and his managers.</summary>
public class RailwayScreenTests : SeasonedGame
{
    static RailwayData Railway => RailwayInfoMgr.data;
    /// <summary>
    /// The manager in each of the wagons 1 to 4: -1 is an empty seat, 0 a wagon that is not there
    /// yet.
    /// </summary>
    static int[] Seats => [.. Enumerable.Range(1, 4).Select(wagon => Railway.wagonData.GetWagonInfo(wagon)!.settleId)];

    string size = "";

    void Look(string name)
    {
        // Gives a panel time to settle before the picture is taken.
        Play(0.6);
        Album.Take($"rail-{name}-{size}");
    }

    void Enter(int width, int height)
    {
        size = $"{width}";
        StartSeasoned(width, height);
        PackMgr.S.AddPlayerItem(1000, ItemTypeEnum.Ore);
        // One ticket for each of the first five managers, so that there are more of them than
        // seats.
        foreach (var manager in TDManagerConfTable.dataList.Take(5))
            Maps.commonMgrData.AddMgrTickets(manager.id, 1);
        Tap(UIID.GamingPanel, "m_BtnRailway");
        Until(() => IsOpen(UIID.RailwayMainPanel) && !IsOpen(UIID.CrossPanel));
        Look("main");
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(600, 1000)]
    public void Ore_buys_wagons_and_mines(int width, int height)
    {
        Enter(width, height);
        // The second tap of two comes too early.
        Tap(UIID.RailwayMainPanel, "RailwayUpgradeItem_3/m_BtnUpgrade");
        Tap(UIID.RailwayMainPanel, "RailwayUpgradeItem_3/m_BtnUpgrade");
        // One price of 300 and one level: the second tap neither paid nor bought.
        Assert.Equal((700, 1), (Has(ItemTypeEnum.Ore), Railway.upgradeData.GetItemInfo(3).level));
        Look("bought");

        Tap(UIID.RailwayMainPanel, "m_BtnMiner");
        Look("mines");
        Tap(UIID.RailwayMinePanel, "RailwayMinePanelItem_1/m_BtnClick");
        Look("mine");
        Tap(UIID.RailwayMineUpgradePanel, "m_BtnUpgrade");
        Look("mine-digging");
        PressBack();
        Look("mines-digging");
        Tap(UIID.RailwayMinePanel, "RailwayMinePanelItem_1/m_BtnClick");
        Look("mine-boost");
        Tap(UIID.RailwayMineBoostPanel, "m_BtnAd");
        SitOutAd();
        Tap(SDKUI.AdCard, "m_BtnTake");
        Play(2);
        // The boost finishes the level, and its panel closes by itself.
        Assert.Equal((1, false), (Railway.mineData.GetItemInfo(1).lvl, IsOpen(UIID.RailwayMineBoostPanel)));
        Look("mine-open");

        // Whatever happens now, what was paid and what was bought belong together.
        var (now, ore) = (Clock.WallTime, Has(ItemTypeEnum.Ore));
        Kill();
        Start(now);
        // The kill comes right after the purchases, so they must already be in the save.
        Assert.Equal((1, 1), (Railway.upgradeData.GetItemInfo(3).level, Railway.mineData.GetItemInfo(1).lvl));
        Assert.InRange(Has(ItemTypeEnum.Ore), 650, ore + 20);
    }

    [Fact]
    public void Managers_take_the_first_free_seat()
    {
        Enter(1280, 720);
        Tap(UIID.RailwayMainPanel, "m_BtnMgr");
        Look("seats");
        var managers = TDManagerConfTable.dataList.Take(5).Select(manager => manager.id).ToArray();
        // Four taps for three seats: the last one must change nothing.
        for (var i = 0; i < 4; i++)
        {
            Tap(UIID.RailwaySettlePanel, "m_GroupIdle/m_BtnClick");
            Play(0.2);
        }
        // There are three wagons.
        Assert.Equal([managers[0], managers[1], managers[2], 0], Seats);
        Look("seats-taken");

        // Index 1 is the second wagon. A tap on a taken seat frees it, and the next idle manager
        // fills that gap.
        TapSeat(1);
        Assert.Equal([managers[0], -1, managers[2], 0], Seats);
        Tap(UIID.RailwaySettlePanel, "m_GroupIdle/m_BtnClick");
        Assert.Equal([managers[0], managers[3], managers[2], 0], Seats);
        Assert.Equal(3, Scenes.FindComponents<WagonCtrller>().Count);
        PressBack();
        Look("managers");
    }

    [Fact]
    public void Who_leaves_while_he_sends_the_train_on_is_free_in_his_yard()
    {
        Enter(1280, 720);
        // With nothing left standing along the track the stage is over.
        foreach (var thing in Scenes.FindComponents<RailAroundItemCtrller>())
            thing.UpdateHp(0);
        Until(static () => RailwayMgr.S.isStageOver);
        Play(1);
        // The order matters: he is already leaving when the stage is finished, and the railway
        // must not pull him back.
        RailwayMgr.S.BackToMainGame();
        // As the window does that tells him of the stage.
        RailwayMgr.S.FinishMap();
        UIMgr.S.ClosePanelAsUIID(UIID.RailwayRewardPanel);
        Until(IsPlaying);
        Play(1);
        Assert.Equal((false, 1), (IsOpen(UIID.RailwayMainPanel), Railway.railwayMapIndex));
        var place = Player.Transform.Position;
        Hold(new(0, -1));
        Play(1);
        Release();
        Assert.NotEqual(place, Player.Transform.Position);
    }

    static void TapSeat(int index)
    {
        // A seat is found by its place in the list, not by a name, so the middle of its rectangle
        // is turned into a point on the screen and pressed there.
        var seat = Scenes.FindComponents<RailwaySettleMgrWagonItem>()[index].Object.RectTransform;
        Input.ReportPointer(seat.ToScreen(seat.Rect.Middle), 0, true);
        Frames(1);
        Input.ReportPointer(seat.ToScreen(seat.Rect.Middle), 0, false);
        Frames(2);
    }

    /// <summary>
    /// The price is 150. With one gem less nothing is paid, the tender stays empty and the panel
    /// stays open.
    /// </summary>
    [Theory]
    [InlineData(149, false)]
    [InlineData(150, true)]
    public void Gems_fill_the_tender(int gems, bool isEnough)
    {
        Enter(1280, 720);
        PackMgr.S.AddPlayerItem(gems - Has(ItemTypeEnum.Gem), ItemTypeEnum.Gem);
        // Empties the tender, so that holding the screen brings up the supply panel.
        Railway.AddFuelNum(-60);
        // Holding the land asks for coal.
        Input.ReportPointer(Interface.Pixels / 2, 0, true);
        Play(0.5);
        Input.ReportPointer(Interface.Pixels / 2, 0, false);
        Look($"supply-{gems}");
        Tap(UIID.RailwaySupplyPanel, "m_BtnBuy");
        Play(0.5);
        Assert.Equal(isEnough ? (0, 60, false) : (149, 0, true), (Has(ItemTypeEnum.Gem), Railway.fuelNum, IsOpen(UIID.RailwaySupplyPanel)));
    }
}
