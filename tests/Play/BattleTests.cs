/*
 * Plays the lumber battle from the button in the world to the prize and back, mostly by taps on
 * its panels. EnterHub raises the map to five stars and opens the battle's hub, OpenChest settles
 * one chest, and the test chains them with the duel. Each step waits until the next panel is open,
 * since a tap needs its panel to be there. Pictures go to the album on the way.
 */
using System.Linq;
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
    /// False for a panel that is missing or already on its way out, so a wait for it does not end
    /// on a closing window.
    /// </summary>
    static bool IsOpen(UIID panel) => UIMgr.S.FindPanel(panel) is { hasOpen: true, isLeaving: false };

    static void EnterHub()
    {
        // Experience comes in tens, and the level is read again after each portion, so the loop
        // stops at the first portion that reaches five stars.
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
        var worn = Data.equipmentData.GetPartEquipment(Chests.found!.partId);
        // An empty place takes whatever was found. Otherwise only a greater strength is taken: 50
        // against a worn 50 is given up.
        Tap(UIID.BattleEquipChangePanel, worn == null || Chests.found.str > worn.str ? "m_BtnTake" : "m_BtnGiveUp");
        Play(0.8);
    }

    [Fact]
    public void A_new_player_opens_six_chests_and_fights_by_touches_alone()
    {
        Start();
        EnterHub();
        Album.Take("hub");
        for (var i = 0; i < 6; i++)
            OpenChest();
        Album.Take("hub-6");
        Tap(UIID.BattleInventoryPanel, "m_BtnBattle");
        Until(() => IsOpen(UIID.BattleStartPanel) && UIMgr.S.FindPanel(UIID.CrossPanel) == null);
        Play(0.5);
        Album.Take("start");
        Tap(UIID.BattleStartPanel, "m_BtnStart");
        for (var i = 0; i < 12; i++)
        {
            Play(0.5);
            Album.Take($"duel-{i:00}");
        }
        // Six seconds have been played by now, 12 times 0.5, so a short duel may be over already.
        Until(() => LumberBattleMgr.S.GameState == BattleGameState.Over, 40);
        for (var i = 0; i < 5; i++)
        {
            Play(0.4);
            Album.Take($"end-{i:00}");
        }
        Until(() => IsOpen(UIID.BattleSettlePanel));
        Play(0.5);
        Album.Take("settle");
        Tap(UIID.BattleSettlePanel, "m_BtnClose");
        Until(() => IsOpen(UIID.BattleInventoryPanel) && UIMgr.S.FindPanel(UIID.CrossPanel) == null);
        Play(0.5);
        Album.Take("hub-after");
        GoBack();
        Until(() => IsOpen(UIID.GamingPanel));
        Play(0.5);
        Album.Take("world");
    }
}
