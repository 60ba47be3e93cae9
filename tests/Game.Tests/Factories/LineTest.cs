using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

/// <summary>Yards whose machines have been bought, with carriers who can be hired.</summary>
public abstract class LineTest : YardTest
{
    protected static WarehouseItemData Store(int building, ItemTypeEnum type) => Maps.GetCurMapWarehouseData().GetHouseItemData(building, type)!;

    protected static void Fill(WarehouseItemData store, int count, int kind = 1)
    {
        store.UpdateMaxNum(count + store.lstUnstackItems.Count);
        for (var i = 0; i < count; i++)
            store.AddItem(store.type, kind);
    }

    /// <summary>Someone who works for a line.</summary>
    /// <param name="pack">How much he can carry.</param>
    /// <param name="number">Tells those who work for the same building apart.</param>
    protected static RoleWorkerCtrller Hire(int building, int pack, string figure = "Pre_Emp_Carrier1", int number = 1)
    {
        var worker = Templates.Instantiate(Assets.Get<SceneObject>(figure)!).Get<RoleWorkerCtrller>()!;
        worker.AllocateWorkerId(-100 * building - number);
        EventSystem.S.Send(EventID.OnBuildingEmpLoaded, building, worker);
        worker.Register(false);
        PackMgr.S.GetRolePackItemData(worker.workerId)!.UpdateMaxNum(pack);
        return worker;
    }

    /// <summary>The pieces that are seen at a building.</summary>
    protected static Transform[] Pieces(BuildingCtrller building, string model) =>
        [.. building.Transform.GetChildTrsList().Where(part => part.Object.IsActive && part.Object.Name.StartsWith(model))];
}
