/*
 * Plays the first railway visit in a wide window with managers and in a tall one without, and
 * limits how long its stages take. The test marks all other guides as over, raises the star to 7
 * and restarts, so that the game begins with the invitation. He then follows the guides until the
 * first ride is over and clears the rest by holding the screen.
 */
using System.Linq;
using Quillmar.Engine;
using Quillmar.Game;
using Quillmar.Tests;
using Tolvane;

namespace Quillmar.Play;

/// <summary>The first visit to the railway, by a player who only does what he is shown.</summary>
public class RailwayGuideTests : GuidedGame
{
    const int Invitation = 50, NoCrew = 51, FirstRide = 52, Steam = 520004;

    static RailwayData Train => RailwayInfoMgr.data;

    [Theory]
    [InlineData(1280, 720, true)]
    [InlineData(600, 1000, false)]
    public void The_first_visit_ends_at_full_steam(int width, int height, bool hasManagers)
    {
        Window = (width, height);
        Arrive();
        // Only guides 50 to 52 stay open. The marks are saved before the restart, which has to
        // find them.
        foreach (var guide in TDGuideTable.dataList.Where(guide => guide.id is < Invitation or > FirstRide))
            DataRecord.S.SetBool(GuideMgr.GetGuideKey(guide.id), true);
        DataRecord.S.Save();
        while (Maps.GetMapStarLevel(0) < 7)
            Maps.mapStarData.AddMapExp(10, 0);
        if (hasManagers)
            foreach (var manager in (int[])[101, 1001])
                Maps.commonMgrData.AddMgrTickets(manager, 1);
        Restart();
        FollowUntil(() => Begun.ContainsKey(Invitation));
        FollowUntil(() => Train.wagonData.lstWagonInfos.Exists(wagon => wagon.settleId > 0));
        var seated = Time - Begun[Invitation];
        FollowUntil(() => Running.Contains(Steam));
        var start = Time;
        FollowUntil(() => Train.stageData.lstItems.Exists(thing => thing.leftHp <= 0));
        var broken = Time - start;
        FollowUntil(() => IsOver(FirstRide));
        Album.Take($"rail-ride-{width}");
        // He holds the screen while there is fuel for it and otherwise waits. After 400 s the loop
        // gives up, and the limit of 250 below fails.
        while (UIMgr.S.FindPanel(UIID.RailwayRewardPanel) == null && Time < start + 400)
            if (Train.fuelNum >= 1)
                HoldScreen(1);
            else
                Play(1);
        var cleared = Time - start;
        Play(1);
        Album.Take($"rail-cleared-{width}");
        var times = $"Seated after {seated:0} s, broken after {broken:0} s, cleared after {cleared:0} s";
        Assert.True(seated < 120 && broken < 20 && cleared < 250, times);
    }
}
