using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

/// <summary>Yards whose machines have been bought, with carriers who can be hired.</summary>
public abstract class LineTest : YardTest
{
    protected static WarehouseItemData Store(int building, ItemTypeEnum type) =>
        Maps.GetCurMapWarehouseData().GetHouseItemData(building, type)!;

    protected static void Fill(WarehouseItemData store, int count, int kind = 1)
    {
        store.UpdateMaxNum(count + store.lstUnstackItems.Count);
        for (var i = 0; i < count; i++)
            store.AddItem(store.type, kind);
    }

    /// <summary>A carrier for a line, or a seller for a dock or a shop.</summary>
    /// <param name="pack">How much he can carry.</param>
    protected static RoleWorkerCtrller Hire(int building, int pack)
    {
        EventSystem.S.Send(EventID.OnBuildingHireNewWorker, building,
            TDFactoryConfTable.Find(building)?.workerCountUpId ?? TDVehicleConfTable.GetData(building)!.countUpId, 1);
        Play(0.1);
        var worker = EmployeeMgr.S.GetBuildingWorkers(building)![^1];
        PackMgr.S.GetRolePackItemData(worker.workerId)!.UpdateMaxNum(pack);
        return worker;
    }

    /// <summary>To another world.</summary>
    protected static void Travel(int map)
    {
        while (UIMgr.S.FindPanel(UIID.CrossPanel) != null)
            Frames(1);
        FarmMgr.S.LoadMap(map);
        for (var i = 0; i < 1200 && !(Maps.curMapIndex == map && FarmMgr.S.IsWorldReady); i++)
            Frames(1);
        Assert.Equal(map, Maps.curMapIndex);
    }

    /// <summary>The pieces that are seen at a building.</summary>
    protected static Transform[] Pieces(BuildingCtrller building, string model) =>
        [.. building.Transform.GetChildTrsList().Where(part => part.Object.IsActive && part.Object.Name.StartsWith(model))];
}
