using System;
using Quillmar.Engine;
using Quillmar.Game;
using Tolvane;

namespace Quillmar.Play;

/// <summary>The player has played for a while: all is built and open, he knows how it works, and he is rich.</summary>
public abstract class SeasonedGame : PlayedGame
{
    protected static void StartSeasoned(int width = 1280, int height = 720)
    {
        Start();
        foreach (var building in Scenes.FindComponents<BuildingCtrller>(includeInactive: true))
            Maps.GetCurMapBuildingData().AddBuildingLockData(building.buildingId, null).UpdateLockState(1);
        var stars = Maps.mapStarData.GetMapStarData(0);
        while (stars.starLevel < 12)
            stars.AddMapExp(100);
        foreach (var guide in TDGuideTable.dataList)
            DataRecord.S.SetBool(GuideMgr.GetGuideKey(guide.id), true);
        DataRecord.S.Save();
        foreach (var type in (ItemTypeEnum[])[ItemTypeEnum.Coin, ItemTypeEnum.Gem, ItemTypeEnum.Crystal])
            PackMgr.S.AddPlayerItem(1_000_000, type);
        var now = Clock.WallTime;
        Quit();

        App.Device = new NoDevice { Screen = (width, height) };
        Start(now);
        Play(1);
        // The daily gift can wait.
        PressBack();
        Play(0.5);
    }

    protected static bool IsOpen<T>(T panel) where T : struct, Enum => UIMgr.S.FindPanel(panel) != null;

    /// <summary>Until its reward can be taken.</summary>
    protected static void SitOutAd()
    {
        Until(() => IsOpen(SDKUI.AdCard), 2);
        Frames(160, 0.1);
    }
}
