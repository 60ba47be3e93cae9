namespace Quillmar.Game;

/// <summary>Shows what a shop has to sell, in one tall pile.</summary>
/// <param name="stackPos">Its foot, in the world.</param>
public sealed class SalesCounterRenderComponent(int buildingId, WarehouseItemData? data, TDVehicleConf conf, Vector3 stackPos)
    : WarehouseRenderComponent(buildingId, data, conf.incomeUpId, conf.countUpId, conf.workerPackUpId)
{
    protected override Vector3 PlaceOf(int index, TDItemConf item) => m_Owner!.Transform.ToLocal(stackPos) + new Vector3(0, item.offsetPos.Y * index, 0);
}
