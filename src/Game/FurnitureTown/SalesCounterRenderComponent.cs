namespace Quillmar.Game;

/// <summary>Shows what a shop has to sell, in columns as high as its awning.</summary>
/// <param name="stackPos">Its foot, in the world.</param>
public sealed class SalesCounterRenderComponent(int buildingId, WarehouseItemData? data, TDVehicleConf conf, Vector3 stackPos)
    : WarehouseRenderComponent(buildingId, data, conf.incomeUpId, conf.countUpId, conf.workerPackUpId)
{
    const int Column = 8;

    protected override Vector3 PlaceOf(int index, TDItemConf item) =>
        m_Owner!.Transform.ToLocal(stackPos)
            + new Vector3(item.offsetPos.X * ItemPile.SideOf(index / Column), item.offsetPos.Y * (index % Column), 0);
}
