/*
 * Plays the lumber battle mostly by touches: chests, duels, rewards, upgrades and ranking.
 * EnterHub leads from the world to the inventory panel, GoToDuel from there to the poster with
 * gear of a chosen strength, and IsFreeAfterHub checks that he can leave and walk. The tests wait
 * with Until for a panel or a game state, then play a moment before they touch anything. Many sums
 * start from the 25 chests of a new player.
 */
using System;
using System.Text;
using Quillmar.Engine;
using Quillmar.Game;
using Quillmar.Tests;
using Tolvane;

namespace Quillmar.Play;

/// <summary>The lumber battle, from the button in the world to the prize and back.</summary>
public class BattleTests : PlayedGame
{
    static BattleData Data => BattleInfoMgr.data;
    static BattleChestData Chests => Data.chestData;

    /// <summary>
    /// A panel that is missing, still opening or already leaving does not count as open.
    /// </summary>
    static bool IsOpen(UIID panel) => UIMgr.S.FindPanel(panel) is { hasOpen: true, isLeaving: false };

    static void EnterHub()
    {
        // Adds experience in steps of 10 until world 0 has five stars, and only then touches the
        // battle button.
        while (Maps.GetMapStarLevel(0) < 5)
            Maps.mapStarData.AddMapExp(10, 0);
        Play(1);
        Tap(UIID.GamingPanel, "m_BtnBattle");
        Play(0.5);
    }

    /// <summary>Wears what is stronger, and breaks up the rest.</summary>
    static void OpenChest()
    {
        Tap(UIID.BattleInventoryPanel, "m_BtnOpenChest");
        Until(() => IsOpen(UIID.BattleEquipChangePanel));
        Play(0.4);
        // Read before the touch, which may put the find in its place.
        var worn = Data.equipmentData.GetPartEquipment(Chests.found!.partId);
        // An empty place takes whatever is found; a find of equal strength is given up.
        Tap(UIID.BattleEquipChangePanel, worn == null || Chests.found.str > worn.str ? "m_BtnTake" : "m_BtnGiveUp");
        Play(0.8);
    }

    [Fact]
    public void A_new_player_opens_six_chests_and_fights_by_touches_alone()
    {
        Start();
        EnterHub();
        for (var i = 0; i < 6; i++)
            OpenChest();
        // Each of the six finds ended as a worn piece or as experience, so both together make six.
        Assert.Equal(6, Data.equipmentData.lstEquipments.Count + BrokenUp);
        Tap(UIID.BattleInventoryPanel, "m_BtnBattle");
        Until(IsPosterShown);
        Play(0.3);
        Album.Take("battle-poster");
        Tap(UIID.BattleStartPanel, "m_BtnStart");
        Until(() => LumberBattleMgr.S.GameState == BattleGameState.Over, 40);
        Play(1);
        Album.Take("battle-fall");
        Until(() => IsOpen(UIID.BattleSettlePanel));
        Play(0.5);
        var (hasWon, chests) = (Data.battleLvl == 2, Chests.chestCount);
        // A win adds 3 chests to the 19 that are left, which makes 22.
        Assert.Equal(hasWon ? 25 - 6 + 3 : 25 - 6, chests);
        Tap(UIID.BattleSettlePanel, "m_BtnClose");
        Until(IsInHub);
        IsFreeAfterHub();
        // The same number as on the prize panel: closing it and going home pays nothing more.
        Assert.Equal((chests, hasWon ? 3 : 0), (Chests.chestCount, Has(ItemTypeEnum.Gem)));
    }

    /// <summary>
    /// Turns level and experience back into pieces, at one point each and five points a level:
    /// level 2 with 1 point means six.
    /// </summary>
    static int BrokenUp => Data.playerExp + 5 * (Data.playerLvl - 1);

    static bool IsPosterShown() => IsOpen(UIID.BattleStartPanel) && UIMgr.S.FindPanel(UIID.CrossPanel) == null;
    static bool IsInHub() => IsOpen(UIID.BattleInventoryPanel) && UIMgr.S.FindPanel(UIID.CrossPanel) == null;

    /// <summary>The player leaves the home of the battles and can walk.</summary>
    static void IsFreeAfterHub()
    {
        Play(0.5);
        // No duel may still be running once he is back in the hub.
        Assert.Equal(BattleGameState.Over, LumberBattleMgr.S.GameState);
        GoBack();
        Until(() => IsOpen(UIID.GamingPanel));
        Play(0.5);
        // That he moves shows that the panels no longer take his touches.
        var place = Player.Transform.Position;
        Hold(Vector2.UnitY);
        Play(0.5);
        Release();
        Assert.NotEqual(place, Player.Transform.Position);
    }

    /// <summary>He has gear with which he wins, and stands before the poster of the first duel.</summary>
    static void GoToDuel(int strength = 200, int stamina = 2000)
    {
        EnterHub();
        // Strength is given twice, as str and as dex, so a stronger player is also a faster one.
        Data.equipmentData.AddEquipment(new(1, 1, 1, 1, strength, stamina, strength, 0, 0, 0, 0));
        // As many as the first test opens before it fights.
        Chests.chestOpenCount = 6;
        // One chest more than a new player has, so the sums after a duel start from 26.
        Chests.AddChestCount(1);
        Tap(UIID.BattleInventoryPanel, "m_BtnBattle");
        // Twice.
        LumberBattleMgr.S.LoadBattleGround();
    }

    /// <summary>
    /// The order counts: the test compares moments with &gt; to see how far the duel has to go.
    /// </summary>
    public enum Moment { Curtain, Poster, FirstBlow, Fall, Prize }

    /// <summary>The back key always leads home, and nobody is paid twice.</summary>
    [Theory]
    [InlineData(Moment.Curtain, 0)]
    [InlineData(Moment.Poster, 0)]
    [InlineData(Moment.FirstBlow, 0)]
    [InlineData(Moment.Fall, 3)]
    [InlineData(Moment.Prize, 3)]
    public void Back_leads_home_from_every_moment_of_a_duel(Moment moment, int gems)
    {
        Start();
        GoToDuel();
        // Pressing back behind the curtain does not stop the duel from loading: the poster is
        // awaited all the same.
        if (moment == Moment.Curtain)
            GoBack();
        Until(IsPosterShown);
        Play(0.3);
        if (moment > Moment.Poster)
        {
            Tap(UIID.BattleStartPanel, "m_BtnStart");
            // The touch has already confirmed the start; this confirms it a second time.
            EventSystem.S.Send(EventID.OnBattleStartConfirm);
            var blows = 0;
            EventSystem.S.Register(EventID.OnBattleChopHit, (_, _) => blows++);
            Until(() => blows > 0);
        }
        // With the gear from GoToDuel he wins, so from the fall on the prize of 3 gems is his,
        // however he leaves.
        if (moment > Moment.FirstBlow)
            Until(() => LumberBattleMgr.S.GameState == BattleGameState.Over, 40);
        if (moment == Moment.Prize)
            Until(() => IsOpen(UIID.BattleSettlePanel));
        // Presses back until the hub is open, at most twelve times.
        for (var tries = 0; !IsInHub(); tries++)
        {
            Assert.True(tries < 12);
            GoBack();
        }
        IsFreeAfterHub();
        // Whoever got gems has also reached stage 2; otherwise he is still at stage 1 without any.
        Assert.Equal((gems, gems > 0 ? 2 : 1), (Has(ItemTypeEnum.Gem), Data.battleLvl));
    }

    static void SetFirstStage(int ground, int tree, int strength, int stamina, int speed)
    {
        // The row comes after three header lines, so the same names stand there three times. Stage
        // 1 is the only stage in this table.
        const string Head = "Id\tSceneId\tTreeHp\tOppoStr\tOppoSta\tOppoDex";
        TDBattleLevelConfTable.Parse(Encoding.UTF8.GetBytes(
            $"{Head}\n{Head}\n{Head}\n1\t{ground}\t{tree}\t{strength}\t{stamina}\t{speed}"));
    }

    [Fact]
    public void The_faster_one_begins_and_whoever_is_out_of_breath_rests()
    {
        Start();
        // Speed 101 against the player's 100 lets the opponent begin.
        SetFirstStage(ground: 1, tree: 1000, strength: 100, stamina: 150, speed: 101);
        // Three blows, then a rest; the opponent has breath for two.
        GoToDuel(strength: 100, stamina: 250);
        Until(IsPosterShown);
        Play(0.3);
        var turns = "";
        // Set by a hit, then read and cleared when the role has finished its turn. A turn without
        // a hit is a rest.
        var isBlow = false;
        EventSystem.S.Register(EventID.OnBattleChopHit, (_, _) => isBlow = true);
        EventSystem.S.Register(EventID.OnBattleRoleActioned, (_, args) =>
        {
            // The event brings only the id of an entity; the name of its object tells whether it
            // is the player.
            var isPlayer = ((EntityMonoBase)EntityMgr.S.FindEntityById(args.Int(0))!).Object.Name.StartsWith("Pre_ChopRole001");
            turns += (isPlayer, isBlow) switch { (true, true) => 'P', (true, false) => 'p', (false, true) => 'O', _ => 'o' };
            isBlow = false;
        });
        Tap(UIID.BattleStartPanel, "m_BtnStart");
        Until(() => turns.Length == 12, 20);
        // Capitals are blows, small letters rests. The opponent's turns alone read OOoOOo, the
        // player's PPPpPP: each rests as soon as his breath is used up, and can strike again after
        // it.
        Assert.Equal("OPOPoPOpOPoP", turns);
    }

    [Fact]
    public void Without_its_ground_a_duel_ends_before_it_begins()
    {
        Start();
        // There is no ground 9 to load, so he must see the message and come back to the hub
        // instead of waiting for a poster.
        SetFirstStage(ground: 9, tree: 700, strength: 48, stamina: 168, speed: 42);
        GoToDuel();
        Until(() => Sees("This world cannot open: one of its files is damaged. Installing the game again repairs it."));
        Until(IsInHub);
        IsFreeAfterHub();
    }

    [Fact]
    public void What_the_player_wears_is_praised_where_the_find_is_weaker()
    {
        Start();
        EnterHub();
        Tap(UIID.BattleInventoryPanel, "m_BtnBox");
        Until(() => IsOpen(UIID.BattleEquipChangePanel));
        Play(0.4);
        var panel = (BattleEquipChangePanel)UIMgr.S.FindPanel(UIID.BattleEquipChangePanel)!;
        // He wears nothing yet, so the first find is the better one.
        Assert.True(panel.m_InfoNew.m_ObjBest.IsActive);
        // Kept to recognise the picture of the recommended button later.
        var green = panel.m_BtnTake.Object.Get<Image>()!.Picture;
        Tap(UIID.BattleEquipChangePanel, "m_BtnTake");
        Play(1);

        var worn = Data.equipmentData.lstEquipments[0];
        // A find for the same place with 2 less strength and 1 more dex: better in one value, but
        // weaker on the whole.
        Chests.found = new(worn.partId, worn.lvl, worn.qualityLvl, 1, worn.str - 2, worn.sta, worn.dex + 1, 0, 0, 0, 0);
        Tap(UIID.BattleInventoryPanel, "m_BtnBox");
        Play(0.5);
        panel = (BattleEquipChangePanel)UIMgr.S.FindPanel(UIID.BattleEquipChangePanel)!;
        Assert.Equal((false, true), (panel.m_InfoNew.m_ObjBest.IsActive, panel.m_InfoCurrent.m_ObjBest.IsActive));
        // The recommendation has moved from taking to giving up.
        Assert.Same(green, panel.m_BtnGiveUp.Object.Get<Image>()!.Picture);
    }

    [Fact]
    public void Whoever_opens_a_chest_at_once_sees_its_find_once()
    {
        Start();
        LumberBattleMgr.S.EnterBattle();
        // Only five frames instead of the usual wait, so the chest is opened while the hub has
        // hardly appeared.
        Frames(5);
        OpenChest();
        Play(1);
        // Once he has decided, the panel must not come back with the same find.
        Assert.Equal((false, null), (IsOpen(UIID.BattleEquipChangePanel), Chests.found));
    }

    [Fact]
    public void The_last_chest_too_keeps_what_the_player_has_not_decided_about()
    {
        Start();
        EnterHub();
        // Leaves exactly one chest, whatever he had.
        Chests.AddChestCount(1 - Chests.chestCount);
        Tap(UIID.BattleInventoryPanel, "m_BtnOpenChest");
        Until(() => IsOpen(UIID.BattleEquipChangePanel));
        PressBack();
        Play(1);
        Assert.NotNull(Chests.found);
        // No chest is left, but the button still leads to the find that waits.
        Tap(UIID.BattleInventoryPanel, "m_BtnOpenChest");
        Play(0.5);
        Tap(UIID.BattleEquipChangePanel, "m_BtnGiveUp");
        Play(0.5);
        Assert.Null(Chests.found);
        // With neither chest nor find, the button for getting more chests can be touched.
        Tap(UIID.BattleInventoryPanel, "m_BtnGetChest");
    }

    [Fact]
    public void Better_chests_cost_scraps_and_a_wait_that_gems_end()
    {
        Start();
        EnterHub();
        // One piece short of the price of 100.
        Chests.AddChestPiece(99);
        Assert.False(IsUpgradeOffered());
        // Makes 250 in all: the upgrade takes 100 and leaves 150.
        Chests.AddChestPiece(151);
        Assert.True(IsUpgradeOffered());
        Tap(UIID.BattleInventoryPanel, "m_BtnUpChest");
        Play(0.5);
        Tap(UIID.BattleChestUpPanel, "m_BtnUpgrade");
        // He has scraps for another one, but no two at a time.
        Assert.Equal((150, 1, false), (Chests.chestPiece, Chests.chestLevel, IsUpgradeOffered()));
        // The wait is 300 seconds, of which a moment may have passed.
        Assert.InRange(Chests.GetLeftUpgradeSec(), 298, 300);
        // One gem too few, so the touch changes nothing; the next gem makes it work and all are
        // spent.
        PackMgr.S.AddPlayerItem(Define.BATTLE_BOOST_CHEST_UP_GEM - 1, ItemTypeEnum.Gem);
        Tap(UIID.BattleChestUpPanel, "m_BtnBoostGem");
        Assert.Equal(1, Chests.chestLevel);
        PackMgr.S.AddPlayerItem(1, ItemTypeEnum.Gem);
        Tap(UIID.BattleChestUpPanel, "m_BtnBoostGem");
        Assert.Equal((2, 0, 0), (Chests.chestLevel, Chests.GetLeftUpgradeSec(), Has(ItemTypeEnum.Gem)));
    }

    /// <summary>A badge says so.</summary>
    static bool IsUpgradeOffered() =>
        Scenes.FindComponents<RedpointListener_ChestPiece>().Exists(badge => badge.Object.GetBelow<Image>() != null);

    [Fact]
    public void More_chests_cost_gems_or_an_ad()
    {
        Start();
        EnterHub();
        Chests.AddChestCount(-25);
        PackMgr.S.AddPlayerItem(40, ItemTypeEnum.Gem);
        Tap(UIID.BattleInventoryPanel, "m_BtnGetChest");
        Play(0.5);
        Tap(UIID.BattleGetChestPanel, "m_BtnGemGet");
        // Exactly 40 gems are not enough, although the price is 40: with 41 he gets 20 chests and
        // keeps one gem.
        Assert.Equal((40, 0), (Has(ItemTypeEnum.Gem), Chests.chestCount));
        PackMgr.S.AddPlayerItem(1, ItemTypeEnum.Gem);
        Play(0.5);
        Tap(UIID.BattleGetChestPanel, "m_BtnGemGet");
        Assert.Equal((1, 20), (Has(ItemTypeEnum.Gem), Chests.chestCount));

        Play(0.5);
        Tap(UIID.BattleGetChestPanel, "m_BtnAdGet");
        Until(() => UIMgr.S.FindPanel(SDKUI.AdCard) != null);
        Play(0.5);
        Tap(SDKUI.AdCard, "m_BtnLeave");
        // Twice: the second touch meets what lies below the card.
        Until(() => UIMgr.S.FindPanel(SDKUI.AdDisplayer) == null);
        Tap(UIID.BattleGetChestPanel, "m_BtnAdGet");
        // Leaving the ad early brings no chests and uses up none of the supply.
        Assert.Equal((9, 20), (Chests.chestSupplyLeft, Chests.chestCount));
        Play(0.5);
        Tap(UIID.BattleGetChestPanel, "m_BtnAdGet");
        Until(() => UIMgr.S.FindPanel(SDKUI.AdCard) != null);
        // 160 frames of 0.1 seconds are 16 seconds, after which the card lets him take the reward.
        Frames(160, 0.1);
        Tap(SDKUI.AdCard, "m_BtnTake");
        Until(() => Chests.chestCount == 40, 2);
        Assert.Equal(8, Chests.chestSupplyLeft);
    }

    [Fact]
    public void An_ad_doubles_what_a_duel_paid_once()
    {
        Start();
        // He begins at stage 2, so the win leads to stage 3.
        Data.GoNextLevel();
        GoToDuel();
        Until(IsPosterShown);
        Play(0.3);
        Tap(UIID.BattleStartPanel, "m_BtnStart");
        Until(() => IsOpen(UIID.BattleSettlePanel), 40);
        Play(0.5);
        // One of the two tickets pays for the doubling, in place of a watched ad.
        PackMgr.S.AddPlayerItem(2, ItemTypeEnum.AdTicket);
        Tap(UIID.BattleSettlePanel, "m_BtnDouble");
        Until(IsInHub);
        // The prize of 3 gems and 3 chests is doubled once, on top of the 26 chests from before
        // the duel.
        Assert.Equal((3, 6, 25 + 1 + 6, 1), (Data.battleLvl, Has(ItemTypeEnum.Gem), Chests.chestCount, Has(ItemTypeEnum.AdTicket)));
    }

    [Fact]
    public void A_place_in_the_ranking_pays_once_a_day()
    {
        Start();
        EnterHub();
        // The reward for a day can be fetched only after the day has changed.
        Clock.ShiftCalendar(TimeSpan.FromDays(1));
        Tap(UIID.BattleInventoryPanel, "m_BtnRank");
        Play(0.5);
        Assert.Equal("50", TextOf(UIID.BattleRankPanel, "m_ItemPlayer/m_TxtRank"));
        Tap(UIID.BattleRankPanel, "m_BtnRewardDay");
        Play(0.5);
        Assert.Equal((6, 25 + 8), (Has(ItemTypeEnum.Gem), Chests.chestCount));
        Tap(UIID.BattleRankGetRewardPanel, "m_BtnBack");
        Play(0.5);
        // In its place lies the list of prizes.
        Tap(UIID.BattleRankPanel, "m_BtnListDay");
        Play(0.5);
        Assert.True(IsOpen(UIID.BattleRankRewardPanel));
        Assert.StartsWith("(time)0:", TextOf(UIID.BattleRankRewardPanel, "m_TxtTimeLeft"));
    }

    /// <summary>Also when the power fails, or he only closes the window: it waits in its chest until he has decided.</summary>
    [Fact]
    public void No_find_is_lost()
    {
        Start();
        EnterHub();
        Tap(UIID.BattleInventoryPanel, "m_BtnOpenChest");
        Play(0.3);
        var found = Chests.found!;
        Kill();
        Start();
        EnterHub();
        // Nobody touches the chest here: the hub shows the waiting find by itself.
        Until(() => IsOpen(UIID.BattleEquipChangePanel));
        Play(0.4);
        // The opened chest stays used after the kill, 24 of 25, and its find is the same one.
        Assert.Equal((24, found.partId, found.str), (Chests.chestCount, Chests.found!.partId, Chests.found.str));
        foreach (var close in (Action[])[GoBack, static () => Tap(UIID.BattleEquipChangePanel, "m_BtnClose")])
        {
            close();
            Play(0.5);
            // Closing is no decision: no pieces were paid and the find is still there.
            Assert.Equal((false, 0, found.str), (IsOpen(UIID.BattleEquipChangePanel), Chests.chestPiece, Chests.found.str));
            Tap(UIID.BattleInventoryPanel, "m_BtnOpenChest");
            Play(0.5);
            // Looking at the find again costs no further chest.
            Assert.Equal((true, 24), (IsOpen(UIID.BattleEquipChangePanel), Chests.chestCount));
        }
        Tap(UIID.BattleEquipChangePanel, "m_BtnTake");
        Assert.Equal((null, found.str), (Chests.found, Data.equipmentData.GetPartEquipment(found.partId)!.str));
    }
}
