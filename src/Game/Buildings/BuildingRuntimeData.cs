namespace Quillmar.Game;

/// <summary>For what a building remembers only as long as it stands in the world.</summary>
public class BuildingRuntimeData(BuildingCtrller owner) : EntityRuntimeData(owner)
{
    public readonly BuildingCtrller m_BuildingOwner = owner;
}
