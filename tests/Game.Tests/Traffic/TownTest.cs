/*
 * Takes the player to the furniture town before each test and lets tests travel on.
 */
using Tolvane;

namespace Quillmar.Game.Tests;

/// <summary>The player is in the furniture town.</summary>
public abstract class TownTest : LineTest
{
    protected TownTest() => Travel(MapData.FurnitureWorld);

    protected static void Travel(int map)
    {
        // A curtain from an earlier journey has to be gone first.
        while (UIMgr.S.FindPanel(UIID.CrossPanel) != null)
            Frames(1);
        FarmMgr.S.LoadMap(map);
        // Gives up after 1200 frames, so a failed load ends in the assertion.
        for (var i = 0; i < 1200 && !(Maps.curMapIndex == map && FarmMgr.S.IsWorldReady); i++)
            Frames(1);
        Assert.Equal(map, Maps.curMapIndex);
    }
}
