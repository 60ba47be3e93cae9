using System;
using System.Collections.Generic;
using System.Linq;
using System.Reflection;
using System.Text;
using Quillmar.Engine;
using Quillmar.Tests;
using Tolvane;

namespace Quillmar.Game.Tests;

/// <summary>Open ground with the game's tables and models, but without buildings. Upgrades are worth what the test says.</summary>
public abstract class RolesTest : GameTest
{
    /// <summary>By the id of the upgrade.</summary>
    public static readonly Dictionary<int, float> Upgrades = [];

    readonly List<(EventID Id, object[] Args)> events = [];

    protected RolesTest()
    {
        Assets.Register(Assembly.Load("Quillmar.Content"));
        foreach (var table in GameTables.PreLoaded)
            TableReadThreadWork.ReadSync(table.onParse!, table.tableName);
        SetUpgrades((1, 6), (2, 5), (3, 34), (4, 1));
        _ = new PlayerInfoMgr();
        _ = new WorldInfoMgr();
        EffectControl.S.InitEffectControl();
        FarmMgr.S.LoadItemRes();
        // What people feel hangs over them.
        Templates.Instantiate(Assets.Get<SceneObject>("WorldNormalUIPanel")!);
        Frames(3);
        foreach (var id in Enum.GetValues<EventID>())
            EventSystem.S.Register(id, (_, args) => events.Add((id, args)));
        var ground = new SceneObject("Ground") { Layer = Layers.Ground };
        ground.Transform.Position = new(0, -0.5f, 0);
        ground.Add(new BoxCollider { Size = new(200, 1, 200) });
    }

    protected static void SetUpgrades(params (int Id, float Value)[] values)
    {
        foreach (var (id, value) in values)
            Upgrades[id] = value;
        var rows = string.Concat(Upgrades.Keys.Select(id => $"{id}\t{typeof(FixedValue).FullName}\n"));
        TDUpgradeConfTable.metaData.onParse!(Encoding.UTF8.GetBytes(string.Concat(Enumerable.Repeat("Id\tHandler\n", 3)) + rows));
    }

    /// <summary>As the world manager would: entities are ticked once a frame.</summary>
    protected static new void Frames(int count, double seconds = 1.0 / 60)
    {
        for (var i = 0; i < count; i++)
        {
            GameTest.Frames(1, seconds);
            EntityMgr.S.Tick(Clock.Delta);
        }
    }

    protected static new void Play(double seconds) => Frames((int)Math.Round(seconds * 60));

    protected static bool PlayUntil(Func<bool> isSo, double seconds)
    {
        for (var i = 0; i < seconds * 60 && !isSo(); i++)
            Frames(1);
        return isSo();
    }

    protected static T Put<T>(string template, Vector3 place = default, Action<T>? prepare = null) where T : RoleBaseCtrller
    {
        var role = Templates.Instantiate(Assets.Get<SceneObject>(template)!, place, Quaternion.Identity).Get<T>()!;
        prepare?.Invoke(role);
        role.Register(false);
        Frames(1);
        return role;
    }

    /// <summary>The arguments of all events of that kind since the last question.</summary>
    protected object[][] Heard(EventID id)
    {
        object[][] heard = [.. events.Where(one => one.Id == id).Select(one => one.Args)];
        events.RemoveAll(one => one.Id == id);
        return heard;
    }
}

/// <summary>An upgrade that is worth what the test says.</summary>
public class FixedValue : AbstractUpgradeHandler
{
    public override float GetCurrentValue() => RolesTest.Upgrades[upgradeId];
}
