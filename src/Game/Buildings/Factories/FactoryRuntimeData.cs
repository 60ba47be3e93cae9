namespace Quillmar.Game;

/// <summary>What a factory line shares with the component that produces.</summary>
/// <param name="effUpHandler">Its value is the length of a production cycle in seconds.</param>
/// <param name="inPoint">Where goods are piled before the machine.</param>
/// <param name="outPoint">And what was made of them.</param>
public sealed record FactoryRuntimeData(WarehouseItemData warehouseIn, WarehouseItemData warehouseOut,
    AbstractUpgradeHandler? effUpHandler, Vector3 inPoint, Vector3 outPoint);
