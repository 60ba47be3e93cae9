namespace Quillmar.Game;

/// <summary>Makes furniture: it travels upright, uncut, and stands in layers of two by two, five to a heap.</summary>
public class FurnitreFactoryRenderComponent(int buildingId,
    TDFactoryConf conf, FactoryRuntimeData data) : FactoryRenderComponent(buildingId, conf, data)
{
    const int Heap = 20;

    protected override bool isCut => false;

    protected override Vector3 PlaceOfProduct(int index, TDItemConf item) =>
        new(item.offsetPos.X * (index % 2 - 0.5f + 2 * ItemPile.SideOf(index / Heap)),
            item.offsetPos.Y * (index % Heap / 4) + 0.1f, item.offsetPos.Z * (index % 4 / 2 - 0.5f));
}
