/*
 * Plays through both clock changes of 2026 in Berlin, to show that durations follow elapsed time
 * and days follow the local calendar. The constructor switches the time zone of the whole process
 * before each test, and Dispose puts it back, so that other tests don't inherit it.
 */
using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

/// <summary>In the nights in which the clocks are changed, an hour is still an hour, and the day turns at midnight.</summary>
public sealed class SummerTimeTests : RecordsTest
{
    /// <summary>
    /// Read before the constructor changes the variable. It is null when TZ was not set, and
    /// setting null removes the variable again.
    /// </summary>
    readonly string? zone = Environment.GetEnvironmentVariable("TZ");

    public SummerTimeTests() => Travel("Europe/Berlin");

    public override void Dispose()
    {
        Travel(zone);
        base.Dispose();
    }

    static void Travel(string? zone)
    {
        Environment.SetEnvironmentVariable("TZ", zone);
        // The runtime caches the local zone; without this it could go on using the former one.
        TimeZoneInfo.ClearCachedData();
    }

    [Theory]
    [InlineData("2026-03-29T00:45:00Z", "01:45", "03:15")]
    [InlineData("2026-10-25T00:15:00Z", "02:15", "02:45")]
    [InlineData("2026-10-25T00:45:00Z", "02:45", "02:15")]
    [InlineData("2026-10-25T01:15:00Z", "02:15", "02:45")]
    [InlineData("2026-10-25T01:45:00Z", "02:45", "03:15")]
    public void Half_an_hour_is_half_an_hour(string start, string before, string after)
    {
        Clock.Simulate(DateTimeOffset.Parse(start).UtcDateTime);
        Assert.Equal(before, $"{Clock.WallTime:HH:mm}");
        Player.SetLastPlayTime(CustomExtensions.GetTimeStamp());
        World.boostData.AddBoostTime(3600);
        string[] waits = [SavedTime.In(600), SavedTime.In(3600), SavedTime.In(7200)];

        Clock.ShiftCalendar(TimeSpan.FromMinutes(30));
        Assert.Equal(after, $"{Clock.WallTime:HH:mm}");
        GameplayMgr.S.CheckTimeReward(isPauseCheck: true);
        World.boostData.CheckOfflineTime();
        Assert.Equal((1800, 1800), (GameplayMgr.S.cachedOfflineSec, World.boostData.boostLeftTime));
        // Each wait is 1800 s shorter, even where the wall clock went back from 02:45 to 02:15:
        // 600 - 1800 = -1200.
        Assert.Equal([-1200, 1800, 5400], Array.ConvertAll(waits, SavedTime.SecondsUntil));
    }

    [Fact]
    public void Days_turn_at_midnight()
    {
        Clock.Simulate(new(2026, 10, 24, 12, 0, 0));
        PlayerInfoMgr.ResetAsNew();
        // Read as local time, unlike the UTC starts above. One minute later is the second midnight
        // since the 24th, although the 25th has 25 hours.
        Clock.Simulate(new(2026, 10, 25, 23, 59, 0));
        Assert.Equal(1, Player.GetPassDay());
        Clock.ShiftCalendar(TimeSpan.FromMinutes(1));
        Assert.Equal(2, Player.GetPassDay());
    }
}
