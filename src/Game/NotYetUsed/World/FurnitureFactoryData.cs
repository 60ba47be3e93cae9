/*
 * Keeps resource stacks in a list of stores that are looked up by their index. LoadSubData joins
 * the warehouse to the data that owns it.
 */
using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Counted stores for the furniture world. No save root holds them.</summary>
public sealed class FurnitureFactoryData : DataDirtyHandler
{
    public FurnitureWarehouseData warehouseData = new();

    public void LoadSubData() => Join(warehouseData);
}

public sealed class FurnitureWarehouseData : DataDirtyHandler
{
    public List<FurnitureResData> lstResDatas = [];

    readonly RecordIndex<int, FurnitureResData> m_ResDatas;

    /// <summary>
    /// The list is passed as a function, so the field is read when the index asks for it and not
    /// once at construction.
    /// </summary>
    public FurnitureWarehouseData() => m_ResDatas = new(this, () => lstResDatas, store => store.index);

    public FurnitureResData? GetFurnitureResDataByIndex(int index) => m_ResDatas.Find(index);
}

public sealed class FurnitureResData : ResourceStacks
{
    public int index;
    public List<StackableItemData> lstStackItems = [];

    protected override List<StackableItemData> Stored => lstStackItems;
}
