namespace Quillmar.Game;

/// <summary>Shows what lies in a store: one model for each piece, piled up on the building's place.</summary>
public class WarehouseRenderComponent(int buildingId, WarehouseItemData? data, TDSoilConf? conf) : EntityComponent
{
    public override void DoTick(float deltaTime) { }

    public void LoadModel() => LoadWarehouseItem();

    /// <summary>Piles up all that is in store.</summary>
    public void LoadWarehouseItem() { }
}
