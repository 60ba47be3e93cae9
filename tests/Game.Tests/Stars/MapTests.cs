/*
 * Checks the saved progress of the maps: stars and what they open, the rewards for star levels,
 * agreements, and the way between maps. The tests change World.mapData directly and read the
 * fields afterwards. Where events matter, Heard gives them in the order they were sent.
 */
using System.Linq;

namespace Quillmar.Game.Tests;

public class MapTests : RecordsTest
{
    static MapData Maps => World.mapData;

    [Fact]
    public void One_gain_can_bring_several_levels_and_all_that_they_open()
    {
        // A small table of nine levels at 10 each keeps the sums easy.
        Parse(TDMapStarLevelTable.metaData, "Id Exp", [.. Enumerable.Range(1, 9).Select(level => $"{level} 10")]);
        // 24 pays for two levels, from 1 to 3, and leaves 4. The gain is announced first, then
        // each level with its own change.
        Maps.mapStarData.AddMapExp(24, 0);
        Assert.Equal([
            "OnMapStarExpChange(0)",
            "OnUnlockPlayerHouse()", "OnMapStarLevelUp(0)", "OnMapStarExpChange(0)",
            "OnMapStarLevelUp(0)", "OnMapStarExpChange(0)"], Heard());
        var stars = Maps.mapStarData.GetMapStarData(0);
        Assert.Equal((3, 4, 10), (stars.starLevel, stars.starExp, stars.GetStarLevelUpNeedExp()));

        Assert.False(RailwayInfoMgr.data.unlocked);
        Maps.mapStarData.AddMapExp(60, 0);
        // 4 and 60 pay for six more levels, up to 9. At the top the need is -1 and the rest of 4
        // is kept.
        Assert.Equal((9, 4, -1), (stars.starLevel, stars.starExp, stars.GetStarLevelUpNeedExp()));
        Assert.Equal((true, 1), (RailwayInfoMgr.data.unlocked, Player.bonusData.hasGemProvider));
        Assert.Equal([0, 888, 1], Maps.lstPlayedMapIndex);
        Assert.Single(Heard(), "OnRailwayUnlocked()");

        // Only the first map opens features, and only its own stars the second.
        Maps.mapStarData.AddMapExp(500, 2);
        Assert.False(Maps.IsMapUnlocked(2));
    }

    [Fact]
    public void Rewards_of_stars_are_taken_from_the_lowest_level_on()
    {
        var stars = Maps.mapStarData.GetCurMapStarData();
        Assert.Equal((0, MapStarRewardState.Locked), (stars.GetUnRewardedStarRewardCount(), stars.GetStarRewardState(2)));
        stars.starLevel = 4;
        // Level 4 leaves rewards for 2, 3 and 4. Taking 2 by its number makes 3 the lowest for the
        // call below, which picks for itself.
        stars.GetStarLevelReward(2);
        Assert.True(stars.GetStarLevelReward(out var level));
        Assert.Equal((3, 1, MapStarRewardState.Got), (level, stars.GetUnRewardedStarRewardCount(), stars.GetStarRewardState(3)));
        Assert.True(stars.GetStarLevelReward(out _));
        Assert.False(stars.GetStarLevelReward(out level));
        // When nothing is left to take, the level comes back as 0.
        Assert.Equal(0, level);

        // Six gifts, three on each of two tracks. The track with ads does not count: its gift for
        // level 4 can still be taken when CanGetPassportReward says no.
        foreach (var track in (PassportType[])[PassportType.Free, PassportType.Iap])
            foreach (var taken in (int[])[2, 3, 4])
            {
                Assert.True(stars.CanGetPassportReward());
                stars.GetPassportReward(taken, track);
            }
        Assert.False(stars.CanGetPassportReward());
        Assert.Equal((MapStarRewardState.CanGet, MapStarRewardState.Locked),
            (stars.GetPassportRewardState(4, PassportType.Ad), stars.GetPassportRewardState(4, 0)));
    }

    [Fact]
    public void Levels_that_are_new_in_the_game_have_rewards_too()
    {
        // The saved list has two states although the level is 4, so it is shorter than the levels
        // reached. The missing ones have to count as not yet taken.
        LoadText<WorldData>("""{"newVersion":10003,"mapData":{"mapStarData":{"lstMapStarData":[{"mapId":0,"starLevel":4,"lstStarRewardState":[-1,1]}]}}}""");
        Assert.True(Maps.mapStarData.GetMapStarData(0).GetStarLevelReward(out var level));
        Assert.Equal(3, level);
    }

    [Fact]
    public void Agreements_open_maps()
    {
        Assert.Equal(1, Maps.GetAgreementLevel());
        // The highest comes first, so the lower ones after it must change nothing and send
        // nothing. The level is one less than the index: 5 gives 4.
        Maps.UnlockAgreement(5);
        Maps.UnlockAgreement(4);
        Maps.UnlockAgreement(3);
        Assert.Equal(["OnUnlockAgreement(4)"], Heard());
        Assert.Equal((5, 4), (Maps.curAgreementIndex, Maps.GetAgreementLevel()));
        Assert.Equal([0, 888, 1], Maps.lstPlayedMapIndex);
    }

    [Fact]
    public void The_way_back_from_the_furniture_world_leads_to_the_last_map()
    {
        Maps.SetTargetMapIndex(2);
        Maps.SetCurPlayingMap();
        // Forgets the last map on purpose, so that the 2 expected below can only come from the
        // switch to 888.
        Maps.SetLastPlayNormalMapIndex(-1);
        Maps.SetTargetMapIndex(888);
        Maps.SetCurPlayingMap();
        Assert.Equal((888, 888), (Maps.curMapIndex, Maps.GetCurMapWarehouseData().mapId));
        Maps.ResetToNormalMap();
        Assert.Equal(2, Maps.curMapIndex);
        // With no map remembered the way back leads to map 0.
        Maps.lastPlayNormalMapIndex = -1;
        Maps.ResetToNormalMap();
        Assert.Equal(0, Maps.curMapIndex);
    }

    [Theory]
    [InlineData(FunctionType.RoleHouse, 1)]
    [InlineData(FunctionType.Manager, 2)]
    [InlineData(FunctionType.Railway, 7)]
    [InlineData((FunctionType)11, int.MaxValue)]
    public void Features_open_with_the_stars_of_the_first_map(FunctionType feature, int level)
    {
        // The player is on another map, which shows that only the stars of map 0 count.
        Maps.curMapIndex = 1;
        // One level below the feature is closed, at the level itself it opens. A feature without a
        // level, the last case, stays closed even at the largest number.
        Maps.mapStarData.GetMapStarData(0).starLevel = level - 1;
        Assert.False(BotToggleHelper.GetFunctionUnlock(feature));
        Maps.mapStarData.GetMapStarData(0).starLevel = level;
        Assert.Equal(level != int.MaxValue, BotToggleHelper.GetFunctionUnlock(feature));
    }
}
