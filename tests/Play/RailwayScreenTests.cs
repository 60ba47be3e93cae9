/*
 * Walks through the railway's panels in a wide and a tall window and takes a picture of each
 * state. The steps build on one another: an upgrade is bought with ore, a mine is set to work, and
 * the same mine is opened again while it digs. Between steps the back key closes what is open, so
 * the order of taps and key presses must stay as it is.
 */
using System;
using System.Linq;
using Quillmar.Engine;
using Quillmar.Game;
using Quillmar.Tests;
using Tolvane;

namespace Quillmar.Play;

/// <summary>What the player does on the railway's screen with his purse, his mines and his managers.</summary>
public class RailwayScreenTests : SeasonedGame
{
    const int Copper = 1, Yard = 101, Debarker = 1001;

    static RailwayData Railway => RailwayInfoMgr.data;
    static RailwayMineItemInfoRecorder Mine => Railway.mineData.GetItemInfo(Copper);

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(600, 1000)]
    public void All_of_the_screen_can_be_used(int width, int height)
    {
        StartSeasoned(width, height);
        PackMgr.S.AddPlayerItem(1000, ItemTypeEnum.Ore);
        UIMgr.S.OpenPanel(UIID.RailwayMainPanel);
        Play(1);
        // The width is in the name so that the two runs do not overwrite each other's pictures.
        Album.Take($"rail-main-{width}");

        Tap(UIID.RailwayMainPanel, "RailwayUpgradeItem_3/m_BtnUpgrade");
        Tap(UIID.RailwayMainPanel, "RailwayUpgradeItem_3/m_BtnUpgrade");
        // Both taps together have cost 300 of the 1000 ore and left the upgrade at level 1.
        Assert.Equal((700L, 1), (Has(ItemTypeEnum.Ore), Railway.upgradeData.GetItemInfo(3).level));
        Play(0.3);
        Album.Take($"rail-main-bought-{width}");

        Tap(UIID.RailwayMainPanel, "m_BtnMgr");
        Play(0.5);
        Album.Take($"rail-seats-empty-{width}");
        PressBack();
        Play(0.5);
        Tap(UIID.RailwayMainPanel, "m_BtnMiner");
        Play(1);
        Album.Take($"rail-mines-{width}");
        Tap(UIID.RailwayMinePanel, "RailwayMinePanelItem_1/m_BtnClick");
        Play(0.5);
        Album.Take($"rail-mine-{width}");
        Tap(UIID.RailwayMineUpgradePanel, "m_BtnUpgrade");
        Play(0.5);
        Album.Take($"rail-mine-digging-{width}");
        PressBack();
        Play(0.5);
        Album.Take($"rail-mines-digging-{width}");
        // The same item as before, but its mine is digging now, so the picture shows another
        // state.
        Tap(UIID.RailwayMinePanel, "RailwayMinePanelItem_1/m_BtnClick");
        Play(0.5);
        Album.Take($"rail-mine-boost-{width}");
        PressBack();
        Play(0.5);
        // The first press closed the mine's own panel; this one closes the list of mines.
        PressBack();
        Play(0.5);
        UIMgr.S.OpenPanel(UIID.RailwaySupplyPanel);
        Play(0.5);
        Album.Take($"rail-supply-{width}");
        PressBack();
        Play(0.5);
        UIMgr.S.OpenPanel(UIID.RailwayRewardPanel);
        Play(1);
        Album.Take($"rail-reward-{width}");
    }
}
