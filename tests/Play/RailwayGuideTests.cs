/*
 * Leads a new player through the railway's guides in a wide window with two managers and in a tall
 * one with none. Everything but those guides is settled beforehand, then the game restarts and the
 * shown steps are followed until the last guide is over.
 */
using System.Linq;
using Quillmar.Engine;
using Quillmar.Game;
using Tolvane;

namespace Quillmar.Play;

/// <summary>The first visit to the railway, by a player who only does what he is shown.</summary>
public class RailwayGuideTests : GuidedGame
{
    const int Invitation = 50, NoCrew = 51, FirstRide = 52;

    [Theory]
    [InlineData(1280, 720, true)]
    [InlineData(600, 1000, false)]
    public void The_first_visit_ends_at_full_steam(int width, int height, bool hasManagers)
    {
        Window = (width, height);
        Arrive();
        // Only the guides from 50 to 52 stay open; all others count as done.
        foreach (var guide in TDGuideTable.dataList.Where(guide => guide.id is < Invitation or > FirstRide))
            DataRecord.S.SetBool(GuideMgr.GetGuideKey(guide.id), true);
        DataRecord.S.Save();
        while (Maps.GetMapStarLevel(0) < 7)
            Maps.mapStarData.AddMapExp(10, 0);
        if (hasManagers)
            foreach (var manager in (int[])[101, 1001])
                Maps.commonMgrData.AddMgrTickets(manager, 1);
        Restart();
        FollowUntil(() => IsOver(FirstRide));
    }
}
