/*
 * Walks through the map page: which worlds are open, how a tap travels there, and what each world
 * says it earns. World opens the page through its tab and returns the entry with the given index.
 * The tests press back before opening it again, because an entry is checked as it looks after a
 * fresh opening.
 */
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class MapPanelTests : PageTest
{
    static MapLevelPanelItem World(int map) =>
        OpenTab<MapLevelPanel>(BottomMenuType.Map, UIID.MapLevelPanel).m_Items.Single(item => item.index == map);

    [Fact]
    public void A_tap_on_an_island_leads_there_once_that_world_is_open()
    {
        var hills = World(1);
        Assert.Equal("Green Valley: star level 8", hills.m_TxtUnlockedTips!.Text);
        Assert.True(hills.m_ObjLockedRoot.TrueForAll(part => part.IsActive));
        Tap(hills.m_BtnClick);
        Play(1);
        Assert.True(IsOpen(UIID.MapLevelPanel));

        Maps.AddPlayLevel(1);
        // Leaving for the stage and coming back lets the page take in that world 1 is now open.
        EventSystem.S.Send(EventID.OnJump2Menu, BottomMenuType.Stage);
        EventSystem.S.Send(EventID.OnJump2Menu, BottomMenuType.Map);
        Frames(3);
        // Even if the finger is faster than the bar.
        Tap(((MapLevelPanel)UIMgr.S.FindPanel(UIID.MapLevelPanel)!).m_Items.Single(item => item.index == 1).m_BtnClick, 2);
        // It makes way behind the curtain: the old world would flash up.
        Assert.Equal((true, false), (IsOpen(UIID.MapLevelPanel), IsOpen(UIID.GamingPanel)));
        Play(6);
        Assert.Equal((1, false, true), (Maps.curMapIndex, IsOpen(UIID.MapLevelPanel), IsOpen(UIID.GamingPanel)));
        var here = World(1);
        Assert.True(here.m_GoCurSelected!.IsActive);
        Assert.False(here.m_ObjLockedRoot.Exists(part => part.IsActive));
    }

    [Fact]
    public void The_clouds_part_once_when_a_world_has_opened()
    {
        Assert.False(World(1).m_TrsCloudLeft.Object.IsActive);
        PressBack();
        Maps.AddPlayLevel(1);
        // The first opening after the unlock plays the clouds, which are gone within 2 s; the next
        // opening must not play them again.
        var cloud = World(1).m_TrsCloudLeft.Object;
        Assert.True(cloud.IsActive);
        Play(2);
        Assert.False(cloud.IsActive);
        PressBack();
        Assert.False(World(1).m_TrsCloudLeft.Object.IsActive);
    }

    [Theory]
    [InlineData(UIID.MapLevelPanel, BottomMenuType.Map)]
    [InlineData(UIID.MgrListPanel, BottomMenuType.Manager)]
    public void Whoever_leaves_a_page_is_in_the_world_again(UIID page, BottomMenuType tab)
    {
        OpenTab<FeaturePanel>(tab, page);
        Assert.False(IsOpen(UIID.GamingPanel));
        PressBack();
        Assert.Equal((false, true), (IsOpen(page), IsOpen(UIID.GamingPanel)));
        // Opening once more shows that going back left the tab usable.
        OpenTab<FeaturePanel>(tab, page);
    }

    [Fact]
    public void Worlds_tell_what_they_earn_in_a_minute()
    {
        Assert.False(World(0).m_ProdItem!.m_ObjRoot.IsSelfActive);
        PressBack();
        RestartWith(1001, 5001);
        WaitForLogo();
        // A dear log on top of many doesn't make the world rich.
        var logs = Maps.mapWarehouseData.GetMapWarehouseData(0).GetHouseItemData(1001, ItemTypeEnum.Wood)!;
        // Two logs of tree 1 lie under one of tree 3, and the rate follows the cheap kind: (5 + 9)
        // coins * 2 logs * 12 spans of five seconds = 336.
        foreach (var tree in (int[])[1, 1, 3])
            logs.AddItem(ItemTypeEnum.Wood, tree);
        // Five coins for the log and nine for what becomes of it, twice in five seconds
        Assert.Equal("(1)<color=#9D4E2A>336</color>/min", World(0).m_ProdItem!.m_TxtProd.Text);
        PressBack();

        Maps.AddPlayLevel(MapData.FurnitureWorld);
        Maps.UnlockAgreement(9);
        // Customers come every five seconds, and the last agreement makes a chair worth 160.
        var town = (MapLevelProdItem_Furniture)World(MapData.FurnitureWorld).m_ProdItem!;
        // 12 customers a minute * 160 = 1920, written as 1.92K. The truck brings 10 pieces in 7 s,
        // more than they buy, so it doesn't limit the sum.
        Assert.Equal("(8)<color=#9D4E2A>1.92K</color>/min", town.m_TxtProd.Text);
        Assert.Equal("A truck every <color=#9D4E2A>7</color> s with <color=#9D4E2A>10</color> pieces. A chair sells for (8) <color=#9D4E2A>160</color>", town.m_TxtTrackInterval.Text);
    }
}
