/*
 * Checks what a player finds when the game opens: his place, coins and camera, the offer after a
 * time away, and his belongings after a quit or a kill. Each test starts the game, changes
 * something, ends it and starts it again, mostly with a clock time noted before the end, so that
 * the length of the absence is known.
 */
using System;
using System.Text;
using Quillmar.Engine;
using Quillmar.Game;
using Tolvane;

namespace Quillmar.Play;

public class StartTests : PlayedGame
{
    [Fact]
    public void The_game_opens_into_its_world_and_the_player_walks()
    {
        Start();
        Assert.Equal(0, Maps.curMapIndex);
        Assert.Equal(5, Has(ItemTypeEnum.Coin));
        var start = Player.Transform.Position;
        // The height is taken from the position itself, so only x and z are checked.
        Assert.Equal(new Vector3(-4.75f, start.Y, -12.5f), start);

        WalkTo(new(9, 0, -2));
        Assert.True(Vector3.Distance(Player.Transform.Position, new(9, 0, -2)) < 1);
        Play(1);
        // He stands in the middle of the picture again.
        var seen = GameCamMgr.S.mainCam!.ToViewport(Player.Transform.Position);
        Assert.True(Vector2.Distance(new(seen.X, seen.Y), new(0.5f)) < 0.08f, $"{seen}");

        Assert.Equal("5", TextOf(UIID.GamingPanel, "m_ItemCoins"));
        Tap(UIID.GamingPanel, "m_BtnZoom");
        Play(1);
        Assert.Equal(45.5, Vector3.Distance(GameCamMgr.S.mainCam.Transform.Position, Player.Transform.Position), 0.2);
        // The distance is the player's choice, also after a restart.
        Quit();
        Start();
        Play(1);
        Assert.Equal(45.5, Vector3.Distance(GameCamMgr.S.mainCam!.Transform.Position, Player.Transform.Position), 0.2);
    }

    [Theory]
    [InlineData(200, false)]
    [InlineData(900, true)]
    public void Whoever_was_away_for_a_while_is_paid_for_it(int seconds, bool isPaid)
    {
        Start();
        // Without a sawmill nobody earns anything.
        Maps.GetCurMapBuildingData().AddBuildingLockData(101, null).UpdateLockState(1);
        // Soil 101 names a vehicle in its sellId, and that vehicle names the upgrade that is
        // added.
        Maps.GetCurMapUpgradeData().AddUpgradeItem(TDVehicleConfTable.GetData(TDSoilConfTable.GetData(101)!.sellId)!.incomeUpId);
        var end = Clock.WallTime;
        Quit();
        // 200 seconds away bring no offer and 900 do, so the limit lies between them.
        Start(end.AddSeconds(seconds));
        Play(1);
        CheckOffer();

        // The window was minimised.
        App.SetPaused(true);
        // Only the calendar moves during the pause; no frame is played.
        Clock.ShiftCalendar(TimeSpan.FromSeconds(seconds));
        App.SetPaused(false);
        Play(1);
        CheckOffer();

        void CheckOffer()
        {
            if (isPaid)
                ExpectPanel(UIID.OfflinePanel);
            else
                Assert.Null(UIMgr.S.FindPanel(UIID.OfflinePanel));
            // Closing it here keeps the first offer from passing for the second one.
            UIMgr.S.ClosePanelAsUIID(UIID.OfflinePanel);
        }
    }

    [Fact]
    public void The_player_goes_on_where_he_was_however_the_game_ended()
    {
        Start();
        GoTo(1);
        PackMgr.S.AddPlayerItem(500, ItemTypeEnum.Coin);
        // The checks below expect 1 wood from this call, not 2.
        PackMgr.S.AddPlayerItem(ItemTypeEnum.Wood, 2);
        Play(61);
        // The power fails: what the last minute brought is lost, no more.
        PackMgr.S.AddPlayerItem(70, ItemTypeEnum.Coin);
        var now = Clock.WallTime;
        // He has 575 coins now, but only the 505 from before the last 70 were saved.
        Kill();

        Start(now);
        Assert.Equal((1, 505, 1), (Maps.curMapIndex, Has(ItemTypeEnum.Coin), Has(ItemTypeEnum.Wood)));
        GoTo(MapData.FurnitureWorld);
        PackMgr.S.AddPlayerItem(3, ItemTypeEnum.Crystal);
        // A newer release knew more.
        SavedGame.Join(new("cache/5", static () => "more"));
        Quit();

        // The game always begins in a normal world. What he carried there has waited for him.
        Start(now);
        // He left from the furniture world, yet is back in world 1 with the three crystals he got
        // there.
        Assert.Equal((1, 505, 1, 3), (Maps.curMapIndex, Has(ItemTypeEnum.Coin), Has(ItemTypeEnum.Wood), Has(ItemTypeEnum.Crystal)));
        Quit();
        // The entry has outlived a start and a quit in between.
        Assert.Equal("more", SavedGame.Read("cache/5", Encoding.UTF8.GetString));
    }
}
