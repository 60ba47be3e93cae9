using System.Collections.Generic;
using System.Linq;
using System.Reflection;
using Quillmar.Engine;
using Quillmar.Tests;
using Tolvane;

namespace Quillmar.Game.Tests;

/// <summary>A new player in the first world, with everything that stands there. Nobody draws it, and no tutorial runs.</summary>
public abstract class YardTest : GameTest
{
    protected static readonly Vector3 Away = new(-4.75f, 0, -12.5f);

    protected YardTest()
    {
        Clock.Simulate(new(2026, 5, 4, 12, 0, 0));
        Assets.Register(Assembly.Load("Quillmar.Content"));
        foreach (var table in GameTables.PreLoaded)
            TableReadThreadWork.ReadSync(table.onParse!, table.tableName);
        // As they are on the first level.
        RolesTest.SetUpgrades([.. TDUpgradeConfTable.dataList.Select(upgrade => (upgrade.id, upgrade.handler switch
        {
            "Quillmar.Game.WorkerCountUpHandler" => 0f,
            "Quillmar.Game.WorkerToolUpHandler" => 34,
            "Quillmar.Game.BackpackUpHandler" => 6,
            _ => 5,
        }))]);
        _ = new PlayerInfoMgr();
        _ = new HometownInfoMgr();
        _ = new BattleInfoMgr();
        EffectControl.S.InitEffectControl();
        LoadWorld();
    }

    protected static void LoadWorld()
    {
        FarmMgr.S.Init();
        for (var i = 0; i < 600 && !FarmMgr.S.IsWorldReady; i++)
            Frames(1);
        Play(0.5);
        Assert.NotNull(FarmMgr.S.player);
    }

    protected static PlayerCtrller Player => FarmMgr.S.player!;
    protected static MapData Maps => WorldInfoMgr.data.mapData;
    protected static long Coins => PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Coin);

    protected static T Building<T>(int id) where T : BuildingCtrller => Assert.IsType<T>(FarmMgr.S.GetBuilding(id), exactMatch: false);

    protected static void StandAt(Vector3 place, double seconds)
    {
        Player.Transform.Position = place;
        Play(seconds);
    }

    protected static void StandAt(BuildingTrigger area, double seconds) => StandAt(area.m_Trigger!.Transform.ToWorld(area.m_Trigger.Center) with { Y = 0 }, seconds);

    protected static Vector3 PayPlace(BuildingCtrller building) => building.m_TrsLockBuild!.Position + new Vector3(building.m_LockOffset.X, 0, building.m_LockOffset.Y);

    protected static void Carry(int count, ItemTypeEnum type, int kind = 1)
    {
        for (var i = 0; i < count; i++)
            PackMgr.S.AddPlayerItem(type, kind);
    }

    /// <summary>How often an event came, from now on.</summary>
    protected static List<object[]> Listen(EventID key)
    {
        var heard = new List<object[]>();
        EventSystem.S.Register(key, (_, args) => heard.Add([.. args]));
        return heard;
    }
}
