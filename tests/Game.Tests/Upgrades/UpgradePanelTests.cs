/*
 * Plays the upgrade window as the player meets it: he owns a building, gets coins, tickets or
 * gems, opens the window through Show or from the sign in the world, and taps its buttons while
 * Play lets game time pass. The outcome is read both from the labels and buttons and from the
 * game's own records behind them. Panel, Rows and Upgrade look their object up anew at each use,
 * so they follow whatever is open at that moment. Much hangs on the seconds between taps, so a
 * changed Play can turn a result round.
 */
using System;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class UpgradePanelTests : PaidPanelTest
{
    const int Yard = 101, Lumberjacks = 10101, Axes = 10103, Debarker = 1001, Speed = 100103;

    /// <summary>
    /// Null once the window has closed, and then the first member used throws; so Show has to come
    /// again after anything that closes it.
    /// </summary>
    static UpgradePanel Panel => (UpgradePanel)UIMgr.S.FindPanel(UIID.UpgradePanel)!;
    /// <summary>
    /// Rows stand in the order of the ids given to Show: with { Lumberjacks, Axes }, Rows[1] is
    /// Axes.
    /// </summary>
    static UpgradePanelItem[] Rows => [.. Panel.Object.GetAllBelow<UpgradePanelItem>()];
    static AbstractUpgradeHandler Upgrade(int id) => Maps.GetCurMapUpgradeData().GetUpgradeItem(id)!;

    static void Show(int[] upgrades, int building) => Open<UpgradePanel>(UIID.UpgradePanel, upgrades, building);

    [Fact]
    public void At_the_sign_of_his_yard_the_player_hires_a_lumberjack_who_goes_to_work()
    {
        Own(Yard);
        Give(30, ItemTypeEnum.Coin);
        StandAt(Building<RawItemWarehouseCtrller>(Yard).m_TriggerShow, 0.6);
        EventSystem.S.Send(EngineEventID.OnGuideIdChange, 4);
        Play(0.6);
        Tap(WorldNormalUIPanel.S.Object.GetAllBelow<UpgradeEntry>().Single(sign => sign.Object.Layer == Layers.UI).m_Click);
        Play(0.5);
        Assert.Equal(("Log Yard 1", 2), (Panel.m_TxtSrcName.Text, Rows.Length));
        Assert.Equal(("Lumberjacks", "(coin) 30"), (Rows[0].m_TxtName.Text, Rows[0].m_TxtCost.Text));
        Assert.Equal(("Hire", "Upgrade"), (Rows[0].m_TxtBtnDes.Text, Rows[1].m_TxtBtnDes.Text));

        Tap(Rows[0].m_BtnUpgrade);
        // The 30 coins are the whole price of level 2, so the purse ends at 0.
        Assert.Equal((0, 2, "Lv.2"), (Coins, Upgrade(Lumberjacks).GetCurrentLevel(), Rows[0].m_TxtLv.Text));
        Tap(Panel.m_BtnClose!);
        Play(0.5);
        Assert.False(IsOpen(UIID.UpgradePanel));
        var lumberjack = Assert.Single(EmployeeMgr.S.GetBuildingWorkers(Yard)!);
        // Gives him up to 60 * 0.5 = 30 seconds to reach a tree, and ends early once he chops.
        for (var i = 0; i < 60 && lumberjack.curUpperState != RoleStateEnum.Chopping; i++)
            Play(0.5);
        Assert.Equal(RoleStateEnum.Chopping, lumberjack.curUpperState);
    }

    [Fact]
    public void Taps_that_go_on_when_the_coins_have_run_out_take_no_ticket()
    {
        Own(Yard);
        Play(1.5);
        Give(30, ItemTypeEnum.Coin);
        Give(5, ItemTypeEnum.AdTicket);
        Show(new[] { Lumberjacks }, Yard);
        // The first tap spends the 30 coins on level 2. The other nine follow 0.6 s apart with an
        // empty purse, and must move neither the level nor the tickets.
        for (var i = 0; i < 10; i++)
        {
            Tap(Rows[0].m_BtnUpgrade);
            Play(0.6);
        }
        Assert.Equal((2, 5), (Upgrade(Lumberjacks).GetCurrentLevel(), Has(ItemTypeEnum.AdTicket)));
        // With the last 0.6 s of the loop this makes a pause of 1.2 s, after which a tap counts
        // again and costs a ticket.
        Play(0.6);
        Tap(Rows[0].m_BtnUpgrade);
        Assert.Equal((3, 4), (Upgrade(Lumberjacks).GetCurrentLevel(), Has(ItemTypeEnum.AdTicket)));
    }

    [Fact]
    public void Who_cannot_pay_watches_an_ad_now_and_then_or_is_told_why_not()
    {
        Own(Yard);
        Play(1.5);
        Give(0, ItemTypeEnum.Coin);
        Show(new[] { Lumberjacks, Axes }, Yard);
        // He can save for it instead.
        Assert.Equal(("(ad) Free", true, "(coin) 30"), (Rows[0].m_TxtCost.Text, Rows[0].m_GoPrice.IsActive, Rows[0].m_TxtPrice.Text));
        Give(5, ItemTypeEnum.AdTicket);
        Show(new[] { Lumberjacks, Axes }, Yard);
        Assert.Equal("(ticket) Free", Rows[0].m_TxtCost.Text);
        Play(1);
        Tap(Rows[0].m_BtnUpgrade, times: 3);
        Assert.Equal((2, 4), (Upgrade(Lumberjacks).GetCurrentLevel(), Has(ItemTypeEnum.AdTicket)));
        Play(6);
        // For half a minute there is no other one.
        Tap(Rows[1].m_BtnUpgrade);
        Play(0.3);
        Assert.Contains(Scenes.FindComponents<Label>(), label => label.Text == "You need a little more.");
        // With the 6 and 0.3 s before it, about 36 s have passed since the free upgrade, more than
        // the half minute that Axes has to wait.
        Play(30);
        Show(new[] { Lumberjacks, Axes }, Yard);
        Play(1);
        Tap(Rows[1].m_BtnUpgrade);
        Assert.Equal((2, 3), (Upgrade(Axes).GetCurrentLevel(), Has(ItemTypeEnum.AdTicket)));
    }

    [Fact]
    public void The_coins_for_an_ad_come_once_and_then_need_time()
    {
        Own(Yard);
        Give(9, ItemTypeEnum.AdTicket);
        Show(new[] { Lumberjacks, Axes }, Yard);
        // The wait grows by 30 s with each use and stays at 120, which is why 120 stands here
        // twice. Each wait is tested from both sides: 2 s before its end the button is off, 2 s
        // after it is on.
        foreach (var pause in new[] { 30, 60, 90, 120, 120 })
        {
            var (coins, tickets) = (Coins, Has(ItemTypeEnum.AdTicket));
            Tap(Panel.m_BtnGetCoin, times: 3);
            Assert.Equal((coins + BonusMgr.S.GetUpgradeBonusReward(), tickets - 1), (Coins, Has(ItemTypeEnum.AdTicket)));
            Play(pause - 2);
            Assert.False(Panel.m_BtnGetCoin.IsInteractable);
            Play(4);
            Assert.True(Panel.m_BtnGetCoin.IsInteractable);
        }
    }

    [Fact]
    public void A_building_leads_to_its_manager_only_once_managers_have_opened()
    {
        Own(Yard);
        DataRecord.S.SetBool(GuideMgr.GetGuideKey(Define.KEY_GUIDE_INDEX), true);
        foreach (var star in new[] { 1, 2 })
        {
            while (Maps.GetMapStarLevel(0) < star)
                Maps.mapStarData.AddMapExp(10, 0);
            Show(new[] { Lumberjacks }, Yard);
            Assert.Equal(star == 2, Panel.m_MgrInfo.Object.IsActive);
        }
        // The player's cabin has none.
        Show(new[] { 1, 2, 3 }, 10002);
        Assert.False(Panel.m_MgrInfo.Object.IsActive);
    }

    [Fact]
    public void A_star_needs_research_and_speed_and_is_paid_once()
    {
        Own(Yard, Debarker);
        Give(1000, ItemTypeEnum.Gem);
        while (Upgrade(Speed).GetCurrentLevel() < 8)
            Upgrade(Speed).Upgrade(isFree: true, isCombine: false);
        Show(new[] { Speed }, Debarker);
        Assert.Equal(["", "", "12", "17", "22"], Panel.m_TxtStarLvls.Select(label => label.Text));
        var research = WorldInfoMgr.data.researchData;
        research.itemData.ForceAddItem(101);

        // It makes room for the next window, and is back before that has gone.
        Tap(Panel.m_BtnBreak);
        Play(0.5);
        Assert.Equal(0, Panel.Object.Get<CanvasGroup>()!.Alpha);
        Tap(((UpgradeRetrofitPanel)UIMgr.S.FindPanel(UIID.UpgradeRetrofitPanel)!).m_BtnClose!);
        Play(0.1);
        Assert.InRange(Panel.Object.Get<CanvasGroup>()!.Alpha, 0.5f, 1);
        Play(0.5);

        // The first star costs 15 gems (1000 to 985) and the second 30 (985 to 955), though Buy
        // taps three times.
        Buy();
        Assert.Equal((1, 985, true), (Stars(), Has(ItemTypeEnum.Gem), Panel.m_BtnBreak.Object.IsActive));
        // The second star has a research of its own, and shows that it waits for it.
        Assert.True(Panel.m_BtnBreak is { LooksOff: true, Off: not null });
        // Without research 102 nothing is paid, yet the upgrade window is gone afterwards, so Show
        // must open it before the next Buy.
        Buy();
        Assert.Equal((1, 985, false), (Stars(), Has(ItemTypeEnum.Gem), IsOpen(UIID.UpgradePanel)));
        research.itemData.ForceAddItem(102);
        Show(new[] { Speed }, Debarker);
        Buy();
        Assert.Equal((2, 955, false), (Stars(), Has(ItemTypeEnum.Gem), Panel.m_BtnBreak.Object.IsActive));

        int Stars() => research.GetUpInfo(Debarker)!.GetCurLvl();

        // Needs an open upgrade window to start from. The retrofit window has to be gone at the
        // end whether the star was bought or refused.
        void Buy()
        {
            Tap(Panel.m_BtnBreak);
            Play(0.5);
            Tap(((UpgradeRetrofitPanel)UIMgr.S.FindPanel(UIID.UpgradeRetrofitPanel)!).m_BtnBreak, times: 3);
            Play(0.5);
            Assert.Null(UIMgr.S.FindPanel(UIID.UpgradeRetrofitPanel));
        }
    }
}
