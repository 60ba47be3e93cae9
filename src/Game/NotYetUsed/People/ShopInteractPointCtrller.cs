using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>A place where one character at a time deals with a building.</summary>
public class ShopInteractPointCtrller : SceneComponent
{
    int m_OwnerBuildingId = -1;
    bool m_IsOccupied;

    public int ownerBuildingId => m_OwnerBuildingId;
    public bool isOccupied => m_IsOccupied;

    public void RegisterOwner(int buildingId) => m_OwnerBuildingId = buildingId;
    public void SetOccupyState(bool occupied) => m_IsOccupied = occupied;
}
