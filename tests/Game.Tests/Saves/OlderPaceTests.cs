/*
 * Puts a version 10003 save through the step to 10004: sets stars, speed level and machine stars,
 * restarts, and compares them with the expected values. The second restart shows that the step is
 * not repeated.
 */
namespace Quillmar.Game.Tests;

/// <summary>In older saves star levels took more experience, and machines were faster without stars.</summary>
public class OlderPaceTests : YardTest
{
    const int Debarker = 1001, Speed = 100103;

    static ResearchUpgadeRecorder Machine => WorldInfoMgr.data.researchData.GetUpInfo(Debarker)!;

    [Theory]
    [InlineData(2, 30, 2, 30, 3, 0, 0, 4.46)]
    [InlineData(5, 150, 6, 60, 12, 0, 2, 2.67)]
    [InlineData(7, 300, 8, 304, 20, 2, 3, 1.5)]
    [InlineData(10, 189, 10, 350, 25, 5, 5, 0.67)]
    public void Who_played_before_keeps_his_stars_and_his_pace(
        int level, int exp, int levelNow, int expNow, int speed, int stars, int starsNow, double cycle)
    {
        var map = Maps.mapStarData.GetMapStarData(0);
        (map.starLevel, map.starExp) = (level, exp);
        Maps.GetCurMapUpgradeData().GetUpgradeInfoDict()[Speed].level = speed;
        Machine.SetUpgradeLvl(stars);
        WorldInfoMgr.data.newVersion = 10003;

        // It happens once.
        for (var i = 0; i < 2; i++)
        {
            Restart();
            // The restart has loaded new records, so the one fetched before it is out of date.
            map = Maps.mapStarData.GetMapStarData(0);
            Assert.Equal((levelNow, expNow, starsNow), (map.starLevel, map.starExp, Machine.GetCurLvl()));
            // The machine may be faster than before but not slower; for a cycle of 2.67 up to
            // 2.681 is let through.
            Assert.InRange(Maps.GetCurMapUpgradeData().GetUpgradeItem(Speed)!.GetCurrentValue(), 0, cycle + 0.011);
        }
    }
}
