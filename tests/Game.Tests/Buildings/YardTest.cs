using System;
using System.Collections.Generic;
using Quillmar.Content;
using Quillmar.Engine;
using Quillmar.Tests;
using Tolvane;

namespace Quillmar.Game.Tests;

/// <summary>A new player in the first world, with everything that stands there. Nobody draws it, and no tutorial runs.</summary>
public abstract class YardTest : GameTest
{
    protected static readonly Vector3 Away = new(-4.75f, 0, -12.5f);

    protected YardTest() => Begin(new(2026, 5, 4, 12, 0, 0));

    static void Begin(DateTime now)
    {
        Clock.Simulate(now);
        Preferences.Set("IsGuide", 1);
        FirstScene.Open();
        FrameUntil(() => FarmMgr.S.IsWorldReady);
        Play(0.5);
        Assert.NotNull(FarmMgr.S.player);
    }

    protected static void FrameUntil(Func<bool> isSo, double seconds = 1.0 / 60)
    {
        for (var i = 0; i < 3000 && !isSo(); i++)
            Frames(1, seconds);
        Assert.True(isSo());
    }

    /// <summary>The player closes the game and comes back at once.</summary>
    protected static void Restart()
    {
        App.Close();
        var (folder, now) = (DataFolder.Path, Clock.WallTime);
        Statics.Reset();
        (DataFolder.Path, Assets.IsImmediate) = (folder, true);
        Begin(now);
    }

    protected static PlayerCtrller Player => FarmMgr.S.player!;
    protected static MapData Maps => WorldInfoMgr.data.mapData;
    protected static long Coins => PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Coin);

    protected static T Building<T>(int id) where T : BuildingCtrller => Assert.IsType<T>(FarmMgr.S.GetBuilding(id), exactMatch: false);

    /// <summary>1 or, with a long boost, 1.5.</summary>
    protected static void RunAt(float pace)
    {
        if (pace > 1)
            WorldInfoMgr.data.boostData.AddBoostTime(100_000);
        BonusMgr.S.CheckBoostTime();
        Assert.Equal(pace, Clock.Scale);
    }

    protected static void StandAt(Vector3 place, double seconds)
    {
        Player.Transform.Position = place;
        Play(seconds);
    }

    protected static void StandAt(BuildingTrigger area, double seconds) =>
        StandAt(area.m_Trigger!.Transform.ToWorld(area.m_Trigger.Center) with { Y = 0 }, seconds);

    protected static Vector3 PayPlace(BuildingCtrller building) => building.PayPlace;

    protected static void Carry(int count, ItemTypeEnum type, int kind = 1)
    {
        for (var i = 0; i < count; i++)
            PackMgr.S.AddPlayerItem(type, kind);
    }

    /// <summary>The player bought all this before, and comes back now.</summary>
    protected static void RestartWith(params int[] bought)
    {
        foreach (var id in bought)
            Maps.GetCurMapBuildingData().AddBuildingLockData(id, null).UpdateLockState(1);
        Restart();
    }

    /// <summary>The arguments of all such events from now on.</summary>
    protected static List<object[]> Listen(EventID key)
    {
        var heard = new List<object[]>();
        EventSystem.S.Register(key, (_, args) => heard.Add([.. args]));
        return heard;
    }
}
