namespace Quillmar.Game;

/// <summary>Makes furniture: it travels upright, uncut, and stands in layers of two by two.</summary>
public class FurnitreFactoryRenderComponent(int buildingId, TDFactoryConf conf, FactoryRuntimeData data) : FactoryRenderComponent(buildingId, conf, data)
{
    protected override bool isCut => false;

    protected override Vector3 PlaceOfProduct(int index, TDItemConf item) =>
        new(item.offsetPos.X * (index % 2 - 0.5f), item.offsetPos.Y * (index / 4) + 0.1f, item.offsetPos.Z * (index % 4 / 2 - 0.5f));
}
