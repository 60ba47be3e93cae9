/*
 * Sends a player who has finished the first world's guides to another world for 40 minutes, and
 * checks that he gains something at least every three minutes. Event handlers note each piece of
 * news with its time while the loop follows the guides. The notes are then printed by the minute
 * and the gaps between gains measured.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Game;
using Quillmar.Tests;
using Tolvane;

namespace Quillmar.Play;

/// <summary>He knows the first world, and comes to the next one as a stranger.</summary>
public class LaterWorldsTests : GuidedGame
{
    const int Minute = 60, Stay = 40 * Minute;

    /// <summary>They belong to the worlds that he does not know yet.</summary>
    static readonly int[] lessons = [28, 29, 31, 32, 33, 34, 35, 37, 70, 71, 72, 73, 74, 75, 77, 78, 79, 80, 81, 82, 83, 84];

    [Theory]
    [InlineData(MapData.FurnitureWorld)]
    [InlineData(1)]
    [InlineData(2)]
    public void A_stranger_always_has_something_to_do_and_never_waits_for_three_minutes(int map)
    {
        Start();
        while (Maps.GetMapStarLevel(0) < 8)
            Maps.mapStarData.AddMapExp(100, 0);
        // All guides but the lessons are marked as done. That is saved before the restart, so the
        // game comes up with only the lessons ahead.
        foreach (var guide in TDGuideTable.dataList.Where(guide => !lessons.Contains(guide.id)))
            DataRecord.S.SetBool(GuideMgr.GetGuideKey(guide.id), true);
        DataRecord.S.Save();
        Restart();
        GoTo(map);
        StartWatch();

        List<(double Time, string What)> news = [];
        void Note(string what) => news.Add((Time, what));
        EventSystem.S.Register(EventID.OnUpgradeInfo, (_, args) => Note($"upgrade {args[0]}"));
        EventSystem.S.Register(EventID.OnBuildingUnlock, (_, _) => Note("building"));
        EventSystem.S.Register(EventID.OnFurnitureTownLevelUp, (_, _) => Note("street"));
        EventSystem.S.Register(EngineEventID.OnGuideIdChange, (_, args) => Note($"guide {args[0]}"));
        EventSystem.S.Register(EventID.OnMapStarLevelUp, (_, args) => Note($"star level {Maps.GetMapStarLevel(map)}"));
        while (Time < Stay)
        {
            Until(IsPlaying);
            // Should he have ended up on another map, he is brought back before he follows
            // anything.
            if (Maps.curMapIndex != map)
                GoTo(map);
            Follow();
        }
        // Written before the check, so that the course of the game can be read when it fails.
        var output = TestContext.Current.TestOutputHelper!;
        foreach (var minute in news.GroupBy(item => (int)(item.Time / Minute)))
            output.WriteLine($"{map} {minute.Key}: {string.Join(", ", minute.Select(item => item.What))}");
        // Guides are no gain. The end of the stay is added so that the last wait counts: after a
        // last gain at 2300 seconds it is 100. With no gain at all there is no pair, and Max
        // throws.
        var gains = news.Where(item => !item.What.StartsWith("guide")).Select(item => item.Time).Append(Stay).ToArray();
        Assert.InRange(gains.Zip(gains.Skip(1), (before, after) => after - before).Max(), 0, 3 * Minute);
    }
}
